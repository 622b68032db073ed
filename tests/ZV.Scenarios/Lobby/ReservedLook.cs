namespace ZV.Scenarios;

/// <summary>
/// Before the service opens there is no realm choice, and the editor ends in a summary of a look that is kept.
/// </summary>
public sealed class ReservedLook : Scenario
{
    protected override void Play(Player player)
    {
        Main.UseCustomizngPreReserveEvent = true;
        player.StartInLobby(readyHeroes: false);
        player.Click("btnEventPopupConfirm");
        player.ClickText("Select");
        player.Click("tapPageTable/Choice2");
        player.ClickText("Reserve");
        player.Picture("summary");
        Assert.True(player.Sees("75, 80, 50, 50, 50"));

        player.GoBack();
        player.ClickText("Reserve");
        player.ClickText("Done");
        player.ClickText("Select");
        player.Click("btnPreReserve");
        player.ClickText("Yes");
        Assert.Equal(150, player.LobbyLook.Face_Shape);
    }
}
