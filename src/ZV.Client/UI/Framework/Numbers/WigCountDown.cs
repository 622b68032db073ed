/*
 * Shows a falling number, then a start image for half a second, with a sound for each. StartCount
 * sets the time and update draws a number whenever the whole second changes, up to the display
 * limit. At 0 it calls FinishAndGo and then the completion callback. The finished flag ties these
 * together: it stops update, and it decides whether the delayed hiding still applies.
 */
namespace ZV.UI;

/// <summary>The big "3, 2, 1, start" before a match. It counts on while it is hidden.</summary>
public sealed class WigCountDown() : Widget(UpdateType.Update | UpdateType.WithAlwaysUpdate)
{
    private const float StartShownSeconds = 0.5f;

    private Label _title = null!;
    private Sprite _startImg = null!;
    private Label _count = null!;
    private ClipPlayer _transformAni = null!;

    /// <summary>
    /// By default nothing is left, which counts as over, so update does nothing until StartCount is
    /// called.
    /// </summary>
    private SecondsCountdown _timeLeft;
    private int _displayLimitCount;
    private bool _finished;
    private Action? _completeCallback;

    /// <param name="fontSize">-1 keeps the size.</param>
    public void SetTitle(string title, int fontSize = -1)
    {
        _title.Text = title;
        if (fontSize != -1)
            _title.FontSize = fontSize;
        _title.SetShown(true);
    }

    /// <param name="displayLimitCount">The highest number that is shown.</param>
    public void StartCount(double totalTime, int displayLimitCount, Action? completeCallback = null)
    {
        // A total of 0 or less is over from the outset, so no number, start image or callback
        // follows.
        _timeLeft = new(totalTime);
        _displayLimitCount = displayLimitCount;
        _completeCallback = completeCallback;
        _finished = false;
    }

    /// <summary>Shows the start at once, without the callback.</summary>
    public void FinishAndGo()
    {
        if (_finished)
            return;

        _finished = true;
        _count.SetShown(false);
        _startImg.SetShown(true);
        SoundHelper.startSound(Constants.OCCUPY_AND_TEAMBATTLE_START_SOUND);
        CallLater(
            StartShownSeconds,
            () =>
            {
                // A new StartCount within the half second clears the flag, and its display must
                // not be hidden by the old count.
                if (_finished)
                    Hide();
            }
        );
    }

    public void Hide()
    {
        // Also ends a running count, whose callback then does not run.
        _finished = true;
        HideParts();
    }

    public override void update(float elapsed_time)
    {
        // Tick is reached only while time is left, and is true once per whole second. Seconds are
        // cut down, so with a total of 4 and a limit of 3, the first tick shows 3, and the start
        // comes when less than 1 second is left, about 3 seconds in.
        if (_finished || _timeLeft.IsOver || !_timeLeft.Tick(elapsed_time) || _timeLeft.Seconds > _displayLimitCount)
            return;

        if (_timeLeft.Seconds > 0)
        {
            _showCount(_timeLeft.Seconds);
            return;
        }

        // Goes first, because it sets the finished flag: a callback that starts another count
        // would otherwise have it marked finished at once.
        FinishAndGo();
        OneShot.Run(ref _completeCallback);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        HideParts();
    }

    private void HideParts()
    {
        _title.SetShown(false);
        _startImg.SetShown(false);
        _count.SetShown(false);
    }

    private void _showCount(int seconds)
    {
        // The start image may still be up from a count that ended less than half a second ago.
        _startImg.SetShown(false);
        _count.SetShown(true);
        _count.Text = $"{seconds}";
        _transformAni.Rewind();
        _transformAni.Play();
        SoundHelper.startSound(Constants.OCCUPY_AND_TEAMBATTLE_COUNTDOWN_SOUND);
    }
}
