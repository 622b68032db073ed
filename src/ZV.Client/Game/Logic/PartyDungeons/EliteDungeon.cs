/*
 * Takes the player through an elite dungeon, leaving most steps to EliteMatch. A request is
 * checked, may wait for the portal casting and then starts the search; after that the receive
 * methods follow the server through entry, phases, waves and result. CurrentPairIDInfo is the
 * state they share: a match sets its dungeon, moving in sets its map, and the result falls back on
 * it when no elite mode is running.
 */
using Shared;
using ZV.UI;
using static ZV.GameMode.ModeSteps;

namespace ZV.Logic;

/// <summary>Elite dungeons: from the matching request to the result.</summary>
public static class EliteDungeon
{
    private const int WaitingFontSize = 20;

    /// <summary>Also holds the dungeon of an event match.</summary>
    public static PairIDInfo CurrentPairIDInfo { get; } = new();

    public static void prepare() => CurrentPairIDInfo.ClearUnlessReconnecting();

    public static void _ClearData() => CurrentPairIDInfo.Clear();

    public static void Req_MatchingEliteDungeon(
        _ID_DungeonInfo dungeonId,
        bool immediatelyStart,
        Action? sucessCallback
    )
    {
        if (!EliteMatch.CheckEntry(dungeonId))
            return;

        var world = World.Instance;
        var after = world.AfterAction_PortalCasting = new() { EndAction = _Action_PortalSkill_End };
        // If no casting is wanted or it does not start, the end action is called directly, so the
        // search begins either way.
        if (!immediatelyStart || !world.StartSkillAction_PortalCasting(after))
            _Action_PortalSkill_End();

        void _Action_PortalSkill_End() =>
            EliteMatch.Match(
                DesignMapType.MT_EliteDungeon,
                dungeonId,
                immediatelyStart,
                () =>
                {
                    sucessCallback?.Invoke();
                    world.AfterAction_PortalCasting = null;
                }
            );
    }

    public static bool Check_MatchingGroupCreate(_ID_DungeonInfo dungeonId) =>
        EliteMatch.TryChoose(DesignMapType.MT_EliteDungeon, dungeonId, CurrentPairIDInfo);

    public static void ReqExit() => EliteMatch.GiveUp(Server.Send_GiveUpEliteDungeon);

    /// <summary>Brings everything in the dungeon to a halt.</summary>
    public static void Exit()
    {
        if (Here is not { } world)
            return;

        HaltDungeon();
        // ToList takes a snapshot first, so that hiding a unit cannot disturb the enumeration.
        foreach (var unit in UnitManager.Instance.getAllHeroes().Where(hero => !IsMyHero(hero)).ToList())
            world.PlayerRootGO.GetComponent<UnitTopRoot>()?.Hide(unit);
        MyHero?.excludeSearching(UnitExcludeKey.GameModeEnd, true);
    }

    public static void Receive_SendEnterEliteDungeon(int zoneID, long hero_idx, int unit_idx) =>
        EliteMatch.MoveIn(CurrentPairIDInfo, zoneID, hero_idx, unit_idx);

    public static void Receive_SendEliteDungeonProgressState(EliteDungeon_ModeState nState, int nRemainSec)
    {
        var countDown = WorldScreen.Widget<WigCountDown>();
        // This state only retitles the countdown and leaves it on screen; the others hide it
        // before their phase begins.
        if (nState == EliteDungeon_ModeState.None)
        {
            countDown?.SetTitle(T_MESSAGE_MODE_START_WAITING.Text(), WaitingFontSize);
            return;
        }

        countDown?.Hide();
        EliteMatch.EnterPhase(nState, nRemainSec);
    }

    public static void Received_EliteDungeon_WaveInfo(int waveLevel, EliteDungeon_WaveState nState) =>
        EliteMatch.TellWave(nState);

    public static void Receive_SendEliteDungeon_Result(
        byte clear_rank_type,
        int play_time,
        List<EliteDungeonResult> results
    )
    {
        var dungeon = (int?)EliteMatch.Run?.DungeonID ?? CurrentPairIDInfo.DungeonID;
        // The order matters: Conclude gives the rewards, CapEther then compares the holdings with
        // the limit and corrects the data, and Show passes that data to the screen.
        var outcome = EliteMatch.Conclude(dungeon, clear_rank_type, play_time, results.ConvertAll(MemberResult.Of));
        EliteMatch.CapEther(outcome.Data, EliteMatch.Run?.GetEther() ?? 0);
        EliteMatch.Show(outcome);
        outcome.LogScore();
    }

    /// <summary>The running match's map and dungeon.</summary>
    public sealed class PairIDInfo : DungeonPair;
}
