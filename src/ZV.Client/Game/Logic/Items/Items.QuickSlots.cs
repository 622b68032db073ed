using ZV.UI;

namespace ZV.Logic;

// The quick slots change on the client first and go to the server as a whole.
public static partial class Items
{
    /// <summary>Runs once, when the next change of the quick slots is answered.</summary>
    public static Action? _callbackRequestChangeSlotItem;

    /// <summary>Redraws the quick slots when the item sits in one.</summary>
    public static void AutoEquipConsume(Item item)
    {
        if (!FitsQuickSlot(item))
            return;
        if (item.IsEquipped())
            WorldScreen.QuickSlotBar?.RefreshAll(Holdings.QuickSlots);
        RefreshBagBadge();
    }

    public static void EquipQuickSlotItem(Item item, int slot_index)
    {
        var slots = Holdings.QuickSlots;
        if (!FitsQuickSlot(item) || slots.ElementAtOrDefault(slot_index) == item.ZParamID)
            return;

        while (slots.Count <= slot_index)
            slots.Add(0);
        slots[slot_index] = item.ZParamID;
        RequestChangeItemQuickSlot();
        if (WorldScreen.QuickSlotBar is not { } bar)
            return;

        bar.RefreshAll(slots);
        if (slot_index == ItemHelper.MagicStoneSlot)
            ReqUseItem_MagicStone(bar.GetAutoInfo(QuickslotID._1) is { IsAuto: true } ? item.ZParamID : 0);
    }

    public static void RequestChangeItemQuickSlot()
    {
        Prompts.BeginWait();
        Server.ReqChangeItemQuickSlot(Holdings.QuickSlots);
        Recommender?.Review();
    }

    public static void ReceiveChangeItemQuickSlot(List<int>? zparam_ids)
    {
        Prompts.EndWait();
        if (zparam_ids is not null)
            WorldScreen.QuickSlotBar?.RefreshAll(zparam_ids);
        OneShot.Run(ref _callbackRequestChangeSlotItem);
    }

    /// <summary>Chooses the magic stone that attacks spend; 0 stops.</summary>
    public static void ReqUseItem_MagicStone(int magicStoneZParamID) =>
        // The button shows the change at once, so a press before the last one is answered must count.
        Network.ResponseLock.Insist(() =>
            Server.ReqUseItem_MagicStone(
                magicStoneZParamID,
                () =>
                {
                    Me.UseMagicStone = magicStoneZParamID != 0;
                    if (magicStoneZParamID != 0)
                        MyHero?.AttachMagicStoneFX(Holdings.MagicStone);
                    WorldScreen.QuickSlotBar?.SetAutoInfo(QuickslotID._1, Me.UseMagicStone);
                }
            )
        );

    public static void Send_UseItem_MagicStone_ToAREA(int unitIdx, int itemZParamID) =>
        Bag.AddUseMagicStoneUnit(unitIdx, itemZParamID);

    private static bool FitsQuickSlot(Item item) =>
        item.MainCategory == IC_Main_UseItem
        && (item.IsPotion || item.MiddleCategory is IC_Middle_PowerStone or IC_Middle_Scroll);
}
