namespace ZV;

/// <summary>
/// Loads the templates that it lists and finds their data components by the last segment of their paths.
/// </summary>
public abstract class NamedAssetContainer<TSelf, TData>(string folder) : HideSingletonMB<TSelf>
    where TSelf : Behaviour
    where TData : Component
{
    /// <summary>Paths below the container's folder. Of two with the same name the first counts.</summary>
    public List<string> prefabPathList = [];

    private readonly Dictionary<string, TData> _table = [];

    protected TData? Find(string name)
    {
        // Whoever has just created the container may ask before it has started.
        LoadListed();
        return _table.GetValueOrDefault(name);
    }

    protected override void OnStart() => LoadListed();

    private void LoadListed()
    {
        foreach (var path in prefabPathList)
        {
            if (ResourceManager.Instance.Load(folder, path) is not SceneObject asset)
                continue;

            asset.Name = Path.GetFileName(path);
            if (asset.GetComponent<TData>() is { } data && _table.TryAdd(asset.Name, data))
                asset.Transform.SetParent(Transform);
            else
                asset.Destroy();
        }

        prefabPathList.Clear();
    }
}
