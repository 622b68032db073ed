using System.Runtime.CompilerServices;

namespace ZV.Engine;

/// <summary>A* over the triangles of a graph, then string pulling. Allocates nothing once it is made.</summary>
internal sealed class PathFinder(NavigationGraph graph)
{
    private const int None = NavigationGraph.None;

    // Leaning a little towards the goal saves much of the search, at the price of a slightly longer way.
    private const float Eagerness = 1.05f;

    private readonly Node[] _nodes = new Node[graph.TriangleCount * 3];
    private readonly PriorityQueue<int, float> _open = new(graph.TriangleCount * 3);
    private readonly int[] _portals = new int[graph.TriangleCount * 3];
    private readonly List<MeshPoint> _turns = new(graph.TriangleCount + 2);
    private int _search;

    public void Find(MeshPoint start, MeshPoint goal, int areaMask, NavigationPath path)
    {
        areaMask |= graph.AreaBit(start.Triangle);
        var end = graph.NearestReachable(start, goal, areaMask);
        path.Clear();
        path.Add(start);
        if (!graph.CanWalkStraight(start, end.Position, areaMask) && start.Triangle != end.Triangle)
        {
            PullString(start, end, TracePortals(start, Search(start, end, areaMask)));
            AddNeededTurns(start, areaMask, path);
        }
        path.Add(end);
        var arrives = Vector3.DistanceSquared(end.Position, goal.Position) < 1e-6f;
        path.Status = arrives ? PathStatus.Complete : PathStatus.Partial;
    }

    /// <summary>
    /// Searches from edge to edge, and returns the one by which the best way enters the last triangle.
    /// </summary>
    private int Search(MeshPoint start, MeshPoint end, int areaMask)
    {
        var (origin, goal) = (start.Position.XZ, end.Position.XZ);
        var (entry, triangle, funnel) = (None, start.Triangle, new Funnel(origin, origin, origin, 0));
        var search = ++_search;
        _open.Clear();
        while (triangle != end.Triangle)
        {
            var (best, bestCost) = (None, float.MaxValue);
            for (var edge = triangle * 3; edge < triangle * 3 + 3; edge++)
            {
                var portal = graph.Across(edge, areaMask);
                if (portal == None || edge == entry || portal / 3 == start.Triangle || _nodes[portal].Closed == search)
                    continue;

                var (left, right) = (graph.FlatCorner(portal), graph.FlatCorner(edge));
                var view = funnel.Through(left, right);
                var length = view.LengthTo(goal, left, right);
                ref var next = ref _nodes[portal];
                if (next.Seen == search && length >= next.Length)
                    continue;

                (next.View, next.Length, next.Previous, next.Seen) = (view, length, entry, search);
                var onPortal = left + (right - left) * Planar.Project(goal, left, right);
                var cost = length + (Eagerness - 1) * Vector2.Distance(onPortal, goal);
                if (best != None)
                    _open.Enqueue(cost < bestCost ? best : portal, Math.Max(cost, bestCost));
                if (best == None || cost < bestCost)
                    (best, bestCost) = (portal, cost);
            }

            // The best neighbour is often the best of all, and then never enters the queue.
            entry = best == None ? _open.Dequeue() : _open.EnqueueDequeue(best, bestCost);
            while (_nodes[entry].Closed == search)
                entry = _open.Dequeue();
            _nodes[entry].Closed = search;
            (triangle, funnel) = (entry / 3, _nodes[entry].View);
        }
        return entry;
    }

    /// <summary>The edges by which the way enters each of its triangles, in walking order.</summary>
    private ReadOnlySpan<int> TracePortals(MeshPoint start, int last)
    {
        var first = _portals.Length;
        for (var portal = last; portal != None; portal = _nodes[portal].Previous)
            _portals[--first] = portal;

        // A start that lies on a portal is through it already.
        while (first < _portals.Length && graph.Inward(_portals[first], start.Position.XZ) >= 0)
            first++;
        return _portals.AsSpan(first);
    }

    private void PullString(MeshPoint start, MeshPoint end, ReadOnlySpan<int> portals)
    {
        _turns.Clear();
        var goal = end.Position.XZ;
        Vector2 apex = start.Position.XZ,
            left = apex,
            right = apex;
        int leftAt = 0,
            rightAt = 0;
        for (var i = 0; i <= portals.Length; i++)
        {
            var newLeft = i < portals.Length ? graph.FlatCorner(portals[i]) : goal;
            var newRight = i < portals.Length ? graph.FlatCorner(NavigationGraph.Next(portals[i])) : goal;
            var turnsLeft = Planar.ExactSide(apex, left, newRight) > 0;
            if (turnsLeft || Planar.ExactSide(apex, right, newLeft) < 0)
            {
                i = turnsLeft ? leftAt : rightAt;
                apex = left = right = turnsLeft ? left : right;
                while (i + 1 < portals.Length && graph.FlatCorner(EndOf(portals[i + 1], turnsLeft)) == apex)
                    i++;
                var corner = EndOf(portals[i], turnsLeft);
                _turns.Add(new MeshPoint(corner / 3, graph.Corner(corner)));
                continue;
            }

            if (Planar.ExactSide(apex, left, newLeft) <= 0)
                (left, leftAt) = (newLeft, i);
            if (Planar.ExactSide(apex, right, newRight) >= 0)
                (right, rightAt) = (newRight, i);
        }
        _turns.Add(end);

        static int EndOf(int portal, bool left) => left ? portal : NavigationGraph.Next(portal);
    }

    // The string may have caught on a vertex in open ground; such a turn can be cut.
    private void AddNeededTurns(MeshPoint from, int areaMask, NavigationPath path)
    {
        for (var i = 0; i < _turns.Count - 1; i++)
        {
            if (_turns[i].Position == from.Position || graph.CanWalkStraight(from, _turns[i + 1].Position, areaMask))
                continue;

            from = _turns[i];
            path.Add(from);
        }
    }

    private struct Node
    {
        public Funnel View;
        public float Length;
        public int Previous;
        public int Seen;
        public int Closed;
    }

    /// <summary>What can be seen from the last turn of a way, and how long the way is up to that turn.</summary>
    private readonly record struct Funnel(Vector2 Apex, Vector2 Left, Vector2 Right, float Length)
    {
        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        public Funnel Through(Vector2 left, Vector2 right)
        {
            if (Planar.Side(Apex, Left, right) > 0)
                return TurnedAt(Left, left, left, right);
            if (Planar.Side(Apex, Right, left) < 0)
                return TurnedAt(Right, right, left, right);

            return new Funnel(
                Apex,
                Planar.Side(Apex, Left, left) <= 0 ? left : Left,
                Planar.Side(Apex, Right, right) >= 0 ? right : Right,
                Length
            );
        }

        /// <summary>The length of the whole way, should nothing more stand between this portal and the goal.</summary>
        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        public float LengthTo(Vector2 goal, Vector2 left, Vector2 right)
        {
            // A goal behind the portal is as far as its mirror image ahead.
            var ahead = Planar.Side(left, right, goal);
            if (ahead < 0)
                goal -=
                    new Vector2(left.Y - right.Y, right.X - left.X)
                    * (2 * ahead / Vector2.DistanceSquared(left, right));

            var turn =
                Planar.Side(Apex, Left, goal) > 0 ? Left
                : Planar.Side(Apex, Right, goal) < 0 ? Right
                : Apex;
            var last =
                Planar.Side(turn, left, goal) > 0 ? left
                : Planar.Side(turn, right, goal) < 0 ? right
                : turn;
            return Length + Vector2.Distance(Apex, turn) + Vector2.Distance(turn, last) + Vector2.Distance(last, goal);
        }

        // A portal that is seen from behind even then takes a second turn, round its nearer end.
        private Funnel TurnedAt(Vector2 turn, Vector2 nearEnd, Vector2 left, Vector2 right)
        {
            var apex = Planar.Side(left, right, turn) > 0 ? nearEnd : turn;
            return new Funnel(apex, left, right, Length + Vector2.Distance(Apex, turn) + Vector2.Distance(turn, apex));
        }
    }
}
