namespace ZV.UI;

/// <summary>What the guide says during a tutorial. Its last line stays until the step is over.</summary>
public sealed class TalkBox_TutorialMiniPortrait : SmallTalkBox
{
    private bool _bAutoClose;

    public void SetAutoClose(bool bAutoProgress) => _bAutoClose = bAutoProgress;

    public override void Open(TalkInfo info)
    {
        base.Open(info);
        if (info.UnitIDX != TalkInfo.NoUnit)
            ReportOpened();
    }

    // It is only hidden: the end of a tutorial's line is nothing that the quest logic should act on.
    public override void CloseImmediately() => this.SetShown(false);

    protected override void EndChain()
    {
        if (_bAutoClose)
            Close();
    }
}
