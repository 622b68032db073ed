using Shared;
using ZV.Network;
using ZV.UI;

namespace ZV.Scenarios;

/// <summary>What scenarios with a quest in them do alike.</summary>
internal static class QuestSteps
{
    public static QuestState? StateOf(string row) =>
        Me.QuestContainer.GetQuestList().Find(quest => quest.GetQuestZParamID() == Player.IdOf(row))?.GetState();

    /// <summary>Hears a quest's line to its end, and presses the button of the window that follows.</summary>
    public static void AnswerQuest(this Player player, string line, string button, string? shot = null)
    {
        player.WaitForText(line, seconds: 60);
        player.Wait(1);
        player.Click("btnNextTalk");
        player.WaitUntil(() => player.CanClick(button));
        player.Wait(3);
        if (shot is not null)
            player.Shot(shot);
        player.Click(button);
        player.WaitUntil(() => !TalkBoxManager.Instance.IsBoxOpen(eTalkBoxType.Quest));
    }

    /// <summary>Clicks each spot that a tutorial points at, and waits for its end.</summary>
    public static void FollowHands(this Player player, params string[] spots)
    {
        foreach (string spot in spots)
        {
            player.Click($"UIPrefab_Tutorial_item_{spot}");
            player.Wait(0.5f);
        }
        player.WaitUntil(() => !TutorialManager.Instance.IsStartTutorial);
        player.Click("objCloseButton");
    }

    /// <summary>Has the story up to a quest behind the hero, without its rewards.</summary>
    public static void SkipStoryTo(this Player player, string row)
    {
        var book = HeroJournal.Current.Quests;
        var current = book.List.Find(quest =>
            quest.QuestCategory == (byte)QuestType.Main && quest.State != Shared.QuestState.Completed
        )!;
        IntPair first = new() { First = current.QuestCategory, Second = current.QuestZParamID };
        while (current.QuestZParamID != Player.IdOf(row))
        {
            book.Start(current.QuestZParamID);
            book.Achieve(current.QuestZParamID);
            book.Complete(current.QuestZParamID);
            current = book.Open(level: 1).Find(quest => quest.QuestCategory == (byte)QuestType.Main)!;
        }
        player.Receiver.SendQuestList([current], [first]);
    }
}
