namespace ZV.Scenarios;

/// <summary>Lost beyond experience is bought back with gold; an elixir that the hero lacks cannot pay.</summary>
public sealed class RestoreExperience : Scenario
{
    protected override void Play(Player player)
    {
        const int DayAndAHalfHour = 24 * 3600 + 1830;

        player.StartInField();
        player.Wait(1);
        Me.CurrentHeroRestoreBeyondExpDataList =
        [
            new()
            {
                tableIndex = 1,
                restoreRemainTime = DayAndAHalfHour,
                restoreBeyondLevel = 1,
                killHeroZParamID = (int)_ID_Hero.H_Mage,
                killHeroName = "Morwen",
            },
        ];
        // The display's button would first fetch the list, which is empty offline.
        World.Instance.getMainUI()!.GetWindow(UI.WinID.RestoreBeyondExp)!.Open();
        player.WaitForText("Slain by Morwen");
        player.Wait(1);
        player.Shot("restore");
        Assert.True(player.Sees("24:30"));
        Assert.False(player.CanClick("restoreElixirButton"));

        player.Click("restoreGoldButton");
        player.Click("okButton");
        player.Click("Button_1");
        player.WaitUntil(() => !player.Sees("Slain by Morwen"));
    }
}
