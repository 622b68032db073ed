/*
 * Converts parameter values to bytes and back, for the timeline readers and for the events that
 * receive the values. Strings, vectors and quaternions are written bare, while bool, int and float
 * are wrapped in a preamble and an end byte. Decode does not interpret the wrapping: it builds the
 * preamble expected for the type and compares it byte by byte. Both directions share Preamble, so
 * a change there makes existing files unreadable.
 */
namespace ZV.Timeline;

/// <summary>
/// The bytes of parameter values. Numbers and flags are one object of .NET's binary format (MS-NRBF), and nothing else
/// of that format is read.
/// </summary>
public static class ValueConverter
{
    private const byte ClassRecord = 4;
    private const byte EndRecord = 11;
    private const byte PrimitiveMember = 0;

    /// <summary>
    /// The format's own numbers for these types. A type listed here is wrapped.
    /// </summary>
    private static readonly Dictionary<Type, byte> _primitiveCodes = new()
    {
        [typeof(bool)] = 1,
        [typeof(int)] = 8,
        [typeof(float)] = 11,
    };

    public static byte[] Encode(object value)
    {
        using var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream);
        // An int takes 54 bytes: 49 of preamble, 4 of value and the end byte.
        var isWrapped = _primitiveCodes.ContainsKey(value.GetType());
        if (isWrapped)
            writer.Write(Preamble(value.GetType()));

        switch (value)
        {
            case Vector3 v:
                Array.ForEach([v.X, v.Y, v.Z], writer.Write);
                break;
            case Quaternion q:
                Array.ForEach([q.X, q.Y, q.Z, q.W], writer.Write);
                break;
            case string text:
                writer.Write(text);
                break;
            case int number:
                writer.Write(number);
                break;
            case float number:
                writer.Write(number);
                break;
            case bool flag:
                writer.Write(flag);
                break;
            default:
                throw new NotSupportedException($"A timeline cannot hold a {value.GetType()}.");
        }
        if (isWrapped)
            writer.Write(EndRecord);
        return stream.ToArray();
    }

    /// <exception cref="IOException">The bytes end too soon.</exception>
    /// <exception cref="InvalidDataException">They hold something else.</exception>
    public static object Decode(Type type, byte[] blob)
    {
        using var reader = new BinaryReader(new MemoryStream(blob));
        // Bare values carry no mark of their type, so the caller's type alone decides how the
        // bytes are read.
        if (type == typeof(string))
            return reader.ReadString();
        if (type == typeof(Vector3))
            return new Vector3(reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle());
        if (type == typeof(Quaternion))
            return new Quaternion(reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle());

        var preamble = Preamble(type);
        // ReadBytes returns fewer bytes when the data runs out, so a blob cut inside the preamble
        // fails here as InvalidDataException, and one cut inside the value fails later as an
        // IOException.
        if (!reader.ReadBytes(preamble.Length).SequenceEqual(preamble))
            throw new InvalidDataException($"The timeline value is not a {type}.");

        // Without the cast to object, the int would be widened to float to match the other branch,
        // and could not be set on an int property.
        return type == typeof(bool) ? reader.ReadBoolean()
            : type == typeof(int) ? (object)reader.ReadInt32()
            : reader.ReadSingle();
    }

    private static byte[] Preamble(Type type)
    {
        using var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream);

        // The stream's header: root object 1, no header object, version 1.0.
        writer.Write((byte)0);
        Array.ForEach([1, -1, 1, 0], writer.Write);

        // Object 1, which has one member.
        writer.Write(ClassRecord);
        writer.Write(1);
        // Written with its length in front, so the preamble's size varies with the type.
        writer.Write(type.FullName!);
        writer.Write(1);
        writer.Write("m_value");
        writer.Write([PrimitiveMember, _primitiveCodes[type]]);
        return stream.ToArray();
    }
}
