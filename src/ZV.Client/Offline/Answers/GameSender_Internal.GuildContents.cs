/*
 * Answers guild requests for wars, raids, tribute, the guild dungeon and guild quests out of local
 * state held in OwnGuild and Journal. A request that changes something does so at once, then
 * queues its reply with NextFrame; the reply parks the caller's callback in the matching Res_
 * field and invokes the result. Values computed before NextFrame are fixed at request time, while
 * those read inside the lambda are taken when the reply runs. Registering a quest also hands
 * FinishGuildQuest to the journal, and that method pushes its news through _receiver because no
 * request is waiting for it.
 */
using Shared;
using static ZV.Network.GameReceiver;

namespace ZV.Network;

// The guild's wars, raids and quests.
public sealed partial class GameSender_Internal
{
    /// <summary>
    /// Sent with the quest list both on request and after a quest is finished, so both places must
    /// use the same values.
    /// </summary>
    private const int GuildSeason = 1;
    private const byte GuildShare = 50;

    public override void Req_Guild_ContentsInfo(Action<List<BytePair>>? callback) =>
        NextFrame(() =>
            Park(ref Res_Guild_ContentsInfoCallback, callback).Res_Guild_ContentsInfo([new() { First = 1, Second = 1 }])
        );

    public override void Req_Apply_Guild_Contents(Guild_Contents contents, bool apply, Action<Error_GuildWar>? callback)
    {
        // The state is set before the reply is queued. Req_Guild_Occupy_Info later reports this
        // same field as State, so the war screen follows the last application or withdrawal.
        OwnGuild.War = apply ? GuildMatchType.Apply : GuildMatchType.None;
        NextFrame(() =>
            Park(ref Res_Apply_Guild_ContentsCallback, callback).Res_Apply_Guild_Contents(Error_GuildWar.SUCCESS)
        );
    }

    /// <summary>
    /// WarSignUps is called twice on purpose of the signature: the two results are drawn
    /// independently, so they can differ from each other and from one request to the next.
    /// </summary>
    public override void Req_GuildWar_MatchCount(
        Guild_Contents contents,
        Action<GuildWarMatchData, GuildWarMatchData>? callback
    ) =>
        NextFrame(() =>
            Park(ref Res_GuildWar_MatchCountCallback, callback).Res_GuildWar_MatchCount(WarSignUps(), WarSignUps())
        );

    // No battle would follow an admission, and the box that waits for one has no way out.
    public override void Req_GuildWar_Enter(Guild_Contents contents, Action<Error_GuildWar>? callback) =>
        NextFrame(() =>
            Park(ref Res_GuildWar_EnterCallback, callback)
                .Res_GuildWar_Enter(Error_GuildWar.FAILED_NOT_ENABLE_ENTER_TIME)
        );

    /// <summary>
    /// The opponent is the first guild that Recruiting returns, so that list must hold at least one
    /// entry or the index throws.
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
                        i =>
                        {
                            // The same index picks the guild and its score, which keeps name and
                            // points together in a row.
                            var guild = OtherGuild(i);
                            // Rank is one above the index, so index 0 is shown as rank 1.
                            return new GuildOccupyRankData
                            {
                                Rank = i + 1,
                                Point = ScoreAt(i),
                                GuildName = guild.GuildName,
                                GuildLevel = guild.GuildLevel,
                                EmblemSymbol = guild.EmblemSymbol,
                                EmblemBackground = guild.EmblemBackground,
                            };
                        }
                    )
                )
        );

    /// <summary>
    /// WarTotalPoint is cast because the callback carries two ints, so the total has to fit in an
    /// int.
    /// </summary>
    public override void Req_Guild_Occupy_MyRank(Action<int, int>? callback) =>
        NextFrame(() =>
            Park(ref Res_Guild_Occupy_MyRankCallback, callback)
                .Res_Guild_Occupy_MyRank(OwnGuild.Data.WarRanking, (int)OwnGuild.Data.WarTotalPoint)
        );

    /// <summary>
    /// CurrentStage is found by counting the raid rows whose opening level the guild has reached.
    /// With rows opening at levels 1, 3 and 5, a guild of level 4 gets 2. The count matches a stage
    /// number only while later stages need at least the level of earlier ones, and it must fit in a
    /// byte.
    /// </summary>
    public override void Req_GuildRaidInfo(Action<Error_GuildRaidInfo, GuildRaidInfo>? callback) =>
        NextFrame(() =>
            Park(ref Res_GuildRaidInfoCallback, callback)
                .Res_GuildRaidInfo(
                    Error_GuildRaidInfo.SUCCESS,
                    new()
                    {
                        CurrentStage = (byte)
                            Design
                                .GetAllData_GuildRaidInfo()
                                .Values.Count(raid => raid.OpenStageGuildLevel <= OwnGuild.Data.GuildLevel),
                        GuildLevel = OwnGuild.Data.GuildLevel,
                    }
                )
        );

    /// <summary>
    /// The spreads build new lists, so entries added or removed by the receiver do not change the
    /// guild's own collections.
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
        // Each ItemIDX must name an item in the bag, since the result is used below without a null
        // check. ToList does the lookups once, as the pairs are read twice.
        var gifts = tributeItemList.Select(gift => (Item: Bag.GetItemByIdx(gift.ItemIDX)!, Units: gift.stack)).ToList();
        // Holds what remains of each stack for the reply: giving 3 out of 10 yields 7, and giving
        // the whole stack yields 0.
        var left = gifts.ConvertAll(gift => WithStack(gift.Item, gift.Item.ItemStack - gift.Units));
        // Items are worth their tribute value per unit, so 3 units of value 5 give 15 points. A
        // currency gift replaces this sum below.
        var points = gifts.Sum(gift => gift.Item.Data.TributeValue * gift.Units);
        List<CostData> totals = [];
        // For a currency gift, both the price and the points come from the TributePoint row found
        // by the currency's cost type key. Every cost type other than Item and Dia is paid in
        // gold.
        if (costType != TributeCostType.Item)
        {
            var currency = costType == TributeCostType.Dia ? CurrencyType.Dia : CurrencyType.Gold;
            var terms = Design.GetData_TributePoint((int)CurrencyContainer.ConvertToCostType(currency).Key) ?? new();
            // The price is passed as a negative change, and the result goes into totals so that
            // the reply carries the currency's side of the gift. For item gifts totals stays
            // empty.
            totals.Add(Changed(currency, -ServicePrices.GiftFor(terms)));
            points = terms.TributePointValue;
        }
        // This has to come after the branch above, which decides whether points are those of the
        // items or of the currency row.
        OwnGuild.AddTribute(costType, points);
        NextFrame(() =>
            Park(ref Res_GuildTributeDonationPointCallback, callback)
                .Res_GuildTributeDonationPoint(Error_TributeResult.SUCCESS, totals, left)
        );
    }

    public override void Req_GuildRaidDungeonInfo(bool firstReq, Action<bool, int, int, int, int, int>? callback)
    {
        // Runs before anything is read from OwnGuild, so a dungeon opened by this call is already
        // part of the answer.
        OwnGuild.LetOfficersOpenVault();
        // Clamped at zero, so a dungeon that closed 5 seconds ago gives 0 and not -5. The cast
        // drops fractions: 90.7 seconds become 90, and less than one second becomes 0. The reply
        // sends the dungeon's ID only while this is above 0.
        var seconds = (int)Math.Max(0, (OwnGuild.Dungeon.Closes - Time.UtcNow).TotalSeconds);
        NextFrame(() =>
            Park(ref Res_GuildRaidDungeonInfoCallback, callback)
                .Res_GuildRaidDungeonInfo(
                    firstReq,
                    seconds > 0 ? OwnGuild.Dungeon.ID : 0,
                    seconds,
                    OwnGuild.Tribute,
                    OwnGuild.VaultRewards,
                    OwnGuild.Entries
                )
        );
    }

    public override void Req_GuildRaidDungeonOpen(int dungeonID, Action<Error_GuildRaidDungeon>? callback)
    {
        // An ID without a row yields an empty default row, so OpenVault does not receive null.
        OwnGuild.OpenVault(Design.GetData_GuildDungeonInfo(dungeonID) ?? new());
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
        List<CostData> costs = [];
        // No price for the current entry count means that this entry is free, and costs then stays
        // empty. With a price, diamonds are reported through costs, while tribute is taken
        // straight from the guild and leaves costs empty, since it belongs to the guild and not to
        // the hero's currencies.
        if (ServicePrices.ForVaultEntry(Me.GuildDungeonContainer.EnterCount) is { } price)
        {
            if (useDia)
                costs.Add(Changed(CurrencyType.Dia, -price.Dia));
            else
                OwnGuild.Tribute -= price.Tribute;
        }
        // Free and paid entries both count. Req_GuildRaidDungeonInfo reports this number as its
        // last value.
        OwnGuild.Entries++;
        NextFrame(() =>
            Park(ref Res_GuildRaidDungeonEnterEnableCheckCallback, callback)
                .Res_GuildRaidDungeonEnterEnableCheck(Error_GuildRaidDungeon.SUCCESS, costs)
        );
    }

    /// <summary>
    /// The order of the arguments matters: C# evaluates them from left to right, so the CatchUp
    /// inside GuildQuests has run before RewardsLeft is read.
    /// </summary>
    public override void Req_GuildQuestList(Action<List<GuildQuestData>, int, byte, int, byte>? callback) =>
        NextFrame(() =>
            Park(ref Res_GuildQuestListCallback, callback)
                .Res_GuildQuestList(
                    GuildQuests(),
                    GameDay.SecondsLeftOfWeek,
                    (byte)Journal.GuildQuests.RewardsLeft,
                    GuildSeason,
                    GuildShare
                )
        );

    public override void Req_GuildQuestRegist(
        int guildQuestZParamID,
        int seasonIDX,
        Action<GuildQuestMessage, int, List<GuildQuestData>, int>? callback
    )
    {
        // Taken before the reply is queued, so the list built there finds a record for this quest
        // and no longer shows it as Ready.
        Journal.Quests.Take(guildQuestZParamID);
        // Gives the journal the method that settles a finished guild quest. It is assigned and not
        // added, so registering several quests does not settle one of them several times.
        Journal.GuildQuestAchieved = FinishGuildQuest;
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
        // GuildQuests shows a quest without a record as Ready, so dropping it first lets the reply
        // offer it again.
        Journal.Quests.Drop(questZParamID);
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
        // Cancelling acts on the journal just as retrieving does; only the reply differs.
        Journal.Quests.Drop(questZParamID);
        NextFrame(() =>
            Park(ref Res_GuildQuestCancelCallback, callback)
                .Res_GuildQuestCancel(GuildQuestMessage.GUILD_QUEST_SUCCESS, GuildQuests(), seasonIDX)
        );
    }

    /// <summary>
    /// The share in the reply is the requested one, echoed back as accepted.
    /// </summary>
    public override void Req_GuildQuestPointDistributeChange(
        byte guildPointDistribute,
        Action<GuildQuestMessage, byte>? callback
    ) =>
        NextFrame(() =>
            Park(ref Res_GuildQuestPointDistributeChangeCallback, callback)
                .Res_GuildQuestPointDistributeChange(GuildQuestMessage.GUILD_QUEST_SUCCESS, guildPointDistribute)
        );

    /// <summary>
    /// Places serves both the draw and MaxCount, so the count and its maximum change together.
    /// </summary>
    private static GuildWarMatchData WarSignUps()
    {
        const int Places = 20;
        return new() { CurCount = (byte)Rng.Range(1, Places + 1), MaxCount = Places };
    }

    /// <summary>A guild that a new hero has founded has fought nobody.</summary>
    private static GuildOccupySimpleData WarSide(GuildData guild)
    {
        // The number of wars is not recorded but derived from the guild's level. It is 0 only when
        // the guild's master is the player's hero and the account is not a ready hero.
        var wars = guild.MasterHIDX == MyHeroData.HIDX && !OfflineAccount.IsReadyHero ? 0 : guild.GuildLevel;
        // A level 5 guild shows 4 wins and 2 losses. Max keeps a guild with 0 wars from showing -1
        // wins, and integer division gives it 0 losses.
        return new()
        {
            GuildSimpleData = new()
            {
                GIDX = guild.GIDX,
                GuildName = guild.GuildName,
                EmblemSymbol = guild.EmblemSymbol,
                EmblemBackground = guild.EmblemBackground,
            },
            Point = guild.WarTotalPoint,
            Win = (short)Math.Max(0, wars - 1),
            Lose = (short)(wars / 2),
        };
    }

    /// <summary>
    /// Picks the quest table of the hero's current alliance. Any other alliance gets no quests,
    /// which leaves the list empty instead of failing. The keys are cast because the journal looks
    /// quests up by int.
    /// </summary>
    private static IEnumerable<int> RealmGuildQuests() =>
        Me.CurrentAlliance switch
        {
            AllianceType.Verere => Design.GetAllData_GuildQuest_Verere().Keys.Select(id => (int)id),
            AllianceType.Zivaradi => Design.GetAllData_GuildQuest_Zedezure().Keys.Select(id => (int)id),
            _ => [],
        };

    /// <summary>
    /// Builds the list from the realm's quest table and not from the journal, so untaken quests
    /// appear too. A quest without a record is Ready, a completed record is Completed, and any
    /// other recorded state is shown as Progress under the hero's own name.
    /// </summary>
    private static List<GuildQuestData> GuildQuests()
    {
        // Must come before the records are read. Callers that also send RewardsLeft rely on this
        // call having run first.
        Journal.GuildQuests.CatchUp();
        return
        [
            .. RealmGuildQuests()
                .Select(id =>
                    Journal.Quests.RecordOf(id) is { } taken
                        ? new GuildQuestData
                        {
                            GuildQuestZParamID = id,
                            ProgressCount = taken.ProgressCount,
                            State =
                                taken.State == Shared.QuestState.Completed
                                    ? GuildQuestState.Completed
                                    : GuildQuestState.Progress,
                            QuestproceedHeroIDX = MyHeroData.HIDX,
                            QuestproceedHeroName = MyHeroData.HeroName,
                        }
                        : new() { GuildQuestZParamID = id, State = GuildQuestState.Ready }
                ),
        ];
    }

    /// <summary>The guild gets its points, and the hero its reward for as long as there are any left.</summary>
    private void FinishGuildQuest(int id)
    {
        // Complete returns null when it has no quest to finish, and then nothing is paid, added or
        // announced.
        if (Journal.Quests.Complete(id) is not { } quest)
            return;

        // TakeReward is asked first, so once no rewards are left the reward row is not even looked
        // up. The guild's points below are added either way.
        if (Journal.GuildQuests.TakeReward() && Design.GetData_QuestReward(quest.RewardIndex) is { } reward)
            Pay(reward);
        // Only the ID is known here, so both realm tables are tried in turn. If an ID were in
        // both, the first table's points would count; an ID in neither adds 0.
        OwnGuild.Data.GuildActivePoint +=
            Design.GetData_GuildQuest_Verere(id)?.GuildActivePointReward
            ?? Design.GetData_GuildQuest_Zedezure(id)?.GuildActivePointReward
            ?? 0;
        // The new list goes out before the completion message, so the quest's changed state is
        // sent ahead of the message that names it.
        _receiver.Send_GuildQuestList(
            GuildQuests(),
            GameDay.SecondsLeftOfWeek,
            (byte)Journal.GuildQuests.RewardsLeft,
            GuildSeason,
            GuildShare
        );
        _receiver.Send_GuildQuest_Message(GuildQuestMessage.GUILD_QUEST_MESSAGE_COMPLETE_QUEST, id);
    }
}
