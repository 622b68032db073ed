namespace ZV.UI;

/// <summary>A dialogue between a speaker on the left and one on the right.</summary>
public abstract class TwoSidedDialogue : DialogueBox
{
    protected TalkSide _left = null!;
    protected TalkSide _right = null!;

    public override void Close()
    {
        HideButtons();
        _left.SetShown(false);
        _right.SetShown(false);
        base.Close();
    }

    protected override bool ShowSpeakers()
    {
        _left.Show(_info.Left);
        _right.Show(_info.Right);
        return true;
    }
}
