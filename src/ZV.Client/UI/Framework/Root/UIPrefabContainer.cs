namespace ZV.UI;

/// <summary>Makes layouts by their short names.</summary>
public sealed class UIPrefabContainer : SingletonMB<UIPrefabContainer>
{
    /// <summary>
    /// Paths within the layouts' folder. Only a layout that lies deeper in a bundle needs to be listed.
    /// </summary>
    public List<string> prefabPathList = [];

    private Dictionary<string, string>? _path_dic;

    /// <summary>A new instance, which the caller owns.</summary>
    public SceneObject? getPrefab(string name) =>
        ResourceManager.Instance.Load<SceneObject>(
            $"{Manager.UIPrefabPath}/{(_path_dic ??= ReadPaths()).GetValueOrDefault(name, name)}"
        );

    public T? getPrefab<T>(string name)
        where T : class => getPrefab(name)?.GetComponent<T>();

    private Dictionary<string, string> ReadPaths()
    {
        Dictionary<string, string> paths = [];
        foreach (var path in prefabPathList)
            paths.TryAdd(Path.GetFileName(path), path);
        prefabPathList.Clear();
        return paths;
    }
}
