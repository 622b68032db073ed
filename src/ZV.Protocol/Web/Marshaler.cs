/*
 * Writes and reads dictionaries as a count followed by alternating keys and values. No type tags
 * are written, so the reader must name the same key and value types as the writer.
 */
using ZV.Rmi;

namespace SharedWeb;

/// <summary>The binary form of the web records, which the web services themselves take as JSON.</summary>
public abstract class Marshaler : WireMarshaler
{
    /// <summary>
    /// The fewest bytes that an entry can take: one for its key and one for its value.
    /// </summary>
    private const int SmallestEntrySize = 2;

    /// <summary>Writes the count, then each key and its value: int, double, float, bool or string.</summary>
    public static void Write<TKey, TValue>(Message message, Dictionary<TKey, TValue> entries)
        where TKey : notnull
    {
        message.WriteCount(entries.Count);
        foreach (var (key, value) in entries)
        {
            WritePlain(message, key);
            WritePlain(message, value);
        }
    }

    public static void Read<TKey, TValue>(Message message, out Dictionary<TKey, TValue> entries)
        where TKey : notnull
    {
        entries = [];
        // The index is evaluated before the right-hand side, so the key is read first, as Write
        // wrote it. A repeated key keeps its last value.
        for (var left = message.ReadElementCount(SmallestEntrySize); left > 0; left--)
            entries[ReadPlain<TKey>(message)] = ReadPlain<TValue>(message);
    }

    private static void WritePlain<T>(Message message, T value)
    {
        // The choice follows the runtime type, so null matches no case and throws.
        Action write = value switch
        {
            int number => () => message.Write(number),
            double number => () => message.Write(number),
            float number => () => message.Write(number),
            bool flag => () => message.Write(flag),
            string text => () => message.Write(text),
            _ => throw new NotSupportedException($"A dictionary cannot carry '{value}'."),
        };
        write();
    }

    /// <summary>
    /// The cast to object on the string case makes the whole switch an object. Each number is thus
    /// boxed as its own type and unboxes exactly to T.
    /// </summary>
    private static T ReadPlain<T>(Message message) =>
        (T)(
            Type.GetTypeCode(typeof(T)) switch
            {
                TypeCode.Int32 => message.Read<int>(),
                TypeCode.Double => message.Read<double>(),
                TypeCode.Single => message.Read<float>(),
                TypeCode.Boolean => message.Read<bool>(),
                TypeCode.String => (object)message.ReadString(),
                _ => throw new NotSupportedException($"A dictionary cannot carry a {typeof(T).Name}."),
            }
        );
}
