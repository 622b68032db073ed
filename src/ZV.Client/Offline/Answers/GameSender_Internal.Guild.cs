using Shared;
using static ZV.Network.GameReceiver;

namespace ZV.Network;

// Every action succeeds, and is remembered until the game ends.
public sealed partial class GameSender_Internal
{
    private const float SecondsToApproval = 60;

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

    private readonly Dictionary<long, OfflineGuild> _guildOfHero = [];

    /// <summary>The guild whose master is looking at the hero's application.</summary>
    private long _appliedTo;

    internal OfflineGuild OwnGuild
    {
        get
        {
            var guild =
                _guildOfHero.GetValueOrDefault(MyHeroData.HIDX)
                ?? (OwnGuild = OfflineAccount.IsReadyHero ? OfflineGuild.Home() : OfflineGuild.None);
            guild.CatchUp();
            return guild;
        }
        private set => _guildOfHero[MyHeroData.HIDX] = value;
    }

    public override void ReqAcceptGuildApplication(long applicant_idx, Action<Error_Guild>? callback)
    {
        if (OwnGuild.Applicants.Find(hero => hero.HeroDisplayData.HIDX == applicant_idx) is { } applicant)
            OwnGuild.Admit(applicant);
        Park(ref ResAcceptGuildApplicationCallback, callback).ResAcceptGuildApplication(Error_Guild.SUCCESS);
    }

    public override void ReqDeclineGuildApplication(long applicant_idx, Action<Error_Guild>? callback)
    {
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
        OwnGuild = OfflineGuild.None;
        Park(ref ResLeaveGuildCallback, callback).ResLeaveGuild(Error_Guild.SUCCESS);
    }

    public override void ReqDisbandGuild(Action? callback)
    {
        OwnGuild = OfflineGuild.None;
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
        var guild = OwnGuild.Data;
        (guild.IsAutoAccepted, guild.GuildLimitLevel, guild.Introduction) = (auto_accept, limit_level, introduction);
        Park(ref ResChangeGuildInfomationCallback, callback).ResChangeGuildInfomation();
    }

    public override void ReqTurnOverGuildMaster(string prefix, long admin_idx, Action<Error_Guild>? callback)
    {
        if (OwnGuild.Members.Find(hero => hero.HeroDisplayData.HIDX == admin_idx) is { } heir)
            (OwnGuild.Data.MasterHIDX, OwnGuild.Data.MasterName) = (admin_idx, heir.HeroDisplayData.HeroName);
        Park(ref ResTurnOverGuildMasterCallback, callback).ResTurnOverGuildMaster(Error_Guild.SUCCESS);
    }

    public override void ReqChangeGuildAdmin(long member_idx, Action<Error_Guild>? callback)
    {
        if (!OwnGuild.Data.AdminHIDXs.Remove(member_idx))
            OwnGuild.Data.AdminHIDXs.Add(member_idx);
        Park(ref ResChangeGuildAdminCallback, callback).ResChangeGuildAdmin(Error_Guild.SUCCESS);
    }

    public override void ReqLevelUpGuild(Action? callback)
    {
        OwnGuild.Data.GuildLevel++;
        Park(ref ResLevelUpGuildCallback, callback).ResLevelUpGuild();
    }

    public override void ReqCancelGuildApply(long guildIDX, Action<Error_Guild>? callback)
    {
        _appliedTo = 0;
        Park(ref ResCancelGuildApplyCallback, callback).ResCancelGuildApply(Error_Guild.SUCCESS);
    }

    public override void ReqGetMyGuildInfo(Action<Error_Guild, GuildData, int>? callback) =>
        Park(ref ResGetMyGuildInfoCallback, callback).ResGetMyGuildInfo(Error_Guild.SUCCESS, OwnGuild.Snapshot(), 0);

    public override void ReqGetRecommendGuildList(Action<List<GuildData>>? callback) =>
        Park(ref ResGetRecommendGuildListCallback, callback).ResGetRecommendGuildList(Recruiting());

    public override void ReqSearchGuild(string like_guild_name, Action<List<GuildData>>? callback) =>
        Park(ref ResSearchGuildCallback, callback)
            .ResSearchGuild(
                Recruiting()
                    .FindAll(guild => guild.GuildName.Contains(like_guild_name, StringComparison.OrdinalIgnoreCase))
            );

    private List<GuildData> Recruiting()
    {
        var guilds = OfflineGuild.Recruiting();
        guilds.Find(guild => guild.GIDX == _appliedTo)?.IsApplicant = true;
        return guilds;
    }

    public override void ReqGetMyGuildMemberList(Action<List<GuildMemberData>>? callback) =>
        Park(ref ResGetMyGuildMemberListCallback, callback).ResGetMyGuildMemberList([.. OwnGuild.Members]);

    public override void ReqGetMyGuildApplicantList(Action<List<GuildMemberData>>? callback) =>
        Park(ref ResGetMyGuildApplicantListCallback, callback).ResGetMyGuildApplicantList([.. OwnGuild.Applicants]);

    public override void ReqCreateGuild(
        string guild_name,
        int emblem_symbol,
        int emblem_background,
        Action<Error_Guild, long, List<CostData>>? callback
    )
    {
        var price = ServicePrices.Of(_ID_ContentsCostInfo.CostCreateGuild) ?? new(0);
        OwnGuild = OfflineGuild.Founded(guild_name, emblem_symbol, emblem_background);
        Park(ref ResCreateGuildCallback, callback)
            .ResCreateGuild(Error_Guild.SUCCESS, OwnGuild.Data.GIDX, [Changed(price.Currency, -price.Money)]);
    }

    public override void ReqJoinToGuild(long guild_idx, Action<Error_Guild, GuildData>? callback)
    {
        var guild = OfflineGuild.Recruiting().Find(listed => listed.GIDX == guild_idx) ?? new();
        (_appliedTo, var applicant) = (guild_idx, MyHeroData.HIDX);
        if (guild.IsAutoAccepted)
            (OwnGuild, _appliedTo) = (OfflineGuild.Joined(guild), 0);
        else
            After(
                SecondsToApproval,
                () =>
                {
                    if (_appliedTo != guild_idx || MyHeroData.HIDX != applicant || OwnGuild.Data.GIDX != 0)
                        return;

                    (OwnGuild, _appliedTo) = (OfflineGuild.Joined(guild), 0);
                    _receiver.Send_RefreshGuildinfo();
                }
            );
        Park(ref ResJoinToGuildCallback, callback)
            .ResJoinToGuild(Error_Guild.SUCCESS, guild.IsAutoAccepted ? OwnGuild.Snapshot() : guild);
    }

    public override void ReqExpelGuildMember(long member_idx, Action<Error_Guild, int, int>? callback)
    {
        OwnGuild.Members.RemoveAll(hero => hero.HeroDisplayData.HIDX == member_idx);
        OwnGuild.Data.GuildPower -= SharedConstants.NEED_GUILD_POWER_FOR_EXPEL_GUILD_MEMBER;
        Park(ref ResExpelGuildMemberCallback, callback)
            .ResExpelGuildMember(Error_Guild.SUCCESS, OwnGuild.Data.GuildPower, 0);
    }

    public override void ReqGetMyGuildNewsList(Action<List<GuildNewsData>>? callback) =>
        Park(ref ResGetMyGuildNewsListCallback, callback).ResGetMyGuildNewsList(OwnGuild.News);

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
        OwnGuild.SkillStarts[linkID] = Time.UtcNow;
        if (Design.GetData_GuildSkillInfo(linkID) is { } skill)
        {
            OwnGuild.Data.GuildPower -= ServicePrices.PowerFor(skill);
            var level = Design.data_GuildSkillInfo.Values.Count(row =>
                row.GroupIdx == skill.GroupIdx && row.PreGuildLevel <= skill.PreGuildLevel
            );
            Journal.Blessings.Begin(skill.SkillID, level);
        }
        Park(ref ResActiveGuildSkillCallback, callback)
            .ResActiveGuildSkill(Error_Guild.SUCCESS, OwnGuild.Data.GuildPower, new() { SkillID = linkID });
    }

    public override void ReqGetMyGuildDonateInfo(Action<List<GuildDonationInfo>, int>? callback) =>
        Park(ref ResGetMyGuildDonateInfoCallback, callback)
            .ResGetMyGuildDonateInfo([.. OwnGuild.Donations], GameDay.SecondsLeft);

    public override void ReqDonateGuild(int linkID, Action<List<CostData>, int>? callback)
    {
        var gift = Design.GetData_GuildDonationInfo(linkID) ?? new();
        List<CostData> totals = [Changed(CurrencyType.GuildCoin, gift.AddGuildCoin)];
        if (ServicePrices.ForDonation(gift) is { Money: > 0 } price)
            totals.Add(Changed(price.Currency, -price.Money));
        OwnGuild.Data.GuildPower += gift.AddGuildPower;
        OwnGuild.Donations.Add(new() { DonationID = linkID, ChainCount = 1 });
        if (OwnGuild.Player is { } giver)
        {
            var points = Logic.Guild.WarPointsFor(gift, chainCount: 0);
            giver.DonationWeekly++;
            giver.WarPoint += points;
            OwnGuild.Data.WarTotalPoint += points;
        }
        Park(ref ResDonateGuildCallback, callback).ResDonateGuild(totals, OwnGuild.Data.GuildPower);
    }

    public override void ReqChangeGuildEmblem(int symbolZParamID, int backZParamID, Action<int>? callback)
    {
        var guild = OwnGuild.Data;
        (guild.EmblemSymbol, guild.EmblemBackground) = (symbolZParamID, backZParamID);
        guild.GuildPower -= SharedConstants.CHANGE_EMBLEM_GUILD_POWER;
        Park(ref ResChangeGuildEmblemCallback, callback).ResChangeGuildEmblem(guild.GuildPower);
    }

    public override void Req_UsurpTheGuildMaster(Action<Error_Guild, GuildData>? callback)
    {
        (OwnGuild.Data.MasterHIDX, OwnGuild.Data.MasterName) = (MyHeroData.HIDX, MyHeroData.HeroName);
        Park(ref ResUsurpTheGuildMasterCallback, callback)
            .Res_UsurpTheGuildMaster(Error_Guild.SUCCESS, OwnGuild.Snapshot());
    }

    public override void ReqGuildRankBattlePowerData(Action<int, int>? callback) =>
        Park(ref ResGuildRankBattlePowerDataCallback, callback)
            .ResGuildRankBattlePowerData(GuildRanking(OwnGuild.Power).OwnPlace, OwnGuild.Power);

    public override void ReqGuildRename(string newGuildName, Action<Error_GuildRename>? callback)
    {
        OwnGuild.Data.GuildName = newGuildName;
        NextFrame(() => Park(ref ResGuildRenameCallback, callback).Res_GuildReName(Error_GuildRename.SUCCESS));
    }

    public override void Req_GuildActiveEnchantDatas(
        Action<GuildActiveEnchantMessage, int, List<GuildActiveEnchantData>>? callback
    )
    {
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
            enchant.CurGAEnchantZParamID = enchant.MaxGAEnchantZParamID = next.Id;
            OwnGuild.Data.GuildActivePoint -= ServicePrices.PointsFor(next);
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
        var gifts = tributeItemList.Select(gift => (Item: Bag.GetItemByIdx(gift.ItemIDX)!, Units: gift.stack)).ToList();
        var left = gifts.ConvertAll(gift => WithStack(gift.Item, gift.Item.ItemStack - gift.Units));
        var points = gifts.Sum(gift => gift.Item.Data.TributeValue * gift.Units);
        List<CostData> totals = [];
        if (costType != TributeCostType.Item)
        {
            var currency = costType == TributeCostType.Dia ? CurrencyType.Dia : CurrencyType.Gold;
            var terms = Design.GetData_TributePoint((int)CurrencyContainer.ConvertToCostType(currency).Key) ?? new();
            totals.Add(Changed(currency, -ServicePrices.GiftFor(terms)));
            points = terms.TributePointValue;
        }
        OwnGuild.AddTribute(costType, points);
        NextFrame(() =>
            Park(ref Res_GuildTributeDonationPointCallback, callback)
                .Res_GuildTributeDonationPoint(Error_TributeResult.SUCCESS, totals, left)
        );
    }
}
