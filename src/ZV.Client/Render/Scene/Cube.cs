/*
 * Builds a box centred on the origin from eight shared corners and twelve triangles.
 */
namespace ZV;

/// <summary>A closed box for a volume of fog.</summary>
public static class Cube
{
    private static readonly Vector3[] _verts =
    [
        new(-1, -1, -1),
        new(1, -1, -1),
        new(1, 1, -1),
        new(1, -1, 1),
        new(1, 1, 1),
        new(-1, 1, -1),
        new(-1, 1, 1),
        new(-1, -1, 1),
    ];

    // csharpier-ignore
    private static readonly int[] _indices =
    [
        0, 2, 1,  0, 5, 2,  3, 6, 7,  3, 4, 6,  1, 4, 3,  1, 2, 4,
        7, 5, 0,  7, 6, 5,  7, 1, 3,  7, 0, 1,  5, 4, 2,  5, 6, 4,
    ];

    /// <summary>
    /// The corners lie at -1 and 1, so halving makes scale the full edge length: an X of 4 runs
    /// from -2 to 2.
    /// </summary>
    public static Mesh GetMesh(Vector3 scale) =>
        new()
        {
            Name = "Cube Fog",
            Positions = Array.ConvertAll(_verts, corner => corner * scale / 2),
            Indices = _indices,
        };
}
