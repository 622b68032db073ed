/*
 * Tests doors, decals, environment looks and volume fog on tiny maps written as markup inside the
 * tests. PlaceDoor, PlaceLitMap and CreateDecal build the scene, Host.Run lets time pass, and the
 * tests then read obstacles, materials, lights and fog. Order matters: a door can be looked up in
 * DoorManager after its map's Init, and the environment manager is given its map before a look is
 * chosen. Atmosphere and DoorManager are reached statically, so tests that build a second map
 * reset what they need in between.
 */
namespace ZV.Tests;

public sealed class SceneryTests : WorldTest
{
    private readonly EnvironmentManager _environment = new();

    [Fact]
    public void ADoorFreesTheWayAfterItsDelayUnlessItClosesFirst()
    {
        var (door, gate) = PlaceDoor("Door_FX", "offObstacleDelay='3'");
        var obstacle = gate.GetComponent<NavigationObstacle>()!;
        door.Open();
        door.Open();
        Host.Run(1);
        // Closing after 1 of the 3 seconds calls the opening off: 4 seconds later the delay would
        // have run out, yet the obstacle still blocks.
        door.Close();
        Host.Run(4);
        Assert.True(obstacle.Enabled);

        door.Open();
        Host.Run(2.5f);
        // At 2.5 of 3 seconds the gate is half transparent. It has to be fully faded, with its
        // obstacle off, at 3.1.
        Assert.Equal(0.5f, gate.GetComponent<Renderer>()!.Material!.Color.A, 0.05f);
        Host.Run(0.6f);
        Assert.Equal((false, 0), (obstacle.Enabled, gate.GetComponent<Renderer>()!.Material!.Color.A));
    }

    [Fact]
    public void DoorsAreFoundAgainAfterAReconnectionAndKeepTheirSize()
    {
        var (door, gate) = PlaceDoor("Door", "offObstacleWhenOpen='false'");
        var obstacle = gate.GetComponent<NavigationObstacle>()!;
        door.Open();
        Host.Run(3);
        // An obstacle that stays on while the door is open grows from 2 to 2.1 on each axis.
        AssertNear(new(2.1f), obstacle.Size, 0.001f);

        // Clearing the manager and running Init again must find the same door object, and the
        // obstacle must return to its authored size of 2 instead of keeping or adding to the 2.1.
        DoorManager.Instance.ClearAll();
        TheWorld.MapRoot!.Init();
        Assert.Same(door, DoorManager.Instance.GetDoor("door"));
        Host.Run(2);
        Assert.Equal(new Vector3(2), obstacle.Size);
    }

    [Fact]
    public void AMultiDoorSwitchesItsEffectsOrSaysThatTheyAreMissing()
    {
        var (door, gate) = PlaceDoor("Door_Multi", "doorType='MDT_FxOnOff' openFxName='on' closeFxName='off'");
        door.Open();
        // PlaceDoor starts with "on" hidden and "off" shown, so this result needs both parts to be
        // switched.
        Assert.Equal(["on"], ShownParts(gate.Transform));

        DoorManager.Instance.ClearAll();
        // The first map goes at once, because the next PlaceDoor builds another door and gate with
        // the same names.
        gate.Transform.Parent!.SceneObject.DestroyNow();
        PlaceDoor("Door_Multi", "doorType='MDT_FxOnOff'").Door.Close();
        TakeError("fx 자체가 없다");
    }

    /// <summary>
    /// A lifetime of 1 ends between 0.9 and 1.1 seconds, while -1 sets no limit. In the last case
    /// the curve's final key at 0.5 ends the decal instead, so it is gone at 0.6.
    /// </summary>
    [Theory]
    [InlineData("lifeTime='1'", 0.9f, true)]
    [InlineData("lifeTime='1'", 1.1f, false)]
    [InlineData("lifeTime='-1'", 9, true)]
    [InlineData("lifeTime='-1' Decal_Scale.curve='0 1, 0.5 2'", 0.6f, false)]
    public void ADecalLivesForItsTimeOrItsCurve(string settings, float seconds, bool alive)
    {
        var decal = CreateDecal(settings);
        Host.Run(seconds);
        // The variable is not reassigned, so it can turn null only because a destroyed object
        // compares equal to null.
        Assert.Equal(alive, decal != null);
    }

    [Fact]
    public void ADecalIsColouredAloneAndPlaysItsSheet()
    {
        const string Settings = "lifeTime='-1' with='Decal_TextureAnimation'";
        var (decal, other) = (CreateDecal(Settings), DecalManager.Instance.Create("Test")!);
        // A channel of -1 is left as it was: white becomes (1, 0.5, 1). The second decal comes
        // from the same template and must stay white, so the material may not be shared.
        decal.SetColor(-1, 0.5f, -1, -1);
        Assert.Equal((new Color(1, 0.5f, 1), Color.White), (decal.GetMaterial()!.Color, other.GetMaterial()!.Color));

        Host.Run(0.51f);
        Assert.Equal(new Vector2(0.75f, 2f / 6), decal.GetMaterial()!.MainTextureOffset);

        DecalManager.Instance.Remove(decal);
        DecalManager.Instance.RemoveAll();
        Host.Step();
        Assert.True(decal == null && other == null);
    }

    [Fact]
    public void PartsThatALookLeavesOutReturnToTheDefault()
    {
        var light = PlaceLitMap(2).mainLight!;
        (Atmosphere.Fog, Atmosphere.FogEnd) = (true, 100);
        // The light at 2 and the fog end at 100 are in force here, and they are the values that
        // later looks fall back to.
        _environment.Init(TheWorld.MapRoot!);

        _environment.ChangeEnvironment("Night");
        Host.Run(1);
        // Night takes the light from 2 to 0 in 2 seconds, so it stands at 1 after the first.
        Assert.Equal(1, light.Intensity, 0.05f);
        _environment.ChangeEnvironment("Mist");
        Host.Run(3.1f);
        // Mist sets fog alone, so the light goes back to 2 while the fog end reaches 20.
        Assert.Equal((2, 20), (light.Intensity, Atmosphere.FogEnd));

        _environment.ChangeEnvironment("Default");
        Host.Run(1.5f);
        // Halfway back from 20 to 100 is 60. After 3.2 seconds in all, no tween may be left over.
        Assert.Equal(60, Atmosphere.FogEnd, 1f);
        Host.Run(1.7f);
        Assert.Empty(Scenes.FindAll<EnvironmentTween>());
    }

    [Fact]
    public void EachMapHasItsOwnDefaultLookAndSkipsWhatItLacks()
    {
        Atmosphere.Fog = true;
        _environment.Init(PlaceLitMap(2));
        _environment.Clear();
        // An unknown name must pass without an error.
        _environment.ChangeEnvironment("Unknown");

        Atmosphere.Fog = false;
        var (map, fogEnd) = (PlaceLitMap(5), Atmosphere.FogEnd);
        _environment.Init(map);
        // Init reports that fog is switched off. Mist then leaves the fog end alone, and the light
        // keeps this map's 5, not the 2 of the map before.
        TakeError("포그 활성이 꺼져있다");
        _environment.ChangeEnvironment("Mist");
        Host.Run(4);
        Assert.Equal((5, fogEnd), (map.mainLight!.Intensity, Atmosphere.FogEnd));
    }

    [Fact]
    public void TheVolumeFogStaysWithTheHero()
    {
        var map = PlaceMap(
            """<MapRoot name="map" volumeFogType="FollowHero"><VolumeFog name="volumeFog" fogHeightFromThirdPerson="2"/></MapRoot>"""
        );
        _environment.Init(map);
        EachFrame(_environment.update);
        PutHero(4, 6);
        Host.Step(3);
        // X and Z come from the hero, and the height of 2 from fogHeightFromThirdPerson.
        AssertNear(new(4, 2, 6), map.volumeFog!.Transform.Position);
    }

    /// <summary>
    /// Looks are picked by eventName, as Night has no other name. Each one leaves out a part, light
    /// or fog, which the fallback tests rely on.
    /// </summary>
    private static MapRoot PlaceLitMap(float sunIntensity) =>
        PlaceMap(
            $"""
            <MapRoot name="map">
              <EnvironmentEvent eventName="Night" duration="2" isLight="true" lightIntensity="0"/>
              <EnvironmentEvent name="mist" eventName="Mist" duration="3" isFog="true" fogEnd="20"/>
              <Light name="mainLight" intensity="{sunIntensity}"/>
            </MapRoot>
            """
        );

    private static (Door Door, SceneObject Gate) PlaceDoor(string kind, string settings)
    {
        PlaceMap(
                $"""
                <MapRoot name="map">
                  <NavigationObstacle name="gate" pos="9 0 9" size="2 2 2">
                    <MeshRenderer mesh="Stock/Cube" material="Lit/Transparent"/>
                    <Node name="on" active="false"/>
                    <Node name="off"/>
                  </NavigationObstacle>
                  <{kind} name="door" targetDoor="gate" {settings}/>
                </MapRoot>
                """
            )
            .Init();
        // The lookup works only once Init has run on the map above.
        var door = DoorManager.Instance.GetDoor("door")!;
        return (door, door.GetLinkedModelRoot()!);
    }

    private static Decal CreateDecal(string settings)
    {
        // The file name in this path is the name that Create is given below.
        AddContent(
            "FX/Prefabs/Decal/Test.xml",
            $"""<Decal {settings}><Projector name="projector" material="Projector; _Color=#FFFFFF"/></Decal>"""
        );
        return DecalManager.Instance.Create("Test")!;
    }
}
