namespace ZV.Scenarios;

/// <summary>A floor of the infinity tower is swept, after its first-visit notice.</summary>
public sealed class InfinityTowerSweep : Scenario
{
    protected override void Play(Player player)
    {
        player.StartInField();
        player.OpenHub();
        player.Click("Infinity_Tower");
        player.Click("obj_BtnOK_FirstNotice");
        player.Wait(2);
        player.Shot("infinity");
        player.Click("obj_BtnRewardGuide");
        player.Shot("reward-guide");
        player.Click("wigRewardSimpleInfo/objBtnOK");
        player.Click("haveHeroInfoList0");
        player.Shot("expedition");
        player.Click("wigExpeditionInfo/objBtnOK");
        player.Click("obj_BtnEnter");
        player.WaitUntil(() => player.CanClick("Button_1"));
        player.Wait(2);
        player.Shot("swept");
        player.Click("Button_1");
    }
}
