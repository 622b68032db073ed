/*
 * Feeds altered copies of the sample configuration document to Config.Read and checks the static
 * values it fills. Read patches single values inside the text, so the rest of the document stays
 * complete in each test. Two further tests cover constants filled from design rows and the clean
 * state of statics between tests.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace ZV.Tests;

public sealed class ConfigTests : ClientTest
{
    private static string Document => Resources.Load<TextAsset>("GameData/config")!.Text;

    /// <summary>
    /// Both sides are sorted because only the set of keys has to agree, not their order.
    /// </summary>
    [Fact]
    public void TheSampleDocumentHasEveryKeyAndNoOther() =>
        Assert.Equal(
            Config.Keys.Select(Config.KeyOf).Order(),
            Json.ParseObject(Document)!.Select(entry => entry.Key).Order()
        );

    [Fact]
    public void ValuesAreConvertedByTheirFieldsType()
    {
        // German uses the dot to group digits, so a parse by the current culture would turn 2.5
        // into 25.
        CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo("de-DE");
        // Numbers may come quoted, 2.5 is cut to 2 for an integer, a bare number becomes text, and
        // 4 hours are kept as 240 minutes. The fourth rotation value is ignored, and the empty
        // rates object still leaves an entry for Great.
        Read(
            ("HeroRadius", "\"2.5\""),
            ("Item_Grade_Max", "2.5"),
            ("ChatNameColor", "123456"),
            ("BMPopupOpenIntervalHourTime", "4"),
            ("RTTInitRotation", """["1.5", "2", "3", "4"]"""),
            ("TargetAutoDisplayDisabledMode", """["Arena", "Nothing", "field", "Field"]"""),
            ("GamePing_Rates", "{}")
        );

        Assert.Equal(
            (2.5f, 2, "123456", 240),
            (Config.HeroRadius, Config.Item_Grade_Max, Config.ChatNameColor, Config.BMPopupOpenIntervalMinuteTime)
        );
        Assert.Equal(new Vector3(1.5f, 2, 3), Config.RTTInitRotation);
        Assert.Equal([GameMode.Type.Arena, GameMode.Type.Field], Config.TargetAutoDisplayDisabledMode);
        Assert.Equal([0, 60], Config.GamePing_Rates["Great"]);
    }

    [Fact]
    public void ReadingStopsAtAMistypedKeyAndNamesIt()
    {
        // The order of these arguments has no effect, as each value is patched where its key
        // stands. NpcRotateSpeed is read before the bad key and stored, while HeroRadius comes
        // after it and keeps 0.45.
        Read(("NpcRotateSpeed", "1"), ("TitleBGM", "5"), ("HeroRadius", "9"));

        TakeError("TitleBGM");
        Assert.Equal((1, 0.45f), (Config.NpcRotateSpeed, Config.HeroRadius));
    }

    [Fact]
    public void TheColoursOfChatMayBeMissing()
    {
        // The first pattern blanks whole lines. The second puts a 1 before the digits, so 5 would
        // become 15: a result of at least 10 shows that reading went through without the colours.
        Config.Read(
            Regex
                .Replace(Document, "(?m)^.*\"(ChatNameColor|ChatTimeColor|MiniChat.*Color)\".*$", "")
                .Replace("\"SystemMessageRemainTime\": ", "\"SystemMessageRemainTime\": 1")
        );

        Assert.Equal("", Config.MiniChatMyNameColor);
        Assert.True(Config.SystemMessageRemainTime >= 10);
    }

    [Fact]
    public void SharedConstantsComeFromTheirRows()
    {
        // The same 150 gives 1.5 for a fraction and true for a switch, while 7 stays 7 although
        // the case of its ID differs from the member's.
        UseDesign(
            """
            ShareConstant:
              - { ID: DAMAGE_CONST1, Value: 150 }
              - { ID: APPLY_ACCOUNT_LEVEL, Value: 150 }
              - { ID: CORRECTION_STAT_SkillCoolDown, Value: 7 }
            """
        );

        Assert.Equal(
            (1.5f, true, 7),
            (Constants.DAMAGE_CONST1, Constants.APPLY_ACCOUNT_LEVEL, Constants.CORRECTION_STAT_SKILLCOOLDOWN)
        );
    }

    /// <summary>
    /// Two rows are needed: whichever runs second would see what the first one left in the statics
    /// after its check.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void NoStaticOutlivesATest(int value)
    {
        Assert.Equal((0, false, ""), (MessageBoxDevOption_Data.getValue("key"), Loading.Exists, Main.LoginAuthKey));

        MessageBoxDevOption_Data.setValue("key", value);
        Loading._createSingleton();
        Main.LoginAuthKey = "someone";
    }

    /// <summary>
    /// Replaces what stands between the key and the comma that ends its line. A value that spans
    /// several lines, or the last one without a comma, does not match and stays as it was without
    /// any error.
    /// </summary>
    private static void Read(params (string Key, string Value)[] changes) =>
        Config.Read(
            changes.Aggregate(
                Document,
                (text, change) => Regex.Replace(text, $"(?m)(?<=\"{change.Key}\": ).*(?=,$)", change.Value)
            )
        );
}
