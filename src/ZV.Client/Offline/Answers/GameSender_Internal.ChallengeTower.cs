/*
 * Answers the challenge tower's requests for clear records, the hero's own standing and the
 * ranking, each on the next frame. The points come from Runs, except for a ready-made hero, who
 * gets fixed figures. The ranking is built anew for each request, with the hero placed among
 * strangers.
 */
using Shared;
using static ZV.Network.GameReceiver;

namespace ZV.Network;

public sealed partial class GameSender_Internal
{
    public override void ReqChallengeDungeonClearInfo(Action<List<DungeonClearData>>? callback)
    {
        Log("도전의탑 클리어정보 요청!!");
        NextFrame(() =>
            Park(ref ResChallengeDungeonClearInfoCallback, callback)
                .ResChallengeDungeonClearInfo(Runs.Records(tower: true))
        );
    }

    public override void Req_TOC_MyInfo(Action<TOCData>? callback)
    {
        Log("도전의탑 내정보 요청!!");
        NextFrame(() =>
            Park(ref Res_TOC_MyInfoCallback, callback)
                .Res_TOC_MyInfo(
                    OfflineAccount.IsReadyHero
                        ? new() { LastRank = 1, LastPoint = 100 }
                        : new() { Point = Runs.TowerPoints }
                )
        );
    }

    public override void Req_TOC_RankPage(int startNum, int count, Action<List<TOCRankData>>? callback)
    {
        Log("도전의탑 랭크정보 요청!!");
        NextFrame(() => Park(ref Res_TOC_RankPageCallback, callback).Res_TOC_RankPage(TowerRanking()));
    }

    /// <summary>A hero who has climbed stands among the others by its points.</summary>
    private static List<TOCRankData> TowerRanking()
    {
        const int TopPoints = 1000,
            PointStep = 10;
        var own = OfflineAccount.IsReadyHero ? TopPoints : Runs.TowerPoints;
        // Points fall by 10 a place, so the stranger at place 3 has 1000 - 10 * 3 = 970.
        var ranking = Numbered(0, RankingLength, place => Entry(TopPoints - PointStep * place, Strangers.Of(place)));
        // Counting only those with strictly more points puts the hero ahead of a tie: with 970 it
        // stands just before the stranger who has 970.
        if (own > 0)
            ranking.Insert(ranking.Count(other => other.Point > own), Entry(own, MainHero.Display));
        // Ranks are given after the insertion, so that the strangers behind the hero move down by
        // one.
        foreach (var (place, entry) in ranking.Index())
            entry.Rank = place + 1;
        return ranking;

        static TOCRankData Entry(int points, HeroDisplayData hero) =>
            new()
            {
                Point = points,
                AllianceType = (byte)Strangers.RealmOf(hero),
                HeroDisplayData = hero,
            };
    }
}
