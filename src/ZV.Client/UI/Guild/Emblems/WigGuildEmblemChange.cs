/*
 * Swaps the guild's tabs for the emblem editor and reports how the visit ended. Init shows the
 * editor with the change request as its button's action; a completed change finishes with true, a
 * tap on the back title with false.
 */
namespace ZV.UI;

/// <summary>Shows the emblem editor in place of the guild's page and tabs.</summary>
public sealed class WigGuildEmblemChange : Widget
{
    private SceneObject _tabs = null!;
    private WigGuildEmblemManager _emblemManager = null!;
    private SceneObject _prevTitle = null!;
    private Action<bool>? _onCloseCallback;

    /// <param name="onCloseCallback">Told whether the emblem was changed.</param>
    public void Init(Action<bool>? onCloseCallback)
    {
        _onCloseCallback = onCloseCallback;
        SetActive(true);
        _emblemManager.SetMode(
            WigGuildEmblemManager.Mode.EmblemChange,
            () => Logic.Guild.ReqChangeGuildEmblem(() => Finish(true))
        );
    }

    /// <summary>
    /// The tabs take the opposite state, so the same call with false brings back both them and the
    /// window's usual titles.
    /// </summary>
    public void SetActive(bool bEnable)
    {
        this.SetShown(bEnable);
        _tabs.SetActive(!bEnable);
        GetParentWindow()?.SetWindowTitleName((bEnable ? T_WINDOW_GUILD_CHANGE_EMBLEM : T_COMMON_GUILD).Text());
        GetParentWindow()?.SetPreWindowTitleName(bEnable ? T_COMMON_GUILD.Text() : null);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _prevTitle.OnTap(() => Finish(false), sound: false);
    }

    private void Finish(bool changed)
    {
        // The page is restored before the caller is told, so its callback finds the tabs switched
        // on.
        SetActive(false);
        _onCloseCallback?.Invoke(changed);
    }
}
