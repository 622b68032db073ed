/*
 * Opening the window is a chain of requests in which each answer stores its data in Me and then
 * calls the next step. The window therefore opens last, when standing, floors, ranking and season
 * have all arrived, and a step that never calls next keeps it closed.
 */
using Shared;
using ZV.UI;

namespace ZV.Logic;

/// <summary>Fetches the standing, floors, ranking and season of the challenge tower, then opens its window.</summary>
public static class ChallengeTower
{
    /// <summary>
    /// The ID of the tower's row in the DungeonRepresent table.
    /// </summary>
    public const int ChallengeTower_Index = 11;

    private const int RankersShown = 100;

    /// <summary>What the current hero's class does by itself after a floor.</summary>
    public static DungeonResult_Single.ChallengeTowerAuto AutoChoice
    {
        get => (DungeonResult_Single.ChallengeTowerAuto)Preferences.GetInt(AutoChoiceKey);
        set => Preferences.SetInt(AutoChoiceKey, (int)value);
    }

    /// <summary>
    /// Account and hero are part of the key, so each hero keeps its own choice; changing the format
    /// would lose the choices already saved.
    /// </summary>
    private static string AutoChoiceKey => $"ChallengeTowerAutoBtn_{Me.AccountIDX}_{Me.CurrentHeroID}";

    public static void OpenChallengeTowerWindow()
    {
        if (Design.GetData_DungeonRepresent(ChallengeTower_Index) is { } tower)
            OpenChallengeTowerWindow(tower);
    }

    public static void OpenChallengeTowerWindow(Data_DungeonRepresent representData)
    {
        // Cleared before the first request, so records from an earlier visit do not mix with the
        // new answers.
        Me.DungeonManager.ClearChallengeTowerRecords();
        _Req_TOC_MyInfo(() => _Req_ChallengeDungeonClearInfo(() => _Req_ChallengeDungeonRankList(Open)));

        void Open() =>
            GameModeCommon.Req_ClosiongContentsData(
                ClosingContentsType.TOC,
                season => WorldScreen.Window<WinChallengeTower>()?.Open(representData, season)
            );
    }

    private static void _Req_TOC_MyInfo(Action next) =>
        Server.Req_TOC_MyInfo(
            Prompts.Awaiting<TOCData>(standing =>
            {
                Me.RankContainer.SetMyChallengeTowerData(standing);
                next();
            })
        );

    private static void _Req_ChallengeDungeonClearInfo(Action next) =>
        Server.ReqChallengeDungeonClearInfo(
            Prompts.Awaiting<List<DungeonClearData>>(floors =>
            {
                // An empty answer has no floor to update, so the old list must be cleared
                // explicitly; otherwise floors are updated one by one.
                if (floors.Count == 0)
                    Me.DungeonManager.ClearChallengeTowerList();
                floors.ForEach(Me.DungeonManager.UpdateEnterableDungeon);
                next();
            })
        );

    private static void _Req_ChallengeDungeonRankList(Action next) =>
        Server.Req_TOC_RankPage(
            1,
            RankersShown,
            Prompts.Awaiting<List<TOCRankData>>(ranking =>
            {
                // Rankers are added one at a time, so without this a second visit would add to the
                // earlier ranking.
                Me.RankContainer.ClearChallengeTowerRankList();
                ranking.ForEach(Me.RankContainer.AddChallengeTowerRankData);
                next();
            })
        );
}
