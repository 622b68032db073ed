namespace ZV;

/// <summary>A run of items that fills one stretch of the progress bar.</summary>
internal sealed class LoadingStep
{
    private readonly Queue<LoadingItem> _loadingItemList = new();
    private LoadingItem? _currentLoadingItem;
    private Action? _completeCallback;
    private bool _isFinished;
    private float _totalProgress;
    private float _preItemPercentage;
    private float _curItemPercentage;

    public int StartLimitPercent { get; private set; }

    public int FinishLimitPercent { get; private set; }

    public bool IsFinished() => _isFinished;

    public bool IsLastStep() => FinishLimitPercent == Loading.Loading_Limit;

    public float GetLoadingProgress() => _totalProgress;

    public void AddMethodItem(int percent, Action routineAction) =>
        _loadingItemList.Enqueue(new LoadingItem_Method(percent, routineAction));

    public void AddSceneItem(int percent, string sceneName) =>
        _loadingItemList.Enqueue(new LoadingItem_Scene(percent, sceneName));

    public void AddResourcesItem(int percent, Action resourceAction) =>
        _loadingItemList.Enqueue(new LoadingItem_Resources(percent, resourceAction));

    public void SetStepPercent(int startPercent, int finishPercent, Action? completeCallback)
    {
        (StartLimitPercent, FinishLimitPercent, _completeCallback) = (startPercent, finishPercent, completeCallback);
        NormalizeWeights();
    }

    public void nextItemCheckAndExecute()
    {
        if (_currentLoadingItem is { } item)
        {
            item.NextCheckAndExecute();
            if (item.IsFinished())
                _currentLoadingItem = null;
        }
        else if (_loadingItemList.TryDequeue(out _currentLoadingItem))
        {
            _totalProgress = _preItemPercentage = _curItemPercentage;
            _curItemPercentage += _currentLoadingItem.Percentage * Constants.DIVIDE_VALUE_HUNDRED;
        }
        else
        {
            (_isFinished, _totalProgress) = (true, 1);
        }
    }

    public void ResourceLoad(string path, string assetName, Action<EngineObject?>? completeCallback) =>
        (_currentLoadingItem as LoadingItem_Resources)?.Add(path, assetName, completeCallback);

    public void SetMethodUpdateCount(int updateCount) =>
        (_currentLoadingItem as LoadingItem_Method)?.SetUpdateCount(updateCount);

    public void MethodUpdateComplete() => (_currentLoadingItem as LoadingItem_Method)?.Complete();

    public void UpdateProgress(int index, float progress, bool loadComplete)
    {
        if (_currentLoadingItem is not { } item)
            return;

        item.UpdateProgress(index, progress, loadComplete);
        _totalProgress = float.Lerp(_preItemPercentage, _curItemPercentage, item.GetProgress());
    }

    public void StepComplete() => _completeCallback?.Invoke();

    public void Cancel()
    {
        _currentLoadingItem?.Cancel();
        _loadingItemList.Clear();
    }

    // Scales the weights to a sum of 100; the last item takes what rounding leaves.
    private void NormalizeWeights()
    {
        var sum = _loadingItemList.Sum(item => item.Percentage);
        var scale = sum == 0 ? 0 : (float)Loading.Loading_Limit / sum;
        var left = Loading.Loading_Limit;
        foreach (var (index, item) in _loadingItemList.Index())
        {
            var share = (int)(scale * item.Percentage);
            item.Normalize(index == _loadingItemList.Count - 1 ? Math.Max(left, share) : share);
            left -= share;
        }
    }
}
