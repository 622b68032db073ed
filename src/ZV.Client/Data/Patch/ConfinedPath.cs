namespace ZV;

/// <summary>Keeps names that come from the content server inside the folder they are meant for.</summary>
internal static class ConfinedPath
{
    /// <returns>The full path, or null when the name leads anywhere but below the folder.</returns>
    public static string? Resolve(string folder, string name)
    {
        name = name.Replace('\\', '/');
        if (Path.IsPathRooted(name) || name.Contains(':') || name.Contains('\0'))
            return null;

        var root = Path.TrimEndingDirectorySeparator(Path.GetFullPath(folder)) + Path.DirectorySeparatorChar;
        var path = Path.GetFullPath(name, root);
        return path.Length > root.Length && path.StartsWith(root, StringComparison.Ordinal) ? path : null;
    }
}
