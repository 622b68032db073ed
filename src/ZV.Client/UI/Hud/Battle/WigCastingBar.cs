/*
 * Shows one titled bar in one of two ways, told apart by _barType: a timed cast that update
 * advances by itself, or a current and a maximum value that callers pass to SetSliderBar. Both
 * forms of Enable start through Begin, and Disable resets the state and hides the bar. A timed
 * cast replaces a value bar, but a value bar does not replace a bar already running.
 */
namespace ZV.UI;

/// <summary>A titled bar that fills by itself during a cast, or shows a value that it is given.</summary>
public sealed class WigCastingBar() : Widget(UpdateType.Update | UpdateType.WithAlwaysUpdate)
{
    /// <summary>
    /// Share of the remaining distance covered per update, whatever the frame time: from 0 towards
    /// 0.8 the bar goes to 0.1, then to 0.1875.
    /// </summary>
    private const float GlideShare = 0.125f;
    /// <summary>
    /// Gliding by a share only creeps closer, so below this distance the bar jumps to its target.
    /// </summary>
    private const float SnapDistance = 0.001f;
    private const float Shade = 0.85f;

    private ProgressBar _sliderBar = null!;
    private Label _titleLabel = null!;
    private Sprite _forground = null!;
    private BarType _barType;
    private float _castingTime;
    private float _casting_elapsed_time;
    /// <summary>
    /// No ordinary ratio equals -1, so the first value after a reset is drawn even if it is 0.
    /// </summary>
    private float _oldSliderValue = -1;
    private bool _disableWhenFinish;
    private string _title = "";
    private bool _barAnimation;

    public enum BarType
    {
        None,
        CastingTime,
        ByTwoValue,
    }

    /// <summary>Whether a timed cast is running.</summary>
    public bool IsCasting => _barType == BarType.CastingTime;

    public bool IsEnabled() => _barType != BarType.None;

    public BarType GetBarType() => _barType;

    /// <summary>Starts a timed cast, unless one is running.</summary>
    /// <param name="callback">Runs at once.</param>
    public void Enable(
        string title,
        string gaugeName,
        float castingTime,
        bool disableWhenFinish = true,
        float castingSkipTime = 0,
        Action? callback = null
    )
    {
        // Zero starts nothing and skips the callback too, whereas a call during a running cast
        // still runs it.
        if (castingTime == 0)
            return;
        if (_barType != BarType.CastingTime)
        {
            // Disable zeroes the time and the finish flag, so it has to run before they are set.
            Disable();
            (_castingTime, _disableWhenFinish) = (castingTime, disableWhenFinish);
            // With 4 seconds and 1 skipped, an update of 0.5 shows 37%. A negative time gives a
            // cast that update does not advance and that stays until Disable.
            _casting_elapsed_time = castingTime > 0 ? castingSkipTime : 0;
            Begin(BarType.CastingTime, title, gaugeName);
        }
        callback?.Invoke();
    }

    public void Enable(string title, string gaugeName)
    {
        if (!IsEnabled())
            Begin(BarType.ByTwoValue, title, gaugeName);
    }

    public void Disable()
    {
        if (!IsEnabled())
            return;

        (_barType, _oldSliderValue) = (BarType.None, -1);
        _sliderBar.Value = _castingTime = _casting_elapsed_time = 0;
        _disableWhenFinish = _barAnimation = false;
        this.SetShown(false);
    }

    public void SetSliderBar(float current, float max, bool animation = false)
    {
        // Stays on until Disable, and is set before the early return so that a repeated value can
        // still start the glide.
        _barAnimation |= animation;
        var value = max > 0 ? current / max : 0;
        if (value == _oldSliderValue)
            return;

        _oldSliderValue = value;
        if (!animation)
            _sliderBar.Value = value;
        if (IsEnabled())
            _titleLabel.Text =
                _barType == BarType.ByTwoValue
                    ? $"{_title} {(int)current}/{(int)max}"
                    : $"{_title} {(int)(value * 100)}%";
    }

    public override void update(float elapsed_time)
    {
        if (_barType == BarType.CastingTime && _castingTime > 0)
        {
            // The cap makes the equality test below exact. Without _disableWhenFinish the bar
            // rests at 100%, and IsCasting stays true until Disable.
            _casting_elapsed_time = Math.Min(_casting_elapsed_time + elapsed_time, _castingTime);
            if (_disableWhenFinish && _casting_elapsed_time == _castingTime)
                Disable();
            else
                SetSliderBar(_casting_elapsed_time, _castingTime);
        }
        else if (_barType != BarType.CastingTime && _barAnimation)
        {
            var value = float.Lerp(_sliderBar.Value, _oldSliderValue, GlideShare);
            _sliderBar.Value = Math.Abs(_oldSliderValue - value) < SnapDistance ? _oldSliderValue : value;
        }
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _forground.Color *= new Color(Shade, Shade, Shade);
        this.SetShown(false);
    }

    private void Begin(BarType type, string title, string gaugeName)
    {
        (_barType, _forground.SpriteName) = (type, gaugeName);
        _titleLabel.Text = _title = title;
        this.SetShown(true);
    }
}
