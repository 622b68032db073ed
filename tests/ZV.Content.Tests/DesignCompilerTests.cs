/*
 * Compiles small YAML design tables and reads them back through the game's own store, so that
 * compiler and reader are tested together. The tests that expect good data build it with
 * DesignFixture, either from only the given rows or on top of a sample, and call Load to get a
 * typed store. The fault test calls DesignCompiler directly and looks at the place and message of
 * the one fault it expects.
 */
using System.Text.Json;
using ZParam3;
using ZV.Content.Design;
using static ZParam3.ZParamData_Ziv;

namespace ZV.Content.Tests;

public sealed class DesignCompilerTests
{
    /// <summary>
    /// Each case goes through an integer cell. A number with a decimal point is stored in
    /// ten-thousandths, so 2.5 becomes 25000 and 1.0 becomes 10000, while a plain -12 stays as it
    /// is. A percentage is first a fraction: 12.5% is 0.125 and so 1250. Names are replaced by
    /// their numbers, and Later shows that a name may be used before the table that defines it as
    /// 77.
    /// </summary>
    [Theory]
    [InlineData("-12", -12)]
    [InlineData("2.5", 25000)]
    [InlineData("1.0", 10000)]
    [InlineData("12.5%", 1250)]
    [InlineData("true", 1)]
    [InlineData("Star_3", 3)]
    [InlineData("H_Mage", 1920)]
    [InlineData("T_COMMON_NOTICE", 14835)]
    [InlineData("Later", 77)]
    public void IntegerCell(string written, int stored)
    {
        var store = DesignFixture
            .Only($"ExpTable: [{{ Level: 1, Exp: {written} }}]\nItem: [{{ ID: Later 77 }}]")
            .Load();

        Assert.Equal(stored, store.GetData_ExpTable(1)!.Exp);
    }

    /// <summary>
    /// Defaults reach only the rows below them: Axe stands above and keeps Grade 0, Bow takes
    /// Star_2 as 2, and the club overrides it with 3. The club's name is quoted because YAML would
    /// otherwise read its opening bracket as a list.
    /// </summary>
    [Fact]
    public void RowsComeBackThroughTheFile()
    {
        var design = DesignFixture.Only(
            """
            Item:
              - { ID: Axe, Name: Old Axe }
              - defaults: { Grade: Star_2 }
              - columns: [Name, Grade]
              - [Bow]
              - ["[Rare] Club", 3]
            DungeonInfo:
              - { ID: TestDungeon1, Name: "Mossy Hollow" }
            """,
            @"T_GREETING = Hello,\n{0}\s"
        );
        var store = design.Load();
        var items = store.GetAllData_Item().Values.ToList();
        var keys = JsonSerializer.Deserialize<Dictionary<string, int>>(design.KeyTable)!;

        Assert.Equal([("Old Axe", 0), ("Bow", 2), ("[Rare] Club", 3)], items.Select(item => (item.Name, item.Grade)));
        Assert.Equal(keys["Axe"], items[0].ID);
        // These two rows give no ID, so only the order of their generated keys is checked, not the
        // values.
        Assert.True(items[1].ID < items[2].ID);
        // A dungeon's Name cell holds the key of a text row, so the words take a second lookup,
        // whereas an item's Name holds the words themselves.
        Assert.Equal("Mossy Hollow", store.GetData_TextTable(store.GetData_DungeonInfo(TestDungeon1)!.Name)!.Desc);
        Assert.Equal("Hello,\n{0} ", store.GetData_TextTable(keys["T_GREETING"])!.Desc);
        Assert.Equal(
            "Old Axe",
            LanguageFile.Read(design.English).ToDictionary()[LanguageFile.Key("Item", "Name", items[0].ID)]
        );
    }

    /// <summary>
    /// The choice in the table name decides which alternative each cell takes: the first table gets
    /// the first of every group, the second the second. The title thus becomes "Spring 1" and
    /// "Autumn 2", never "Spring 2". Item has no choice in its name, so its brackets stay plain
    /// text.
    /// </summary>
    [Fact]
    public void ChoicesFillTwoTables()
    {
        var store = DesignFixture
            .Only(
                """
                QuestMain_(Verere|Zedezure):
                  - { ID: Quest_(A|B), Title: "(Spring|Autumn) (1|2) of {0}", TargetZParamID: (H_Mage|H_Warrior) }
                Item:
                  - { ID: 5, Name: Either (this|that) }
                """
            )
            .Load();

        var first = Assert.Single(store.GetAllData_QuestMain_Verere()).Value;
        var second = Assert.Single(store.GetAllData_QuestMain_Zedezure()).Value;
        Assert.Equal(("Spring 1 of {0}", 1920), (first.Title, first.TargetZParamID));
        Assert.Equal(("Autumn 2 of {0}", 1918), (second.Title, second.TargetZParamID));
        Assert.Equal("Either (this|that)", store.GetData_Item(5)!.Name);
    }

    /// <summary>
    /// One mistake must give exactly one fault, on the line of the offending row or cell. The two
    /// grades that do not fit fail for different reasons: 0.00001 times 10000 is 0.1, which is not
    /// whole, and 300000.0 becomes 3,000,000,000, which is above the largest int.
    /// </summary>
    [Theory]
    [InlineData("Item: []\nItme: []", 2, "unknown table Itme")]
    [InlineData("Item:\n  - ID: 1\n    Nmae: x", 3, "no column Nmae")]
    [InlineData("Item:\n  - { Grade: Star_99 }", 2, "unknown name Star_99")]
    [InlineData("Item:\n  - { ID: Axe }\n  - { ID: Axe }", 3, "already has the key Axe, at a.yaml(2)")]
    [InlineData("Hero:\n  - { ID: H_Mage 5 }", 2, "H_Mage already stands for 1920")]
    [InlineData("ExpTable:\n  - { Exp: 1 }", 2, "needs its Level")]
    [InlineData("ExpTable:\n  - { Level: Typo }", 2, "unknown name Typo")]
    [InlineData("Item:\n  - { Grade: 0.00001 }", 2, "fits a cell")]
    [InlineData("Item:\n  - { Grade: 300000.0 }", 2, "fits a cell")]
    [InlineData("Item:\n  - [1, 2]", 2, "\"columns\"")]
    [InlineData("Item:\n  - { Name: [a] }", 2, "single value")]
    [InlineData("TextTable:\n  - { Desc: 'a {b}' }", 2, "placeholder")]
    [InlineData("Item:\n  - { ID: 1, ID: 2 }", 2, "bad YAML")]
    public void FaultNamesItsLine(string yaml, int line, string message)
    {
        var fault = Assert.Single(DesignCompiler.Compile(new DesignSource().AddRows(yaml, "a.yaml")).Faults);

        Assert.Equal(new SourceLine("a.yaml", line), fault.Place);
        Assert.Contains(message, fault.Message);
    }

    /// <summary>
    /// The sample has its own row for this constant, and the row given here must win instead of
    /// clashing as a repeated key.
    /// </summary>
    [Fact]
    public void FixtureRowsReplaceTheSamples() =>
        Assert.Equal(
            99,
            DesignFixture
                .SampleWith("ShareConstant: [{ ID: MAX_QUICK_SLOT, Value: 99 }]")
                .Load()
                .GetData_ShareConstant(MAX_QUICK_SLOT)!
                .Value
        );

    /// <summary>
    /// Walks the enum members rather than the rows, so a constant added to one of these enums fails
    /// here until the sample has a row for it.
    /// </summary>
    [Fact]
    public void SampleHasARowForEveryNamedConstantStatAndText()
    {
        var store = DesignFixture.Sample.Load();

        Assert.All(Enum.GetValues<_ID_ShareConstant>(), id => Assert.NotNull(store.GetData_ShareConstant(id)));
        Assert.All(Enum.GetValues<_ID_StatInfo>(), id => Assert.NotNull(store.GetData_StatInfo(id)));
        Assert.All(Enum.GetValues<_ID_TextTable>(), id => Assert.NotNull(store.GetData_TextTable(id)));
    }
}
