/*
 * Tests the reader of compiled design files against bytes in the protobuf wire format, assembled
 * by the small helpers at the end. Int, Text and Nested write single fields, Table builds a table
 * record from them, and Join strings records into a file. The static fields hold the parts of one
 * good file, and the tests load it, or a damaged or incomplete mix of the parts, into a new store.
 * Static fields are initialised from top to bottom, so each part must stay above the fields that
 * use it.
 */
using ZParam3;
using ZParamDTO;

namespace ZV.DesignData.Tests;

/// <summary>
/// Files put together byte by byte, so that the reader is held to the format and not to our own writer.
/// </summary>
public sealed class DesignFileTests
{
    private const string AssertionMessage = "zparam internal error or data corrupt!";
    private const int TextId = 7;
    private const int ExtraColumn = 5;

    private static readonly byte[] _header = Nested(1, Int(1, 3), Int(2, 2), Int(3, 1));
    private static readonly byte[] _enumeration = Nested(
        2,
        Int(1, 10),
        Nested(3, Int(1, 11), Text(2, "Red"), Int(3, -4))
    );
    private static readonly byte[] _resource = Nested(5, Int(1, TextId), Int(3, 12), Text(4, "안녕"));

    // TextTable with a column that the game does not know before its text, and its cells partly packed.
    private static readonly byte[] _texts = Table(
        ZParamData_Ziv.TextTable,
        "TextTable",
        [ZParamData_Ziv._Field.TextTable.ID, ExtraColumn, ZParamData_Ziv._Field.TextTable.Desc],
        Int(4, 2),
        Nested(5, Varint(900), Varint(-1), Varint(TextId), Varint(20)),
        Int(5, 0),
        Int(5, 0),
        Text(9, "an unknown field")
    );

    /// <summary>
    /// Gives each remaining table of the schema its columns but no rows, because a file that lacks
    /// these tables does not load.
    /// </summary>
    private static readonly byte[] _otherTables = Join(
        DesignSchema
            .Tables.Where(table => table.Id != ZParamData_Ziv.TextTable)
            .Select(table => Table(table.Id, table.Name, table.Columns.Select(column => column.Key)))
    );

    /// <summary>
    /// The texts that the table refers to come last, so the reader cannot resolve them while it
    /// reads the table.
    /// </summary>
    private static readonly byte[] _goodFile = Join(_header, _texts, _enumeration, _otherTables, _resource);

    /// <summary>
    /// Each case pairs part of the expected message with a file. The six raw bytes announce a table
    /// record of 2,147,483,647 bytes with nothing behind it. Huge claims that many rows of two
    /// columns, a product too large for an int, and must fail for its missing cells. A table called
    /// Red clashes with the enumeration value Red, because both share one set of names.
    /// </summary>
    public static TheoryData<string, byte[]> BadFiles =>
        new()
        {
            { "no header", [] },
            { "no resources", Join(_header, _enumeration, _texts) },
            { "no enumerations", Join(_header, _texts, _resource) },
            { "truncated or corrupt", Join(_header, _texts)[..^3] },
            { "truncated or corrupt", [0x22, 0xFF, 0xFF, 0xFF, 0xFF, 0x07] },
            { "wrong wire type", Int(1, 5) },
            { "unknown value type", Nested(5, Int(3, 5)) },
            { "too few cells", Join(_header, Table(1, "Huge", [2, 3], Int(4, int.MaxValue))) },
            { "repeats row 4", Join(_header, Table(1, "Twice", [2], Int(4, 2), Int(5, 4), Int(5, 4))) },
            { "repeats column 2", Join(_header, Table(1, "Twice", [2, 2])) },
            { "repeats string", Join(_header, _texts, _resource, _resource) },
            { "repeats the name Red", Join(_header, Table(1, "Red", [2]), _resource, _enumeration) },
            { AssertionMessage, Join(_header, _texts, _resource, _enumeration) },
        };

    [Fact]
    public void TypedRowsComeBackInFileOrder()
    {
        var store = Load(_goodFile);

        Assert.Equal((3, 2, 1), (store.major_version, store.minor_version, store.patch_version));
        Assert.Equal([(900, "안녕"), (20, "")], store.GetAllData_TextTable().Values.Select(row => (row.ID, row.Desc)));
        Assert.Same(store.GetData_TextTable(900), store.GetRow("TextTable", 900));
        Assert.Null(store.GetData_TextTable(1));
        Assert.Null(store.GetRow("NoSuchTable", 900));
        Assert.Empty(store.GetAllData_Item());
    }

    /// <summary>
    /// Some misses give a plain answer and others throw. An unknown row gives null, an unknown
    /// column has index -1 and an unknown name has ID 0. An unknown table, a cell of an unknown
    /// column, a column index of 3 where 0 to 2 exist and an unknown text all throw. The first -1
    /// is no miss but the value stored in the cell.
    /// </summary>
    [Fact]
    public void RawLookupsAnswerOrFailTheirAssertion()
    {
        var store = Load(_goodFile);
        const int Table = ZParamData_Ziv.TextTable;

        Assert.Equal(-1, store.GetCellValue(Table, ExtraColumn, 900));
        Assert.Equal(-1, store.GetFieldIndex(Table, 6));
        Assert.Null(store.GetRecord(Table, 1));
        Assert.Equal((11, -4, "Red"), (store.GetId("Red"), store.GetValue("Red"), store.GetIdString(11)));
        Assert.Equal((Table, 0, null), (store.GetId("TextTable"), store.GetId("Blue"), store.GetIdString(10)));
        Assert.All<Func<object?>>(
            [
                () => store.GetRecord(1, 900),
                () => store.GetCellValue(Table, 6, 900),
                () => store.GetCellValueByIndex(Table, 900, 3),
                () => store.GetString(8),
            ],
            lookup => Assert.Equal(AssertionMessage, Assert.Throws<ApplicationException>(lookup).Message)
        );
    }

    [Theory]
    [MemberData(nameof(BadFiles))]
    public void BadFileStopsTheLoad(string message, byte[] file) =>
        Assert.Contains(message, Assert.ThrowsAny<Exception>(() => Load(file)).Message);

    [Fact]
    public void MissingColumnOrTextStopsTheLoad()
    {
        var withoutColumn = Table(ZParamData_Ziv.TextTable, "TextTable", [ZParamData_Ziv._Field.TextTable.ID]);
        // This record has the key that the text row asks for, but it is typed as an int and
        // carries no text.
        var notAText = Nested(5, Int(1, TextId), Int(3, (int)ZParamDTO.ValueType.VT_Int));

        Assert.Throws<ApplicationException>(() =>
            Load(Join(_header, _enumeration, _otherTables, withoutColumn, _resource))
        );
        Assert.Throws<ApplicationException>(() => Load(Join(_header, _enumeration, _otherTables, _texts, notAText)));
    }

    /// <summary>
    /// Calls the deserializer directly, since a store would refuse a file without tables. An empty
    /// record still gives an object, while a record kind that is absent leaves null, not an empty
    /// list.
    /// </summary>
    [Fact]
    public void UnusedRecordsAreStillRead()
    {
        var file = ZParamDTOSerializer.Deserialize(
            new MemoryStream(Join(Nested(1), Nested(3, Int(4, 9), Text(5, "x"))))
        );

        Assert.NotNull(file.header);
        Assert.Null(file.tables);
        Assert.Equal((9, "x"), (file.consts![0].int_value, file.consts[0].string_value));
    }

    private static ZParamData_Ziv Load(byte[] file)
    {
        var store = new ZParamData_Ziv();
        store.Init(new MemoryStream(file));
        return store;
    }

    private static byte[] Table(int id, string name, IEnumerable<int> columns, params byte[][] rest) =>
        Nested(4, [Int(1, id), Text(2, name), .. columns.Select(key => Nested(3, Int(3, key))), .. rest]);

    /// <summary>
    /// A field starts with its number shifted left by 3 plus its wire type, which is 0 here. Int(1,
    /// 3) gives the bytes 08 03.
    /// </summary>
    private static byte[] Int(int field, int value) => Join(Varint(field << 3), Varint(value));

    private static byte[] Text(int field, string text) => Nested(field, System.Text.Encoding.UTF8.GetBytes(text));

    /// <summary>
    /// Wire type 2 is followed by the length in bytes, so the parts must be complete before they
    /// are wrapped.
    /// </summary>
    private static byte[] Nested(int field, params byte[][] parts) =>
        Join(Varint(field << 3 | 2), Varint(parts.Sum(part => part.Length)), Join(parts));

    /// <summary>
    /// Writes seven bits at a time, lowest first, with the high bit set on all bytes but the last:
    /// 900 becomes 84 07. The unsigned comparison and shift let negative numbers come to an end, so
    /// -1 takes ten bytes.
    /// </summary>
    private static byte[] Varint(long value) =>
        (ulong)value < 0x80 ? [(byte)value] : [(byte)(value | 0x80), .. Varint(value >>> 7)];

    private static byte[] Join(params IEnumerable<byte[]> parts) => [.. parts.SelectMany(part => part)];
}
