using Shared;
using ZV.UI;

namespace ZV.Logic;

/// <summary>Jewels: sockets, composing, enchanting and the jewellery box.</summary>
public static partial class Jewellery
{
    private static ItemContainer Bag => Holdings.Bag;
    private static WinJewellery? Window => WorldScreen.Window<WinJewellery>();

    /// <summary>Jewels have no work from frame to frame.</summary>
    public static void Update(float elapsed_time) { }

    /// <summary>The smallest of the stacks that are alike, which is the one to spend from.</summary>
    public static long GetMinStackIdx(long idx)
    {
        if (Bag.GetItemByIdx(idx) is not { } item)
            return idx;

        return Bag.GetAllItemByZParam(item.ZParamID)
            .Where(other =>
                other.EnchantLV == item.EnchantLV
                && other.BreakLimitCount == item.BreakLimitCount
                && other.IsLock == item.IsLock
                && !other.IsEquipped()
            )
            .Prepend(item)
            .MinBy(stack => stack.ItemStack)!
            .Idx;
    }

    public static bool IsJewelContain(Item item) =>
        item.FilledSockets.Any(link => Bag.GetItemByIdx(link.ItemIdx) is not null);

    public static void ReqJewelSocketOpen(long itemIdx, List<int> openSockets, Action? callback) =>
        Server.ReqJewelSocketOpen(
            itemIdx,
            openSockets,
            Prompts.Awaiting<Error_Jewel, List<ItemData>, List<CostData>>(
                (result, items, costs) =>
                {
                    Apply(items, costs, XRL_ACTION_JEWEL_OPEN);
                    if (CheckAnswer(result))
                        Window?.StartSocketOpenFX();
                    callback?.Invoke();
                }
            )
        );

    public static void ReqJewelInsertSocket(long itemIdx, byte Socket, long jewelIdx, Action? callback)
    {
        if (MyHero is null)
            return;

        var before = MainHero.Power;
        Server.ReqJewelInsertSocket(
            itemIdx,
            Socket,
            GetMinStackIdx(jewelIdx),
            Prompts.Awaiting<Error_Jewel, List<ItemData>>(
                (result, items) =>
                {
                    if (CheckAnswer(result))
                    {
                        ChangeJewelsOf(itemIdx, items, null, XRL_ACTION_NONE);
                        Window?.StartJewelInsertFX();
                        MainHero.ShowPowerRise(before);
                    }
                    callback?.Invoke();
                }
            )
        );
    }

    public static void ReqJewelItemExtract(long itemIdx, long jewelIdx, Action? callback)
    {
        if (MyHero is null)
            return;

        var before = MainHero.Power;
        Server.ReqJewelItemExtract(
            itemIdx,
            jewelIdx,
            Prompts.Awaiting<Error_Jewel, List<ItemData>, List<CostData>>(
                (result, items, costs) =>
                {
                    if (CheckAnswer(result))
                    {
                        ChangeJewelsOf(itemIdx, items, costs, XRL_ACTION_JEWEL_EXTRACT);
                        Window?.Refresh(itemIdx, false);
                        MainHero.ShowPowerRise(before);
                    }
                    callback?.Invoke();
                }
            )
        );
    }

    public static void ReqJewelCompose(List<long> ItemIdxList, Action? callBack)
    {
        Window?.SetShield_Compose(true);
        Server.ReqJewelSynthesis(
            ItemIdxList,
            Prompts.Awaiting<Error_Jewel, List<ItemData>, List<CostData>, List<ItemData>>(
                (result, items, costs, made) =>
                {
                    ItemIdxList.ForEach(idx => XRLLog.Item(Bag.GetItemByIdx(idx), XRL_ACTION_JEWEL_SYNTHESIS, -1));
                    made.ForEach(jewel =>
                        XRLLog.Item(Design.GetData_Item(jewel.ZParamID), XRL_ACTION_JEWEL_SYNTHESIS, 1)
                    );
                    Apply(items, costs, XRL_ACTION_JEWEL_SYNTHESIS);
                    if (!CheckAnswer(result))
                    {
                        Window?.SetShield_Compose(false);
                        return;
                    }
                    callBack?.Invoke();
                    Window?.StartComposeRunFX(made);
                    BMPopupManager.Instance?.CheckBMPopup(BMActiveType.BM_ComposeJewellery, [made]);
                }
            )
        );
    }

    public static void errResult(Error_Jewel result) =>
        Logger.error(
            result switch
            {
                Error_Jewel.FAILED_LACK_COST_USE_CONTENTS => "컨텐츠 이용 비용 부족",
                Error_Jewel.FAILED_ITEM_STORAGE_SHORTAGE => "인벤토리에 빈 공간이 없습니다.",
                Error_Jewel.FAILED_NOT_ENOUGH_SOCKET => "천공하려는 소켓의 수가 부족하다.",
                Error_Jewel.FAILED_NOT_DISCARD_SOCKET_TYPE => "소켓과 보석의 모양이 일치하지 않는다.",
                Error_Jewel.FAILED_NOT_POSSIBLE_ENCHANT => "강화 불가 보석이다.",
                Error_Jewel.FAILED_USE_EQUIP_JEWEL => "장비한 보석은 재료로 사용 불가능하다.",
                Error_Jewel.FAILED_NOT_ENOUGH_JEWEL_ENUM => "보석 조합 갯수가 부족하다.",
                Error_Jewel.FAILED_ETC => "FAILED_ETC",
                _ => "보석 세공 예상외의 에러타입, {0}",
            },
            result
        );

    public static void ChangeTabCategory(WinJewellery.eTabCategory tab) => Window?.ShowBagTabCategory(tab);

    public static void CloseDetailInfo() => DetailPopups.Close();

    private static bool CheckAnswer(Error_Jewel result)
    {
        if (result != Error_Jewel.SUCCESS)
            errResult(result);
        return result == Error_Jewel.SUCCESS;
    }

    private static void Apply(List<ItemData>? items, List<CostData>? costs, _ID_XRL_Action_ID action)
    {
        if (items is [_, ..])
            Items.updateItems(items, goodItemPopup: false);
        if (costs is [_, ..])
            Items.updateCurrency(costs, action);
    }

    /// <summary>Socketed jewels count in their equipment's stats, so a worn owner comes off for the change.</summary>
    private static void ChangeJewelsOf(
        long ownerIdx,
        List<ItemData> items,
        List<CostData>? costs,
        _ID_XRL_Action_ID action
    )
    {
        Items.SwapEquipmentStats([ownerIdx], () => Apply(items, costs, action));
        if (Bag.GetItemByIdx(ownerIdx)?.IsEquipped() == true)
            MainHero.Redraw();
    }
}
