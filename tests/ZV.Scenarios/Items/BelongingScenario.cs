using ZV.UI;

namespace ZV.Scenarios;

/// <summary>Reaches the windows of the main menu and the slots of their grids by pointer.</summary>
public abstract class BelongingScenario : BagScenario
{
    protected static Vector2 SlotOf(Player player, string grid, long idx)
    {
        player.Wait(0.5f);
        var slot = player.Find(grid)!.GetComponentsInChildren<ItemSlot>().First(slot => slot.GetItemIdx() == idx);
        return Manager.Instance.UICamera.WorldToScreenPoint(slot.Transform.Position).XY;
    }
}
