namespace ZV.Scenarios;

/// <summary>From the hub into a story dungeon, through its result and back to the field.</summary>
public sealed class StoryRun : Scenario
{
    protected override void Play(Player player)
    {
        player.StartInField();
        player.OpenHub();
        player.Shot("hub");
        player.Click("Story_Dungeon");
        player.WaitForText("Mossy Hollow");
        player.Wait(1);
        player.Shot("story");

        player.EnterWithOneTicket();
        player.WinDungeon();
        player.Shot("result");
        Assert.True(player.Sees("Mossy Hollow : Normal"));
        player.LeaveResult();
    }
}
