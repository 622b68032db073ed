using ZParam3.Schema;

namespace ZV.Content.Design;

/// <summary>A cell as it was written.</summary>
/// <param name="IsQuoted">In an integer column, a quoted value is a text of its own and never a name.</param>
internal sealed record SourceCell(SourceLine Place, string Value, bool IsQuoted = false);

/// <summary>A row as it was written; a cell that was left out is null.</summary>
/// <param name="SpareKey">The key that the row gets if it gives none.</param>
internal sealed record SourceRow(SourceLine Place, TableSchema Table, SourceCell?[] Cells, int SpareKey = 0)
{
    /// <summary>The row's own name, or its number if it has none.</summary>
    public string Key => Cells[0] is { } key ? NamedId.Parse(key.Value)?.Name ?? key.Value : $"{SpareKey}";

    /// <summary>What a column holds; empty if it was left out.</summary>
    public string this[string column] =>
        Cells[Array.FindIndex(Table.Columns, known => known.Name == column)]?.Value ?? "";

    /// <summary>The columns that were filled, but for the key.</summary>
    public IEnumerable<(string Column, string Value)> Filled =>
        from index in Enumerable.Range(1, Cells.Length - 1)
        where Cells[index] is { IsQuoted: false, Value: not ("" or "0" or "false") }
        select (Table.Columns[index].Name, Cells[index]!.Value);
}
