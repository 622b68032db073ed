using System.Globalization;

namespace ZV.Engine;

/// <summary>Numbers between blanks or commas, as materials, clips and themes have them.</summary>
public static class NumberList
{
    public static float[] Parse(string text) =>
        Array.ConvertAll(
            text.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries),
            ParseOne
        );

    public static float ParseOne(string text) =>
        float.TryParse(text, CultureInfo.InvariantCulture, out var number) && float.IsFinite(number)
            ? number
            : throw new FormatException($"'{text}' is not a number");
}
