/*
 * Acts out the guild on the client: requests change the OfflineGuild of the current hero and then
 * report its new state. Changes are made as soon as a request is called, while many answers wait
 * for NextFrame and read the guild again at that point. Callbacks go to Park with their slot, and
 * the response method is called on what Park returns. Costs in currency or items go out as totals
 * left after payment, whereas guild power, tribute and activity points are subtracted from the
 * guild directly. GuildQuests and RaidBoss rebuild their answers from the IDs the guild remembers.
 */
using Shared;
using static ZV.Network.GameReceiver;

namespace ZV.Network;

// The guild, and its wars, raids and quests. Every action succeeds, and is remembered until the game ends.
public sealed partial class GameSender_Internal
{
    /// <summary>
    /// Keyed by the hero's HIDX, so each hero of the account has a guild of his own, and switching
    /// heroes switches what OwnGuild means.
    /// </summary>
    private readonly Dictionary<long, OfflineGuild> _guildOfHero = [];

    private OfflineGuild OwnGuild
    {
        // The first read for a hero creates a home guild and stores it through the setter, so
        // callers never see null and later reads return the same object.
        get => _guildOfHero.GetValueOrDefault(Me.CurrentHeroData.HIDX) ?? (OwnGuild = OfflineGuild.Home());
        set => _guildOfHero[Me.CurrentHeroData.HIDX] = value;
    }

    public override void ReqAcceptGuildApplication(long applicant_idx, Action<Error_Guild>? callback)
    {
        // An index that matches no applicant changes nothing, but is still answered with SUCCESS.
        if (OwnGuild.Applicants.Find(hero => hero.HeroDisplayData.HIDX == applicant_idx) is { } applicant)
            OwnGuild.Admit(applicant);
        Park(ref ResAcceptGuildApplicationCallback, callback).ResAcceptGuildApplication(Error_Guild.SUCCESS);
    }

    public override void ReqDeclineGuildApplication(long applicant_idx, Action<Error_Guild>? callback)
    {
        // Removing by index makes a repeated refusal harmless: the second call finds nobody and
        // succeeds too.
        OwnGuild.Applicants.RemoveAll(hero => hero.HeroDisplayData.HIDX == applicant_idx);
        Park(ref ResDeclineGuildApplicationCallback, callback).ResDeclineGuildApplication(Error_Guild.SUCCESS);
    }

    public override void ReqAllDeclineGuildApplication(Action<Error_Guild>? callback)
    {
        OwnGuild.Applicants.Clear();
        Park(ref ResAllDeclineGuildApplicationCallback, callback).ResAllDeclineGuildApplication(Error_Guild.SUCCESS);
    }

    public override void ReqLeaveGuild(Action<Error_Guild>? callback)
    {
        // The guild is replaced by a blank one instead of being removed from the dictionary. With
        // no entry, the getter of OwnGuild would put the hero back into the home guild on the next
        // read.
        OwnGuild = new() { Data = new() };
        Park(ref ResLeaveGuildCallback, callback).ResLeaveGuild(Error_Guild.SUCCESS);
    }

    public override void ReqDisbandGuild(Action? callback)
    {
        // Blank for the same reason as on leaving: a missing entry would bring the home guild
        // back.
        OwnGuild = new() { Data = new() };
        Park(ref ResDisbandGuildCallback, callback).ResDisbandGuild();
    }

    public override void ReqChangeGuildNotice(string notice, Action<Error_Guild>? callback)
    {
        OwnGuild.Data.Notices = notice;
        Park(ref ResChangeGuildNoticeCallback, callback).ResChangeGuildNotice(Error_Guild.SUCCESS);
    }

    public override void ReqChangeGuildInfomation(
        bool auto_accept,
        int limit_level,
        string introduction,
        Action? callback
    )
    {
        // Holds the guild's own data object, so the three values set through it are seen by later
        // requests.
        var guild = OwnGuild.Data;
        (guild.IsAutoAccepted, guild.GuildLimitLevel, guild.Introduction) = (auto_accept, limit_level, introduction);
        Park(ref ResChangeGuildInfomationCallback, callback).ResChangeGuildInfomation();
    }

    public override void ReqTurnOverGuildMaster(string prefix, long admin_idx, Action<Error_Guild>? callback)
    {
        // The new master has to be a member, because his name is taken from the member list. For
        // an unknown index the old master stays.
        if (OwnGuild.Members.Find(hero => hero.HeroDisplayData.HIDX == admin_idx) is { } heir)
            (OwnGuild.Data.MasterHIDX, OwnGuild.Data.MasterName) = (admin_idx, heir.HeroDisplayData.HeroName);
        Park(ref ResTurnOverGuildMasterCallback, callback).ResTurnOverGuildMaster(Error_Guild.SUCCESS);
    }

    public override void ReqChangeGuildAdmin(long member_idx, Action<Error_Guild>? callback)
    {
        // Works as a switch: Remove returns false when the member is not an admin, and then he is
        // added. Calling it twice for the same member restores the old state.
        if (!OwnGuild.Data.AdminHIDXs.Remove(member_idx))
            OwnGuild.Data.AdminHIDXs.Add(member_idx);
        Park(ref ResChangeGuildAdminCallback, callback).ResChangeGuildAdmin(Error_Guild.SUCCESS);
    }

    public override void ReqLevelUpGuild(Action? callback)
    {
        OwnGuild.Data.GuildLevel++;
        Park(ref ResLevelUpGuildCallback, callback).ResLevelUpGuild();
    }

    public override void ReqCancelGuildApply(long guildIDX, Action<Error_Guild>? callback) =>
        Park(ref ResCancelGuildApplyCallback, callback).ResCancelGuildApply(Error_Guild.SUCCESS);

    /// <summary>
    /// Sends Snapshot() rather than the live Data object that the other requests go on changing.
    /// </summary>
    public override void ReqGetMyGuildInfo(Action<Error_Guild, GuildData, int>? callback) =>
        Park(ref ResGetMyGuildInfoCallback, callback).ResGetMyGuildInfo(Error_Guild.SUCCESS, OwnGuild.Snapshot(), 0);

    public override void ReqGetRecommendGuildList(Action<List<GuildData>>? callback) =>
        Park(ref ResGetRecommendGuildListCallback, callback).ResGetRecommendGuildList(OfflineGuild.Recruiting());

    /// <summary>
    /// Matches any part of the name and ignores case, so "wolf" finds "Red Wolves".
    /// </summary>
    public override void ReqSearchGuild(string like_guild_name, Action<List<GuildData>>? callback) =>
        Park(ref ResSearchGuildCallback, callback)
            .ResSearchGuild(
                OfflineGuild
                    .Recruiting()
                    .FindAll(guild => guild.GuildName.Contains(like_guild_name, StringComparison.OrdinalIgnoreCase))
            );

    public override void ReqGetMyGuildMemberList(Action<List<GuildMemberData>>? callback)
    {
        // The hero's own battle power is brought up to date before the list goes out. It becomes 0
        // when no hero is in the world, and the step is skipped when he is not in the member list,
        // as after leaving.
        OwnGuild
            .Members.Find(hero => hero.HeroDisplayData.HIDX == Me.CurrentHeroData.HIDX)
            ?.BattlePower = (int)(InPlay.MyHero?.GetBattlePower() ?? 0);
        // The list is copied, so a later expulsion does not alter what the receiver was given; the
        // member objects in it are still shared.
        Park(ref ResGetMyGuildMemberListCallback, callback).ResGetMyGuildMemberList([.. OwnGuild.Members]);
    }

    public override void ReqGetMyGuildApplicantList(Action<List<GuildMemberData>>? callback) =>
        Park(ref ResGetMyGuildApplicantListCallback, callback).ResGetMyGuildApplicantList([.. OwnGuild.Applicants]);

    public override void ReqCreateGuild(
        string guild_name,
        int emblem_symbol,
        int emblem_background,
        Action<Error_Guild, long, List<CostData>>? callback
    )
    {
        // The price comes from the cost table and is 0 if the row is missing.
        int price = Design.GetData_ContentsCostInfo(_ID_ContentsCostInfo.CostCreateGuild)?.CostAmount ?? 0;
        // The new guild takes the old one's place before the answer is built, because the answer
        // needs its GIDX.
        OwnGuild = OfflineGuild.Founded(guild_name, emblem_symbol, emblem_background);
        Park(ref ResCreateGuildCallback, callback)
            .ResCreateGuild(Error_Guild.SUCCESS, OwnGuild.Data.GIDX, [Changed(CurrencyType.Gold, -price)]);
    }

    public override void ReqJoinToGuild(long guild_idx, Action<Error_Guild, GuildData>? callback)
    {
        // An index that is not on the recruiting list gives a blank guild instead of null, so the
        // lines below need no null check.
        var guild = OfflineGuild.Recruiting().Find(listed => listed.GIDX == guild_idx) ?? new();
        // Guilds that accept automatically are joined at once and answered with the joined guild.
        // For the others the hero's guild stays as it was, and the listed guild is sent back.
        if (guild.IsAutoAccepted)
            OwnGuild = OfflineGuild.Joined(guild);
        Park(ref ResJoinToGuildCallback, callback)
            .ResJoinToGuild(Error_Guild.SUCCESS, guild.IsAutoAccepted ? OwnGuild.Snapshot() : guild);
    }

    public override void ReqExpelGuildMember(long member_idx, Action<Error_Guild, int, int>? callback)
    {
        OwnGuild.Members.RemoveAll(hero => hero.HeroDisplayData.HIDX == member_idx);
        // Expelling costs guild power, taken off before the answer so that it reports the reduced
        // amount.
        OwnGuild.Data.GuildPower -= SharedConstants.NEED_GUILD_POWER_FOR_EXPEL_GUILD_MEMBER;
        Park(ref ResExpelGuildMemberCallback, callback)
            .ResExpelGuildMember(Error_Guild.SUCCESS, OwnGuild.Data.GuildPower, 0);
    }

    public override void ReqGetMyGuildNewsList(Action<List<GuildNewsData>>? callback) =>
        Park(ref ResGetMyGuildNewsListCallback, callback).ResGetMyGuildNewsList(OwnGuild.News);

    /// <summary>
    /// Elapsed time is worked out anew from the stored start. A skill kept for 30 minutes is listed
    /// until 1800 seconds have passed and then left out, though its start stays stored. A skill
    /// without a design row is left out as well, since comparing with null is false.
    /// </summary>
    public override void ReqGetActivedGuildSkill(Action<List<ActiveBuffData>>? callback) =>
        Park(ref ResGetActivedGuildSkillCallback, callback)
            .ResGetActivedGuildSkill([
                .. OwnGuild
                    .SkillStarts.Select(skill => new ActiveBuffData
                    {
                        SkillID = skill.Key,
                        ElapsedTime = (int)(Time.UtcNow - skill.Value).TotalSeconds,
                    })
                    .Where(skill =>
                        skill.ElapsedTime < Design.GetData_GuildSkillInfo(skill.SkillID)?.KeepTimeMinute * 60
                    ),
            ]);

    public override void ReqActiveGuildSkill(int linkID, Action<Error_Guild, int, ActiveBuffData>? callback)
    {
        // Activating a running skill again overwrites its start, so its time begins anew rather
        // than adding up.
        OwnGuild.SkillStarts[linkID] = Time.UtcNow;
        // A skill without a design row costs nothing.
        OwnGuild.Data.GuildPower -= Design.GetData_GuildSkillInfo(linkID)?.CostGuildPower ?? 0;
        Park(ref ResActiveGuildSkillCallback, callback)
            .ResActiveGuildSkill(Error_Guild.SUCCESS, OwnGuild.Data.GuildPower, new() { SkillID = linkID });
    }

    /// <summary>
    /// The second value counts the seconds to the next midnight in UTC: at 23:00 UTC it is 3600.
    /// </summary>
    public override void ReqGetMyGuildDonateInfo(Action<List<GuildDonationInfo>, int>? callback) =>
        Park(ref ResGetMyGuildDonateInfoCallback, callback)
            .ResGetMyGuildDonateInfo(
                [.. OwnGuild.Donations],
                (int)(Time.UtcNow.Date.AddDays(1) - Time.UtcNow).TotalSeconds
            );

    public override void ReqDonateGuild(int linkID, Action<List<CostData>, int>? callback)
    {
        // An unknown donation becomes a blank row, whose zero amounts leave the totals as they
        // are.
        var gift = Design.GetData_GuildDonationInfo(linkID) ?? new();
        List<CostData> totals = [Changed(CurrencyType.GuildCoin, gift.AddGuildCoin)];
        // The guild coin total is always sent, but a charge is added just for donations that cost
        // something. The cost type and its parameter together decide which currency is charged.
        if (gift.DonationCostAmount > 0)
            totals.Add(
                Changed(
                    CurrencyContainer.ConvertToCurrencyType(
                        (ZParam3.ZParamData_Ziv.CostType)gift.DonationCostType,
                        gift.DonationCostParam
                    ),
                    -gift.DonationCostAmount
                )
            );
        // Guild power rises before the answer reads it, so the donor sees the new amount.
        OwnGuild.Data.GuildPower += gift.AddGuildPower;
        OwnGuild.Donations.Add(new() { DonationID = linkID, ChainCount = 1 });
        Park(ref ResDonateGuildCallback, callback).ResDonateGuild(totals, OwnGuild.Data.GuildPower);
    }

    public override void ReqChangeGuildEmblem(int symbolZParamID, int backZParamID, Action<int>? callback)
    {
        var guild = OwnGuild.Data;
        (guild.EmblemSymbol, guild.EmblemBackground) = (symbolZParamID, backZParamID);
        // A new emblem is paid for in guild power, not in the hero's currency.
        guild.GuildPower -= SharedConstants.CHANGE_EMBLEM_GUILD_POWER;
        Park(ref ResChangeGuildEmblemCallback, callback).ResChangeGuildEmblem(guild.GuildPower);
    }

    /// <summary>
    /// The way out leads to the field map of the hero's alliance: Verere has its own, and any other
    /// alliance goes to WM_B_Grass_01.
    /// </summary>
    public override void Req_EscapeGuildTerritory(Action<ErrorResult, int>? callback) =>
        Park(ref ResEscapeGuildTerritoryCallback, callback)
            .Res_EscapeGuildTerritory(
                ErrorResult.SUCCESS,
                (int)(Me.CurrentAlliance == AllianceType.Verere ? _ID_Map.WM_Grass_01 : _ID_Map.WM_B_Grass_01)
            );

    /// <summary>
    /// Makes the current hero the master without any test of who holds the post, then sends the
    /// guild as it is afterwards.
    /// </summary>
    public override void Req_UsurpTheGuildMaster(Action<Error_Guild, GuildData>? callback)
    {
        (OwnGuild.Data.MasterHIDX, OwnGuild.Data.MasterName) = (Me.CurrentHeroData.HIDX, Me.CurrentHeroData.HeroName);
        Park(ref ResUsurpTheGuildMasterCallback, callback)
            .Res_UsurpTheGuildMaster(Error_Guild.SUCCESS, OwnGuild.Snapshot());
    }

    /// <summary>
    /// Adds up the battle power stored with the members. The hero's own figure is renewed in
    /// ReqGetMyGuildMemberList, not here, so the sum uses the last stored value.
    /// </summary>
    public override void ReqGuildRankBattlePowerData(Action<int, int>? callback) =>
        Park(ref ResGuildRankBattlePowerDataCallback, callback)
            .ResGuildRankBattlePowerData(OwnGuild.Data.WarRanking, OwnGuild.Members.Sum(hero => hero.BattlePower));

    public override void ReqGuildRename(string newGuildName, Action<Error_GuildRename>? callback) =>
        NextFrame(() => Park(ref ResGuildRenameCallback, callback).Res_GuildReName(Error_GuildRename.SUCCESS));

    public override void Req_GuildActiveEnchantDatas(
        Action<GuildActiveEnchantMessage, int, List<GuildActiveEnchantData>>? callback
    )
    {
        // Filled on the first request and then left alone. Without this test, each request would
        // add the starting enchants again beside the raised ones.
        if (OwnGuild.Enchants.Count == 0)
            OwnGuild.Enchants.AddRange(GuildEnchants());
        NextFrame(() =>
            Park(ref ResGuildActiveEnchantDatasCallback, callback)
                .Res_GuildActiveEnchantDatas(
                    GuildActiveEnchantMessage.GUILD_ACTIVE_ENCHANT_SUCCESS,
                    OwnGuild.Data.GuildActivePoint,
                    [.. OwnGuild.Enchants]
                )
        );
    }

    public override void Req_GuildActiveEnchant(
        byte enchantType,
        Action<GuildActiveEnchantMessage, int, List<GuildActiveEnchantData>>? callback
    )
    {
        // Finds the table row after the one reached. SkipWhile drops the rows before the current
        // maximum, so element 0 is that row and element 1 its successor: with rows A, B, C and B
        // reached, C is next. This relies on the table listing a group from low to high. For an
        // enchant not held, or already at its last row, nothing changes and the answer still
        // reports success.
        if (
            OwnGuild.Enchants.Find(held => held.enchantType == enchantType) is { } enchant
            && Design
                .GetAllData_GuildActiveEnchant()
                .Values.Where(row => row.GroupType == enchantType)
                .SkipWhile(row => row.Id != enchant.MaxGAEnchantZParamID)
                .ElementAtOrDefault(1)
                is { } next
        )
        {
            // Current and maximum rise together, so the new step is in use at once, and its price
            // comes out of the activity points.
            enchant.CurGAEnchantZParamID = enchant.MaxGAEnchantZParamID = next.Id;
            OwnGuild.Data.GuildActivePoint -= next.CostPoint;
        }
        NextFrame(() =>
            Park(ref ResGuildActiveEnchantCallback, callback)
                .Res_GuildActiveEnchant(
                    GuildActiveEnchantMessage.GUILD_ACTIVE_ENCHANT_SUCCESS,
                    OwnGuild.Data.GuildActivePoint,
                    [.. OwnGuild.Enchants]
                )
        );
    }

    public override void Req_Guild_ContentsInfo(Action<List<BytePair>>? callback) =>
        NextFrame(() =>
            Park(ref Res_Guild_ContentsInfoCallback, callback).Res_Guild_ContentsInfo([new() { First = 1, Second = 1 }])
        );

    public override void Req_Apply_Guild_Contents(Guild_Contents contents, bool apply, Action<Error_GuildWar>? callback)
    {
        // Remembered for Req_Guild_Occupy_Info, which reports it as the war's state. One value
        // serves whatever contents are named.
        OwnGuild.War = apply ? GuildMatchType.Apply : GuildMatchType.None;
        NextFrame(() =>
            Park(ref Res_Apply_Guild_ContentsCallback, callback).Res_Apply_Guild_Contents(Error_GuildWar.SUCCESS)
        );
    }

    /// <summary>
    /// The two sides are drawn separately, so their counts differ from each other and from one
    /// request to the next.
    /// </summary>
    public override void Req_GuildWar_MatchCount(
        Guild_Contents contents,
        Action<GuildWarMatchData, GuildWarMatchData>? callback
    ) =>
        NextFrame(() =>
            Park(ref Res_GuildWar_MatchCountCallback, callback).Res_GuildWar_MatchCount(WarSignUps(), WarSignUps())
        );

    public override void Req_GuildWar_Enter(Guild_Contents contents, Action<Error_GuildWar>? callback) =>
        NextFrame(() => Park(ref Res_GuildWar_EnterCallback, callback).Res_GuildWar_Enter(Error_GuildWar.SUCCESS));

    /// <summary>
    /// The enemy is the first recruiting guild, so that list must not be empty. The hero's guild
    /// and the state are read when the answer is built, on the next frame.
    /// </summary>
    public override void Req_Guild_Occupy_Info(Action<Error_GuildWar, GuildOccupyData>? callback) =>
        NextFrame(() =>
            Park(ref Res_Guild_Occupy_InfoCallback, callback)
                .Res_Guild_Occupy_Info(
                    Error_GuildWar.SUCCESS,
                    new()
                    {
                        State = OwnGuild.War,
                        OurGuildData = WarSide(OwnGuild.Data),
                        EnemyGuildData = WarSide(OfflineGuild.Recruiting()[0]),
                    }
                )
        );

    /// <summary>
    /// The page has the same size whatever startNum and count ask for. Ranks start at 1 because i
    /// starts at 0, and the remaining values come from the index or from random helpers.
    /// </summary>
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

    /// <summary>
    /// The stage is fixed at 2, while the level follows the hero's guild, including level-ups made
    /// during the session.
    /// </summary>
    public override void Req_GuildRaidInfo(Action<Error_GuildRaidInfo, GuildRaidInfo>? callback) =>
        NextFrame(() =>
            Park(ref Res_GuildRaidInfoCallback, callback)
                .Res_GuildRaidInfo(
                    Error_GuildRaidInfo.SUCCESS,
                    new() { CurrentStage = 2, GuildLevel = OwnGuild.Data.GuildLevel }
                )
        );

    /// <summary>
    /// The second argument is the wait in seconds until the boss appears, so the first is ready at
    /// once and the others after 4500 and 7200, unless RaidBoss finds them summoned.
    /// </summary>
    public override void Req_GuildRaidBossInfo(Action<List<Shared.GuildRaidBossInfo>>? callback) =>
        NextFrame(() =>
            Park(ref Res_GuildRaidBossInfoCallback, callback)
                .Res_GuildRaidBossInfo([
                    RaidBoss(_ID_Monster.M_W_GuildTerritory_01_Gargoyle_01, 0),
                    RaidBoss(_ID_Monster.M_W_GuildTerritory_01_God_Scrap_01, 4500),
                    RaidBoss(_ID_Monster.M_W_GuildTerritory_01_Menaturant_Lhadre_01, 7200),
                ])
        );

    public override void Req_ForceSpawnGuildRaidBoss(int GuildRaidBossID, Action<Error_ForceSpawnGuildRaid>? callback)
    {
        // Nothing here takes the ID out again, so a summoned boss stays ready for this guild.
        OwnGuild.SummonedBosses.Add(GuildRaidBossID);
        NextFrame(() =>
            Park(ref Res_ForceSpawnGuildRaidBossCallback, callback)
                .Res_ForceSpawnGuildRaidBoss(Error_ForceSpawnGuildRaid.SUCCESS)
        );
    }

    /// <summary>
    /// The lists are copied when the answer is built, so tributes given later do not change a list
    /// already handed over.
    /// </summary>
    public override void Req_GuildTributeInfo(
        Action<int, List<TributeDonationCount>, List<GuildTributeDonationInfo>>? callback
    ) =>
        NextFrame(() =>
            Park(ref Res_GuildTributeInfoCallback, callback)
                .Res_GuildTributeInfo(OwnGuild.Tribute, [.. OwnGuild.TributesToday], [.. OwnGuild.Givers])
        );

    public override void Req_GuildTributeDonationPoint(
        TributeCostType costType,
        List<TributeItemData> tributeItemList,
        Action<Error_TributeResult, List<CostData>, List<ItemData>>? callback
    )
    {
        // Every gift must be in the bag: the null-forgiving mark is no check, and a missing item
        // would throw in the lines below.
        var gifts = tributeItemList.Select(gift => (Item: Bag.GetItemByIdx(gift.ItemIDX)!, Units: gift.stack)).ToList();
        // Computes what remains of each stack, which is what the client is sent: 20 held and 3
        // given leaves 17.
        var left = gifts.ConvertAll(gift => WithStack(gift.Item, gift.Item.ItemStack - gift.Units));
        // An item's worth is multiplied by the units given, so 3 units worth 20 each bring 60
        // points. This sum counts for item tributes alone.
        int points = gifts.Sum(gift => gift.Item.Data.TributeValue * gift.Units);
        List<CostData> totals = [];
        // For gold or dia, both price and points come from the tribute table, and the points
        // replace the sum from the items. A missing row charges nothing and brings nothing.
        if (costType != TributeCostType.Item)
        {
            var currency = costType == TributeCostType.Dia ? CurrencyType.Dia : CurrencyType.Gold;
            var terms = Design.GetData_TributePoint((int)CurrencyContainer.ConvertToCostType(currency).Key) ?? new();
            totals.Add(Changed(currency, -terms.Value));
            points = terms.TributePointValue;
        }
        // Added before the answer is scheduled, so a tribute list asked for in the callback
        // already contains it.
        OwnGuild.AddTribute(costType, points);
        NextFrame(() =>
            Park(ref Res_GuildTributeDonationPointCallback, callback)
                .Res_GuildTributeDonationPoint(Error_TributeResult.SUCCESS, totals, left)
        );
    }

    public override void Req_GuildRaidDungeonInfo(bool firstReq, Action<bool, int, int, int, int, int>? callback)
    {
        // The clamp is applied before the cast, so a closing time far in the past gives 0 rather
        // than a number outside int's range. The cast drops fractions, so the dungeon counts as
        // closed during its last partial second, and ID 0 is then sent in its place.
        int seconds = (int)Math.Max(0, (OwnGuild.Dungeon.Closes - Time.UtcNow).TotalSeconds);
        NextFrame(() =>
            Park(ref Res_GuildRaidDungeonInfoCallback, callback)
                .Res_GuildRaidDungeonInfo(
                    firstReq,
                    seconds > 0 ? OwnGuild.Dungeon.ID : 0,
                    seconds,
                    OwnGuild.Tribute,
                    0,
                    OwnGuild.Entries
                )
        );
    }

    public override void Req_GuildRaidDungeonOpen(int dungeonID, Action<Error_GuildRaidDungeon>? callback)
    {
        var dungeon = Design.GetData_GuildDungeonInfo(dungeonID) ?? new();
        OwnGuild.Tribute -= dungeon.TriButePoint;
        // Keeps the closing moment rather than a countdown, so Req_GuildRaidDungeonInfo can work
        // out the time left whenever it is asked. Opening another dungeon replaces the one before
        // it.
        OwnGuild.Dungeon = (dungeonID, Time.UtcNow.AddSeconds(dungeon.OpenDurationTime));
        NextFrame(() =>
            Park(ref Res_GuildRaidDungeonOpenCallback, callback)
                .Res_GuildRaidDungeonOpen(Error_GuildRaidDungeon.SUCCESS)
        );
    }

    public override void Req_GuildRaidDungeonEnterEnableCheck(
        int dungeonID,
        bool useDia,
        Action<Error_GuildRaidDungeon, List<CostData>>? callback
    )
    {
        // The check itself counts as an entry, and the empty cost list means nothing is charged,
        // even with useDia.
        OwnGuild.Entries++;
        NextFrame(() =>
            Park(ref Res_GuildRaidDungeonEnterEnableCheckCallback, callback)
                .Res_GuildRaidDungeonEnterEnableCheck(Error_GuildRaidDungeon.SUCCESS, [])
        );
    }

    public override void Req_GuildQuestList(Action<List<GuildQuestData>, int, byte, int, byte>? callback) =>
        NextFrame(() =>
            Park(ref Res_GuildQuestListCallback, callback).Res_GuildQuestList(GuildQuests(), 2000000, 2, 1, 50)
        );

    public override void Req_GuildQuestRegist(
        int guildQuestZParamID,
        int seasonIDX,
        Action<GuildQuestMessage, int, List<GuildQuestData>, int>? callback
    )
    {
        // Marked before the answer is built, so the list made by GuildQuests already shows the
        // quest in progress.
        OwnGuild.TakenQuests.Add(guildQuestZParamID);
        NextFrame(() =>
            Park(ref Res_GuildQuestRegistCallback, callback)
                .Res_GuildQuestRegist(GuildQuestMessage.GUILD_QUEST_SUCCESS, 0, GuildQuests(), seasonIDX)
        );
    }

    public override void Req_GuildQuestRetrieve(
        int questZParamID,
        int seasonIDX,
        Action<GuildQuestMessage, List<GuildQuestData>, int>? callback
    )
    {
        // Retrieving and cancelling have the same effect here: the quest leaves the taken set and
        // is listed as ready again.
        OwnGuild.TakenQuests.Remove(questZParamID);
        NextFrame(() =>
            Park(ref Res_GuildQuestRetrieveCallback, callback)
                .Res_GuildQuestRetrieve(GuildQuestMessage.GUILD_QUEST_SUCCESS, GuildQuests(), seasonIDX)
        );
    }

    public override void Req_GuildQuestCancel(
        int questZParamID,
        int seasonIDX,
        Action<GuildQuestMessage, List<GuildQuestData>, int>? callback
    )
    {
        OwnGuild.TakenQuests.Remove(questZParamID);
        NextFrame(() =>
            Park(ref Res_GuildQuestCancelCallback, callback)
                .Res_GuildQuestCancel(GuildQuestMessage.GUILD_QUEST_SUCCESS, GuildQuests(), seasonIDX)
        );
    }

    /// <summary>
    /// The new share is echoed to the callback and not kept in the guild.
    /// </summary>
    public override void Req_GuildQuestPointDistributeChange(
        byte guildPointDistribute,
        Action<GuildQuestMessage, byte>? callback
    ) =>
        NextFrame(() =>
            Park(ref Res_GuildQuestPointDistributeChangeCallback, callback)
                .Res_GuildQuestPointDistributeChange(GuildQuestMessage.GUILD_QUEST_SUCCESS, guildPointDistribute)
        );

    private static List<GuildActiveEnchantData> GuildEnchants()
    {
        // Used as both current and maximum step, so Req_GuildActiveEnchant starts its search for
        // the next row from here.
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
        // The upper bound is left out of the draw, so Places + 1 allows a full count of 20; zero
        // never comes up.
        return new() { CurCount = (byte)Rng.Range(1, Places + 1), MaxCount = Places };
    }

    /// <summary>
    /// Wins and losses are derived from the guild's level, so they stay the same between requests:
    /// level 5 gives 4 wins and, by whole-number division, 2 losses.
    /// </summary>
    private static GuildOccupySimpleData WarSide(GuildData guild) =>
        new()
        {
            GuildSimpleData = new()
            {
                GIDX = guild.GIDX,
                GuildName = guild.GuildName,
                EmblemSymbol = guild.EmblemSymbol,
                EmblemBackground = guild.EmblemBackground,
            },
            Point = guild.WarTotalPoint,
            Win = (short)(guild.GuildLevel - 1),
            Lose = (short)(guild.GuildLevel / 2),
        };

    /// <summary>
    /// Each alliance has its own quest table, and Zivaradi uses the one named Zedezure. Any other
    /// alliance gets no quests. The keys are cast to int to compare with the IDs in TakenQuests.
    /// </summary>
    private static IEnumerable<int> RealmGuildQuests() =>
        Me.CurrentAlliance switch
        {
            AllianceType.Verere => Design.GetAllData_GuildQuest_Verere().Keys.Select(id => (int)id),
            AllianceType.Zivaradi => Design.GetAllData_GuildQuest_Zedezure().Keys.Select(id => (int)id),
            _ => [],
        };

    /// <summary>
    /// Rebuilds the whole list each time: IDs in TakenQuests are in progress under the current
    /// hero's name, and the rest are ready. Change the set before calling this, or the answer shows
    /// the old state.
    /// </summary>
    private List<GuildQuestData> GuildQuests() =>
        [
            .. RealmGuildQuests()
                .Select(id =>
                    OwnGuild.TakenQuests.Contains(id)
                        ? new GuildQuestData
                        {
                            GuildQuestZParamID = id,
                            State = GuildQuestState.Progress,
                            QuestproceedHeroIDX = Me.CurrentHeroData.HIDX,
                            QuestproceedHeroName = Me.CurrentHeroData.HeroName,
                        }
                        : new() { GuildQuestZParamID = id, State = GuildQuestState.Ready }
                ),
        ];

    private Shared.GuildRaidBossInfo RaidBoss(_ID_Monster boss, int seconds)
    {
        // Summoning clears both the wait and the reset count: a boss due in 4500 seconds with a
        // count of 1 becomes 0 and 0.
        bool isSummoned = OwnGuild.SummonedBosses.Contains((int)boss);
        return new()
        {
            RaidBossID = (int)boss,
            RemainTimeSec = isSummoned ? 0 : seconds,
            ResetCount = isSummoned ? 0 : 1,
            ResetPossible = true,
        };
    }
}
