/*
 * Keeps two countdowns and a score and shows them on labels. A setter replaces a countdown and
 * draws it at once; update then ticks both and redraws a label when its countdown reports a
 * change. Taps on the score box go out as a request, and taps on the expand button fold the extra
 * contents in and out.
 */
namespace ZV.UI;

/// <summary>The outlaw field's time left, its day and night, and the player's score. The mode ticks it.</summary>
public sealed class WigOutLawField : Widget
{
    private const float ScoreChangeSeconds = 1;

    private SceneObject _contentsContainer = null!;
    private SceneObject _expandContentsContainer = null!;
    private SceneObject _expandButton = null!;
    private SceneObject _scoreContentsBox = null!;
    private Label _remainTimer = null!;
    private Label _sharpTimer = null!;
    private Label _scoreText = null!;
    private Label _scoreChangedPoint = null!;
    private SceneObject _sunIcon = null!;
    private SceneObject _nightIcon = null!;
    private SecondsCountdown _RemainTime_sec;
    private SecondsCountdown _sharpTime_sec;
    private int _score;

    public void _Enable(bool enable) => _contentsContainer.SetActive(enable);

    public void _SetRemainTimer(double sec)
    {
        _RemainTime_sec = new(sec);
        ShowTime(_remainTimer, _RemainTime_sec);
    }

    public void _SetSharpTimer(double sec, bool isDay)
    {
        _sharpTime_sec = new(sec);
        ShowTime(_sharpTimer, _sharpTime_sec);
        _sunIcon.ShowInsteadOf(_nightIcon, isDay);
    }

    public void _SetScore(int score)
    {
        _score = score;
        _scoreText.Text = $"{score}";
    }

    /// <summary>
    /// Gives back the number last set, so callers need not parse the label.
    /// </summary>
    public int _GetScore() => _score;

    public double _GetResidualRemainTime() => _RemainTime_sec.Left;

    public double _GetSharpRemainTime() => _sharpTime_sec.Left;

    public void _SetScoreChangedPoint(string text, Color color)
    {
        (_scoreChangedPoint.Text, _scoreChangedPoint.Color) = (text, color);
        // Empties the text after one second and leaves the label itself enabled, so the next
        // change has to set just text and colour.
        CallLater(ScoreChangeSeconds, () => _scoreChangedPoint.Text = "");
    }

    public override void update(float elapsed_time)
    {
        // Neither countdown moves while the contents are hidden, so the residual times stay as
        // they were at that moment.
        if (!_contentsContainer.ActiveSelf)
            return;

        CountDown(ref _RemainTime_sec, _remainTimer, elapsed_time);
        CountDown(ref _sharpTime_sec, _sharpTimer, elapsed_time);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _expandButton.OnTap(() => _expandContentsContainer.SetActive(!_expandContentsContainer.ActiveSelf));
        _scoreContentsBox.OnTap(_OnTouchScoreContentsBox);
    }

    private static void ShowTime(Label label, SecondsCountdown time) =>
        label.Text = Utility.GetRemainTime_Correction(time.Left);

    /// <summary>
    /// Takes the countdown by ref so that the tick lands in the field itself and not in a copy.
    /// </summary>
    private static void CountDown(ref SecondsCountdown time, Label label, float elapsed)
    {
        if (time.Tick(elapsed))
            ShowTime(label, time);
    }

    /// <summary>
    /// Shows nothing itself: ShowLimits is passed along with the request to deal with the answer.
    /// </summary>
    private static void _OnTouchScoreContentsBox() =>
        Logic.OutLawField.Req_OutlawField_Latest_Exchange_Point_Info(Logic.OutLawField.ShowLimits);
}
