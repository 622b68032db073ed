/*
 * Covers the models that accompany a hero, namely mounts, fairies and wings. Loading runs over
 * several frames of the host, so those tests start a load, let the host run and count the
 * callbacks in a shared counter. The remaining tests call static helpers with plain values or read
 * wing clip names from small files that the constructor or the test adds.
 */
namespace ZV.Tests;

public sealed class CompanionObjectTests : AccountTest
{
    private int _loads;

    public CompanionObjectTests()
    {
        TestDesign.UseOnly("WingInfo: [{ ID: 1, PrefabName: TestWing, Link_Data_File: Test }]");
        AddContent(
            "Items/Prefabs/Ride/TestRide_1.xml",
            """<Node><Node name="Back"><Node name="ride_bone_exp" /></Node></Node>"""
        );
        AddContent("Items/Prefabs/Fairy/TestFairy_1.xml", """<Node />""");
        AddContent("Items/Prefabs/TestWing.xml", """<Node><Node name="Tip" /></Node>""");
        AddContent("GameData/WingAnimationInfo/0_Test.json", """{ "N_RUN_loop": "FLAP" }""");
    }

    /// <summary>
    /// Starting the load twice must still give one callback. The seat bone lies a level below the
    /// root, under Back, so the search has to descend, and the resource name comes back without its
    /// trailing number.
    /// </summary>
    [Fact]
    public void APreviewMountFindsItsSeatAndReportsOnce()
    {
        var ride = new RideObject(null, "TestRide_1", 1f, apply_slope: true, () => _loads++);
        ride.StartModelLoading();
        ride.StartModelLoading();
        Host.RunUntil(() => _loads > 0);
        ride.update(0.1f);
        Host.Run(0.5f);

        Assert.Equal(
            (1, "TestRide_", "ride_bone_exp"),
            (_loads, ride.GetResourceName(), ride.GetVehicleRideBone()!.Name)
        );
    }

    /// <summary>
    /// Both objects are destroyed while their loads are pending; the second of host time gives a
    /// late result the chance to show up, as a model or as a callback.
    /// </summary>
    [Fact]
    public void ModelsGivenUpWhileLoadingNeverAppear()
    {
        var ride = new RideObject(null, "TestRide_1", 0f, apply_slope: false, () => _loads++);
        var fairy = new FairyObject(null, "TestFairy_1", () => _loads++);
        ride.StartModelLoading();
        fairy.StartModelLoading();
        ride.Destroy();
        fairy.Destroy();
        Host.Run(1f);

        Assert.Equal(0, _loads);
        Assert.Null(ride.GetRideGameObject() ?? fairy.GetModel());
    }

    /// <summary>
    /// Look 99 has no row, which is reported as an error, and the model of wing 1 is used instead.
    /// The layer is checked on a child because it has to reach the whole model, not just the root.
    /// </summary>
    [Fact]
    public void AWingWithAnUnknownLookFallsBackOnItsOwnModel()
    {
        var wing = new WingObject(UnitRef.Null, (_ID_WingInfo)1, (_ID_WingInfo)99, "UI", () => _loads++);
        wing.StartModelLoading();
        Host.RunUntil(() => _loads > 0);

        TakeError("99");
        var model = wing.GetModelGameobject()!.Transform;
        Assert.Equal((Vector3.One, "UI"), (model.LocalScale, Layers.NameOf(model.GetChild(0).SceneObject.Layer)));
    }

    /// <summary>
    /// A missing file keeps the clips loaded before, but a file whose root is an array instead of
    /// an object clears them, and lookups then give an empty string.
    /// </summary>
    [Fact]
    public void ABrokenWingAnimationFileLeavesNoClipsBehind()
    {
        AddContent("GameData/WingAnimationInfo/Broken.json", "[1]");
        var clips = new WingAnimationData();
        clips.ResetWingAnimationData("0_Test");
        clips.ResetWingAnimationData("Missing");
        Assert.Equal("FLAP", clips.GetWingAniName("N_RUN_loop"));

        clips.ResetWingAnimationData("Broken");
        Assert.Equal(("", 2), (clips.GetWingAniName("N_RUN_loop"), TakeErrors().Count));
    }

    /// <summary>
    /// The glow starts at grade 7. Grade 8 has an effect of its own with the suffix 08, while 7 and
    /// 9 use the plain name; a hero id without an effect gets an empty string even at grade 8.
    /// </summary>
    [Theory]
    [InlineData(_ID_Hero.H_Warrior, 6, "")]
    [InlineData(_ID_Hero.H_Warrior, 7, "FX_Item_Wing_Bone_Wr")]
    [InlineData(_ID_Hero.H_Mage, 8, "FX_Item_Wing_Bone_Mg08")]
    [InlineData(_ID_Hero.H_Gunslinger, 9, "FX_Item_Wing_Bone_Gu")]
    [InlineData((_ID_Hero)1, 8, "")]
    public void HighGradeWingsGlow(_ID_Hero hero, int grade, string effect) =>
        Assert.Equal(effect, WingObject._getFXName(hero, grade));

    /// <summary>
    /// The sign is inverted: a positive rise gives a negative pitch, which lifts the front.
    /// </summary>
    [Theory]
    [InlineData(0f, 0f)]
    [InlineData(0.4f, -45f)]
    [InlineData(-0.4f, 45f)]
    public void AMountLiftsItsFrontUphill(float rise, float pitch) =>
        Assert.Equal(pitch, RideObject.PitchOver(rise, 0f), 0.01f);

    /// <summary>
    /// For the same 0.1 the step is 5 from 10 away but 0.5 from 0.8 away. At 0.3 it is cut to the
    /// distance left, so the fairy lands on its target.
    /// </summary>
    [Theory]
    [InlineData(10f, 5f)]
    [InlineData(0.8f, 0.5f)]
    [InlineData(0.3f, 0.3f)]
    public void AFairyHurriesFromAfarAndNeverOvershoots(float distance, float step) =>
        Assert.Equal(step, FairyObject.StepTowards(Vector3.Zero, Vector3.UnitX * distance, 0.1f).X, 0.0001f);
}
