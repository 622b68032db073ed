using ZParam3;
using ZParam3.Schema;

namespace ZV.DesignData.Tests;

public class SchemaTests
{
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
    public void AllottedIdsNeverChange() => Assert.Equal(830_002_220, NamedId.Allot("a"));
}
