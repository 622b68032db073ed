/*
 * Answers the requests for rankings of guilds, heroes and war champions with rivals and scores
 * that are computed from a place number. A request hands its callback to Park and calls the
 * matching response on the receiver that comes back, after NextFrame except for the bonus ability
 * index. HeroRanking is the base of the hero lists: AwakenedHeroes narrows and rescores it,
 * VictoryRanking reorders it, and Enter puts the player's hero in. GuildRanking builds the guild
 * lists in one go. The start and end counts of a request are not read, so a response carries the
 * whole list, and an own place of 0 stands for not being ranked.
 */
using Shared;
using static ZV.Network.GameReceiver;
using Rank_Type = ZParam3.ZParamData_Ziv.Rank_Type;
using RewardCalcMeans = ZParam3.ZParamData_Ziv.RewardCalcMeans;

namespace ZV.Network;

// Made-up rankings.
public sealed partial class GameSender_Internal
{
    /// <summary>
    /// The number of made-up rivals before any filter. It also scales the scores and guild levels,
    /// and VictoryRanking uses the number after it, 101, as a modulus that must stay prime and
    /// above the length.
    /// </summary>
    private const int RankingLength = 100;
    /// <summary>
    /// The average gap between two places. ScoreAt subtracts a remainder below this step, so a
    /// score cannot fall under that of the next place.
    /// </summary>
    private const int ScoreStep = 300;
    private const int TopGuildLevel = 13;
    /// <summary>
    /// Symbols and backgrounds are each picked from this many consecutive ids, counted from the
    /// first one, so those ids have to follow each other without gaps.
    /// </summary>
    private const int EmblemKinds = 8;
    private const int FirstEmblemSymbol = (int)_ID_GuildEmblemInfo.Guild_Emblem_1;
    private const int FirstEmblemBackground = (int)_ID_GuildEmblemInfo.Guild_Emblem_bg_1;
    private const int TopAwakening = 1_400_000;

    /// <summary>
    /// One more than the number of rivals with strictly greater power, so a tie goes to the player,
    /// as it does in Enter. Each read builds the ranking anew and therefore follows the hero's
    /// present power.
    /// </summary>
    private static int PowerRank => HeroRanking(default).Count(line => line.Param > MainHero.Power) + 1;

    /// <summary>All the experience that the hero has awakened with; null before it does.</summary>
    private static long? OwnAwakening =>
        MyHeroData.Level >= Logic.Heroes.TopOrdinaryLevel ? Me.AwakenData.AwakenExp : null;

    public override void Req_UnPaidRankRewards(Action? callback) =>
        NextFrame(() => Park(ref Res_UnPaidRankRewardsCallback, callback).Res_UnPaidRankRewards());

    public override void Req_GuildRankDatas(
        int startCount,
        int endCount,
        Action<List<GuildRankData>, int, int>? callback
    ) =>
        NextFrame(() =>
        {
            // A guild with a score of its own is already among the lines here, so numbering them
            // by index gives it the same rank as the place that is sent along.
            var (ranking, place) = GuildRanking(Journal.Guild.Power);
            Park(ref Res_GuildRankDatasCallback, callback)
                .ResGuildRankDatas(
                    [
                        .. ranking.Select(
                            (line, index) =>
                                new GuildRankData
                                {
                                    GIDX = line.Guild.GIDX,
                                    EmblemSymbol = line.Guild.EmblemSymbol,
                                    EmblemBackground = line.Guild.EmblemBackground,
                                    GuildLevel = line.Guild.GuildLevel,
                                    GuildName = line.Guild.GuildName,
                                    Rank = index + 1,
                                    GuildBattlePower = line.Score,
                                }
                        ),
                    ],
                    place,
                    Journal.Guild.Power
                );
        });

    public override void Req_GuildWarRankDatas(
        int startCount,
        int endCount,
        Action<List<GuildWarRankData>, int, int>? callback
    ) =>
        NextFrame(() =>
        {
            // War points are measured against the same rival scores as guild power, from 30,000
            // downwards. A guild without points gets place 0 and does not appear in the list.
            var points = (int)Journal.Guild.Data.WarTotalPoint;
            var (ranking, place) = GuildRanking(points);
            Park(ref Res_GuildWarPointRankDatasCallback, callback)
                .ResGuildWarPointRankDatas(
                    [
                        .. ranking.Select(
                            (line, index) =>
                                new GuildWarRankData
                                {
                                    GIDX = line.Guild.GIDX,
                                    EmblemSymbol = line.Guild.EmblemSymbol,
                                    EmblemBackground = line.Guild.EmblemBackground,
                                    GuildLevel = line.Guild.GuildLevel,
                                    GuildName = line.Guild.GuildName,
                                    Rank = index + 1,
                                    GuildTotalWarPoint = line.Score,
                                }
                        ),
                    ],
                    place,
                    points
                );
        });

    /// <summary>
    /// The same five strangers come back for each type, which is only echoed to the receiver. The
    /// two closing zeros leave the player without a place or a count.
    /// </summary>
    public override void Req_WarMvpDatas(WarMvpType mvpType, Action<List<WarMvpData>, byte, int, int>? callback) =>
        NextFrame(() =>
            Park(ref Res_GuildWarPointMvpRankDatasCallback, callback)
                .ResGuildWarPointMvpRankDatas(
                    Numbered(
                        0,
                        5,
                        i => new WarMvpData
                        {
                            HeroDisplayData = Strangers.Of(i),
                            AllianceType = (byte)Strangers.RealmOf(Strangers.Of(i)),
                            Rank = i + 1,
                            Count = ScoreAt(i),
                        }
                    ),
                    (byte)mvpType,
                    0,
                    0
                )
        );

    public override void Req_GetViewRankDatas(
        byte type,
        int startCount,
        int endCount,
        Action<List<ViewRankData>, int, long>? callback
    ) =>
        NextFrame(() =>
        {
            // A ranking's number is followed by those of its filters.
            var isByPower = type < (byte)Rank_Type.RT_GUILD_BATTLEPOWER;
            // The type is both a ranking and a filter: its distance from the first type of its
            // ranking is the filter. The first type itself gives filter 0, and the one two further
            // on gives filter 2.
            var first = isByPower ? Rank_Type.RT_CHAR_BATTLEPOWER : Rank_Type.RT_CHAR_AWAKEN_LV;
            var filter = (DropDown_Category)(type - first);
            var ranking = isByPower ? HeroRanking(filter) : AwakenedHeroes(filter);
            var own = isByPower ? MainHero.Power : OwnAwakening;
            // The hero enters only with a score and if the filter admits it. Otherwise the list
            // stays as it is and the rank is 0, though an existing score is still sent.
            var rank = own is { } score && IsListed(MainHero.Display, filter) ? Enter(ranking, score) : 0;
            Park(ref Res_GetViewDatasCallback, callback).ResGetViewRankDates(ranking, rank, own ?? 0);
        });

    /// <summary>
    /// The player is not entered here, so both own values are 0; the map type only changes the
    /// order of the rivals.
    /// </summary>
    public override void Req_GetRankPerModeWin(
        byte category,
        byte mapType,
        int startCount,
        int endCount,
        Action<List<ViewRankData>, int, int>? callback
    ) =>
        NextFrame(() =>
            Park(ref Res_GetRankPerModeWin, callback)
                .ResGetRankPerModeWinData(VictoryRanking((DropDown_Category)category, mapType), 0, 0)
        );

    public override void Req_GetViewRankReward(Action<int>? callback) =>
        NextFrame(() =>
        {
            // Takes the first reward row that counts by rank and whose bounds, both inclusive,
            // enclose the hero's place by power. Without such a row the index sent is 0.
            var earned = Design
                .GetAllData_RankBonusReward()
                .Values.FirstOrDefault(row =>
                    (RewardCalcMeans)row.RewardCalcMeans == RewardCalcMeans.RCM_Rank
                    && PowerRank >= row.MinValue
                    && PowerRank <= row.MaxValue
                );
            Park(ref Res_GetViewRankRewardCallback, callback).Res_GetViewRankReward(earned?.Index ?? 0);
        });

    public override void Req_RankerBuffList(Action<List<BPRankHeroBuffData>, List<BPRankMyHeroBuffData>>? callback) =>
        NextFrame(() => Park(ref Res_RankerBuffListCallback, callback).Res_RankerBuffList([], []));

    public override void Req_GetAllActiveRankerBuff(Action<BPRankerBuffMessage>? callback) =>
        NextFrame(() =>
            Park(ref Res_GetAllActiveRankerBuffCallback, callback)
                .Res_GetAllActiveRankerBuff(BPRankerBuffMessage.BP_RANKER_BUFF_MSG_SUCCESS)
        );

    /// <summary>
    /// Reports success with empty lists and stores nothing, which agrees with the empty list that
    /// Req_RankerBuffList gives.
    /// </summary>
    public override void Req_DeployRankerBuff(
        Action<BPRankerBuffMessage, List<BPRankHeroBuffData>, List<BPRankMyHeroBuffData>>? callback
    ) =>
        NextFrame(() =>
            Park(ref Res_DeployRankerBuffCallback, callback)
                .Res_DeployRankerBuff(BPRankerBuffMessage.BP_RANKER_BUFF_MSG_SUCCESS, [], [])
        );

    /// <summary>
    /// The bounds of a band are inclusive, the first match wins, and power outside all bands gives
    /// index 0.
    /// </summary>
    public override void Req_BPBonusAbilityIndex(Action<int>? callback) =>
        Park(ref Res_BPBonusAbilityIndexCallback, callback)
            .Res_BPBonusAbilityIndex(
                Design
                    .GetAllData_BattlePowerBonusReward()
                    .Values.FirstOrDefault(row => MainHero.Power >= row.MinValue && MainHero.Power <= row.MaxValue)
                    ?.Index
                    ?? 0
            );

    /// <summary>
    /// The integer division lowers the level slowly: places 0 to 7 have level 13, place 8 has 12,
    /// and place 99 has 1. Symbol and background both depend on the place modulo 8, so the pair
    /// repeats after eight guilds.
    /// </summary>
    private static GuildData OtherGuild(int place) =>
        new()
        {
            GuildName = OfflineNames.OfGuild(place),
            GuildLevel = TopGuildLevel - place * TopGuildLevel / RankingLength,
            EmblemSymbol = FirstEmblemSymbol + place % EmblemKinds,
            EmblemBackground = FirstEmblemBackground + place * 3 % EmblemKinds,
        };

    /// <summary>Falls from place to place, by uneven steps.</summary>
    private static int ScoreAt(int place) => (RankingLength - place) * ScoreStep - place * 73 % ScoreStep;

    private static PVPActivity Battles(int kills, int assists, int honor) =>
        new()
        {
            KillCount = kills,
            AssistCount = assists,
            Param1 = honor,
        };

    private static List<ViewRankData> HeroRanking(DropDown_Category filter)
    {
        // Filtering comes before numbering, so the ranks have no gaps: if only strangers 0, 3 and
        // 7 are listed, they rank 1, 2 and 3. Nothing is sorted here; the order is that of the
        // strangers' numbers, and Enter needs it to run from strong to weak.
        var ranking = Numbered(0, RankingLength, Strangers.Of).FindAll(hero => IsListed(hero, filter));
        return
        [
            .. ranking.Select(
                (hero, place) =>
                    new ViewRankData
                    {
                        HeroDisplayData = hero,
                        Rank = place + 1,
                        Param = Strangers.PowerOf(hero),
                        AllianceType = (byte)Strangers.RealmOf(hero),
                    }
            ),
        ];
    }

    private static bool IsListed(HeroDisplayData hero, DropDown_Category filter) =>
        Logic.Ranking.Includes(filter, Strangers.RealmOf(hero), (_ID_Hero)hero.HeroZParamID);

    /// <summary>Few have come so far, each with less experience than the one before.</summary>
    private static List<ViewRankData> AwakenedHeroes(DropDown_Category filter)
    {
        // This is the level from which OwnAwakening gives a score, so the player and the rivals
        // qualify by one rule.
        var ranking = HeroRanking(filter)
            .FindAll(line => line.HeroDisplayData.HeroLevel >= Logic.Heroes.TopOrdinaryLevel);
        // Replaces the power with experience, which is 1,400,000, then 700,000, then 466,666. The
        // lines were made for this call, so changing them affects no other ranking.
        foreach (var (place, line) in ranking.Index())
            line.Param = TopAwakening / (place + 1);
        return ranking;
    }

    /// <summary>Puts the player's hero in its place, which is returned.</summary>
    private static int Enter(List<ViewRankData> ranking, long score)
    {
        // The list must fall by score for this count to be the right index. With rivals at
        // 1,400,000, 700,000 and 466,666, a score of 700,000 has one above it, so the hero goes to
        // index 1, ahead of its equal, and ranks second.
        var index = ranking.Count(line => line.Param > score);
        ranking.Insert(
            index,
            new()
            {
                HeroDisplayData = MainHero.Display,
                Param = score,
                AllianceType = (byte)Me.CurrentAlliance,
            }
        );
        // The new line has no rank yet and those behind it have moved down by one, so all are
        // numbered again.
        foreach (var (place, line) in ranking.Index())
            line.Rank = place + 1;
        return index + 1;
    }

    /// <summary>Every mode has other champions than the next.</summary>
    private static List<ViewRankData> VictoryRanking(DropDown_Category filter, byte mapType)
    {
        // Since 101 is prime, multiplying by 37 spreads neighbouring ids over different
        // remainders, and another map type shifts them into another order.
        var ranking = HeroRanking(filter)
            .OrderBy(line => (line.HeroDisplayData.HIDX + mapType) * 37 % (RankingLength + 1))
            .ToList();
        // Rank and wins have to be set after the sort, as the old ones belong to the ranking by
        // power. The wins run 400, 395, 390, 388 and end at 4.
        foreach (var (place, line) in ranking.Index())
            (line.Rank, line.Param) = (place + 1, 4 * (RankingLength - place) - place % 3);
        return ranking;
    }

    /// <summary>The player's own guild stands among the others by its score, if it has any.</summary>
    private static (List<(GuildData Guild, int Score)> Ranking, int OwnPlace) GuildRanking(int own)
    {
        var ranking = Numbered(0, RankingLength, place => (Guild: OtherGuild(place), Score: ScoreAt(place)));
        if (own == 0)
            return (ranking, 0);

        // An own score of 29,700 lies below the first rival's 30,000 and above the second's
        // 29,627, so the guild goes to index 1 and gets place 2. The list then has 101 lines.
        var index = ranking.Count(other => other.Score > own);
        ranking.Insert(index, (Journal.Guild.Data, own));
        return (ranking, index + 1);
    }
}
