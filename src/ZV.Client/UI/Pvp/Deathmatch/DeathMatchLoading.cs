namespace ZV.UI;

/// <summary>Shows the two fighters face to face while a deathmatch loads.</summary>
public sealed class DeathMatchLoading : LoadingScreenController
{
    private DeathMatchLoadingItem _Player1 = null!;
    private DeathMatchLoadingItem _Player2 = null!;

    public override void Show(LoadingScreenData? data)
    {
        base.Show(data);
        if (data is not DeathMatchLoadingData { playerData_1: { } first, playerData_2: { } second })
            return;

        _Player1.SetData(0, first);
        _Player2.SetData(1, second);
        _Player2.SetLight(false);
    }

    public override void Hide()
    {
        base.Hide();
        _Player1.DisappearModel();
        _Player2.DisappearModel();
    }

    protected override void OnDestroy() => Hide();
}
