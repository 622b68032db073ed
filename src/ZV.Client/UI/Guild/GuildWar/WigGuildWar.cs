/*
 * Draws the guild war's tab from the war data in Me, and leaves it as it is while there is none.
 * Refresh hands the data to the matching and info parts, then sets the main button from the war's
 * state and the two open periods. A tap on that button runs the static OnClickApplyOrEnterBtn, and
 * RefreshReserve asks for a later RefreshUI.
 */
using Shared;

namespace ZV.UI;

/// <summary>
/// The guild war's tab: the guild before a match or both guilds during one, and the button that applies or enters.
/// </summary>
public sealed class WigGuildWar : Widget
{
    private const float RetrySeconds = 1;

    private WigGuildWarMatching _wigGuildWarMatching = null!;
    private WigGuildWarInfo _wigGuildWarInfo = null!;
    private SceneObject _gameRuleBtn = null!;
    private SceneObject _rankViewBtn = null!;
    private SceneObject _applyOrEnterBtn = null!;
    private SceneObject _scheduleBtn = null!;

    /// <summary>
    /// Static, so it is shared by all instances of the tab; while it is null a tap does nothing.
    /// </summary>
    public static Action? OnClickApplyOrEnterBtn { get; set; }

    public static bool IsMatched(GuildOccupyData war) => war.State is GuildMatchType.Playing or GuildMatchType.Finish;

    public void Refresh()
    {
        if (Me.GuildWarContainer.GuildWarOccupyData is not { } war)
            return;

        _wigGuildWarMatching.Refresh(war);
        _wigGuildWarInfo.Refresh(war);
        _refreshBtnState(war, Logic.GuildWar.IsApplicationOpen, Logic.GuildWar.IsBattleOpen);
    }

    public void RefreshReserve() => Postpone(RetrySeconds, Logic.GuildWar.RefreshUI);

    protected override void OnCreate()
    {
        base.OnCreate();
        _gameRuleBtn.OnTap(_onClickGuide);
        _rankViewBtn.OnTap(_onClickRankView);
        _applyOrEnterBtn.OnTap(() => OnClickApplyOrEnterBtn?.Invoke());
        _scheduleBtn.OnTap(ZaltPromotion.showGuildWarSchedulePopup);
    }

    private static void _onClickRankView() =>
        Ui?.GoToWindow(
            WinID.Ranking,
            WinID.GuildActive,
            WinRanking.eTopTabType.GUILD,
            ZParamData_Ziv.Rank_Type.RT_GUILD_OCCUPY
        );

    private static void _onClickGuide() => WinGuide.OpenWith(_ID_GuideInfo.GUIDE_OCCUPYRULE);

    private void _refreshBtnState(GuildOccupyData war, bool isOpenRegister, bool isOpenGame)
    {
        // A finished war still counts as matched, so the entrance caption stays although the
        // button can no longer be used.
        _applyOrEnterBtn.SetCaption(
            IsMatched(war) ? T_COMMON_ENTRANCE
            : war.State == GuildMatchType.Apply ? T_WINDOW_GUILDBATTLE_BOTTON_2
            : T_WINDOW_GUILDBATTLE_BOTTON_1
        );
        // While only applications are open, an administrator can use the button unless the state
        // is Failed. While only the battle is open, the state must be Playing. With both or
        // neither open it is disabled. The reason names the officers only when applications are
        // open and the player is not an administrator.
        _applyOrEnterBtn.SetUsable(
            (isOpenRegister, isOpenGame) switch
            {
                (true, false) => war.State != GuildMatchType.Failed && Me.GuildContainer.IsAdministrator,
                (false, true) => war.State == GuildMatchType.Playing,
                _ => false,
            },
            ButtonFace.Accent,
            why: isOpenRegister && !Me.GuildContainer.IsAdministrator ? T_REFUSED_OFFICERS_ONLY : T_REFUSED_NOT_OPEN
        );
    }
}
