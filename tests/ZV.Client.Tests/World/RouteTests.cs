/*
 * Checks route finding at three scales: the section a position lies in, the way across maps by
 * warps and portals, and the roads inside a map. The constructor writes a tiny world as content
 * and only then calls Init and ChangeMap, so the link data is read from it. The Portal, Warp and
 * Node helpers produce the JSON, with coordinates that reveal which one a route has used.
 */
namespace ZV.Tests;

/// <summary>
/// The maps West, Middle and East lie in a row; Camp belongs to the other realm. Each is 4 cells square from (10, 20),
/// and its rows are the sections 1, 2, 3 and none.
/// </summary>
public sealed class RouteTests : AccountTest
{
    /// <summary>
    /// The numbers must match the IDs in the design and in the link data below.
    /// </summary>
    private const _ID_Map West = (_ID_Map)9001,
        Middle = (_ID_Map)9002,
        East = (_ID_Map)9003,
        Camp = (_ID_Map)9004;

    private readonly WorldLinkData _links = new();

    public RouteTests()
    {
        DropSampleContent();
        TestDesign.UseOnly(
            """
            Map:
              - defaults: { Type: MT_Field, SceneName: Tiny }
              - { ID: West 9001 }
              - { ID: Middle 9002 }
              - { ID: East 9003 }
              - { ID: Camp 9004, AllianceType: 2 }
            """
        );
        // Centre (12, 22) and scale 4 give a grid from 10 to 14 in X and from 20 to 24 in Z.
        AddContent(
            "MiniMap/Colliders/Tiny_Collider.xml",
            """<MapCollider><BoxCollider name="mapSizeCollider" pos="12 0 22" scale="4 1 4"/></MapCollider>"""
        );
        // One byte per cell, four to a row, beginning with the row of the lowest Z.
        AddContent(
            "GameData/MapData/SectionData/Section_Tiny.bytes",
            string.Concat("\u0001\u0002\u0003\0".Select(section => new string(section, 4)))
        );
        AddContent(
            "GameData/MapData/LinkData/WorldLinkData.json",
            $$"""
            {
              "9001": {
                "PortalList": [{{Portal(Middle, 1, dedicated: 2)}}, {{Portal(Middle, 3)}}, {{Portal(Camp, 1)}}],
                "WarpList": [{{Warp(1, 2)}}, {{Warp(2, 1)}}, {{Warp(2, 3)}}, {{Warp(3, 2)}}]
              },
              "9002": {
                "PortalList": [{{Portal(West, 1)}}, {{Portal(East, 1)}}],
                "MapDistList": [{ "LinkMapID_1": 9003, "LinkMapID_2": 9001, "Distance": 50.5 }]
              },
              "9003": {},
              "9004": {}
            }
            """
        );
        AddContent(
            "GameData/MapData/PathData/Path_Tiny.json",
            $$"""
            { "Tiny": { "PathList": [
              {{Node(1, 0, 0, "2, 3")}}, {{Node(2, 10, 40, "4")}}, {{Node(3, 10, -5, "1, 4")}}, {{Node(
                4,
                20,
                0,
                "3"
            )}}, {{Node(5, 90, 0, "")}}
            ] } }
            """
        );
        _links.Init();
        _links.ChangeMap(West);
    }

    /// <summary>
    /// The distance from the corner is cut towards zero: 9.5 is -0.5 and lands in cell 0, while 8.5
    /// is -1.5, becomes -1 and is off the grid. 21.5 falls in the second row, so its section is 2.
    /// </summary>
    [Theory]
    [InlineData(12.9f, 21.5f, 2)]
    [InlineData(9.5f, 20, 1)]
    [InlineData(14.5f, 20, 0)]
    [InlineData(8.5f, 21, 0)]
    [InlineData(10, 19, 0)]
    [InlineData(10, 23.5f, 0)]
    public void OnlyPositionsOnTheGridHaveASection(float x, float z, byte section) =>
        Assert.Equal(section, _links.GetSection(West, new(x, 0, z)));

    [Fact]
    public void ARouteLeadsThroughWarpsToTheRealmsPortalTowardsTheGoal()
    {
        var route = _links.FindPath(West, In(1), East, Vector3.Zero)!;
        Assert.Equal([West, Middle, East], route.MapPathList);
        // The nearer portal in section 1 is dedicated to the other realm, so the route takes warps
        // at X 12 and 13 to the one in section 3. That last point carries the goal's map ID.
        Assert.Equal(
            [(West, 1, 10.5f), (West, 1, 12), (West, 2, 13), (East, 3, 11)],
            route.NavPathList.Select(point => (point.MapID, point.Section, point.Position.X))
        );
        // Middle lists 50.5 between East and West, which is found although the route runs the
        // other way; a further 2 is added.
        Assert.Equal(52.5, _links.GetOtherMapLength(route.MapPathList));
        Assert.Equal(2, _links.FindPath(West, In(2), West, In(2))!.NavPathList.Count);
    }

    [Fact]
    public void ThereIsNoRouteWithoutAPortalAWarpOrASection()
    {
        Assert.True(_links.IsLinkedMap(East, East));
        Assert.False(_links.IsLinkedMap(West, Camp) || _links.IsLinkedMap(East, West));
        // In(4) lies in the row without a section, so there is no route and an error is reported.
        Assert.Null(_links.FindPath(West, In(1), West, In(4)));
        TakeError("길찾기 오류");

        // Middle has no warps, so its sections 1 and 2 are not connected.
        _links.ChangeMap(Middle);
        Assert.Null(_links.FindPath(Middle, In(1), Middle, In(2)));
    }

    [Fact]
    public void RoadsTakeTheShorterWayAndForgetEarlierSearches()
    {
        // Through node 3 the road is about 22 long, through node 2 about 82. The way back must
        // work after the first search has used the same nodes.
        Assert.Equal([0, -5, 0], Road(0, 20)!);
        Assert.Equal([0, -5, 0], Road(20, 0)!);
        // Both ends are nearest to node 1, so the road is that one point; node 5 at 90 has no
        // links and cannot be reached.
        Assert.Equal([0], Road(1, 2)!);
        Assert.Null(Road(0, 90));

        IEnumerable<float>? Road(float from, float to) =>
            _links.FindInnerPath(West, new(from, 0, 0), new(to, 0, 0))?.NavPathList.Select(point => point.Position.Z);
    }

    /// <summary>
    /// The middle of the section's row: section 1 gives Z 20.5.
    /// </summary>
    private static Vector3 In(int section) => new(10.5f, 0, 19.5f + section);

    private static string Portal(_ID_Map to, int section, int dedicated = 0) =>
        $$"""{ "LinkedMapID": {{(int)to}}, "PortalPositionX": 11, "PortalPositionZ": {{19 + section}}, "DedicatedPortal": {{dedicated}} }""";

    /// <summary>
    /// X is 10 plus the target section, so a route shows which warp it took. LinkedPositionX is
    /// written as a string, which the reader has to accept as a number.
    /// </summary>
    private static string Warp(int from, int to) =>
        $$"""{ "WarpPositionX": {{10 + to}}, "WarpPositionZ": {{19 + from}}, "LinkedPositionX": "10.5", "LinkedPositionZ": {{19 + to}} }""";

    private static string Node(int id, int x, int z, string links) =>
        $$"""{ "pointID": {{id}}, "MovePositionX": {{x}}, "MovePositionZ": {{z}}, "LinkedPoints": [{{links}}] }""";
}
