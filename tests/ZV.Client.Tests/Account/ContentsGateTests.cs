/*
 * Checks when contents unlock and when the player is told. Most tests replace the design table
 * with a few rows through Use, set levels on the hero, other heroes or guild, and then ask the
 * gate. The last one runs against the sample data instead.
 */
using static ZV.ContentsVersionController;

namespace ZV.Tests;

public sealed class ContentsGateTests : AccountTest
{
    private static ContentsVersionController Gate => ContentsVersionController.Instance;

    /// <summary>
    /// OpenLV is the hero's own level. OpenLV_03 lowers it to 20 once another hero has reached
    /// OpenLV, so a mage at 30 helps and one at 29 does not. OpenLV_02 opens the content through
    /// another hero's level alone, and OpenGuildLV through the guild's. Without OpenLV, a guild or
    /// quest condition does not hold the content back.
    /// </summary>
    [Theory]
    [InlineData("OpenLV: 30", 29, 0, 0, false, 30)]
    [InlineData("OpenLV: 30", 30, 0, 0, true, 30)]
    [InlineData("OpenLV: 30, OpenLV_03: 20", 25, 30, 0, true, 20)]
    [InlineData("OpenLV: 30, OpenLV_03: 20", 19, 30, 0, false, 20)]
    [InlineData("OpenLV: 30, OpenLV_03: 20", 25, 29, 0, false, 30)]
    [InlineData("OpenLV: 30, OpenLV_02: 50", 1, 50, 0, true, 30)]
    [InlineData("OpenLV: 30, OpenGuildLV: 3", 40, 0, 0, false, 30)]
    [InlineData("OpenLV: 30, OpenGuildLV: 3", 1, 0, 3, true, 30)]
    [InlineData("OpenGuildLV: 3", 1, 0, 0, true, 0)]
    [InlineData("OpenQuest_ID_Zedezure: 9", 1, 0, 0, true, 0)]
    public void LevelsOpenAContent(
        string cells,
        short level,
        int otherHeroLevel,
        int guildLevel,
        bool open,
        int shownLevel
    )
    {
        Use($"ContentsControll: [{{ ID: 1, ContentsType: _CT_Wing, {cells} }}]");
        MyHeroData.Level = level;
        // The warrior's 99 must not count as another hero's level, or the case with the mage at 29
        // would open.
        Me.CurrentHeroList =
        [
            new() { ZParamID = (int)_ID_Hero.H_Warrior, Level = 99 },
            new() { ZParamID = (int)_ID_Hero.H_Mage, Level = otherHeroLevel },
        ];
        Me.GuildContainer.MyGuildData = new() { GIDX = guildLevel, GuildLevel = guildLevel };

        Assert.Equal(
            (open, shownLevel),
            (Gate.IsOpenContents(ContentsType.Wing, false), Gate.contentsInfos![ContentsType.Wing].RequireOpenLevel)
        );
        // A content without a row stays closed.
        Assert.False(Gate.IsOpenContents(ContentsType.Ride, false));
    }

    [Fact]
    public void NoticesComeOneByOneAfterTheLevelUpEvenIfTheMapChanges()
    {
        Use(
            """
            ContentsControll:
              - columns: [ID, ContentsType, OpenLV, IsEnable]
              - [1, _CT_Title, 1, 1]
              - [2, _CT_Wing, 11, 1]
              - [3, _CT_Ride, 11, 0]
              - [4, _CT_Relic, 11, 1]
            """
        );
        // Records what is open before the level changes, so that the later update can tell what is
        // new.
        Gate.UpdateOpenState(false);
        MyHeroData.Level = 11;
        Gate.AlertLock();
        Gate.UpdateOpenState(true);
        // Pending notices must survive the stopping of all running actions.
        CoroutineDelegate.Instance.stopAllAction();
        Assert.Null(Gate.TakeDueNotice());

        Host.Run(2.1f);
        // Row 1 was open before and row 3 is disabled, so only 2 and 4 are announced, one per
        // call.
        Assert.Equal([2, 4, null], Enumerable.Range(0, 3).Select(_ => Gate.TakeDueNotice()?.ID));
    }

    [Fact]
    public void TheSampleOpensAllButGuildWarsByLevelAlone()
    {
        Gate.Init();
        ContentsHideInfo.Instance.SetDicContentHideInfo();
        MyHeroData.Level = 40;

        Assert.Equal(
            [ContentsType.GuildWarRegist, ContentsType.GuildWarEnter],
            Gate.contentsInfos!.Where(content => !content.Value.IsCheckOpen).Select(content => content.Key).Order()
        );
        Assert.All(Enum.GetValues<ContentName>(), name => Assert.True(ContentsGate.IsOffered(name)));
    }

    private static void Use(string rows)
    {
        TestDesign.UseOnly(rows);
        // Init has to follow the new rows, for the gate to take them up.
        Gate.Init();
    }
}
