namespace ZV.Scenarios;

/// <summary>
/// From the hub into a story dungeon, through its result and back to the field, where a potion is offered as it was
/// before each journey.
/// </summary>
public sealed class StoryRun : Scenario
{
    protected override void Play(Player player)
    {
        player.StartInField();
        player.Receive(Player.IdOf("Consume_Potion_3"), 4);
        player.OpenHub();
        player.Shot("hub");
        player.Click("Story_Dungeon");
        player.Picture("story", "Mossy Hollow");

        player.EnterWithOneTicket();
        Assert.True(player.CanClick("ButtonRegister"));
        player.WinDungeon();
        player.Shot("result");
        Assert.False(player.CanClick("ButtonRegister"));
        Assert.True(player.Sees("Mossy Hollow : Normal"));
        player.LeaveResult();
        player.Click("ButtonRegister");
    }
}
