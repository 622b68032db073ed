namespace ZV.Engine;

/// <summary>Colours spread evenly from 0 to 1. As text it is a row of colours.</summary>
public sealed class Gradient(params Color[] stops)
{
    public static Gradient Parse(string text) =>
        new([.. text.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries).Select(Color.Parse)]);

    public Color Evaluate(float at)
    {
        if (stops.Length == 0)
            return Color.White;

        var place = Maths.Clamp01(at) * (stops.Length - 1);
        var before = (int)place;
        return Color.Lerp(stops[before], stops[Math.Min(before + 1, stops.Length - 1)], place - before);
    }
}
