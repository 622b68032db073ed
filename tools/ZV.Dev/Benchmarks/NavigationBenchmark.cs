/*
 * Measures path finding on a generated navigation mesh, and what changing an obstacle costs. Run
 * installs the mesh from Field first, since Spot samples it to find its points, then times rounds
 * of the same trips. SwitchDoor runs last, so that its obstacle is not there while the paths are
 * timed.
 */
using System.Diagnostics;
using System.Numerics;
using ZV.Engine;

namespace ZV.Dev;

/// <summary>Paths between random points of a hilly, cluttered field of about 2,000 triangles.</summary>
internal sealed class NavigationBenchmark : IBenchmark
{
    private const float HalfSide = 60;
    private const int Rocks = 40;
    private const int Trips = 2000;
    private const int Rounds = 100;

    public string Name => "navigation";

    public IEnumerable<Measurement> Run()
    {
        using var host = new HeadlessHost(new HostOptions { ContentFolders = [] });
        var mesh = new SceneObject().AddComponent<NavigationSurface>().Mesh = Field();
        // One more spot than trips, as each trip leads from one spot to the next.
        Vector3[] spots = [.. Enumerable.Range(0, Trips + 1).Select(_ => Spot())];
        // One path object is reused for all trips, or the allocation figure would count a new one
        // for each.
        var path = new NavigationPath();

        // The best round is the one least disturbed by the compiler and by other programs.
        var (best, allocated) = (double.MaxValue, 0L);
        for (var round = 0; round < Rounds; round++)
        {
            var (started, before) = (Stopwatch.GetTimestamp(), GC.GetAllocatedBytesForCurrentThread());
            for (var trip = 0; trip < Trips; trip++)
                Navigation.CalculatePath(spots[trip], spots[trip + 1], Navigation.AllAreas, path);
            best = Math.Min(best, Stopwatch.GetElapsedTime(started).TotalMicroseconds / Trips);
            // Overwritten in each round, so the last one is reported, when first-time allocations
            // are over.
            allocated = GC.GetAllocatedBytesForCurrentThread() - before;
        }
        return
        [
            new($"path across {mesh.TriangleCount} triangles", best, "µs", Budget: 20),
            new($"allocated by {Trips} paths", allocated, "bytes", Budget: 0),
            new("switching a door", SwitchDoor(), "ms"),
        ];
    }

    private static double SwitchDoor()
    {
        var door = new SceneObject().AddComponent<NavigationObstacle>();
        var best = double.MaxValue;
        for (var round = 0; round < Rounds; round++)
        {
            var started = Stopwatch.GetTimestamp();
            // The width alternates between 6 and 7, so that each round is a real change.
            door.Size = new Vector3(6 + round % 2, 10, 1);
            // The query is timed too, so that work put off until the mesh is next used would be
            // counted.
            Spot();
            best = Math.Min(best, Stopwatch.GetElapsedTime(started).TotalMilliseconds);
        }
        return best;
    }

    /// <summary>
    /// Covers a square of 120 by 120 with gentle hills and cuts out 40 hexagons of random size.
    /// These may overlap or reach over the edge.
    /// </summary>
    private static NavigationMesh Field()
    {
        var builder = new NavigationMeshBuilder
        {
            AgentRadius = 0.5f,
            CellSize = 4,
            Height = (x, z) => MathF.Sin(x / 10) + MathF.Cos(z / 13),
        };
        builder.Walk(NavigationMeshBuilder.Rectangle(-HalfSide, -HalfSide, HalfSide, HalfSide));
        for (var rock = 0; rock < Rocks; rock++)
            builder.Block(NavigationMeshBuilder.Circle(Anywhere().XZ, Rng.Range(1f, 6), sides: 6));
        return builder.Build();
    }

    private static Vector3 Anywhere() => new(Rng.Range(-HalfSide, HalfSide), 0, Rng.Range(-HalfSide, HalfSide));

    /// <summary>
    /// Moves a random point at height 0 onto the mesh, searching up to 60 away. If nothing is
    /// found, the origin is used.
    /// </summary>
    private static Vector3 Spot() =>
        Navigation.SamplePosition(Anywhere(), out var hit, HalfSide) ? hit.Position : default;
}
