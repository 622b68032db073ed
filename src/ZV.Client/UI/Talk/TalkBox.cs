namespace ZV.UI;

/// <summary>What all kinds of dialogue box share: the line shown, its voice, and the step to the next line.</summary>
public abstract class TalkBox : Behaviour
{
    /// <summary>Runs once, when the box has closed.</summary>
    public Action<TalkBox, TalkInfo>? ClosedCallback;

    protected SceneObject subContainer = null!;
    protected Label label_desc = null!;
    protected TalkInfo _info = new("", eTalkBoxType.Bubble, TalkInfo.NoUnit);

    /// <summary>Seconds until the box advances by itself; 0 for never.</summary>
    protected float _autoNextTalkTimer;

    public bool IsBoxOpened { get; private set; }

    public _ID_Talk GetTalkID() => _info.TalkID;

    public _ID_Talk GetNextTalkID() => _info.NextTalkID;

    public _ID_Talk GetPrevTalkID() => _info.PrevTalkID;

    public eTalkBoxType GetBoxType() => _info.BoxType;

    public int GetUnitHandle() => _info.UnitIDX;

    public SimpleQuestInfo? GetQuestInfo() => _info.SimpleInfo;

    public bool CheckNextBoxTypeIsNotSame() => _info.NextBoxTypeIsNotSame;

    public string GetCutSceneFileName() => _info.CutSceneFileName;

    public string GetCutSceneName() => _info.CutSceneName;

    public bool IsForceClosed() => _info.IsForceClosed;

    public void SetForceClosed() => _info.IsForceClosed = true;

    public void FinishedQuestTalk()
    {
        _info.IsFinishedQuestTalk = true;
        ReportOpened();
    }

    public virtual void Open(TalkInfo info)
    {
        (_info, IsBoxOpened, _autoNextTalkTimer) = (info, true, 0);
        (info.IsOpening, info.IsFinishedQuestTalk) = (true, false);
        var (text, sound) = info.PickLine();
        if (!info.IsMute && sound != "")
            TalkBoxManager.Instance.PlaySound(sound + Options.GetSoundCode(Options.SoundCodeType.TalkBox));
        label_desc.Text = text;
    }

    public virtual void lateUpdate(float elapsed_time) { }

    /// <summary>Closes with the kind's animation, if it has one.</summary>
    public virtual void Close() => CloseImmediately();

    /// <summary>Overrides call this last, as the callback may open the box again.</summary>
    public virtual void CloseImmediately()
    {
        _info.IsFinishedQuestTalk = _info.IsOpening = IsBoxOpened = false;
        _autoNextTalkTimer = 0;
        this.SetShown(false);
        OneShot.Run(ref ClosedCallback, this, _info);
    }

    public virtual void _NextTalk(bool force)
    {
        var talk = _info;
        Close();
        ShowAfter(talk, talk.NextTalkID);
    }

    protected static void ShowAfter(TalkInfo talk, _ID_Talk next) =>
        TalkBoxManager.Instance.Show(next, talk.UnitIDX, talk.SimpleInfo, talk.TalkID);

    protected void ReportOpened() => Logic.NPC.TalkBoxOpenedCallback(_info);

    protected void SetAlpha(float alpha) => GetComponent<Panel>()?.Alpha = alpha;

    protected void CountDown(float elapsed)
    {
        if (_autoNextTalkTimer <= 0 || (_autoNextTalkTimer -= elapsed) > 0)
            return;

        _autoNextTalkTimer = 0;
        _NextTalk(false);
    }
}
