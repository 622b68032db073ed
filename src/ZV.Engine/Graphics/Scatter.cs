namespace ZV.Engine;

/// <summary>Cheap random numbers for decoration, so that effects never disturb the game's own sequence.</summary>
internal struct Scatter(int seed)
{
    private uint _state = (uint)seed * 0x632BE5ABu;

    /// <summary>From 0 up to 1.</summary>
    public float Next()
    {
        _state += 0x9E3779B9;
        var bits = _state;
        bits = (bits ^ (bits >> 16)) * 0x21F0AAAD;
        bits = (bits ^ (bits >> 15)) * 0x735A2D97;
        return ((bits ^ (bits >> 15)) >> 8) / (float)(1 << 24);
    }

    public float Between(float min, float max) => float.Lerp(min, max, Next());

    public Vector3 OnSphere()
    {
        var height = Between(-1, 1);
        var (sin, cos) = MathF.SinCos(Next() * MathF.Tau);
        var radius = MathF.Sqrt(1 - height * height);
        return new Vector3(cos * radius, height, sin * radius);
    }
}
