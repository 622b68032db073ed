/*
 * Pairs a Write with a Read for plain values, strings and records, so that overload resolution
 * picks the encoding from the argument's type. Single values go straight to the message or to the
 * record's own methods. Lists and arrays share WriteAll, which puts the count before the elements;
 * ReadList and ReadArray take that count first and then call the element reader that often. Reads
 * must come in the order of the writes, since nothing here adds a type marker.
 */
using System.Runtime.CompilerServices;

namespace ZV.Rmi;

/// <summary>Writes and reads plain values, strings and records, alone and in lists and arrays.</summary>
public abstract class WireMarshaler
{
    /// <summary>
    /// Strings vary in length, so their lists and arrays give ReadElementCount this as the element
    /// size, where plain values give Unsafe.SizeOf and records their SmallestSize.
    /// </summary>
    private const int SmallestStringSize = 1;

    public static void Write<T>(Message message, T value)
        where T : unmanaged => message.Write(value);

    public static void Read<T>(Message message, out T value)
        where T : unmanaged => value = message.Read<T>();

    public static void Write(Message message, string value) => message.Write(value);

    public static void Read(Message message, out string value) => value = message.ReadString();

    public static void Write<T>(Message message, List<T> values)
        where T : unmanaged => WriteAll(message, values, static (m, value) => m.Write(value));

    public static void Read<T>(Message message, out List<T> values)
        where T : unmanaged => values = ReadList(message, Unsafe.SizeOf<T>(), static m => m.Read<T>());

    public static void Write(Message message, List<string> values) =>
        WriteAll(message, values, static (m, value) => m.Write(value));

    public static void Read(Message message, out List<string> values) =>
        values = ReadList(message, SmallestStringSize, static m => m.ReadString());

    public static void Write<T>(Message message, T[] values)
        where T : unmanaged => WriteAll(message, values, static (m, value) => m.Write(value));

    public static void Read<T>(Message message, out T[] values)
        where T : unmanaged => values = ReadArray(message, Unsafe.SizeOf<T>(), static m => m.Read<T>());

    public static void Write(Message message, string[] values) =>
        WriteAll(message, values, static (m, value) => m.Write(value));

    public static void Read(Message message, out string[] values) =>
        values = ReadArray(message, SmallestStringSize, static m => m.ReadString());

    public static void Write<T>(Message message, IWireRecord<T> record)
        where T : class, IWireRecord<T>
    {
        // A null record throws, under its type's name, before its own bytes begin. Inside a list,
        // the count and the earlier records are already in the message by then.
        ArgumentNullException.ThrowIfNull(record, typeof(T).Name);
        record.Write(message);
    }

    public static void Write<T>(Message message, IReadOnlyList<T> records)
        where T : class, IWireRecord<T> => WriteAll(message, records, static (m, record) => Write(m, record));

    // Overloads cannot differ by constraint alone, hence the unused last parameter of these two.
    public static void Read<T>(Message message, out T record, T? _ = null)
        where T : class, IWireRecord<T> => record = T.Read(message);

    public static void Read<T>(Message message, out List<T> records, T? _ = null)
        where T : class, IWireRecord<T> => records = ReadList(message, T.SmallestSize, static m => T.Read(m));

    private static void WriteAll<T>(Message message, IReadOnlyList<T> values, Action<Message, T> write)
    {
        // Null is refused before the count is written, so it never passes for an empty list, which
        // writes a count of 0 and no elements.
        ArgumentNullException.ThrowIfNull(values);
        message.WriteCount(values.Count);
        for (var i = 0; i < values.Count; i++)
            write(message, values[i]);
    }

    private static List<T> ReadList<T>(Message message, int elementSize, Func<Message, T> read)
    {
        // A negative count gives an empty list, not an error: -1 becomes 0 and no element is read.
        // ReadArray refuses the same count.
        var count = Math.Max(message.ReadElementCount(elementSize), 0);
        var values = new List<T>(count);
        while (values.Count < count)
            values.Add(read(message));
        return values;
    }

    private static T[] ReadArray<T>(Message message, int elementSize, Func<Message, T> read)
    {
        // Checked before the allocation, so that a negative count is reported as bad data; 0 gives
        // an empty array.
        var count = message.ReadElementCount(elementSize);
        if (count < 0)
            throw new InvalidDataException($"An array cannot have {count} elements.");

        var values = new T[count];
        for (var i = 0; i < count; i++)
            values[i] = read(message);
        return values;
    }
}
