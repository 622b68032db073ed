/*
 * Collects named rows by table while checking that names and ids do not clash. AddIds and AddTexts
 * parse their own line format and pass each row to Add; a fault comes back as text, and ReadLines
 * turns it into an error at that line. A faulty line is skipped and reading goes on, so one build
 * can report many. Rows must be added before Of is read.
 */
using Microsoft.CodeAnalysis;
using ZParam3.Schema;

namespace ZV.Generators.DesignData;

/// <summary>
/// The named rows of ids.def and the text files. Names share one namespace; ids are unique within a table.
/// </summary>
internal sealed class NameRegistry(TableSchema[] tables, Action<Diagnostic> report)
{
    /// <summary>
    /// Text rows go to this table, which must have named rows because Add indexes _rows with it.
    /// </summary>
    private const string TextTable = "TextTable";

    private static readonly DiagnosticDescriptor _fault = new(
        "ZVD001",
        "Bad named id",
        "{0}",
        "DesignData",
        DiagnosticSeverity.Error,
        isEnabledByDefault: true
    );

    /// <summary>
    /// Just the tables with named rows have a list here, so a missing key marks a table that
    /// ids.def may not fill, and Of must not be asked for one.
    /// </summary>
    private readonly Dictionary<string, List<NamedId>> _rows = tables
        .Where(table => table.HasNamedRows)
        .ToDictionary(table => table.Name, _ => new List<NamedId>());
    /// <summary>
    /// Starts with the table names, so a row that takes a table's name is reported as already named
    /// at tables.def.
    /// </summary>
    private readonly Dictionary<string, string> _placeOfName = tables.ToDictionary(
        table => table.Name,
        _ => "tables.def"
    );
    private readonly Dictionary<(string Table, int Id), string> _placeOfId = [];

    public IEnumerable<NamedId> Of(TableSchema table) => _rows[table.Name];

    public void AddIds(AdditionalText file) =>
        ReadLines(
            file,
            (line, place) =>
            {
                var words = DefinitionSyntax.Words(line);
                // The first word is the table and the rest is the row, which must have a name
                // here.
                if (NamedId.Parse(string.Join(" ", words.Skip(1))) is not { Name: not null } row)
                    return "expected \"Table Name [id]\"";

                return _rows.ContainsKey(words[0])
                    ? Add(words[0], row, place)
                    : $"{words[0]} is not a table marked \"named\" in tables.def";
            }
        );

    public void AddTexts(AdditionalText file) =>
        ReadLines(
            file,
            (line, place) =>
                NamedId.ParseTextLine(line) is { } text
                    ? Add(TextTable, text.Id, place)
                    : "expected \"T_NAME [id] = English\""
        );

    /// <summary>
    /// Passes each line and its place to <paramref name="read"/>, which answers with a fault or null.
    /// </summary>
    private void ReadLines(AdditionalText file, Func<string, string, string?> read)
    {
        var source = file.GetText()!;
        foreach (var (number, line) in DefinitionSyntax.Lines(source.ToString()))
        {
            if (read(line, $"{Path.GetFileName(file.Path)}:{number}") is not { } fault)
                continue;

            // Places count lines from 1 but source.Lines counts from 0.
            var span = source.Lines[number - 1].Span;
            var location = Location.Create(file.Path, span, source.Lines.GetLinePositionSpan(span));
            report(Diagnostic.Create(_fault, location, fault));
        }
    }

    private string? Add(string table, NamedId row, string place)
    {
        // Both checks come before anything is stored, so a refused row reserves neither its name
        // nor its id. Id 5 may appear in two tables, but a second 5 in the same table is a fault.
        if (row.Name is not null && _placeOfName.TryGetValue(row.Name, out var first))
            return $"{row.Name} is already named at {first}";
        if (_placeOfId.TryGetValue((table, row.Id), out first))
            return $"{table} id {row.Id} is already used at {first}";

        _placeOfId[(table, row.Id)] = place;
        // A nameless row still reserves its id but is not listed.
        if (row.Name is null)
            return null;

        _placeOfName[row.Name] = place;
        _rows[table].Add(row);
        return null;
    }
}
