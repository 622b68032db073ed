/*
 * Counts a number up over time and writes it to the label beside it in one of several formats.
 * SetData gives the target and the time, Increase starts the count, and update adds a share each
 * frame until SetComplete puts the exact target on the label. Init returns to a stopped 0, and
 * Stop halts the count where it is. GetDivide is a separate helper, which the progress bar runner
 * uses for its speed.
 */
namespace ZV.UI;

/// <summary>A label whose number counts up to a target.</summary>
public sealed class AutoIncreaseNumber() : ManagedBehaviour(UpdateType.Update)
{
    public TYPE _numberType = TYPE.INT_NUMBER;

    private Label? _labelNumber = null;
    private float _doneTime = 1;
    private string _format = "";

    // Doubles, as a float cannot hold a sum of gold exactly.
    private double _targetNum;
    private double _currentNum;
    private double _increasePerDeltaTime;

    public enum TYPE
    {
        NONE,
        INT_NUMBER,
        DUNGEON_TIME,
        CUSTOM,
        FLOAT_PERCENT_NUMBER,
    }

    public enum STATE
    {
        STOP,
        INCREASE,
        END,
    }

    public STATE _numberState { get; private set; }

    private Label? NumberLabel => _labelNumber ??= GetComponent<Label>();

    /// <summary>
    /// Never yields infinity or NaN: 0 over 0 is 0, 5 over 0 is float.MaxValue, 6 over 3 is 2.
    /// </summary>
    public static float GetDivide(float topNumber, float downNumber) =>
        topNumber == 0 ? 0
        : downNumber == 0 ? float.MaxValue
        : topNumber / downNumber;

    public void Init()
    {
        (_numberState, _currentNum) = (STATE.STOP, 0);
        NumberLabel?.Text = "0";
    }

    public void SetData(double targetNum, float doneSecond)
    {
        // The target has to be set before the speed, which is worked out from it. The current
        // number and the state stay, so a count goes on from where it stands.
        _targetNum = targetNum;
        SetSpeed(doneSecond);
    }

    /// <summary>
    /// The speed is for the way from 0: a target of 300 in 2 seconds gives 150 a second, even if
    /// the count already stands at 100. A time of 0 gives a step so large that the next update
    /// normally completes.
    /// </summary>
    public void SetSpeed(float doneSecond) =>
        _increasePerDeltaTime = doneSecond == 0 ? float.MaxValue : _targetNum / doneSecond;

    public void SetCustomFormat(string format) => (_numberType, _format) = (TYPE.CUSTOM, format);

    public void Increase() => _numberState = STATE.INCREASE;

    public void Stop() => _numberState = STATE.STOP;

    public float GetPlayTime() => _doneTime;

    public void SetComplete()
    {
        (_currentNum, _numberState) = (_targetNum, STATE.END);
        SetDataAtLabel();
    }

    public void SetDataAtLabel()
    {
        if (_numberType == TYPE.NONE)
            return;

        var culture = Utility.GetCultureInfo();
        // The casts to long cut off the fraction, so 99.9 on the way to 100 still reads 99.
        NumberLabel?.Text = _numberType switch
        {
            TYPE.DUNGEON_TIME => Utility.GetRemainTime(_currentNum),
            TYPE.CUSTOM => string.Format(culture, _format, (long)_currentNum),
            TYPE.FLOAT_PERCENT_NUMBER => Formats.Percent(_currentNum),
            _ => Formats.Grouped((long)_currentNum),
        };
    }

    public override void update(float elapsed_time)
    {
        if (_numberState != STATE.INCREASE)
            return;

        _currentNum += _increasePerDeltaTime * elapsed_time;
        // A step may overshoot, so SetComplete sets the target itself. A target at or below the
        // current number completes on the first update.
        if (_currentNum >= _targetNum)
            SetComplete();
        else
            SetDataAtLabel();
    }

    // A number on a page that shows later may have been started already.
    protected override void OnCreate()
    {
        if (_numberState == STATE.STOP)
            Init();
    }
}
