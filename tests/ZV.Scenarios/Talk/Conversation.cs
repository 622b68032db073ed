using ZV.UI;

namespace ZV.Scenarios;

/// <summary>Follows a talk from box to box, with the display out of the way until its end.</summary>
public sealed class Conversation : Scenario
{
    private static bool IsDisplayShown => Manager.Instance.UIBase!.Transform.LocalPosition == Vector3.Zero;

    protected override void Play(Player player)
    {
        player.StartInField();
        var talks = TalkBoxManager.Instance;
        talks.Show((_ID_Talk)Player.IdOf("Talk_Legend_1"), TalkInfo.NoUnit);
        player.Wait(1);
        player.Tap("btnNextTalk", "portraits");
        player.Click("btnNextTalk");
        player.WaitUntil(World.Instance.IsPlayingCutscene);
        player.Picture("cut-scene");
        player.WaitUntil(() => talks.IsBoxOpen(eTalkBoxType.Model));
        player.Picture("models");
        Assert.False(IsDisplayShown);
        player.Click("btnNextTalk");

        player.WaitUntil(() => talks.IsBoxOpen(eTalkBoxType.MiniPortrait));
        talks.ShowSimpleBubble("Fresh air at last!", Me.CurrentUnitIdx);
        player.Picture("remark");
        player.WaitUntil(() => !talks.IsBoxOpenExceptBubbleType() && !talks.IsBoxOpen(eTalkBoxType.Bubble));
        Assert.True(IsDisplayShown);

        talks.Show((_ID_Talk)Player.IdOf("Talk_Elder_Hello"), TalkInfo.NoUnit);
        player.Click("btnSkipTalk");
        player.WaitUntil(() => !talks.IsBoxOpenExceptBubbleType(), seconds: 2);
    }
}
