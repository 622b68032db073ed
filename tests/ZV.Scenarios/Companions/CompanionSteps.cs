/*
 * Hands stacks of an item to the player as if they had just been received. The overload with a
 * name looks up the item's ID and passes it to the other, which builds the stack and steps once.
 */
using ZV.UI;

namespace ZV.Scenarios;

/// <summary>What the scenarios of the growth windows do alike.</summary>
internal static class CompanionSteps
{
    /// <summary>
    /// Shared by all callers and counted up for each stack, so that no two stacks handed out here
    /// have the same index.
    /// </summary>
    private static long _nextItemIdx = 9000;

    public static void ReceiveMaterial(this Player player, string name, int count)
    {
        // Takes the first item of that name, and throws if there is none.
        var itemID = Design.GetAllData_Item().Keys.First(id => Names.Item(id) == name);
        player.ReceiveMaterial(itemID, count);
    }

    public static void ReceiveMaterial(this Player player, int itemID, int count)
    {
        Logic.Items.ReceiveItemList([
            new()
            {
                ItemIdx = _nextItemIdx++,
                ZParamID = itemID,
                ItemStack = count,
            },
        ]);
        player.Step();
    }
}
