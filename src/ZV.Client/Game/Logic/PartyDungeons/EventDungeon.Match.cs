/*
 * Takes the player from picking an event stage to the result screen, handing most steps to
 * EliteMatch together with this event's own map type, dungeon pair and give-up call. Server
 * notices come in through the Receive methods, which cast the event enums to the elite ones, so
 * the numbers of both sets have to stay in step. Entering a stage stores its index, which DataOf
 * reads back when the event window is next filled.
 */
using Shared;
using ZV.UI;

namespace ZV.Logic;

// From the search for a group to the end of a run.
public static partial class EventDungeon
{
    /// <summary>How long a result waits for its reward ether before it is shown without.</summary>
    private const float EtherPatienceSeconds = 5;

    /// <summary>
    /// An elite stage needs a match, and its index is stored only once the match succeeds. A story
    /// stage must pass checkEnterDungeon and is then played alone. A dungeon without a design row
    /// gives a null type, fits neither branch and is ignored.
    /// </summary>
    public static void EnterEventDuneon(_ID_DungeonInfo dungeonId, int eventDungeonIndex, int stageIdx)
    {
        var type = (DungeonType?)Design.GetData_DungeonInfo(dungeonId)?.Type;
        if (type == DungeonType.Elite)
            Req_MatchingEventDungeon(dungeonId, false, Matched);
        else if (type == DungeonType.Story && Map.checkEnterDungeon(dungeonId))
            DungeonEntry.AfterMatching(EnterAlone);

        void Matched()
        {
            _SetLastPlayStageIdx(eventDungeonIndex, stageIdx);
            CloseWindow();
        }

        void EnterAlone()
        {
            _SetLastPlayStageIdx(eventDungeonIndex, stageIdx);
            GameMode.Dungeon_Single.Request_SingleGame((int)dungeonId);
            CloseWindow();
        }
    }

    public static void Req_MatchingEventDungeon(
        _ID_DungeonInfo dungeonId,
        bool immediatelyStart,
        Action? sucessCallback
    )
    {
        if (EliteMatch.CheckEntry(dungeonId))
            EliteMatch.Match(DesignMapType.MT_EventEliteDungeon, dungeonId, immediatelyStart, sucessCallback);
    }

    public static bool Check_MatchingGroupCreate(_ID_DungeonInfo dungeonId) =>
        EliteMatch.TryChoose(DesignMapType.MT_EventEliteDungeon, dungeonId, CurrentPairIDInfo);

    public static void ReqExit() => EliteMatch.GiveUp(Server.Send_GiveUpEventDungeon);

    public static void Exit() => EliteDungeon.Exit();

    public static void Receive_SendEnterEventDungeon(int zoneID, long hero_idx, int unit_idx) =>
        EliteMatch.MoveIn(CurrentPairIDInfo, zoneID, hero_idx, unit_idx);

    public static void Receive_SendEventDungeonProgressState(EventDungeon_ModeState nState, int nRemainSec) =>
        EliteMatch.EnterPhase((EliteDungeon_ModeState)nState, nRemainSec);

    public static void Received_EventDungeon_WaveInfo(int waveLevel, EventDungeon_WaveState nState) =>
        EliteMatch.TellWave((EliteDungeon_WaveState)nState);

    public static void Receive_SendEventDungeon_Result(
        byte clear_rank_type,
        int play_time,
        List<EventDungeonResult> results
    )
    {
        var (mode, dungeon) = (EliteMatch.Run, EliteDungeon.CurrentPairIDInfo.DungeonID);
        var outcome = EliteMatch.Conclude(dungeon, clear_rank_type, play_time, results.ConvertAll(MemberResult.Of));
        // The wait needs a running mode, a cleared run and at least one wing that has an item;
        // otherwise the result is shown at once.
        if (mode is not null && outcome.IsCleared && Me.WingContainer.GetAllWingDataList().Exists(wing => wing.HasItem))
        {
            mode.SetShowDungeonResultCallback(Show);
            CoroutineDelegate.Instance.startTimer(EtherPatienceSeconds, mode.ShowDungeonResultCallback);
        }
        else
        {
            Show();
        }
        // Logged right away, even when the screen itself still waits for ether.
        outcome.LogScore();

        void Show()
        {
            // Late ether is added to what the result message gave, and the sum goes through
            // CapEther: 30 from the message and 12 from the mode pass on 42. Without a mode 0 is
            // added.
            outcome.Data.GainEther += mode?.GetEtherAfterDungeonResult() ?? 0;
            EliteMatch.CapEther(outcome.Data, outcome.Data.GainEther);
            EliteMatch.Show(outcome);
        }
    }

    private static void _SetLastPlayStageIdx(int eventDungeonIndex, int stageIdx) =>
        Preferences.SetInt(KeyOf(LastPlayKey, eventDungeonIndex), stageIdx);

    private static void CloseWindow() => WorldScreen.CloseWindow(WinID.EventDungeon);
}
