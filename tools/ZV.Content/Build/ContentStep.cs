namespace ZV.Content;

/// <summary>One kind of compiled content.</summary>
public abstract class ContentStep
{
    /// <summary>Changes whenever the step's code does, which reruns its jobs.</summary>
    public virtual string Version => GetType().Module.ModuleVersionId.ToString();

    /// <summary>Lists the work without doing it; this runs on every build.</summary>
    public abstract IEnumerable<ContentJob> Jobs(string contentRoot);

    /// <summary>The matching files under a folder that need not exist, in the same order on every system.</summary>
    public static string[] Files(string contentRoot, string folder, string pattern)
    {
        var path = Path.Combine(contentRoot, folder);
        if (!Directory.Exists(path))
            return [];

        var files = Directory.EnumerateFiles(path, pattern, SearchOption.AllDirectories);
        return [.. files.OrderBy(file => file.Replace('\\', '/'), StringComparer.Ordinal)];
    }
}
