/*
 * Turns the text parameters of scripts into numbers, enum values and keywords, always with the
 * invariant culture for numbers, so "1.5" reads alike on every machine.
 */
using System.Globalization;

namespace ZV.AI.Event;

/// <summary>Reads a script's parameters, which are all text. A number that does not parse is 0.</summary>
internal static class ScriptText
{
    public static bool TryReal(string? text, out float value) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out value);

    public static bool TryInteger(string? text, out int value) =>
        int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out value);

    public static float ToReal(string? text) => TryReal(text, out var value) ? value : 0;

    public static int ToInteger(string? text) => TryInteger(text, out var value) ? value : 0;

    public static T ToEnum<T>(string? text, T fallback = default, bool ignoreCase = false)
        where T : struct, Enum
    {
        Utility.tryStringToEnum(text, ref fallback, ignoreCase);
        return fallback;
    }

    /// <summary>
    /// Splits at semicolons and spaces and keeps only words of two or more characters that start
    /// and end with an underscore. In "_random_ 12;_Force_" the 12 is dropped and the other two
    /// lose their underscores and are matched in any case, giving Random and Force. A word that
    /// reads as None is left out.
    /// </summary>
    public static List<Keyword> ToKeywords(string text) =>
        [
            .. text.Split(';', ' ')
                .Where(word => word is ['_', .., '_'])
                .Select(word => ToEnum<Keyword>(word[1..^1], ignoreCase: true))
                .Where(keyword => keyword != Keyword.None),
        ];
}
