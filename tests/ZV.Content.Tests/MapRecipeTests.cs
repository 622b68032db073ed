/*
 * Compiles map recipes in memory and checks their faults, walkable ground, sections and road
 * points. Compile puts the lines of a test behind a shared set of props and the opening of map M,
 * then runs MapStep on the whole text. The walking test also registers the output files as assets,
 * because navigation and collision can only be asked once the engine has loaded them. That is why
 * each test has a headless host, which Dispose shuts down.
 */
using System.Numerics;
using System.Text.Json.Nodes;
using ZV.Content.Art;
using ZV.Engine;

namespace ZV.Content.Tests;

public sealed class MapRecipeTests : IDisposable
{
    private const string Props = """
        prop Hut solid=6,2
          box 6,3,2
        prop Bridge deck=4,14
          box 4,0.2,14 at=0,-0.1,0
        prop Tree solid=0.5 room=1
          box 1
        map M size=60 centre=10,0
          land -10,-20 30,-20 30,20 -10,20 sharp

        """;

    private readonly HeadlessHost _host = new(new HostOptions { ContentFolders = [] });

    public void Dispose() => _host.Dispose();

    /// <summary>
    /// Lost lies inside the map but beyond the land, which ends at x 30. Walled lies on land, but
    /// the hut covers x from -3 to 3; the hut is placed after the area, so the check has to wait
    /// for the whole map.
    /// </summary>
    [Theory]
    [InlineData("  place Castle 0,0", "no prop 'Castle'")]
    [InlineData("  place Hut 0,0 turm=3", "no option 'turm'")]
    [InlineData("  water 0,0 5,5 0,5 5,0 sharp", "crosses itself")]
    [InlineData("  road 0,0 5,5 width=3", "needs a color")]
    [InlineData("  area Area_Point Lost at=35,0", "nobody can stand at 'Lost'")]
    [InlineData("  area Area_Point Walled at=2,0\n  place Hut 0,0", "nobody can stand at 'Walled'")]
    [InlineData("  forest 0,0", "'forest' is not known")]
    public void AFaultNamesItsLine(string lines, string message)
    {
        var fault = Assert.Single(Compile(lines).Faults);
        Assert.Equal(new SourceLine("test.map", 9), fault.Place);
        Assert.Contains(message, fault.Message);
    }

    [Fact]
    public void WalksGoRoundPropsAndOverTheBridgeOnTheGroundThatIsDrawn()
    {
        var output = Compile(
            """
              roll 1
              water -20,0 40,0 width=6
              place Bridge 20,0 y=0.1
              place Hut 0,-12 turn=90
            """
        );
        Assert.Empty(output.Faults);
        foreach (var (file, bytes) in output.Files)
            Resources.Add(new AssetFile(file, () => bytes));
        new SceneObject("Walkways").AddComponent<NavigationSurface>().Mesh = Resources.Load<NavigationMesh>(
            "Maps/M/Walkways"
        );
        Resources.Load<Template>("Maps/M/Ground")!.Instantiate().AddComponent<MeshCollider>();

        // Turned by 90, the 6 by 2 hut covers x from -1 to 1 and z from -15 to -9. The first line
        // passes beside it and the second runs into it; without the turn both answers would be
        // reversed.
        Assert.False(Navigation.Raycast(new(-1.8f, 0, -18), new(-1.8f, 0, -8), out _));
        Assert.True(Navigation.Raycast(new(-5, 0, -14.5f), new(5, 0, -14.5f), out _));
        var path = new NavigationPath();
        Navigation.CalculatePath(new(-5, 0, -12), new(-5, 0, 12), Navigation.AllAreas, path);
        Assert.Equal(PathStatus.Complete, path.Status);
        // The water cuts the land in two, and the bridge deck covers x from 18 to 22, so a
        // complete path from x -5 back to x -5 must bend out beyond 18.
        Assert.Contains(path.Corners.ToArray(), corner => corner.X > 18);

        foreach (var point in (Vector3[])[new(20, 0, 0), new(7.3f, 0, 15.1f), new(-6.2f, 0, -17.7f), new(26, 0, 13)])
        {
            Assert.True(Navigation.SamplePosition(point, out var walked, 2));
            // The ray falls onto the drawn mesh from 5 above the walkable point, and the two
            // heights may differ by 0.08 at most. The first point is on the bridge.
            Assert.True(Collisions.Raycast(new Ray(walked.Position + Vector3.Up * 5, Vector3.Down), out var seen, 10));
            Assert.Equal(seen.Point.Y, walked.Position.Y, 0.08f);
        }
    }

    [Fact]
    public void SectionsAndRoadsLieWhereTheyWereDrawnAndEveryBuildIsTheSame()
    {
        const string Lines = """
              land -16,26 radius=2
              road 0,0 10,0 20,0 width=4 color=#ffffff
              road 10,0 10,10 width=4 color=#ffffff
              scatter Tree count=30
            """;
        var files = Compile(Lines).Files;

        var grid = files["GameData/MapData/SectionData/Section_M.bytes"];
        // Off the land the section is 0. The small round land touches no other, so it gets a
        // number of its own; sorting leaves open which piece is 1 and which is 2.
        Assert.Equal([0, 1, 2], new[] { SectionAt(35, 0), SectionAt(0, 0), SectionAt(-16, 26) }.Order());
        Assert.Equal(0, SectionAt(35, 0));
        // Both roads pass through 10,0, which must become one shared point. The first road gives
        // points 0, 1 and 2, the second adds only 3, and so point 1 links to the other three.
        var junction = JsonNode.Parse(files["GameData/MapData/PathData/Path_M.json"])!["M"]!["PathList"]![1]!;
        Assert.Equal([0, 2, 3], junction["LinkedPoints"]!.AsArray().GetValues<int>().Order());
        // Scattered trees must land in the same places on each run, so a second compile is
        // compared byte for byte.
        Assert.All(
            Compile(Lines).Files,
            file => Assert.True(file.Value.AsSpan().SequenceEqual(files[file.Key]), file.Key)
        );

        // Cells are stored row by row from the map's low corner at -20,-30, one byte each. For
        // 35,0 the index is 55 + 30 * 60 = 1855.
        int SectionAt(int x, int z) => grid[x + 20 + (z + 30) * 60];
    }

    private static JobOutput Compile(string lines)
    {
        var output = new JobOutput();
        new MapStep().Run("test.map", Props + lines, [], output);
        return output;
    }
}
