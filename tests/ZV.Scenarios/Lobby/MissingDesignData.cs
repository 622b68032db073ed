namespace ZV.Scenarios;

/// <summary>Without its design data the game stops at a box that quits.</summary>
public sealed class MissingDesignData : Scenario
{
    protected override void Play(Player player)
    {
        Resources.Mount(player.Host.Options.ContentFolders[0]);
        player.StartAtLogos();
        player.WaitForText("ZParam Data Error");
        player.Wait(2);
        player.Shot("stopped");
        Assert.Equal(GameState.Type.Prepare, player.State);
        Assert.Contains(player.TakeErrors(), error => error.Contains("ZParam"));

        player.ClickText("Confirm");
        Assert.True(Application.QuitRequested);
        Assert.Contains("gamedata/ziv", player.MissingAssets);
        // Everything else that is compiled is gone too.
        player.MissingAssets.Clear();
    }
}
