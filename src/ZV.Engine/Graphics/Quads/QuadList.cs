namespace ZV.Engine;

/// <summary>A growing list of quads that keeps its memory when it is cleared.</summary>
public class QuadList
{
    private QuadVertex[] _vertices = [];

    public int Count { get; private set; }

    /// <summary>Four corners for each quad, in order round its edge.</summary>
    public Span<QuadVertex> Vertices => _vertices.AsSpan(0, Count * 4);

    public void Clear() => Count = 0;

    public void Add(in QuadVertex a, in QuadVertex b, in QuadVertex c, in QuadVertex d)
    {
        var corners = Append(1);
        (corners[0], corners[1], corners[2], corners[3]) = (a, b, c, d);
    }

    /// <summary>Adds an upright quad in the plane z = 0.</summary>
    public void Add(Vector2 min, Vector2 max, Vector2 uvMin, Vector2 uvMax, Color32 color) =>
        Add(
            new(new(min, 0), uvMin, color),
            new(new(min.X, max.Y, 0), new(uvMin.X, uvMax.Y), color),
            new(new(max, 0), uvMax, color),
            new(new(max.X, min.Y, 0), new(uvMax.X, uvMin.Y), color)
        );

    /// <summary>Makes room for more quads and returns their corners, for the caller to fill.</summary>
    public Span<QuadVertex> Append(int quads)
    {
        var start = Count * 4;
        Count += quads;
        if (Count * 4 > _vertices.Length)
            Array.Resize(ref _vertices, Math.Max(Count * 4, _vertices.Length * 2));
        return _vertices.AsSpan(start, quads * 4);
    }
}
