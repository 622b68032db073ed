/*
 * Checks that preparing the guide window repeatedly does not repeat its tabs. The class adds one
 * guide row of its own to the HUD test's design data.
 */
using ZV.UI;

namespace ZV.Tests;

public sealed class GuideTests()
    : HudTest(
        """
        GuideInfo: [{ ID: GUIDE_OCCUPYRULE, Name: Rules }]
        GuideList:
          - { Index: 901, GuideListGroup: GUIDE_OCCUPYRULE, GuideListName: Goal, GuideListIcon: icon_star, GuideListDesc: Win. }
        """
    )
{
    [Fact]
    public void TheGuideListsItsTabsOnceHoweverOftenItIsPrepared()
    {
        Show<WigCastingBar>();
        var guide = WorldScreen.Window<WinGuide>()!;
        guide.Init(_ID_GuideInfo.GUIDE_OCCUPYRULE);
        guide.Init(_ID_GuideInfo.GUIDE_OCCUPYRULE);
        guide.Open();
        // The expected number is counted from the loaded tables, so it stays right if the group
        // has rows besides 901. A second Init that failed to clear the first would show twice as
        // many tabs.
        var rows = Design
            .GetAllData_GuideList()
            .Values.Count(row => row.GuideListGroup == (int)_ID_GuideInfo.GUIDE_OCCUPYRULE);
        Assert.Equal(rows, guide.GetComponentsInChildren<WigGuideMainTab>().Length);
    }
}
