/*
 * Sends rays and spheres through one routine, Cast, where a ray is a sphere of radius 0. Cast asks
 * the broad phase for colliders near the path, tests them against their shapes and appends the
 * hits to a list that its caller rents. The single-hit methods let a hit shorten the rest of the
 * cast, while RaycastAll keeps the full length and sorts afterwards.
 */
namespace ZV.Engine;

/// <summary>
/// Casts against the active colliders as they stand right now, triggers included. A collider that the cast starts
/// inside is ignored, and a cast without a direction hits nothing.
/// </summary>
public static class Collisions
{
    public const float Unlimited = float.PositiveInfinity;

    /// <summary>
    /// Replaces an unlimited distance, since infinity times a zero component of the direction would
    /// be NaN and spoil the end point.
    /// </summary>
    private const float Horizon = 1e6f;

    public static bool Raycast(
        Ray ray,
        out CastHit hit,
        float maxDistance = Unlimited,
        int layerMask = Layers.Everything
    ) => SphereCast(ray.Origin, 0, ray.Direction, out hit, maxDistance, layerMask);

    public static bool Raycast(
        Vector3 origin,
        Vector3 direction,
        out CastHit hit,
        float maxDistance = Unlimited,
        int layerMask = Layers.Everything
    ) => SphereCast(origin, 0, direction, out hit, maxDistance, layerMask);

    public static bool SphereCast(
        Vector3 origin,
        float radius,
        Vector3 direction,
        out CastHit hit,
        float maxDistance = Unlimited,
        int layerMask = Layers.Everything
    )
    {
        using var hits = Scratch<CastHit>.Rent();
        Cast(origin, radius, direction, maxDistance, layerMask, nearestOnly: true, hits.Items);
        // With nearestOnly no hit lies beyond the one before it, so the last is the nearest: after
        // hits at 8 and 5, one at 6 is refused.
        hit = hits.Items is [.., var nearest] ? nearest : default;
        return hits.Items.Count > 0;
    }

    /// <summary>One hit for each collider on the way, nearest first.</summary>
    public static CastHit[] RaycastAll(
        Vector3 origin,
        Vector3 direction,
        float maxDistance = Unlimited,
        int layerMask = Layers.Everything
    )
    {
        using var hits = Scratch<CastHit>.Rent();
        Cast(origin, 0, direction, maxDistance, layerMask, nearestOnly: false, hits.Items);
        hits.Items.Sort(static (a, b) => a.Distance.CompareTo(b.Distance));
        return [.. hits.Items];
    }

    public static CastHit[] RaycastAll(Ray ray, float maxDistance = Unlimited, int layerMask = Layers.Everything) =>
        RaycastAll(ray.Origin, ray.Direction, maxDistance, layerMask);

    private static void Cast(
        Vector3 origin,
        float radius,
        Vector3 direction,
        float maxDistance,
        int layerMask,
        bool nearestOnly,
        List<CastHit> hits
    )
    {
        direction = Vector3.Normalize(direction);
        // Normalizing a zero direction gives NaN, which fails the first test; the negated
        // comparisons turn away NaN as well as negative numbers.
        if (!Geometry.IsFinite(origin + direction) || !(maxDistance >= 0) || !(radius >= 0))
            return;

        maxDistance = Math.Min(maxDistance, Horizon);
        var end = origin + direction * maxDistance;
        var margin = new Vector3(radius);
        var inverse = Geometry.Invert(direction);
        using var near = Scratch<Collider>.Rent();
        BroadPhase.Query(Vector3.Min(origin, end) - margin, Vector3.Max(origin, end) + margin, layerMask, near.Items);
        foreach (var collider in near.Items)
        {
            var shape = collider.Shape;
            // The box test is cheap and so goes first; Touches must precede Sweep, which expects a
            // start outside the volume.
            if (
                Geometry.RayToBox(origin, inverse, shape.Min - margin, shape.Max + margin) > maxDistance
                || shape.Touches(origin, radius)
                || !shape.Sweep(origin, direction, radius, maxDistance, out var distance, out var normal)
            )
                continue;

            // Steps from the sphere's centre to its surface: with radius 0.5, a centre that stops
            // 0.5 above a floor gives a point on the floor.
            hits.Add(new CastHit(collider, distance, origin + direction * distance - normal * radius, normal));
            if (nearestOnly)
                maxDistance = distance;
        }
    }
}
