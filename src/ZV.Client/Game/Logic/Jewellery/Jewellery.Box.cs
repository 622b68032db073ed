using Shared;
using ZV.UI;
using static Shared.JewelleryBoxMessage;

namespace ZV.Logic;

// Jewels in the box give the hero their stats, scaled by the sum of their levels.
public static partial class Jewellery
{
    private const int Percent = 100;

    /// <summary>The tier that the boxed jewels' levels have reached.</summary>
    public static Data_JewelleryBox_Bonus? BoxBonus
    {
        get
        {
            var levels = Bag.JewelleryBoxSlotDatas.Sum(slot => slot.jewelleryItemData.EnchantLevel);
            return Design
                .GetAllData_JewelleryBox_Bonus()
                .Values.FirstOrDefault(row => row.EnchantSum_Min <= levels && levels <= row.EnchantSum_Max);
        }
    }

    public static void ReqJewelleryBox(Action? callback)
    {
        SetJewelleryBoxEquipData([]);
        Bag.JewelleryBoxEquipCount = Constant(_ID_ShareConstant.JEWELLERY_BOX_DEFAULT_OPEN_SLOT);
        Server.ReqJewelleryBoxData(
            (slots, size) =>
            {
                SetJewelleryBoxEquipData(slots);
                Bag.JewelleryBoxEquipCount = size;
                callback?.Invoke();
            }
        );
    }

    public static void SetJewelleryBoxEquipData(List<JewellerySlotData> jewellerySlotDatas) =>
        Bag.JewelleryBoxSlotDatas = jewellerySlotDatas;

    /// <summary>
    /// The caller stores the new slots, between taking the box's stats off and putting them on again.
    /// </summary>
    public static void ReqJewelleryInsertBox(long jewelIdx, byte page, Action<List<JewellerySlotData>>? callback) =>
        Server.ReqJewelleryInsertBox(
            jewelIdx,
            page,
            Prompts.Awaiting<JewelleryBoxMessage, List<ItemData>, List<JewellerySlotData>>(
                (result, items, slots) => ReceiveBoxChange(result, items, slots, callback)
            )
        );

    /// <inheritdoc cref="ReqJewelleryInsertBox"/>
    public static void ReqJewelleryExtractBox(long jewelIdx, Action<List<JewellerySlotData>>? callback) =>
        Server.ReqJewelleryExtractBox(
            jewelIdx,
            Prompts.Awaiting<JewelleryBoxMessage, List<ItemData>, List<JewellerySlotData>>(
                (result, items, slots) => ReceiveBoxChange(result, items, slots, callback)
            )
        );

    public static void ReqJewelleryBoxSizeUp(int jewelleryBoxPlusSize, Action? callback) =>
        Server.ReqJewelleryBoxSizeUp(
            jewelleryBoxPlusSize,
            Prompts.Awaiting<JewelleryBoxMessage, int, List<CostData>>(
                (result, size, costs) =>
                {
                    if (result == SLOT_ADD_NOT_FAILED)
                        Prompts.Notice(T_SYSTEM_MESSAGE_JEWELLERY_UNABLE_USE_14);
                    if (result != JEWELLERY_BOX_SUCCESS)
                        return;

                    Apply(null, costs, XRL_ACTION_JEWEL_OPEN);
                    Bag.JewelleryBoxEquipCount = size;
                    callback?.Invoke();
                }
            )
        );

    /// <param name="increase">Adds the box's stats, or takes them off.</param>
    /// <param name="curCorrectionValue">Their scale in ten-thousandths, used rounded to whole percent.</param>
    public static void ChangeStat(bool increase, int curCorrectionValue)
    {
        var percent = (long)MathF.Round(curCorrectionValue * Constants.DIVIDE_VALUE_HUNDRED);
        var lines = Bag
            .JewelleryBoxSlotDatas.SelectMany(slot =>
                ItemHelper.GetJewelStatInfoList(slot.jewelleryItemData.ZParamID, slot.jewelleryItemData.EnchantLevel)
            )
            .GroupBy(line => line._type, line => line._value)
            .Select(stat => new ItemStatInfo(stat.Key, (int)(percent * stat.Sum() / Percent)))
            .ToList();
        MainHero.Change(lines, increase);
        if (lines.Count > 0)
            MainHero.Recalculate();
        MainHero.Redraw();
    }

    public static int GetBoxCorrectionValue() => BoxBonus?.CorrectionValue ?? 0;

    public static void ApplyStatAfterMapLoading() => ChangeStat(increase: true, GetBoxCorrectionValue());

    private static void ReceiveBoxChange(
        JewelleryBoxMessage result,
        List<ItemData> items,
        List<JewellerySlotData> slots,
        Action<List<JewellerySlotData>>? callback
    )
    {
        if (BoxRefusalText(result) is { } refusal)
            Prompts.Notice(refusal);
        if (result != JEWELLERY_BOX_SUCCESS)
            return;

        Apply(items, null, XRL_ACTION_NONE);
        callback?.Invoke(slots);
    }

    private static _ID_TextTable? BoxRefusalText(JewelleryBoxMessage result) =>
        result switch
        {
            JEWELLERY_BOX_FAILED => T_MB_MESSAGE_JEWELLERY_FULLINVENTORY,
            NOT_DISCARD_SOCKET_TYPE_FAILED => T_SYSTEM_MESSAGE_JEWELLERY_UNABLE_USE_11,
            STORAGE_SHORTAGE_FAILED => T_SYSTEM_MESSAGE_JEWELLERY_UNABLE_USE_12,
            SLOT_EQUIP_JEWELLERY_FAILED => T_SYSTEM_MESSAGE_JEWELLERY_UNABLE_USE_13,
            JEWELLERY_NOT_INFO_FAILED => T_SYSTEM_MESSAGE_JEWELLERY_UNABLE_USE_15,
            _ => null,
        };
}
