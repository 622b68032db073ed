namespace ZV.UI;

/// <summary>The base of the loading screens: a percentage, a bar, and texts that appear as the work goes on.</summary>
public class LoadingScreenController : Behaviour
{
    private const float MinProgress = 0.01f;

    public Label progressLabel = null!;
    public ProgressBar? loadingBar;
    public Label loadingProgressInfo = null!;

    private readonly Queue<ProgressInfo> _progressInfos = new();
    private ProgressInfo? _reservedProgressInfo;
    private int _preProgressValue;

    public virtual void Show(LoadingScreenData? data)
    {
        Ui?.CloseViewMode();
        _refreshUI(0);
    }

    public virtual void Hide()
    {
        _progressInfos.Clear();
        _reservedProgressInfo = null;
    }

    public void AddProgressText(float percent, string text)
    {
        _progressInfos.Enqueue(new(percent, text));
        if (_progressInfos.Count == 1)
            _refreshUI(0);
    }

    /// <summary>Redraws only when the whole percent changes.</summary>
    public void Progress(float rateValue)
    {
        var percent = (int)(rateValue * 100);
        if (percent == _preProgressValue)
            return;

        _preProgressValue = percent;
        _refreshUI(rateValue);
    }

    private void _refreshUI(float progress)
    {
        var shown = Math.Max(progress, MinProgress);
        progressLabel.Text = $"{shown * 100:0}%";
        loadingBar?.Value = Maths.Clamp01(shown);
        if (_reservedProgressInfo is { } next)
        {
            if (shown * 100 < next.Percent)
                return;

            loadingProgressInfo.Text = next.Text;
        }

        if (_progressInfos.TryDequeue(out var queued))
            _reservedProgressInfo = queued;
    }

    /// <summary>A text, and the percentage from which it shows.</summary>
    public sealed record ProgressInfo(float Percent, string Text);
}
