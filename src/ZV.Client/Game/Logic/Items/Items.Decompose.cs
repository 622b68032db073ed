using Shared;
using ZV.UI;

namespace ZV.Logic;

public static partial class Items
{
    private static readonly List<ItemData> _decomposeResultList = [];

    /// <summary>Decomposes the bag's selection after asking; the callback learns whether the player agreed.</summary>
    public static void RequestItemDecompose(Action<bool>? callback)
    {
        var selection = Bag.listSelectItem;
        var slots = Holdings.Of(CurrencyType.InventorySize);
        var bagStaysFull = Bag.GetHaveItemCount() - selection.Count >= slots;
        if (selection.Count == 0)
            Refuse(T_COMMON_NOTICE, T_MESSAGE_BOX_ERROR_ITEM_NOT_SELECTED);
        else if (Bag.GetHaveJewelCount() >= LargestSize(_ID_CostTypeInfo.CTI_JewelBoxSize))
            Refuse(
                T_COMMON_NOTICE,
                bagStaysFull
                    ? T_WINDOW_ALLBAG_SLOT_SHORTAGE_CHARGE_MAX_FAIL
                    : T_WINDOW_JEWELLERYBAG_SLOT_SHORTAGE_CHARGE_MAX_FAIL
            );
        else if (bagStaysFull && slots >= LargestSize(_ID_CostTypeInfo.CTI_InventorySize))
            Refuse(T_WINDOW_BAG_SLOT_SHORTAGE, T_WINDOW_BAG_SLOT_SHORTAGE_CHARGE_MAX_FAIL);
        else if (bagStaysFull)
            Prompts
                .Ask(
                    T_WINDOW_BAG_SLOT_SHORTAGE,
                    T_WINDOW_BAG_SLOT_SHORTAGE_CHARGE_QUESTION,
                    () => WorldScreen.Window<WinBag>()?.AttemptExtendItemSlot()
                )
                ?.callbackCloseFinshed = () => callback?.Invoke(false);
        else
            CheckSelection();

        void CheckSelection()
        {
            var items = selection.Select(Bag.GetItemByIdx).OfType<Item>().ToList();
            switch (items.Find(item => item.IsLock || item.IsEquipped() || Jewellery.IsJewelContain(item)))
            {
                case null:
                    _AttemptItemDecompose(callback, [.. selection], DecomposeQuestionFor(items));
                    break;
                case { IsLock: true } locked:
                    Bag.RemoveSelectItem(locked.Idx);
                    Prompts.Tell(T_SYSTEM_MESSAGE_CANT_SELECT_LOCKED_ITEM);
                    break;
                case var item when item.IsEquipped():
                    Refuse(T_COMMON_NOTICE, T_MESSAGE_BOX_ERROR_CANT_DECOMPOSE_EQUIPED);
                    break;
                default:
                    Prompts.Notice(T_WINDOW_BAG_DECOMPOSE, T_MB_MESSAGE_JEWELLERY_NOT_DECOMPOSITION);
                    Bag.ClearSelectItemList();
                    break;
            }
        }

        void Refuse(_ID_TextTable title, _ID_TextTable text)
        {
            Prompts.Notice(title, text);
            callback?.Invoke(false);
        }

        static int LargestSize(_ID_CostTypeInfo storage) => Design.GetData_CostTypeInfo(storage)?.Max ?? int.MaxValue;
    }

    /// <summary>
    /// Puts what a decomposition yielded into the bag, last record first, and adds up the gains for the result box.
    /// </summary>
    internal static void CollectYield(List<ItemData> records, List<ItemData> gains, Action<Item>? onStackGrown = null)
    {
        foreach (var record in Enumerable.Reverse(records))
        {
            var gain = record.GainOverBag();
            var held = Bag.GetItemByIdx(record.ItemIdx);
            Bag.UpdateItem(record);
            if (Bag.GetItemByIdx(record.ItemIdx) is not { } item)
                continue;

            if (gains.Find(known => known.ItemIdx == record.ItemIdx) is not { } line)
            {
                line = new();
                item.copyTo(ref line);
                line.ItemStack = 0;
                gains.Add(line);
            }
            line.ItemStack += gain;
            if (held is not null)
                onStackGrown?.Invoke(item);
        }
    }

    private static _ID_TextTable DecomposeQuestionFor(List<Item> items) =>
        items.Exists(item => ItemHelper.IsUnique(item.SubGrade)) ? T_MESSAGE_UNIQUE_DECOMPOSE
        : items.Exists(item => item.IsPrecious) ? T_WINDOW_BAG_MESSAGE_DECOMPOSE_GRADE_WARNING
        : T_WINDOW_BAG_MESSAGE_DECOMPOSE_QUESTION;

    private static void _AttemptItemDecompose(
        Action<bool>? callback,
        List<long> selectItemIDXList,
        _ID_TextTable question
    )
    {
        var agreed = false;
        var box = Prompts.Ask(
            T_WINDOW_BAG_DECOMPOSE,
            question,
            () =>
            {
                agreed = true;
                DetailPopups.CloseEquipment(DetailPopups.Worn);
                Server.ReqDecomposeItem(selectItemIDXList, Prompts.Awaiting<List<ItemData>>(_ReceiveItemDecompose));
            }
        );
        box?.callbackCloseFinshed = () => callback?.Invoke(agreed);
    }

    private static void _ReceiveItemDecompose(List<ItemData> update_item_list)
    {
        Bag.ClearSelectItemList();
        CollectYield(update_item_list, _decomposeResultList, item => XRLLog.Item(item, XRL_ACTION_ITEM_DECOMPOSE, 1));
        if (WorldScreen.Window<WinBag>() is not { } bag)
            return;

        bag.ShowDecomposeResult([.. _decomposeResultList]);
        _decomposeResultList.Clear();
        bag.CloseItemDecompose();
    }
}
