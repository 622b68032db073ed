namespace ZV;

/// <summary>A batch of assets that load side by side.</summary>
internal sealed class LoadingItem_Resources(int percentage, Action resourceAction) : LoadingItem(percentage)
{
    private readonly List<ResourceData> _reservedDataList = [];

    protected override bool IsComplete => _reservedDataList.TrueForAll(data => data.LoadComplete);

    public override float GetProgress() =>
        _reservedDataList.Count == 0 ? 0 : _reservedDataList.Average(data => data.Progress);

    public void Add(string path, string assetName, Action<EngineObject?>? completeCallback) =>
        _reservedDataList.Add(new ResourceData(path, assetName, completeCallback));

    protected override void Start()
    {
        resourceAction();
        for (var i = 0; i < _reservedDataList.Count && !IsCanceled; i++)
        {
            var data = _reservedDataList[i];
            ResourceManager.Instance.LoadAsync(data.Path, data.Name, data.CompleteCallback, true, i);
        }
    }

    protected override void Report(int index, float progress, bool loadComplete)
    {
        if (progress > 0 && _reservedDataList.ElementAtOrDefault(index) is { } data)
            (data.Progress, data.LoadComplete) = (progress, loadComplete);
    }

    private sealed record ResourceData(string Path, string Name, Action<EngineObject?>? CompleteCallback)
    {
        public float Progress { get; set; }

        public bool LoadComplete { get; set; }
    }
}
