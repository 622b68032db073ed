/*
 * Starts the program twice on one temporary folder and looks in the second run for the options
 * that the first one set.
 */
namespace ZV.Scenarios;

/// <summary>Plays twice with the same player's folder.</summary>
public sealed class RestartTests : IDisposable
{
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory();

    public void Dispose() => _folder.Delete(recursive: true);

    [Fact]
    public void AnOptionOutlastsTheProgram()
    {
        Play(player =>
        {
            player.Click("Option_Game_CountAttack/btnList1");
            player.ClickText("Sound");
            player.Click("Option_Sound_BGM/btnPlus");
        });
        Play(player =>
        {
            Assert.True(AutoPlayManager.CounterAttackFlag);
            player.ClickText("Sound");
            player.WaitForText("61");
        });
    }

    /// <summary>
    /// The player is disposed when a run ends, so the second starts after the first has closed.
    /// Errors are thrown last, once the given steps are done.
    /// </summary>
    private void Play(Action<Player> inOptions)
    {
        using var player = new Player(new HostOptions { DataFolder = _folder.FullName });
        player.StartInField();
        player.OpenFromMenu("buttonOption");
        player.ClickText("Game");
        inOptions(player);
        player.ThrowErrors();
    }
}
