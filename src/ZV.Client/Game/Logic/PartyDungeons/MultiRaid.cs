/*
 * Covers a party raid from the entry checks and the teleport to the server's phase notices,
 * gimmicks and on-screen lines. CurrentPairIDInfo holds the map and dungeon, and Dungeon looks up
 * the design row from it on each use. Raid is the running mode, or null while another mode is
 * played, and the handlers here either pass that null on or do nothing. Mode start, state and exit
 * go through RaidPhases. ReceivedModeCurrentState and the result handler share IsReceiveResult and
 * IsProcessingReward, since state and result may come in either order.
 */
using Shared;
using ZV.UI;
using static ZParam3.ZParamData_Ziv.MultiRaidMsgType;

namespace ZV.Logic;

/// <summary>Party raids: the way in and out, the server's states, and the raid's gimmicks and lines.</summary>
public static partial class MultiRaid
{
    private const string ModeName = "멀티레이드가";

    public static PairIDInfo CurrentPairIDInfo { get; } = new();

    /// <summary>The real time before which a portal does not lead into a raid.</summary>
    public static float delayForMultiRaid { get; set; }

    /// <summary>The hero whose invitation or join request was last accepted.</summary>
    public static long LeaderIdxAtCreated { get; set; }
    /// <summary>
    /// True between the end of the raid and the arrival of its result.
    /// </summary>
    public static bool IsProcessingReward { get; set; }

    /// <summary>The map that the raid leads back to.</summary>
    public static _ID_Map WayOut => (_ID_Map)(Dungeon?.Dungeon_LinkMapID ?? Me.LastZoneZParamID);

    private static GameMode.MultiRaid? Raid => Mode<GameMode.MultiRaid>();
    private static Data_DungeonInfo? Dungeon => Design.GetData_DungeonInfo(CurrentPairIDInfo.DungeonID);

    public static void prepare()
    {
        delayForMultiRaid = 0;
        CurrentPairIDInfo.ClearUnlessReconnecting();
    }

    public static void _ClearData() => CurrentPairIDInfo.Clear();

    public static void SetCurrentDungeoID(Data_Map map) => CurrentPairIDInfo.SetMap(map.ID);

    /// <summary>
    /// Gives 0 when the current pair leads to no dungeon row.
    /// </summary>
    public static int _GetCurrentDungeonLimitTime() => Dungeon?.TimeOverTime ?? 0;

    public static bool CheckEnterableAndPushMsg(Data_DungeonInfo dungeon)
    {
        var isLow = MyHeroData.Level < dungeon.OpenHeroLevel;
        var isWeak = MainHero.Power < dungeon.OpenCombatPower;
        // The first reason that applies wins: no entries left, too few tickets, then level and
        // power. Being short of both has its own text and so must be tested before either alone. A
        // dungeon without entry info is not refused for its count.
        _ID_TextTable? refusal =
            Me.DungeonManager.GetEnterableDungeonInfo((_ID_DungeonInfo)dungeon.ID) is { enterRemainCount: 0 }
                ? T_MB_MESSAGE_CANTENTER_MODE_COUNT_ZERO
            : PartyOutcome.TicketsFor(dungeon) < ServicePrices.EntryTickets(dungeon)
                ? T_SYSTEM_MESSAGE_RAIDDUNGEON_NO_TICKET
            : isLow && isWeak ? T_SYSTEM_MESSAGE_RAIDDUNGEON_NOT_ENOUGH_LV_CP
            : isLow ? T_SYSTEM_MESSAGE_RAIDDUNGEON_NOT_ENOUGH_LEVEL
            : isWeak ? T_SYSTEM_MESSAGE_RAIDDUNGEON_NOT_ENOUGH_CP
            : null;
        // Level and power are passed along with whichever text was chosen, so the texts can share
        // one call.
        if (refusal is { } text)
            Prompts.Tell(text, dungeon.OpenHeroLevel, Formats.Grouped(dungeon.OpenCombatPower));
        return refusal is null;
    }

    /// <summary>
    /// The callback runs only on success, with true. Being bound to another instance gets a message
    /// to the player, and other errors are only logged, so a caller must not wait for a false.
    /// </summary>
    public static void ReqTeleportMultiDungeon(int mapID, Action<bool>? callback) =>
        Server.ReqMapTeleport(
            mapID,
            Prompts.Awaiting<Error_MoveZone, SubError_MoveZone, int>(
                (error, subError, unitIdx) =>
                {
                    if (error == Error_MoveZone.SUCCESS)
                        callback?.Invoke(true);
                    else if (error == Error_MoveZone.FAILED_BELONG_ZONE)
                        Prompts.Tell(T_SYSTEM_MESSAGE_RAIDDUNGEON_NOT_BELONGING_PARTY_INSTANCE);
                    else
                        Logger.error(
                            "던전 즉시입장 시도했는데 실패함 : mainError : {0}/sunError:{1}/대상 idx: {2}",
                            error,
                            subError,
                            unitIdx
                        );
                }
            )
        );

    public static void ExitMultiDungeon() => RaidPhases.Leave(WayOut);

    public static void ReceivedModeStart(byte zone_type, int zone_idx, int play_time) =>
        RaidPhases.Start(Raid, ModeName, zone_type, zone_idx, play_time);

    public static void ReceivedModeCurrentState(
        byte mapType,
        int zoneIDX,
        byte zone_state,
        int total_time,
        int elapsed_time
    )
    {
        RaidPhases.ApplyState(
            Raid,
            ModeName,
            _GetCurrentDungeonLimitTime(),
            mapType,
            zoneIDX,
            zone_state,
            total_time,
            elapsed_time
        );
        // Asked after ApplyState, so that the phase just received counts. If the result is already
        // here this gives false; if not, it stays true until the result handler clears it.
        if (Raid is { } raid && raid.IsGameEnd())
            IsProcessingReward = !raid.IsReceiveResult;
    }

    public static void ReceivedPartyRaidBelong(int dungeonID)
    {
        // Matches only a running raid that is not bound yet, so a repeated notice does not repeat
        // the message.
        if (Raid is not { IsBinded: false } raid)
            return;

        raid.IsBinded = true;
        Prompts.Tell(T_SYSTEM_MESSAGE_RAIDDUNGEON_BELONGING_PARTPLAYERS);
    }

    public static void SetUsedCashReveiveCount(int usedCount)
    {
        // The notice of used revives marks the raid as bound too, without the message that
        // ReceivedPartyRaidBelong shows.
        if (Raid is { } raid)
            (raid.IsBinded, raid.ReviveCount) = (true, usedCount);
    }

    public static bool GetBinded() => Raid is { IsBinded: true };

    /// <summary>The leader is on this map but nowhere to be seen, so in another instance of it.</summary>
    public static bool CheckBelongAnotherDungeon() =>
        LeaderIdxAtCreated != Me.ConnectedHeroIdx
        && Me.PartyDataContainer.GetMemberData(LeaderIdxAtCreated) is { } leader
        && leader.zoneZParamID == CurrentMapID
        && HeroWith(LeaderIdxAtCreated) is null;

    /// <summary>
    /// Nobody can be kicked while a raid is being played. Outside one, a member on a map that has a
    /// teleport cost row cannot be kicked, while a hero with no party data can.
    /// </summary>
    public static bool KickablePartyMember(long targetIdx) =>
        Raid is null
        && (
            Me.PartyDataContainer.GetMemberData(targetIdx) is not { } member
            || Design.GetData_MapTeleportCost(member.zoneZParamID) is null
        );

    /// <summary>Shows the line that this map has for a monster or a skill, if any.</summary>
    public static void ExcuteMultiRaidMsg(int param, int unitIdx)
    {
        // Several rows may fit the same map and target; the one with the lowest Index is shown.
        var line = Design
            .GetAllData_MultiRaidMsgInfo()
            .Values.Where(row => row.MapID == CurrentMapID && row.TargetObject == param)
            .MinBy(row => row.Index);
        if (line is not null)
            _ExcuteMultiRaidMsg(line, unitIdx);
    }

    public static void Req_Obj_Handling_Action(
        int gimmickIdx,
        int gimmickZParamId,
        Obj_Handing_Action actionType,
        Action<ErrorResult>? callback
    )
    {
        // In this mode nothing is requested and the callback is not called.
        if (ModeType == GameMode.Type.RVROccupyTutorial)
        {
            Logger.error("임시에러로그 튜토리얼모드에서도 이함수 호출되면 안된다. ~~~~");
            return;
        }

        GameMode.GimmickWork.Request(
            gimmickIdx,
            gimmickZParamId,
            actionType,
            result =>
            {
                // The gimmick changes only after the server agrees. COMPLATE turns its state off
                // and any other action turns it on; a gimmick that cannot be found is skipped, but
                // the callback still runs.
                if (result == ErrorResult.SUCCESS)
                    GimmickAt(gimmickIdx, gimmickZParamId)?.SetGimmickState(actionType != Obj_Handing_Action.COMPLATE);
                callback?.Invoke(result);
            }
        );
    }

    public static void Received_Obj_Handling_Action(
        int unitIdx,
        int gimmickIdx,
        int gimmickZParamId,
        Obj_Handing_Action actionType
    ) => ApplyHandling(unitIdx, GimmickAt(gimmickIdx, gimmickZParamId), actionType, Raid, nameof(MultiRaid));

    /// <param name="mode">The mode that the notice is meant for, or null when another is being played.</param>
    internal static void ApplyHandling(
        int unitIdx,
        Gimmick_Raid? gimmick,
        Obj_Handing_Action actionType,
        GameMode.Base? mode,
        string modeName
    )
    {
        // The gimmick gets the event before the mode is checked, so it reacts even when another
        // mode is being played. Only the steps after the check depend on the mode.
        gimmick?.HandleEvent(unitIdx, actionType);
        if (mode is null)
        {
            Logger.error("기믹 핸들링 업데이트가 왔는데 게임모드가 GameMode.{0} 아닌 {1}이다", modeName, ModeType);
            return;
        }

        // Ends the player's own work before a completed gimmick is switched off.
        GameMode.GimmickWork.EndOwnWork(unitIdx, actionType);
        if (actionType == Obj_Handing_Action.COMPLATE)
            gimmick?.SetGimmickState(false);
    }

    public static void ReceivedMultiGimmckState(List<GimmickState> states)
    {
        // States for gimmicks that are not found here are skipped, and the others still apply.
        foreach (var state in states)
            GimmickAt(state.gimmickIDX, state.gimmickType)?.SetGimmickState(state.bState);
    }

    internal static Gimmick_Raid? GimmickAt(int index, int id) =>
        GimmickManager.Instance?.FindGimmick<Gimmick_Raid>(index, id);

    private static void _ExcuteMultiRaidMsg(Data_MultiRaidMsgInfo line, int unitIdx)
    {
        // Desc is a text ID for both kinds of line. A row of any other message type shows nothing.
        if (line.MsgType == (int)MRMT_SystemMassege)
            Prompts.Tell((_ID_TextTable)line.Desc);
        // The bubble hangs on a tag, which a monster that has just appeared may lack.
        else if (
            line.MsgType == (int)MRMT_Buble
            && UnitTagManager.Instance.AddUnitTag(UnitManager.Instance.getUnit(unitIdx)) is not null
        )
            TalkBoxManager.Instance?.ShowSimpleBubble(StringTable.GetString(line.Desc), unitIdx);
    }

    /// <summary>The raid's map and dungeon.</summary>
    public sealed class PairIDInfo : DungeonPair;
}
