/*
 * Opens boxes through the server and shows what they gave. RequestOpenUnknownBox checks for room,
 * sends the request, and passes the answer to ReceiveTalismanBox or to ReceiveBox and
 * ShowBoxResult. Answers carry new currency totals, so gains are worked out against the current
 * holdings before ApplyOpened changes them. The caller's callback runs after the holdings are
 * updated and before the result is shown.
 */
using Shared;
using ZV.UI;

namespace ZV.Logic;

// Boxes whose contents the server draws.
public static partial class Items
{
    /// <summary>A box's BoxOpenCheck: which storages its contents go to.</summary>
    internal enum BoxContents
    {
        /// <summary>
        /// BoxOpenCheck is cast straight to this enum, so the order is part of the data format:
        /// Items is 0 and ItemsOrTalismans is 4. Reordering the members would check the wrong
        /// storage.
        /// </summary>
        Items,
        Jewels,
        ItemsOrJewels,
        Talismans,
        ItemsOrTalismans,
    }

    /// <summary>Whether the storage that opening the box fills is full, and the text for that.</summary>
    public static void CheckBoxOpenData(Data_Item? targetItem, out bool CheckPopup, out string msg) =>
        (CheckPopup, msg) = RoomFor(
            (BoxContents?)targetItem?.BoxOpenCheck switch
            {
                BoxContents.ItemsOrJewels => BoxContents.Jewels,
                BoxContents.ItemsOrTalismans => BoxContents.Talismans,
                var contents => contents,
            }
        );

    /// <summary>Whether there is room for a box that comes by mail; mixed contents need it in the bag.</summary>
    public static void CheckMailOpenData(Data_Item? targetItem, out bool CheckPopup, out string msg) =>
        (CheckPopup, msg) = RoomFor(
            (BoxContents?)targetItem?.BoxOpenCheck switch
            {
                BoxContents.ItemsOrJewels or BoxContents.ItemsOrTalismans => BoxContents.Items,
                var contents => contents,
            }
        );

    /// <summary>
    /// The callback is not invoked when the box is not in the bag or its storage is full, because
    /// no request is sent then.
    /// </summary>
    public static void RequestOpenUnknownBox(int selectedIdx, long box_item_idx, int item_stack, Action? callback)
    {
        if (Bag.GetItemByIdx(box_item_idx)?.Data is not { } box)
            return;

        CheckBoxOpenData(box, out var isFull, out var fullText);
        if (isFull)
        {
            Prompts.Notice(fullText);
            return;
        }

        Server.ReqIdentifyItem(
            selectedIdx,
            box_item_idx,
            item_stack,
            Prompts.Awaiting<List<ItemData>, List<CostData>, List<TalismanData>>(
                (items, costs, talismans) =>
                {
                    // One talisman or more sends the whole answer down the talisman path, which
                    // applies the items and currencies too but lists only the talismans.
                    if (talismans is [_, ..])
                        ReceiveTalismanBox(items, costs, talismans, callback);
                    else
                        ShowBoxResult(box, item_stack, ReceiveBox(items, costs, callback), items);
                }
            )
        );
    }

    /// <summary>
    /// Reuses an open popup before creating one, and does nothing when there are no results or no
    /// popup can be had. The callbacks and the shop flag are set before Open.
    /// </summary>
    public static void OpenRandomUI(
        int start_grade,
        List<CostSet> uiResults,
        List<ItemData>? items = null,
        Action<SceneObject>? checkAgainButton = null,
        Action<Action, Action>? setAgainPopup = null,
        Action? reqAgain = null,
        bool isShop = false
    )
    {
        if (
            uiResults.Count == 0
            || (
                WorldScreen.Popup<RandomOpenUI>()
                ?? WorldScreen.CreatePopup<RandomOpenUI>(Constants.DEPTH_RANDOM_EFFECT)
            )
                is not { } view
        )
            return;

        view.SetAgainCallback(checkAgainButton, setAgainPopup, reqAgain);
        view._isShop = isShop;
        view.Open(uiResults, items, start_grade);
    }

    public static void CloseRandomUI() => WorldScreen.Popup<RandomOpenUI>()?.Close();

    public static int StartGradeOf(int boxID) => Design.GetData_UnidentifiedItemInfo(boxID)?.StartGrade ?? 0;

    /// <summary>What an answer adds to the holdings. Call it before the answer is applied.</summary>
    public static List<CostSet> ConvertToCostSetForUIResult(List<ItemData> itemDataList, List<CostData> costDataList)
    {
        // Currency gains are the new total minus what is held: a total of 500 with 300 held gives
        // 200. Once the answer has been applied the difference would be 0 and the gain would be
        // dropped by the filter below.
        var items = itemDataList.Select(item => CostSets.Of((int)CostType.CT_Item, item.ZParamID, item.GainOverBag()));
        var currencies = costDataList
            .Select(cost => cost.CostSet)
            .Select(total =>
                CostSets.Of(
                    total.Type,
                    total.Param,
                    total.Amount - Holdings.Of(CurrencyContainer.ConvertToCurrencyType(total))
                )
            );
        // Entries that did not grow, such as a currency that was spent, are left out.
        return [.. items.Concat(currencies).Where(gain => gain.Amount > 0)];
    }

    /// <summary>Adds up equal rewards, except items that do not stack.</summary>
    public static List<CostSet> AddUpEqual(IEnumerable<CostSet> rewards)
    {
        List<CostSet> sums = [];
        foreach (var reward in rewards)
        {
            // An item with a MaxStack of 0 or 1 keeps an entry of its own. Other types of reward,
            // and items without a data row, can be merged.
            var standsAlone =
                reward.Type == (byte)CostType.CT_Item && Design.GetData_Item(reward.Param) is { MaxStack: < 2 };
            // Two rewards of 5 and 3 with the same type and param become one of 8. Sums start as
            // copies, so that adding to them leaves the caller's rewards unchanged.
            if (!standsAlone && sums.Find(sum => sum.Type == reward.Type && sum.Param == reward.Param) is { } same)
                same.Amount += reward.Amount;
            else
                sums.Add(reward.Copy());
        }
        return sums;
    }

    /// <summary>
    /// A missing item or a BoxOpenCheck outside the enum counts as having room, so such a box is
    /// not held back.
    /// </summary>
    private static (bool IsFull, string Text) RoomFor(BoxContents? contents) =>
        contents switch
        {
            BoxContents.Items => (Holdings.IsBagFull, T_MESSAGE_BOX_FULLINVENTORY.Text()),
            BoxContents.Jewels => (Holdings.IsJewelBoxFull, T_MESSAGE_BOX_FULLINVENTORY_JEWELLERY.Text()),
            BoxContents.Talismans => (
                Me.TalismanContainer.GetRemainInvenSize() < 1,
                T_MB_MESSAGE_FULLINVENTORY_02.Text()
            ),
            _ => (false, ""),
        };

    private static void ApplyOpened(List<ItemData> items, List<CostData> costs)
    {
        updateItems(items);
        updateCurrency(costs, XRL_ACTION_ITEM_OPEN);
    }

    private static void ReceiveTalismanBox(
        List<ItemData> items,
        List<CostData> costs,
        List<TalismanData> talismans,
        Action? callback
    )
    {
        ApplyOpened(items, costs);
        Talisman.ReceiverTalisman(talismans);
        callback?.Invoke();
        // The result appears only while the bag is the top window; the talismans are received
        // either way.
        if (WorldScreen.TopWindow is WinBag)
            Prompts
                .ListItems(T_WINDOW_BOX_OPEN_RESULT, T_WINDOW_BOX_OPEN_RESULT_DESC, Constants.FX_UI_Antiquity_Open)
                ?.SetTalisman(talismans);
    }

    private static List<CostSet> ReceiveBox(List<ItemData> items, List<CostData> costs, Action? callback)
    {
        // TrueForAll is also true for an empty list, so an answer with no items and no costs gives
        // this message as well.
        if (costs.Count == 0 && items.TrueForAll(item => item.ItemStack == 0))
            Prompts.Tell(T_SYSTEM_MESSAGE_FAIL_ITEM_GET);

        // Must come before ApplyOpened, which overwrites the holdings that the gains are measured
        // against.
        var gains = ConvertToCostSetForUIResult(items, costs);
        ApplyOpened(items, costs);
        items.ForEach(item => XRLLog.Item(Design.GetData_Item(item.ZParamID), XRL_ACTION_ITEM_OPEN, item.ItemStack));
        callback?.Invoke();
        return AddUpEqual(gains);
    }

    private static void ShowBoxResult(Data_Item box, int opened, List<CostSet> gains, List<ItemData> items)
    {
        // Opening any number other than one shows a plain list and ignores the box's own
        // presentation settings.
        if (opened != 1)
        {
            var view = WorldScreen.CreatePopup<MailReceiveResult>();
            view?.SetText(T_WINDOW_MAIL_RECEIVE_RESULT_TITLE.Text(), T_WINDOW_MAIL_RECEIVE_RESULT_DESC.Text());
            view?.SetList(gains);
            return;
        }

        // A box without a row here shows no result, although its contents have already been
        // applied.
        switch (Design.GetData_UnidentifiedItemInfo(box.ID))
        {
            case { IsBagOpenType: not 0 } info:
                OpenRandomUI(info.StartGrade, gains);
                break;
            case { } info:
                var (title, text) =
                    info.IsChoiceReward != 0
                        ? (T_COMMON_NOTICE, T_COMMON_GET_ITEM)
                        : (T_WINDOW_BOX_OPEN_RESULT, T_WINDOW_BOX_OPEN_RESULT_DESC);
                // Null is passed on when no item has an enchant level or extra enchant points,
                // rather than an empty list.
                var enchanted = items.FindAll(item => item.EnchantLevel >= 1 || item.ExtraEnchantPoint >= 1);
                Prompts
                    .ListItems(title, text, Constants.FX_UI_Antiquity_Open)
                    ?.SetData(gains, enchanted.Count > 0 ? enchanted : null);
                break;
        }
    }
}
