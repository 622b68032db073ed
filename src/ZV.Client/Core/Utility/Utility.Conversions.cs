using System.Collections;
using System.Globalization;
using System.Text;

namespace ZV;

/// <summary>General functions, in a file for each family.</summary>
public static partial class Utility
{
    private const int BitsPerByte = 8;
    private const int LargestRoman = 3999;

    public static readonly List<int> EmptyIntList = [];

    private static readonly (int Value, string Symbol)[] _romanSymbols =
    [
        (1000, "M"),
        (900, "CM"),
        (500, "D"),
        (400, "CD"),
        (100, "C"),
        (90, "XC"),
        (50, "L"),
        (40, "XL"),
        (10, "X"),
        (9, "IX"),
        (5, "V"),
        (4, "IV"),
        (1, "I"),
    ];

    /// <summary>Reads RRGGBB or RRGGBBAA, with or without "#" or "0x".</summary>
    public static Color hexToColor(string hex)
    {
        hex = hex.Replace("0x", "").Replace("#", "");
        byte Channel(int index) => byte.Parse(hex.AsSpan(index * 2, 2), NumberStyles.HexNumber);
        return new Color32(Channel(0), Channel(1), Channel(2), hex.Length == 8 ? Channel(3) : byte.MaxValue);
    }

    public static string colorToHex(Color32 color) => $"{color.R:X2}{color.G:X2}{color.B:X2}";

    public static int IntParse(string text) => int.Parse(text, CultureInfo.InvariantCulture);

    public static float FloatParse(string text) => float.Parse(text, CultureInfo.InvariantCulture);

    /// <summary>Takes a text, a number or a flag; null is 0.</summary>
    public static float ConvertToSingle(object? value) => Convert.ToSingle(value, CultureInfo.InvariantCulture);

    /// <summary>The member of that name or number, or zero.</summary>
    public static T stringToEnum<T>(string? value, bool ignoreCase = false)
        where T : struct, Enum => (T?)ParseEnum(typeof(T), value, ignoreCase) ?? default;

    /// <summary>Leaves the result as it was when the text names nothing.</summary>
    public static bool tryStringToEnum<T>(string? value, ref T result, bool ignoreCase = false)
        where T : struct, Enum
    {
        if (ParseEnum(typeof(T), value, ignoreCase) is not T member)
            return false;

        result = member;
        return true;
    }

    public static string ToRoman(int number)
    {
        if (number is < 0 or > LargestRoman)
        {
            Logger.error("해당 유틸함수는 1~3999까지의 숫자만 허용된다");
            return "";
        }

        var text = new StringBuilder();
        foreach (var (value, symbol) in _romanSymbols)
        {
            for (; number >= value; number -= value)
                text.Append(symbol);
        }
        return text.ToString();
    }

    public static long bytesToMegaBytes(long bytes) => bytes >> 20;

    public static byte ConvertBitsToByte(BitArray bits)
    {
        if (bits.Count != BitsPerByte)
            throw new ArgumentException($"A byte has {BitsPerByte} bits.", nameof(bits));

        var bytes = new byte[1];
        bits.CopyTo(bytes, 0);
        return bytes[0];
    }

    public static bool[] ConvertByteToBoolArray(byte b) =>
        [.. Enumerable.Range(0, BitsPerByte).Select(bit => (b & (1 << bit)) != 0)];

    /// <summary>Little-endian pairs; an odd last byte is dropped.</summary>
    public static List<short> ConvertBytesToShorts(IReadOnlyList<byte> bytes) =>
        [.. Enumerable.Range(0, bytes.Count / 2).Select(i => (short)(bytes[2 * i] | bytes[2 * i + 1] << BitsPerByte))];

    // Design rows added after the client was built have no member, only an entry in the key table.
    internal static object? ParseEnum(Type type, string? value, bool ignoreCase)
    {
        if (Enum.TryParse(type, value, ignoreCase, out var member))
            return member;

        if (string.IsNullOrEmpty(value) || type.DeclaringType != typeof(ZParamData_Ziv))
            return null;

        return ZParam.GetZPararmKeyTable() is { } keys && keys.TryGetValue(value, out var id)
            ? Enum.ToObject(type, id)
            : null;
    }
}
