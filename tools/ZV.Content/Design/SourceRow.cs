using ZParam3.Schema;

namespace ZV.Content.Design;

/// <summary>A cell as it was written.</summary>
/// <param name="IsQuoted">In an integer column, a quoted value is a text of its own and never a name.</param>
internal sealed record SourceCell(SourceLine Place, string Value, bool IsQuoted = false);

/// <summary>A row as it was written; a cell that was left out is null.</summary>
/// <param name="SpareKey">The key that the row gets if it gives none.</param>
internal sealed record SourceRow(SourceLine Place, TableSchema Table, SourceCell?[] Cells, int SpareKey = 0);
