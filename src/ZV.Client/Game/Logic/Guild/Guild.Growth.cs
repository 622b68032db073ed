/*
 * Sends the requests by which a guild grows and writes the answers into Me.GuildContainer, MyGuild
 * and the player's currency. Handlers are wrapped in Prompts.Awaiting, and they store the new
 * values before they invoke a callback, so that a redraw started there reads fresh data. Refusals
 * are shown or logged by the CheckAnswer overloads or by the handler itself. Whether the caller's
 * callback still runs after a refusal differs between methods, so check this before relying on it.
 */
using Shared;
using ZV.UI;
using static Shared.GuildActiveEnchantMessage;

namespace ZV.Logic;

// What the members build together: the level and the place among guilds, skills, enchants, donations and tributes.
public static partial class Guild
{
    /// <summary>
    /// The answer carries no values and nothing is stored here; a caller that needs the new level
    /// has to fetch it in its callback.
    /// </summary>
    public static void ReqLevelUpGuild(Action? callback) =>
        Server.ReqLevelUpGuild(Prompts.Awaiting(() => callback?.Invoke()));

    public static void ReqGuildRankBattlePowerData(Action? callback) =>
        Server.ReqGuildRankBattlePowerData(
            Prompts.Awaiting<int, int>(
                (rank, power) =>
                {
                    Me.RankContainer.SetMyGuildBattlePowerRankData(new() { First = rank, Second = power });
                    callback?.Invoke();
                }
            )
        );

    public static void ReqGetActivedGuildSkill(Action? callback) =>
        Server.ReqGetActivedGuildSkill(
            Prompts.Awaiting<List<ActiveBuffData>>(skills =>
            {
                // The time kept for the buffs is reset together with the list, before either
                // callback can look at them.
                _guildBuffRefrashTime = default;
                Me.GuildContainer.SetActiveBuffDataInfo(skills);
                GuildSkillTreeRefreshCallback?.Invoke();
                callback?.Invoke();
            })
        );

    /// <summary>Buys the skill that is selected in the laboratory.</summary>
    public static void ReqActiveGuildSkill(Action? callback)
    {
        // With no skill selected, or when RefusesWithoutPower objects to the price, nothing is
        // sent and the callback does not run.
        if (
            Me.GuildContainer.SelectedGuildSkillInfo is not { } skill
            || RefusesWithoutPower(ServicePrices.PowerFor(skill))
        )
            return;

        Server.ReqActiveGuildSkill(
            skill.ID,
            Prompts.Awaiting<Error_Guild, int, ActiveBuffData>(
                (result, power, active) =>
                {
                    // Power and skill change only on success, and the remaining power is taken
                    // from the answer instead of being subtracted here. The callback runs after a
                    // refusal too.
                    if (CheckAnswer(result, nameof(ReqActiveGuildSkill)))
                    {
                        MyGuild.GuildPower = power;
                        Me.GuildContainer.AddActiveBuffDataInfo(active);
                    }
                    callback?.Invoke();
                }
            )
        );
    }

    /// <summary>What a donation earns its giver, more with each day on which it is made again.</summary>
    public static int WarPointsFor(Data_GuildDonationInfo gift, int chainCount)
    {
        var ofClass = Design.GetData_WarPointByClass(Me.CurrentHeroAllianceData?.ClassesZParamID ?? 0);
        // Picks the base points of the hero's class by the kind of donation. An ID not named here
        // earns 0, and a missing class row gives null, which is counted as 0 further down.
        var full = (_ID_GuildDonationInfo)gift.ID switch
        {
            _ID_GuildDonationInfo.Guild_Donation_Free or _ID_GuildDonationInfo.Guild_Donation_Gold_02 =>
                ofClass?.DonationWarPoint_Gold,
            _ID_GuildDonationInfo.Guild_Donation_Dia_01
            or _ID_GuildDonationInfo.Guild_Donation_Dia_02
            or _ID_GuildDonationInfo.Guild_Donation_Dia_03 => ofClass?.DonationWarPoint_Dia,
            _ => 0,
        };
        // The bonus is a share that grows with the chain and stops at the cap. With a step of
        // 0.125 and a cap of 0.5, a chain of 2 gives 0.25 and a chain of 6 gives 0.5.
        var bonus = Math.Min(
            SharedConstants.GUILDDONATION_WARPOINT_BONUS.Unscaled() * chainCount,
            SharedConstants.GUILDDONATION_WARPOINT_BONUS_MAX.Unscaled()
        );
        // Fractions are cut off twice, here and in the bonus. A ratio of 1.5 on a base of 101
        // gives 151; a bonus of 0.25 then adds 37, not 37.75, for a total of 188.
        var points = (int)(gift.AddWarPointRatio.Unscaled() * (full ?? 0));
        return points + (int)(bonus * points);
    }

    public static void ReqGetMyGuildDonateInfo(Action? callback) =>
        Server.ReqGetMyGuildDonateInfo(
            Prompts.Awaiting<List<GuildDonationInfo>, int>(
                (donations, secondsToReset) =>
                {
                    (Me.GuildContainer.GuildDonationInfo, Me.GuildContainer.DonateRemainTime) = (
                        donations,
                        secondsToReset
                    );
                    // Reset with each new answer, so that it does not outlast the remaining
                    // seconds it was kept beside.
                    _guildDonateTime = default;
                    callback?.Invoke();
                }
            )
        );

    public static void ReqDonateGuild(int zparamID, Action? callback)
    {
        // An ID without a design row ends the call silently: no message, no request, no callback.
        if (Design.GetData_GuildDonationInfo(zparamID) is not { } donation)
            return;

        // Price comes first, then the cap on guild coins, so a player who fails both hears only
        // about the price. Neither refusal runs the callback.
        if (!ServicePrices.ForDonation(donation).IsAffordable)
            Prompts.Tell(T_SYSTEM_MESSAGE_NOT_ENOUGH_GOLD);
        else if (Me.CurrencyContainer.IsCurrencyFull(CurrencyType.GuildCoin))
            Prompts.Notice(T_MB_MESSAGE_COST_MAX_GUILDCOIN);
        else
            Server.ReqDonateGuild(
                zparamID,
                Prompts.Awaiting<List<CostData>, int>(
                    (costs, _) =>
                    {
                        // Costs and donation record are updated before the callback, which may
                        // redraw from them.
                        OnDonated(zparamID, costs);
                        callback?.Invoke();
                    }
                )
            );
    }

    public static void Req_GuildTributeInfo(Action? callback) =>
        Server.Req_GuildTributeInfo(
            Prompts.Awaiting<int, List<TributeDonationCount>, List<GuildTributeDonationInfo>>(
                (points, counts, donors) =>
                {
                    // Points, counts and donors come from one answer and are replaced together, so
                    // the callback does not see a mix of old and new.
                    Me.GuildContainer.GuildTributePoint = points;
                    Me.GuildContainer.GuildTributeDonationCountList = counts;
                    Me.GuildContainer.GuildTributeDonationInfo = donors;
                    callback?.Invoke();
                }
            )
        );

    public static void Req_GuildTributeDonationPoint(
        TributeCostType costType,
        List<TributeItemData> tributeItemDataList,
        Action? callback
    ) =>
        Server.Req_GuildTributeDonationPoint(
            costType,
            tributeItemDataList,
            Prompts.Awaiting<Error_TributeResult, List<CostData>, List<ItemData>>(
                (result, costs, items) =>
                {
                    // Currency and items change only on success. Two refusals have a text for the
                    // player, any other is just logged, and the callback runs in each case.
                    switch (result)
                    {
                        case Error_TributeResult.SUCCESS:
                            Items.updateCurrency(costs, XRL_ACTION_GUILD_DONATION);
                            Items.ReceiveTributeItem(items);
                            break;
                        case Error_TributeResult.FAILED_JOIN_TIME:
                            Prompts.Notice(T_SYSTEM_MESSAGE_GUILDDUNGEON_CONTENTS_LIMIT);
                            break;
                        case Error_TributeResult.FAILED_FULL_TRIBUTEPOINT:
                            Prompts.Notice(T_POPUP_GUILD_TRIBUTE_POINT_WHOLE_LIMIT_02);
                            break;
                        default:
                            Logger.error(
                                "[Req_GuildTributeDonationPoint] 길드 공물 기부 요청 실패!! Error Code : {0}",
                                result
                            );
                            break;
                    }
                    callback?.Invoke();
                }
            )
        );

    /// <summary>Calls back even after a failure, as the world's load waits for it.</summary>
    public static void Req_GetGuildActiveEnchantDatas(Action? callback)
    {
        // Without a guild there is nothing to ask for, so the callback runs at once and no request
        // is sent.
        if (!Me.GuildContainer.HasGuild)
        {
            callback?.Invoke();
            return;
        }

        Server.Req_GuildActiveEnchantDatas(
            Prompts.Awaiting<GuildActiveEnchantMessage, int, List<GuildActiveEnchantData>>(
                (message, _, enchants) =>
                {
                    if (CheckAnswer(message))
                    {
                        // This answer sets the whole list, whereas Req_GuildActiveEnchant merges
                        // its answer entry by entry through StoreEnchant.
                        Me.GuildContainer.SetGuildActiveEnchantDatas(enchants);
                        GuildActiveEnchantTreeRefreshCallback?.Invoke(enchants);
                    }
                    callback?.Invoke();
                }
            )
        );
    }

    /// <summary>
    /// Takes no callback: the result reaches the screen through
    /// GuildActiveEnchantTreeRefreshCallback, and only if something was enchanted.
    /// </summary>
    public static void Req_GuildActiveEnchant(byte enchantType) =>
        Server.Req_GuildActiveEnchant(
            enchantType,
            Prompts.Awaiting<GuildActiveEnchantMessage, int, List<GuildActiveEnchantData>>(
                (message, points, enchants) =>
                {
                    // CheckAnswer stands first so that a refusal is reported. A success with an
                    // empty list changes nothing, not even the stored points.
                    if (!CheckAnswer(message) || enchants.Count == 0)
                        return;

                    enchants.ForEach(StoreEnchant);
                    MyGuild.GuildActivePoint = points;
                    GuildActiveEnchantTreeRefreshCallback?.Invoke(enchants);
                }
            )
        );

    private static void StoreEnchant(GuildActiveEnchantData enchant)
    {
        // Matches by enchantType. If types 1 and 2 are held, an incoming 2 rewrites the current
        // and maximum IDs of the held entry, while a 3 is added as a new one. After an addition
        // sameKind is still empty, so the loop below does nothing.
        var sameKind = Me
            .GuildContainer.GetGuildActiveEnchantDatas()
            .FindAll(held => held.enchantType == enchant.enchantType);
        if (sameKind.Count == 0)
            Me.GuildContainer.AddGuildActiveEnchantDatas(enchant);
        foreach (var held in sameKind)
            (held.CurGAEnchantZParamID, held.MaxGAEnchantZParamID) = (
                enchant.CurGAEnchantZParamID,
                enchant.MaxGAEnchantZParamID
            );
    }

    private static void OnDonated(int donationID, List<CostData> costs)
    {
        Items.updateCurrency(costs, XRL_ACTION_GUILD_DONATION);
        // A known donation is marked as no longer possible and its chain grows by one, say from 2
        // to 3, which raises the bonus in WarPointsFor. Without a record, one is added with just
        // its ID set.
        if (Me.GuildContainer.GuildDonationInfo.Find(held => held.DonationID == donationID) is { } record)
            (record.possible, record.ChainCount) = (false, record.ChainCount + 1);
        else
            Me.GuildContainer.GuildDonationInfo.Add(new() { DonationID = donationID });

        // Of the donations made in Dia, the first kind is not announced in the chat.
        if (
            (_ID_GuildDonationInfo)donationID
            is _ID_GuildDonationInfo.Guild_Donation_Dia_02
                or _ID_GuildDonationInfo.Guild_Donation_Dia_03
        )
            ChatManager.Instance?.ChatMessageGuildDonationProud(donationID);
    }

    /// <summary>
    /// Reports a refusal by itself, so callers need only the returned bool. Lack of points becomes
    /// a line in the feed, other refusals a box.
    /// </summary>
    private static bool CheckAnswer(GuildActiveEnchantMessage message)
    {
        if (message == GUILD_ACTIVE_ENCHANT_FAILED_INSUFFICIENT_POINT)
            Prompts.Tell(T_SYSTEM_MESSAGE_GUILD_ACTIVE_ENCHANT_IMPOSSIBLE_01);
        else if (message != GUILD_ACTIVE_ENCHANT_SUCCESS)
            Prompts.Notice(EnchantRefusalText(message));
        return message == GUILD_ACTIVE_ENCHANT_SUCCESS;
    }

    /// <summary>
    /// Messages without a text of their own end up as the unknown error.
    /// </summary>
    private static _ID_TextTable EnchantRefusalText(GuildActiveEnchantMessage message) =>
        message switch
        {
            GUILD_ACTIVE_ENCHANT_FAILED_NOT_GUILD_MEMBER => T_DESC_UNATTACHED_GUILD_USER,
            GUILD_ACTIVE_ENCHANT_FAILED_STORE_MAX_ENCHANTED => T_DESC_GUILD_ACTIVE_ENCHANT_IMPOSSIBLE_03,
            GUILD_ACTIVE_ENCHANT_FAILED_ONLY_GUILD_MASTER_ENCHANT => T_DESC_GUILD_ACTIVE_ENCHANT_IMPOSSIBLE_02,
            _ => T_DESC_UNKNOWN_ERROR,
        };
}
