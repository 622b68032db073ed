/*
 * Walks through the tabs of the quest window, then uses its daily tab for a voucher and for an
 * automatic run. FinishByVoucher comes before the run and expects the quest window to be open. The
 * run is judged by AutoPlayManager, not by the window, which is opened again to stop it.
 */
using ZV.UI;
using static ZV.Scenarios.QuestSteps;

namespace ZV.Scenarios;

/// <summary>Looks at the daily and repeatable quests, finishes one by voucher, and starts and stops an automatic run of the others.</summary>
public sealed class DailyErrands : Scenario
{
    protected override void Play(Player player)
    {
        player.StartAsNewcomer(level: 12);
        player.OpenFromMenu("buttonQuest");
        player.Click("tabGrid/tabs1");
        player.WaitForText("Goblin Patrol");
        player.Picture("daily");
        player.Click("tabGrid/tabs2");
        player.WaitForText("Webs Without End");
        player.Picture("repeat");
        player.Click("tabGrid/tabs3");
        player.Picture("event");

        FinishByVoucher(player);
        player.OpenFromMenu("buttonQuest");
        player.Click("tabGrid/tabs1");
        player.Click("autoProgressButton");
        player.Click("allQuestSelectBox");
        player.Wait(0.5f);
        // After the click on the box for all quests the run cannot be started; ticking a single
        // quest makes the button available.
        Assert.False(player.CanClick("autoProgressStartButton"));
        player.Click("checkAutoProgressQuestButton");
        player.Picture("run");
        player.Click("autoProgressStartButton");
        player.WaitUntil(() => World.Instance.AutoPlayManager.IsEnabledQuest());
        player.Wait(2);

        player.OpenFromMenu("buttonQuest");
        player.Click("autoProgressButton");
        player.Picture("running");
        player.Click("autoProgressStopButton");
        player.WaitUntil(() => !World.Instance.AutoPlayManager.IsEnabledQuest());
    }

    /// <summary>
    /// The first attempt is made without a voucher and must end in the refusal; the second follows
    /// once one has been received.
    /// </summary>
    private static void FinishByVoucher(Player player)
    {
        player.Click("tabGrid/tabs1");
        player.Click("suppressionButton");
        player.Agree("Use a voucher");
        player.Agree("You have no errand voucher.");

        player.ReceiveMaterial(Id("ClearTicket_Errand"), 1);
        // Gold is noted just before the voucher is used, so the final wait ends when the reward
        // has raised it.
        var gold = Holdings.Gold;
        player.Click("suppressionButton");
        player.Agree("Use a voucher");
        player.Click("BtnComplete");
        player.WaitUntil(() => Holdings.Gold > gold);
    }
}
