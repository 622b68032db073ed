using Shared;
using static ZV.Network.GameReceiver;

namespace ZV.Network;

public sealed partial class GameSender_Internal
{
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
                if (
                    new Bill()
                        .Add(CompanionPrices.ForCostume(row.EnchantGroupID, level: 0))
                        .Settle(out var stacks, out var gold)
                )
                    Park(ref ResActiveCostumeCallback, callback)
                        .ResActiveCostume(CreateCostume(costumeZParamID), stacks, gold);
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

                // The client applies only the last answer of a batch, while the next request builds on this one.
                costume.EnchantLevel++;
                stacks.ForEach(stack => Bag.GetItemByIdx(stack.ItemIdx)?.SetCount(stack.ItemStack));
                Logic.Items.updateCurrency(gold, XRL_ACTION_COSTUME_STRENGTHENING, costume.ZParamID);
                Park(ref ResEnchantCostumeCallback, callback).ResEnchantCostume(costume.Copy(), stacks, gold);
            }
        );

    public override void ReqEquipCostume(long costmeIdx, Action<List<CostumeData>>? callback) =>
        Park(ref ResEquipCostumeCallback, callback).ResEquipCostume(WearCostume(costmeIdx, true));

    public override void ReqUnEquipCostume(long costmeIdx, Action<List<CostumeData>>? callback) =>
        Park(ref ResUnEquipCostumeCallback, callback).ResUnEquipCostume(WearCostume(costmeIdx, false));

    private static CostumeData CreateCostume(int id) =>
        new()
        {
            CostumeIdx = id,
            ZParamID = id,
            EnchantLevel = 1,
        };

    private static CostumeData? FindCostume(long costumeIdx) =>
        Me.CostumeContainer.GetHaveCostumeList().Values.FirstOrDefault(costume => costume.CostumeIdx == costumeIdx);

    /// <summary>The costume, and whatever of its kind it takes the place of.</summary>
    private static List<CostumeData> WearCostume(long costumeIdx, bool worn)
    {
        if (FindCostume(costumeIdx) is not { } costume)
            return [];

        var former = Me.CostumeContainer.GetEquippedCostumeData().FindAll(other => KindOf(other) == KindOf(costume));
        return
        [
            .. former.Where(other => other != costume).Select(other => other.Copy(copy => copy.IsEquipped = false)),
            costume.Copy(copy => copy.IsEquipped = worn),
        ];

        static int? KindOf(CostumeData costume) => Design.GetData_CostumeInfo(costume.ZParamID)?.Type;
    }
}
