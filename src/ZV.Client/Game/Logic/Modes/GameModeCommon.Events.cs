using Shared;
using ZV.UI;

namespace ZV.Logic;

// The timed contents that open and close by themselves.
public static partial class GameModeCommon
{
    public static void Req_OpenEvents(Action? callback) =>
        Server.ReqOpenedEvents(
            (events, regionCode) =>
            {
                var container = Me.OpenEventContainer;
                if (regionCode != container.RegionCodeFromServer)
                {
                    container.RegionCodeFromServer = regionCode;
                    ZParam.CreateOpenEventData_For_Region(regionCode);
                }
                events.ForEach(container.OpenEventInfoUpdate);
                callback?.Invoke();
            }
        );

    public static void Received_OpenEvent(OpenEventData data)
    {
        Me.OpenEventContainer.OpenEventInfoUpdate(data);
        if (WorldScreen.Main is null)
            return;

        WorldScreen.IfOpen<WinDungeonSelectChallenge>()?.UpdateContentsVersionUIs();
        if (data.OpenEventState == OpenEventState.Open)
        {
            WorldScreen.Widget<WigModeIcon>()?.UpdateEnterRVRState();
        }
        else if (
            data.OpenEventState == OpenEventState.Close
            && Me.OpenEventContainer.GetOpentEventInfo(data.EventID) is { } closed
        )
        {
            var mapType = Utility.GetMapType(closed.EventType);
            if (Me.MultiMatchContainer.HasMatching(mapType))
                MultiMatch.Req_Matching_Cancel(mapType, null);
        }
    }

    public static void SetOpenEvent(OpenEventInfo info)
    {
        if (
            info.EventType
            is not (OpenEventType.OET_Peddler or (>= OpenEventType.OET_Occupy and <= OpenEventType.OET_GreatBattle))
        )
            Logger.error("서버로부터 클라가 준비되지 않은 OpenEventInfo 타입 받음, {0}", info.EventType);
        else if (
            info is { EventType: OpenEventType.OET_Occupy, EventState: OpenEventState.Close }
            && Me.MultiMatchContainer.HasMatching(DesignMapType.MT_Occupy)
        )
            Prompts.Tell(T_SYSTEM_OCCUPY_MATCHING_CANCEL);
    }

    public static void Req_GetEventHotTImeBuffInfo() => Server.ReqGetEventHotTimeBuffInfo();

    public static void UpdateHotTimeState(_ID_Buff buffID)
    {
        if (buffID is _ID_Buff.BUFF_HotTime_GoldBoost or _ID_Buff.BUFF_HotTime_ExpBoost)
            WorldScreen.Portrait?.UpdateHotTimeState();
    }

    public static void RefreshUI()
    {
        if (WorldScreen.IsReady)
            WorldScreen.Widget<WigModeIcon>()?.Refresh(Me.MultiMatchContainer.GetMatchingList(), RaidEvents());
    }

    internal static List<BossEventInfo> RaidEvents() =>
        Me.BossEventContainer.FindBossEventInfoList([BossEventType.BET_FIELD_RAID, BossEventType.BET_FIELD_UNIONRAID]);

    private static void _ModeIconButtonCallback(WigModeIcon.Category category)
    {
        if (category == WigModeIcon.Category.Raid)
        {
            GoToRaid();
            return;
        }

        (WinID Window, WinID Return, Action<WindowBase>? Opened) route = category switch
        {
            WigModeIcon.Category.MultiMatch => (WinID.MultiMatchingList, WinID.NONE, MultiMatch.OpenMatchingListWindow),
            WigModeIcon.Category.EnterRVR => (WinID.RVROccupyEntry, WinID.DungeonSelectChallenge, null),
            WigModeIcon.Category.EnterRVRTeamBattle => (WinID.Arena, WinID.DungeonSelectChallenge, null),
            WigModeIcon.Category.EnterRVRDeathMatch => (WinID.Deathmatch, WinID.DungeonSelectChallenge, null),
            WigModeIcon.Category.GuildWarRegist or WigModeIcon.Category.GuildWarEnter => (
                WinID.GuildActive,
                WinID.NONE,
                GuildWar.OpenGuildActiveWindow
            ),
            WigModeIcon.Category.HeadBattle => (WinID.HeadBattle, WinID.DungeonSelectChallenge, null),
            WigModeIcon.Category.EventDungeon => (WinID.EventDungeon, WinID.NONE, null),
            _ => default,
        };
        if (route.Window != WinID.NONE)
            WorldScreen.Open(route.Window, route.Return, route.Opened);
    }

    private static void GoToRaid()
    {
        if (!ContentsGate.IsOpen(ContentsType.Raid, withPopup: true))
            return;

        var raids = RaidEvents();
        Me.BossEventContainer.Filter_RaidBoss(raids);
        if (raids.FindAll(raid => raid.EventState == BossEventState.Open) is [var only])
            WorldScreen.Window<WinFieldRaidInfo>()?.ClickMoveToBoss(only);
        else
            WorldScreen.Menu?.OpenMainMenu(WinID.FieldRaidInfo, 0);
        RefreshUI();
    }
}
