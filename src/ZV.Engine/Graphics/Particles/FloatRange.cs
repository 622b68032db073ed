using System.Globalization;

namespace ZV.Engine;

/// <summary>The bounds of a value that is drawn at random. As text it is one number or two.</summary>
public readonly record struct FloatRange(float Min, float Max)
{
    public static implicit operator FloatRange(float constant) => new(constant, constant);

    public static FloatRange Parse(string text) =>
        text.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries) is { Length: 1 or 2 } parts
            ? new(
                float.Parse(parts[0], CultureInfo.InvariantCulture),
                float.Parse(parts[^1], CultureInfo.InvariantCulture)
            )
            : throw new FormatException($"'{text}' is not one number or two.");

    internal float Draw(ref Scatter scatter) => scatter.Between(Min, Max);
}
