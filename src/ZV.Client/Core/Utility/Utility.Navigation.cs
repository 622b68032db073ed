/*
 * Finds points on the navigation mesh and describes which of its areas a side may use. Ray queries
 * go through Probe, which first hits the ground's colliders and then looks for the mesh near that
 * hit; the height queries build on it with a ray straight down. Searches around a known point skip
 * the colliders and go through closestPointOnNavi. Both ways search with WalkableMask, not with
 * the masks that GetAreaMask builds for callers.
 */
namespace ZV;

public static partial class Utility
{
    private const int WalkableMask = 1;
    private const float TouchSampleRange = 2.5f;
    /// <summary>
    /// The downward ray starts at height 300 and is 350 long, so it ends at -50. Ground outside
    /// that span is not found, and its height reads as 0.
    /// </summary>
    private const float ProbeHeight = 300;
    private const float ProbeLength = 350;
    private const float ProbeSampleRange = 30;

    /// <summary>The layers of the ground and of what is built on it.</summary>
    internal static readonly int GroundMask = Layers.Mask("Terrain", "Lightmapped_hi");

    /// <summary>The areas on which a realm's or a faction group's heroes may walk.</summary>
    public static int GetAreaMask(FactionGroupType factionGroupType) =>
        GetAreaMask(
            factionGroupType switch
            {
                FactionGroupType.FGT_PC_1 => AllianceType.Verere,
                FactionGroupType.FGT_PC_2 => AllianceType.Zivaradi,
                _ => AllianceType.None,
            }
        );

    /// <summary>
    /// Each area is one bit, and the realm's bit is added to the common one. If Walkable were area
    /// 0 and the realm's area 3, the mask would be 1 | 8 = 9. Other realms get the common area
    /// alone.
    /// </summary>
    public static int GetAreaMask(AllianceType realm) =>
        AreaBit("Walkable")
        | realm switch
        {
            AllianceType.Verere => AreaBit("Aegis"),
            AllianceType.Zivaradi => AreaBit("Bident"),
            _ => 0,
        };

    public static NavMeshHitResult? raycastToNavMesh(Camera camera, Vector2 screen_pos) =>
        raycastToNavMesh(camera.ScreenPointToRay(screen_pos), Collisions.Unlimited);

    public static NavMeshHitResult? raycastToNavMesh(Vector3 origin, Vector3 direction, float max_dist) =>
        raycastToNavMesh(new Ray(origin, direction), max_dist);

    /// <summary>The walkable point next to where the ray meets the ground.</summary>
    public static NavMeshHitResult? raycastToNavMesh(Ray ray, float max_dist) =>
        Probe(ray, max_dist, TouchSampleRange) is { } found
            ? new()
            {
                hit = found.Hit,
                distance = found.Distance,
                mask = found.Mask,
                normal = found.Normal,
                position = found.Position,
            }
            : null;

    /// <summary>
    /// Tests colliders on the named layers and does not consult the navigation mesh. Use hitPos
    /// only when the result is true.
    /// </summary>
    public static bool raycastToLayer(Camera camera, Vector2 screen_pos, string[] layerNames, out Vector3 hitPos)
    {
        var isHit = Collisions.Raycast(
            camera.ScreenPointToRay(screen_pos),
            out var hit,
            Collisions.Unlimited,
            Layers.Mask(layerNames)
        );
        hitPos = hit.Point;
        return isHit;
    }

    /// <summary>0 where there is no ground.</summary>
    public static float getHeightOnNavi(float x, float z) =>
        Probe(new Ray(new Vector3(x, ProbeHeight, z), Vector3.Down), ProbeLength, ProbeSampleRange)?.Position.Y ?? 0;

    public static Vector3 ConvertPos_XZToVector(float x, float z) => new(x, getHeightOnNavi(x, z), z);

    /// <summary>On the ground, whatever the point's own height.</summary>
    public static Vector3 ConvertPos_XZToVector(Vector3 point) => ConvertPos_XZToVector(point.X, point.Z);

    public static bool isValidPointOnNavi(Vector3 point, float dist) => closestPointOnNavi(point, dist, out _);

    /// <param name="result">The centre itself when nothing is in reach.</param>
    public static bool closestPointOnNavi(Vector3 center, float dist, out Vector3 result)
    {
        var found = Navigation.SamplePosition(center, out var hit, dist, WalkableMask);
        result = found ? hit.Position : center;
        return found;
    }

    /// <summary>
    /// The offset is flat and at most radius long, and the search then reaches another radius from
    /// there, so with radius 5 the result can lie up to 10 from the centre. On failure the result
    /// is the shifted point, not the centre.
    /// </summary>
    public static bool randomPosOnNavi(Vector3 center, float radius, out Vector3 result)
    {
        var offset = Rng.InsideUnitCircle * radius;
        return closestPointOnNavi(center + new Vector3(offset.X, 0, offset.Y), radius, out result);
    }

    /// <summary>
    /// As randomPosOnNavi, but the offset is Rng.Heading times the radius. A failed search likewise
    /// leaves the shifted point in the result.
    /// </summary>
    public static bool randomCirclePosOnNavi(Vector3 center, float radius, out Vector3 result) =>
        closestPointOnNavi(center + Rng.Heading * radius, radius, out result);

    /// <summary>
    /// Sums the straight pieces between corners: (0,0,0), (3,0,4), (3,0,10) give 5 + 6 = 11. A path
    /// with fewer than two corners has length 0.
    /// </summary>
    public static float calculatePathLength(NavigationPath path)
    {
        var length = 0f;
        for (var i = 1; i < path.Corners.Length; i++)
            length += Vector3.Distance(path.Corners[i - 1], path.Corners[i]);
        return length;
    }

    private static int AreaBit(string name) => 1 << Navigation.GetAreaFromName(name);

    /// <summary>
    /// Null when either step fails. The hit comes from the mesh search, so its position is on the
    /// mesh and its distance is not the length along the ray.
    /// </summary>
    private static NavigationHit? Probe(Ray ray, float length, float sampleRange) =>
        Collisions.Raycast(ray, out var ground, length, GroundMask)
        && Navigation.SamplePosition(ground.Point, out var hit, sampleRange, WalkableMask)
            ? hit
            : null;
}
