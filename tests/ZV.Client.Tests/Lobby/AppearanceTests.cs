using ZV.UI;
using static ZV.CustomizingDNAValueConverter;

namespace ZV.Tests;

public sealed class AppearanceTests : AccountTest
{
    [Fact]
    public void TheNeutralLookEncodesAsTheServersExpect()
    {
        var shape = DescriptionToHeroShapeData(DNADescription.Create());
        Assert.Equal(Enumerable.Repeat((short)20000, 32), shape.Face);
        Assert.Equal(Enumerable.Repeat((short)11000, 10), shape.Body);
        Assert.Equal(
            [
                .. Enumerable.Repeat((short)1, 8),
                255,
                255,
                255,
                0,
                0,
                0,
                252,
                248,
                237,
                .. new short[12],
                255,
                255,
                255,
                0,
                0,
                0,
            ],
            shape.Makeup
        );

        var web = new SharedWeb.HeroShapeData();
        DescriptionToHeroShapeData(new Customizing(), web);
        Assert.Equal([32, 78], web.Face[..2]);
        Assert.Equal(shape.Makeup, Utility.ConvertBytesToShorts(web.Makeup));
    }

    [Theory]
    [InlineData(150, 150, 100, 1)]
    [InlineData(10000, 0, 11000, 1)]
    [InlineData(13745, 37.45, 20000, 200)]
    public void EntriesDecodeScaledOrPlain(short face, float faceValue, short body, float bodyValue)
    {
        var shape = DescriptionToHeroShapeData(DNADescription.Create());
        (shape.Face[26], shape.Body[9]) = (face, body);
        var look = HeroShapeDataToDescription(shape);
        Assert.Equal((faceValue, bodyValue), (look.Nose_Pos, look.Bust));
    }

    [Fact]
    public void EveryColourSurvivesTheWireAndAShortRecordGivesTheNeutralLook()
    {
        var shape = DescriptionToHeroShapeData(DNADescription.Create());
        for (short channel = 0; channel <= byte.MaxValue; channel++)
        {
            shape.Makeup[8] = channel;
            Assert.Equal(channel, DescriptionToHeroShapeData(HeroShapeDataToDescription(shape)).Makeup[8]);
        }

        Assert.Equivalent(DNADescription.Create(), HeroShapeDataToDescription(new()));
    }

    [Fact]
    public void APresetTakesColoursFromTheClassesPaletteAndLeavesTheBodyWhole()
    {
        AddContent("Preset.json", """{ "Eye_Size": 170.5, "Hair_Index": 2, "Hair_Color_Index": 1, "Tail": 3 }""");
        var warrior = LoadDNADescription("Preset")!;
        Me.CurrentHeroID = _ID_Hero.H_Mage;
        var mage = LoadDNADescription("Preset")!;

        Assert.All(TakeErrors(), error => Assert.Contains("Tail", error));
        Assert.Equal((170.5f, 2, 0f, 1f), (mage.Eye_Size, mage.Hair_Index, mage.Nose_Size, mage.Leg_Length));
        Assert.NotEqual(warrior.Hair_Color, mage.Hair_Color);
    }

    [Fact]
    public void EverySamplePresetIsWholeAndWithinItsSliders()
    {
        var sliders = Design.GetAllData_CustomizingSliderInfo().Keys;
        foreach (var hero in Enum.GetValues<_ID_Hero>())
        {
            Me.CurrentHeroID = hero;
            foreach (var picker in (int[])[CustomizingControls.FacePresets, CustomizingControls.BodyPresets])
            {
                foreach (var entry in EntriesOf(picker, (int)hero))
                {
                    foreach (
                        var slider in sliders.Where(id =>
                            CustomizingControls.TargetOf(id) is FaceDNAType
                            == (picker == CustomizingControls.FacePresets)
                        )
                    )
                    {
                        if (CustomizingControls.RangeOf(slider) is { } range)
                            Assert.InRange(
                                CustomizingControls.ValueOf(slider, GetDNADescription(picker, entry.Order)!),
                                Math.Max(range.Min, 1),
                                range.Max
                            );
                    }
                }
            }
        }
    }

    [Fact]
    public void AStoredLookReadsBackAndADamagedOneIsIgnored()
    {
        var look = GetDNADescription(CustomizingControls.FacePresets, 2)!;
        new StoredLook(-1, 3, look).Write("look");
        Assert.StartsWith("FF03", Preferences.GetString("look"));
        Assert.Equivalent(new StoredLook(-1, 3, look), StoredLook.Read("look"));

        foreach (var damaged in (string[])["", "0101", "0101ZZ", "01017B"])
        {
            Preferences.SetString("look", damaged);
            Assert.Null(StoredLook.Read("look"));
        }
    }

    [Theory]
    [InlineData(_ID_Hero.H_Warrior, 1.1f, 0.1f)]
    [InlineData(_ID_Hero.H_Mage, 1.1f, 0.065f)]
    [InlineData(_ID_Hero.H_Warrior, 0.9f, -0.1f)]
    [InlineData(_ID_Hero.H_Warrior, 0, 0)]
    public void BonesAreScaledAndTheBodyFollowsItsLegs(_ID_Hero hero, float legLength, float height)
    {
        var model = new SceneObject("Model");
        Transform Bone(string name) => new SceneObject(name, model.Transform).Transform;
        var (root, arm, forearm, bust) = (
            Bone("Root"),
            Bone("L UpperArm"),
            Bone("L Forearm_scale"),
            Bone("Spine1_scale")
        );
        root.SceneObject.AddComponent<DummyCumaBone>()._dummy_cumman_bone = DUMMY_CUMA_BONE.ROOT;

        var body = new WorriorBoneCustomizing();
        body.Build(hero, new WorriorDNA());
        body.Init(model, HeroRef.Null);
        body.SetDNADescription(
            new(DNADescription.Create())
            {
                Bust = 1.2f,
                Arm_Length = 1.1f,
                Arm_Thick = 0.9f,
                Leg_Length = legLength,
            }
        );
        body.LateUpdate();

        Assert.Equal(
            (new Vector3(1, 1.2f, 1.2f), new Vector3(1.1f), new Vector3(1, 0.9f / 1.1f, 0.9f / 1.1f)),
            (bust.LocalScale, arm.LocalScale, forearm.LocalScale)
        );
        Assert.Equal(height, root.LocalPosition.Y, 4);

        body.SetRideMode(UnitState.RideMode.On);
        body.LateUpdate();
        Assert.Equal(Vector3.Zero, root.LocalPosition);
    }
}
