/*
 * Covers the general helpers of Utility together with Json and Logger: geometry, navigation
 * height, scene searches, conversions, design IDs, local files and logging. Most tests compare
 * calls on fixed input. Where a test provokes a logged error, it takes that error from the log
 * with TakeError or TakeErrors.
 */
namespace ZV.Tests;

public sealed class UtilityTests : ClientTest
{
    /// <summary>
    /// A unit square on the ground plane with its corners in order. The tests ask with other
    /// heights, which must not matter.
    /// </summary>
    private static readonly Vector3[] _square = [new(0, 0, 0), new(1, 0, 0), new(1, 0, 1), new(0, 0, 1)];

    /// <summary>
    /// Edges at 1 belong to the square and edges at 0 do not, so a point on the border of two
    /// adjoining squares lies in just one of them.
    /// </summary>
    [Theory]
    [InlineData(0.5f, 0.5f, true)]
    [InlineData(0.5f, 1, true)]
    [InlineData(1, 0.5f, true)]
    [InlineData(0.5f, 0, false)]
    [InlineData(0, 0.5f, false)]
    public void APolygonOwnsItsFarEdges(float x, float z, bool inside) =>
        Assert.Equal(inside, Utility.PointInPolygon(_square, new Vector3(x, 9, z)));

    /// <summary>
    /// From x -1 the ray meets the square at 0 and again at 1, and the farther crossing is
    /// returned. A ray of 0.1 from the middle meets no edge and gives 0 for x and z.
    /// </summary>
    [Theory]
    [InlineData(0.5f, 5, 1, 0.5f)]
    [InlineData(-1, 5, 1, 0.5f)]
    [InlineData(0.5f, 0.1f, 0, 0)]
    public void ARayGivesItsLastCrossing(float startX, float length, float x, float z) =>
        Assert.True(
            Utility
                .GetPolyCrossPoint(_square, new Vector3(startX, 2, 0.5f), Vector3.UnitX, length)
                .IsNear(new Vector3(x, 2, z))
        );

    /// <summary>
    /// Directions are counted from +z towards +x: a quarter turn is 63 and three quarters are 191,
    /// the whole parts of 63.75 and 191.25 if 255 is a full turn. The lost fraction is why the way
    /// back is compared with a tolerance.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 0)]
    [InlineData(1, 0, 63)]
    [InlineData(-1, 0, 191)]
    public void ADirectionTravelsAsOneByte(float x, float z, byte wire)
    {
        Assert.Equal(wire, Utility.ConvertDir_VectorToByte(new Vector3(x, 0, z)));
        Assert.True(Utility.ConvertDir_ByteToVector(wire).IsNear(new Vector3(x, 0, z), 0.03f));
    }

    [Fact]
    public void AServerPositionIsPutOnTheGroundBelowIt()
    {
        var ground = Markup.Parse("""<BoxCollider layer="Terrain" size="20 6 20"/>""").Instantiate();
        var builder = new NavigationMeshBuilder { Height = (_, _) => 3 };
        ground.AddComponent<NavigationSurface>().Mesh = builder
            .Walk(NavigationMeshBuilder.Rectangle(-8, -8, 8, 8))
            .Build();

        // The mesh lies at height 3 and reaches from -8 to 8. A place off the mesh has height 0,
        // and the point at x 9 is pulled to the rim at 8.
        Assert.Equal((3, 0), (Utility.getHeightOnNavi(1, 1), Utility.getHeightOnNavi(50, 0)));
        Assert.True(
            Utility.closestPointOnNavi(new Vector3(9, 3, 0), 2, out var edge)
                && edge.IsNear(new Vector3(8, 3, 0), 0.05f)
        );
    }

    [Fact]
    public void SearchesRespectCaseActivityAndAncestry()
    {
        var root = Markup
            .Parse("""<Light><Light name="Panel" active="false"><Light name="Deep"/></Light></Light>""")
            .Instantiate();
        var deep = root.Transform.FindInChild("Deep")!;

        // Deep itself is not switched off, but it hangs below the inactive Panel, which is enough
        // to hide it from a plain search.
        Assert.Null(Utility.findChildComponent<Light>(root, "Deep"));
        Assert.Null(Utility.findChild(root, "deep", includeInactive: true));
        Assert.Same(deep.SceneObject, Utility.findChild(root, "deep", includeInactive: true, ignoreCase: true));
        // The search starts above the given object, although that one is a Light too, and it
        // accepts the inactive Panel.
        Assert.Equal("Panel", Utility.GetParentComponent<Light>(deep)!.Name);
        // Without any matching ancestor the object itself comes back, not null.
        Assert.Equal(
            (root.Transform, deep),
            (Utility.GetTopmostParent<Light>(deep), Utility.GetTopmostParent<Camera>(deep))
        );
    }

    [Fact]
    public void ValuesConvert()
    {
        // The last two digits are the alpha: 80 in hexadecimal is 128.
        Assert.Equal(new Color32(0, 0x1A, 0, 128), (Color32)Utility.hexToColor("#001a0080"));
        Assert.Equal("MCMXCIV", Utility.ToRoman(1994));
        // Two bytes make one number, low byte first; the odd fifth byte is dropped.
        Assert.Equal([1, -1], Utility.ConvertBytesToShorts([1, 0, 0xFF, 0xFF, 5]));
        Assert.Equal(["iw", "en", "en", "ko"], new[] { "he", "pt", "xx", "ko" }.Select(Utility.CheckLanguageCode));
    }

    [Fact]
    public void StatsAreGroupedOrShownAsPercentages()
    {
        // Takes whichever percentage stat comes first, so the test depends on no particular one.
        // Such values count hundredths of a percent: 1500 reads 15.00%.
        var percent = (_ID_StatInfo)
            Design.GetAllData_StatInfo().Keys.First(id => ZParam.IsPercentDisplayStat((_ID_StatInfo)id));

        Assert.Equal("15.00%", Utility.GetStatValueToString(percent, 1500));
        Assert.Equal("1,234,567", Utility.GetStatValueToString(STAT_Attack, 1234567));
        Assert.Equal("", Utility.GetStatValueToString(STAT_None, 1));
    }

    [Fact]
    public void ADesignIdWithoutAMemberIsFoundInTheKeyTable()
    {
        // With the sample content gone, the added key table is the only place that knows this
        // name. An ID without an enum member is still a valid value of the type.
        DropSampleContent();
        AddContent("GameData/ZParamKey.json", """{ "Late_Monster": 77 }""");
        var kept = (_ID_Monster)5;

        Assert.Equal((_ID_Monster)77, Utility.stringToEnum<_ID_Monster>("Late_Monster"));
        // Ignoring case does not extend to the key table. A failed try must leave the caller's
        // value untouched, hence the 5.
        Assert.False(Utility.tryStringToEnum("late_monster", ref kept, ignoreCase: true));
        Assert.Equal((_ID_Monster)5, kept);
    }

    [Fact]
    public void JsonGivesOrderedMapsAndTypedArrays()
    {
        // An array gets a typed form only if all its elements agree, so the null and the 2.5 lead
        // to object[]. 5000000000 does not fit an int and becomes a long. The comma before the
        // closing brace is accepted.
        var map = Json.ParseObject("""{ "z": ["a"], "y": [1, 2], "x": [1, 2.5, null], "w": 5000000000, }""")!;

        Assert.Equal(["z", "y", "x", "w"], map.Keys);
        Assert.Equal(
            [typeof(string[]), typeof(int[]), typeof(object[]), typeof(long)],
            map.Values.Select(value => value.GetType())
        );
        Assert.Null(Utility.GetObjectFromJson<SharedWeb.HeroData>("null"));
        TakeError("WebPostRequest");
    }

    [Fact]
    public void ALocalFileReadsBackWhatWasSaved()
    {
        // Loading before anything was saved gives null instead of an error. The same three strings
        // have to be used for saving and loading.
        Assert.Null(Utility.LoadFileToPersistentDataPath<Dictionary<int, bool>>("seen", "badge", "7"));
        Utility.SaveFileToPersistentDataPath(new Dictionary<int, bool> { [3] = true }, "seen", "badge", "7");

        Assert.True(Utility.LoadFileToPersistentDataPath<Dictionary<int, bool>>("seen", "badge", "7")![3]);
    }

    [Fact]
    public void LoggingSurvivesABadFormatAndAssertionsIgnoreTheSwitch()
    {
        // The format asks for two arguments and gets one, which would make string.Format throw;
        // the message must still be logged with the argument it has.
        Logger.error(Color.Red, "{0} and {1}", "one");
        Assert.Matches(
            @"\[\d\d:\d\d:\d\d\.\d\d\] <color=#FF0000>.*one.*</color>\s+Callstack:",
            Assert.Single(TakeErrors())
        );

        // Switching the error log off silences Logger.error, but a failed check is still reported.
        Logger.SetErrorLogEnable(false);
        Logger.error("silent");
        ZV.Assert.check(false);
        TakeError("assert !!");
    }
}
