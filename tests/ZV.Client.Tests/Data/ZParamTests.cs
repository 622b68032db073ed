/*
 * Checks ZParam, which loads the design data and answers lookups derived from it. The first tests
 * run Init on a whole and on a truncated file. The others replace the data with a few rows through
 * TestDesign.UseOnly, run any step that builds a lookup or applies a region, and then query the
 * result.
 */
using ZV.Content.Design;

namespace ZV.Tests;

public sealed class ZParamTests : ClientTest
{
    [Fact]
    public void InitLoadsTheBuiltFileAfresh()
    {
        List<(bool, string)> reports = [];
        ZParam.Init((loaded, message) => reports.Add((loaded, message)));
        var first = Design;
        // A second Init must build a new store instead of keeping the loaded one, and each call
        // reports once.
        ZParam.Init((loaded, message) => reports.Add((loaded, message)));

        Assert.Equal([(true, ""), (true, "")], reports);
        Assert.NotSame(first, Design);
        Assert.Equal((int)_ID_Hero.H_Mage, ZParam.GetZPararmKeyTable()!["H_Mage"]);
    }

    [Fact]
    public void FailedLoadLeavesNoStore()
    {
        DropSampleContent();
        // Cutting two bytes off the end makes the file unreadable. The report starts as a success,
        // so a callback that never came would fail the test too.
        Resources.Add(new AssetFile("gamedata/ziv.bytes", () => DesignFixture.Sample.Data[..^2]));
        (bool Loaded, string Message) report = (true, "");

        ZParam.Init((loaded, message) => report = (loaded, message));

        Assert.False(report.Loaded);
        Assert.Contains("truncated", report.Message);
        Assert.False(ZParam.IsLoaded);
    }

    [Theory]
    [InlineData("", "Axe", "axe", 1)]
    [InlineData("3", "Axe", "axe", 1)]
    [InlineData("1", "Hatchet", "hatchet", 4)]
    [InlineData("2", "Hatchet", "hatchet", 4)]
    [InlineData("4", "Axe", "axe", 9)]
    public void RegionReplacesFieldsAndTranslations(string region, string name, string icon, int grade)
    {
        // Region 1 or 2 applies the first five rows. An unknown table, target row or field is
        // skipped, a field without a value keeps what it had, and numbered slots may have gaps, so
        // item 1 ends as Hatchet, hatchet, 4. Region 4 changes only the grade. Region 3, written
        // after a space in the list, matches nothing.
        TestDesign.UseOnly(
            """
            Item: [{ ID: 1, Name: Axe, IconName: axe, Grade: 1 }]
            DataReplace:
              - defaults: { Region: 1;2, TableName: Item, TargetID: 1 }
              - { TableName: Nothing, IntField_1: Grade, IntValue_1: 7 }
              - { TargetID: 2, IntField_1: Grade, IntValue_1: 7 }
              - { Field_1: IconName, Value_1: hatchet, Field_2: Unknown, Value_2: x, TextField_2: Name, TextValue_2: Hatchet }
              - { Field_1: IconName, IntField_3: Grade, IntValue_3: 4 }
              - { Region: 4; 3, IntField_1: Grade, IntValue_1: 9 }
            """
        );
        Config.LanguageType = (int)LanguageType.LT_English;

        ZParam.replaceDataForRegion(region);

        var item = Design.GetData_Item(1)!;
        Assert.Equal((name, icon, grade), (item.Name, item.IconName, item.Grade));
        // The new name must also come from the text lookup, not just from the item row.
        Assert.Equal(name, TextInfo.Item.Name.Of(1));
    }

    [Theory]
    [InlineData(0, 3)]
    [InlineData(5, 2)]
    [InlineData(12, null)]
    [InlineData(25, 3)]
    [InlineData(99, 1)]
    public void TowerRewardPrefersAClosedRange(int floor, int? row)
    {
        // An EndStage of 0 means no upper end. Floor 25 fits rows 1 and 3 and takes the closed
        // 20–30; floor 99 fits only the open row 1; floor 12 falls in the gap. Floor 0 is in no
        // range but gets row 3.
        TestDesign.UseOnly(
            "InfinityReward: [columns: [Index, StartStage, EndStage], [1, 20, 0], [2, 1, 10], [3, 20, 30]]"
        );

        Assert.Equal(row, ZParam.GetInfinityRewardData(floor)?.Index);
    }

    [Fact]
    public void DerivedLookups()
    {
        TestDesign.UseOnly(
            """
            DungeonInfo: [{ ID: 1, Type: Story }, { ID: 2, Type: Elite }]
            StoryDungeonList: [{ Index: 8, Normal: 2, Hell: 1 }, { Index: 9, Normal: 1 }]
            ServerListInfo: [{ RegionStrList: "JP,KR", ServerID: 8 }, { RegionStrList: "US KR", ServerID: 7 }]
            OpenEventInfo: [{ ID: 1, RegionCode: 1 }, { ID: 2, RegionCode: 2 }]
            RelaceSkill: [{ SrcID: 10, RelaceID: 11 }]
            """
        );
        // Each call replaces the events of the call before, so only region 2's event remains.
        ZParam.CreateOpenEventData_For_Region(1);
        ZParam.CreateOpenEventData_For_Region(2);
        ZParam.CreateSecondClassSkillToSrcSkill();

        // Story dungeon 1 is found through the Hell column of row 8, ahead of row 9. Dungeon 2 is
        // in row 8 as well, but being Elite it gives null.
        Assert.Equal(8, ZParam.GetStoryDungeonListByDungeonInfoID(1)!.Index);
        Assert.Null(ZParam.GetStoryDungeonListByDungeonInfoID(2));
        Assert.Equal("US KR", ZParam.GetServerListInfoData(7, "KR")!.RegionStrList);
        // Server ID and region must match in the same row; JP is listed only for server 8.
        Assert.Null(ZParam.GetServerListInfoData(7, "JP"));
        Assert.Equal([2], ZParam.GetAllData_OpenEventInfo().Keys);
        // The skill lookup runs from replacement to source: 11 gives 10, while 10, itself a
        // source, gives 0.
        Assert.Equal((10, 0), ((int)ZParam.GetSrcSkillID((_ID_Skill)11), (int)ZParam.GetSrcSkillID((_ID_Skill)10)));
    }

    /// <summary>
    /// Variants of a stat share its base name. The suffix does not settle the percent display:
    /// AttackAdd is a plain number but CriticalAdd is a percentage.
    /// </summary>
    [Theory]
    [InlineData(STAT_Attack, "Attack", false)]
    [InlineData(STAT_AttackAdd, "Attack", false)]
    [InlineData(STAT_AttackRatio, "Attack", true)]
    [InlineData(STAT_CriticalAdd, "Critical Chance", true)]
    [InlineData(STAT_None, "no name", false)]
    [InlineData((_ID_StatInfo)1, "invalid type", false)]
    public void StatNameAndDisplay(_ID_StatInfo stat, string name, bool isPercent) =>
        Assert.Equal((name, isPercent), (ZParam.GetStatName(stat), ZParam.IsPercentDisplayStat(stat)));
}
