/*
 * Encodes the design data in the protobuf wire format without generated classes. Each object
 * becomes a Message whose field numbers come from the position of its arguments, so adding or
 * moving an argument renumbers those after it. Nested messages are encoded to byte arrays first
 * and then written into their parent with a length before them.
 */
using Google.Protobuf;
using ZParamDTO;

namespace ZV.Content.Design;

/// <summary>
/// Writes the design-data file that <see cref="ZParamDTOSerializer"/> reads, with the fields that the game uses.
/// </summary>
public static class DesignFileWriter
{
    /// <summary>
    /// The header is field 1, the enumerations 2, the tables 4 and the resources 5. The bare null
    /// holds the place of field 3, which is not written.
    /// </summary>
    public static byte[] Write(ZParamData data) =>
        Message(
            data.header is { } header
                ? Message(header.major_version, header.minor_version, header.patch_version)
                : null,
            data.enums?.Select(Enumeration),
            null,
            data.tables?.Select(Table),
            data.resources?.Select(text => Message(text.id, text.id_string, (int)text.value_type, text.raw_data))
        );

    private static byte[] Enumeration(EnumDTO enumeration) =>
        Message(
            enumeration.id,
            enumeration.id_string,
            enumeration.enumerators?.Select(member => Message(member.id, member.id_string, member.value))
        );

    /// <summary>
    /// The cells of all rows go into field 5 as one packed run of varints without tags, so a reader
    /// needs the column count to split them into rows.
    /// </summary>
    private static byte[] Table(TableDTO table) =>
        Message(
            table.id,
            table.id_string,
            table.fields?.Select(column => Message(column.id, column.id_string, column.key_value)),
            table.no_rows,
            Encode(wire => table.content?.ForEach(wire.WriteInt32))
        );

    /// <summary>A message whose fields are numbered from 1 in the order given.</summary>
    private static byte[] Message(params object?[] fields) =>
        Encode(wire =>
        {
            foreach (var (index, value) in fields.Index())
                WriteField(wire, index + 1, value);
        });

    /// <summary>
    /// Null, or a value of a type not listed here, writes nothing but still uses up its number.
    /// That is why an enumeration value has to be cast to int before it is passed in. A zero is
    /// written out.
    /// </summary>
    private static void WriteField(CodedOutputStream wire, int number, object? value)
    {
        switch (value)
        {
            case int integer:
                wire.WriteTag(number, WireFormat.WireType.Varint);
                wire.WriteInt32(integer);
                break;
            case string text:
                wire.WriteTag(number, WireFormat.WireType.LengthDelimited);
                wire.WriteString(text);
                break;
            case byte[] bytes:
                wire.WriteTag(number, WireFormat.WireType.LengthDelimited);
                // Wraps the array without copying it, so it must not change before the write is
                // done.
                wire.WriteBytes(UnsafeByteOperations.UnsafeWrap(bytes));
                break;
            case IEnumerable<byte[]> messages:
                foreach (var message in messages)
                    WriteField(wire, number, message);
                break;
        }
    }

    private static byte[] Encode(Action<CodedOutputStream> write)
    {
        const int BufferSize = 256;
        using var bytes = new MemoryStream();
        // Disposing the coded stream flushes its buffer, so this block must end before the bytes
        // are taken.
        using (var wire = new CodedOutputStream(bytes, BufferSize, leaveOpen: true))
            write(wire);
        return bytes.ToArray();
    }
}
