/*
 * Moves a value from a start towards a target and shows it as a share of a bound, the amount that
 * fills the bar. Owners call SetValues, set their callbacks and call Run; update then advances the
 * value until it meets the bound or the target. At the bound it stops and calls the done callback,
 * which may set new values and run again for the next level. A marker sprite shows the starting
 * share until the bar fills.
 */
namespace ZV.UI;

/// <summary>
/// Fills a bar towards a target, and stops at the bar's end so that its owner can begin the next level.
/// </summary>
public sealed class UIProgressBarRunner() : ManagedBehaviour(UpdateType.Update)
{
    private const float DefaultFillSeconds = 2;

    // A scale of nothing would make the marker's matrix singular.
    private const float ThinnestMarker = 0.001f;

    // Marks how full the bar was to begin with.
    private Sprite? _spriteCurrentProgBar = null;
    private ProgressBar? _progressBar = null;

    private float _startValue;
    private float _currentValue;
    private float _deltaValue;
    private float _targetValue;
    private float _boundValue;
    private bool _isReachedMaxValue;
    private bool _running;
    private Action? _actionProgessDone;
    private Action? _actionFXProgressDone;
    private Action? _actionProgressSatisfyTargetPoint;

    public int _levelUpCount { get; private set; }
    public int _reachedMaxvalueSettingNum { get; private set; }

    private ProgressBar? Bar => _progressBar ??= GetComponent<ProgressBar>();

    /// <summary>
    /// Has to come before SetValues and SetDoneCallback, as it clears both. It also releases a bar
    /// held full by SetLastLevelState, but keeps the other two callbacks.
    /// </summary>
    public void Init()
    {
        _startValue =
            _currentValue =
            _deltaValue =
            _targetValue =
            _boundValue =
            _levelUpCount =
            _reachedMaxvalueSettingNum =
                0;
        (_isReachedMaxValue, _running, _actionProgessDone) = (false, false, null);
        Bar?.Value = 0;
        ScaleMarker(0);
    }

    public void SetValues(float startValue, float targetValue, float boundValue)
    {
        (_startValue, _currentValue, _targetValue, _boundValue) = (startValue, startValue, targetValue, boundValue);
        // Needs the bound set above. A bound of 100 gives 50 a second, so going from 20 to 70
        // takes 1 second; without useBound, 2 seconds would be spent on those 50 alone.
        SetSpeed(DefaultFillSeconds, useBound: true);
        ShowMarker();
    }

    /// <param name="useBound">The time is for a whole bar, not for the way to the target.</param>
    public void SetSpeed(float increaseSecond, bool useBound) =>
        _deltaValue = AutoIncreaseNumber.GetDivide(useBound ? _boundValue : _targetValue - _startValue, increaseSecond);

    public void Run() => _running = true;

    public void Stop() => _running = false;

    public void SetComplete()
    {
        // Only moves the value; the next update still applies the bound and runs the callbacks. A
        // bar that is not running is left alone.
        if (_running)
            _currentValue = Math.Max(_currentValue, _targetValue);
    }

    /// <summary>At the highest level the bar stays full.</summary>
    public void SetLastLevelState()
    {
        // The marker was hidden when the bar filled, and is brought back after a single level-up.
        if (_levelUpCount == 1)
            _spriteCurrentProgBar?.Enabled = true;
        Bar?.Value = 1;
        _isReachedMaxValue = true;
    }

    public float GetTargetNumber() => _targetValue;

    public Sprite? GetSpriteCurrentProgBar() => _spriteCurrentProgBar;

    /// <summary>Called whenever the bar is full.</summary>
    public void SetDoneCallback(Action? callback) => _actionProgessDone = callback;

    /// <summary>Called the first time that the bar is full.</summary>
    public void SetFXDoneCallback(Action? callback) => _actionFXProgressDone = callback;

    public void SetSatisfyTargetPointCallback(Action? callback) => _actionProgressSatisfyTargetPoint = callback;

    public void SetWhenReachedMaxValuNum(int number) => _reachedMaxvalueSettingNum = number;

    public override void update(float elapsed_time)
    {
        if (!_running)
            return;

        // With a start of 80, a target of 130 and a bound of 100, the value stops at 100, and the
        // 30 left over are for the owner to carry into the next level.
        _currentValue = Math.Min(_currentValue + _deltaValue * elapsed_time, _targetValue);
        if (_currentValue >= _boundValue)
        {
            (_currentValue, _running) = (_boundValue, false);
            _levelUpCount++;
            _spriteCurrentProgBar?.Enabled = false;
            // The run is already stopped here, so the callback can call SetValues and Run, and
            // those settings hold for the rest of this update.
            _actionProgessDone?.Invoke();
            OneShot.Run(ref _actionFXProgressDone);
            _actionProgressSatisfyTargetPoint?.Invoke();
        }

        // Compares the values as the callback left them. After a restart from 0 towards 30 the run
        // goes on; after one from 0 towards 0 it ends here and the done callback is dropped.
        if (_currentValue >= _targetValue)
        {
            _actionProgressSatisfyTargetPoint?.Invoke();
            (_actionProgessDone, _running) = (null, false);
        }

        if (!_isReachedMaxValue)
            Bar?.Value = ShareOf(_currentValue);
    }

    protected override void OnStart()
    {
        base.OnStart();
        _levelUpCount = 0;
        // Values may have been set before the start, so the bar is drawn from them rather than
        // emptied.
        Bar?.Value = _isReachedMaxValue ? 1 : ShareOf(_startValue);
        ShowMarker();
    }

    /// <summary>
    /// A bound of 0 or less gives an empty bar instead of a division by zero.
    /// </summary>
    private float ShareOf(float value) => _boundValue > 0 ? Maths.Clamp01(value / _boundValue) : 0;

    private void ShowMarker()
    {
        ScaleMarker(ShareOf(_startValue));
        _spriteCurrentProgBar?.Enabled = true;
    }

    private void ScaleMarker(float share) =>
        _spriteCurrentProgBar?.Transform.LocalScale = new(Math.Max(share, ThinnestMarker), 1, 1);
}
