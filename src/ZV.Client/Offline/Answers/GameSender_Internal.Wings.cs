using Shared;
using static ZV.Network.GameReceiver;

namespace ZV.Network;

public sealed partial class GameSender_Internal
{
    public override void ReqUseItemEther(int zparamID, int stack, Action<ErrorResult, int, List<ItemData>>? callback) =>
        NextFrame(() =>
        {
            if (Bag.GetItemByZParam(zparamID) is not { } item || !Holds(zparamID, stack))
            {
                Park(ref ResUseEtherCallback, callback)
                    .Res_UseItem_Ether(ErrorResult.FAILED, Holdings.Of(CurrencyType.Ether), []);
                return;
            }

            Park(ref ResUseEtherCallback, callback)
                .Res_UseItem_Ether(
                    ErrorResult.SUCCESS,
                    Plus(CurrencyType.Ether, (long)item.Data.EtherValue * stack),
                    [.. Take(zparamID, stack)]
                );
        });

    public override void ReqWingList(Action? callback) =>
        NextFrame(() =>
            Park(ref ResItemListInWingCollectionCabllack, callback)
                .ResWingList(
                    OfflineProgress.WingsOf(Me) is [_, ..] held ? held
                    : OfflineAccount.Progress is { } kept ? [.. kept.Wings]
                    : [FirstBelongings.ReadyWing]
                )
        );

    // The window has added the ether to the wing's record while the button was held.
    public override void ReqEnchantWing(long wingIdx, int addEther, Action<Shared.WingData, int>? callback) =>
        WithWing(
            wingIdx,
            wing =>
            {
                if (new Bill().Add(CurrencyType.Ether, addEther).Settle(out var ether))
                    Park(ref ResEnchantWingCallback, callback).ResEnchantWing(wing, ether);
            }
        );

    public override void ReqEquipWing(long wingIdx, Action<List<Shared.WingData>>? callback) =>
        WithWing(
            wingIdx,
            wing => Park(ref ResEquipWingCallback, callback).ResEquipWing([wing.Copy(copy => copy.IsEquipped = true)])
        );

    public override void ReqUnEquipWing(long wingIdx, Action<List<Shared.WingData>>? callback) =>
        WithWing(
            wingIdx,
            wing =>
                Park(ref ResUnEquipWingCallback, callback).ResUnEquipWing([wing.Copy(copy => copy.IsEquipped = false)])
        );

    public override void ReqPromotionWing(
        long wingIdx,
        Action<Shared.WingData, List<ItemData>, List<CostData>>? callback
    ) =>
        WithWing(
            wingIdx,
            wing =>
            {
                if (
                    Design.GetData_WingPromotion(Design.GetData_WingInfo(wing.ZParamID)?.TranscendenceResultID ?? 0)
                    is not { } row
                )
                    Refuse();
                else if (new Bill().Add(CompanionPrices.ForWing(row)).Settle(out var stacks, out var gold))
                    Park(ref ResPromotionWingCallback, callback)
                        .ResPromotionWing(wing.Copy(copy => copy.ZParamID = row.TranscendenceResultID), stacks, gold);
            }
        );

    private static void WithWing(long wingIdx, Action<Shared.WingData> answer) =>
        With(() => OfflineProgress.WingsOf(Me).Find(wing => wing.WingIdx == wingIdx), answer);
}
