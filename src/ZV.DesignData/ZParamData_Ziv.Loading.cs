/*
 * Fills the store from the deserialized file: raw tables first, then strings and enumerators, and
 * last the typed tables. IndexTable cuts each flat cell list into rows and maps field keys to
 * positions, and LoadTable turns raw rows into typed ones through a RowReader. Missing parts and
 * repeated keys, names or ids raise InvalidDataException part way, with earlier entries already in
 * place.
 */
using System.Runtime.InteropServices;
using ZParamDTO;

namespace ZParam3;

public sealed partial class ZParamData_Ziv
{
    /// <summary>
    /// Fills the store from a design-data file and disposes of the stream. A store is filled only once.
    /// </summary>
    public void Init(Stream stream)
    {
        ZParamData data;
        using (stream)
            data = ZParamDTOSerializer.Deserialize(stream);
        Init(data);
    }

    public void InitForTestingZParamTools(string filename) => Init(File.OpenRead(filename));

    /// <summary>Fills the store. After a failure it is incomplete and must be thrown away.</summary>
    public void Init(ZParamData data)
    {
        var header = data.header ?? throw Corrupt("has no header");
        major_version = header.major_version;
        minor_version = header.minor_version;
        patch_version = header.patch_version;

        foreach (var table in data.tables ?? throw Corrupt("has no tables"))
            IndexTable(table);
        IndexStrings(data.resources ?? throw Corrupt("has no resources"));
        foreach (var enumeration in data.enums ?? throw Corrupt("has no enumerations"))
            IndexEnumerators(enumeration);
        // Typed rows draw on the raw tables, columns and strings, so those must be indexed by now.
        LoadTypedTables();
    }

    private static InvalidDataException Corrupt(string fault) => new($"The design data {fault}.");

    private void IndexTable(TableDTO table)
    {
        var name = table.id_string ?? throw Corrupt($"has no name for table {table.id}");
        if (table.fields is not { Count: > 0 } fields)
            throw Corrupt($"has no columns in table {name}");

        AddName(name, table.id);

        var width = fields.Count;
        var rowCount = Math.Max(table.no_rows, 0);
        // A null list gives an empty span, so a table with no rows needs no content.
        var content = CollectionsMarshal.AsSpan(table.content);
        // The product is a long because two large ints could overflow and slip past the check.
        // Three rows of 4 columns need 12 cells; surplus cells are ignored.
        if ((long)rowCount * width > content.Length)
            throw Corrupt($"has too few cells in table {name}");

        var rows = tables_[table.id] = new(rowCount);
        for (var row = 0; row < rowCount; row++)
        {
            // With 4 columns, row 2 takes cells 8 to 11, and the first of them is the row's key.
            var cells = content.Slice(row * width, width).ToArray();
            if (!rows.TryAdd(cells[0], cells))
                throw Corrupt($"repeats row {cells[0]} in table {name}");
        }

        var columns = field_indices_[table.id] = new(width);
        foreach (var (column, field) in fields.Index())
        {
            if (!columns.TryAdd(field.key_value, column))
                throw Corrupt($"repeats column {field.key_value} in table {name}");
        }
    }

    private void IndexStrings(List<ResourceDTO> resources)
    {
        // Id 0 is reserved: it is set here, and a resource with that id is passed over below.
        string_[0] = "";
        foreach (var resource in resources)
        {
            var isText = resource is { value_type: ZParamDTO.ValueType.VT_ResString, id: not 0 };
            if (isText && !string_.TryAdd(resource.id, resource.raw_data ?? ""))
                throw Corrupt($"repeats string {resource.id}");
        }
    }

    private void IndexEnumerators(EnumDTO enumeration)
    {
        foreach (
            var member in enumeration.enumerators ?? throw Corrupt($"has no members in enumeration {enumeration.id}")
        )
        {
            var name = member.id_string ?? throw Corrupt($"has no name for enumerator {member.id}");
            AddName(name, member.id);
            // AddName has just refused a repeated name, so this can't overwrite another member's
            // value.
            names2values_[name] = member.value;
        }
    }

    private void AddName(string name, int id)
    {
        // Tables and enumerators share both maps, so names and ids must be unique across the two
        // kinds.
        if (!id2names_.TryAdd(id, name) || !names2id_.TryAdd(name, id))
            throw Corrupt($"repeats the name {name} or its id {id}");
    }

    private Dictionary<int, TRow> LoadTable<TRow>(string name)
        where TRow : class, IDesignRow, new()
    {
        var schema = DesignSchema.Find(name)!;
        var rawRows = Require(tables_, schema.Id);
        // Positions follow the schema's order, and a column that the file lacks comes out as -1,
        // which the assertion below refuses.
        var columns = Array.ConvertAll(schema.Columns, column => GetFieldIndex(schema.Id, column.Key));
        Assert(!columns.Contains(-1));

        var rows = new Dictionary<int, TRow>(rawRows.Count);
        foreach (var (key, cells) in rawRows)
        {
            var reader = new RowReader(this, cells, columns);
            var row = new TRow();
            row.Read(ref reader);
            rows.Add(key, row);
        }
        // Registered by name so that GetRow can find the table without knowing its row type.
        _typedTables[name] = rows;
        return rows;
    }
}
