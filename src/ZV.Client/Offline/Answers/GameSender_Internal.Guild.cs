using Shared;
using static ZV.Network.GameReceiver;

namespace ZV.Network;

// What is done in a guild is remembered until the game ends.
public sealed partial class GameSender_Internal
{
    private const float SecondsToApproval = 60;

    private static List<OfflineGuild> Guilds => OfflineAccount.AccountJournal.Guilds;

    public override void ReqAcceptGuildApplication(long applicant_idx, Action<Error_Guild>? callback)
    {
        if (Journal.Guild.Applicants.Find(hero => hero.HeroDisplayData.HIDX == applicant_idx) is { } applicant)
        {
            // Another of the account's heroes may have asked more guilds than this one.
            OfflineAccount.AccountJournal.WithdrawFromGuilds(applicant_idx);
            Journal.Guild.Admit(applicant);
        }
        Park(ref ResAcceptGuildApplicationCallback, callback).ResAcceptGuildApplication(Error_Guild.SUCCESS);
    }

    public override void ReqDeclineGuildApplication(long applicant_idx, Action<Error_Guild>? callback)
    {
        Journal.Guild.Applicants.RemoveAll(hero => hero.HeroDisplayData.HIDX == applicant_idx);
        Park(ref ResDeclineGuildApplicationCallback, callback).ResDeclineGuildApplication(Error_Guild.SUCCESS);
    }

    public override void ReqAllDeclineGuildApplication(Action<Error_Guild>? callback)
    {
        Journal.Guild.Applicants.Clear();
        Park(ref ResAllDeclineGuildApplicationCallback, callback).ResAllDeclineGuildApplication(Error_Guild.SUCCESS);
    }

    public override void ReqLeaveGuild(Action<Error_Guild>? callback)
    {
        Journal.Guild.Dismiss(MyHeroData.HIDX);
        MyHeroData.GuildSimpleData = new();
        EndGuildQuests();
        Park(ref ResLeaveGuildCallback, callback).ResLeaveGuild(Error_Guild.SUCCESS);
    }

    public override void ReqDisbandGuild(Action? callback)
    {
        Guilds.Remove(Journal.Guild);
        EndGuildQuests();
        Park(ref ResDisbandGuildCallback, callback).ResDisbandGuild();
    }

    public override void ReqChangeGuildNotice(string notice, Action<Error_Guild>? callback)
    {
        Journal.Guild.Data.Notices = notice;
        Park(ref ResChangeGuildNoticeCallback, callback).ResChangeGuildNotice(Error_Guild.SUCCESS);
    }

    public override void ReqChangeGuildInfomation(
        bool auto_accept,
        int limit_level,
        string introduction,
        Action? callback
    )
    {
        var guild = Journal.Guild.Data;
        (guild.IsAutoAccepted, guild.GuildLimitLevel, guild.Introduction) = (auto_accept, limit_level, introduction);
        Park(ref ResChangeGuildInfomationCallback, callback).ResChangeGuildInfomation();
    }

    public override void ReqTurnOverGuildMaster(string prefix, long adminIdx, Action<Error_Guild>? callback)
    {
        if (Journal.Guild.Members.Find(hero => hero.HeroDisplayData.HIDX == adminIdx) is { } heir)
            (Journal.Guild.Data.MasterHIDX, Journal.Guild.Data.MasterName) = (adminIdx, heir.HeroDisplayData.HeroName);
        Park(ref ResTurnOverGuildMasterCallback, callback).ResTurnOverGuildMaster(Error_Guild.SUCCESS);
    }

    public override void ReqChangeGuildAdmin(long memberIdx, Action<Error_Guild>? callback)
    {
        if (!Journal.Guild.Data.AdminHIDXs.Remove(memberIdx))
            Journal.Guild.Data.AdminHIDXs.Add(memberIdx);
        Park(ref ResChangeGuildAdminCallback, callback).ResChangeGuildAdmin(Error_Guild.SUCCESS);
    }

    public override void ReqLevelUpGuild(Action? callback)
    {
        RaiseGuildLevel();
        Park(ref ResLevelUpGuildCallback, callback).ResLevelUpGuild();
    }

    public override void ReqCancelGuildApply(long guildIDX, Action<Error_Guild>? callback)
    {
        Guilds
            .Find(guild => guild.Data.GIDX == guildIDX)
            ?.Applicants.RemoveAll(hero => IsMyHero(hero.HeroDisplayData.HIDX));
        Park(ref ResCancelGuildApplyCallback, callback).ResCancelGuildApply(Error_Guild.SUCCESS);
    }

    public override void ReqGetMyGuildInfo(Action<Error_Guild, GuildData, int>? callback)
    {
        var guild = Journal.Guild.Snapshot();
        guild.WarRanking = GuildRanking((int)guild.WarTotalPoint).OwnPlace;
        Park(ref ResGetMyGuildInfoCallback, callback).ResGetMyGuildInfo(Error_Guild.SUCCESS, guild, 0);
    }

    public override void ReqGetRecommendGuildList(Action<List<GuildData>>? callback) =>
        Park(ref ResGetRecommendGuildListCallback, callback).ResGetRecommendGuildList(Recruiting());

    public override void ReqSearchGuild(string like_guild_name, Action<List<GuildData>>? callback) =>
        Park(ref ResSearchGuildCallback, callback)
            .ResSearchGuild(
                Recruiting()
                    .FindAll(guild => guild.GuildName.Contains(like_guild_name, StringComparison.OrdinalIgnoreCase))
            );

    public override void ReqGetMyGuildMemberList(Action<List<GuildMemberData>>? callback) =>
        Park(ref ResGetMyGuildMemberListCallback, callback).ResGetMyGuildMemberList([.. Journal.Guild.Members]);

    public override void ReqGetMyGuildApplicantList(Action<List<GuildMemberData>>? callback) =>
        Park(ref ResGetMyGuildApplicantListCallback, callback)
            .ResGetMyGuildApplicantList([.. Journal.Guild.Applicants]);

    public override void ReqCreateGuild(
        string guild_name,
        int emblem_symbol,
        int emblem_background,
        Action<Error_Guild, long, List<CostData>>? callback
    )
    {
        if (IsGuildNameTaken(guild_name))
        {
            Park(ref ResCreateGuildCallback, callback).ResCreateGuild(Error_Guild.FAILED_DUPLICATE_NAME, 0, []);
            return;
        }

        var price = ServicePrices.Of(_ID_ContentsCostInfo.CostCreateGuild) ?? new(0);
        if (!new Bill().Add(price).Settle(out _, out var purse))
            return;

        var guild = OfflineGuild.Founded(guild_name, emblem_symbol, emblem_background);
        Guilds.Add(guild);
        Enter(guild);
        Park(ref ResCreateGuildCallback, callback).ResCreateGuild(Error_Guild.SUCCESS, guild.Data.GIDX, purse);
    }

    /// <summary>
    /// Strangers look at an application after a while, and the account's own heroes when they are played.
    /// </summary>
    public override void ReqJoinToGuild(long guildIdx, Action<Error_Guild, GuildData>? callback)
    {
        if (Guilds.Find(guild => guild.Data.GIDX == guildIdx) is not { } guild)
        {
            Park(ref ResJoinToGuildCallback, callback).ResJoinToGuild(Error_Guild.FAILED_ETC, new());
            return;
        }

        if (guild.Data.IsAutoAccepted)
            Enter(guild);
        else
            guild.Applicants.Add(OfflineGuild.OwnRecord());
        if (!guild.Data.IsAutoAccepted && !guild.IsLedByPlayer)
            Journal.Pending.Add(
                SecondsToApproval,
                () =>
                {
                    if (!guild.Snapshot().IsApplicant)
                        return;

                    Enter(guild);
                    _receiver.Send_RefreshGuildinfo();
                }
            );
        Park(ref ResJoinToGuildCallback, callback).ResJoinToGuild(Error_Guild.SUCCESS, guild.Snapshot());
    }

    public override void ReqExpelGuildMember(long memberIdx, Action<Error_Guild, int, int>? callback)
    {
        var price = SharedConstants.NEED_GUILD_POWER_FOR_EXPEL_GUILD_MEMBER;
        if (!Charge(ref Journal.Guild.Data.GuildPower, price))
            return;

        Journal.Guild.Dismiss(memberIdx);
        Journal.Guild.Data.ExpelCount++;
        Park(ref ResExpelGuildMemberCallback, callback)
            .ResExpelGuildMember(Error_Guild.SUCCESS, Journal.Guild.Data.GuildPower, 0);
    }

    public override void ReqGetMyGuildNewsList(Action<List<GuildNewsData>>? callback) =>
        Park(ref ResGetMyGuildNewsListCallback, callback).ResGetMyGuildNewsList(Journal.Guild.News);

    public override void ReqGetActivedGuildSkill(Action<List<ActiveBuffData>>? callback) =>
        Park(ref ResGetActivedGuildSkillCallback, callback)
            .ResGetActivedGuildSkill([
                .. Journal
                    .Guild.SkillStarts.Select(skill => new ActiveBuffData
                    {
                        SkillID = skill.Key,
                        ElapsedTime = (int)(Time.UtcNow - skill.Value).TotalSeconds,
                    })
                    .Where(skill =>
                        skill.ElapsedTime
                        < Design.GetData_GuildSkillInfo(skill.SkillID)?.KeepTimeMinute * Constants.MINUTE_TO_SECOND
                    ),
            ]);

    public override void ReqActiveGuildSkill(int linkID, Action<Error_Guild, int, ActiveBuffData>? callback)
    {
        if (Design.GetData_GuildSkillInfo(linkID) is not { } skill)
        {
            Refuse();
            return;
        }
        if (!Charge(ref Journal.Guild.Data.GuildPower, ServicePrices.PowerFor(skill)))
            return;

        Journal.Guild.SkillStarts[linkID] = Time.UtcNow;
        var level = Design
            .GetAllData_GuildSkillInfo()
            .Values.Count(row => row.GroupIdx == skill.GroupIdx && row.PreGuildLevel <= skill.PreGuildLevel);
        Journal.Guild.Banners.Begin(skill.SkillID, level);
        Park(ref ResActiveGuildSkillCallback, callback)
            .ResActiveGuildSkill(Error_Guild.SUCCESS, Journal.Guild.Data.GuildPower, new() { SkillID = linkID });
    }

    public override void ReqGetMyGuildDonateInfo(Action<List<GuildDonationInfo>, int>? callback) =>
        Park(ref ResGetMyGuildDonateInfoCallback, callback)
            .ResGetMyGuildDonateInfo(
                Journal.GuildToday.Donations.ConvertAll(given => given.Copy()),
                GameDay.SecondsLeft
            );

    public override void ReqDonateGuild(int linkID, Action<List<CostData>, int>? callback)
    {
        var gift = Design.GetData_GuildDonationInfo(linkID) ?? new();
        if (!new Bill().Add(ServicePrices.ForDonation(gift)).Settle(out _, out var purse))
            return;

        Journal.Guild.Data.GuildPower += gift.AddGuildPower;
        while (Journal.Guild.IsRaisedByMaster)
            RaiseGuildLevel();
        if (gift.DonationType == (int)ZParamData_Ziv.GuildDonationType.GDT_Spacial)
            Journal.Guild.Announce(GuildNewsType.DiaWarPointDonate, MyHeroData.HeroName);
        var given = Journal.GuildToday.Donations.GetOrAdd(
            record => record.DonationID == linkID,
            () => new() { DonationID = linkID }
        );
        if (Journal.Guild.Player is { } giver)
        {
            var points = Logic.Guild.WarPointsFor(gift, given.ChainCount);
            giver.DonationWeekly++;
            giver.WarPoint += points;
            Journal.Guild.Data.WarTotalPoint += points;
        }
        (given.possible, given.ChainCount) = (false, given.ChainCount + 1);
        Park(ref ResDonateGuildCallback, callback)
            .ResDonateGuild(
                [Changed(CurrencyType.GuildCoin, gift.AddGuildCoin), .. purse],
                Journal.Guild.Data.GuildPower
            );
    }

    public override void ReqChangeGuildEmblem(int symbolZParamID, int backZParamID, Action<int>? callback)
    {
        var guild = Journal.Guild.Data;
        if (!Charge(ref guild.GuildPower, SharedConstants.CHANGE_EMBLEM_GUILD_POWER))
            return;

        (guild.EmblemSymbol, guild.EmblemBackground) = (symbolZParamID, backZParamID);
        Park(ref ResChangeGuildEmblemCallback, callback).ResChangeGuildEmblem(guild.GuildPower);
    }

    public override void Req_UsurpTheGuildMaster(Action<Error_Guild, GuildData>? callback)
    {
        (Journal.Guild.Data.MasterHIDX, Journal.Guild.Data.MasterName) = (MyHeroData.HIDX, MyHeroData.HeroName);
        Park(ref ResUsurpTheGuildMasterCallback, callback)
            .Res_UsurpTheGuildMaster(Error_Guild.SUCCESS, Journal.Guild.Snapshot());
    }

    public override void ReqGuildRankBattlePowerData(Action<int, int>? callback) =>
        Park(ref ResGuildRankBattlePowerDataCallback, callback)
            .ResGuildRankBattlePowerData(GuildRanking(Journal.Guild.Power).OwnPlace, Journal.Guild.Power);

    public override void ReqGuildRename(string newGuildName, Action<Error_GuildRename>? callback)
    {
        var isTaken = IsGuildNameTaken(newGuildName);
        if (!isTaken)
            Journal.Guild.Data.GuildName = newGuildName;
        NextFrame(() =>
            Park(ref ResGuildRenameCallback, callback)
                .Res_GuildReName(isTaken ? Error_GuildRename.FAILED_DUPLICATE_GUILD_NAME : Error_GuildRename.SUCCESS)
        );
    }

    public override void Req_GuildActiveEnchantDatas(
        Action<GuildActiveEnchantMessage, int, List<GuildActiveEnchantData>>? callback
    ) =>
        NextFrame(() =>
            Park(ref ResGuildActiveEnchantDatasCallback, callback)
                .Res_GuildActiveEnchantDatas(
                    GuildActiveEnchantMessage.GUILD_ACTIVE_ENCHANT_SUCCESS,
                    Journal.Guild.Data.GuildActivePoint,
                    [.. Journal.Guild.Enchants]
                )
        );

    public override void Req_GuildActiveEnchant(
        byte enchantType,
        Action<GuildActiveEnchantMessage, int, List<GuildActiveEnchantData>>? callback
    )
    {
        if (
            Journal.Guild.Enchants.Find(held => held.enchantType == enchantType) is { } enchant
            && Design
                .GetAllData_GuildActiveEnchant()
                .Values.Where(row => row.GroupType == enchantType)
                .SkipWhile(row => row.Id != enchant.MaxGAEnchantZParamID)
                .ElementAtOrDefault(1)
                is { } next
        )
        {
            if (!Charge(ref Journal.Guild.Data.GuildActivePoint, ServicePrices.PointsFor(next)))
                return;

            enchant.CurGAEnchantZParamID = enchant.MaxGAEnchantZParamID = next.Id;
        }
        NextFrame(() =>
            Park(ref ResGuildActiveEnchantCallback, callback)
                .Res_GuildActiveEnchant(
                    GuildActiveEnchantMessage.GUILD_ACTIVE_ENCHANT_SUCCESS,
                    Journal.Guild.Data.GuildActivePoint,
                    [.. Journal.Guild.Enchants]
                )
        );
    }

    public override void Req_GuildTributeInfo(
        Action<int, List<TributeDonationCount>, List<GuildTributeDonationInfo>>? callback
    ) =>
        NextFrame(() =>
            Park(ref Res_GuildTributeInfoCallback, callback)
                .Res_GuildTributeInfo(
                    Journal.Guild.Tribute,
                    [.. Journal.GuildToday.Tributes],
                    [.. Journal.Guild.Givers]
                )
        );

    public override void Req_GuildTributeDonationPoint(
        TributeCostType costType,
        List<TributeItemData> tributeItemList,
        Action<Error_TributeResult, List<CostData>, List<ItemData>>? callback
    )
    {
        var gifts = tributeItemList.Select(gift => (Item: Bag.GetItemByIdx(gift.ItemIDX)!, Units: gift.stack)).ToList();
        var left = gifts.ConvertAll(gift => WithStack(gift.Item, gift.Item.ItemStack - gift.Units));
        var points = gifts.Sum(gift => gift.Item.Data.TributeValue * gift.Units);
        Bill bill = new();
        if (costType != TributeCostType.Item)
        {
            var currency = costType == TributeCostType.Dia ? CurrencyType.Dia : CurrencyType.Gold;
            var terms = Design.GetData_TributePoint((int)CurrencyContainer.ConvertToCostType(currency).Key) ?? new();
            bill.Add(currency, ServicePrices.GiftFor(terms));
            points = terms.TributePointValue;
        }
        if (!bill.Settle(out _, out var purse))
            return;

        Journal.GuildToday.Pay(costType, points);
        Journal.Guild.AddTribute(points);
        NextFrame(() =>
            Park(ref Res_GuildTributeDonationPointCallback, callback)
                .Res_GuildTributeDonationPoint(Error_TributeResult.SUCCESS, purse, left)
        );
    }

    private static List<GuildData> Recruiting() =>
        Guilds.FindAll(guild => guild.Player is null).ConvertAll(guild => guild.Snapshot());

    private static bool IsGuildNameTaken(string name) =>
        Guilds.Exists(guild => guild.Data.GuildName.Equals(name, StringComparison.OrdinalIgnoreCase));

    private static void RaiseGuildLevel()
    {
        Journal.Guild.Data.GuildLevel++;
        // Its territory may have a gate for this level, and the hero may stand before it.
        Receiver.Send_GuildRaidInfo(Error_GuildRaidInfo.SUCCESS, RaidInfo);
    }

    private static void Withdraw() => OfflineAccount.AccountJournal.WithdrawFromGuilds(MyHeroData.HIDX);

    private static void Enter(OfflineGuild guild)
    {
        Withdraw();
        guild.Admit(OfflineGuild.OwnRecord());
    }
}
