namespace ZV;

/// <summary>A routine of the caller, which counts its progress in units.</summary>
internal sealed class LoadingItem_Method(int percentage, Action routineAction) : LoadingItem(percentage)
{
    private int _destUpdateCount = int.MaxValue;
    private int _currentUpdateCount;
    private bool _methodUpdateComplete;

    protected override bool IsComplete => _methodUpdateComplete;

    public override float GetProgress() =>
        _methodUpdateComplete || _currentUpdateCount >= _destUpdateCount
            ? 1
            : (float)_currentUpdateCount / _destUpdateCount;

    public void SetUpdateCount(int updateCount) => (_destUpdateCount, _currentUpdateCount) = (updateCount, 0);

    public void Complete() => _methodUpdateComplete = true;

    protected override void Start() => routineAction();

    protected override void Report(int index, float progress, bool loadComplete) => _currentUpdateCount++;
}
