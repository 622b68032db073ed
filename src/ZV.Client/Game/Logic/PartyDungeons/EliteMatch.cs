/*
 * Carries out the match steps for elite and event dungeons. CheckEntry and TryChoose decide
 * whether a dungeon may be entered, Match starts the search, and MoveIn prepares the move that
 * follows once the server has loaded. EnterPhase then drives the running mode, and Conclude,
 * CapEther and Show are called in that order for the result. Run is null outside the elite mode,
 * and the methods here allow for that.
 */
using Shared;
using ZV.Network;
using ZV.UI;
using ContentsOpenType = ZParam3.ZParamData_Ziv.ContentsOpenType;

namespace ZV.Logic;

/// <summary>The steps that elite and event dungeon matches have in common.</summary>
internal static class EliteMatch
{
    public static GameMode.Dungeon_Elite? Run => Mode<GameMode.Dungeon_Elite>();

    /// <summary>Says why in a box when the dungeon may not be entered.</summary>
    public static bool CheckEntry(_ID_DungeonInfo dungeon)
    {
        if (RefusalOf(dungeon) is not { } refusal)
            return true;

        Prompts.Notice(refusal);
        return false;
    }

    /// <summary>
    /// Makes the dungeon the pair's for a group that forms. When it may not be entered, tells the player why.
    /// </summary>
    public static bool TryChoose(DesignMapType mapType, _ID_DungeonInfo dungeon, DungeonPair pair)
    {
        // Event dungeons skip the gate for elite contents. For the rest a closed gate decides the
        // refusal, and RefusalOf is not asked.
        var isOpen =
            Design.GetData_DungeonInfo(dungeon)?.ContentsOpenType == (int)ContentsOpenType.COT_Event
            || ContentsGate.IsOpen(ContentsType.Elite, true);
        var refusal = isOpen
            ? RefusalOf(dungeon)
            : T_SYSTEM_CONTENTS_NOT_OPEN_FOR_MATCHING.Text(MultiMatch.GetMatchingName(mapType));
        if (refusal is null)
            pair.DungeonID = (int)dungeon;
        else
            Prompts.Announce(refusal);
        return refusal is null;
    }

    public static void Match(DesignMapType mapType, _ID_DungeonInfo dungeon, bool immediately, Action? matched) =>
        MultiMatch.Search(
            mapType,
            (int)dungeon,
            immediately,
            () =>
            {
                // Set only once the search reports a match, and before matched runs, so that the
                // callback already finds the new dungeon.
                EliteDungeon.CurrentPairIDInfo.DungeonID = (int)dungeon;
                matched?.Invoke();
            }
        );

    public static void MoveIn(DungeonPair pair, int zoneID, long heroIdx, int unitIdx)
    {
        MessageBoxManager.Instance?.CloseAndNextBoxOpen();
        Party.AllCancelInviteRequest();
        Map.ShowLoadingScreen(zoneID);
        // Only registers the move; the pairs and the map change when this callback is invoked. The
        // assignment replaces a callback that was set before.
        GameReceiver.Send_ServerLoadCompleteCallback = hero =>
        {
            // An earlier matching may have left another dungeon behind.
            EliteDungeon.CurrentPairIDInfo.SetMap(zoneID);
            // For an elite match this is the same object as above and the call just repeats; it
            // matters when the caller keeps a pair of its own.
            pair.SetMap(zoneID);
            Map.prepareEnterMultiMapWithoutRequest(
                (_ID_Map)zoneID,
                GameMode.Type.Dungeon_Elite,
                heroIdx,
                unitIdx,
                hero,
                null
            );
            Map.SaveLastDungeonKey(Me.AccountIDX, Me.CurrentHeroID, DungeonType.Elite, zoneID);
        };
    }

    public static void EnterPhase(EliteDungeon_ModeState state, int remainSec)
    {
        if (Run is not { } mode)
            return;

        Action<int>? phase = state switch
        {
            EliteDungeon_ModeState.Readying => mode.readyGame,
            EliteDungeon_ModeState.StartGameing => mode.startGame,
            EliteDungeon_ModeState.GameEnding => mode.ending,
            EliteDungeon_ModeState.GameEnd => mode.endGame,
            _ => null,
        };
        // A state without a phase leaves this null and is ignored.
        phase?.Invoke(remainSec);
    }

    public static void TellWave(EliteDungeon_WaveState state)
    {
        if (state != EliteDungeon_WaveState.START || Here is null)
            return;

        Prompts.Tell(T_MB_MESSAGE_ELITE_DUNDEON_WAVE);
        SoundHelper.startSound(Constants.WARNING_SOUND);
    }

    public static void GiveUp(Action send)
    {
        Run?.setExitStateTrue();
        send();
        // Waits a frame after the request is sent before the dungeon is halted.
        CoroutineDelegate.Instance.nextFrame(EliteDungeon.Exit);
    }

    /// <summary>Ends the match, hands out the rewards and describes the outcome.</summary>
    public static PartyOutcome Conclude(int dungeonID, byte rank, int playTime, List<MemberResult> results)
    {
        Ui?.CloseViewMode();
        var mode = Run;
        mode?.HideCountDown();
        // A level of 0 is taken to mean that no end values are recorded yet, so those already
        // there are not overwritten.
        if (mode is { WhenEndGameLevel: 0 })
            mode.SetEndExp();
        mode?.SetGameEnd();
        // After an exit the passed play time is replaced by the local clock, converted from
        // seconds to milliseconds: 95.5 becomes 95500. A dungeon that never started counts as 0.
        if (mode is { IsExit: true })
        {
            var clock = Me.DungeonManager;
            playTime = clock.IsDungeonStarted ? (int)(clock.TotalElapsedTime * TimeSpan.MillisecondsPerSecond) : 0;
        }

        var outcome = new PartyOutcome(mode, dungeonID, rank, playTime, results);
        outcome.GiveRewards();
        if (outcome.IsCleared)
            EventDungeon.SetAllClearDungeon((_ID_DungeonInfo)dungeonID);
        return outcome;
    }

    /// <summary>Leaves out of the shown ether whatever the wings cannot hold.</summary>
    public static void CapEther(DungeonResult.Data data, int gainedInRun)
    {
        // Expects holdings that already include the gain. With a limit of 1000 and a gain of 100,
        // holdings of 1030 leave an excess of 30 and show 70; 1100 shows 0 and marks the wings
        // full; 900 gives a negative excess, which is raised to 0, so the full 100 shows.
        var excess = Holdings.Of(CurrencyType.Ether) - Wing.GetMaxEther();
        data.IsFullThirdCurrency = excess >= gainedInRun;
        data.GainEther = data.IsFullThirdCurrency ? 0 : Math.Max(0, data.GainEther - Math.Max(excess, 0));
    }

    public static void Show(PartyOutcome outcome)
    {
        WorldScreen.Main?.HideUIWhenDungeonEnd();
        // The hero's staging and the level-up effects are handed over as callbacks, so the screen
        // decides when they run. If it cannot be created, none of this happens.
        PartyOutcome
            .CreateScreen<DungeonResult_Elite>()
            ?.SetResultInfo(
                outcome.Data,
                outcome.Standings,
                () => outcome.StageHero(withAnimation: true),
                level => Heroes.heroLevelupEffect(false, level),
                level => Heroes.heroAwakenLevelupEffect(false, level)
            );
    }

    /// <summary>Null when the dungeon may be entered.</summary>
    private static string? RefusalOf(_ID_DungeonInfo dungeon) =>
        Me.DungeonManager.IsEnableEntrance(dungeon, out var reason)
            ? null
            : Map.RefusalText(reason, Design.GetData_DungeonInfo(dungeon) ?? new());
}
