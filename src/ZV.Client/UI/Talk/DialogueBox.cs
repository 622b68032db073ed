/*
 * Runs the shared course of a full-screen dialogue: Open prepares the box, Begin shows the
 * speakers and starts the timers, and Close ends it behind a cover. Only the first line of a talk
 * waits for the opening fade; later lines begin at once. Subclasses supply the fade times and
 * ShowSpeakers, and may change how the chain ends or how a failed skip is handled.
 */
namespace ZV.UI;

/// <summary>A dialogue that takes the whole screen: it begins and ends behind a fade, and can be skipped.</summary>
public abstract class DialogueBox : TimedTalkBox, IEscapeKeyListener
{
    private const int MaxLinks = 100;

    protected SceneObject btnSkipTalk = null!;

    private EscapeListenerInfo? _escapeInfo;

    protected abstract float OpeningFade { get; }
    protected abstract float ClosingFade { get; }
    protected virtual bool TakesBackKey => true;

    public override void Open(TalkInfo info)
    {
        base.Open(info);
        // The listener is registered once and kept while further lines open in the same box, until
        // closing or destruction releases it.
        if (TakesBackKey)
            _escapeInfo ??= BackKey.Listen(this);

        if (info.IsStartTalk)
        {
            SetAlpha(0);
            BehindFade(OpeningFade, Begin);
        }
        else
        {
            Begin();
        }
        // Begin may already have closed the box because ShowSpeakers failed, and then no shield
        // must be requested for it.
        if (IsBoxOpened)
            Manager.Instance.OnShieldHelperAppear(this as IBackShieldHelper);
    }

    public override void Close()
    {
        // The box stays open until the cover is up, so the timer is cleared now to keep it from
        // moving the talk on meanwhile.
        _autoNextTalkTimer = 0;
        BehindFade(ClosingFade, CloseImmediately);
    }

    public override void CloseImmediately()
    {
        Ui?.OnShieldHelperDisappear(this as IBackShieldHelper);
        BackKey.Release(ref _escapeInfo);
        base.CloseImmediately();
    }

    /// <summary>Goes past the lines that follow in this kind of box.</summary>
    public void _SkipTalk()
    {
        // Jumps to the last line of this box type and advances from there, so a following box of
        // another type still gets its turn.
        if (_GetLastTalk_InSameType() is not 0 and var last)
        {
            GoTo(last);
            _NextTalk(true);
        }
        else
        {
            SkipFailed();
        }
        btnSkipTalk.SetActive(false);
    }

    public virtual void OnTouchEscapeKey()
    {
        if (btnNextTalk.ActiveSelf)
            _NextTalk(false);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        btnSkipTalk.OnTap(_SkipTalk);
        btnSkipTalk.Part<Sprite>("SkipMark").ShowLocalized(_ID_ResourceLocalization.RL_Skip);
    }

    protected override void OnDestroy() => BackKey.Release(ref _escapeInfo);

    /// <summary>Shows who speaks; false when the talk cannot go on.</summary>
    protected abstract bool ShowSpeakers();

    protected virtual void SkipFailed() => EndChain();

    protected void HideButtons()
    {
        btnNextTalk.SetActive(false);
        btnSkipTalk.SetActive(false);
    }

    private void Begin()
    {
        SetAlpha(1);
        if (!ShowSpeakers())
        {
            CloseImmediately();
            return;
        }

        StartTimers();
        subContainer.SetActive(true);
        btnNextTalk.SetActive(true);
        // Skipping is offered only if at least one more line follows in this kind of box.
        btnSkipTalk.SetActive(!_info.IsLastTalk && !_info.NextBoxTypeIsNotSame);
        ReportOpened();
    }

    /// <summary>
    /// The cover is lifted even if the box has gone in the meantime, or the screen would stay
    /// covered. The step itself runs only on a box that still exists and is open.
    /// </summary>
    private void BehindFade(float seconds, Action step) =>
        Manager.Instance.ShowFadingCover(
            false,
            seconds,
            () =>
            {
                Manager.Instance.HideFadingCover(seconds);
                if (!IsDestroyed && IsBoxOpened)
                    step();
            }
        );

    /// <summary>
    /// Follows NextTalkID while the box type stays the same. If 10 leads to 11 and 11 to 12, and 12
    /// is of another type, the answer is 11. Without a next line it is the current one, and 0 means
    /// the chain could not be followed.
    /// </summary>
    private _ID_Talk _GetLastTalk_InSameType()
    {
        var (last, next) = (_info.TalkID, _info.NextTalkID);
        for (var links = 0; next != 0; links++)
        {
            if (Design.GetData_Talk(next) is not { } row)
            {
                Logger.error(
                    "마지막 TalkID를 구하려는데 TalkID {0}에 연결된것 중 TalkID {1}의 데이터를 vur에서 가져오는데 실패했다. ",
                    _info.TalkID,
                    next
                );
                return 0;
            }
            if (row.TalkBoxType != (int)_info.BoxType)
                break;
            // Stops a chain that loops back on itself. A hundred following lines of the same type
            // are accepted; the next one gives up.
            if (links == MaxLinks)
            {
                Logger.error(
                    "마지막 TalkID를 구하려는데 TalkID {0}에 연결된 토크가 100개 보다 많다!! Talk테이블의 연결정보를 확인해라",
                    _info.TalkID
                );
                return 0;
            }
            (last, next) = (next, (_ID_Talk)row.NextTalkID);
        }
        return last;
    }
}
