using Shared;
using ZParam3;
using ZV.UI;

namespace ZV.Scenarios;

/// <summary>Hands the hero items and finds them in the item windows.</summary>
public abstract class BagScenario : Scenario
{
    private long _lastIdx = 9000;

    protected static ItemContainer Bag => Holdings.Bag;

    protected static void OpenBag(Player player)
    {
        if (!WigMainMenu.IsMenuOpen)
            player.Click("buttonMainMenu");
        player.Wait(1);
        if (WorldScreen.IfOpen<WinBag>() is null)
        {
            player.Click("mainButtonList0");
            player.Click("buttonBag");
        }
        player.Wait(2);
    }

    /// <summary>The sample hero's bag is as large as it gets, so it is shrunk first.</summary>
    protected static void BuyRoom(Player player, string button)
    {
        Me.CurrencyContainer.SetCurrency(CurrencyType.InventorySize, 50, 0, 0);
        player.Click(button);
        player.Confirm("more-room");
        player.Confirm("enlarged");
        Assert.True(Holdings.Of(CurrencyType.InventorySize) > 50);
    }

    public static void ClickItem(Player player, long idx, string grid = "wig_haveItemArea", float heldSeconds = 0)
    {
        player.Wait(0.5f);
        var slot = player.Find(grid)!.GetComponent<WigHaveItemArea>()!.GetItemSlot(idx)!;
        player.ClickAt(Manager.Instance.UICamera.WorldToScreenPoint(slot.Transform.Position).XY, heldSeconds);
        player.Wait(0.5f);
    }

    protected static int CountOf(string name) =>
        Bag.haveAllItemList.Where(item => Names.Item(item.ZParamID) == name).Sum(item => item.ItemStack);

    protected ItemData Record(string name, int stack = 1)
    {
        var row = Design
            .GetAllData_Item()
            .Values.First(row => Names.Item(row.ID) == name && (row.EquipHero is 0 or (int)_ID_Hero.H_Warrior));
        return new()
        {
            ItemIdx = ++_lastIdx,
            ZParamID = row.ID,
            ItemStack = stack,
            ItemState =
                row.Middle == ZParamData_Ziv.ItemMiddleCategory.IC_Middle_jewellery
                    ? ItemState.JewelBox
                    : ItemState.Inven,
        };
    }

    protected long Give(string name, int stack = 1, Action<ItemData>? change = null)
    {
        var record = Record(name, stack);
        change?.Invoke(record);
        Bag.AddItem(new Item(record));
        return record.ItemIdx;
    }
}
