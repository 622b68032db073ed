/*
 * Turns a held press into repeated callbacks that come closer together the longer it lasts.
 * OnPress starts and ends a hold and resets the pace, update counts the time while the button is
 * both enabled and pressed, and Enable opens or shuts the whole thing. The callbacks come from
 * SetCallback, and a missing one is skipped.
 */
namespace ZV.UI;

/// <summary>A button that pours something in, faster and faster while it is held.</summary>
public sealed class IntervalButton() : ManagedBehaviour(UpdateType.Update)
{
    public Color DisableColor = Color.Gray;

    private Action? _pressCallback;
    private Action? _intervalCallback;
    private Action? _releaseCallback;
    private Ticker _total_elapsed_time;
    private Ticker _elapsed_time;
    private float _intervalTime;
    private bool _isPress;
    private bool _enable;

    private Graying Colors => field ??= new(SceneObject, includeInactive: false);

    public void SetCallback(Action? press, Action? interval, Action? release) =>
        (_pressCallback, _intervalCallback, _releaseCallback) = (press, interval, release);

    /// <summary>
    /// Disabling in the middle of a hold ends it through OnPress, so the release callback still
    /// runs.
    /// </summary>
    public void Enable(bool enable)
    {
        _enable = enable;
        // The plate and the caption look as on any other button; DisableColor shows on what else hangs here.
        _enableColor(enable);
        Utility.SetColorAtButtonSpriteAndLabel(SceneObject, enable, true, ButtonFace.Plain, ButtonFace.Grayed);
        if (!enable)
            OnPress(false);
    }

    public void _enableColor(bool enableColor = true) => Colors.Apply(enableColor ? null : DisableColor, []);

    public void OnPress(bool press)
    {
        if (press && !_enable)
        {
            Prompts.Tell(T_REFUSED_NOTHING_TO_POUR);
            return;
        }

        // A repeated press or release stops here, so the callbacks alternate, and a second release
        // after Enable(false) does nothing.
        if (press == _isPress)
            return;

        (_isPress, _elapsed_time, _intervalTime) = (press, default, Config.WingEther_Enchant_InitTime_Sec);
        (press ? _pressCallback : _releaseCallback)?.Invoke();
    }

    public override void update(float elapsed_time)
    {
        if (!_enable || !_isPress)
            return;

        if (_elapsed_time.Ticks(elapsed_time, _intervalTime))
            _intervalCallback?.Invoke();
        if (!_total_elapsed_time.Ticks(elapsed_time, Config.WingEther_Enchant_IntervalTime_Sec))
            return;

        // With a ratio of 0.5 and a limit of 0.1, a wait of 0.3 would become 0.15, then stay at
        // 0.1.
        _intervalTime = Math.Max(
            _intervalTime * Config.WingEther_Enchant_DecreaseRatio,
            Config.WingEther_Enchant_LimitTime_Sec
        );
    }

    protected override void OnCreate()
    {
        this.GetOrAddComponent<PressOffset>();
        _enableColor();
    }
}
