namespace ZV;

/// <summary>
/// Loads one attachment of a unit, keeps it hidden until shown, and copes with being given up meanwhile.
/// </summary>
public sealed class AssetLoader(
    string templateName,
    string category,
    bool async,
    Action? load_done_callback,
    int elementID = Constants.INVALID_ID
)
{
    private SceneObject? _asset;
    private State _state;
    private Action? _load_done_callback = load_done_callback;
    private bool _deleteReservation;

    public enum State
    {
        None,
        Loading,
        Finished,
    }

    public string GetTemplateName => templateName;

    /// <summary>What the attachment is a copy of, once it is loaded.</summary>
    public Template? Template { get; private set; }

    private string Path => $"{category}/Prefabs/{templateName}";

    /// <summary>A tag of the owner's choosing.</summary>
    public int ElementID => elementID;

    public bool isLoading() => _state == State.Loading;

    public bool isLoadCompleted() => _state == State.Finished;

    public SceneObject? getAsset() => _asset.OrNull();

    public SkinnedMeshRenderer? getSkinnedMeshRenderer() => getAsset()?.GetComponentInChildren<SkinnedMeshRenderer>();

    public MeshRenderer? getMeshRenderer() => getAsset()?.GetComponentInChildren<MeshRenderer>();

    public void Show() => SetVisible(true);

    public void Hide() => SetVisible(false);

    public void StartLoading()
    {
        if (_state != State.None)
            return;

        _state = State.Loading;
        if (async)
            ResourceManager.Instance.LoadAsync(Path, _assetLoadCompleted);
        else
            _assetLoadCompleted(ResourceManager.Instance.Load(Path));
    }

    /// <summary>Runs the load-done callback, unless it has run.</summary>
    public void Callback() => OneShot.Run(ref _load_done_callback);

    /// <summary>Gives the model up; one that is still loading is destroyed when it arrives.</summary>
    public void Destroy()
    {
        _asset.Destroy();
        (_asset, Template) = (null, null);
        _deleteReservation = true;
    }

    private void _assetLoadCompleted(EngineObject? result)
    {
        _asset = result as SceneObject;
        if (_asset is null)
            Logger.error("AssetLoader::_assetLoadCompleted 에서 _asset == null. {0}-async:{1}", templateName, async);
        else
            Template = ResourceManager.Instance.LoadTemplate(Path);

        Hide();
        _state = State.Finished;
        if (_deleteReservation)
            Destroy();
        else
            Callback();
    }

    private void SetVisible(bool visible)
    {
        getSkinnedMeshRenderer()?.Enabled = visible;
        getMeshRenderer()?.Enabled = visible;
    }
}
