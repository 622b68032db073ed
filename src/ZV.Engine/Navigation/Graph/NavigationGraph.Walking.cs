namespace ZV.Engine;

internal sealed partial class NavigationGraph
{
    // A walk may graze a wall by this much, so that it can run along one and round its corner.
    private const float WallTolerance = 1e-3f;
    private const float SameLevel = 0.25f;
    private const int MaxSlides = 8;

    /// <summary>
    /// Walks in a straight line over the surface. Returns the wall that stopped it, or <see cref="None"/>.
    /// </summary>
    public int Walk(MeshPoint start, Vector2 to, int areaMask, out MeshPoint end)
    {
        var from = start.Position.XZ;
        var triangle = start.Triangle;
        var entry = None;
        for (var steps = TriangleCount; ; steps--)
        {
            var exit = None;
            var exitAt = double.MaxValue;
            double wallAt = 0;
            for (var edge = triangle * 3; edge < triangle * 3 + 3; edge++)
            {
                if (edge == entry)
                    continue;

                var (a, b) = (_flat[edge], _flat[Next(edge)]);
                var after = Planar.ExactSide(a, b, to);
                if (after >= 0)
                    continue;

                var slack = Slack(edge, areaMask);
                var before = Planar.ExactSide(a, b, from);
                if (after >= -slack)
                    continue;

                var at = before > after ? (before + slack) / (before - after) : 0;
                if (at < exitAt)
                    (exit, exitAt, wallAt) = (edge, at, before > 0 ? before / (before - after) : 0);
            }

            if (exit == None)
            {
                end = Clamp(triangle, to);
                return None;
            }

            entry = Across(exit, areaMask);
            if (entry != None && steps > 0)
            {
                triangle = entry / 3;
                continue;
            }

            end = Clamp(triangle, from + (to - from) * (float)wallAt);
            var corner = steps > 0 ? RoundCorner(exit, end.Position.XZ, to, areaMask) : None;
            if (corner == None)
                return exit;

            (triangle, from, entry) = (corner / 3, _flat[corner], None);
        }
    }

    /// <summary>Whether a straight walk arrives at the goal, and not on another floor above or below it.</summary>
    public bool CanWalkStraight(MeshPoint start, Vector3 goal, int areaMask) =>
        Walk(start, goal.XZ, areaMask, out var end) == None && Math.Abs(end.Position.Y - goal.Y) < SameLevel;

    /// <summary>Moves by an offset, sliding along the walls in the way.</summary>
    public MeshPoint Slide(MeshPoint point, Vector2 offset, int areaMask)
    {
        var target = point.Position.XZ + offset;
        for (var slides = 0; slides < MaxSlides; slides++)
        {
            var wall = Walk(point, target, areaMask, out point);
            if (wall == None)
                break;

            var along = Vector2.Normalize(_flat[Next(wall)] - _flat[wall]);
            var here = point.Position.XZ;
            var rest = along * Vector2.Dot(target - here, along);
            if (!(Vector2.Dot(rest, offset) > 0))
                break;

            target = here + rest;
        }
        return point;
    }

    /// <summary>The direction from a wall into the mesh.</summary>
    public Vector3 WallNormal(int edge)
    {
        var along = Vector2.Normalize(_flat[Next(edge)] - _flat[edge]);
        return new Vector3(-along.Y, 0, along.X);
    }

    private double Slack(int edge, int areaMask) =>
        Across(edge, areaMask) == None ? WallTolerance * Vector2.Distance(_flat[edge], _flat[Next(edge)]) : 0;

    /// <summary>
    /// A walk that meets a wall at its very end may go on from another triangle at that vertex. Returns the vertex as
    /// a corner of that triangle, or <see cref="None"/>.
    /// </summary>
    private int RoundCorner(int wall, Vector2 contact, Vector2 to, int areaMask)
    {
        var atStart = Vector2.Distance(contact, _flat[wall]) <= Vector2.Distance(contact, _flat[Next(wall)]);
        var corner = atStart ? wall : Next(wall);
        if (Vector2.Distance(contact, _flat[corner]) > WallTolerance)
            return None;

        while (Across(atStart ? Previous(corner) : corner, areaMask) is not None and var twin)
        {
            corner = atStart ? twin : Next(twin);
            if (Admits(corner) && Admits(Previous(corner)))
                return corner;
        }
        return None;

        bool Admits(int edge) => Inward(edge, to) >= -Slack(edge, areaMask);

        static int Previous(int corner) => Next(Next(corner));
    }

    /// <summary>The point of a triangle that is nearest when seen from above.</summary>
    private MeshPoint Clamp(int triangle, Vector2 point)
    {
        var first = triangle * 3;
        var a = Planar.ExactSide(_flat[first + 1], _flat[first + 2], point);
        var b = Planar.ExactSide(_flat[first + 2], _flat[first], point);
        var c = Planar.ExactSide(_flat[first], _flat[first + 1], point);
        if (a >= 0 && b >= 0 && c >= 0 && a + b + c > 0)
        {
            var height = (a * _corners[first].Y + b * _corners[first + 1].Y + c * _corners[first + 2].Y) / (a + b + c);
            return new MeshPoint(triangle, new Vector3(point.X, (float)height, point.Y));
        }

        var (best, bestDistance) = (_corners[first], float.MaxValue);
        for (var edge = first; edge < first + 3; edge++)
        {
            var (from, to) = (_corners[edge], _corners[Next(edge)]);
            var onEdge = from + (to - from) * Planar.Project(point, from.XZ, to.XZ);
            var distance = Vector2.DistanceSquared(onEdge.XZ, point);
            if (distance < bestDistance)
                (best, bestDistance) = (onEdge, distance);
        }
        return new MeshPoint(triangle, best);
    }
}
