/*
 * Read parses the YAML, ReadTable finds the schema for each table name, and ReadRows walks the
 * entries from top to bottom while Fill makes the cells of each row. Faults go to the target and
 * reading carries on with the next entry, but YAML that does not parse ends the file. The _side
 * field is state shared by these methods: it is set while the rows of a paired table name are read
 * and decides what Chosen returns.
 */
using System.Text.RegularExpressions;
using YamlDotNet.Core;
using YamlDotNet.RepresentationModel;
using ZParam3;
using ZParam3.Schema;

namespace ZV.Content.Design;

/// <summary>Reads one YAML file of design rows: a list of rows under each table's name.</summary>
internal sealed partial class RowFileReader(DesignSource target, string file)
{
    private const string DefaultsEntry = "defaults";
    private const string ColumnsEntry = "columns";

    /// <summary>The side of each "(first|second)" that is being read; 0 leaves them as they are.</summary>
    private int _side;

    /// <summary>
    /// Either side may be empty, but neither can hold a parenthesis or a bar, so choices do not
    /// nest.
    /// </summary>
    [GeneratedRegex(@"\(([^()|]*)\|([^()|]*)\)")]
    private static partial Regex Choice { get; }

    public void Read(string yaml)
    {
        var stream = new YamlStream();
        try
        {
            stream.Load(new StringReader(yaml));
        }
        catch (Exception error) when (error is YamlException or InvalidOperationException)
        {
            target.Faults.Add(
                new(new(file, (int)((error as YamlException)?.Start.Line ?? 1)), $"bad YAML: {error.Message}")
            );
            return;
        }

        foreach (var root in stream.Documents.Select(document => document.RootNode))
        {
            if (root is not YamlMappingNode tables)
            {
                Fault(root, "expected table names, each with a list of rows");
                continue;
            }
            foreach (var (name, rows) in tables)
                ReadTable(name, rows);
        }
    }

    /// <summary>
    /// Matches a mapping with exactly one entry, under the given name, and gives its value;
    /// otherwise null. A row whose only cell is in a column of that name would be taken for a
    /// directive.
    /// </summary>
    private static YamlNode? Directive(YamlNode entry, string name) =>
        entry is YamlMappingNode { Children: [var (key, value)] } && key.ToString() == name ? value : null;

    /// <summary>
    /// A choice in the table name reads the same rows twice. Under "(Red|Blue)Team" a cell "(1|2)"
    /// is 1 in RedTeam and 2 in BlueTeam. Under a plain table name the cell keeps its text as
    /// written.
    /// </summary>
    private void ReadTable(YamlNode name, YamlNode rows)
    {
        if (!Choice.IsMatch(name.ToString()))
        {
            ReadTable(name, name.ToString(), rows);
            return;
        }

        for (_side = 1; _side <= 2; _side++)
            ReadTable(name, Chosen(name.ToString()), rows);
        // Without this, the tables that follow would have their choices resolved too.
        _side = 0;
    }

    private void ReadTable(YamlNode name, string tableName, YamlNode rows)
    {
        if (DesignSchema.Find(tableName) is not { } table)
            Fault(name, $"unknown table {tableName}");
        else if (rows is not YamlSequenceNode entries)
            Fault(name, $"expected a list of rows under {tableName}");
        else
            ReadRows(table, entries);
    }

    private void ReadRows(TableSchema table, YamlSequenceNode entries)
    {
        // Stays blank, because Fill works on a copy. Each defaults entry starts from it and so
        // replaces the one before instead of adding to it.
        var blank = new SourceCell?[table.Columns.Length];
        var defaults = blank;
        IList<YamlNode> columns = [];

        // Rising within the file, and far from those of every other file.
        var spareKey = NamedId.Allot($"{Path.GetFileName(file)}/{table.Name}");
        // Uses the defaults in force at this point of the file. The spare key moves on even for a
        // row with a key of its own, so inserting a row shifts the spare keys of those below it.
        void AddRow(YamlNode row, IEnumerable<KeyValuePair<YamlNode, YamlNode>> cells) =>
            target.Rows.Add(new(Place(row), table, Fill(table, defaults, cells), spareKey++));

        foreach (var entry in entries)
        {
            // Directives are tested first because they are mappings as well and would otherwise be
            // read as rows. A list may be shorter than the columns: with columns A, B, C the entry
            // [1, 2] fills A and B and leaves C at its default.
            if (Directive(entry, DefaultsEntry) is YamlMappingNode values)
                defaults = Fill(table, blank, values);
            else if (Directive(entry, ColumnsEntry) is YamlSequenceNode names)
                columns = names.Children;
            else if (entry is YamlMappingNode cells)
                AddRow(entry, cells);
            else if (entry is YamlSequenceNode list && list.Children.Count <= columns.Count)
                AddRow(entry, columns.Zip(list, KeyValuePair.Create));
            else
                Fault(entry, "expected { Column: value }, or [values] no longer than the \"columns\" above it");
        }
    }

    private SourceCell?[] Fill(
        TableSchema table,
        SourceCell?[] defaults,
        IEnumerable<KeyValuePair<YamlNode, YamlNode>> values
    )
    {
        // A column that is not named keeps its default, or null if there is none. An empty value
        // that is written out replaces the default.
        var cells = defaults.ToArray();
        foreach (var (nameNode, value) in values)
        {
            var name = nameNode.ToString();
            var column = Array.FindIndex(table.Columns, column => column.Name == name);
            // A faulty entry leaves its cell unchanged. Any style but plain counts as quoted, so a
            // block text does too.
            if (column < 0)
                Fault(nameNode, $"{table.Name} has no column {name}");
            else if (value is not YamlScalarNode scalar)
                Fault(value, $"{name} takes a single value; quote a text that starts with [ or {{");
            else
                cells[column] = new(Place(value), Chosen(scalar.Value ?? ""), scalar.Style != ScalarStyle.Plain);
        }
        return cells;
    }

    private string Chosen(string text) =>
        _side == 0 ? text : Choice.Replace(text, choice => choice.Groups[_side].Value);

    private SourceLine Place(YamlNode node) => new(file, (int)node.Start.Line);

    private void Fault(YamlNode node, string message) => target.Faults.Add(new(Place(node), message));
}
