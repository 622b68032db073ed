using ZV.UI;

namespace ZV.Scenarios;

/// <summary>Finding and using items in the windows that list them.</summary>
internal static class BagSteps
{
    /// <summary>The first item of that name that the hero has.</summary>
    public static Item Owned(string name) =>
        Holdings.Bag.haveAllItemList.First(item => Names.Item(item.ZParamID) == name);

    public static int CountOf(string name) => Holdings.CountOf(Player.ItemCalled(name));

    /// <param name="idx">
    /// The item's index, as <see cref="Player.Receive(string, int, Action{Shared.ItemData}?)"/> gives it.
    /// </param>
    /// <param name="grid">The node of the list.</param>
    public static void ClickItem(this Player player, long idx, string grid = "wig_haveItemArea", float heldSeconds = 0)
    {
        player.Wait(0.5f);
        var slot = player.Find(grid)!.GetComponent<WigHaveItemArea>()!.GetItemSlot(idx)!;
        player.ClickAt(Player.MiddleOf(slot.SceneObject), heldSeconds);
        player.Wait(0.5f);
    }

    /// <summary>Where an item lies in a list of any kind, in pixels.</summary>
    public static Vector2 SlotOf(this Player player, string grid, long idx)
    {
        player.Wait(0.5f);
        var slots = player.Find(grid)!.GetComponentsInChildren<ItemSlot>();
        return Player.MiddleOf(slots.First(slot => slot.GetItemIdx() == idx).SceneObject);
    }

    /// <summary>Puts an item of the list on the bench beside it.</summary>
    public static void Register(this Player player, Item item, string grid = "wig_haveItemArea")
    {
        player.ClickItem(item.Idx, grid);
        player.ClickText("Place");
    }

    /// <summary>The sample hero's bag is as large as it gets, so it is shrunk first.</summary>
    public static void BuyRoom(this Player player, string button)
    {
        player.SetFunds(CurrencyType.InventorySize, 50);
        player.Click(button);
        player.Confirm("more-room");
        player.Confirm("enlarged");
        Assert.True(Holdings.Of(CurrencyType.InventorySize) > 50);
    }
}
