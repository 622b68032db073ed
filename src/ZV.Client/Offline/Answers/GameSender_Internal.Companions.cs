/*
 * Answers requests to list, unlock, upgrade and equip costumes, mounts and fairies. An owned one
 * is looked up by its index, costs are gathered in a Bill, and success is answered only if the
 * bill settles, since Settle sends the refusal itself. Costume changes and the equip and load
 * flags of mounts are set on the held object, whereas mount upgrades and all fairy changes are
 * made on a copy that goes into the answer.
 */
using Shared;
using static ZV.Network.GameReceiver;

namespace ZV.Network;

// Wings, costumes, mounts and fairies.
public sealed partial class GameSender_Internal
{
    private static RideContainer Rides => Me.RideContainer;

    private static FairyContainer Fairies => Me.FairyContainer;

    /// <summary>
    /// A hero without saved progress gets an empty list; otherwise the spread makes a new list, so
    /// the saved one is not handed out.
    /// </summary>
    public override void ReqGetCostumeList(Action? callback) =>
        Park(ref ResGetCostumeListCallback, callback).ResGetCostumeList([.. OfflineAccount.Progress?.Costumes ?? []]);

    public override void ReqActiveCostume(
        int costumeZParamID,
        Action<CostumeData, List<ItemData>, List<CostData>>? callback
    ) =>
        With(
            () => Design.GetData_CostumeInfo(costumeZParamID),
            row =>
            {
                // Unlocking pays the step of level 0 and gives level 1, so the first enchant pays
                // the step of level 1.
                if (
                    new Bill()
                        .Add(CompanionPrices.ForCostume(row.EnchantGroupID, level: 0))
                        .Settle(out var stacks, out var gold)
                )
                    Park(ref ResActiveCostumeCallback, callback)
                        .ResActiveCostume(
                            new()
                            {
                                CostumeIdx = costumeZParamID,
                                ZParamID = costumeZParamID,
                                EnchantLevel = 1,
                            },
                            stacks,
                            gold
                        );
            }
        );

    public override void ReqEnchantCostume(
        long costmeIdx,
        Action<CostumeData, List<ItemData>, List<CostData>>? callback
    ) =>
        With(
            () => FindCostume(costmeIdx),
            costume =>
            {
                // Steps are counted from 0, so a costume's level is also the index of its next
                // step. With 10 steps, level 9 can still pay for step 9 and become 10, and level
                // 10 is refused.
                if (
                    Design.GetData_CostumeInfo(costume.ZParamID) is not { } row
                    || costume.EnchantLevel >= CompanionPrices.CostumeSteps(row.EnchantGroupID).Count
                )
                {
                    Refuse();
                    return;
                }
                var price = CompanionPrices.ForCostume(row.EnchantGroupID, costume.EnchantLevel);
                if (!new Bill().Add(price).Settle(out var stacks, out var gold))
                    return;

                // The held costume itself is raised, so this must come after the payment; before
                // it, a refused request would still leave the higher level.
                costume.EnchantLevel++;
                Park(ref ResEnchantCostumeCallback, callback).ResEnchantCostume(costume, stacks, gold);
            }
        );

    public override void ReqEquipCostume(long costmeIdx, Action<List<CostumeData>>? callback) =>
        Park(ref ResEquipCostumeCallback, callback).ResEquipCostume(WearCostume(costmeIdx, true));

    public override void ReqUnEquipCostume(long costmeIdx, Action<List<CostumeData>>? callback) =>
        Park(ref ResUnEquipCostumeCallback, callback).ResUnEquipCostume(WearCostume(costmeIdx, false));

    public override void ReqRideList(Action? callback) =>
        NextFrame(() =>
            Park(ref ResGetRideListCallback, callback).ResRideList([.. OfflineAccount.Progress?.Rides ?? []])
        );

    public override void ReqActiveRide(int id, Action<List<RideData>, List<ItemData>>? callback) =>
        With(
            () => Design.GetData_RideInfo(id),
            row =>
            {
                // Unlocking a mount takes only the materials of its price; the money part is not
                // charged.
                if (!new Bill().Add(0, CompanionPrices.ForMount(row).Materials).Settle(out var stacks, out _))
                    return;

                // A new mount gets the highest held index plus one: with 1 and 4 held, it becomes
                // 5. Mounts not owned have no data and count as null, so the very first gets 1.
                var highest = Rides.RideInfos.Max(ride => ride.rideData?.Idx) ?? 0;
                Park(ref ResActiveRideCallback, callback)
                    .ResActiveRide(
                        [
                            new()
                            {
                                Idx = highest + 1,
                                ZParamID = id,
                                RideEssenceZParamIDs = FirstEssences(row),
                            },
                        ],
                        stacks
                    );
            }
        );

    /// <summary>
    /// Enchanting a mount is free here. The zero change of gold fills the cost list with the
    /// unchanged amount.
    /// </summary>
    public override void ReqEnchantRide(long rideIdx, Action<List<RideData>, List<CostData>>? callback) =>
        WithRide(
            rideIdx,
            ride =>
                Park(ref ResEnchantRideCallback, callback)
                    .ResEnchantRide([CopyOf(ride, copy => copy.EnchantLevel++)], [Changed(CurrencyType.Gold, 0)])
        );

    public override void ReqEvolutionRide(
        long ride_idx,
        Action<List<RideData>, List<ItemData>, List<CostData>>? callback
    ) =>
        WithRide(
            ride_idx,
            ride =>
            {
                // An unknown mount falls back to evolution ID 0, and an ID without a design row is
                // refused, so one test covers both a missing mount and the end of its line.
                if (
                    Design.GetData_RideInfo(Design.GetData_RideInfo(ride.ZParamID)?.EvolutionRideID ?? 0)
                    is not { } next
                )
                    Refuse();
                else if (new Bill().Add(CompanionPrices.ForMount(next)).Settle(out var stacks, out var gold))
                {
                    // The evolved mount keeps its index and its equip and load flags, but starts
                    // at level 0 with the first essences of the new design; those of the old one
                    // are not carried over.
                    var evolved = CopyOf(
                        ride,
                        copy =>
                            (copy.ZParamID, copy.EnchantLevel, copy.RideEssenceZParamIDs) = (
                                next.ID,
                                0,
                                FirstEssences(next)
                            )
                    );
                    Park(ref ResEvolutionRideCallback, callback).ResEvolutionRide([evolved], stacks, gold);
                }
            }
        );

    public override void ReqGradeUpRideEssence(
        long ride_idx,
        int id,
        int count,
        Action<List<RideData>, List<ItemData>, List<CostData>>? callback
    ) =>
        WithRide(
            ride_idx,
            ride =>
            {
                Bill bill = new();
                // Each slot holding this essence is promoted and adds its own cost to the shared
                // bill, so two equal slots pay twice. ConvertAll builds a new list, which leaves
                // the mount unchanged if the bill is refused.
                var essences = ride.RideEssenceZParamIDs.ConvertAll(held =>
                    held == id ? PromoteEssence(held, count, bill) : held
                );
                if (bill.Settle(out var stacks, out var gold))
                    Park(ref ResGradeUpRideEssenceCallback, callback)
                        .ResGradeUpRideEssence(
                            [CopyOf(ride, copy => copy.RideEssenceZParamIDs = essences)],
                            stacks,
                            gold
                        );
            }
        );

    public override void ReqGradeUpRideElement(
        int ride_element_link_id,
        int count,
        Action<List<ItemData>, List<CostData>>? callback
    ) =>
        With(
            () => Logic.Ride.GetData_RideElementByElementID(ride_element_link_id),
            row =>
            {
                // The price is for one element and is multiplied by the count, which is also the
                // number of items given.
                var price = CompanionPrices.ForElement(row).Times(count);
                if (new Bill().Add(price).Settle(out var stacks, out var gold))
                    Park(ref ResGradeUpRideElementCallback, callback)
                        .ResGradeUpRideElement([.. stacks, NewItem(ride_element_link_id, count)], gold);
            }
        );

    public override void ReqEquipRide(long try_equip_ride_idx, Action<List<RideData>>? callback) =>
        WithRide(
            try_equip_ride_idx,
            ride =>
            {
                List<RideData> changed = [ride];
                // At most one other mount is put away, and it loses its load flag as well. It is
                // placed ahead of the new one in the answer; equipping the mount already in use
                // lists it just once.
                if (Rides.EquippedRideData is { } former && former != ride)
                {
                    former.IsEquipped = former.IsLoad = false;
                    changed.Insert(0, former);
                }
                ride.IsEquipped = true;
                Park(ref ResEquipRideCallback, callback).ResEquipRide(changed);
            }
        );

    public override void ReqUnEquipRide(long try_unequip_ride_idx, Action<List<RideData>>? callback) =>
        WithRide(
            try_unequip_ride_idx,
            ride =>
            {
                ride.IsEquipped = false;
                Park(ref ResUnEquipRideCallback, callback).ResUnEquipRide([ride]);
            }
        );

    public override void ReqLoadRide(long try_load_ride_idx, Action<List<RideData>>? callback) =>
        WithRide(
            try_load_ride_idx,
            ride =>
            {
                // Only the load flag changes here; the mount need not be equipped.
                ride.IsLoad = true;
                Park(ref ResLoadRideCallback, callback).ResLoadRide([ride]);
            }
        );

    public override void ReqUnLoadRide(long try_unload_ride_idx, Action<List<RideData>>? callback) =>
        WithRide(
            try_unload_ride_idx,
            ride =>
            {
                ride.IsLoad = false;
                Park(ref ResUnLoadRideCallback, callback).ResUnLoadRide([ride]);
            }
        );

    public override void ReqGetFairyList(Action<List<FairyData>>? callback) =>
        NextFrame(() =>
            Park(ref ResGetFairyListCallback, callback).ResGetFairyList([.. OfflineAccount.Progress?.Fairies ?? []])
        );

    public override void ReqActiveFairy(
        int fairyZParamID,
        Action<FairyData, List<ItemData>, List<CostData>>? callback
    ) =>
        With(
            () => Fairies.FairyInfos.Find(fairy => fairy.ZParamData.ID == fairyZParamID),
            fairy =>
            {
                // Works as for mounts: fairies not owned have no data and count as null, so the
                // first gets index 1 and later ones the highest plus one.
                var highest = Fairies.FairyInfos.Max(other => other.DBData?.FairyIdx) ?? 0;
                if (new Bill().Add(fairy.ObtainingPrice).Settle(out var stacks, out var gold))
                    Park(ref ResActiveFairyCallback, callback)
                        .ResActiveFairy(
                            new()
                            {
                                FairyIdx = highest + 1,
                                ZParamID = fairyZParamID,
                                EnchantLevel = 1,
                                grade = 1,
                            },
                            stacks,
                            gold
                        );
            }
        );

    public override void ReqEquipFairy(long fairyIdx, Action<List<FairyData>>? callback) =>
        WithFairy(
            fairyIdx,
            fairy =>
            {
                // The new fairy comes first and the former one after it, each as a copy. The
                // former is added only if it is a different fairy, so that no fairy appears twice
                // with opposite flags.
                List<FairyData> changed = [CopyOf(fairy, copy => copy.IsEquipped = true)];
                if (Fairies.EquippedFairyInfo is { } former && former != fairy)
                    changed.Add(CopyOf(former, copy => copy.IsEquipped = false));
                Park(ref ResEquipFairyCallback, callback).ResEquipFairy(changed);
            }
        );

    public override void ReqUnEquipFairy(long fairyIdx, Action<List<FairyData>>? callback) =>
        WithFairy(
            fairyIdx,
            fairy =>
                Park(ref ResUnEquipFairyCallback, callback)
                    .ResUnEquipFairy([CopyOf(fairy, copy => copy.IsEquipped = false)])
        );

    public override void ReqFeedFairy(
        long fairyIdx,
        List<FairyFeedItemData> fairyFeedItemDatas,
        Action<List<FairyData>, List<ItemData>>? callback
    ) =>
        WithFairy(
            fairyIdx,
            fairy =>
            {
                // Energy is summed as a long, so that large feeds cannot overflow before the cap
                // is applied.
                var (bill, energy) = (new Bill(), (long)fairy.DBData!.energy);
                List<ItemData> gear = [];
                foreach (var feed in fairyFeedItemDatas)
                {
                    // A feed whose item is no longer in the bag gives no energy and costs nothing,
                    // and the others still count.
                    if (Bag.GetItemByIdx(feed.ItemIdx) is not { } item)
                        continue;

                    energy += (long)feed.stack * item.Data.FeedValue;
                    // Gear is taken from the very piece named. Other items go on the bill by kind,
                    // which adds up repeated feeds and takes from the stacks in bag order,
                    // whichever stack was named.
                    if (item.IsEquipment)
                        gear.Add(WithStack(item, Math.Max(0, item.ItemStack - feed.stack)));
                    else
                        bill.Add(0, (item.ZParamID, feed.stack));
                }
                // Energy stops at the maximum: 100 held plus 3 items worth 50 each is 250, and a
                // maximum of 200 leaves 200. The items are used up in full all the same. Nothing
                // is answered for the gear either if the bill is refused.
                if (bill.Settle(out var stacks, out _))
                    Park(ref ResFeedFairyCallback, callback)
                        .ResFeedFairy(
                            [CopyOf(fairy, copy => copy.energy = (int)Math.Min(energy, fairy.ZParamData.MaxEnergy))],
                            [.. gear, .. stacks]
                        );
            }
        );

    public override void ReqEnchantFairy(
        long fairyIdx,
        int count,
        Action<FairyData, List<ItemData>, List<CostData>>? callback
    ) =>
        WithFairy(
            fairyIdx,
            fairy =>
            {
                // The pattern does not match null, so a refused payment sends no answer. Buying 2
                // levels at level 3 gives level 5.
                if (PayLevels(fairy, count) is var (stacks, gold))
                    Park(ref ResEnchantFairyCallback, callback)
                        .ResEnchantFairy(CopyOf(fairy, copy => copy.EnchantLevel += (short)count), stacks, gold);
            }
        );

    public override void ReqEvolutionFairy(
        long fairyIdx,
        Action<FairyData, List<ItemData>, List<CostData>>? callback
    ) =>
        WithFairy(
            fairyIdx,
            fairy =>
            {
                // Evolving is priced as one more level, but instead of rising the level returns to
                // 1 and the grade goes up by one: grade 2 becomes grade 3.
                if (PayLevels(fairy, 1) is var (stacks, gold))
                    Park(ref ResEvolutionFairyCallback, callback)
                        .ResEvolutionFairy(
                            CopyOf(fairy, copy => (copy.EnchantLevel, copy.grade) = (1, (byte)(copy.grade + 1))),
                            stacks,
                            gold
                        );
            }
        );

    private static CostumeData? FindCostume(long costumeIdx) =>
        ZParam.FindData(Me.CostumeContainer.GetHaveCostumeList(), costume => costume.CostumeIdx == costumeIdx);

    /// <summary>
    /// Sets the flag on the named costume alone and returns it as the only change; an index that is
    /// not held gives an empty list.
    /// </summary>
    private static List<CostumeData> WearCostume(long costumeIdx, bool worn)
    {
        if (FindCostume(costumeIdx) is not { } costume)
            return [];

        costume.IsEquipped = worn;
        return [costume];
    }

    private static void WithRide(long rideIdx, Action<RideData> answer) =>
        With(() => Rides.FindRideDataByServerIdx(rideIdx), answer);

    private static void WithFairy(long fairyIdx, Action<FairyInfo> answer) =>
        With(() => Fairies.FindFairyInfoByServerIdx(fairyIdx), answer);

    /// <summary>
    /// The essence list is copied too, so changing the copy's list cannot reach the held mount. A
    /// field added to RideData must be added here, or upgrades would send it with its default
    /// value.
    /// </summary>
    private static RideData CopyOf(RideData ride, Action<RideData> change)
    {
        RideData copy = new()
        {
            Idx = ride.Idx,
            ZParamID = ride.ZParamID,
            EnchantLevel = ride.EnchantLevel,
            RideEssenceZParamIDs = [.. ride.RideEssenceZParamIDs],
            IsEquipped = ride.IsEquipped,
            IsLoad = ride.IsLoad,
        };
        change(copy);
        return copy;
    }

    /// <summary>
    /// The fairy must be owned, since one without DBData has nothing to copy. As with mounts, a
    /// field left out here is lost from the answer.
    /// </summary>
    private static FairyData CopyOf(FairyInfo fairy, Action<FairyData> change)
    {
        var held = fairy.DBData!;
        FairyData copy = new()
        {
            FairyIdx = held.FairyIdx,
            ZParamID = held.ZParamID,
            IsEquipped = held.IsEquipped,
            energy = held.energy,
            EnchantLevel = held.EnchantLevel,
            grade = held.grade,
        };
        change(copy);
        return copy;
    }

    private static List<int> FirstEssences(Data_RideInfo row) =>
        [row.StartEssenceID1, row.StartEssenceID2, row.StartEssenceID3];

    /// <summary>
    /// Follows the chain of promotions, billing each step, and returns the essence reached. It
    /// stops early where the chain ends: 3 steps with two promotions left bills two and returns the
    /// last essence. With 0 steps the essence stays the same and nothing is billed.
    /// </summary>
    private static int PromoteEssence(int essenceID, int steps, Bill bill)
    {
        for (; steps > 0 && Design.GetData_RideEssence(essenceID) is { PromotionEssenceID: not 0 } row; steps--)
        {
            bill.Add(CompanionPrices.ForEssence(row));
            essenceID = row.PromotionEssenceID;
        }
        return essenceID;
    }

    /// <summary>What is left after paying for the fairy's next levels; null when the request has been refused.</summary>
    private static (List<ItemData> Stacks, List<CostData> Gold)? PayLevels(FairyInfo fairy, int count)
    {
        // Levels are bought all together or not at all: asking for 5 with 2 left is refused rather
        // than cut to 2.
        if (fairy.NextUpgradeLevelInfos(count).Count < count)
        {
            Refuse();
            return null;
        }

        // Settle has already sent the refusal when it fails, so callers need only skip their
        // answer on null.
        return new Bill().Add(fairy.PriceOfNext(count)).Settle(out var stacks, out var gold) ? (stacks, gold) : null;
    }
}
