using ZV.Network;
using ZV.UI;
using static ZV.Scenarios.QuestSteps;

namespace ZV.Scenarios;

/// <summary>
/// Takes yesterday's reward, looks at the daily and repeatable quests, finishes one by voucher, and starts and stops an
/// automatic run of the others.
/// </summary>
public sealed class DailyQuests : Scenario
{
    protected override void Play(Player player)
    {
        player.StartAsNewcomer(level: 12);
        TakeYesterdaysReward(player);
        player.OpenFromMenu("buttonQuest");
        player.Click("tabGrid/tabs1");
        player.Picture("daily", "Goblin Patrol");
        player.Click("tabGrid/tabs2");
        player.Picture("repeat", "Webs Without End");
        player.Tap("tabGrid/tabs3", "event");

        FinishByVoucher(player);
        player.OpenFromMenu("buttonQuest");
        player.Click("tabGrid/tabs1");
        player.Click("autoProgressButton");
        player.Tap("allQuestSelectBox");
        Assert.False(player.CanClick("autoProgressStartButton"));
        player.Tap("checkAutoProgressQuestButton", "run");
        player.Click("autoProgressStartButton");
        player.WaitUntil(() => AutoPlay!.IsEnabledQuest());
        player.Wait(2);

        player.OpenFromMenu("buttonQuest");
        player.Tap("autoProgressButton", "running");
        player.Click("autoProgressStopButton");
        player.WaitUntil(() => !AutoPlay!.IsEnabledQuest());
    }

    /// <summary>
    /// The finished quest leaves Escape to the window that hides it, and to the large map. Today's takes its place, also
    /// when the reward raises the hero. Escape does not ask to quit beside the next finished quest, either.
    /// </summary>
    private static void TakeYesterdaysReward(Player player)
    {
        const string Quest = "QD_Goblins";
        player.Click("FullscreenMinimapButton");
        player.Tap("buttonOnedayMission");
        player.Receiver.SendQuestList(HeroJournal.Current.Quests.Achieve(Player.IdOf(Quest)), []);
        player.Receiver.SendQuestList(HeroJournal.Current.Quests.Achieve(Player.IdOf("QR_Spiders")), []);
        player.WaitUntil(() => WorldScreen.IfOpen<WinQuestInfo>() is not null);
        player.GoBack();
        player.GoBack();
        Assert.False(WorldScreen.Minimap!.IsFullScreen);
        player.Host.StartDate += TimeSpan.FromDays(1);
        player.Wait(0.5f);
        HeroJournal.Current.Did(QuestTargetType.MonsterKill, Player.IdOf("M_Wolf"));
        var level = MyHeroData.Level;
        OfflineLevels.Gain(Logic.Heroes.GetHeroExp(level) - MyHeroData.Exp - 1);
        player.Click("BtnComplete");
        player.WaitUntil(() => StateOf(Quest) == QuestState.Progress);
        Assert.Equal(level + 1, MyHeroData.Level);
        Assert.Equal(1, HeroJournal.Current.Quests.RecordOf(Player.IdOf("QD_Wolves"))!.ProgressCount);

        player.WaitUntil(() => player.CanClick("BtnComplete"));
        player.Press(Key.Escape);
        player.Wait(0.5f);
        Assert.False(MessageBoxManager.IsAnyOpen);
        player.Click("BtnComplete");
    }

    private static void FinishByVoucher(Player player)
    {
        player.Click("tabGrid/tabs1");
        player.Click("suppressionButton");
        player.Confirm(text: "Use a voucher");
        player.Confirm(text: "You have no errand voucher.");

        player.Receive(Player.IdOf("ClearTicket_Errand"), 1);
        var gold = Holdings.Gold;
        player.Click("suppressionButton");
        player.Confirm(text: "Use a voucher");
        player.Click("BtnComplete");
        player.WaitUntil(() => Holdings.Gold > gold);
    }
}
