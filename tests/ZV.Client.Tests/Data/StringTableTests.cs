/*
 * Checks how StringTable finds a text in the design data or in a loaded language file. The
 * constructor sets up two items and one notice and selects English. Translate then writes a
 * language file in memory and loads it, after which GetString must answer from the translation,
 * mark a gap, or return an empty text.
 */
namespace ZV.Tests;

public sealed class StringTableTests : ClientTest
{
    private const int ItemTable = TextInfo.Item.Type;
    private const int Name = TextInfo.Item.Field.Name;

    public StringTableTests()
    {
        TestDesign.UseOnly(
            "Item: [{ ID: 1, Name: Axe }, { ID: 2, Name: Bow, Desc: Yew }]",
            "T_COMMON_NOTICE 14835 = {0} of {1}"
        );
        Config.LanguageType = (int)LanguageType.LT_English;
    }

    [Theory]
    [InlineData(LanguageType.LT_Korean)]
    [InlineData(LanguageType.LT_English)]
    public void SourceAndEnglishAgree(LanguageType language)
    {
        // With no language file loaded, English falls back to the source text without a marker.
        // Item 3 and the Map row do not exist and give an empty text.
        Config.LanguageType = (int)language;

        Assert.Equal("1 of 2", T_COMMON_NOTICE.Text(1, 2));
        Assert.Equal("Yew", StringTable.GetString(ItemTable, TextInfo.Item.Field.Desc, 2));
        Assert.Equal("", StringTable.GetString(ItemTable, Name, 3));
        Assert.Equal("", StringTable.GetString(TextInfo.Map.Type, TextInfo.Map.Field.Name, 3));
    }

    [Fact]
    public void MissingRowIsMarkedAndMissingColumnReported()
    {
        // The part of a key after the tab is ignored, and a row can be given by its constant's
        // name instead of its number.
        Translate((@"Item\Name\1\INT" + "\tnote", "Hache"), (@"Item\Name\Item\ID", "By name"));

        Assert.Equal("Hache", StringTable.GetString(ItemTable, Name, 1));
        Assert.Equal("By name", StringTable.GetString(ItemTable, Name, ZParamData_Ziv.Item));
        // An untranslated row in a translated column shows its source text between a marker and
        // its ID. A column with no translations at all gives an empty text and an error, even
        // though the source has Yew.
        Assert.Equal("(###)Bow 2", StringTable.GetString(ItemTable, Name, 2));
        Assert.Equal("", StringTable.GetString(ItemTable, TextInfo.Item.Field.Desc, 2));
        TakeError("(14, 1)");
    }

    [Fact]
    public void BadEntriesNeverStopTheLoad()
    {
        Translate(
            (@"Item\Name\2\INT", "Lost with its block"),
            (@"Map\Name\1\INT", "Pré"),
            ("", "x"),
            (@"Buff\Name\1\INT", "x"),
            (@"Item\IconName\1\INT", "x"),
            (@"Item\Name\1\INT", "First"),
            (@"Item\Name\1\INT", "Second")
        );
        // This malformed second load must not wipe the first one. Of the two entries for item 1
        // the first wins, while the entry for item 2 is lost, so its source text comes back
        // marked.
        StringTable.InitAnotherLanguageText("[1]"u8.ToArray());

        Assert.Equal(3, TakeErrors().Count);
        Assert.Equal("First", StringTable.GetString(ItemTable, Name, 1));
        Assert.Equal("(###)Bow 2", StringTable.GetString(ItemTable, Name, 2));
    }

    [Fact]
    public void ReplacingAnUntranslatedColumnLeavesTheOthersAlone()
    {
        StringTable.ReplaceTranslationText("Item", "IconName", 1, 0, "TextValue_1");

        Assert.Equal("Axe", StringTable.GetString(ItemTable, Name, 1));
    }

    /// <summary>
    /// An empty text in the middle adds no second separator, but one at the end leaves the
    /// separator after c in place.
    /// </summary>
    [Theory]
    [InlineData("a/c", "a", "", "c")]
    [InlineData("a/c/", "a", "c", "")]
    public void CombineSkipsEmptyTexts(string combined, params string[] texts) =>
        Assert.Equal(combined, StringTable.GetCombineString('/', texts));

    [Fact]
    public void TextsAreEmptyWithoutDesignData()
    {
        ZParam.Destroy();

        Assert.Equal("", T_COMMON_NOTICE.Text(1, 2));
        TakeError("Zparam");
    }

    /// <summary>
    /// Takes pairs instead of a dictionary so that a test can repeat a key and fix the order of
    /// entries.
    /// </summary>
    private static void Translate(params (string Key, string Text)[] entries) =>
        StringTable.InitAnotherLanguageText(
            LanguageFile.Write(entries.Select(entry => KeyValuePair.Create(entry.Key, entry.Text)))
        );
}
