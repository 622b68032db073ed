namespace ZV.UI;

/// <summary>Makes layouts by their short names. It knows the listed paths, and then every built-in layout.</summary>
public sealed class UIPrefabContainer : SingletonMB<UIPrefabContainer>
{
    private const string Folder = Manager.UIPrefabPath + "/";

    /// <summary>Paths within the layouts' folder. Only a layout that comes from a bundle needs to be listed.</summary>
    public List<string> prefabPathList = [];

    private Dictionary<string, string>? _path_dic;

    /// <summary>A new instance, which the caller owns.</summary>
    public SceneObject? getPrefab(string name) =>
        (_path_dic ??= ReadPaths()).TryGetValue(name, out var path)
            ? ResourceManager.Instance.Load<SceneObject>(path)
            : null;

    public T? getPrefab<T>(string name)
        where T : class => getPrefab(name)?.GetComponent<T>();

    private Dictionary<string, string> ReadPaths()
    {
        var builtIn =
            from file in Resources.Files
            where file.Extension == Markup.Extension && file.Path.StartsWith(Folder, StringComparison.OrdinalIgnoreCase)
            select file.Path[Folder.Length..^Markup.Extension.Length];

        Dictionary<string, string> paths = [];
        foreach (var path in prefabPathList.Concat(builtIn))
            paths.TryAdd(path[(path.LastIndexOf('/') + 1)..], Folder + path);
        prefabPathList.Clear();
        return paths;
    }
}
