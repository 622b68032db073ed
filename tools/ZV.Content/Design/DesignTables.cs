using ZParam3;
using ZParam3.Schema;
using ZParamDTO;

namespace ZV.Content.Design;

/// <summary>Finished rows of every table, in the order added, and the strings that their text cells point to.</summary>
public sealed class DesignTables
{
    /// <summary>Enumerators need ids of their own, which no table has.</summary>
    private const int FirstEnumeratorId = NamedId.FirstAllotted;

    private readonly Dictionary<TableSchema, OrderedDictionary<int, int[]>> _rows = DesignSchema.Tables.ToDictionary(
        table => table,
        _ => new OrderedDictionary<int, int[]>()
    );
    private readonly OrderedDictionary<string, int> _strings = new() { [""] = 0 };

    /// <summary>The cell value that stands for a text.</summary>
    public int Intern(string text)
    {
        _strings.TryAdd(text, _strings.Count);
        return _strings[text];
    }

    /// <summary>Adds a row, or replaces the one that has its key.</summary>
    public void Put(TableSchema table, int[] cells) => _rows[table][cells[0]] = cells;

    public ZParamData ToDocument() =>
        new()
        {
            header = new() { major_version = 1 },
            tables = [.. DesignSchema.Tables.Select(Table)],
            resources =
            [
                .. _strings.Select(text => new ResourceDTO
                {
                    id = text.Value,
                    value_type = ZParamDTO.ValueType.VT_ResString,
                    raw_data = text.Key,
                }),
            ],
            enums = Enumerations(),
        };

    /// <summary>The rows are written in English, so the English file repeats their translatable cells.</summary>
    public IEnumerable<KeyValuePair<string, string>> Translations()
    {
        foreach (var table in DesignSchema.TextTables)
        {
            // The game reports a column that the file never mentions, so an empty table gets one blank row.
            var rows = _rows[table].Values.DefaultIfEmpty(new int[table.Columns.Length]);
            foreach (var (index, column) in table.Columns.Index().Where(column => column.Item.IsTranslatable))
            {
                foreach (var cells in rows)
                    yield return new(
                        LanguageFile.Key(table.Name, column.Name, cells[0]),
                        _strings.GetAt(cells[index]).Key
                    );
            }
        }
    }

    private static List<EnumDTO> Enumerations()
    {
        var id = FirstEnumeratorId;
        return
        [
            .. DesignNames.ValueEnumerations.Select(type => new EnumDTO
            {
                id_string = type.Name,
                enumerators =
                [
                    .. DesignNames
                        .Members(type)
                        .Select(member => new EnumeratorDTO
                        {
                            id = id++,
                            id_string = member.Name,
                            value = member.Value,
                        }),
                ],
            }),
        ];
    }

    private TableDTO Table(TableSchema table) =>
        new()
        {
            id = table.Id,
            id_string = table.Name,
            fields =
            [
                .. table.Columns.Select(column => new FieldDTO { id_string = column.Name, key_value = column.Key }),
            ],
            no_rows = _rows[table].Count,
            content = [.. _rows[table].Values.SelectMany(cells => cells)],
        };
}
