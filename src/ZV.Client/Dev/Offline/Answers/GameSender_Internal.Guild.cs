using Shared;
using static ZV.Network.GameReceiver;

namespace ZV.Network;

// The test guild, and its wars, raids and quests. Every action succeeds and changes nothing.
public sealed partial class GameSender_Internal
{
    private const int GuildEnchantPoints = 10000;

    public override void ReqAcceptGuildApplication(long applicant_idx, Action<Error_Guild>? callback) =>
        Park(ref ResAcceptGuildApplicationCallback, callback).ResAcceptGuildApplication(Error_Guild.SUCCESS);

    public override void ReqDeclineGuildApplication(long applicant_idx, Action<Error_Guild>? callback) =>
        Park(ref ResDeclineGuildApplicationCallback, callback).ResDeclineGuildApplication(Error_Guild.SUCCESS);

    public override void ReqAllDeclineGuildApplication(Action<Error_Guild>? callback) =>
        Park(ref ResAllDeclineGuildApplicationCallback, callback).ResAllDeclineGuildApplication(Error_Guild.SUCCESS);

    public override void ReqLeaveGuild(Action<Error_Guild>? callback) =>
        Park(ref ResLeaveGuildCallback, callback).ResLeaveGuild(Error_Guild.SUCCESS);

    public override void ReqDisbandGuild(Action? callback) =>
        Park(ref ResDisbandGuildCallback, callback).ResDisbandGuild();

    public override void ReqChangeGuildNotice(string notice, Action<Error_Guild>? callback) =>
        Park(ref ResChangeGuildNoticeCallback, callback).ResChangeGuildNotice(Error_Guild.SUCCESS);

    public override void ReqChangeGuildInfomation(
        bool auto_accept,
        int limit_level,
        string introduction,
        Action? callback
    ) => Park(ref ResChangeGuildInfomationCallback, callback).ResChangeGuildInfomation();

    public override void ReqTurnOverGuildMaster(string prefix, long admin_idx, Action<Error_Guild>? callback) =>
        Park(ref ResTurnOverGuildMasterCallback, callback).ResTurnOverGuildMaster(Error_Guild.SUCCESS);

    public override void ReqChangeGuildAdmin(long member_idx, Action<Error_Guild>? callback) =>
        Park(ref ResChangeGuildAdminCallback, callback).ResChangeGuildAdmin(Error_Guild.SUCCESS);

    public override void ReqLevelUpGuild(Action? callback) =>
        Park(ref ResLevelUpGuildCallback, callback).ResLevelUpGuild();

    public override void ReqCancelGuildApply(long guildIDX, Action<Error_Guild>? callback) =>
        Park(ref ResCancelGuildApplyCallback, callback).ResCancelGuildApply(Error_Guild.SUCCESS);

    public override void ReqGetMyGuildInfo(Action<Error_Guild, GuildData, int>? callback) =>
        Park(ref ResGetMyGuildInfoCallback, callback).ResGetMyGuildInfo(Error_Guild.SUCCESS, TestGuild(), 0);

    public override void ReqGetRecommendGuildList(Action<List<GuildData>>? callback) =>
        Park(ref ResGetRecommendGuildListCallback, callback).ResGetRecommendGuildList([]);

    public override void ReqSearchGuild(string like_guild_name, Action<List<GuildData>>? callback) =>
        Park(ref ResSearchGuildCallback, callback).ResSearchGuild([]);

    public override void ReqGetMyGuildMemberList(Action<List<GuildMemberData>>? callback) =>
        Park(ref ResGetMyGuildMemberListCallback, callback)
            .ResGetMyGuildMemberList([
                GuildMember(1, heroID: 1, level: 34, donated: 1000, warPoints: 1000, lastSeen: 0, power: 1),
                GuildMember(2, heroID: 2, level: 45, donated: 1000, warPoints: 0, lastSeen: 43512, power: 5),
                GuildMember(3, heroID: 1, level: 21, donated: 12000, warPoints: 0, lastSeen: 56133, power: 2),
                GuildMember(4, heroID: 1, level: 14, donated: 12000, warPoints: 0, lastSeen: 23452346, power: 57),
            ]);

    public override void ReqGetMyGuildApplicantList(Action<List<GuildMemberData>>? callback) =>
        Park(ref ResGetMyGuildApplicantListCallback, callback).ResGetMyGuildApplicantList([]);

    public override void ReqCreateGuild(
        string guild_name,
        int emblem_symbol,
        int emblem_background,
        Action<Error_Guild, long, List<CostData>>? callback
    ) => Park(ref ResCreateGuildCallback, callback).ResCreateGuild(Error_Guild.SUCCESS, 1, []);

    public override void ReqJoinToGuild(long guild_idx, Action<Error_Guild, GuildData>? callback) =>
        Park(ref ResJoinToGuildCallback, callback).ResJoinToGuild(Error_Guild.SUCCESS, new());

    public override void ReqExpelGuildMember(long member_idx, Action<Error_Guild, int, int>? callback) =>
        Park(ref ResExpelGuildMemberCallback, callback).ResExpelGuildMember(Error_Guild.SUCCESS, 0, 0);

    public override void ReqGetMyGuildNewsList(Action<List<GuildNewsData>>? callback) =>
        Park(ref ResGetMyGuildNewsListCallback, callback)
            .ResGetMyGuildNewsList(
                Numbered(
                    0,
                    16,
                    i => new GuildNewsData
                    {
                        GuildNewsType = (GuildNewsType)Rng.Range(1, 9),
                        MemberHIDX = i,
                        MemberName = $"길드원_{i}",
                        UnixTime = Rng.Range(0, int.MaxValue),
                    }
                )
            );

    public override void ReqGetActivedGuildSkill(Action<List<ActiveBuffData>>? callback) =>
        Park(ref ResGetActivedGuildSkillCallback, callback)
            .ResGetActivedGuildSkill(
                Numbered(1, 5, i => new ActiveBuffData { SkillID = i, ElapsedTime = Rng.Range(50, 180) })
            );

    public override void ReqActiveGuildSkill(int linkID, Action<Error_Guild, int, ActiveBuffData>? callback) =>
        Park(ref ResActiveGuildSkillCallback, callback).ResActiveGuildSkill(Error_Guild.SUCCESS, 0, new());

    public override void ReqGetMyGuildDonateInfo(Action<List<GuildDonationInfo>, int>? callback) =>
        Park(ref ResGetMyGuildDonateInfoCallback, callback).ResGetMyGuildDonateInfo([], 0);

    public override void ReqDonateGuild(int linkID, Action<List<CostData>, int>? callback) =>
        Park(ref ResDonateGuildCallback, callback).ResDonateGuild([], 0);

    public override void ReqChangeGuildEmblem(int symbolZParamID, int backZParamID, Action<int>? callback) =>
        Park(ref ResChangeGuildEmblemCallback, callback).ResChangeGuildEmblem(0);

    public override void Req_EscapeGuildTerritory(Action<ErrorResult, int>? callback) =>
        Park(ref ResEscapeGuildTerritoryCallback, callback)
            .Res_EscapeGuildTerritory(ErrorResult.SUCCESS, Me.CurrentAlliance == AllianceType.Verere ? 325600 : 738312);

    public override void Req_UsurpTheGuildMaster(Action<Error_Guild, GuildData>? callback) =>
        Park(ref ResUsurpTheGuildMasterCallback, callback).Res_UsurpTheGuildMaster(Error_Guild.SUCCESS, new());

    public override void ReqGuildRankBattlePowerData(Action<int, int>? callback) =>
        Park(ref ResGuildRankBattlePowerDataCallback, callback).ResGuildRankBattlePowerData(0, 0);

    public override void ReqGuildRename(string newGuildName, Action<Error_GuildRename>? callback) =>
        NextFrame(() => Park(ref ResGuildRenameCallback, callback).Res_GuildReName(Error_GuildRename.SUCCESS));

    public override void Req_GuildActiveEnchantDatas(
        Action<GuildActiveEnchantMessage, int, List<GuildActiveEnchantData>>? callback
    ) =>
        NextFrame(() =>
            Park(ref ResGuildActiveEnchantDatasCallback, callback)
                .Res_GuildActiveEnchantDatas(
                    GuildActiveEnchantMessage.GUILD_ACTIVE_ENCHANT_SUCCESS,
                    GuildEnchantPoints,
                    GuildEnchants()
                )
        );

    public override void Req_GuildActiveEnchant(
        byte enchantType,
        Action<GuildActiveEnchantMessage, int, List<GuildActiveEnchantData>>? callback
    ) =>
        NextFrame(() =>
            Park(ref ResGuildActiveEnchantCallback, callback)
                .Res_GuildActiveEnchant(
                    GuildActiveEnchantMessage.GUILD_ACTIVE_ENCHANT_SUCCESS,
                    GuildEnchantPoints,
                    GuildEnchants()
                )
        );

    public override void Req_Guild_ContentsInfo(Action<List<BytePair>>? callback) =>
        NextFrame(() =>
            Park(ref Res_Guild_ContentsInfoCallback, callback).Res_Guild_ContentsInfo([new() { First = 1, Second = 1 }])
        );

    public override void Req_Apply_Guild_Contents(
        Guild_Contents contents,
        bool apply,
        Action<Error_GuildWar>? callback
    ) =>
        NextFrame(() =>
            Park(ref Res_Apply_Guild_ContentsCallback, callback).Res_Apply_Guild_Contents(Error_GuildWar.SUCCESS)
        );

    public override void Req_GuildWar_MatchCount(
        Guild_Contents contents,
        Action<GuildWarMatchData, GuildWarMatchData>? callback
    ) =>
        NextFrame(() =>
            Park(ref Res_GuildWar_MatchCountCallback, callback).Res_GuildWar_MatchCount(WarSignUps(), WarSignUps())
        );

    public override void Req_GuildWar_Enter(Guild_Contents contents, Action<Error_GuildWar>? callback) =>
        NextFrame(() => Park(ref Res_GuildWar_EnterCallback, callback).Res_GuildWar_Enter(Error_GuildWar.SUCCESS));

    public override void Req_Guild_Occupy_Info(Action<Error_GuildWar, GuildOccupyData>? callback) =>
        NextFrame(() =>
            Park(ref Res_Guild_Occupy_InfoCallback, callback)
                .Res_Guild_Occupy_Info(
                    Error_GuildWar.SUCCESS,
                    new()
                    {
                        State = GuildMatchType.Playing,
                        OurGuildData = WarSide(1, "내 길드", 40393, 40408),
                        EnemyGuildData = WarSide(2, "적 길드", 316545, 316550),
                    }
                )
        );

    public override void Req_Guild_Occupy_RankPage(
        int startNum,
        int count,
        Action<List<GuildOccupyRankData>>? callback
    ) =>
        NextFrame(() =>
            Park(ref Res_Guild_Occupy_RankPageCallback, callback)
                .Res_Guild_Occupy_RankPage(
                    Numbered(
                        0,
                        4,
                        i => new GuildOccupyRankData
                        {
                            Rank = i + 1,
                            Point = RandomScore(i),
                            GuildName = $"임시길드:{i}",
                            GuildLevel = RandomGuildLevel(),
                            EmblemSymbol = RandomSymbol(),
                            EmblemBackground = RandomBackground(),
                        }
                    )
                )
        );

    public override void Req_Guild_Occupy_MyRank(Action<int, int>? callback) =>
        NextFrame(() =>
            Park(ref Res_Guild_Occupy_MyRankCallback, callback)
                .Res_Guild_Occupy_MyRank(Rng.Range(1, 100), Rng.Range(100, 10000))
        );

    public override void Req_GuildRaidInfo(Action<Error_GuildRaidInfo, GuildRaidInfo>? callback) =>
        NextFrame(() =>
            Park(ref Res_GuildRaidInfoCallback, callback)
                .Res_GuildRaidInfo(Error_GuildRaidInfo.SUCCESS, new() { CurrentStage = 1, GuildLevel = 10 })
        );

    public override void Req_GuildRaidBossInfo(Action<List<Shared.GuildRaidBossInfo>>? callback) =>
        NextFrame(() =>
            Park(ref Res_GuildRaidBossInfoCallback, callback)
                .Res_GuildRaidBossInfo([
                    new()
                    {
                        RaidBossID = 736875,
                        RemainTimeSec = 3,
                        ResetCount = 3,
                        ResetPossible = true,
                    },
                    new()
                    {
                        RaidBossID = 739100,
                        RemainTimeSec = 4,
                        ResetCount = 1,
                        ResetPossible = true,
                    },
                    new() { RaidBossID = 735650, RemainTimeSec = 5 },
                ])
        );

    public override void Req_ForceSpawnGuildRaidBoss(
        int GuildRaidBossID,
        Action<Error_ForceSpawnGuildRaid>? callback
    ) =>
        NextFrame(() =>
            Park(ref Res_ForceSpawnGuildRaidBossCallback, callback)
                .Res_ForceSpawnGuildRaidBoss(Error_ForceSpawnGuildRaid.FAILED_LACK_COST_USE_CONTENTS)
        );

    public override void Req_GuildTributeInfo(
        Action<int, List<TributeDonationCount>, List<GuildTributeDonationInfo>>? callback
    ) => NextFrame(() => Park(ref Res_GuildTributeInfoCallback, callback).Res_GuildTributeInfo(0, [], []));

    public override void Req_GuildTributeDonationPoint(
        TributeCostType costType,
        List<TributeItemData> tributeItemList,
        Action<Error_TributeResult, List<CostData>, List<ItemData>>? callback
    ) =>
        NextFrame(() =>
            Park(ref Res_GuildTributeDonationPointCallback, callback)
                .Res_GuildTributeDonationPoint(Error_TributeResult.FAILED_DONATION_COUNT_OVER, [], [])
        );

    public override void Req_GuildRaidDungeonInfo(bool firstReq, Action<bool, int, int, int, int, int>? callback) =>
        NextFrame(() =>
            Park(ref Res_GuildRaidDungeonInfoCallback, callback).Res_GuildRaidDungeonInfo(firstReq, 0, 0, 0, 0, 0)
        );

    public override void Req_GuildRaidDungeonOpen(int dungeonID, Action<Error_GuildRaidDungeon>? callback) =>
        NextFrame(() =>
            Park(ref Res_GuildRaidDungeonOpenCallback, callback)
                .Res_GuildRaidDungeonOpen(Error_GuildRaidDungeon.FAILED_LACK_COST_USE_CONTENTS)
        );

    public override void Req_GuildRaidDungeonEnterEnableCheck(
        int dungeonID,
        bool useDia,
        Action<Error_GuildRaidDungeon, List<CostData>>? callback
    ) =>
        NextFrame(() =>
            Park(ref Res_GuildRaidDungeonEnterEnableCheckCallback, callback)
                .Res_GuildRaidDungeonEnterEnableCheck(Error_GuildRaidDungeon.FAILED_LACK_COST_USE_CONTENTS, [])
        );

    public override void Req_GuildQuestList(Action<List<GuildQuestData>, int, byte, int, byte>? callback) =>
        NextFrame(() =>
            Park(ref Res_GuildQuestListCallback, callback)
                .Res_GuildQuestList([.. RealmGuildQuests().Select(ReadyGuildQuest)], 2000000, 2, 1, 50)
        );

    public override void Req_GuildQuestRegist(
        int guildQuestZParamID,
        int seasonIDX,
        Action<GuildQuestMessage, int, List<GuildQuestData>, int>? callback
    ) =>
        NextFrame(() =>
            Park(ref Res_GuildQuestRegistCallback, callback)
                .Res_GuildQuestRegist(
                    GuildQuestMessage.GUILD_QUEST_SUCCESS,
                    200000,
                    [ReadyGuildQuest(guildQuestZParamID)],
                    seasonIDX
                )
        );

    public override void Req_GuildQuestRetrieve(
        int questZParamID,
        int seasonIDX,
        Action<GuildQuestMessage, List<GuildQuestData>, int>? callback
    ) =>
        NextFrame(() =>
            Park(ref Res_GuildQuestRetrieveCallback, callback)
                .Res_GuildQuestRetrieve(
                    GuildQuestMessage.GUILD_QUEST_SUCCESS,
                    [ReadyGuildQuest(questZParamID)],
                    seasonIDX
                )
        );

    public override void Req_GuildQuestCancel(
        int questZParamID,
        int seasonIDX,
        Action<GuildQuestMessage, List<GuildQuestData>, int>? callback
    ) =>
        NextFrame(() =>
            Park(ref Res_GuildQuestCancelCallback, callback)
                .Res_GuildQuestCancel(
                    GuildQuestMessage.GUILD_QUEST_SUCCESS,
                    [ReadyGuildQuest(questZParamID)],
                    seasonIDX
                )
        );

    public override void Req_GuildQuestPointDistributeChange(
        byte guildPointDistribute,
        Action<GuildQuestMessage, byte>? callback
    ) =>
        NextFrame(() =>
            Park(ref Res_GuildQuestPointDistributeChangeCallback, callback)
                .Res_GuildQuestPointDistributeChange(GuildQuestMessage.GUILD_QUEST_SUCCESS, guildPointDistribute)
        );

    private static GuildData TestGuild() =>
        new()
        {
            GIDX = 1,
            GuildName = "테스트길드",
            EmblemSymbol = 40388,
            EmblemBackground = 40406,
            MasterHIDX = 6,
            MasterName = "",
            GuildLevel = 3,
            GuildPower = 1,
            Introduction = "길드소개",
            Notices = "길드공지",
            IsAutoAccepted = true,
            CreateUnixTime = 1261440000,
            MemberCount = 5,
            GuildLimitLevel = 10,
            AdminHIDXs = [5, 8],
        };

    private static GuildMemberData GuildMember(
        int number,
        int heroID,
        int level,
        int donated,
        int warPoints,
        int lastSeen,
        int power
    ) =>
        new()
        {
            GuildMemberState = GuildMemberState.Accepted,
            HeroDisplayData = Stranger(number + 4, (_ID_Hero)heroID, level, $"길드원{number}"),
            AccDonation = donated,
            DonationWeekly = 3,
            WarPoint = warPoints,
            UnixTime = lastSeen,
            BattlePower = power,
        };

    private static List<GuildActiveEnchantData> GuildEnchants()
    {
        const int ShopEnchant = 892548;
        return
        [
            new()
            {
                enchantType = 1,
                CurGAEnchantZParamID = ShopEnchant,
                MaxGAEnchantZParamID = ShopEnchant,
            },
        ];
    }

    private static GuildWarMatchData WarSignUps()
    {
        const int Places = 20;
        return new() { CurCount = (byte)Rng.Range(1, Places + 1), MaxCount = Places };
    }

    private static GuildOccupySimpleData WarSide(long guildIdx, string name, int symbol, int background) =>
        new()
        {
            GuildSimpleData = new()
            {
                GIDX = guildIdx,
                GuildName = name,
                EmblemSymbol = symbol,
                EmblemBackground = background,
            },
        };

    private static IEnumerable<int> RealmGuildQuests() =>
        Me.CurrentAlliance switch
        {
            AllianceType.Verere => Design.GetAllData_GuildQuest_Verere().Keys.Select(id => (int)id),
            AllianceType.Zivaradi => Design.GetAllData_GuildQuest_Zedezure().Keys.Select(id => (int)id),
            _ => [],
        };

    private static GuildQuestData ReadyGuildQuest(int questID) =>
        new()
        {
            GuildQuestZParamID = questID,
            State = GuildQuestState.Ready,
            QuestproceedHeroName = "",
        };
}
