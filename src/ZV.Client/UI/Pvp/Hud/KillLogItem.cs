/*
 * Takes one reusable line of the kill feed through None, Show and Hiding. Show starts the tweens
 * and the lifetime, which update counts down. Running out does not hide the line: its user has to
 * ask IsTimeOver and call Hide. After the fade, or at once, Vanish resets the line and reports its
 * Handle.
 */
namespace ZV.UI;

/// <summary>One line of the kill feed, which slides in, stays and fades.</summary>
public sealed class KillLogItem() : ManagedBehaviour(UpdateType.Update | UpdateType.WithAlwaysUpdate)
{
    private AlphaTween _tweenAlpha = null!;
    private PositionTween _tweenPos = null!;
    private Sprite _killMarkIcon = null!;
    private Picture _killerIcon = null!;
    private Picture _deadIcon = null!;
    private Label _killerName = null!;
    private Label _deadName = null!;
    private State _state;
    private float _hideTimer;

    /// <summary>
    /// Static, so one callback serves all lines and the handle tells them apart.
    /// </summary>
    public static Action<int>? HideCompleteCallback { get; set; }

    public enum State
    {
        None,
        Show,
        Hiding,
    }

    public int Handle { get; private set; } = -1;

    public void Init(int handle) => Handle = handle;

    public bool IsTimeOver() => _hideTimer <= 0;

    public void Skip() => _hideTimer = 0;

    /// <summary>
    /// Finished is removed too, or the next appearance would end in Vanish.
    /// </summary>
    public void Clear()
    {
        (_state, _hideTimer, _tweenAlpha.Finished) = (State.None, 0, null);
        this.SetShown(false);
    }

    public void Show(WigKillLog.LogData kill)
    {
        // A line that is still shown or fading ignores a new kill.
        if (_state != State.None)
            return;

        (_state, _hideTimer) = (State.Show, Config.KillLog_Lifetime);
        this.SetShown(true);
        _killMarkIcon.SpriteName = kill.KillMark_Icon_Name;
        _killerIcon.ShowIcon(kill.Left_Icon_Name);
        _deadIcon.ShowIcon(kill.Right_Icon_Name);
        (_killerName.Text, _deadName.Text) = (kill.Left_Hero_Name, kill.Right_Hero_Name);
        _tweenPos.Duration = _tweenAlpha.Duration = Config.KillLog_AppearDuration;
        _tweenPos.Restart();
        _tweenAlpha.Restart();
    }

    /// <returns>Whether the line has begun to go.</returns>
    public bool Hide(bool immediatly)
    {
        // Refuses a second call during the fade, so one hiding is reported once.
        if (_state != State.Show)
            return false;

        _state = State.Hiding;
        if (immediatly)
        {
            Vanish();
            return true;
        }
        (_tweenAlpha.Duration, _tweenAlpha.Finished) = (Config.KillLog_DisappearDuration, Vanish);
        _tweenAlpha.PlayReverse();
        return true;
    }

    public override void update(float elapsed_time) => _hideTimer = Math.Max(0, _hideTimer - elapsed_time);

    private void Vanish()
    {
        // Reset before the callback, so that the callback can show the line again.
        Clear();
        HideCompleteCallback?.Invoke(Handle);
    }
}
