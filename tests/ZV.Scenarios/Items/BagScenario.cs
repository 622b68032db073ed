/*
 * Gives scenarios about items their shared steps: finding an item's slot in a list, clicking it,
 * counting what the bag holds and buying room. Slots are looked up by the item's index and turned
 * into screen points through the interface camera.
 */
using ZV.UI;

namespace ZV.Scenarios;

/// <summary>Finds items in the windows that list them.</summary>
public abstract class BagScenario : Scenario
{
    protected static ItemContainer Bag => Holdings.Bag;

    /// <summary>The sample hero's bag is as large as it gets, so it is shrunk first.</summary>
    protected static void BuyRoom(Player player, string button)
    {
        player.SetFunds(CurrencyType.InventorySize, 50);
        player.Click(button);
        player.Confirm("more-room");
        player.Confirm("enlarged");
        Assert.True(Holdings.Of(CurrencyType.InventorySize) > 50);
    }

    /// <summary>
    /// Waits before the lookup so that the list can fill, and after the click so that its effect
    /// shows. The grid's node must carry a WigHaveItemArea; SlotOf does without one.
    /// </summary>
    public static void ClickItem(Player player, long idx, string grid = "wig_haveItemArea", float heldSeconds = 0)
    {
        player.Wait(0.5f);
        var slot = player.Find(grid)!.GetComponent<WigHaveItemArea>()!.GetItemSlot(idx)!;
        player.ClickAt(Manager.Instance.UICamera.WorldToScreenPoint(slot.Transform.Position).XY, heldSeconds);
        player.Wait(0.5f);
    }

    protected static Vector2 SlotOf(Player player, string grid, long idx)
    {
        player.Wait(0.5f);
        var slot = player.Find(grid)!.GetComponentsInChildren<ItemSlot>().First(slot => slot.GetItemIdx() == idx);
        return Manager.Instance.UICamera.WorldToScreenPoint(slot.Transform.Position).XY;
    }

    /// <summary>
    /// Adds up stacks, so stacks of 3 and 4 under one name count as 7.
    /// </summary>
    protected static int CountOf(string name) =>
        Bag.haveAllItemList.Where(item => Names.Item(item.ZParamID) == name).Sum(item => item.ItemStack);
}
