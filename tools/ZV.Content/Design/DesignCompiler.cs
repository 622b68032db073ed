/*
 * Compile makes two passes over the sources. The first declares the names of keyed rows, so that a
 * cell may refer to a row further down or in another source; the second turns each cell into an
 * int and puts the row into the tables. Faults are collected while 0 stands in for the bad cell,
 * so one run can report many mistakes. The files are produced even then, and a caller must look at
 * Faults before using them.
 */
using System.Globalization;
using System.Text;
using ZParam3;
using ZParam3.Schema;

namespace ZV.Content.Design;

/// <summary>Resolves the names and numbers of source rows into the cells of the design-data file.</summary>
public sealed class DesignCompiler
{
    /// <summary>Key columns that are the row's own number; any other key means something (a level, an item).</summary>
    private static readonly string[] _ownKeyColumns = ["ID", "Id", "Index", "index", "No"];

    private readonly DesignTables _tables = new();
    /// <summary>
    /// Starts as a copy of the row names known to the code, so those keep their ids whatever the
    /// sources declare.
    /// </summary>
    private readonly Dictionary<string, int> _rowNames = new(DesignNames.Rows);
    private readonly List<ContentFault> _faults = [];

    /// <summary>
    /// Within one source a repeated key is a fault; a later source replaces the rows of an earlier one.
    /// </summary>
    public static CompiledDesign Compile(params DesignSource[] sources)
    {
        var compiler = new DesignCompiler();
        foreach (var row in sources.SelectMany(source => source.Rows))
            compiler.DeclareName(row);
        foreach (var source in sources)
            compiler.Add(source);
        return new(
            DesignFileWriter.Write(compiler._tables.ToDocument()),
            LanguageFile.Write(compiler._tables.Translations()),
            compiler._rowNames,
            compiler._faults.Distinct().ToList()
        );
    }

    private DesignCompiler() { }

    /// <summary>
    /// Decides whether a row may leave out its key and whether its key can declare a name.
    /// </summary>
    private static bool HasOwnKey(TableSchema table) =>
        table.HasNamedRows || _ownKeyColumns.Contains(table.Columns[0].Name);

    /// <summary>A whole number stands as it is; 2.5 and 25% are stored in ten-thousandths.</summary>
    private static int? ParseNumber(string text)
    {
        // With the divisor at ten thousand, 25% is 25 * 100 = 2500 and 2.5 is 25000, while 3 stays
        // 3 but 3.0 becomes 30000. 12.345% would be 1234.5, which no cell can hold, so it gives
        // null.
        const NumberStyles Style = NumberStyles.AllowLeadingSign | NumberStyles.AllowDecimalPoint;
        var scale =
            text.EndsWith('%') ? ZParamData_Ziv.DIVISOR / 100
            : text.Contains('.') ? ZParamData_Ziv.DIVISOR
            : 1;
        if (!decimal.TryParse(text.TrimEnd('%'), Style, CultureInfo.InvariantCulture, out var number))
            return null;

        // The range is tested by division before anything is multiplied, so the cast to int cannot
        // overflow.
        return Math.Abs(number) <= (decimal)int.MaxValue / scale && decimal.IsInteger(number * scale)
            ? (int)(number * scale)
            : null;
    }

    /// <summary>
    /// The first declaration of a name fixes its id, and a bare name may be repeated freely. A key
    /// that also gives a number must agree: if NAME already stands for 7, then "NAME 12" is a
    /// fault.
    /// </summary>
    private void DeclareName(SourceRow row)
    {
        if (!HasOwnKey(row.Table) || row.Cells[0] is not { IsQuoted: false } key)
            return;
        if (NamedId.Parse(key.Value) is not { Name: { } name } named)
            return;
        if (Lookup(name) is not { } known)
            _rowNames[name] = named.Id;
        else if (name != key.Value && known != named.Id)
            Fault(key.Place, $"{name} already stands for {known}");
    }

    private void Add(DesignSource source)
    {
        _faults.AddRange(source.Faults);
        Dictionary<(TableSchema, int), SourceLine> places = [];
        foreach (var row in source.Rows)
        {
            // Columns that the row leaves out stay 0.
            var cells = new int[row.Cells.Length];
            cells[0] = Key(row);
            for (var column = 1; column < cells.Length; column++)
            {
                if (row.Cells[column] is { } cell)
                    cells[column] = row.Table.Columns[column].IsText ? _tables.Intern(cell.Value) : Number(cell);
            }
            if (row.Table == DesignSource.TextTable && row.Cells[1] is { } text)
                CheckPlaceholders(text);

            // The place of the first row is kept for the message. The dictionary is new for each
            // source, which is what lets a later source reuse a key.
            if (!places.TryAdd((row.Table, cells[0]), row.Place))
                Fault(
                    row.Place,
                    $"{row.Table.Name} already has the key {row.Cells[0]?.Value ?? $"{cells[0]}"}, at {places[(row.Table, cells[0])]}"
                );
            _tables.Put(row.Table, cells);
        }
    }

    /// <summary>
    /// A key such as "NAME 12" is cut down to NAME and looked up, so the row gets the id settled in
    /// the first pass. Without a key the row gets its spare one; where the key carries meaning that
    /// is also a fault.
    /// </summary>
    private int Key(SourceRow row)
    {
        if (row.Cells[0] is { } key)
            return Number(NamedId.Parse(key.Value) is { Name: { } name } ? key with { Value = name } : key);
        if (!HasOwnKey(row.Table))
            Fault(row.Place, $"a row of {row.Table.Name} needs its {row.Table.Columns[0].Name}");
        return row.SpareKey;
    }

    /// <summary>
    /// The order of the tests matters. Empty and false give 0 even when quoted, but a quoted true
    /// is a text because quotes are tested before it. Names are tried before numbers.
    /// </summary>
    private int Number(SourceCell cell)
    {
        var value = cell.Value;
        if (value is "" or "false")
            return 0;
        if (cell.IsQuoted)
            return InlineText(cell);
        if (value == "true")
            return 1;
        if (DefinitionSyntax.IsName(value))
            return Lookup(value) ?? Fault(cell.Place, $"unknown name {value}");

        return ParseNumber(value)
            ?? Fault(cell.Place, $"{value} is not a name or a number that fits a cell; a text goes in quotes");
    }

    /// <summary>
    /// The id follows from the string's index, so the same text used twice gets one id and its row
    /// is merely put again. A string interned at 12 becomes the text AllottedEnd + 12.
    /// </summary>
    private int InlineText(SourceCell text)
    {
        CheckPlaceholders(text);

        // Past every fixed and allotted id, so it cannot meet a named text.
        var id = NamedId.AllottedEnd + _tables.Intern(text.Value);
        _tables.Put(DesignSource.TextTable, [id, _tables.Intern(text.Value)]);
        return id;
    }

    /// <summary>
    /// The parsed format is thrown away; only the exception counts. "{0} gold" and "{{" pass,
    /// "{name}" does not.
    /// </summary>
    private void CheckPlaceholders(SourceCell text)
    {
        try
        {
            CompositeFormat.Parse(text.Value);
        }
        catch (FormatException)
        {
            Fault(text.Place, "a placeholder is {0}, {1}... and a plain brace is doubled");
        }
    }

    /// <summary>
    /// Row names are tried before enumeration members.
    /// </summary>
    private int? Lookup(string name) =>
        _rowNames.TryGetValue(name, out var id) || DesignNames.Values.TryGetValue(name, out id) ? id : null;

    /// <summary>
    /// Returns 0 so that a caller can record the fault and fill the cell in one expression.
    /// </summary>
    private int Fault(SourceLine place, string message)
    {
        _faults.Add(new(place, message));
        return 0;
    }
}
