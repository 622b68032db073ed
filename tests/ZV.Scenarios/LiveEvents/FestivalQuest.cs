/*
 * Plays two festival quests through their dialogue text and checks them with StateOf. QE_A_Wicks
 * is accepted, tracked until achieved and handed in, which makes QE_A_Glow ready to be refused.
 */
using static ZV.Scenarios.QuestSteps;

namespace ZV.Scenarios;

/// <summary>Helps with the Festival of Lanterns, is paid in its tokens, and refuses the next quest for good.</summary>
public sealed class FestivalQuest : Scenario
{
    protected override void Play(Player player)
    {
        player.StartAsNewcomer(level: 5);
        player.WalkTo("Npc_Keeper", within: 2);
        player.Click("btnTalk");
        player.AnswerQuest("The Festival of Lanterns!", "BtnProgress", "offer");
        player.Wait(2);
        player.OpenFromMenu("buttonQuest");
        player.Click("tabGrid/tabs3");
        player.Tap("ItemA", "journal");
        player.Click("btnTrack");
        player.WaitUntil(() => StateOf("QE_A_Wicks") == QuestState.Achieve, seconds: 240);

        // Turned on before the second quest is offered, so the refusal has to hold even against
        // automatic acceptance.
        AutoPlay!.SetAutoAccept(true);
        player.AnswerQuest("They even smell nice", "BtnComplete", "reward");
        player.WaitUntil(() => StateOf("QE_A_Glow") == QuestState.Ready);
        Assert.Equal(5, Holdings.CountOf(Player.IdOf("Material_Event_Token")));

        player.AnswerQuest("Yellow is for kitchens", "btnClose", "refused");
        // Five seconds give the offer time to return or be accepted by itself before both are
        // ruled out.
        player.Wait(5);
        Assert.False(player.Sees("Yellow is for kitchens"));
        Assert.Equal(QuestState.Ready, StateOf("QE_A_Glow"));
    }
}
