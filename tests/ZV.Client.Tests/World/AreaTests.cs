/*
 * Places areas from markup, moves the hero or activates an area, and reads the enter and exit
 * messages that result. The constructor subscribes to both messages and writes them to one list as
 * "+name" and "-name", so order and count can be compared. Reports depend on
 * AreaManager.IsTriggerEnabled, which tests set once the scene is ready. PlacePortal builds the
 * map that a portal needs for its looks.
 */
namespace ZV.Tests;

public sealed class AreaTests : WorldTest
{
    private readonly List<string> _reports = [];

    public AreaTests()
    {
        MessageCenter.Instance.Add<Message_EnterArea>((_, message) => _reports.Add($"+{message.AreaObjName}"));
        MessageCenter.Instance.Add<Message_ExitArea>((_, message) => _reports.Add($"-{message.AreaObjName}"));
    }

    [Fact]
    public void TheNearestRevivalPointOfTheRealmIsChosen()
    {
        Place(
            """
            <Area_Point name="far" pos="9 0 0" pointType="Revive"/>
            <Area_Point name="theirs" pos="1 0 0" pointType="Revive" allianceType="Zivaradi"/>
            <Area_Point name="first" pos="5 0 0" pointType="Revive" allianceType="Verere"/>
            <Area_Point name="second" pos="-5 0 0" pointType="Revive"/>
            """
        );
        // "theirs" is nearest to the origin but belongs to another alliance. "first" and "second"
        // are both 5 away, and the one placed earlier is chosen; a point without an alliance also
        // qualifies.
        Assert.Equal("first", AreaManager.Instance.getRevivePoint(AllianceType.Verere)!.GetAreaName());
    }

    [Theory]
    [InlineData(
        """<Area_TriggerBox name="zone" pos="10 0 0"><BoxCollider isTrigger="true" size="4 4 4"/></Area_TriggerBox>"""
    )]
    [InlineData(
        """<Area_TriggerPolygon name="zone"><Node pos="8 0 -2"/><Node pos="8 0 2"/><Node pos="14 0 0"/></Area_TriggerPolygon>"""
    )]
    public void ATriggerReportsComingAndGoingOnceTheMapIsLive(string markup)
    {
        Place(markup);
        // Both shapes contain x = 10 and exclude x = 0. This visit happens before triggers are
        // enabled, so it must leave no report.
        Visit(10);
        Assert.Empty(_reports);
        Visit(0);
        // Leaves the live phase with an empty list, whatever the walk out recorded.
        _reports.Clear();

        AreaManager.IsTriggerEnabled = true;
        Visit(10);
        Visit(0);
        // Distinct allows an area to repeat its report while the hero stays inside.
        Assert.Equal(["+zone", "-zone"], _reports.Distinct());
    }

    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 1)]
    public void OnlyAWaypointThatIsACheckpointFires(bool checkPoint, int reports)
    {
        AreaManager.IsTriggerEnabled = true;
        var waypoint = Place<Area>(
            $"""<Area_TriggerDungeonWaypoint name="w" checkPoint="{checkPoint}"><BoxCollider isTrigger="true" size="4 4 4"/></Area_TriggerDungeonWaypoint>"""
        );
        Host.Run(1);
        waypoint.activate();
        Host.Run(1);
        // Both waypoints become active; only the checkpoint sends a message.
        Assert.Equal((true, reports), (waypoint.isActivated(), _reports.Count));
    }

    [Theory]
    [InlineData("Portal", false, "FX_BG_Portal_Close", 1)]
    [InlineData("Portal", true, "FX_BG_Portal", 3)]
    [InlineData("DungeonGate", true, "FX_BG_Portal_Dungeon", 1)]
    [InlineData("Warp", false, "FX_BG_Portal_Warp_Close", 1)]
    public void APortalShowsItsStateAndOnlyAnOpenOneKeepsAsking(string kind, bool open, string look, int reports)
    {
        var (portal, looks) = PlacePortal($"portalType='{kind}'");
        if (open)
            portal.activate();

        // In 1.3 seconds an open portal of kind Portal reports three times, while the closed ones
        // and the open dungeon gate report once.
        Host.Run(1.3f);
        Assert.Equal([look], ShownParts(looks));
        Assert.Equal(reports, _reports.Count);
        Assert.Empty(AreaManager.Instance.getAreas<Area_TriggerBox>());

        portal.SceneObject.DestroyNow();
        Host.Step();
        // Destroying the portal must take its looks along, though they hang under the map's node.
        // The == asks whether the Transform was destroyed.
        Assert.True(looks == null);
    }

    [Fact]
    public void APortalToContentThatIsSwitchedOffIsNotThere()
    {
        ContentsHideInfo._destroySingleton(); // a new one has no table, and so everything is off
        var (portal, looks) = PlacePortal("portalType='Portal' hideContentName='CN_PartyRaid_02'");
        portal.activate();
        Host.Step(2);
        Assert.Empty(ShownParts(looks));
        // activate has no effect on a hidden portal, and its collider is off, so a hero cannot set
        // it off.
        Assert.False(portal.isActivated() || portal.GetComponent<Collider>()!.Enabled);
    }

    private static (Area_TriggerPortal Portal, Transform Looks) PlacePortal(string settings)
    {
        var map = PlaceMap("""<MapRoot name="map"><Node name="Portal"/></MapRoot>""");
        var portal = Place<Area_TriggerPortal>(
            $"""<Area_TriggerPortal name="p" targetName="looks" {settings}><BoxCollider isTrigger="true" size="4 4 4"/></Area_TriggerPortal>"""
        );
        // Both Init calls come after the portal is placed. The map markup has no "looks" node, so
        // it can be found under "Portal" only once they have run.
        map.Init();
        AreaManager.Instance.Init(map.SceneObject);
        AreaManager.IsTriggerEnabled = true;
        return (portal, map.Transform.Find("Portal/looks")!);
    }

    private void Visit(float x)
    {
        PutHero(x, 0);
        // Half a second of frames lets the triggers notice the hero's new position before the
        // caller reads the reports.
        Host.Run(0.5f);
    }
}
