/*
 * Shows an NPC's quest lines with a name plate that fades in. At the end of the chain it hides its
 * content and calls FinishedQuestTalk instead of closing. If it is closed before the quest talk is
 * finished, CloseImmediately may release the held quest.
 */
namespace ZV.UI;

/// <summary>
/// What an NPC says about a quest. After the last line it stays open until the quest logic closes it.
/// </summary>
public sealed class TalkBox_Quest : DialogueBox
{
    private const float NameDelay = 0.15f;
    private const float PlateDelay = 0.2f;

    private Label label_talkerName = null!;
    private Sprite sprite_talkerNameBg = null!;

    protected override float Duration => Config.TalkBoxQuestDuration;
    protected override float OpeningFade => 0.15f;
    protected override float ClosingFade => 0.1f;

    public override void OnTouchEscapeKey()
    {
        if (!IsForceClosed())
            base.OnTouchEscapeKey();
    }

    public override void CloseImmediately()
    {
        var talk = _info;
        // Broken off means the quest talk is unfinished and was either forced shut or closed while
        // the next line belongs to the same kind of box. The talk is read before the base class
        // closes the box.
        var isBrokenOff = !talk.IsFinishedQuestTalk && (talk.IsForceClosed || !talk.NextBoxTypeIsNotSame);
        base.CloseImmediately();

        // No quest window follows, whose closing would let the next quest speak.
        if (isBrokenOff && talk.SimpleInfo is { } quest)
            Me.QuestContainer.ReleaseHoldingQuest(quest);
    }

    protected override bool ShowSpeakers()
    {
        if (UnitWith(_info.UnitIDX) is not { } unit)
        {
            Logger.error("퀘스트 대화의 소유 Unit을 알 수 없다, linkId:{0}", _info.SimpleInfo?.QuestZParamID);
            return false;
        }

        label_talkerName.Text = unit.Name;
        AppearAfter(label_talkerName, NameDelay);
        AppearAfter(sprite_talkerNameBg, PlateDelay);
        return true;
    }

    protected override void EndChain()
    {
        _autoNextTalkTimer = 0;
        subContainer.SetActive(false);
        FinishedQuestTalk();
    }

    /// <summary>
    /// A failed skip leaves the current line open, where the base class would end the chain.
    /// </summary>
    protected override void SkipFailed() { }

    private static void AppearAfter(Element element, float delay)
    {
        element.Alpha = 0;
        // The fade takes half as long as the wait: 0.15 gives 0.075 for the name, 0.2 gives 0.1
        // for the plate.
        AlphaTween.Begin(element.SceneObject, delay / 2, 1).Delay = delay;
    }
}
