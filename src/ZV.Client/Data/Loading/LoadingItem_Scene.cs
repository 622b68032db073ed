namespace ZV;

/// <summary>The load of a scene.</summary>
internal sealed class LoadingItem_Scene(int percentage, string sceneName) : LoadingItem(percentage)
{
    private float _progress;
    private bool _loadComplete;

    protected override bool IsComplete => _loadComplete;

    public override float GetProgress() => _loadComplete ? 1 : _progress;

    protected override void Start() => ResourceManager.Instance.LoadLevelAsync(sceneName, 0);

    protected override void Report(int index, float progress, bool loadComplete)
    {
        _progress = Math.Max(_progress, progress);
        _loadComplete |= loadComplete;
    }
}
