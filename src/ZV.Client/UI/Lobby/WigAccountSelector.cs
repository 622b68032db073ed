namespace ZV.UI;

/// <summary>Steps through the accounts of one sign-in, of which each server group has one.</summary>
public sealed class WigAccountSelector : Widget
{
    private SceneObject _btnPrev = null!;
    private SceneObject _btNext = null!;
    private Label _lblServerName = null!;

    public void SetServerName(string serverName) => _lblServerName.Text = serverName;

    protected override void OnCreate()
    {
        base.OnCreate();
        _btnPrev.OnTap(() =>
            CharacterSelectUI.OnClickAccountMoveButtonCallback?.Invoke(GameState_Character.AccountMove.Prev)
        );
        _btNext.OnTap(() =>
            CharacterSelectUI.OnClickAccountMoveButtonCallback?.Invoke(GameState_Character.AccountMove.Next)
        );
    }
}
