namespace ZV.UI;

/// <summary>The check box that has a dungeon start over by itself.</summary>
public sealed class WigAutoRepeat : WigExplained
{
    private SceneObject _checkBtn = null!;
    private SceneObject _checkBtnIcon = null!;

    /// <summary>The choice of the current hero's class.</summary>
    public static bool IsChosen
    {
        get => Preferences.GetInt(Key) == 1;
        set => Preferences.SetInt(Key, value ? 1 : 0);
    }

    private static string Key => $"AutoRepeat_{Me.AccountIDX}_{Me.CurrentHeroID}";

    public override void OnOpenWindowDone() => _checkBtnIcon.SetActive(IsChosen);

    protected override void OnCreate()
    {
        base.OnCreate();
        _checkBtn.OnTap(() =>
        {
            IsChosen = !IsChosen;
            _checkBtnIcon.SetActive(IsChosen);
        });
    }
}
