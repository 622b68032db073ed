using Shared;
using ZV.UI;

namespace ZV.Logic;

// Each material is one step, which succeeds, fails or breaks the jewel. The growth row of level L is the step up to L.
public static partial class Jewellery
{
    private static WigJewelleryEnchant? EnchantPanel =>
        WorldScreen.IfOpen(WinID.Jewellery) is not null ? WorldScreen.Widget<WigJewelleryEnchant>() : null;

    public static int GetMaxJewelEnchantLv() => Design.GetAllData_JewelleryGrowth().Count - 1;

    public static int GetStartEnchantLvWithBigFailProb() =>
        Design.GetAllData_JewelleryGrowth().Values.FirstOrDefault(row => row.BigFailProb > 0)?.EnchantLevel - 1
        ?? GetMaxJewelEnchantLv();

    public static int GetMaxEnchantMaterialCount() => Constant(_ID_ShareConstant.JEWELLERY_ENCHANT_MATERIAL_MAX);

    public static int GetEnchantUncorrLv() => Constant(_ID_ShareConstant.JEWELLERY_ENCHANT_UNCORRECTED_LEVEL);

    public static int GetEnchantLvForShowingOff() =>
        Constant(_ID_ShareConstant.JEWELLERY_ENCHANT_SUCCESS_MESSAGE_LEVEL);

    public static bool HasBigFailProb(int level) => level >= GetStartEnchantLvWithBigFailProb();

    public static bool IsEnchantable(Item? item) =>
        item is { IsJewel: true } && item.EnchantLV < GetMaxJewelEnchantLv() && !IsBroken(item);

    public static bool IsEnchantable(ItemData itemData) => IsEnchantable(Bag.GetItemByIdx(itemData.ItemIdx));

    public static bool IsEnchantMaterial(Item targetItem, Item materialItem) =>
        Design
            .GetAllData_Jewellery_EnchantMaterial()
            .Values.Any(row =>
                row.Jewellery_SubCategory01 == targetItem.Data.SubCategory
                && row.Jewellery_SubCategory02 == materialItem.Data.SubCategory
            );

    public static bool IsBroken(Item? item) => item is { IsJewel: true, BreakLimitCount: 1 };

    public static bool IsFailPrevent(Item? item) => item?.SubCategory == IC_Sub_jewellery_FailPrevent;

    public static bool IsFailPreventUsable(Item? item, int targetEnchantLv) =>
        IsFailPrevent(item) && item?.ZParamID == ProtectionFor(targetEnchantLv);

    public static bool IsFailPreventUsable(int targetEnchantLv) => ProtectionFor(targetEnchantLv) > 0;

    public static bool IsConfirmedEnchantFailPreventUsable(Item targetItme, int enchantLv) =>
        targetItme.ZParamID == JewelEnchantRules.RecipeFor(enchantLv)?.AbradantCategory;

    public static Item? GetSocketOwner(Item item) =>
        Bag.haveAllItemList.Find(owner =>
            owner.IsEquipment && owner.FilledSockets.Any(link => link.ItemIdx == item.Idx)
        );

    public static void SetEnchantSocketInfo(Item item) => EnchantPanel?.SetSocketInfo(item);

    public static void SetEnchantTargetSocketInfo(Item item) => EnchantPanel?.InsertJewel(item.Idx);

    public static void ClearEnchantSocketInfo() => EnchantPanel?.Clear();

    /// <summary>Each pair of the list is a material and the correction item beside it, or 0.</summary>
    public static void ReqEnchantJewel(
        long enchantJewelIdx,
        long stuffJewelIdx,
        long corrJewelIdx,
        long ownerIdx,
        List<LongPair> stuffJewelList,
        Action? callback
    )
    {
        if (MyHero is null)
            return;

        var targetIdx = GetMinStackIdx(enchantJewelIdx);
        stuffJewelList.ForEach(step =>
            (step.First, step.Second) = (GetMinStackIdx(step.First), GetMinStackIdx(step.Second))
        );
        var before = MainHero.Power;
        Server.ReqEnchantJewel(
            targetIdx,
            stuffJewelList,
            Prompts.Awaiting<List<byte>, List<ItemData>, List<CostData>>(
                (results, items, costs) =>
                {
                    if (!_CatchEnchantError(results))
                    {
                        foreach (
                            var spent in stuffJewelList
                                .SelectMany(step => new[] { step.First, step.Second })
                                .Where(idx => idx > 0)
                        )
                            XRLLog.Item(Bag.GetItemByIdx(spent), XRL_ACTION_JEWEL_ENCHANT, -1);
                        var outcome = _GetEnchatData(
                            results,
                            items,
                            targetIdx,
                            stuffJewelIdx,
                            corrJewelIdx,
                            stuffJewelList
                        );
                        ChangeJewelsOf(ownerIdx, items, costs, XRL_ACTION_JEWEL_ENCHANT);
                        Window?.OnReceiveEnchantJewel(results, outcome, before);
                    }
                    callback?.Invoke();
                }
            )
        );
    }

    public static void ReqConfirmedEnchantJewel(
        long jewelIdx,
        List<long> stuffJewelIdx,
        List<long> corrJewelIdx,
        Action? callback
    ) =>
        Server.ReqConfirmedEnchantJewel(
            jewelIdx,
            stuffJewelIdx,
            corrJewelIdx,
            Prompts.Awaiting<Error_Jewel, List<ItemData>, List<CostData>>(
                (result, items, costs) =>
                {
                    if (result == Error_Jewel.SUCCESS)
                    {
                        var owner = Bag.GetItemByIdx(jewelIdx) is { } jewel ? GetSocketOwner(jewel) : null;
                        ChangeJewelsOf(owner?.Idx ?? Constants.INVALID_ITEM_IDX, items, costs, XRL_ACTION_JEWEL_OPEN);
                        callback?.Invoke();
                    }
                    else if (result == Error_Jewel.FAILED_ITEM_STORAGE_SHORTAGE)
                    {
                        ShowJewelBoxFull();
                    }
                    else
                    {
                        Prompts.Notice(
                            result == Error_Jewel.FAILED_NOT_ENOUGH_STUFF
                                ? T_WINDOW_DESC_JEWELLERY_CONFIRMED_ENCHANT_ERROR_02
                                : T_WINDOW_DESC_JEWELLERY_CONFIRMED_ENCHANT_ERROR_01
                        );
                    }
                }
            )
        );

    /// <summary>What the enchant panel shows; built while the bag still holds the old state.</summary>
    internal static WigJewelleryEnchant.JewelEnchatData _GetEnchatData(
        List<byte> results,
        List<ItemData> updated,
        long targetIdx,
        long stuffIdx,
        long corrIdx,
        List<LongPair> steps
    )
    {
        var target = Bag.GetItemByIdx(targetIdx);
        var successes = results.Count(result => result == (byte)Error_Jewel.SUCCESS);
        var isBroken = results.Contains((byte)Error_Jewel.FAILED_BROKEN_ENCHANT_JEWEL);
        var level = target?.EnchantLV ?? 0;
        var material = updated.FindLast(record => record.ItemIdx == stuffIdx);
        var correction =
            corrIdx == targetIdx || corrIdx == stuffIdx ? null : updated.FindLast(record => record.ItemIdx == corrIdx);
        return new()
        {
            IsBroken = isBroken,
            successCount = successes,
            EnchantLvBefore = level,
            EnchantLvAfter = level + successes,
            ResultItemData = updated.Find(IsOutcome) ?? OutcomeFromBag(),
            TargetItemData = updated.FindLast(record => record.ItemIdx == targetIdx),
            LeftItemData = material,
            LeftSubCategory = SubCategoryOf(material),
            RightItemData = correction,
            RightSubCategory = SubCategoryOf(correction),
        };

        bool IsOutcome(ItemData record) =>
            record.ZParamID == target?.ZParamID
            && (record.BreakCount == 1) == isBroken
            && record.EnchantLevel == level + successes;

        // The answer leaves out a stack whose count came out unchanged.
        ItemData? OutcomeFromBag()
        {
            var source =
                successes == 0
                    ? target
                    : steps
                        .Select(step => Bag.GetItemByIdx(step.First))
                        .FirstOrDefault(item => item is not null && IsOutcome(item.DBData));
            if (source is null)
            {
                Logger.error("강화결과 데이터 세팅 실패!!! - _GetEnchatData()");
                return null;
            }
            source.copyTo(out var copy);
            return copy.DBData;
        }

        static ItemSubCategory SubCategoryOf(ItemData? record) =>
            record is null ? IC_Sub_None : Bag.GetItemByIdx(record.ItemIdx)?.SubCategory ?? IC_Sub_None;
    }

    private static bool _CatchEnchantError(List<byte> results)
    {
        var error = results
            .ConvertAll(result => (Error_Jewel)result)
            .Find(result =>
                result
                    is not (
                        Error_Jewel.SUCCESS
                        or Error_Jewel.FAILED_ENCHANT_JEWEL
                        or Error_Jewel.FAILED_BROKEN_ENCHANT_JEWEL
                    )
            );
        if (error == Error_Jewel.FAILED_ITEM_STORAGE_SHORTAGE)
            ShowJewelBoxFull();
        return !CheckAnswer(error);
    }

    private static void ShowJewelBoxFull() =>
        Prompts.Notice(T_MB_MESSAGE_JEWELLERY_SHORTAGE_BAG_FULL_TITLE, T_MB_MESSAGE_JEWELLERY_FULLINVENTORY);

    private static int ProtectionFor(int level) => Design.GetData_JewelleryGrowth(level + 1)?.FailPreventItemID ?? 0;
}
