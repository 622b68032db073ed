/*
 * Visits three windows in turn from the field, and closes the missions and the titles before
 * opening the next. Progress is read from texts on the screen, and at the end from the account's
 * own data.
 */
using ZV.UI;

namespace ZV.Scenarios;

/// <summary>Collects the first step of the guided path, and looks at the day's missions and the titles.</summary>
public sealed class DailyRewards : Scenario
{
    protected override void Play(Player player)
    {
        player.StartInField();
        QuestSteps.ReachLevel(3);

        player.Click("buttonOnedayMission");
        player.Wait(1);
        player.Shot("missions");
        player.Click("button_reward");
        player.WaitForText("1 / 3");
        player.Click("objCloseButton");

        player.OpenFromMenu("buttonTitle", QuestSteps.HeroMenu);
        player.Shot("titles");
        player.Click("btnTitleInfo_0");
        player.WaitForText("Growth Titles");
        player.Shot("bonuses");
        // Escape may close only the bonuses; the titles window beneath must stay open.
        player.Press(Key.Escape);
        Assert.True(WorldScreen.Main!.IsActiveWindow(WinID.Title));
        player.Click("objCloseButton");

        player.Click("buttonContentsView");
        player.Wait(1);
        player.Shot("path");
        player.Click("btnReceive");
        // The index moves to 1 once the first block's reward has been collected.
        player.WaitUntil(() =>
            Account.Instance.ContentsNaviContainer.ContentsNaviGroups[1].endCompletedContentsBlockIndex == 1
        );
    }
}
