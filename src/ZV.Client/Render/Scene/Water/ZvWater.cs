/*
 * Lays a grid over the water and casts vertical rays against the layers in m_foamMask to find the
 * ground at each point. Build makes a mesh with colours per vertex, and CreateFoamTexture makes
 * the same colours for a picture; both go through CalcurateColor, which turns DepthTerm's values
 * into brightness and alpha. The object's position and scale enter the sums, but its rotation does
 * not.
 */
namespace ZV;

/// <summary>
/// Builds the mesh and the foam picture of a flat water, as large as its object's scale. Their colours are darker where
/// it is deep, and alpha marks the shore.
/// </summary>
public sealed class ZvWater : Behaviour
{
    private const float m_maxHeightRay = 1000;
    private const float NoHit = 10000;

    /// <summary>The size of the stock plane that the older mesh stands in for.</summary>
    private const float PlaneSize = 10;

    public string m_depthTexPath = "";
    public float m_gridSize = 2;
    public int m_maxCheckDepth = 20;

    /// <summary>The layers that count as ground.</summary>
    public int m_foamMask;
    public bool m_userFilter = true;
    public int m_xVertexCnt;
    public int m_zVertexCnt;
    public float m_depthTextureResoltionU = 1;
    public float m_depthTextureResoltionV = 1;

    private Vector3 Size => Transform.WorldScale with { Y = 1 };

    /// <param name="optimize">Leaves out the triangles that lie wholly under the ground.</param>
    public void CreateMesh(bool optimize) =>
        ModifyMesh2(SceneObject.GetOrAddComponent<MeshRenderer>().Mesh = new Mesh(), optimize);

    public void ModifyMesh2(Mesh mesh, bool optimize) => Build(mesh, 1, optimize);

    /// <summary>
    /// The positions run from -5 to 5, so a scale of 3 gives water 30 wide, and a grid size of 2
    /// gives 16 columns.
    /// </summary>
    public void ModifyMesh(Mesh mesh) => Build(mesh, PlaneSize, optimize: false);

    public Color[] CreateFoamTexture(out int width, out int height)
    {
        // The resolution is the size of one cell in world units, and the count is cut to a whole
        // number: 7.5 wide with cells of 2 gives 3.
        var cell = new Vector3(m_depthTextureResoltionU, 0, m_depthTextureResoltionV);
        (width, height) = ((int)(Size.X / cell.X), (int)(Size.Z / cell.Z));
        var corner = Transform.Position - Size.Flat / 2;
        return CalcurateColor(
            [.. Grid(width, height).Select(place => corner + place * cell)],
            width,
            height,
            planeCoordinates: false
        );
    }

    public Color[] CalcurateColor(Vector3[] positions, int xCount, int zCount, bool planeCoordinates)
    {
        var depths = Array.ConvertAll(positions, point => DepthTerm(planeCoordinates ? ToWorld(point) : point));
        // The filter leaves the outermost cells at 0, which come out with a brightness of 1.
        if (m_userFilter)
            depths = WaterFilters.ApplyFilter(depths, xCount, zCount);
        // A depth of 0.75 with an edge of 0.6 gives a brightness of 0.25 and an alpha of 0.4.
        return
        [
            .. depths.Zip(
                WaterFilters.Test222(depths, xCount, zCount),
                (depth, edge) => new Color(1 - depth, 1 - depth, 1 - depth, 1 - edge)
            ),
        ];
    }

    /// <summary>How far the ground is below the point, or else above it.</summary>
    public bool GetDepth(out float depth, Vector3 position, bool down, float distance)
    {
        // Looking up also casts downwards, but from 1000 above the point: a hit after 990 means
        // ground 10 above it, and a negative result means ground below. The nearest hit is thus
        // the highest ground under the start.
        var found = Raycast(
            out depth,
            down ? position : position + Vector3.Up * m_maxHeightRay,
            Vector3.Down,
            distance,
            m_foamMask
        );
        depth = down ? depth : m_maxHeightRay - depth;
        return found;
    }

    public bool GetDepth(out float depth, Vector3 position, Vector3 direction, float distance)
    {
        var found = Raycast(out depth, position, direction, distance, m_foamMask);
        depth = found ? depth : 0;
        return found;
    }

    public static bool Raycast(out float closest, Vector3 position, Vector3 direction, float distance, int layerMask)
    {
        var hits = Collisions.RaycastAll(new Ray(position, direction), distance, layerMask);
        closest = hits.Length > 0 ? hits.Min(hit => hit.Distance) : NoHit;
        return hits.Length > 0;
    }

    /// <summary>Whether no ground rises above the point.</summary>
    public bool IsValidVertex(Vector3 position, float distance) =>
        !GetDepth(out var height, position, down: false, distance) || height <= 0;

    /// <param name="planeCoordinates">The position counts from the water's corner.</param>
    public bool IsValidTriangle(Vector3 position, bool planeCoordinates) =>
        IsValidVertex(planeCoordinates ? position + Transform.Position - Size.Flat / 2 : position, NoHit);

    /// <summary>
    /// DepthTerm divides by twice this value, so it must not be 0.
    /// </summary>
    protected override void OnStart() => m_maxCheckDepth = Math.Max(m_maxCheckDepth, 1);

    private static IEnumerable<Vector3> Grid(int columns, int rows) =>
        from row in Enumerable.Range(0, rows)
        from column in Enumerable.Range(0, columns)
        select new Vector3(column, 0, row);

    private Vector3 ToWorld(Vector3 local) => local * Size + Transform.Position;

    /// <summary>One half at the shore, less under the ground, more over deep water.</summary>
    private float DepthTerm(Vector3 point)
    {
        // With the default of 20 the full range is 40: ground 10 above gives 0.375, ground 20
        // below gives 0.75, and no ground at all gives 1. The first ray ends at the point, so it
        // finds only ground at or above it.
        var full = m_maxCheckDepth * 2f;
        return GetDepth(out var height, point, down: false, m_maxHeightRay) ? 0.5f - Math.Min(height / full, 1) / 2
            : GetDepth(out var depth, point, down: true, m_maxHeightRay) ? 0.5f + Math.Min(depth / full, 1) / 2
            : 1;
    }

    private void Build(Mesh mesh, float extent, bool optimize)
    {
        var size = Size * extent;
        if (size.X == 0 || size.Z == 0)
            return;

        // Rounding up and adding one closes the far edge. A size of 5 with a grid of 2 gives 4
        // columns at 0, 2, 4 and 5, the last cut short by the Min below.
        var (columns, rows) = (m_xVertexCnt, m_zVertexCnt) = (
            Maths.CeilToInt(size.X / m_gridSize) + 1,
            Maths.CeilToInt(size.Z / m_gridSize) + 1
        );
        Vector3[] shares = [.. Grid(columns, rows).Select(place => Vector3.Min(place * m_gridSize, size) / size)];
        var points = Array.ConvertAll(shares, share => (share - Vector3.One.Flat / 2) * extent);
        // IsValidTriangle counts from a corner of Size, which matches size only for an extent of
        // 1, the one that optimize is used with.
        var open = Array.ConvertAll(
            shares,
            share => !optimize || IsValidTriangle(share * size, planeCoordinates: true)
        );

        mesh.Positions = points;
        mesh.Uvs = Array.ConvertAll(shares, share => share.XZ);
        mesh.Normals = Array.ConvertAll(points, _ => Vector3.Up);
        mesh.Colors = Array.ConvertAll(
            CalcurateColor(points, columns, rows, planeCoordinates: true),
            color => (Color32)color
        );
        // A triangle stays if any corner is open, so the water still reaches under the shore.
        // Vertices are not removed, which keeps the indices valid: with 4 columns, cell (1, 1) is
        // w = 5 and gives 5, 9, 10 and 5, 10, 6.
        mesh.Indices =
        [
            .. Grid(columns - 1, rows - 1)
                .Select(cell => (int)cell.Z * columns + (int)cell.X)
                .SelectMany<int, int[]>(w =>
                    [
                        [w, w + columns, w + columns + 1],
                        [w, w + columns + 1, w + 1],
                    ]
                )
                .Where(triangle => triangle.Any(corner => open[corner]))
                .SelectMany(triangle => triangle),
        ];
    }
}
