/*
 * Answers the requests about mounts: listing, obtaining, enchanting, evolving, equipping and
 * loading them, and raising their essences and elements. Most methods find the mount through
 * WithRide or a design row through With, settle a Bill where there is a price, and send changed
 * copies of the records through the parked callback. Where a bill cannot be settled, these methods
 * send no response of their own.
 */
using Shared;
using static ZV.Network.GameReceiver;

namespace ZV.Network;

public sealed partial class GameSender_Internal
{
    public override void ReqRideList(Action? callback) =>
        NextFrame(() =>
            Park(ref ResGetRideListCallback, callback).ResRideList([.. OfflineAccount.Progress?.Rides ?? []])
        );

    public override void ReqActiveRide(int id, Action<List<RideData>, List<ItemData>>? callback) =>
        With(
            () => Design.GetData_RideInfo(id),
            row =>
            {
                // The response carries items but no currencies, so only the materials of the price
                // are charged and the purse is dropped.
                if (!new Bill().Add(CompanionPrices.ForRide(row).Materials).Settle(out var stacks, out _))
                    return;

                Park(ref ResActiveRideCallback, callback).ResActiveRide([CreateRide(id)], stacks);
            }
        );

    /// <summary>
    /// The level rises by one without a charge. The response still needs a currency record, so gold
    /// is sent with a change of 0.
    /// </summary>
    public override void ReqEnchantRide(long rideIdx, Action<List<RideData>, List<CostData>>? callback) =>
        WithRide(
            rideIdx,
            ride =>
                Park(ref ResEnchantRideCallback, callback)
                    .ResEnchantRide([ride.Copy(copy => copy.EnchantLevel++)], [Changed(CurrencyType.Gold, 0)])
        );

    public override void ReqEvolutionRide(
        long rideIdx,
        Action<List<RideData>, List<ItemData>, List<CostData>>? callback
    ) =>
        WithRide(
            rideIdx,
            ride =>
            {
                // Goes from the mount's row to the row it evolves into. A missing row at either
                // step ends in a refusal, before any price is worked out.
                if (
                    Design.GetData_RideInfo(Design.GetData_RideInfo(ride.ZParamID)?.EvolutionRideID ?? 0)
                    is not { } next
                )
                {
                    Refuse();
                }
                else if (new Bill().Add(CompanionPrices.ForRide(next)).Settle(out var stacks, out var gold))
                {
                    // The mount keeps its server index and becomes the next kind in place. Its
                    // enchantment starts again at 0 and its essences are those the new kind begins
                    // with, so earlier progress on both is gone.
                    var evolved = ride.Copy(copy =>
                        (copy.ZParamID, copy.EnchantLevel, copy.RideEssenceZParamIDs) = (
                            next.ID,
                            0,
                            next.StartEssenceIDs.ToList()
                        )
                    );
                    Park(ref ResEvolutionRideCallback, callback).ResEvolutionRide([evolved], stacks, gold);
                }
            }
        );

    public override void ReqGradeUpRideEssence(
        long rideIdx,
        int id,
        int count,
        Action<List<RideData>, List<ItemData>, List<CostData>>? callback
    ) =>
        WithRide(
            rideIdx,
            ride =>
            {
                Bill bill = new();
                // Each slot that holds this essence is promoted and adds its own steps to the one
                // bill: two such slots and a count of 2 are charged for up to four steps.
                var essences = ride.RideEssenceZParamIDs.ConvertAll(held =>
                    held == id ? PromoteEssence(held, count, bill) : held
                );
                // The bill is settled as a whole, so either all promotions are sent or none.
                if (bill.Settle(out var stacks, out var gold))
                    Park(ref ResGradeUpRideEssenceCallback, callback)
                        .ResGradeUpRideEssence([ride.Copy(copy => copy.RideEssenceZParamIDs = essences)], stacks, gold);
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
                // The price is for one element and is multiplied by the count, and the same count
                // is gained below. Spent and gained stacks go out in one list.
                var price = CompanionPrices.ForElement(row).Times(count);
                if (new Bill().Add(price).Settle(out var stacks, out var gold))
                    Park(ref ResGradeUpRideElementCallback, callback)
                        .ResGradeUpRideElement([.. stacks, .. Gains(ride_element_link_id, count)], gold);
            }
        );

    public override void ReqEquipRide(long try_equip_ride_idx, Action<List<RideData>>? callback) =>
        WithRide(
            try_equip_ride_idx,
            ride =>
            {
                List<RideData> changed = [ride.Copy(copy => copy.IsEquipped = true)];
                // Only one mount may be equipped, so the former one is released and unloaded. It
                // is put first, so that its release comes before the new mount in the list.
                // Equipping the same mount again releases nothing.
                if (Me.RideContainer.EquippedRideData is { } former && former != ride)
                    changed.Insert(0, former.Copy(copy => copy.IsEquipped = copy.IsLoad = false));
                Park(ref ResEquipRideCallback, callback).ResEquipRide(changed);
            }
        );

    /// <summary>
    /// A mount that is taken off is also unloaded, whereas ReqUnLoadRide leaves it equipped.
    /// </summary>
    public override void ReqUnEquipRide(long try_unequip_ride_idx, Action<List<RideData>>? callback) =>
        WithRide(
            try_unequip_ride_idx,
            ride =>
                Park(ref ResUnEquipRideCallback, callback)
                    .ResUnEquipRide([ride.Copy(copy => copy.IsEquipped = copy.IsLoad = false)])
        );

    public override void ReqLoadRide(long try_load_ride_idx, Action<List<RideData>>? callback) =>
        WithRide(
            try_load_ride_idx,
            ride => Park(ref ResLoadRideCallback, callback).ResLoadRide([ride.Copy(copy => copy.IsLoad = true)])
        );

    public override void ReqUnLoadRide(long try_unload_ride_idx, Action<List<RideData>>? callback) =>
        WithRide(
            try_unload_ride_idx,
            ride => Park(ref ResUnLoadRideCallback, callback).ResUnLoadRide([ride.Copy(copy => copy.IsLoad = false)])
        );

    private static void WithRide(long rideIdx, Action<RideData> answer) =>
        With(() => Me.RideContainer.FindRideDataByServerIdx(rideIdx), answer);

    /// <param name="order">Among the mounts that come together.</param>
    private static RideData CreateRide(int id, int order = 0) =>
        new()
        {
            Idx = (Me.RideContainer.RideInfos.Max(ride => ride.rideData?.Idx) ?? 0) + order + 1,
            ZParamID = id,
            RideEssenceZParamIDs = [.. (Design.GetData_RideInfo(id) ?? new()).StartEssenceIDs],
        };

    /// <summary>
    /// Adds the price of each step to the caller's bill and returns the essence that is reached;
    /// nothing is paid until the caller settles.
    /// </summary>
    private static int PromoteEssence(int essenceID, int steps, Bill bill)
    {
        // Stops early at an essence without a row or without a successor, and charges only the
        // steps taken. If 5 leads to 6 and 6 to 7, the last, then three steps from 5 add two
        // prices and return 7. A count of 0 or less changes nothing.
        for (; steps > 0 && Design.GetData_RideEssence(essenceID) is { PromotionEssenceID: not 0 } row; steps--)
        {
            bill.Add(CompanionPrices.ForEssence(row));
            essenceID = row.PromotionEssenceID;
        }
        return essenceID;
    }
}
