/*
 * Sends growth and re-roll requests, handles their answers, and predicts how far fed experience
 * will carry an attribute. The Req methods begin a wait, and the answers end it before they look
 * at the message, so a refusal releases the player too. A success with items goes through
 * ApplyGrowth, after which the growth window gets the new record of the item it is showing.
 * LadderOf supplies the level rows for both the prediction and the check for the top level.
 */
using Shared;
using ZV.UI;
using static Shared.GrowthItemMessage;
using static Shared.ItemOptionChangeMessage;

namespace ZV.Logic;

// Growth attributes, and re-rolling random options.
public static partial class Items
{
    /// <summary>
    /// Reported for an attribute at its top, and the factor that turns a fraction of a level into a
    /// percent.
    /// </summary>
    private const float FullPercent = Constants.DIVIDE_VALUE_HUNDRED_INT;

    private static WinEquipGrowth? GrowthWindow => WorldScreen.Window<WinEquipGrowth>();

    public static void Req_GrowthItem(long targetUID, long rscUID)
    {
        Prompts.BeginWait();
        Server.Req_GrowthItem(targetUID, rscUID);
    }

    public static void Res_GrowthItem(GrowthItemMessage message, List<ItemData>? itemDatas, List<CostData> costDatas)
    {
        Prompts.EndWait();
        if (message != GROWTH_ITEM_SUCCESS)
        {
            // Every message has a text here, as unlisted ones fall back to the unknown error, so a
            // growth refusal is never silent.
            Prompts.Notice(T_COMMON_EQUIPMENT_GROWTH, RefusalText(message));
        }
        else if (itemDatas is [_, ..])
        {
            // Reached only with at least one item. A success with a null or empty list changes
            // nothing, costs included.
            ApplyGrowth(itemDatas, costDatas, XRL_ACTION_GROWTH_ATTRIBUTE_ENCHANTMENT);
            // The window is told only if the item it targets now is among the updated records.
            // With no target the comparison with null finds nothing.
            if (
                GrowthWindow is { } window
                && itemDatas.Find(record => record.ItemIdx == window.GrowthTargetItem?.Idx) is { } target
            )
                window.OnEnchantReceiveResult(target);
        }
    }

    public static void Req_ItemRandomOptionAllChange(long itemUID)
    {
        Prompts.BeginWait();
        Server.Req_ItemRandomOptionAllChange(itemUID);
    }

    /// <summary>
    /// Passes null for the changed option, since a full re-roll has no single one to point out.
    /// </summary>
    public static void Res_ItemRandomOptionAllChange(
        ItemOptionChangeMessage message,
        List<ItemData>? itemDatas,
        List<CostData> costDatas
    ) => ReceiveReroll(message, itemDatas, costDatas, null, "랜덤 옵션 전체 변환 요청했는데 대상 아이템이 없다. ");

    public static void Req_ItemRandomOptionSelectChange(long itemUID, int selectOptionID)
    {
        Prompts.BeginWait();
        Server.Req_ItemRandomOptionSelectChange(itemUID, selectOptionID);
    }

    public static void Res_ItemRandomOptionSelectChange(
        ItemOptionChangeMessage message,
        List<ItemData>? itemDatas,
        List<CostData> costDatas,
        ItemOptionData changeOptionData
    ) =>
        ReceiveReroll(
            message,
            itemDatas,
            costDatas,
            changeOptionData,
            "랜덤 옵션 선택 변환 요청했는데 대상 아이템이 없다. "
        );

    /// <summary>
    /// With no rule row the limit is null and the comparison false, so such an item cannot be
    /// re-rolled; the check below works the same way. With a limit of 3, a count of 2 passes and a
    /// count of 3 does not.
    /// </summary>
    public static bool CheckAllChangeOptionCount(Item item) =>
        item.DBData.AllChangeRandomOptionCurCount < RerollRuleOf(item)?.Max_Count01;

    public static bool CheckSelectChangeOptionCount(Item item) =>
        item.DBData.SelectChangeRandomOptionCurCount < RerollRuleOf(item)?.Max_Count02;

    /// <summary>Reports the experience that feeding the item would give.</summary>
    public static void CheckGrowthItemAddExp(Item rscItem, Action<int> callback) =>
        callback(
            rscItem.MainCategory == IC_Main_Material
                ? Design.GetData_GrowthExpMaterial(rscItem.ZParamID)?.FeedExp ?? 0
                : rscItem.GrowthAttributeDataList?.Sum(attribute => ItemHelper.GrowthInfoOf(attribute)?.FeedExp ?? 0)
                    ?? 0
        );

    /// <summary>
    /// Reports the level reached, the percent towards the next, and whether the attribute was at its top already.
    /// </summary>
    public static void PredictGrowthItemForExp(
        GrowthAttributeData curData,
        int addExp,
        Action<int, float, bool>? callback
    )
    {
        var ladder = LadderOf(curData);
        // Widened to long before the addition, so that a large feed does not overflow.
        var exp = (long)curData.GrowthExp + addExp;
        int level = curData.GrowthLevel;
        // Climbs one rung at a time, paying each from the pool. At level 2 with 30 experience, a
        // feed of 100 and needs of 50 and then 200, the pool of 130 pays 50, and level 3 is
        // reported with 80 / 200, two fifths of the full percent, provided a level 4 exists.
        foreach (var rung in ladder.Where(rung => rung.Lv >= curData.GrowthLevel))
        {
            // A rung with no successor is the top: its need is not looked at and spare experience
            // is dropped. The flag is true only if no rung was climbed on the way.
            if (!ladder.Exists(next => next.Lv == rung.Lv + 1))
            {
                callback?.Invoke(level, FullPercent, level <= curData.GrowthLevel);
                return;
            }
            // The comparison is strict, so experience equal to the need moves on to the next level
            // with nothing left over.
            if (exp < rung.NeedExp)
            {
                callback?.Invoke(level, (float)((double)exp / rung.NeedExp * FullPercent), false);
                return;
            }
            exp -= rung.NeedExp;
            level++;
        }
        // Reached only when the ladder has no rung at or above the current level, for instance
        // when it is empty. The level is then reported unchanged.
        callback?.Invoke(level, FullPercent, false);
    }

    /// <summary>
    /// All attributes must be at their top. An item without attributes is not at its maximum, while
    /// an attribute with an empty ladder passes.
    /// </summary>
    public static bool CheckGrowthAttributeLvMax(Item item) =>
        item.GrowthAttributeDataList is [_, ..] attributes
        && attributes.TrueForAll(attribute => LadderOf(attribute).TrueForAll(rung => rung.Lv <= attribute.GrowthLevel));

    public static Data_ItemRandOptionChange? RerollRuleOf(Item item) =>
        Design
            .GetAllData_ItemRandOptionChange()
            .Values.FirstOrDefault(row =>
                row.ItemGrade == item.Data.Grade && row.ItemMiddleCategory == item.Data.MiddleCategory
            );

    /// <summary>
    /// The attribute's own row names the group, and the group's rows form the ladder. The order
    /// matters to the prediction, which subtracts the needs from low level to high.
    /// </summary>
    private static List<Data_GrowthAttributeInfo> LadderOf(GrowthAttributeData attribute)
    {
        var group = ItemHelper.GrowthInfoOf(attribute)?.GrowthGroup;
        return
        [
            .. Design
                .GetAllData_GrowthAttributeInfo()
                .Values.Where(row => row.GrowthGroup == group)
                .OrderBy(row => row.Lv),
        ];
    }

    private static void ReceiveReroll(
        ItemOptionChangeMessage message,
        List<ItemData>? items,
        List<CostData> costs,
        ItemOptionData? changedOption,
        string noItemError
    )
    {
        Prompts.EndWait();
        if (message != OPTION_CHANGE_SUCCESS)
        {
            // An unlisted message has no text and is passed over without a notice, unlike in the
            // growth answer.
            if (RefusalText(message) is { } text)
                Prompts.Notice(T_MESSAGE_BOX_ERROR_TITLE, text);
        }
        else if (items is null or [])
        {
            // A success without items is only logged; the costs are not booked either.
            Logger.error(noItemError);
        }
        else
        {
            ApplyGrowth(items, costs, XRL_ACTION_RANDOM_OPTION_CHANGE);
            // The changed option is handed over only while the window still shows an item from
            // this answer.
            if (
                GrowthWindow is { } window
                && items.Find(record => record.ItemIdx == window.OptionChangeItem?.Idx) is { } target
            )
                window.OnChangeReceiveResult(target, changedOption);
        }
    }

    private static _ID_TextTable RefusalText(GrowthItemMessage message) =>
        message switch
        {
            GROWTH_ITEM_NOT_EXIST_TARGET_ITEM => T_SYSTEM_MESSAGE_GROWTH_ENCHANT_IMPOSSIBLE_01,
            GROWTH_ITEM_NOT_EXIST_SOURCE_ITEM => T_SYSTEM_MESSAGE_GROWTH_ENCHANT_IMPOSSIBLE_02,
            GROWTH_ITEM_INSUFFICIENT_COST => T_SYSTEM_MESSAGE_GROWTH_ENCHANT_IMPOSSIBLE_03,
            GROWTH_ITEM_ALREADY_MAX_LEVEL => T_SYSTEM_MESSAGE_GROWTH_ENCHANT_IMPOSSIBLE_04,
            GROWTH_ITEM_NOT_ENOUGH_GRADE => T_SYSTEM_MESSAGE_GROWTH_ENCHANT_IMPOSSIBLE_05,
            GROWTH_ITEM_FAILED_SOURCE_ITEM_ATTACH_JEWEL => T_MB_MESSAGE_JEWELLERY_NOT_GROWTH,
            _ => T_DESC_UNKNOWN_ERROR,
        };

    private static _ID_TextTable? RefusalText(ItemOptionChangeMessage message) =>
        message switch
        {
            OPTION_CHANGE_FAILED => T_DESC_UNKNOWN_ERROR,
            OPTION_CHANGE_NOT_EXIST_TARGET_ITEM => T_POPUP_DESC_RANDOM_OPTION_CHANGE_NOT_FOUND_ITEM,
            OPTION_CHANGE_NOT_EXIST_SOURCE_ITEM => T_POPUP_DESC_RANDOM_OPTION_CHANGE_NOT_ENOUGH_MATERIAL,
            OPTION_CHANGE_INSUFFICIENT_COST => T_POPUP_DESC_RANDOM_OPTION_CHANGE_NOT_ENOUGH_MONEY,
            OPTION_CHANGE_ALREADY_MAX_CCOUNT => T_POPUP_DESC_RANDOM_OPTION_CHANGE_NOT_ENOUGH_COUNT,
            OPTION_CHANGE_NOT_ENOUGH_GRADE => T_POPUP_DESC_RANDOM_OPTION_CHANGE_INCORRECT_GRADE,
            _ => null,
        };
}
