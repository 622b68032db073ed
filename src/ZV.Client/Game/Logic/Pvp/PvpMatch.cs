/*
 * Gathers what the modes for matches between players share: checking and searching, entering a
 * realm battle, finding strategy objects, and showing kills, results and notices. It keeps no
 * state of its own beyond a constant. Entering is split in two, because EnterRealmBattle only
 * registers a callback and the move to the map happens when that callback is invoked with the
 * hero. The ways out go through NoticeThen, which waits for the player to dismiss a message.
 */
using Shared;
using ZV.Network;
using ZV.UI;

namespace ZV.Logic;

/// <summary>The rules and steps that the matches between players have in common.</summary>
internal static class PvpMatch
{
    private const string KillMark = "icon_33";

    /// <summary>The realm that the player fights for, as scores name it.</summary>
    public static int OwnGrade => (int)Realms.Own(XRL_Grade_ID.RODAD_PLAY, XRL_Grade_ID.RIREVAZA_PLAY);

    /// <summary>
    /// A closed content is announced with the name of the match, in addition to the popup requested
    /// from ContentsGate.
    /// </summary>
    public static bool CheckOpen(ContentsType content, DesignMapType mapType)
    {
        var isOpen = ContentsGate.IsOpen(content, withPopup: true);
        if (!isOpen)
            Prompts.Announce(T_SYSTEM_CONTENTS_NOT_OPEN_FOR_MATCHING, MultiMatch.GetMatchingName(mapType));
        return isOpen;
    }

    /// <summary>Whether the battle is being held at this hour.</summary>
    public static bool IsHeld(OpenEventType opening, DesignMapType map) =>
        Me.OpenEventContainer.IsOpendContents(opening) || Me.MultiMatchContainer.IsAllTimeOpen(map);

    /// <summary>What those get who joined a running battle when they were asked to.</summary>
    public static Data_RewardGroupInfo? InviteReward(_ID_RVRReward battle)
    {
        // Takes two lookups: the battle's row names a reward group, and that group holds the
        // reward. Either one missing is logged and gives null, so callers must expect no reward.
        if (Design.GetData_RVRReward(battle) is not { } rewards)
        {
            Logger.error("ID : {0}, RVRReward 테이블에 해당 ID가 없다.", battle);
            return null;
        }
        var reward = Design.GetData_RewardGroupInfo(rewards.Reward_Invite);
        if (reward is null)
            Logger.error("ID : {0}, RewardGroupInfo 테이블에 해당 ID가 없다.", rewards.Reward_Invite);
        return reward;
    }

    public static void Search(DesignMapType mapType, _ID_Map map, Action? searching) =>
        MultiMatch.Search(mapType, (int)map, immediately: false, searching);

    /// <summary>Moves into a realm battle once the server has loaded the hero there.</summary>
    public static void EnterRealmBattle(_ID_Map map, byte mapType, long heroIdx, int unitIdx)
    {
        MessageBoxManager.Instance?.Clear();
        // Assigning replaces a callback set earlier. The map, type and indexes are captured now,
        // whereas the hero is supplied when the callback is invoked.
        GameReceiver.Send_ServerLoadCompleteCallback = hero =>
        {
            var mode = GameModeCommon.GetGameModeType((DesignMapType)mapType);
            Map.ShowLoadingScreen((int)map);
            MultiMatchContainer.OccupyPreEnterProcessing = false;
            // The loading screen is already up at this point, so the change of map happens behind
            // it.
            Map.prepareEnterMultiMapWithoutRequest(map, mode, heroIdx, unitIdx, hero, null);
        };
    }

    /// <summary>
    /// Gives null both when the manager does not exist and when the object is not found, without
    /// logging. Callers decide whether that is an error.
    /// </summary>
    public static Gimmick_Strategy? StrategyObject(int gimmickIdx, int gimmickID) =>
        GimmickManager.Instance?.FindGimmick<Gimmick_Strategy>(gimmickIdx, gimmickID);

    public static void LogKill(Unit? killer, Unit? victim)
    {
        // The entry is added only if both units, the widget and both portraits are available; a
        // partial entry is never written.
        if (
            killer is not null
            && victim is not null
            && WorldScreen.Widget<WigKillLog>() is { } log
            && HeadBattle.GetUnitPortraitIconAndName(new(killer), out var killerIcon, out var killerName)
            && HeadBattle.GetUnitPortraitIconAndName(new(victim), out var victimIcon, out var victimName)
        )
            log.AddKillLog(KillMark, killerIcon, killerName, victimIcon, victimName);
    }

    /// <summary>Puts a result screen in the place of the battle HUD.</summary>
    public static T? ShowResult<T>(int depth, string? layout = null)
        where T : Behaviour
    {
        // The HUD is hidden before the result is created on top, and this happens even if the
        // creation then gives null.
        WorldScreen.Main?.HideUIWhenDungeonEnd();
        return WorldScreen.CreateOnTop<T>(depth, layout);
    }

    /// <summary>
    /// wasReady changes only the text; in both cases the player returns to the last field after
    /// closing the notice.
    /// </summary>
    public static void LeaveCanceledMatch(bool wasReady) =>
        NoticeThen(wasReady ? T_MB_MODE_START_CANCEL : T_MB_MODE_START_CALCEL_TIMEOVER, Map.ReturnToLastField);

    public static void LeaveWorldAfterLostConnection() => NoticeThen(T_MESSAGE_BOX_CONNECT_FAIL, () => Here?.exit());

    public static void LogScore(XRL_Mode_ID mode, int score, string matchID, long guildID = 0) =>
        XRLLog.Score((int)mode, 0, "0", OwnGrade, score, matchID, guildID);

    /// <summary>
    /// The values are codes and not an order of merit: a draw gives 11, a win 1, and any other
    /// outcome 0.
    /// </summary>
    public static int ScoreOf(GameClearType outcome) =>
        outcome switch
        {
            GameClearType.GCT_Win => 1,
            GameClearType.GCT_Draw => 11,
            _ => 0,
        };

    /// <summary>
    /// The action hangs on the dismissal, so if no notice could be created it does not run at all.
    /// </summary>
    private static void NoticeThen(_ID_TextTable text, Action closed) => Prompts.Notice(text)?.OnDismissed(closed);
}
