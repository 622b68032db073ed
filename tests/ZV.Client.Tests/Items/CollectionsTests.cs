/*
 * Checks that a completed collection adds its 40 health once, however often its records arrive,
 * and again once for a rebuilt hero.
 */
using Shared;
using ZV.Logic;

namespace ZV.Tests;

public sealed class CollectionsTests : ItemTest
{
    [Fact]
    public void ACompletedCollectionCountsOnceForEachHero()
    {
        var entry = ZParam.FindData(
            Design.data_CollectionInfo,
            row => row.Demand_ItemID == Id("Material_Essence_Field")
        )!;
        List<Shared.Collection> records =
        [
            new() { index = entry.Index, complete = true },
            new() { index = entry.Index - 1 },
        ];
        Logic.Collection.Send_CollectionInfo(records);
        Logic.Collection.Send_CollectionInfo(records);
        Assert.Equal(40, Stat(STAT_MaxHPAdd));

        RebuildHero();
        Logic.Collection.ApplyStatAfterMapLoading();
        // Asks for the list after the stats were already applied to the new hero, so the reply
        // must not add a second 40.
        Logic.Collection.Req_CollectionInfo(true, null);
        Answer("Req_CollectionInfo", records, 0);
        Assert.Equal(40, Stat(STAT_MaxHPAdd));
    }
}
