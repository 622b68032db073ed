using ZParam3.Schema;

namespace ZParam3;

/// <summary>The design tables and their columns, for code that works on any table by name or number.</summary>
public static class DesignSchema
{
    /// <summary>Every table, in load order.</summary>
    public static IReadOnlyList<TableSchema> Tables { get; } = ReadTables();

    /// <summary>The tables with translatable columns, by their <c>TextInfo</c> number.</summary>
    public static IReadOnlyList<TableSchema> TextTables { get; } =
        Tables.Where(table => table.TextIndex is not null).OrderBy(table => table.TextIndex).ToArray();

    private static readonly Dictionary<string, TableSchema> _byName = Tables.ToDictionary(table => table.Name);

    public static TableSchema? Find(string tableName) => _byName.GetValueOrDefault(tableName);

    private static TableSchema[] ReadTables()
    {
        using var reader = new StreamReader(typeof(DesignSchema).Assembly.GetManifestResourceStream("tables.def")!);
        return TableSchema.ParseAll(reader.ReadToEnd());
    }
}
