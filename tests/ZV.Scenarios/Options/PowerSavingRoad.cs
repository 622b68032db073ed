using static ZV.Scenarios.QuestSteps;

namespace ZV.Scenarios;

/// <summary>
/// Behind the power-save screen the hero follows a quest through a portal, fights for it, hands it in and takes the
/// next.
/// </summary>
public sealed class PowerSavingRoad : Scenario
{
    protected override void Play(Player player)
    {
        Preferences.SetInt(Constants.PLAYER_PREFS__QUEST_AUTO_ACCEPT, 1);
        player.StartAsNewcomer(level: 30);
        player.SkipStoryTo("QM_Brutes");
        Server.ReqQuestStart(QuestType.Main, Player.IdOf("QM_Brutes"), (_, _, _) => { });
        player.Wait(1);
        player.ClickText("Goblin Silver (Main)");
        SavePower(player);
        player.Shot("on-the-way");
        player.WaitUntil(() => Player.IsOn(_ID_Map.WM_Wilds) && NowPlaying, seconds: 200);
        player.Wait(2);
        player.Shot("arrived");
        SavePower(player);
        player.WaitUntil(() => StateOf("QM_Crate") == QuestState.Progress, seconds: 600);
        player.Shot("done");
        Assert.True(Logic.PowerSaveMode.isOnPowerSave);
        Assert.True(Logic.PowerSaveMode.AcquiredExp > 0);
    }

    private static void SavePower(Player player)
    {
        player.Click("textureHeroFace");
        player.ClickText("Power Saving");
        player.Wait(1);
    }
}
