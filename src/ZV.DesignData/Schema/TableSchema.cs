/*
 * Parses the table definitions: ParseAll cuts the source into blocks, and the constructor reads
 * the name, id and options from the head line and one column from each word below it. Columns keep
 * their written order, which is the order in which RowReader hands out cells.
 */
namespace ZParam3.Schema;

/// <summary>One design table as tables.def declares it.</summary>
public sealed class TableSchema
{
    private const string TextsOption = "texts=";

    public string Name { get; }
    public int Id { get; }
    public bool HasNamedRows { get; }
    public bool HasRowConstants { get; }

    /// <summary>The table's number in <c>TextInfo</c>, if it has translatable columns.</summary>
    public int? TextIndex { get; }

    public ColumnSchema[] Columns { get; }
    public string[] TranslatableColumns { get; }

    public static TableSchema[] ParseAll(string source) =>
        DefinitionSyntax.Blocks(source).Select(block => new TableSchema(block.Head, block.Body)).ToArray();

    private TableSchema(string[] head, List<string> columns)
    {
        // The first word joins name and id, so "Wing=12" gives Wing and 12.
        var nameAndId = head[0].Split('=');
        Name = nameAndId[0];
        Id = int.Parse(nameAndId[1]);
        HasNamedRows = head.Contains("named");
        HasRowConstants = head.Contains("constants");
        // "texts=3" gives 3; without the option TextIndex stays null.
        if (head.FirstOrDefault(word => word.StartsWith(TextsOption, StringComparison.Ordinal)) is { } texts)
            TextIndex = int.Parse(texts.Substring(TextsOption.Length));
        Columns = columns.Select(column => new ColumnSchema(column)).ToArray();
        TranslatableColumns = Columns.Where(column => column.IsTranslatable).Select(column => column.Name).ToArray();
    }
}
