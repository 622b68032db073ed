/*
 * Manages the places that attackers take up around one unit, the owner. Each ring is a fixed array
 * of tickets, and a ticket's index gives its angle. Take and stealTicket both search through
 * Nearest, which asks _getPoint for each place's spot on the navigation mesh and accepts those the
 * visitor can walk to. The holder keeps its ticket, calls refreshTicket to follow a moving owner,
 * and can read from YieldFlag that it has lost the place.
 */
namespace ZV.AI;

/// <summary>Hands out places on three rings around a unit, so that its attackers do not pile up on one side.</summary>
public sealed class EncircleFormation(UnitRef owner)
{
    /// <summary>
    /// The places of a ring are evenly spaced: 12 of them stand 30 degrees apart, 30 stand 12
    /// degrees apart and 24 stand 15 degrees apart.
    /// </summary>
    private const int LAYER_1_POINT_COUNT = 12;
    private const int LAYER_2_POINT_COUNT = 30;
    private const int LAYER_R_POINT_COUNT = 24;
    private const float LAYER_2_DIST = 2;
    private const float MAXIMUM_ANGLE = 360;
    private const float SnapDistance = 10;

    private readonly Ticket[] _inner = Ring(Handle.Layer1_1, LAYER_1_POINT_COUNT);
    private readonly Ticket[] _outer = Ring(Handle.Layer2_1, LAYER_2_POINT_COUNT);
    private readonly Ticket[] _ranged = Ring(Handle.Layer_R_1, LAYER_R_POINT_COUNT);

    /// <summary>Names a place: the first of its ring plus its index.</summary>
    public enum Handle
    {
        None = -1,
        Layer1_1 = 0,
        /// <summary>
        /// The first handles lie 40 apart, so the inner and outer rings can hold up to 40 places
        /// each before their handles collide. Now they use 0 to 11 and 40 to 69, and the ranged
        /// ring 80 to 103.
        /// </summary>
        Layer2_1 = 40,
        Layer_R_1 = 80,
    }

    /// <summary>
    /// The nearest free place on the inner ring that is at least <paramref name="min_next_handle"/> from the one left.
    /// </summary>
    public Ticket? getTicket_1(
        UnitRef visitor,
        int weight,
        float stop_distance,
        Handle except_handle = Handle.None,
        int min_next_handle = 0
    ) => Take(_inner, visitor, weight, stop_distance, except_handle, min_next_handle);

    /// <summary>
    /// LAYER_2_DIST goes into the stored StopDistance too, so refreshTicket keeps the place on the
    /// outer ring.
    /// </summary>
    public Ticket? getTicket_2(
        UnitRef visitor,
        int weight,
        float stop_distance,
        Handle except_handle = Handle.None,
        int min_next_handle = 0
    ) => Take(_outer, visitor, weight, stop_distance + LAYER_2_DIST, except_handle, min_next_handle);

    public Ticket? getTicket_R(
        UnitRef visitor,
        int weight,
        float stop_distance,
        Handle except_handle = Handle.None,
        int min_next_handle = 0
    ) => Take(_ranged, visitor, weight, stop_distance, except_handle, min_next_handle);

    /// <summary>
    /// Takes the nearest inner place held by a lighter unit, and marks that unit's ticket as yielded.
    /// </summary>
    public Ticket? stealTicket(UnitRef visitor, int weight, float stop_distance)
    {
        // Equal weight does not displace the holder. A place that was freed has weight 0, so it
        // can be taken here as well.
        if (Nearest(_inner, visitor, stop_distance, ticket => ticket.Weight < weight) is not var (old, point))
            return null;

        old.YieldFlag = true;
        // The ring gets a new ticket, because the former holder still has the old object and must
        // find YieldFlag on it. If that unit later calls free, the new holder's place is
        // untouched.
        return _inner[old.Index] = new Ticket(old.Handle, old.Index, old.LayerPointCount)
        {
            Owner = visitor,
            Position = point,
            Weight = weight,
            StopDistance = old.StopDistance,
        };
    }

    public void refreshTicket(Ticket ticket, UnitRef visitor)
    {
        // If a test fails, the ticket keeps its last position.
        if (
            visitor.InWorld() is { } unit
            && _getPoint(ticket, unit, ticket.StopDistance) is { } point
            && CanReach(unit, point)
        )
            ticket.Position = point;
    }

    private static Ticket[] Ring(Handle first, int count) =>
        [.. Enumerable.Range(0, count).Select(index => new Ticket(first + index, index, count))];

    /// <summary>
    /// A path that gets just part of the way does not count, nor does a unit without a move agent.
    /// </summary>
    private static bool CanReach(Unit visitor, Vector3 point) =>
        visitor.getMoveAgent()?.calculatePath(point)?.Status == PathStatus.Complete;

    private Ticket? Take(Ticket[] ring, UnitRef visitor, int weight, float stop_distance, Handle except, int min_next)
    {
        // A place whose owner is dead counts as free, even if free was not called. The distance is
        // at least 1, so the place just left is not handed out again: leaving handle 5 with a
        // minimum of 3 rules out 3 to 7. With None, which is -1, handle 0 is 1 away and passes.
        var nearest = Nearest(
            ring,
            visitor,
            stop_distance,
            ticket => ticket.Owner.Living() is null && Math.Abs(ticket.Handle - except) >= Math.Max(min_next, 1)
        );
        if (nearest is not var (place, point))
            return null;

        (place.Owner, place.Position, place.Weight, place.StopDistance) = (visitor, point, weight, stop_distance);
        return place;
    }

    private (Ticket Place, Vector3 Point)? Nearest(
        Ticket[] ring,
        UnitRef visitor,
        float stop_distance,
        Predicate<Ticket> available
    )
    {
        if (visitor.InWorld() is not { } unit)
            return null;

        (Ticket, Vector3)? nearest = null;
        var least = float.MaxValue;
        foreach (var ticket in ring)
        {
            if (!available(ticket) || _getPoint(ticket, unit, stop_distance) is not { } point)
                continue;

            // The path is the dear part, so it is asked for last.
            var distance = Vector3.DistanceSquared(point, unit.getPosition());
            if (distance < least && CanReach(unit, point))
                (nearest, least) = ((ticket, point), distance);
        }
        return nearest;
    }

    private Vector3? _getPoint(Ticket ticket, Unit visitor, float stop_distance)
    {
        if (owner.InWorld() is not { } center)
            return null;

        // Angles start from the world's forward direction, so the ring does not turn with the
        // owner. Index 3 of 12 lies at 90 degrees, and radii of 1 and 0.5 with a stop distance of
        // 1.5 put it 3 from the centre.
        var direction =
            Quaternion.AngleAxis(MAXIMUM_ANGLE / ticket.LayerPointCount * ticket.Index, Vector3.Up) * Vector3.Forward;
        var wanted = center.getPosition() + direction * (center.getRadius() + visitor.getRadius() + stop_distance);
        return Utility.closestPointOnNavi(wanted, SnapDistance, out var point) ? point : null;
    }

    /// <summary>One place on a ring, and who holds it.</summary>
    public sealed class Ticket(Handle handle, int index, int layerPointCount)
    {
        public Handle Handle { get; } = handle;
        public int Index { get; } = index;
        public int LayerPointCount { get; } = layerPointCount;
        public UnitRef? Owner { get; set; }
        public Vector3 Position { get; set; }

        /// <summary>A heavier unit has taken the place.</summary>
        public bool YieldFlag { get; set; }
        public int Weight { get; set; }

        /// <summary>The gap between the two units' edges.</summary>
        public float StopDistance { get; set; }

        public void free() => (Owner, Weight) = (null, 0);

        public bool isLayer2() => Handle is >= Handle.Layer2_1 and < Handle.Layer_R_1;
    }
}
