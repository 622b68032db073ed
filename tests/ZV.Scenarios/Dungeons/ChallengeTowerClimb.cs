using ZV.UI;

namespace ZV.Scenarios;

/// <summary>The tower is shut while its ranking is tallied; afterwards a floor is played.</summary>
public sealed class ChallengeTowerClimb : Scenario
{
    protected override void Play(Player player)
    {
        player.StartInField();
        player.OpenHub();
        player.Click("Challenge_Tower");
        player.WaitForText("Weekly best");
        player.Tap("tabRank", "tower-ranking");
        player.Tap("tabReward", "tower-rewards");
        player.Click("tabMenu");
        Assert.True(player.Sees("Floor 15 awaits your challenge."));

        var season = Me.RankContainer.AddOrUpdateResetData(Shared.ClosingContentsType.TOC, remainTime: 20);
        WorldScreen
            .Window<WinChallengeTower>()!
            .Open(Design.GetData_DungeonRepresent(Logic.ChallengeTower.ChallengeTower_Index)!, season);
        player.WaitForText("Tallying the ranking");
        player.Click("enterButton");
        player.WaitForText("The tower reopens");

        player.BackToHub();
        player.Click("Challenge_Tower");
        player.Wait(2);
        player.Shot("tower");
        player.EnterWithOneTicket();
        player.WinDungeon();
        player.Shot("tower-result");
        Assert.True(player.Sees("Tower points"));
        player.LeaveResult();
    }
}
