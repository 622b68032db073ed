namespace ZV.Content.Art;

/// <summary>Numbers that look random but depend only on a place and a seed, so that every build is the same.</summary>
public static class Chance
{
    private const float StepsPerMetre = 2000;

    /// <summary>From -1 to 1.</summary>
    public static float At(Vector3 place, int seed)
    {
        var cell = Vector3.Round(place * StepsPerMetre);
        var bits = (uint)seed;
        foreach (var coordinate in (ReadOnlySpan<float>)[cell.X, cell.Y, cell.Z])
        {
            bits = (bits + (uint)(int)coordinate + 0x9E3779B9) * 0x21F0AAAD;
            bits = (bits ^ (bits >> 15)) * 0x735A2D97;
            bits ^= bits >> 15;
        }
        return bits / (uint.MaxValue / 2f) - 1;
    }

    public static Vector3 Vector(Vector3 place, int seed) =>
        new(At(place, seed * 3), At(place, seed * 3 + 1), At(place, seed * 3 + 2));
}
