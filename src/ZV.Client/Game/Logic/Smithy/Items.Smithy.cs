/*
 * Opens the smithy window and carries its work to the server and back: enchanting, promotion,
 * succession, limit breaks and unique items. A request starts with BeginWork, which begins the
 * wait and marks the window busy. Its answer comes either to a lambda sent along or to a Receive
 * or Res method, and goes through ApplyGrowth, which ends the wait and updates the bag, stats and
 * currency. ShowWork follows and hands the outcome to the window, whose finished effect clears the
 * busy mark.
 */
using Shared;
using ZV.UI;
using SmithyTab = ZV.UI.WinItemWork.eTabCategory;

namespace ZV.Logic;

// The work of the smithy window. It is busy and shielded from a request until its result has been shown.
public static partial class Items
{
    /// <summary>
    /// The server answers with one byte per result, and a value other than this one counts as a
    /// failure.
    /// </summary>
    private const byte EnchantSucceeded = 1;

    private static WinItemWork? Smithy => WorldScreen.Window<WinItemWork>();

    public static void OpenSmithy(SmithyTab tab)
    {
        Smithy?._curr_tabCategory = tab;
        Smithy?.Open();
    }

    /// <summary>Opens the smithy on a tab with the item registered, unless that work is ruled out.</summary>
    public static bool OpenItemWorkWindow(SmithyTab openTab, Item destItem)
    {
        // False stands for a missing window, a tab without a page, or an item the page does not
        // admit; only the bad tab is logged.
        if (Smithy is not { } smithy)
            return false;
        if (smithy.PageOf(openTab) is not { } page)
        {
            Logger.error("OpenItemWorkWindow 잘못된 입력 {0}", openTab);
            return false;
        }
        if (!page.CheckAdmission(destItem))
            return false;

        // The tab and category are set before the window opens, and the item is registered after,
        // once the window is active.
        smithy._curr_tabCategory = openTab;
        smithy.SetItemCategoryTab(destItem.MiddleCategory, openTab == SmithyTab.UniqueCraft);
        smithy.Open(WinID.Bag, recvEscape: true, 0, useEmptyEscape: false);
        if (smithy.IsActive())
            smithy.RegisterItem(destItem);
        // True means that the checks were passed. It is returned even if the window did not become
        // active and the item was not registered.
        return true;
    }

    public static void RequestItemEnchant(long try_enchant_item_idx, int enchantCount)
    {
        BeginWork();
        Server.ReqEnchnatItem(
            try_enchant_item_idx,
            enchantCount,
            (results, items, costs) =>
            {
                ApplyGrowth(items, costs, XRL_ACTION_EQUIPMENT_ENHANCEMENT);
                // The widget gets its results before ShowWork starts the effect, in the order in
                // which the server sent them.
                Smithy
                    ?.FindWidgetInChildren<WigItemEnchant>()
                    ?.SetResult(results.ConvertAll(result => result == EnchantSucceeded));
                ShowWork();
            }
        );
    }

    public static void RequestPromotionItem(long itemIdx)
    {
        BeginWork();
        Server.ReqPromotionItem(itemIdx);
    }

    public static void ReceiveItemPromotion(List<ItemData> update_item_list, List<CostData> cost_datas)
    {
        ApplyGrowth(update_item_list, cost_datas, XRL_ACTION_EQUIPMENT_UPGRADE);
        // Runs after ApplyGrowth, so the held items already carry their new grade and record.
        foreach (var item in HeldOf(update_item_list).Where(item => item.IsEquipment))
        {
            // A worn item is put on the hero again with its new record, unless IsCovered rules it
            // out.
            if (item.IsEquipped() && MyHeroRef is { } hero && !IsCovered(item, hero))
                ItemHelper.equipItem(hero, item.DBData, true, null);
            // The comparison is strict: a promotion to mythic itself is not announced, only one
            // beyond it.
            if (item.Data.Grade > ItemHelper.MythicGrade)
                Boast.About(item, BoastOrigin.Promotion);
        }
        ShowWork();
        RefreshWeaponEffect(update_item_list);
    }

    public static void RequestSuccessionItem(
        long itemIDX,
        long resourceItemIDX,
        bool useStone,
        bool useStatStone,
        bool keepBlood,
        bool isPlusItem
    )
    {
        BeginWork();
        // The stat stone and blood choices reach the server only for a plus item; the ordinary
        // request sends just useStone.
        if (isPlusItem)
            Server.Req_SuccessionExtraItem(itemIDX, resourceItemIDX, useStone, useStatStone, keepBlood);
        else
            Server.ReqSuccessionItem(itemIDX, resourceItemIDX, useStone);
    }

    public static void ReceiveSuccessionItem(List<ItemData> itemDatas, List<CostData> costDatas)
    {
        ApplyGrowth(itemDatas, costDatas, XRL_ACTION_EQUIPMENT_SUCCESSION);
        ShowWork();
    }

    public static void ReqBreakItemlimit(long itemIdx, long resourceItemIdx, int tableID)
    {
        BeginWork();
        Server.ReqBreakItemlimit(itemIdx, resourceItemIdx, tableID);
    }

    /// <summary>
    /// Sends nothing: a limit breaker is spent through <see cref="ReqBreakItemlimit"/> and its table row.
    /// </summary>
    public static void ReqBreakItemlimitToBreaker(long itemIdx, int breakerZParamID) { }

    /// <summary>A failed attempt still costs its materials.</summary>
    public static void ResBreakItemlimit(bool result, List<ItemData> itemDatas, List<CostData> costDatas)
    {
        ApplyGrowth(itemDatas, costDatas, XRL_ACTION_EQUIPMENT_LIMIT_EXCEEDED);
        // The result only tells the window which outcome to show; the bag was updated either way.
        ShowWork(result);
        RefreshWeaponEffect(itemDatas);
    }

    public static void Req_MakeUniqueItem(
        long mainItemIdx,
        long materialItemIdx,
        Action<List<ItemData>>? resultCallback
    )
    {
        BeginWork();
        Server.Req_MakeUniqueItem(
            mainItemIdx,
            materialItemIdx,
            (items, costs) =>
            {
                ApplyGrowth(items, costs, XRL_ACTION_EQUIPMENT_MAKE_UNIQUE, goodItemPopup: true);
                // Looked up after the update, so the grade that sets the origin is the crafted
                // one. If the bag no longer holds the item, there is no announcement.
                if (Bag.GetItemByIdx(mainItemIdx) is { } item)
                    Boast.About(item, Boast.OriginOfCraft(item.Data.Grade));
                ShowWork();
                // Called once the result has been handed to the window, without waiting for the
                // effect to end.
                resultCallback?.Invoke(items);
            }
        );
    }

    public static void Req_ChangeUniqueItemOption(
        long mainItemIdx,
        long materialItemIdx,
        Action<List<ItemData>>? resultCallback
    )
    {
        BeginWork();
        Server.Req_ChangeUniqueItemOption(
            mainItemIdx,
            materialItemIdx,
            (items, costs) =>
            {
                // Handled like the craft above, but without an announcement.
                ApplyGrowth(items, costs, XRL_ACTION_EQUIPMENT_CHANGE_UNIQUE_OPTION, goodItemPopup: true);
                ShowWork();
                resultCallback?.Invoke(items);
            }
        );
    }

    public static void ReqEnchantPlusItem(long itemIDX)
    {
        BeginWork();
        Server.Req_EnchantPlusItem(
            itemIDX,
            (result, items, costs) =>
            {
                // Both kinds of failed enchant count as answers here, since they too bring items
                // and costs to apply. For other results neither ApplyGrowth nor ShowWork runs, so
                // this branch must end the wait and free the window itself.
                if (
                    result
                    is not (Error_Extra.SUCCESS or Error_Extra.FAILED_ENCHANT or Error_Extra.FAILED_BROKEN_ENCHANT)
                )
                {
                    Prompts.EndWait();
                    Logger.error("Req_EnchantPlusItem error, result:{0}", result);
                    SetWorking(false);
                    return;
                }
                ApplyGrowth(items, costs, XRL_ACTION_EQUIPMENT_ENHANCEMENT);
                Smithy?.FindWidgetInChildren<WigItemEnchantPlus>()?.SetResult(result);
                ShowWork();
            }
        );
    }

    private static void ApplyGrowth(
        List<ItemData> items,
        List<CostData> costs,
        _ID_XRL_Action_ID action,
        bool goodItemPopup = false
    )
    {
        Prompts.EndWait();
        // The bag and currency change inside the callback, so that the stat swap encloses the
        // update.
        SwapEquipmentStats(
            items,
            () =>
            {
                // False whatever the caller asked for, because the recommendation has to wait
                // until the swap is done.
                updateItems(items, goodItemPopup: false);
                updateCurrency(costs, action);
            }
        );
        // Only now does the bag know again what is worn.
        if (goodItemPopup)
            Recommend(items);
        MainHero.Redraw();
    }

    /// <summary>
    /// Must be matched on every path by an end of the wait and a release of the window. Without a
    /// smithy window only the wait applies.
    /// </summary>
    private static void BeginWork()
    {
        Prompts.BeginWait();
        SetWorking(true);
    }

    private static void SetWorking(bool isWorking)
    {
        Smithy?.IsDoingWork = isWorking;
        Smithy?.SetShield(isWorking);
    }

    /// <summary>The window plays the effect and shows the result. It is busy until the effect has played.</summary>
    private static void ShowWork(bool succeeded = true) =>
        Smithy?.OnReceiveResult(
            succeeded,
            () =>
            {
                Smithy?.IsDoingWork = false;
                // Waits for the effect as well, and touches the bag window only if it is open.
                WorldScreen.IfOpen<WinBag>()?.RefreshHeroEquipment();
            }
        );
}
