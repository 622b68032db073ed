using Shared;
using static ZV.Network.GameReceiver;
using CostType = ZParam3.ZParamData_Ziv.CostType;
using Filter = ZParam3.ZParamData_Ziv.DropDown_Category;
using Rank_Type = ZParam3.ZParamData_Ziv.Rank_Type;
using RewardCalcMeans = ZParam3.ZParamData_Ziv.RewardCalcMeans;

namespace ZV.Network;

// Made-up rankings, and the records of realm, tower, deathmatch and outlaw field.
public sealed partial class GameSender_Internal
{
    private const int RankingLength = 100;
    private const int ScoreStep = 300;
    private const int TopGuildLevel = 13;
    private const int EmblemKinds = 8;
    private const int FirstEmblemSymbol = 40384;
    private const int FirstEmblemBackground = 40399;
    private const int OutlawGoodsItem = (int)_ID_Item.Random_Relic_01;
    private const int ReadyHonour = 60000;
    private const int UpToHundredthInRealm = (int)_ID_AllianceClasses.AllianceClass_10;
    private const int UpToTenthInRealm = 111291;
    private const int FirstInRealm = 111292;
    private const int TopAwakening = 1_400_000;
    private const int HourSeconds = 3600;
    private const int HalfDaySeconds = 600;

    private static int RankAt(int honour) =>
        Design.data_AllianceHonor.Values.First(row => honour < row.NextAccHonor).LinkedClass;

    /// <summary>0 for a hero who has yet to earn honour.</summary>
    private static int OwnRealmRank =>
        OfflineAccount.ReadyHeroes.FindIndex(hero => hero.HIDX == Me.ConnectedHeroIdx) + 1;

    private static int PowerRank => HeroRanking(default).Count(line => line.Param > MainHero.Power) + 1;

    /// <summary>All the experience that the hero has awakened with; null before it does.</summary>
    private static long? OwnAwakening
    {
        get
        {
            var levels = Design.GetAllData_AwakenExp().Values.ToList();
            return Me.AwakenData is { AwakenLevel: > 0 } held
                ? held.AwakenExp
                    + Enumerable.Range(0, held.AwakenLevel - 1).Sum(i => (long)levels[i % levels.Count].Exp)
                : null;
        }
    }

    internal static HeroDisplayData OwnHero =>
        Stranger(MyHeroData.HIDX, Me.CurrentHeroID, Me.CurrentHeroTotalLevel, MyHeroData.HeroName);

    public override void ReqAllianceInfo(Action<AllianceData>? callback) =>
        NextFrame(() =>
            Park(ref ResAllianceInfoCallback, callback)
                .ResAllianceInfo(
                    new()
                    {
                        ClassesZParamID = OwnRealmRank > 0 ? ClassAt(OwnRealmRank) : RankAt(0),
                        AccHonor = OfflineAccount.IsReadyHero ? ReadyHonour : 0,
                        ToDay = OfflineAccount.IsReadyHero ? Battles(kills: 10, assists: 30, honour: 600) : new(),
                        Weekly = OfflineAccount.IsReadyHero ? Battles(kills: 40, assists: 50, honour: 2000) : new(),
                    }
                )
        );

    public override void ReqGetAllianceRankDataList(
        int start_num,
        int count,
        Action<List<AllianceRankData>>? callback
    ) =>
        NextFrame(() =>
            Park(ref ResGetAllianceRankDataListCallback, callback)
                .ResGetAllianceRankDataList(Numbered(1, RankingLength, RealmRank))
        );

    public override void ReqGetMyAllianceRankData(Action<int, int, int, int, int>? callback) =>
        NextFrame(() =>
            Park(ref ResGetMyAllianceRankDataCallback, callback)
                .ResGetMyAllianceRankData(
                    OwnRealmRank,
                    OwnRealmRank > 0 ? ClassAt(OwnRealmRank) : RankAt(0),
                    OwnRealmRank > 0 ? HonourAt(OwnRealmRank) : 0,
                    2000,
                    (int)Utility.DateTimeToUnixTimeStamp(GameDay.NextWeek)
                )
        );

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

    public override void ReqDeathMatchMyInfo(Action<DeathMatchData>? callback)
    {
        Log("데스매치 기록요청");
        NextFrame(() => Park(ref Res_DeathMatch_MyInfoCallback, callback).Res_DeathMatch_MyInfo(Runs.Duels));
    }

    public override void Req_DeathMatch_RankPage(int startNum, int count, Action<List<DeathMatchRankData>>? callback)
    {
        Log("데스매치 랭킹 페이지 데이터 요청 StartNum : {0}, Count : {1}", startNum, count);
        NextFrame(() =>
            Park(ref Res_DeathMatch_RankPageCallback, callback)
                .Res_DeathMatch_RankPage([
                    .. Enumerable.Range(0, 300).Skip(startNum - 1).Take(count).Select(DeathmatchRank),
                ])
        );
    }

    public override void Req_DeathMatch_SearchStep(byte searchStep, Action<ErrorResult>? callback)
    {
        Log("데스매치 매칭 스텝 :{0} 로 설정", searchStep);
        NextFrame(() =>
            Park(ref Res_DeathMatch_SearchStepCallback, callback).Res_DeathMatch_SearchStep(ErrorResult.SUCCESS)
        );
    }

    public override void Req_OutlawField_Time(Action<bool, uint>? callback) =>
        NextFrame(() =>
        {
            var (halfDays, passed) = Math.DivRem((int)Time.Now, HalfDaySeconds);
            Park(ref Res_OutlawField_TimeCallback, callback)
                .Res_OutlawField_Time(isDay: halfDays % 2 == 0, (uint)(HalfDaySeconds - passed));
        });

    public override void Req_OutlawField_StayRemainTime(Action<Outlaw_Message, uint>? callback) =>
        NextFrame(() =>
            Park(ref Res_OutlawField_StayRemainTimeCallback, callback)
                .Res_OutlawField_StayRemainTime(Outlaw_Message.OUTLAW_SUCCESS, HourSeconds)
        );

    public override void Req_OutlawField_OutlawPoint(Action<uint>? callback) =>
        NextFrame(() =>
            Park(ref Res_OutlawField_OutlawPointCallback, callback)
                .Res_OutlawField_OutlawPoint((uint)Me.getCurrency(CurrencyType.OutLawPoint))
        );

    // Points stay in the purse, so a hero who leaves has exchanged none.
    public override void Req_OutlawField_Latest_Exchange_Point(Action<List<OutlawFieldExchangeItem>>? callback) =>
        NextFrame(() =>
            Park(ref Res_OutlawField_Latest_Exchange_PointCallback, callback)
                .Res_OutlawField_Latest_Exchange_Point(
                    OfflineAccount.IsReadyHero
                        ?
                        [
                            new()
                            {
                                latestExchangePastTimeMin = 60,
                                outlawFieldPoint = 100,
                                CostType = (byte)CostType.CT_Item,
                                ItemZParamID = OutlawGoodsItem,
                                ItemCount = 2,
                                ItemMaxChangeCount = 9999,
                            },
                        ]
                        : []
                )
        );

    public override void Req_OutlawField_Point_Exchanged_Item_Info(
        Action<List<OutlawFieldPointExchangeItemInfo>>? callback
    ) =>
        NextFrame(() =>
            Park(ref Res_OutlawField_Point_Exchanged_Item_Info_PointCallback, callback)
                .Res_OutlawField_Point_Exchanged_Item_Info([
                    new()
                    {
                        CostType = (byte)CostType.CT_Item,
                        ItemZParamID = OutlawGoodsItem,
                        ItemCount = OfflineAccount.IsReadyHero ? 5 : 0,
                        ItemMaxChangeCount = 1000,
                    },
                    new()
                    {
                        CostType = (byte)CostType.CT_Gold,
                        ItemCount = OfflineAccount.IsReadyHero ? 1 : 0,
                        ItemMaxChangeCount = 9999,
                    },
                ])
        );

    public override void Req_GuildRankDatas(
        int startCount,
        int endCount,
        Action<List<GuildRankData>, int, int>? callback
    ) =>
        NextFrame(() =>
        {
            var (ranking, place) = GuildRanking(OwnGuild.Power);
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
                    OwnGuild.Power
                );
        });

    public override void Req_GuildWarRankDatas(
        int startCount,
        int endCount,
        Action<List<GuildWarRankData>, int, int>? callback
    ) =>
        NextFrame(() =>
        {
            var points = (int)OwnGuild.Data.WarTotalPoint;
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
                            Rank = i + 1,
                            Count = ScoreAt(i),
                        }
                    ),
                    (byte)mvpType,
                    1,
                    5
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
            var first = isByPower ? Rank_Type.RT_CHAR_BATTLEPOWER : Rank_Type.RT_CHAR_AWAKEN_LV;
            var filter = (Filter)(type - first);
            var ranking = isByPower ? HeroRanking(filter) : AwakenedHeroes(filter);
            var own = isByPower ? MainHero.Power : OwnAwakening;
            var rank = own is { } score && IsListed(OwnHero, filter) ? Enter(ranking, score) : 0;
            Park(ref Res_GetViewDatasCallback, callback).ResGetViewRankDates(ranking, rank, own ?? 0);
        });

    public override void Req_GetRankPerModeWin(
        byte category,
        byte mapType,
        int startCount,
        int endCount,
        Action<List<ViewRankData>, int, int>? callback
    ) =>
        NextFrame(() =>
            Park(ref Res_GetRankPerModeWin, callback)
                .ResGetRankPerModeWinData(VictoryRanking((Filter)category, mapType), 0, 0)
        );

    public override void Req_GetViewRankReward(Action<int>? callback) =>
        NextFrame(() =>
        {
            var earned = Design.data_RankBonusReward.Values.FirstOrDefault(row =>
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

    public override void Req_DeployRankerBuff(
        Action<BPRankerBuffMessage, List<BPRankHeroBuffData>, List<BPRankMyHeroBuffData>>? callback
    ) =>
        NextFrame(() =>
            Park(ref Res_DeployRankerBuffCallback, callback)
                .Res_DeployRankerBuff(BPRankerBuffMessage.BP_RANKER_BUFF_MSG_SUCCESS, [], [])
        );

    public override void Req_BPBonusAbilityIndex(Action<int>? callback) =>
        Park(ref Res_BPBonusAbilityIndexCallback, callback)
            .Res_BPBonusAbilityIndex(
                Design
                    .data_BattlePowerBonusReward.Values.FirstOrDefault(row =>
                        MainHero.Power >= row.MinValue && MainHero.Power <= row.MaxValue
                    )
                    ?.Index
                    ?? 0
            );

    /// <summary>The player's own guild stands among the others by its score, if it has any.</summary>
    private (List<(GuildData Guild, int Score)> Ranking, int OwnPlace) GuildRanking(int own)
    {
        var ranking = Numbered(0, RankingLength, place => (Guild: OtherGuild(place), Score: ScoreAt(place)));
        if (own == 0)
            return (ranking, 0);

        var index = ranking.Count(other => other.Score > own);
        ranking.Insert(index, (OwnGuild.Data, own));
        return (ranking, index + 1);
    }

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

    private static PVPActivity Battles(int kills, int assists, int honour) =>
        new()
        {
            KillCount = kills,
            AssistCount = assists,
            Param1 = honour,
        };

    private static List<ViewRankData> HeroRanking(Filter filter)
    {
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

    private static bool IsListed(HeroDisplayData hero, Filter filter) =>
        filter switch
        {
            Filter.RDC_AEGIS => Strangers.RealmOf(hero) == AllianceType.Verere,
            Filter.RDC_BIDENT => Strangers.RealmOf(hero) == AllianceType.Zivaradi,
            >= Filter.RDC_WARRIOR and <= Filter.RDC_GUNSLINGER => hero.HeroZParamID
                == (int)OfflineAccount.Classes[filter - Filter.RDC_WARRIOR],
            _ => true,
        };

    /// <summary>Few have come so far, each with less experience than the one before.</summary>
    private static List<ViewRankData> AwakenedHeroes(Filter filter)
    {
        var ranking = HeroRanking(filter)
            .FindAll(line => line.HeroDisplayData.HeroLevel >= Logic.Heroes.TopOrdinaryLevel);
        foreach (var (place, line) in ranking.Index())
            line.Param = TopAwakening / (place + 1);
        return ranking;
    }

    /// <summary>Puts the player's hero in its place, which is returned.</summary>
    private static int Enter(List<ViewRankData> ranking, long score)
    {
        var index = ranking.Count(line => line.Param > score);
        ranking.Insert(
            index,
            new()
            {
                HeroDisplayData = OwnHero,
                Param = score,
                AllianceType = (byte)Me.CurrentAlliance,
            }
        );
        foreach (var (place, line) in ranking.Index())
            line.Rank = place + 1;
        return index + 1;
    }

    /// <summary>Every mode has other champions than the next.</summary>
    private static List<ViewRankData> VictoryRanking(Filter filter, byte mapType)
    {
        var ranking = HeroRanking(filter)
            .OrderBy(line => (line.HeroDisplayData.HIDX + mapType) * 37 % (RankingLength + 1))
            .ToList();
        foreach (var (place, line) in ranking.Index())
            (line.Rank, line.Param) = (place + 1, 4 * (RankingLength - place) - place % 3);
        return ranking;
    }

    /// <summary>The ready heroes lead their realm, and strangers follow them.</summary>
    private static AllianceRankData RealmRank(int rank) =>
        new()
        {
            Rank = rank,
            ClassesZParamID = ClassAt(rank),
            LastWeekHonor = HonourAt(rank),
            HeroDisplayData = OfflineAccount.ReadyHeroes.ElementAtOrDefault(rank - 1) is { } hero
                ? Stranger(hero.HIDX, (_ID_Hero)hero.ZParamID, hero.Level, hero.HeroName)
                : Strangers.OfRealm(Me.CurrentAlliance, rank),
        };

    private static int ClassAt(int rank) =>
        rank switch
        {
            1 => FirstInRealm,
            <= 10 => UpToTenthInRealm,
            _ => UpToHundredthInRealm,
        };

    private static int HonourAt(int rank) => (RankingLength - rank + 1) * ScoreStep;

    /// <summary>A hero who has climbed stands among the others by its points.</summary>
    private static List<TOCRankData> TowerRanking()
    {
        const int TopPoints = 1000,
            PointStep = 10;
        var own = OfflineAccount.IsReadyHero ? TopPoints : Runs.TowerPoints;
        var ranking = Numbered(0, RankingLength, place => Entry(TopPoints - PointStep * place, Strangers.Of(place)));
        if (own > 0)
            ranking.Insert(ranking.FindIndex(other => other.Point <= own), Entry(own, OwnHero));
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

    private static DeathMatchRankData DeathmatchRank(int place)
    {
        const int OwnPlace = 38;
        var lost = (short)(place / 2);
        var hero = place == OwnPlace && OfflineAccount.IsReadyHero ? OwnHero : Strangers.Of(place);
        return new()
        {
            Rank = place + 1,
            Point = 1500 - 5 * place,
            Win = (short)(150 - lost),
            Lose = lost,
            Draw = lost,
            AllianceType = (byte)Strangers.RealmOf(hero),
            HeroDisplayData = hero,
        };
    }
}
