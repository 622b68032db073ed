namespace ZV.Engine;

/// <summary>The game's random numbers. The host seeds them, so a headless run repeats itself.</summary>
public static class Rng
{
    private const int Steps = 1 << 24;

    private static Random _source = new(0);

    /// <summary>From 0 to 1, both included.</summary>
    public static float Value => _source.Next(Steps + 1) / (float)Steps;

    public static Vector2 InsideUnitCircle
    {
        get
        {
            var (sin, cos) = MathF.SinCos(Value * MathF.Tau);
            return new Vector2(cos, sin) * MathF.Sqrt(Value);
        }
    }

    /// <summary>A level direction, each as likely as any other.</summary>
    public static Vector3 Heading
    {
        get
        {
            var (sin, cos) = MathF.SinCos(Value * MathF.Tau);
            return new(sin, 0, cos);
        }
    }

    public static void Seed(int seed) => _source = new Random(seed);

    /// <summary>Both ends included.</summary>
    public static float Range(float min, float max) => float.Lerp(min, max, Value);

    /// <summary>Never <paramref name="max"/>, unless it equals <paramref name="min"/>.</summary>
    public static int Range(int min, int max) => min <= max ? _source.Next(min, max) : _source.Next(max, min) + 1;

    /// <summary>One of the entries, each as likely as its weight; the sum may not be 0.</summary>
    public static T Pick<T>(IReadOnlyCollection<T> entries, Func<T, int> weight)
    {
        var lot = Range(0, entries.Sum(weight));
        return entries.First(entry => (lot -= weight(entry)) < 0);
    }
}
