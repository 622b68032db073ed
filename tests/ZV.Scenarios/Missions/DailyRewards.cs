/*
 * Collects rewards in three windows: a day's mission, a title to wear and the guided path. Each
 * claim is checked by what it changes, and also by a button that must not work where nothing is
 * due. The hero's level is raised in two stages, so that the path's later step becomes due only
 * after the first has been collected.
 */
using ZV.UI;

namespace ZV.Scenarios;

/// <summary>Collects the first step of the guided path, claims a mission, and wears a title.</summary>
public sealed class DailyRewards : Scenario
{
    protected override void Play(Player player)
    {
        player.StartInField();
        player.ReachLevel(3);

        player.Tap("buttonOnedayMission", "missions");
        player.Click("button_reward");
        player.WaitForText("1 / 3");
        Assert.False(player.CanClick("button_reward"));
        player.Click("objCloseButton");

        player.OpenFromMenu("buttonTitle");
        player.Shot("titles");
        player.Click("btnTitleInfo_0");
        player.Picture("bonuses", "Growth Titles");
        player.GoBack();
        Assert.True(WorldScreen.IfOpen(WinID.Title) is not null);
        var worn = Me.TitleContainer.CurrentTitleZParamID;
        player.ClickText("Wear");
        // Pressing Wear only marks the choice. The worn title must stay the same until the window
        // closes, and then change.
        Assert.Equal(worn, Me.TitleContainer.CurrentTitleZParamID);
        player.Click("objCloseButton");
        player.WaitUntil(() => Me.TitleContainer.CurrentTitleZParamID != worn);

        player.Tap("buttonContentsView", "path");
        player.ClickText("Mounts");
        // The step can be looked at, but it has nothing to give yet.
        Assert.False(player.CanClick("btnReceive"));
        player.ClickText("Blacksmith");
        var gold = Holdings.Gold;
        player.Click("btnReceive");
        // Waiting for the group's completed index means the claim has been answered before the
        // gold is compared.
        player.WaitUntil(() => Me.ContentsNaviContainer.ContentsNaviGroups[1].endCompletedContentsBlockIndex == 1);
        Assert.Equal(gold + 200, Holdings.Gold);

        // A marked step can be collected: none opens before the one in front of it.
        player.ReachLevel(4);
        player.ClickText("Wings");
        player.Click("btnReceive");
        player.WaitUntil(() => !Me.ContentsNaviContainer.IsRewardable());
    }
}
