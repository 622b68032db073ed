using Shared;
using static ZV.Network.GameReceiver;

namespace ZV.Network;

public sealed partial class GameSender_Internal
{
    private const int ReadyHonor = 60000;
    private const int UpToHundredthInRealm = (int)_ID_AllianceClasses.AllianceClass_10;
    private const int UpToTenthInRealm = (int)_ID_AllianceClasses.AllianceClass_16;
    private const int FirstInRealm = (int)_ID_AllianceClasses.AllianceClass_17;

    /// <summary>0 for a hero who has yet to earn honour.</summary>
    private static int OwnRealmRank =>
        OfflineAccount.ReadyHeroes.FindIndex(hero => hero.HIDX == Me.ConnectedHeroIdx) + 1;

    private static int OwnRealmClass => OwnRealmRank > 0 ? ClassAt(OwnRealmRank) : RankAt(0);

    public override void ReqAllianceInfo(Action<AllianceData>? callback) =>
        NextFrame(() =>
            Park(ref ResAllianceInfoCallback, callback)
                .ResAllianceInfo(
                    new()
                    {
                        ClassesZParamID = OwnRealmClass,
                        AccHonor = OfflineAccount.IsReadyHero ? ReadyHonor : 0,
                        ToDay = OfflineAccount.IsReadyHero ? Battles(kills: 10, assists: 30, honor: 600) : new(),
                        Weekly = OfflineAccount.IsReadyHero ? Battles(kills: 40, assists: 50, honor: 2000) : new(),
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
                    OwnRealmClass,
                    OwnRealmRank > 0 ? HonorAt(OwnRealmRank) : 0,
                    2000,
                    (int)Utility.DateTimeToUnixTimeStamp(GameDay.NextWeek)
                )
        );

    public override void ReqGetAllianceMoveEvent(Action<EventAllianceMove>? callback) =>
        Park(ref Res_GetAllianceMoveEventCallback, callback)
            .Res_GetAllianceMoveEvent(
                new()
                {
                    OnOff = true,
                    MoveAlliance = 2,
                    LimitCount = 1,
                    LimitLevel = 1,
                }
            );

    public override void ReqAllianceMove(Action<Error_AllianceMove>? callback) =>
        Park(ref Res_AllianceMoveCallback, callback).Res_AllianceMove(Error_AllianceMove.FAILED_EVENT_OFF);

    private static int RankAt(int honor) =>
        Design.GetAllData_AllianceHonor().Values.First(row => honor < row.NextAccHonor).LinkedClass;

    /// <summary>The ready heroes lead their realm, and strangers follow them.</summary>
    private static AllianceRankData RealmRank(int rank) =>
        new()
        {
            Rank = rank,
            ClassesZParamID = ClassAt(rank),
            LastWeekHonor = HonorAt(rank),
            HeroDisplayData = OfflineAccount.ReadyHeroes.ElementAtOrDefault(rank - 1) is { } hero
                ? new()
                {
                    HIDX = hero.HIDX,
                    HeroZParamID = hero.ZParamID,
                    HeroLevel = hero.Level,
                    HeroName = hero.HeroName,
                }
                : Strangers.OfRealm(Me.CurrentAlliance, rank),
        };

    private static int ClassAt(int rank) =>
        rank switch
        {
            1 => FirstInRealm,
            <= 10 => UpToTenthInRealm,
            _ => UpToHundredthInRealm,
        };

    private static int HonorAt(int rank) => (RankingLength - rank + 1) * ScoreStep;
}
