/*
 * Leads the player through a war: searching for a match, entering the map, following its phases,
 * and seeing the result. The server's notices arrive in the Received methods, which mostly pass
 * them on to War and do nothing when that mode is not running. Received_Occupy_PlayingInfo is the
 * exception, since a player without the mode is sent out of the world. The status window is opened
 * and closed together with the minimap root, so both should be changed through OpenRVRWindow and
 * CloseRVRWindow.
 */
using Shared;
using ZV.UI;
using static ZV.GameMode.ModeSteps;

namespace ZV.Logic;

/// <summary>Carries an occupation war or guild war from its matching to its result. The mode holds the state.</summary>
public static partial class RVROccupy
{
    /// <summary>
    /// How long a spotted enemy stays on the minimap unless a hide notice comes earlier.
    /// </summary>
    private const float SpottedSeconds = 5;

    /// <summary>
    /// Null outside the war itself, so calls through it are dropped there. Use Battle for what the
    /// lesson must do as well.
    /// </summary>
    private static GameMode.RVROccupy? War => Mode<GameMode.RVROccupy>();

    /// <summary>The war, its lesson or the great battle, which have the minimap in common.</summary>
    private static GameMode.RVR? Battle => Mode<GameMode.RVR>();

    private static WinRVROccupy? StatusWindow => WorldScreen.Window<WinRVROccupy>();

    public static void Req_MatchingGroup_Create(Action? sucessCallback) =>
        PvpMatch.Search(DesignMapType.MT_Occupy, _ID_Map.WM_RVR_02, sucessCallback);

    public static bool Check_MatchingGroupCreate() =>
        PvpMatch.CheckOpen(ContentsType.MT_RVROccupy, DesignMapType.MT_Occupy);

    /// <summary>The points that win the war.</summary>
    public static int VictoryPoints(bool isGuildWar) =>
        isGuildWar ? SharedConstants.GUILDWAR_VICTORY_POINT : SharedConstants.OCCUPY_VICTORY_POINT;

    /// <summary>
    /// Does nothing if there is no current map to leave.
    /// </summary>
    public static void LeaveOccupy()
    {
        if (Here != null)
            Map.ReturnToLastField();
    }

    public static void RefreshBadge() =>
        WorldScreen.Menu?.SetBadge(
            WinID.DungeonSelectChallenge,
            BadgeState.Of(isNew: WorldScreen.Window<WinDungeonSelectChallenge>()?.IsActiveBadge() == true)
        );

    public static void Received_EnterOccupy(
        string ip,
        int port,
        byte mapType,
        long hero_idx,
        int unit_idx,
        Guild_Contents contents
    )
    {
        var isGuildWar = contents == Guild_Contents.Occupy;
        // The flag is set for both kinds of war, so an ordinary war also clears what an earlier
        // guild war left behind.
        Me.GuildWarContainer.IsGuildOccupyMode = isGuildWar;
        PvpMatch.EnterRealmBattle(isGuildWar ? _ID_Map.WM_Guild_RVR : _ID_Map.WM_RVR_02, mapType, hero_idx, unit_idx);
    }

    public static void Received_Occupy_Progress_State(Occupy_ModeState state, int remain_sec)
    {
        if (War is not { } war)
            return;

        // Chooses the mode's method for the phase and calls it once below with the remaining
        // seconds. None and SetLeaderDelay both count as waiting, and an unknown state is only
        // logged.
        Action<int> phase = state switch
        {
            Occupy_ModeState.None or Occupy_ModeState.SetLeaderDelay => war.enterWaiting,
            Occupy_ModeState.PlanReadying => war.readyGame,
            Occupy_ModeState.StartGameing => war.startGame,
            Occupy_ModeState.GameEnding => war.ending,
            Occupy_ModeState.GameEnd => war.endGame,
            _ => _ => Logger.error("잘못된 게임모드 상태가 들어왔다  state : {0}", state),
        };
        phase(remain_sec);
    }

    /// <summary>Brings a player who enters a war up to date.</summary>
    public static void Received_Occupy_PlayingInfo(
        ErrorResult error_result,
        List<OccupyResult> result_datas,
        List<GimmickSimpleData> gimmickSimpleData
    )
    {
        if (War is not { } war)
        {
            Logger.error(
                "점령전입장 로딩전에 연결이 끊기면 존에 들어가지 못하는 상황 발생. 그래서 어쩔수 없이 밖으로 내보낸다"
            );
            PvpMatch.LeaveWorldAfterLostConnection();
            return;
        }

        if (error_result == ErrorResult.SUCCESS)
        {
            // The objects are restored before the mode takes the players' results. A failed
            // request skips both, yet the hero is still prepared below.
            gimmickSimpleData.ForEach(Restore);
            war.SetPlayingInfo(result_datas);
        }
        else
        {
            Logger.error("점령전 난입데이타 실패, errorResult:{0}", error_result);
        }
        if (MyHero is not { } hero)
            return;

        // Hands the mode the hero's level and experience as they are on entry; keep this ahead of
        // EvenOut.
        war.SetEnterPriviousLevel(
            Me.CurrentHeroTotalLevel,
            hero.getExp(),
            Me.AwakenData.AwakenLevel,
            Me.AwakenData.AwakenExp
        );
        // A played time of 0 means the war has not begun; from 1 on, the player is joining a
        // running one.
        EvenOut(hero, hasBegun: war.PlayedTime > 0);
        Heroes.refreshMainHeroLevelAndExp(true);
    }

    public static void Received_DragonBloodPoint(FactionGroupType factionType, int point) =>
        War?.DragonPointUpdate(factionType, point);

    public static void Received_KillAssistInfo(int kill_unit_idx, List<int> assist_datas)
    {
        // Goes through Battle and not War, so kills and assists count in the lesson and the great
        // battle too.
        Battle?.HeroKillUpdate(kill_unit_idx);
        assist_datas.ForEach(unitIdx => Battle?.HeroAssistUpdate(unitIdx));
    }

    public static void Receive_KillLog(long kill_hero_idx, long death_hero_idx) =>
        PvpMatch.LogKill(HeroWith(kill_hero_idx), HeroWith(death_hero_idx));

    public static void Received_Occupy_Update_Red_Unit(int unit_idx, bool bShow)
    {
        // Showing is limited to five seconds, so a marker goes away even if no hide notice
        // follows.
        if (bShow)
            War?.ShowMinimapObject_EnemyUnit(unit_idx, SpottedSeconds);
        else
            War?.HideMinimapObject_EnemyUnit(unit_idx);
    }

    public static void Received_Occupy_Result(
        string guid_matchid,
        List<OccupyResult> resultDatas,
        int playTimeSec,
        Guild_Contents contentsType
    )
    {
        if (War is not { } war)
            return;

        // The last argument tells the mode whether this was a guild war, judged by the same
        // contents value as on entry.
        war.SetFinalResult(guid_matchid, resultDatas, playTimeSec, contentsType == Guild_Contents.Occupy);
        StatusWindow?.EnableLeaderMark(false);
    }

    public static void OpenRVRFinalResultWindow(
        string guid_matchid,
        List<OccupyResult> result,
        int playTimeSec,
        bool isGuildWar
    )
    {
        // View mode is closed even if no battle is running and no result will be shown.
        Ui?.CloseViewMode();
        if (Battle is not { } battle)
            return;

        if (isGuildWar)
        {
            PvpMatch
                .ShowResult<RVRGuildOccupyResult>(Constants.DEPTH_OCCUPY_RESULT, "UIPrefab_GuildOccupyResult")
                ?.SetData(guid_matchid, result, playTimeSec);
            // Leaves before the minimap is moved to the result root, which only the ordinary
            // result screen uses.
            return;
        }

        PvpMatch
            .ShowResult<RVROccupyResult>(Constants.DEPTH_OCCUPY_RESULT, GameMode.OccupyMap.ResultLayout)
            ?.SetData(guid_matchid, result, playTimeSec, false);
        battle.ChangeMinimapRoot_OccupyResult();
    }

    public static void OpenRVRWindow()
    {
        // Only the opening depends on the window being closed. The requests below are sent either
        // way, so a second call refreshes an open window.
        if (StatusWindow is { } window && !window.IsActive())
            window.Open();
        if (Battle is not { } battle)
            return;

        Server.Req_Occupy_PlayPoint(
            Me.CurrentUnitIdx,
            (result, points) =>
            {
                // The reply comes later, so War is looked up again at that time and may be null by
                // then.
                if (result == ErrorResult.SUCCESS)
                    War?.PlayPointUpdate(points);
                else
                    Logger.error("점령전 활동점수 요청 실패, errorResult:{0}", result);
            }
        );
        Server.Req_Occupy_Board((_, _, _, members) => War?.SetOccupyBoard(members));
        battle.ChangeMinimapRoot_WinRVR();
        battle.UIRefreshNow();
        // The mark is shown only if the player leads now, and CloseRVRWindow switches it off
        // again.
        StatusWindow?.EnableLeaderMark(battle.IsLeader(MyHeroData.HIDX));
    }

    public static void CloseRVRWindow()
    {
        // The window is closed even when the mode is unknown; just the minimap and the leader mark
        // need the battle.
        WorldScreen.CloseWindow(WinID.RVROccupy);
        if (Battle is not { } battle)
        {
            Logger.error("알수없는 게임모드로 실행됨, {0}", ModeType);
            return;
        }

        battle.ChangeMinimapRoot_HUD();
        StatusWindow?.EnableLeaderMark(false);
    }

    public static void Req_OccupyRoleSelect(Occupy_Role roleType) =>
        Server.Req_Occupy_Role_Select(
            roleType,
            (result, _) =>
            {
                if (result != ErrorResult.SUCCESS)
                {
                    // A full role gets its own message, and every other failure shares the general
                    // one. The popup stays open so that the player can pick again.
                    Prompts.Tell(
                        result == ErrorResult.FAILED_OCCUPY_ROLE_MAX
                            ? T_SYSTEM_MESSAGE_DONT_SELECT_ROLE_MEMBER_OVER
                            : T_SYSTEM_MESSAGE_DONT_SELECT_ROLE
                    );
                    return;
                }

                // The role is taken over only after the server has agreed to it.
                War?.SetMyRoleSelect(roleType);
                War?.CloseRolePopup();
            }
        );

    public static void Received_OccupyRoleSelect(long heroIdx, int unitIdx, Occupy_Role roleType) =>
        War?.SetRoleEmblem(unitIdx, roleType);

    public static void Received_OccupySysRoleInfo(
        List<Occupy_RoleInfo> kArkRoleInfoList,
        List<Occupy_RoleInfo> kBelRoleInfoList
    ) => War?.SetRoleInfoUpdate(kArkRoleInfoList, kBelRoleInfoList);
}
