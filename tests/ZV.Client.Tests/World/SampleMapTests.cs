/*
 * Checks the sample game's maps and sounds for content that would leave a player stuck:
 * unreachable places, portals to nowhere, doors with a way round them, missing ground or music.
 * Load opens a scene and returns the places of the map's gimmick template, which serve as named
 * positions, while paths, doors and ray casts are asked of the loaded scene. CanWalk joins the two
 * by seeking a path between two places, so the scene has to be loaded first.
 */
using System.Text.RegularExpressions;

namespace ZV.Tests;

/// <summary>The maps and sounds of the sample game, as the game loads them.</summary>
public sealed class SampleMapTests : AccountTest
{
    [Theory]
    [InlineData("WM_Grass_01")]
    [InlineData("WM_B_Grass_01")]
    [InlineData("Grass_0101")]
    [InlineData("WM_Arena")]
    public void EveryPlaceCanBeReachedFromTheStartOnceTheDoorsAreOpen(string map)
    {
        var places = Load(map);
        // With the obstacles off, a failure points at the ground itself and not at a door that is
        // still shut.
        Scenes.FindAll<NavigationObstacle>().ForEach(door => door.Enabled = false);

        Assert.All(places.Children, place => Assert.True(CanWalk(places.Find("StartPoint")!, place), place.Name));
    }

    [Fact]
    public void EveryPortalLeadsToAPlaceThatIsThere()
    {
        var scripts = Design.GetAllData_Map().Values.Select(map => map.EventSystem).Distinct();
        // Group 2 is the key of the target map and group 3 the place on it. A script that does not
        // load counts as empty text and adds no ways.
        var ways = scripts.SelectMany(script =>
            Regex.Matches(
                Resources.Load<TextAsset>($"GameData/MapEvent/{script}")?.Text ?? "",
                """
                "ChangeMap",\s*"(\w+)",\s*"(\w+)",\s*"(\w+)"
                """
            )
        );

        // Assert.All passes on an empty list, so without this line a pattern that matched nothing
        // would go unnoticed.
        Assert.NotEmpty(ways);
        Assert.All(
            ways,
            way =>
            {
                var map = Design.GetData_Map(ZParam.GetZPararmKeyTable()![way.Groups[2].Value])!;
                var places = Resources.Load<Template>($"GameData/MapGimmicks/{map.GimmickPrefab}")!.Root.Transform;
                Assert.True(places.Find(way.Groups[3].Value) is not null, way.Value);
            }
        );
    }

    [Theory]
    [InlineData("StartPoint", "Way1", true)]
    [InlineData("Way1", "Way2", false)]
    [InlineData("Way2", "Way3", false)]
    public void TheDungeonsDoorsLeaveNoWayRound(string from, string to, bool open)
    {
        var places = Load("Grass_0101");

        Assert.Equal(open, CanWalk(places.Find(from)!, places.Find(to)!));
    }

    [Theory]
    [InlineData(_ID_Map.WM_Grass_01)]
    [InlineData(_ID_Map.WM_B_Grass_01)]
    public void AFieldIsOneSectionWithARoadFromTheVillageToTheGate(_ID_Map map)
    {
        var places = Load(map.ToString());
        var links = new WorldLinkData();
        links.Init();
        links.ChangeMap(map);

        Assert.All(places.Children, place => Assert.Equal(1, links.GetSection(map, place.Position)));
        var route = links.FindInnerPath(map, places.Find("StartPoint")!.Position, places.Find("Gate_Story")!.Position);
        // A missing route makes the comparison null > 5, which is false, so it fails here as a
        // short one does.
        Assert.True(route?.NavPathList.Count > 5);
    }

    [Fact]
    public void AnOpenedDoorSinksAndLetsOneThrough()
    {
        var places = Load("Grass_0101");
        var root = Scenes.Find<MapRoot>()!;
        var door = root.Transform.Find("Door1")!.GetComponent<Door>()!;
        door.Init(root.SceneObject);
        var bars = door.GetLinkedModelRoot()!.Transform.FindInTree("Bars")!;
        Assert.Equal(0, bars.Position.Y, 0.1f);

        door.Open();
        // Three seconds are enough for the bars to sink from height 0 to -5 and for the door to
        // give the way free, with no obstacle switched off by hand.
        Host.Run(3);

        Assert.Equal(-5, bars.Position.Y, 0.1f);
        Assert.True(CanWalk(places.Find("Way1")!, places.Find("Way2")!));
    }

    [Theory]
    [InlineData("WM_Grass_01")]
    [InlineData("WM_B_Grass_01")]
    public void AFieldHasGroundToCastAtAndSailsThatTurn(string map)
    {
        var lookout = Load(map).Find("@6_Lookout")!.Position;
        var hub = Scenes.Find<MapRoot>()!.Transform.FindInTree("Hub")!;
        var before = hub.Rotation;
        Host.Run(1);

        Assert.NotEqual(before, hub.Rotation);
        // The ray starts 9 above the lookout and is 20 long, so it ends 11 below it, and only the
        // Terrain layer can stop it.
        Assert.True(
            Collisions.Raycast(new Ray(lookout + Vector3.Up * 9, Vector3.Down), out var hit, 20, Layers.Mask("Terrain"))
        );
        Assert.Equal(lookout.Y, hit.Point.Y, 0.01f);
    }

    [Fact]
    public void TheContainersHandOutMusicSignalsAndPreloadedEffects()
    {
        AudioSourceContainer.setup();
        AudioSourceContainer.PreparePrototypes(useLoading: false);
        Host.Step(5);

        Assert.All(
            Design.GetAllData_Map().Values.Where(map => map.BGM != ""),
            map => Assert.True(AudioSourceContainer.getBGM(map.BGM)?.Source.Clip?.Length > 20)
        );
        Assert.Equal(0, AudioSourceContainer.getSource("SndUI_Popup_01", true)?.Source.SpatialBlend);
        Assert.Equal(1, AudioSourceContainer.getSource("Snd_Hit", true)?.Source.SpatialBlend);
    }

    private static bool CanWalk(Transform from, Transform to)
    {
        var path = new NavigationPath();
        Navigation.CalculatePath(from.Position, to.Position, Navigation.AllAreas, path);
        // A complete path must also end within 0.3 of the target. The status is tested first, so
        // the last corner is read only when there is a path.
        return path.Status == PathStatus.Complete && path.Corners[^1].IsNear(to.Position, 0.3f);
    }

    private Transform Load(string map)
    {
        Scenes.Load(map);
        Host.Step();
        return Resources.Load<Template>($"GameData/MapGimmicks/{map}")!.Root.Transform;
    }
}
