/*
 * Holds a colour as four floats and converts it to and from vectors, bytes, packed integers and
 * hex text. Arithmetic goes through Vector4 and doesn't clamp, so sums may leave 0 to 1 until
 * ToRgba clamps them. Text goes through TryParse and FromRgba on the way in and through ToRgba on
 * the way out, so ToString writes a form that TryParse reads back.
 */
using System.Globalization;

namespace ZV.Engine;

/// <summary>A colour with straight alpha; channels normally run from 0 to 1.</summary>
public record struct Color(float R, float G, float B, float A = 1)
{
    public static Color White => new(1, 1, 1);
    public static Color Black => new(0, 0, 0);
    public static Color Clear => new(0, 0, 0, 0);
    public static Color Gray => new(0.5f, 0.5f, 0.5f);
    public static Color Red => new(1, 0, 0);
    public static Color Green => new(0, 1, 0);
    public static Color Blue => new(0, 0, 1);
    public static Color Yellow => new(1, 1, 0);
    public static Color Cyan => new(0, 1, 1);
    public static Color Magenta => new(1, 0, 1);

    /// <summary>
    /// Alpha takes part in the operators like any other channel: White + White has alpha 2, and
    /// White - Black has alpha 0.
    /// </summary>
    public static Color operator +(Color a, Color b) => FromVector(a.ToVector() + b.ToVector());

    public static Color operator -(Color a, Color b) => FromVector(a.ToVector() - b.ToVector());

    public static Color operator *(Color a, Color b) => FromVector(a.ToVector() * b.ToVector());

    public static Color operator *(Color color, float factor) => FromVector(color.ToVector() * factor);

    public static Color FromVector(Vector4 value) => new(value.X, value.Y, value.Z, value.W);

    public static Color FromBytes(int r, int g, int b, int a = 255) => FromVector(new Vector4(r, g, b, a) / 255);

    /// <summary>From 0xRRGGBBAA.</summary>
    public static Color FromRgba(uint rgba) =>
        FromBytes((byte)(rgba >> 24), (byte)(rgba >> 16), (byte)(rgba >> 8), (byte)rgba);

    public static Color Lerp(Color from, Color to, float t) =>
        FromVector(Vector4.Lerp(from.ToVector(), to.ToVector(), Maths.Clamp01(t)));

    public static Color Parse(string text) =>
        TryParse(text, out var color) ? color : throw new FormatException($"'{text}' is not a colour.");

    /// <summary>Reads RRGGBB or RRGGBBAA, with or without a leading '#'.</summary>
    public static bool TryParse(ReadOnlySpan<char> text, out Color color)
    {
        color = default;
        var digits = text.StartsWith('#') ? text[1..] : text;
        if (
            digits.Length is not (6 or 8)
            || !uint.TryParse(digits, NumberStyles.AllowHexSpecifier, null, out var value)
        )
            return false;

        // Six digits lack alpha, so they move up a byte and get full alpha: FF8000 becomes
        // 0xFF8000FF.
        color = FromRgba(digits.Length == 6 ? value << 8 | 0xFF : value);
        return true;
    }

    public readonly Vector4 ToVector() => new(R, G, B, A);

    public readonly Color WithAlpha(float alpha) => this with { A = alpha };

    /// <summary>As 0xRRGGBBAA.</summary>
    public readonly uint ToRgba() => ToByte(R) << 24 | ToByte(G) << 16 | ToByte(B) << 8 | ToByte(A);

    public override readonly string ToString() => $"#{ToRgba():X8}";

    /// <summary>
    /// Rounding, not cutting off, lets a byte survive the trip through float. A half goes to the
    /// even neighbour: 0.5 * 255 = 127.5 gives 128.
    /// </summary>
    private static uint ToByte(float channel) => (uint)MathF.Round(Maths.Clamp01(channel) * 255);
}
