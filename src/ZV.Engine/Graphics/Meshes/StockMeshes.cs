/*
 * Builds its shapes in code when the class is first used. Generators yield loose corners, three
 * for each triangle, and Flat turns them into a mesh whose faces share no vertices. The ball
 * generator serves the sphere, the sky's dome and the puffs of the clouds. The meshes are shared,
 * so changing one changes it for all its users.
 */
namespace ZV.Engine;

/// <summary>Meshes that need no file. All but the sky are one unit across.</summary>
public static class StockMeshes
{
    private const int CloudCount = 16;
    private const float CloudDistance = 20;

    public static readonly Mesh Cube = Flat("Cube", CubeCorners());
    /// <summary>
    /// BallCorners has a radius of 1, so halving makes the ball one unit across.
    /// </summary>
    public static readonly Mesh Sphere = Flat("Sphere", BallCorners(12, 8).Select(corner => corner / 2));

    /// <summary>Upright, facing -Z, with texture coordinates.</summary>
    public static readonly Mesh Quad = new()
    {
        Name = "Quad",
        Positions = [new(-0.5f, -0.5f, 0), new(-0.5f, 0.5f, 0), new(0.5f, 0.5f, 0), new(0.5f, -0.5f, 0)],
        Normals = [.. Enumerable.Repeat(Vector3.Back, 4)],
        Uvs = [new(0, 0), new(0, 1), new(1, 1), new(1, 0)],
        Indices = [0, 1, 2, 0, 2, 3],
    };

    /// <summary>A dome with clouds, for the "Sky" shader.</summary>
    public static readonly Mesh Sky = BuildSky();

    public static Mesh? Find(string name) => Array.Find([Cube, Sphere, Quad, Sky], mesh => mesh.Name == name);

    /// <summary>A flat-shaded mesh from three corners for each triangle.</summary>
    public static Mesh Flat(string name, IEnumerable<Vector3> corners)
    {
        // Positions come first, since the indices count them and the normals need both. With no
        // shared corners each normal is that of its own face.
        var mesh = new Mesh { Name = name, Positions = [.. corners] };
        mesh.Indices = [.. Enumerable.Range(0, mesh.Positions.Length)];
        mesh.RecalculateNormals();
        return mesh;
    }

    /// <summary>
    /// Each of the six faces gets two triangles, 36 corners in all. For the normal +X, u is +Y and
    /// v is +Z; for -X, v turns to -Z, which keeps the winding outward.
    /// </summary>
    private static IEnumerable<Vector3> CubeCorners() =>
        from axis in new[] { Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ }
        from normal in new[] { axis, -axis }
        let u = new Vector3(axis.Z, axis.X, axis.Y)
        let v = Vector3.Cross(normal, u)
        from corner in new[] { -u - v, u - v, u + v, -u - v, u + v, v - u }
        /// <summary>
        /// The first corner of the +X face is (1, -1, -1) / 2, that is (0.5, -0.5, -0.5).
        /// </summary>
        select (normal + corner) / 2;

    private static IEnumerable<Vector3> BallCorners(int sectors, int rings)
    {
        for (var ring = 0; ring < rings; ring++)
        for (var sector = 0; sector < sectors; sector++)
        {
            var (a, b) = (Point(sector, ring), Point(sector, ring + 1));
            var (c, d) = (Point(sector + 1, ring + 1), Point(sector + 1, ring));
            // At the poles two of the four points coincide, so one triangle is enough there. That
            // makes 12 × (2 × 8 - 2) = 168 triangles for the sphere.
            Vector3[] corners =
                ring == 0 ? [a, b, c]
                : ring == rings - 1 ? [a, b, d]
                : [a, b, c, a, c, d];
            foreach (var corner in corners)
                yield return corner;
        }

        Vector3 Point(int sector, int ring)
        {
            // Rings run from the top, height 1, to the bottom, height -1. Ring 4 of 8 is the
            // equator, with radius 1 and height 0.
            var (radius, height) = float.SinCosPi((float)ring / rings);
            var (x, z) = float.SinCosPi(2f * sector / sectors);
            return new Vector3(x * radius, height, z * radius);
        }
    }

    private static Mesh BuildSky()
    {
        // Flattened, so that most rings lie near the horizon, where the colour changes fastest.
        Vector3[] dome = [.. BallCorners(24, 20).Reverse().Select(corner => corner * new Vector3(1, 0.45f, 1))];
        // Reversing the dome's corners turned its triangles inward, to be seen from inside. It
        // goes before the clouds, which must be drawn over it.
        var sky = Flat("Sky", [.. dome, .. CloudCorners()]);
        // Alpha tells the two apart: 0 on the dome, 255 on clouds. This works because Flat numbers
        // the vertices in the order given.
        sky.Colors =
        [
            .. sky.Indices.Select(i => new Color32(255, 255, 255, i < dome.Length ? (byte)0 : byte.MaxValue)),
        ];
        return sky;
    }

    private static IEnumerable<Vector3> CloudCorners()
    {
        var scatter = new Scatter(3);
        for (var cloud = 0; cloud < CloudCount; cloud++)
        {
            // Low and high clouds take turns, and each starts from its own 22.5 degrees of the
            // circle, so they spread all round.
            var elevation = cloud % 2 == 0 ? scatter.Between(5, 10) : scatter.Between(12, 26);
            var turn = Quaternion.Euler(0, (cloud + scatter.Next() * 0.7f) * 360 / CloudCount, 0);
            var center = new Vector3(0, MathF.Tan(elevation * Maths.DegToRad), 1) * CloudDistance;
            // Higher clouds are larger: 20 degrees of elevation add 0.5.
            var size = scatter.Between(0.55f, 0.9f) + elevation * 0.025f;

            // The sky is drawn without depth, so the outer puffs come first.
            foreach (var along in new[] { -1.9f, 1.8f, 1, -1, 0 })
            {
                // Puffs shrink towards the ends, before the random factor: 1.1 times the size in
                // the middle, about 0.61 at -1.9.
                var radius = size * (1.1f - MathF.Abs(along) * 0.26f) * scatter.Between(0.85f, 1.15f);
                var spin = Quaternion.Euler(scatter.OnSphere() * 180);
                foreach (var corner in BallCorners(7, 4))
                {
                    var point = spin * corner * new Vector3(1.25f, 0.8f, 1) * radius;
                    // Flattens the underside: a height of -1 becomes -0.3, while 1 stays 1.
                    point.Y = MathF.Max(point.Y, point.Y * 0.3f);
                    // The shift along X comes before the turn, so the cloud lies along the horizon
                    // wherever it stands.
                    yield return turn * (center + point + Vector3.UnitX * along * size);
                }
            }
        }
    }
}
