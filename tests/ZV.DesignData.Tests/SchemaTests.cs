/*
 * Checks rules that hold across the whole design schema: distinct ids and keys, text tables
 * numbered in order, and numbered columns that can also be read as one list. The tests share no
 * state.
 */
using ZParam3;
using ZParam3.Schema;
using static ZParam3.ZParamData_Ziv;

namespace ZV.DesignData.Tests;

public sealed class SchemaTests
{
    /// <summary>
    /// Ids and keys go into one pool, so a column key equal to a table's id fails too.
    /// </summary>
    [Fact]
    public void TableIdsAndColumnKeysAreAllDistinct() =>
        Assert.Distinct(
            DesignSchema.Tables.SelectMany(table => table.Columns.Select(column => column.Key).Append(table.Id))
        );

    [Fact]
    public void TextTablesAreNumberedWithoutGaps() =>
        Assert.Equal(
            Enumerable.Range(0, TextInfo.TextTableInfo.TableLength),
            DesignSchema.TextTables.Select(table => table.TextIndex!.Value)
        );

    [Fact]
    public void NumberedColumnsAreAlsoLists()
    {
        Assert.Equal([1, 2], new Data_BonusStat { BonusStat01Value = 1, BonusStat02Value = 2 }.BonusStatValues);
        Assert.Equal(
            [1, 2, 3],
            new Data_ItemEnchantInfo
            {
                Gold_S1 = 1,
                Gold_S2 = 2,
                Gold_S3 = 3,
            }.Golds[..3]
        );
        // Columns left unset keep their place in the list, as "" here and as 0 in the next line.
        Assert.Equal(["a", "b", ""], new Data_Gimmick { PrefabName1 = "a", PrefabName2 = "b" }.PrefabNames);
        Assert.Equal([1, 2, 0], new Data_CollectionInfo { Demand_ItemID = 1, Demand_ItemID_02 = 2 }.Demand_ItemIDs);
    }

    /// <summary>
    /// The number is pinned because Allot derives an id from the text; deriving it otherwise would
    /// give existing names new ids.
    /// </summary>
    [Fact]
    public void AllottedIdsNeverChange() => Assert.Equal(830_002_220, NamedId.Allot("a"));
}
