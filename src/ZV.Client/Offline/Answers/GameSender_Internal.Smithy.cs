/*
 * Answers the requests that enchant, promote, limit-break, feed and reroll equipment, pass levels
 * from one item to another and craft unique items. The handlers share one path: find the item,
 * settle a Bill, change a copy of the item's DBData, and send that copy with the used materials,
 * the changed stacks and the purse. Chance is rolled only after the bill has settled, so a failed
 * payment has no outcome and a failed roll still costs its price. AtPlus, DrawOptions, AddSockets
 * and Spent do the work the handlers have in common, and the first and third read fields of the
 * record that must be set before they are called.
 */
using Shared;
using static ZV.Network.GameReceiver;

namespace ZV.Network;

// Work on equipment, at the prices and chances of the design data.
public sealed partial class GameSender_Internal
{
    /// <summary>
    /// The tries are paid for together in one bill, and the client gets a single answer with the
    /// outcome of each try and the item as it stands after the last.
    /// </summary>
    public override void ReqEnchnatItem(
        long try_enchant_item_idx,
        int count,
        Action<List<byte>, List<ItemData>, List<CostData>>? callback
    ) =>
        WithItem(
            try_enchant_item_idx,
            item =>
            {
                if (!new Bill().Add(SmithyPrices.ForEnchant(item, count)).Settle(out var stacks, out var purse))
                    return;

                var record = item.DBData.Copy();
                // Each try reads the chance for the level reached so far, because the record is
                // raised inside the loop. Starting at level 5 with outcomes 1, 0, 1, the levels
                // looked up are 5, 6 and 6, and the item ends at 7. A level without a design row
                // has a chance of 0.
                var results = Numbered(
                    0,
                    count,
                    _ =>
                    {
                        var gained = DesignUnits.Rolls(
                            Design.GetData_ItemEnchantInfo(record.EnchantLevel)?.Enchant_Prob ?? 0
                        )
                            ? (byte)1
                            : (byte)0;
                        record.EnchantLevel += gained;
                        return gained;
                    }
                );
                // Counts sockets by the record's enchant level, so it has to wait until the tries
                // are over.
                AddSockets(record);
                Park(ref ResEnchantItemCallback, callback).ResEnchantItem(results, [record, .. stacks], purse);
                // The quest counts tries, not successes.
                Journal.Did(QuestTargetType.ItemEnchant, item.ZParamID, count);
            }
        );

    public override void ReqPromotionItem(long try_promotion_item_idx) =>
        WithItem(
            try_promotion_item_idx,
            item =>
            {
                // Both the promoted item and a price must exist before anything is billed.
                // Otherwise the request is refused and nothing is taken.
                if (
                    Design.GetData_Item(item.Data.PromotionResultID) is not { } result
                    || SmithyPrices.ForPromotion(item) is not { } price
                )
                {
                    Refuse();
                }
                else if (new Bill().Add(price).Settle(out var stacks, out var purse))
                {
                    _receiver.ResPromotionItem([Promoted(item, result), .. stacks], purse);
                    // The quest is credited with the ID of the item that came out, not of the one
                    // that went in.
                    Journal.Did(QuestTargetType.ItemPromotion, result.ID);
                }
            }
        );

    /// <summary>
    /// The table ID names the rule, which sets the breaker, its number and the chance. The resource
    /// item is used up in addition to what the bill takes.
    /// </summary>
    public override void ReqBreakItemlimit(long itemIdx, long resourceItemIdx, int tableID) =>
        WithItem(
            itemIdx,
            item =>
            {
                if (Design.GetData_ItemBreakInfo(tableID) is not { } rule)
                {
                    Refuse();
                    return;
                }

                // A rule whose BreakerSubCategory is 0 asks for no breaker and puts item ID 0 in
                // the bill. Otherwise the first held item that suits both the equipment and the
                // rule is billed.
                var breaker =
                    rule.BreakerSubCategory == 0
                        ? 0
                        : Bag.haveAllItemList.Find(held => ItemHelper.IsBreakerFor(item, held, rule))?.ZParamID ?? 0;
                if (
                    !new Bill()
                        .Add(SmithyPrices.ForLimitBreak(item, rule))
                        .Add((breaker, SmithyPrices.BreakersFor(rule)))
                        .Settle(out var stacks, out var purse)
                )
                    return;

                // Rolled after payment: on failure BreakCount stays as it was, yet the resource
                // item, the stacks and the purse are sent as spent.
                var broken = DesignUnits.Rolls(rule.Prob);
                _receiver.ResBreakItemlimit(
                    broken,
                    [
                        item.DBData.Copy(copy => copy.BreakCount += (byte)(broken ? 1 : 0)),
                        .. Spent(resourceItemIdx),
                        .. stacks,
                    ],
                    purse
                );
                // Reached after a failed break as well, so the quest counts attempts.
                Journal.Did(QuestTargetType.ItemBreakLimit, item.ZParamID);
            }
        );

    /// <summary>
    /// With both flags false the heir takes over levels and limit breaks but keeps its own random
    /// bonuses and unique options.
    /// </summary>
    public override void ReqSuccessionItem(long itemIdx, long resourceItemIdx, bool useStone) =>
        AnswerSuccession(
            itemIdx,
            resourceItemIdx,
            useStone,
            keepStats: false,
            keepBlood: false,
            _receiver.ResSuccessionItem
        );

    /// <summary>
    /// Runs the same succession as the plain request. keepState takes the random bonuses from the
    /// giver instead of the heir, and keepBlood takes over the giver's unique options and skills.
    /// </summary>
    public override void Req_SuccessionExtraItem(
        long itemIdx,
        long resourceItemIdx,
        bool useStone,
        bool keepState,
        bool keepBlood
    ) => AnswerSuccession(itemIdx, resourceItemIdx, useStone, keepState, keepBlood, _receiver.Res_SuccessionExtraItem);

    public override void Req_MakeUniqueItem(
        long itemIdx,
        long materialIdx,
        Action<List<ItemData>, List<CostData>>? callback
    ) =>
        AnswerUniqueCraft(
            itemIdx,
            materialIdx,
            (items, purse) => Park(ref Res_MakeUniqueItemCallback, callback).Res_MakeUniqueItem(items, purse)
        );

    /// <summary>
    /// The craft is the same as in Req_MakeUniqueItem, at the same price and with the unique
    /// options drawn anew; only the callback and the answer differ.
    /// </summary>
    public override void Req_ChangeUniqueItemOption(
        long itemIdx,
        long materialIdx,
        Action<List<ItemData>, List<CostData>>? callback
    ) =>
        AnswerUniqueCraft(
            itemIdx,
            materialIdx,
            (items, purse) =>
                Park(ref Res_ChangeUniqueItemOptionCallback, callback).Res_ChangeUniqueItemOption(items, purse)
        );

    /// <summary>
    /// Tries to raise the Plus level by one. The item's ExtraEnchantPoint adds to the chance, grows
    /// with failures by the points of the step and is used up by a success.
    /// </summary>
    public override void Req_EnchantPlusItem(
        long try_enchant_item_idx,
        Action<Error_Extra, List<ItemData>, List<CostData>>? callback
    ) =>
        WithItem(
            try_enchant_item_idx,
            item =>
            {
                // The step belongs to the level aimed for, not the present one. When the design
                // data has no such step, the request is refused without a charge.
                if (EnchantSteps.PlusStepTo(item, item.ExtraLevel + 1) is not { } step)
                {
                    Refuse();
                }
                else if (new Bill().Add(SmithyPrices.ForPlus(item, step)).Settle(out var stacks, out var purse))
                {
                    var record = item.DBData.Copy();
                    var roll = Rng.Range(0, DesignUnits.Whole);
                    // One roll is split into three bands. Were Whole 10000, with a SucceedProb of
                    // 3000, 500 points and a BigFailProb of 1000, rolls below 3500 would succeed,
                    // 3500 to 8999 would fail with the level kept, and 9000 upward would cost a
                    // level. Success is tested first, so it wins where the bands overlap. The
                    // level is then held at 0 or above.
                    var (result, change, points) =
                        roll < step.SucceedProb + item.ExtraEnchantPoint
                            ? (Error_Extra.SUCCESS, 1, -item.ExtraEnchantPoint)
                        : roll < DesignUnits.Whole - step.BigFailProb ? (Error_Extra.FAILED_ENCHANT, 0, step.FailPoint)
                        : (Error_Extra.FAILED_BROKEN_ENCHANT, -1, step.BigFailPoint);
                    (record.ExtraLevel, record.ExtraEnchantPoint) = (
                        (short)Math.Max(0, item.ExtraLevel + change),
                        item.ExtraEnchantPoint + points
                    );
                    // The record must already carry its new Plus level here, because AtPlus shifts
                    // the bonuses by the difference between that and the old level.
                    record.itemOptionDataList = AtPlus(record, item.OptionList, item.ExtraLevel);
                    Park(ref Res_EnchantPlusItemCallback, callback)
                        .Res_EnchantPlusItem(result, [record, .. stacks], purse);
                }
            }
        );

    public override void Req_GrowthItem(long growthItemUID, long resourceItemUID) =>
        WithItem(
            growthItemUID,
            item =>
            {
                // The food must be in the bag and the item must have a feeding price; if either is
                // missing, nothing is billed.
                if (Bag.GetItemByIdx(resourceItemUID) is not { } food || SmithyPrices.ForFeeding(item) is not { } price)
                {
                    Refuse();
                }
                else if (new Bill().Add(price).Settle(out var stacks, out var purse))
                {
                    var record = item.DBData.Copy();
                    // The experience arrives through the callback, and each growth attribute
                    // receives the full amount rather than a share of it. If the callback is not
                    // run, the record goes out with its attributes as they were.
                    Logic.Items.CheckGrowthItemAddExp(
                        food,
                        exp =>
                            record.GrowthAttributeDataList = item.GrowthAttributeDataList.ConvertAll(attribute =>
                                Fed(attribute, exp)
                            )
                    );
                    // PortionFor decides how many of the food's stack are used up, where other
                    // materials in these handlers go one at a time.
                    _receiver.Res_GrowthItem(
                        GrowthItemMessage.GROWTH_ITEM_SUCCESS,
                        [record, .. Spent(resourceItemUID, SmithyPrices.PortionFor(item)), .. stacks],
                        purse
                    );
                }
            }
        );

    public override void Req_ItemRandomOptionAllChange(long itemUID) =>
        Reroll(
            itemUID,
            (record, row, stacks, purse) =>
            {
                record.AllChangeRandomOptionCurCount++;
                // Draws as many bonuses as the item has now. Nothing is excluded, so one it
                // already had can come up again.
                var drawn = DrawOptions(row.RandOptionGroupID, record.itemOptionDataList.Count, []);
                // Fresh draws stand for Plus 0, so the level before is given as 0 and AtPlus lifts
                // them to the item's own level.
                record.itemOptionDataList = AtPlus(record, drawn, 0);
                _receiver.Res_ItemRandomOptionAllChange(
                    ItemOptionChangeMessage.OPTION_CHANGE_SUCCESS,
                    [record, .. stacks],
                    purse
                );
            }
        );

    public override void Req_ItemRandomOptionSelectChange(long itemUID, int selectOptionID) =>
        Reroll(
            itemUID,
            (record, row, stacks, purse) =>
            {
                // The bonuses that stay are kept out of the draw, so the item can't get one of
                // them twice. The chosen one is not among them and may be drawn again.
                var kept = record.itemOptionDataList.FindAll(option => option.ZParamID != selectOptionID);
                // If the group has nothing to offer, an entry with the chosen ID takes the place,
                // so there is a bonus to put back and to answer with.
                var drawn =
                    AtPlus(record, DrawOptions(row.RandOptionGroupID, 1, kept), 0).FirstOrDefault()
                    ?? new() { ZParamID = selectOptionID };
                record.SelectChangeRandomOptionCurCount++;
                // The new bonus goes into the place of the old one, so the others keep their
                // order.
                record.itemOptionDataList = record.itemOptionDataList.ConvertAll(option =>
                    option.ZParamID == selectOptionID ? drawn : option
                );
                _receiver.Res_ItemRandomOptionSelectChange(
                    ItemOptionChangeMessage.OPTION_CHANGE_SUCCESS,
                    [record, .. stacks],
                    purse,
                    drawn
                );
            }
        );

    /// <summary>
    /// Gives the used item with its stack lowered, not below 0: a stack of 1 used once is sent as
    /// 0.
    /// </summary>
    private static List<ItemData> Spent(long itemIdx, int count = 1) =>
        Held([itemIdx]).ConvertAll(item => WithStack(item, Math.Max(0, item.ItemStack - count)));

    /// <summary>
    /// Shuffles the rows of the group and takes the first ones, so no row is drawn twice. Fewer
    /// than count come back when the group is too small, and none for group 0 or a count of 0 or
    /// less. The ratio runs from 1 to Whole and marks the place within the bonus's range.
    /// </summary>
    private static List<ItemOptionData> DrawOptions(int group, int count, List<ItemOptionData> besides) =>
        [
            .. Design
                .GetAllData_ItemOption()
                .Values.Where(row =>
                    group != 0 && row.Group == group && !besides.Exists(option => option.ZParamID == row.ID)
                )
                .Shuffled()
                .Take(count)
                .Select(row => new ItemOptionData { ZParamID = row.ID, Ratio = Rng.Range(1, DesignUnits.Whole + 1) }),
        ];

    /// <summary>Random bonuses rise and fall with the Plus level, beyond the top of their ranges if need be.</summary>
    private static List<ItemOptionData> AtPlus(ItemData record, List<ItemOptionData> options, int levelBefore) =>
        options.ConvertAll(option =>
        {
            // The option is returned unchanged when its item or range is unknown, or when both
            // levels add the same. The last case spares the ratio a needless round trip through
            // the conversion below.
            if (
                Design.GetData_Item(record.ZParamID) is not { } item
                || Design.GetData_ItemOption(option.ZParamID) is not { } range
                || GainAt(record.ExtraLevel) - GainAt(levelBefore) is not (not 0 and var gain)
            )
                return option;

            var value = ItemHelper.GetRandomStatInfoList([option])[0]._value + gain;
            // Turns the shifted value back into a ratio. With a range of 10 to 30, were Whole
            // 10000, a value of 20 and a gain of 5 give 15 * 10000 / 20 = 7500, stored as 7501. A
            // value below the minimum is treated as the minimum.
            var place = Math.Max(0, value - range.ValueMin) * DesignUnits.Whole / (range.ValueMax - range.ValueMin);
            // Ratios start at 1, as in DrawOptions, so the lowest place of 0 is stored as 1.
            return option.Copy(copy => copy.Ratio = place + 1);

            int GainAt(int level) => ItemHelper._GetSumEnchantPlus_RndStatValue(item, level, range.AdaptStat);
        });

    /// <summary>Highly enchanted pieces of the finest grades take jewels on their back as well.</summary>
    private static void AddSockets(ItemData record) =>
        record.ExtraSocketCount = Design
            .GetAllData_EnchantSocket()
            .Values.Where(row =>
                Design.GetData_Item(record.ZParamID) is { } item
                && (row.ItemGrade, row.ItemMiddleCategory) == (item.Grade, item.MiddleCategory)
                && row.EnchantLevel <= record.EnchantLevel
            )
            .Sum(row => row.AddSocket);

    /// <summary>
    /// Builds the record of the promoted item. Limit breaks, unique options and unique skills start
    /// over, while random bonuses and existing growth are carried along.
    /// </summary>
    private static ItemData Promoted(Item item, Data_Item result)
    {
        var record = item.DBData.Copy();
        // Has to come first, since AddSockets and the last AtPlus call look up the item by this ID
        // and must find the new one.
        record.ZParamID = result.ID;
        record.BreakCount = 0;
        record.SubGrade = (byte)ItemHelper.RankAfterPromotion(item, result);
        AddSockets(record);
        (record.UniqueOptionDataList, record.OptionSkillDataList) = ([], []);
        // A Plus level adds more in a higher grade.
        var kept = AtPlus(item.DBData.Copy(copy => copy.ExtraLevel = 0), item.OptionList, item.ExtraLevel);
        // The kept bonuses were brought down to Plus 0 by the old item's gains, so they can be
        // joined with fresh draws and lifted together by the new item's gains. Only the missing
        // ones are drawn: with 4 allowed and 3 kept, one is added.
        var drawn = DrawOptions(result.RandOptionGroupID, result.RandOptionCount - kept.Count, kept);
        record.itemOptionDataList = AtPlus(record, [.. kept, .. drawn], 0);
        // Growth that the item already has is left alone; only an empty list gets the first
        // attribute.
        if (record.GrowthAttributeDataList is [])
            record.GrowthAttributeDataList = FirstGrowthOf(result);
        return record;
    }

    /// <summary>
    /// Gives the first design row of level 1 as the starting growth, or nothing if the item does
    /// not allow growth.
    /// </summary>
    private static List<GrowthAttributeData> FirstGrowthOf(Data_Item row) =>
        row.AddGrowthOption == 1
        && Design.GetAllData_GrowthAttributeInfo().Values.FirstOrDefault(growth => growth.Lv == 1) is { } first
            ? [new() { AttrZParamID = first.GrowthAttributeID, GrowthLevel = 1 }]
            : [];

    /// <summary>
    /// Adds experience to one attribute and climbs as many levels as it pays for. An attribute
    /// without a design row is returned unchanged.
    /// </summary>
    private static GrowthAttributeData Fed(GrowthAttributeData attribute, int exp)
    {
        if (ItemHelper.GrowthInfoOf(attribute) is not { } rung)
            return attribute;

        exp += attribute.GrowthExp;
        // NeedExp is counted anew for each level. With 280 points and needs of 100 and 150, the
        // first level leaves 180, the second leaves 30, and those 30 stay on the third. At the top
        // level there is no next row, so the loop ends and the surplus is cut off at NeedExp
        // below.
        while (exp >= rung.NeedExp && ItemHelper.GrowthInfoAt(rung.GrowthGroup, rung.Lv + 1) is { } next)
            (exp, rung) = (exp - rung.NeedExp, next);
        return new()
        {
            AttrZParamID = rung.GrowthAttributeID,
            GrowthLevel = (short)rung.Lv,
            GrowthExp = Math.Min(exp, rung.NeedExp),
        };
    }

    /// <summary>
    /// Shared by both rerolls. The answer runs only after payment and gets a copy of the record,
    /// which it may change freely before sending.
    /// </summary>
    private static void Reroll(long itemIdx, Action<ItemData, Data_Item, List<ItemData>, List<CostData>> answer) =>
        WithItem(
            itemIdx,
            item =>
            {
                if (Logic.Items.RerollRuleOf(item) is not { } rule)
                    Refuse();
                else if (new Bill().Add(SmithyPrices.ForReroll(rule)).Settle(out var stacks, out var purse))
                    answer(item.DBData.Copy(), item.Data, stacks, purse);
            }
        );

    /// <summary>
    /// Passes the giver's levels on to the heir and uses the giver up. A plan is made only if both
    /// items are held, and the pattern relies on Held returning them in the order asked for.
    /// </summary>
    private static void AnswerSuccession(
        long heirIdx,
        long giverIdx,
        bool useStone,
        bool keepStats,
        bool keepBlood,
        Action<List<ItemData>, List<CostData>> answer
    ) =>
        With(
            () =>
                Held([giverIdx, heirIdx]) is [var giver, var heir]
                    ? new SuccessionPlan(giver, heir, useStone, keepStats)
                    : null,
            plan =>
            {
                if (!new Bill().Add(SmithyPrices.ForSuccession(plan)).Settle(out var stacks, out var purse))
                    return;

                var (giver, record) = (plan.Giver, plan.Heir.DBData.Copy());
                // The heir does not lose levels by this: a plan for level 7 leaves an heir of
                // level 9 at 9. The same holds for the limit breaks below.
                record.EnchantLevel = (short)Math.Max(plan.AfterLevel, plan.Heir.EnchantLV);
                AddSockets(record);
                (record.ExtraLevel, record.BreakCount) = (
                    (short)plan.PlusLevel,
                    Math.Max(record.BreakCount, giver.DBData.BreakCount)
                );
                // The bonuses come with the Plus level of the item they are taken from, so that
                // AtPlus can shift them from that level to the heir's new one, which is set just
                // above.
                var bonuses = keepStats ? giver : plan.Heir;
                record.itemOptionDataList = AtPlus(record, bonuses.OptionList, bonuses.ExtraLevel);
                if (keepBlood)
                {
                    record.UniqueOptionDataList = giver.UniqueOptionList;
                    record.OptionSkillDataList = giver.UniqueOptionSkillList;
                    // The rank follows the heir's grade and is not copied from the giver, whose
                    // grade may differ.
                    record.SubGrade = UniqueRankOf(plan.Heir);
                }
                answer([record, .. Spent(giverIdx), .. stacks], purse);
            }
        );

    /// <summary>
    /// Grades other than these two get the plain unique rank.
    /// </summary>
    private static byte UniqueRankOf(Item item) =>
        (byte)(
            item.Data.Grade switch
            {
                ItemHelper.ImmortalGrade => ESG_Trans_Unique,
                ItemHelper.CelestialGrade => ESG_Celestial_Unique,
                _ => ESG_Unique,
            }
        );

    /// <summary>
    /// Gives an item unique options and a skill from the blood, which is used up. The bonuses and
    /// levels in the copied record are not touched.
    /// </summary>
    private static void AnswerUniqueCraft(long itemIdx, long bloodIdx, Action<List<ItemData>, List<CostData>> answer) =>
        WithItem(
            itemIdx,
            item =>
            {
                if (Bag.GetItemByIdx(bloodIdx)?.Data is not { } blood || ItemHelper.UniqueBaseOf(item) is not { } costs)
                {
                    Refuse();
                }
                else if (new Bill().Add(SmithyPrices.ForUniqueCraft(costs)).Settle(out var stacks, out var purse))
                {
                    var record = item.DBData.Copy();
                    (record.SubGrade, record.OptionSkillDataList) = (UniqueRankOf(item), [.. SkillOf(blood)]);
                    // Blood listed for armor gives three set options and leaves only their ratios
                    // to chance. For other blood the options themselves are drawn from its own
                    // group, as many as it states.
                    record.UniqueOptionDataList = Design
                        .GetAllData_ImmortalDragonBloodArmOption()
                        .Values.FirstOrDefault(row => row.ReferenceID == blood.ID)
                        is { } armor
                        ?
                        [
                            new() { ZParamID = armor.MainOption1, Ratio = Drawn(1, DesignUnits.Whole) },
                            new() { ZParamID = armor.MainOption2, Ratio = Drawn(1, DesignUnits.Whole) },
                            new() { ZParamID = armor.SubOption1, Ratio = Drawn(1, DesignUnits.Whole) },
                        ]
                        : DrawOptions(blood.UniqueOptionGroupID, blood.UniqueOptionCnt, []);
                    answer([record, .. Spent(bloodIdx), .. stacks], purse);
                }
            }
        );

    /// <summary>
    /// Yields one skill or none. Accessory blood raises a random skill of the current hero; other
    /// blood brings a skill of its own.
    /// </summary>
    private static IEnumerable<OptionSkillData> SkillOf(Data_Item blood)
    {
        // Both the accessory row and a first-type skill owned by the current hero are needed. If
        // either is missing, control falls through to the blood's own skill.
        if (
            Design.GetAllData_ImmortalDragonBloodAccOption().Values.FirstOrDefault(row => row.ReferenceID == blood.ID)
                is { } boost
            && Design
                .GetAllData_SkillLearnData()
                .Values.Where(row =>
                    (SkillLearnType)row.Type == SkillLearnType.SLT_First
                    && Design.GetData_Skill(row.SkillID)?.OwnerHero == (int)Me.CurrentHeroID
                )
                .Shuffled()
                .FirstOrDefault()
                is { } lesson
        )
        {
            yield return new()
            {
                ZParamID = lesson.SkillID,
                Level = (byte)boost.Lv,
                elememtal = (byte)boost.ElementalDamageType,
                Prop = Drawn(boost.Prob_Min, boost.Prob_Max),
                EffectValues = [Drawn(boost.OptionValueMin, boost.OptionValueMax)],
            };
            yield break;
        }

        // The immortal row is asked first, then the first row of the blood's stochastic group. If
        // neither names a skill the ID is 0, and without a skill row nothing is yielded.
        var immortal = ItemHelper.ImmortalSkillOf(blood.ID);
        var id =
            immortal?.Skill
            ?? Design
                .GetAllData_StochasticSkillGroup()
                .Values.FirstOrDefault(row => row.StochasticGroup == blood.UniqueSkillGroup)
                ?.StochasticSkillID
            ?? 0;
        if (Design.GetData_Skill(id) is not { } skill)
            yield break;

        // These two supply the ranges for skills without an immortal row, which are also given
        // level 1.
        var chance = Skill.Property.FindStochasticRow((_ID_Skill)id);
        var effect = Design.GetData_SkillEffect(skill.Effect_1_1);
        yield return new()
        {
            ZParamID = id,
            Level = (byte)(immortal?.Lv ?? 1),
            Prop = Drawn(immortal?.Prob_Min ?? chance?.ProbabilityMin, immortal?.Prob_Max ?? chance?.ProbabilityMax),
            CoolTime = skill.Cooltime,
            EffectValues =
            [
                Drawn(
                    immortal?.EffectParam1_2_Min ?? effect?.EffectParam_2,
                    immortal?.EffectParam1_2_Max ?? effect?.EffectParam_2_2
                ),
            ],
        };
    }

    /// <summary>
    /// The added 1 lets the upper bound itself be drawn. A missing bound counts as 0, so two
    /// missing bounds give 0.
    /// </summary>
    private static int Drawn(int? least, int? most) => Rng.Range(least ?? 0, (most ?? 0) + 1);
}
