using static ZV.Scenarios.QuestSteps;

namespace ZV.Scenarios;

/// <summary>Behind the power-save screen the hero follows a quest through a portal, and fights for it on the other side.</summary>
public sealed class PowerSavingRoad : Scenario
{
    protected override void Play(Player player)
    {
        player.StartAsNewcomer(level: 30);
        player.SkipStoryTo("QM_Brutes");
        Server.ReqQuestStart(QuestType.Main, Id("QM_Brutes"), (_, _, _) => { });
        player.Wait(1);
        player.ClickText("Goblin Silver (Main)");
        player.Click("textureHeroFace");
        player.ClickText("Power Saving");
        player.Wait(1);
        player.Shot("on-the-way");
        player.WaitUntil(
            () => World.Instance.CurrentMapResourceID == (int)_ID_Map.WM_Wilds && World.Instance.NowPlaying,
            seconds: 200
        );
        player.Wait(2);
        player.Shot("arrived");
        player.WaitUntil(() => StateOf("QM_Brutes") == QuestState.Achieve, seconds: 400);
        player.Shot("done");
    }
}
