/*
 * Checks path finding, agent movement, obstacles and areas on navigation meshes. RandomField
 * builds a mesh and returns the same ground as a polygon made with NetTopologySuite, so that
 * results can be judged without the mesh. The other tests lay small rectangles whose answers can
 * be worked out by hand. Lay must come before positions are sampled or paths are asked for, and
 * _path is refilled by each calculation, so its corners describe only the latest one.
 */
using System.Numerics;
using NetTopologySuite.Geometries;
using NetTopologySuite.Geometries.Prepared;
using static ZV.Engine.NavigationMeshBuilder;
using Region = NetTopologySuite.Geometries.Geometry;

namespace ZV.Engine.Tests;

public sealed class NavigationTests : SimulationTest
{
    /// <summary>
    /// The mask of ordinary ground, as SamplePosition reports it.
    /// </summary>
    private const int Walkable = 1;

    private readonly NavigationPath _path = new();

    /// <summary>
    /// Pairs of seed and cell size. A seed fixes the field and also the spots drawn after it,
    /// because both come from Rng.
    /// </summary>
    public static TheoryData<int, float> Fields =>
        new()
        {
            { 1, 0 },
            { 80, 0 },
            { 3, 4 },
            { 48, 4.5f },
            { 5, 2.5f },
            { 6, 7 },
        };

    [Theory, MemberData(nameof(Fields))]
    public void PathsAgreeWithAVisibilityGraph(int seed, float cellSize)
    {
        var ground = RandomField(seed, cellSize);
        // Grown by 0.02, so that rounding at an edge does not count as leaving the ground.
        var free = PreparedGeometryFactory.Prepare(ground.Buffer(0.02));
        Vector2[] corners = [.. ground.Coordinates.Select(c => new Vector2((float)c.X, (float)c.Y)).Distinct()];
        // Works out once which pairs of corners see each other, since the search needs it on each
        // trip.
        var sees = corners.Select(a => corners.Select(b => Sees(a, b)).ToArray()).ToArray();
        List<float> ratios = [];
        for (var trip = 0; trip < 60; trip++)
        {
            var (from, to) = (RandomSpot(), RandomSpot());
            Assert.True(Navigation.CalculatePath(from, to, Navigation.AllAreas, _path));
            float length = 0;
            for (var i = 1; i < _path.Corners.Length; i++)
            {
                Assert.True(Sees(_path.Corners[i - 1].XZ, _path.Corners[i].XZ));
                length += Vector2.Distance(_path.Corners[i - 1].XZ, _path.Corners[i].XZ);
            }

            var shortest = Shortest(from.XZ, to.XZ);
            // No way through the graph means that the goal lies on separate ground, and the path
            // must say that it is partial.
            Assert.Equal(float.IsFinite(shortest) ? PathStatus.Complete : PathStatus.Partial, _path.Status);
            // Where the straight line keeps 0.02 clear of every edge, the path must be just its
            // two ends.
            if (ground.Buffer(-0.02).Covers(Line(from.XZ, to.XZ)))
                Assert.Equal(2, _path.Corners.Length);
            if (float.IsFinite(shortest))
                ratios.Add(length / shortest);
        }
        // Paths may be slightly longer than the shortest: up to 10 percent for one trip, but only
        // 1 percent on average. The small room below 1 is for rounding.
        Assert.InRange(ratios.Min(), 0.995, 1.001);
        Assert.InRange(ratios.Max(), 0.995, 1.1);
        Assert.InRange(ratios.Average(), 0.995, 1.01);

        bool Sees(Vector2 a, Vector2 b) => a == b || free.Covers(Line(a, b));

        // Dijkstra's search over the corners, in the flat plane. A shortest way bends only at
        // corners, so the ends are joined to those they see. The result is infinite when there is
        // no way.
        float Shortest(Vector2 from, Vector2 to)
        {
            if (Sees(from, to))
                return Vector2.Distance(from, to);

            float[] way = [.. corners.Select(c => Sees(from, c) ? Vector2.Distance(from, c) : float.PositiveInfinity)];
            for (var open = Enumerable.Range(0, corners.Length).ToHashSet(); open.Count > 0; )
            {
                // The nearest open corner is final, since a detour through one farther off cannot
                // shorten it. Corners out of reach stay infinite and change nothing.
                var next = open.MinBy(i => way[i]);
                open.Remove(next);
                foreach (var i in open.Where(i => sees[next][i]))
                    way[i] = Math.Min(way[i], way[next] + Vector2.Distance(corners[next], corners[i]));
            }
            return corners
                .Select((c, i) => Sees(c, to) ? way[i] + Vector2.Distance(c, to) : float.PositiveInfinity)
                .Min();
        }
    }

    [Theory, MemberData(nameof(Fields))]
    public void AnAgentMovedAtRandomNeverLeavesTheMesh(int seed, float cellSize)
    {
        var free = PreparedGeometryFactory.Prepare(RandomField(seed, cellSize).Buffer(0.02));
        var agent = Add<NavigationAgent>(RandomSpot());
        var start = agent.Transform.Position;
        for (var step = 0; step < 5000; step++)
        {
            // Every fiftieth move is a long one, to try to leap over holes and walls.
            var (before, offset) = (agent.Transform.Position, RandomPoint(step % 50 == 0 ? 100 : 3));
            agent.Move(offset);
            var now = agent.Transform.Position;
            Assert.True(free.Covers(new Point(now.X, now.Z)), $"{before} + {offset} ended at {now}.");
            // The agent must also stay on the slope, whatever height the offset had.
            Assert.Equal(Slope(now.X, now.Z), now.Y, 0.01);
            // Sliding along an edge may shorten a move but not lengthen it.
            Assert.InRange((now - before).XZ.Length(), 0, offset.XZ.Length() + 0.01);
        }
        agent.CalculatePath(start, _path);
        // A complete way back shows that the agent has not slipped across to separate ground.
        Assert.Equal(PathStatus.Complete, _path.Status);
    }

    [Theory, MemberData(nameof(Fields))]
    public void AnAgentReachesTheEndOfEveryPathInTime(int seed, float cellSize)
    {
        RandomField(seed, cellSize);
        var agent = Add<NavigationAgent>(RandomSpot());
        (agent.Speed, agent.Acceleration) = (20, 1e6f);
        for (var trip = 0; trip < 100; trip++)
        {
            var goal = RandomSpot();
            Assert.True(agent.CalculatePath(goal, _path) && agent.SetDestination(goal));
            Assert.True(Host.RunUntil(() => !agent.HasPath, agent.RemainingDistance / agent.Speed + 0.1f));
            // Compared with the end of the path and not with the goal, as a partial path stops
            // short of it.
            AssertNear(_path.Corners[^1], agent.Transform.Position);
        }
    }

    [Fact]
    public void AMoveSlidesAlongAWallAndStopsInACorner()
    {
        Lay(new NavigationMeshBuilder { CellSize = 1 }.Walk(Rectangle(0, 0, 10, 10)));
        var agent = Add<NavigationAgent>(new(1, 0, 9));
        // Aims at (5, 13) on a square that ends at 10: X is kept, Z stops at the edge, and the
        // height of 7 is ignored.
        agent.Move(new(4, 7, 4));
        AssertNear(new(5, 0, 10), agent.Transform.Position);
        agent.Move(new(40, 0, 4));
        AssertNear(new(10, 0, 10), agent.Transform.Position);

        // True means that the ray was stopped. It meets the edge at X = 10, 5 away, and the normal
        // points back inside.
        Assert.True(Navigation.Raycast(new(5, 0, 5), new(15, 0, 5), out var hit));
        Assert.Equal((new Vector3(10, 0, 5), Vector3.Left, 5f), (hit.Position, hit.Normal, hit.Distance));
    }

    [Fact]
    public void ADoorBarsTheWayWhileItsObstacleIsOn()
    {
        Lay(new NavigationMeshBuilder { AgentRadius = 0.5f, CellSize = 3 }.Walk(Rectangle(-10, -2, 10, 2)));
        // The agent stands where the door is about to appear, so it has to be pushed out.
        var agent = Add<NavigationAgent>(new(-0.2f, 0, 0));
        Assert.True(agent.SetDestination(new(8, 0, 0)));
        var door = Add<NavigationObstacle>();
        door.Size = new(1, 3, 4);

        Host.Run(3);
        // Half the door's width plus the agent's radius is 0.5 + 0.5 = 1, and the door fills the
        // strip, so the agent stays on its own side.
        AssertNear(new(-1, 0, 0), agent.Transform.Position);
        Assert.Equal(PathStatus.Partial, StatusAcross());
        door.Size = new(1, 3, 1);
        // The path now bends at two corners of the door, which makes four with the ends.
        // StatusAcross has to come first in the tuple, as it fills the corners read next.
        Assert.Equal((PathStatus.Complete, 4), (StatusAcross(), _path.Corners.Length));
        // Lifted 10 up, the door is clear of the ground and the way is straight again.
        door.Transform.Position = new(0, 10, 0);
        Assert.Equal((PathStatus.Complete, 2), (StatusAcross(), _path.Corners.Length));
        door.Transform.Position = Vector3.Zero;
        // The nearest free ground is 1 away, just beyond the 0.9 searched.
        Assert.False(Navigation.SamplePosition(Vector3.Zero, out _, 0.9f));
        door.Enabled = false;
        Assert.Equal((PathStatus.Complete, 2), (StatusAcross(), _path.Corners.Length));
    }

    [Fact]
    public void AreasKeepOutWhoeverLacksTheirBit()
    {
        Lay(new NavigationMeshBuilder().Walk(Rectangle(-10, -2, 10, 2)).Area("Aegis", Rectangle(-1, -5, 1, 5)));
        // The area's number is turned into its bit, as masks hold one bit for each area.
        var aegis = 1 << Navigation.GetAreaFromName("Aegis");
        Assert.Equal(PathStatus.Partial, StatusAcross(Walkable));
        Assert.Equal(PathStatus.Complete, StatusAcross(Walkable | aegis));
        // From 0.5 inside the area the nearest ordinary ground is at X = 1.
        Assert.True(Navigation.SamplePosition(new(0.5f, 0, 0), out var hit, 1, Walkable));
        Assert.Equal((new Vector3(1, 0, 0), Walkable), (hit.Position, hit.Mask));

        var agent = Add<NavigationAgent>(new(-5, 0, 0));
        agent.AreaMask = Walkable;
        agent.Move(new(20, 0, 0));
        // Repeated from the border itself, where the agent must not slip into the area.
        agent.Move(new(20, 0, 0));
        AssertNear(new(-1, 0, 0), agent.Transform.Position);
    }

    /// <summary>
    /// The lower number outranks: the hero has 49, so it goes round a monster of 48 and not one of
    /// 50.
    /// </summary>
    [Theory]
    [InlineData(48, true)]
    [InlineData(50, false)]
    public void AnAgentGoesRoundOnlyThoseThatOutrankIt(int priority, bool goesRound)
    {
        Lay(new NavigationMeshBuilder().Walk(Rectangle(-10, -5, 10, 5)));
        var (hero, monster) = (Add<NavigationAgent>(new(-3, 0, 0)), Add<NavigationAgent>());
        (hero.AvoidancePriority, monster.AvoidancePriority) = (49, priority);
        monster.Avoidance = AvoidanceQuality.NoObstacleAvoidance;
        hero.SetDestination(new(3, 0, 0));
        var closest = float.MaxValue;
        Assert.True(
            Host.RunUntil(
                () =>
                {
                    // The monster stands at the origin, so the hero's distance from there is its
                    // distance from the monster. The condition is used to sample it while the host
                    // runs.
                    closest = Math.Min(closest, hero.Transform.Position.Length());
                    return !hero.HasPath;
                },
                6
            )
        );
        Assert.Equal(goesRound, closest > 0.95f);
        Assert.Equal(Vector3.Zero, monster.Transform.Position);
    }

    [Fact]
    public void BadInputFailsWithoutMovingAnything()
    {
        var agent = Add<NavigationAgent>(new(1, 0, 1));
        // Before any mesh is laid, each of these must fail; a single true would fail the assert.
        Assert.False(agent.IsOnMesh || agent.Warp(Vector3.Zero) || agent.SetDestination(Vector3.Zero));
        Lay(new NavigationMeshBuilder().Walk(Rectangle(0, 0, 10, 10)));
        foreach (var bad in new Vector3[] { Vector3.NaN, Vector3.PositiveInfinity, new(50, 0, 50) })
        {
            Assert.False(agent.Warp(bad) || agent.SetDestination(bad) || agent.CalculatePath(bad, _path));
            // A failed calculation empties the path, so no corners of an earlier one remain.
            Assert.Equal((PathStatus.Invalid, 0), (_path.Status, _path.Corners.Length));
            Assert.False(Navigation.SamplePosition(bad, out _, 10));
            // A ray from a bad start counts as stopped.
            Assert.True(Navigation.Raycast(bad, Vector3.One, out _));
        }
        agent.Move(Vector3.NaN);
        Assert.True(agent.IsOnMesh);
        Assert.Equal(new Vector3(1, 0, 1), agent.Transform.Position);
        // The indices name vertices 1 and 2, but only one vertex is given.
        Assert.Throws<InvalidDataException>(() =>
            NavigationMesh.Decode("""{"agentRadius":0,"vertices":[0,0,0],"indices":[0,1,2],"areas":[0]}"""u8)
        );
    }

    [Fact]
    public void PathsAllocateNothing()
    {
        RandomField(1, 2);
        Vector3[] spots = [.. Enumerable.Range(0, 100).Select(_ => RandomSpot())];
        // The first round lets buffers grow to the size these paths need. Only the second is
        // measured, over the same spots.
        FindAll();
        var before = GC.GetAllocatedBytesForCurrentThread();
        FindAll();
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());

        void FindAll()
        {
            for (var i = 1; i < spots.Length; i++)
                Navigation.CalculatePath(spots[i - 1], spots[i], Walkable, _path);
        }
    }

    /// <summary>
    /// Encodes the mesh and decodes it again, so the tests that use it cover the stored form as
    /// well.
    /// </summary>
    private static void Lay(NavigationMeshBuilder builder) =>
        Add<NavigationSurface>().Mesh = NavigationMesh.Decode(builder.Build().Encode());

    private static float Slope(float x, float z) => 0.2f * x - 0.1f * z;

    /// <summary>
    /// A slope with holes and turned obstacles. Returns the same ground, worked out without the mesh.
    /// </summary>
    private static Region RandomField(int seed, float cellSize)
    {
        Rng.Seed(seed);
        var outline = Rectangle(-30, -30, 30, 30);
        var builder = new NavigationMeshBuilder { CellSize = cellSize, Height = Slope }.Walk(outline);
        Region ground = Polygon(outline);
        // Holes are cut while the mesh is built, and walls only afterwards by obstacles in the
        // scene. Both are taken from the polygon, so either way of cutting is checked against it.
        for (var i = 0; i < 14; i++)
        {
            var hole = Circle(RandomPoint(30).XZ, Rng.Range(2f, 7), Rng.Range(3, 7));
            builder.Block(hole);
            var wall = Add<NavigationObstacle>(RandomPoint(30).Flat);
            // The slope stays within 9 of zero here, so a height of 100 lets a wall cut it
            // anywhere.
            wall.Size = new(Rng.Range(2f, 20), 100, Rng.Range(0.3f, 2));
            wall.Transform.EulerAngles = new(0, Rng.Range(0f, 360), 0);
            ground = ground.Difference(Polygon(hole)).Difference(Polygon(wall.GetFootprint().Outline()));
        }
        Lay(builder);
        return ground;
    }

    /// <summary>
    /// Moves a random point to the nearest ground within 100, so a mesh must have been laid. Draws
    /// from Rng and fails the test if nothing is found.
    /// </summary>
    private static Vector3 RandomSpot()
    {
        Assert.True(Navigation.SamplePosition(RandomPoint(30).Flat, out var hit, 100));
        return hit.Position;
    }

    private static LineString Line(Vector2 a, Vector2 b) => new([new(a.X, a.Y), new(b.X, b.Y)]);

    private static Polygon Polygon(Vector2[] corners) =>
        new(new LinearRing([.. corners.Append(corners[0]).Select(corner => new Coordinate(corner.X, corner.Y))]));

    /// <summary>
    /// Asks for the way from X = -8 to 8, across whatever stands in the middle, and leaves its
    /// corners in _path for the caller.
    /// </summary>
    private PathStatus StatusAcross(int areaMask = Navigation.AllAreas)
    {
        Navigation.CalculatePath(new(-8, 0, 0), new(8, 0, 0), areaMask, _path);
        return _path.Status;
    }
}
