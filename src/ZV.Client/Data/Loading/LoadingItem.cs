namespace ZV;

/// <summary>One piece of loading work, with its weight in its step.</summary>
internal abstract class LoadingItem(int percentage)
{
    private bool _started;

    public int Percentage { get; private set; } = percentage;

    protected bool IsCanceled { get; private set; }

    protected abstract bool IsComplete { get; }

    /// <summary>From 0 to 1.</summary>
    public abstract float GetProgress();

    public void Normalize(int loadingPercent) => Percentage = loadingPercent;

    public bool IsFinished() => _started && IsComplete;

    public void Cancel() => IsCanceled = true;

    public void NextCheckAndExecute()
    {
        if (_started || IsCanceled)
            return;

        _started = true;
        Start();
    }

    public void UpdateProgress(int index, float progress, bool loadComplete)
    {
        if (_started && !IsCanceled)
            Report(index, progress, loadComplete);
    }

    protected abstract void Start();

    protected abstract void Report(int index, float progress, bool loadComplete);
}
