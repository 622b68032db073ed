using Shared;
using ZV.UI;

namespace ZV.Logic;

/// <summary>The deathmatch: its matching, season ranking, entry and result.</summary>
public static partial class Deathmatch
{
    private const int PageSize = RankContainer.DeathmatchRankPageDataCount;

    public static void prepare() => DeathmatchRankItem.LastRankItemUpdateCallback = LastRankItemUpdateCallback;

    public static WinDeathmatch? GetWinDeathMatchUI() => WorldScreen.Window<WinDeathmatch>();

    public static bool IsFirstOpen_SeasonReward() => false;

    public static int CalcRankPoint(int win, int lose, int draw, int winPoint)
    {
        var games = win + lose + draw;
        var factor = games == 0 ? 1 : (float)win / games + 1;
        return (int)(factor * (games + winPoint));
    }

    public static bool Check_MatchingGroupCreate()
    {
        if (Me.PartyDataContainer.GetMemberDataList().Count == 0)
            return PvpMatch.CheckOpen(ContentsType.MT_DeathMatch, DesignMapType.MT_DeathMatch);

        Prompts.Tell(
            T_SYSTEM_MESSAGE_MATCHING_CANT_PARTY_MATCHING,
            MultiMatch.GetMatchingName(DesignMapType.MT_DeathMatch)
        );
        return false;
    }

    public static void Leave()
    {
        AutoPlay?.StopAll(false);
        Match?.IsLeaving = true;
        Map.ReturnToLastField();
    }

    public static void Req_MatchingDeathMatch(DesignMapType mapType, _ID_Map mapId, Action? sucessCallback) =>
        PvpMatch.Search(mapType, mapId, sucessCallback);

    public static void Req_DeathMatch_SearchStep(byte step) =>
        Server.Req_DeathMatch_SearchStep(step, Prompts.Awaiting<ErrorResult>(_ => { }));

    public static void ReqDeathMatchRecord(Action? callback) =>
        Server.ReqDeathMatchMyInfo(record =>
        {
            Me.RankContainer.SetMyDeathMatchRecord(record);
            callback?.Invoke();
        });

    /// <summary>Asks for the page after the rows that are held.</summary>
    public static void ReqDeathMatchRankingList(Action<List<DeathMatchRankData>>? callback) =>
        Server.Req_DeathMatch_RankPage(
            Me.RankContainer.GetDeathmatchRankingList().Count + 1,
            PageSize,
            Prompts.Awaiting<List<DeathMatchRankData>>(rows =>
            {
                Me.RankContainer.AddDeathmatchRankInfo(rows);
                callback?.Invoke(rows);
            })
        );

    /// <summary>The list was scrolled to its last row.</summary>
    public static void LastRankItemUpdateCallback()
    {
        var ranks = Me.RankContainer;
        if (
            ranks.IsRankItemUpdating
            || ranks.GetDeathmatchRankingList().Count
                is < PageSize
                    or >= PageSize * RankContainer.DeathmatchRankPageCountMax
        )
            return;

        ranks.IsRankItemUpdating = true;
        WorldScreen.IfOpen<WinDeathmatch>()?.StopRankItemScroll();
        ReqDeathMatchRankingList(rows =>
        {
            ranks.IsRankItemUpdating = false;
            if (WorldScreen.IfOpen<WinDeathmatch>() is not { } window)
                return;

            foreach (var (index, row) in rows.Index())
                window.AddRankData(row, refreshCell: index == rows.Count - 1);
        });
    }
}
