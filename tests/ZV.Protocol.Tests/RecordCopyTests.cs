/*
 * Checks that Copy on records is deep: changes to a copy's lists, to the records in them and to
 * nested records must not show in the first.
 */
using Shared;

namespace ZV.Protocol.Tests;

public sealed class RecordCopyTests
{
    [Fact]
    public void AChangedCopyLeavesTheFirstAlone()
    {
        ItemData item = new() { ItemStack = 1, itemOptionDataList = [new() { Ratio = 2 }] };
        // The callback changes the copy at two depths, its own field and a record within its list.
        var stack = item.Copy(copy => (copy.ItemStack, copy.itemOptionDataList[0].Ratio) = (5, 6));
        Assert.Equal((1, 2, 5, 6), (item.ItemStack, Ratio(item), stack.ItemStack, Ratio(stack)));

        RideData ride = new() { RideEssenceZParamIDs = [3] };
        ride.Copy().RideEssenceZParamIDs.Add(4);
        Assert.Equal([3], ride.RideEssenceZParamIDs);

        TalismanExchangeOptionData swap = new();
        swap.Copy().sourceOptionData.Ratio = 7;
        Assert.Equal(0, swap.sourceOptionData.Ratio);

        static int Ratio(ItemData item) => item.itemOptionDataList[0].Ratio;
    }
}
