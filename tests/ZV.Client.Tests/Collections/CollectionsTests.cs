/*
 * Checks how collection records turn into hero stats and into the diamond price of finishing an
 * entry. One test uses the regular design and server replies; the others swap in a three-row table
 * and feed the container directly.
 */
namespace ZV.Tests;

public sealed class CollectionsTests : ItemTest
{
    private const _ID_StatInfo Might = (_ID_StatInfo)1;

    [Fact]
    public void ACompletedCollectionCountsOnceForEachHero()
    {
        var entry = ZParam.FindData(
            Design.GetAllData_CollectionInfo(),
            row => row.Demand_ItemID == Id("Material_Essence_Field")
        )!;
        List<Shared.Collection> records =
        [
            new() { index = entry.Index, complete = true },
            new() { index = entry.Index - 1 },
        ];
        // The same records come twice, yet the stat stays at 40 rather than 80. The incomplete
        // second record adds nothing.
        Logic.Collection.Send_CollectionInfo(records);
        Logic.Collection.Send_CollectionInfo(records);
        Assert.Equal(40, Stat(STAT_MaxHPAdd));

        // A rebuilt hero needs the bonus applied again after map loading, and the reply that
        // follows must not add it a second time.
        RebuildHero();
        Logic.Collection.ApplyStatAfterMapLoading();
        Logic.Collection.Req_CollectionInfo(true, null);
        Answer("Req_CollectionInfo", records, 0);
        Assert.Equal(40, Stat(STAT_MaxHPAdd));
    }

    /// <summary>
    /// The price is DiaValue times the missing share. Entry 2 lacks 1 of 4, so 10 * 1/4 = 2.5 gives
    /// 2; entry 3 lacks 1 of 10, so 0.5 gives 1, not a free finish; nothing missing costs 0.
    /// </summary>
    [Theory]
    [InlineData(2, 3, 2)]
    [InlineData(3, 9, 1)]
    [InlineData(3, 10, 0)]
    public void FinishingAnEntryCostsItsMissingShare(int index, int registered, int diamonds)
    {
        UseThreeEntries();
        Me.CollectionContainer.Input_Data_Collections_Current([new() { index = index, count = registered }], -1);
        Assert.Equal(diamonds, Me.CollectionContainer.GetSubDiaDemand(index));
    }

    [Fact]
    public void OnlyCompleteEntriesGrantTheirStat()
    {
        UseThreeEntries();
        Me.CollectionContainer.Input_Data_Collections_Current(
            [
                new()
                {
                    index = 2,
                    count = 4,
                    complete = true,
                },
                new() { index = 3, count = 1 },
                new() { index = 99, complete = true },
            ],
            -1
        );
        Me.CollectionContainer.Build_Completed_Collection_Stat();

        // The total covers the whole table, 100 + 10 + 1, whereas the completed sum holds just
        // entry 2. Record 99 has no row and is passed over.
        Assert.Equal([(Might, 111)], Stats(Me.CollectionContainer.Dic_Total_Collection_Stat));
        Assert.Equal([(Might, 10)], Stats(Me.CollectionContainer.Dic_Completed_Collection_Stat));
        Assert.Empty(
            Me.CollectionContainer.GetCompletedCollectionDic(ZParamData_Ziv.CollectionType.CollectionType_Material)!
        );
        Assert.Equal(
            (1, false),
            (Me.CollectionContainer.GetChildCompleteCount(1), Me.CollectionContainer.IsAllComplete(1))
        );
    }

    /// <summary>
    /// Init comes after the design swap, so that the container is set up from these rows.
    /// </summary>
    private static void UseThreeEntries()
    {
        TestDesign.UseOnly(
            """
            CollectionInfo:
              - columns: [Index, GroupIndex, GroupType, CollectionType, DemandValue, DiaValue, StatID, StatValue]
              - [1, 1, GroupType_Main, 0, 1, 99, 1, 100]
              - [2, 1, GroupType_Sub, 0, 4, 10, 1, 10]
              - [3, 1, GroupType_Sub, 1, 10, 5, 1, 1]
            """
        );
        Me.CollectionContainer.Init();
    }
}
