/*
 * Turns protobuf bytes into the record classes by means of arrays of setters. Each array holds one
 * action per field, placed at the field's number less one, and Read walks a message, picks the
 * action by number and skips fields past the array's end. Nested records call Read again with
 * their own array, so Deserialize only has to start it on the whole document. Moving or removing
 * an entry shifts the meaning of those after it.
 */
using Google.Protobuf;

namespace ZParamDTO;

/// <summary>
/// Reads the design-data file. Each record's fields are listed in the order of their numbers, from 1.
/// </summary>
public static class ZParamDTOSerializer
{
    private static readonly Action<HeaderDTO, WireReader>[] _header =
    [
        (header, wire) => header.major_version = wire.Int(),
        (header, wire) => header.minor_version = wire.Int(),
        (header, wire) => header.patch_version = wire.Int(),
    ];

    private static readonly Action<FieldDTO, WireReader>[] _column =
    [
        (column, wire) => column.id = wire.Int(),
        (column, wire) => column.id_string = wire.Text(),
        (column, wire) => column.key_value = wire.Int(),
    ];

    /// <summary>
    /// Field 5, the cells, is entry 4. It may arrive as single numbers or as several packed runs,
    /// which are joined in file order.
    /// </summary>
    private static readonly Action<TableDTO, WireReader>[] _table =
    [
        (table, wire) => table.id = wire.Int(),
        (table, wire) => table.id_string = wire.Text(),
        (table, wire) => (table.fields ??= []).Add(Read(wire.Message(), _column)),
        (table, wire) => table.no_rows = wire.Int(),
        (table, wire) => wire.Ints(table.content ??= []),
        (table, wire) => (table.custom_attributes ??= []).Add(wire.Text()),
    ];

    private static readonly Action<ResourceDTO, WireReader>[] _resource =
    [
        (resource, wire) => resource.id = wire.Int(),
        (resource, wire) => resource.id_string = wire.Text(),
        (resource, wire) => resource.value_type = ReadValueType(wire),
        (resource, wire) => resource.raw_data = wire.Text(),
    ];

    private static readonly Action<EnumeratorDTO, WireReader>[] _enumerator =
    [
        (member, wire) => member.id = wire.Int(),
        (member, wire) => member.id_string = wire.Text(),
        (member, wire) => member.value = wire.Int(),
    ];

    private static readonly Action<EnumDTO, WireReader>[] _enumeration =
    [
        (enumeration, wire) => enumeration.id = wire.Int(),
        (enumeration, wire) => enumeration.id_string = wire.Text(),
        (enumeration, wire) => (enumeration.enumerators ??= []).Add(Read(wire.Message(), _enumerator)),
    ];

    private static readonly Action<ConstDTO, WireReader>[] _constant =
    [
        (constant, wire) => constant.id = wire.Int(),
        (constant, wire) => constant.id_string = wire.Text(),
        (constant, wire) => constant.value_type = ReadValueType(wire),
        (constant, wire) => constant.int_value = wire.Int(),
        (constant, wire) => constant.string_value = wire.Text(),
    ];

    /// <summary>
    /// A second header would replace the first, while the other records add up in their lists.
    /// </summary>
    private static readonly Action<ZParamData, WireReader>[] _document =
    [
        (data, wire) => data.header = Read(wire.Message(), _header),
        (data, wire) => (data.enums ??= []).Add(Read(wire.Message(), _enumeration)),
        (data, wire) => (data.consts ??= []).Add(Read(wire.Message(), _constant)),
        (data, wire) => (data.tables ??= []).Add(Read(wire.Message(), _table)),
        (data, wire) => (data.resources ??= []).Add(Read(wire.Message(), _resource)),
    ];

    /// <summary>Reads the stream to its end.</summary>
    /// <exception cref="InvalidDataException">The bytes are not a design-data file.</exception>
    public static ZParamData Deserialize(Stream stream)
    {
        using var bytes = new MemoryStream();
        // The whole file is held in memory, because WireReader works on a byte array. Closing the
        // stream is left to the caller.
        stream.CopyTo(bytes);
        try
        {
            return Read(new WireReader(bytes.ToArray()), _document);
        }
        catch (InvalidProtocolBufferException error)
        {
            // Protobuf's own error is wrapped so that callers meet the same exception type that a
            // wrong wire type or an unknown value type raises.
            throw new InvalidDataException("The design-data file is truncated or corrupt.", error);
        }
    }

    private static T Read<T>(WireReader wire, Action<T, WireReader>[] fields)
        where T : new()
    {
        // Fields that don't occur in the message keep their defaults, so an absent number reads as
        // 0.
        var record = new T();
        while (wire.Next())
        {
            // ReadTag rejects field number 0, so the index can't be negative. Higher numbers are
            // skipped, so a file may carry fields that have no entry here.
            if (wire.Field <= fields.Length)
                fields[wire.Field - 1](record, wire);
            else
                wire.Skip();
        }
        return record;
    }

    /// <summary>
    /// Two resource kinds are folded into VT_ResString, so that the store indexes them as strings
    /// too. For example, 12 becomes 11, 14 stays 14, and 5, which has no member, throws.
    /// </summary>
    private static ValueType ReadValueType(WireReader wire) =>
        (ValueType)wire.Int() switch
        {
            ValueType.VT_Resource2 or ValueType.VT_Resource3 => ValueType.VT_ResString,
            var kind when Enum.IsDefined(kind) => kind,
            var kind => throw new InvalidDataException($"The design data has an unknown value type, {kind}."),
        };
}
