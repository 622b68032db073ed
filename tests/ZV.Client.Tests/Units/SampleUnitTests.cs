/*
 * Loads hero, monster, townsman and mount prefabs from Resources and checks that each instance
 * carries what the design rows and constants ask of it. Make turns a path into a live SceneObject,
 * Clips reads the clip names from its Animator, and AssertUnit combines the clip check with the
 * dummy bones that units share. Required clip names are partly gathered by reflection over
 * Constants, so a new constant with a matching name widens the hero test by itself.
 */
using System.Reflection;
using static ZV.DummyBone.DummyBoneType;

namespace ZV.Tests;

/// <summary>The sample's characters have what the game asks of a model.</summary>
public sealed class SampleUnitTests : ClientTest
{
    private const int FaceSliders = 32;

    [Theory]
    [InlineData(_ID_Hero.H_Warrior)]
    [InlineData(_ID_Hero.H_Assassin)]
    [InlineData(_ID_Hero.H_Mage)]
    [InlineData(_ID_Hero.H_Gunslinger)]
    public void AHeroHasItsClipsAndEveryPieceFitsIt(_ID_Hero id)
    {
        var row = Design.GetData_Hero(id)!;
        var body = Make($"Characters/PC/Prefabs/{row.BaseModel}");

        // Besides checking clips, AssertUnit runs collect on this body's DummyBoneCollection,
        // ahead of the getDummy, getBone and getBonePosition lookups below.
        AssertUnit(body, [.. AnimationNames("HERO_", "FLYING_", "KNOCKDOWN_"), .. Config.SpecialIdleAniNames]);
        var bones = body.GetComponent<DummyBoneCollection>()!;
        Assert.All(
            [RightWeapon, LeftWeapon, LeftWeapon_Sub, DummyBone.DummyBoneType.WingObject, Headup],
            type => Assert.NotNull(bones.getDummy(type))
        );
        Assert.All(
            ["Root", "Spine", "Head", "CameraLookup", "L Calf_scale"],
            name => Assert.NotNull(bones.getBone(name))
        );

        var shapes = body.Transform.Find("face")!.GetComponent<SkinnedMeshRenderer>()!.Mesh!.BlendShapes;
        Assert.Equal(FaceSliders, shapes.Count(shape => shape.Name.EndsWith("Min")));
        // A shape passes if one vertex moves by more than 0.001; a shape that deforms nothing
        // fails under its own name.
        Assert.All(shapes, shape => Assert.True(shape.Offsets.Any(offset => offset.Length() > 0.001f), shape.Name));

        // The slash and underscore around the model name keep a longer name out: for "Mage",
        // "/Mage_x" matches and "/Mage2_x" does not. Case is ignored.
        foreach (
            var piece in Resources
                .List("Items/Prefabs")
                .Where(path => path.Contains($"/{row.BaseModel}_", StringComparison.OrdinalIgnoreCase))
        )
        foreach (var skin in Make(piece).GetComponentsInChildren<SkinnedMeshRenderer>())
        {
            Assert.NotNull(body.Transform.Find(skin.SceneObject.Name)?.GetComponent<SkinnedMeshRenderer>());
            // The piece and the body are separate instances, so bones are paired by name and must
            // coincide within 0.001.
            Assert.All(
                skin.Bones,
                bone =>
                    Assert.True(
                        bones.getBonePosition(bone!.Name).IsNear(bone.Position, 0.001f),
                        $"{piece}: {bone.Name}"
                    )
            );
        }

        var worn = typeof(Data_Hero)
            .GetFields()
            .Where(column => column.Name.StartsWith("Default_") || column.Name.StartsWith("Lobby_"));
        // Assert.All passes on an empty sequence, so without this line renamed columns would go
        // unnoticed.
        Assert.NotEmpty(worn);
        Assert.All(
            worn.Select(column => $"{column.GetValue(row)}").Except([""]),
            name => Make($"Items/Prefabs/{name}")
        );
    }

    [Fact]
    public void EveryMonsterAndTownsmanHasAModel()
    {
        foreach (var row in Design.GetAllData_Monster().Values.Where(row => row.BaseModel != ""))
        {
            string[] turns = row.HasRotateAni == 0 ? [] : ["TURN_left", "TURN_right"];
            var body = Make($"Characters/{(row.IsNpc == 0 ? "Monster" : "NPC")}/Prefabs/{row.BaseModel}");
            AssertUnit(body, ["N_IDLE", "B_IDLE", "N_RUN", "B_RUN", "B_HIT", "DIE", .. turns]);
        }
        foreach (var row in Design.GetAllData_Npc().Values)
            AssertUnit(Make($"Characters/NPC/Prefabs/{row.BaseModel}"), ["N_IDLE"]);
    }

    [Theory]
    [InlineData("Ride01")]
    [InlineData("Ride06")]
    public void AMountPlaysEveryClipOfItsRider(string stem)
    {
        var mount = Make($"Items/Prefabs/Ride/{stem}_1");

        Assert.NotNull(mount.GetComponent<RideFindAttachBone>()!.GetRideBone());
        // Sorted names are compared for equality, so a clip that only the mount or only the rider
        // has fails the test.
        Assert.Equal(
            Clips(Make("Characters/PC/Prefabs/Mage")).Where(clip => clip.StartsWith(stem)).Order(),
            Clips(mount).Order()
        );
        Assert.Contains($"{stem}_{Config.SpecialRideIdleAniNames}", Clips(mount));
    }

    /// <summary>
    /// IsType rejects null as well as a wrong type, so a missing prefab fails here and not at a
    /// later dereference.
    /// </summary>
    private static SceneObject Make(string path) =>
        Assert.IsType<Template>(Resources.Load<Template>(path)).Instantiate();

    private static IEnumerable<string> Clips(SceneObject body) =>
        body.GetComponent<Animator>()!.Clips.Select(clip => clip.Name);

    /// <summary>
    /// Filters on the constant's name but returns its value; the cast throws if a matching constant
    /// is not a string.
    /// </summary>
    private static IEnumerable<string> AnimationNames(params string[] prefixes) =>
        from constant in typeof(Constants).GetFields(BindingFlags.Public | BindingFlags.Static)
        where constant.Name.Contains("_ANI_") && prefixes.Any(constant.Name.StartsWith)
        select (string)constant.GetValue(null)!;

    private static void AssertUnit(SceneObject body, string[] clips)
    {
        // Except leaves the required names that the body lacks; extra clips on the body are
        // accepted.
        Assert.Empty(clips.Except(Clips(body)));
        var bones = body.GetComponent<DummyBoneCollection>()!;
        bones.collect(body);
        Assert.All([Center, Damage, NameTag, HitRoot], type => Assert.NotNull(bones.getDummy(type)));
    }
}
