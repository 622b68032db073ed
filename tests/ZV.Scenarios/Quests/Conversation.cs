/*
 * Opens a talk and a tutorial step straight through their managers, without a quest, and checks
 * them by the type of the open box and by which buttons can be clicked. The talk has to be over
 * before the tutorial starts.
 */
using ZV.UI;

namespace ZV.Scenarios;

/// <summary>Follows a talk from box to box, and then a tutorial step to the button that it points at.</summary>
public sealed class Conversation : Scenario
{
    protected override void Play(Player player)
    {
        player.StartInField();
        var talks = TalkBoxManager.Instance;
        // The opening row is found by its box type and speaker, not by a fixed ID; First throws if
        // no row matches.
        var opening = ZParam
            .Instance.GetAllData_Talk()
            .Values.First(row => row.TalkBoxType == (int)eTalkBoxType.Portrait && row.SpeakerName2 == "Npc/talk_elder");
        talks.Show((_ID_Talk)opening.ID, TalkInfo.NoUnit);
        player.Wait(1);
        player.Shot("portraits");
        player.Click("btnSkipTalk");
        player.Wait(1.5f);
        player.Shot("models");
        Assert.True(talks.IsBoxOpen(eTalkBoxType.Model));
        player.Click("btnNextTalk");
        talks.ShowSimpleBubble("Fresh air at last!", Account.Instance.CurrentUnitIdx);
        player.Wait(1);
        player.Shot("remark");
        Assert.True(talks.IsBoxOpen(eTalkBoxType.MiniPortrait));
        // The first check leaves bubbles out, so the bubble is asked for separately.
        player.WaitUntil(() => !talks.IsBoxOpenExceptBubbleType() && !talks.IsBoxOpen(eTalkBoxType.Bubble));

        var tutorial = TutorialManager.Instance;
        // The single step ends the whole tutorial when completed, which the last wait relies on.
        tutorial.StepCompleteCallback = tutorial.EndTutorial;
        tutorial.StartTutorial(skippable: true);
        tutorial.ShowStep(new() { StepTargetData = { TargetPath = "buttonContentsView" } });
        player.Wait(0.5f);
        player.Shot("tutorial");
        Assert.False(player.CanClick("buttonMainMenu"));
        player.Click("UIPrefab_Tutorial_item_Circle");
        player.WaitUntil(() => WorldScreen.Main!.IsActiveWindow(WinID.ContentsNavi) && !tutorial.IsStartTutorial);
    }
}
