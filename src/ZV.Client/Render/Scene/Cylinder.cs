/*
 * Builds a cylinder centred on the origin, one unit wide and high before scaling, from a fixed
 * vertex list and an index list that refers to it by position.
 */
namespace ZV;

/// <summary>A closed, upright cylinder for a volume of fog.</summary>
public static class Cylinder
{
    private const int Segments = 20;
    /// <summary>
    /// These four are positions in _verts: two rings of 20 put the centres at 40 and 41, six seam
    /// copies fill 42 to 47, and the cap rings start at 48 and 68. A change to Segments or to the
    /// order there shifts them, and the literals in Side too.
    /// </summary>
    private const int BottomCenter = 40;
    private const int TopCenter = 41;
    private const int BottomCap = 48;
    private const int TopCap = 68;

    // The two rings, the centres, the copies on the two seams, and each ring again for its cap.
    private static readonly Vector3[] _verts =
    [
        .. Ring(-0.5f),
        .. Ring(0.5f),
        Vector3.Down / 2,
        Vector3.Up / 2,
        Rim(9, -0.5f),
        Rim(9, 0.5f),
        Rim(19, -0.5f),
        Rim(0, 0.5f),
        Rim(0, -0.5f),
        Rim(19, 0.5f),
        .. Ring(-0.5f),
        .. Ring(0.5f),
    ];

    private static readonly int[] _indices =
    [
        .. Enumerable.Range(0, Segments).SelectMany(Side),
        .. Enumerable
            .Range(0, Segments)
            .SelectMany<int, int>(k => [BottomCap + (k + 1) % Segments, BottomCenter, BottomCap + k]),
        .. Enumerable
            .Range(0, Segments)
            .SelectMany<int, int>(k => [TopCap + k, TopCenter, TopCap + (k + 1) % Segments]),
    ];

    public static Mesh GetMesh(Vector3 scale) =>
        new()
        {
            Name = "Cylinder Fog",
            Positions = Array.ConvertAll(_verts, point => point * scale),
            Indices = _indices,
        };

    private static IEnumerable<Vector3> Ring(float y) => Enumerable.Range(0, Segments).Select(k => Rim(k, y));

    private static Vector3 Rim(int k, float y)
    {
        // The angle is in half turns: k = 9 gives 1 and the point (0.5, y, 0), k = 19 gives 2 and
        // (-0.5, y, 0).
        var (sin, cos) = float.SinCosPi(2f * (k + 1) / Segments);
        return new(-cos / 2, y, -sin / 2);
    }

    private static int[] Side(int k)
    {
        var (low, high, nextLow, nextHigh) = k switch
        {
            9 => (42, 43, 10, 30),
            19 => (44, 47, 46, 45),
            _ => (k, Segments + k, k + 1, Segments + k + 1),
        };
        return [low, nextHigh, nextLow, low, high, nextHigh];
    }
}
