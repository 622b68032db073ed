using System.Text.RegularExpressions;

namespace ZV;

public static partial class Utility
{
    /// <summary>The folder for files that outlive the program.</summary>
    public static string GetMiscPath() => Application.DataFolder;

    public static string _GetFolderPath(params IEnumerable<string> folders) => Path.Join([GetMiscPath(), .. folders]);

    /// <summary>Stores the public fields and properties as JSON.</summary>
    public static void SaveFileToPersistentDataPath<T>(T data, string fileName, params IEnumerable<string> folders) =>
        LocalFiles.TryWrite($"{_GetFolderPath(folders)}/{fileName}", Json.Serialize(data));

    /// <summary>Null for a file that is missing or empty; a damaged one throws.</summary>
    public static T? LoadFileToPersistentDataPath<T>(string fileName, params IEnumerable<string> folders)
        where T : class
    {
        var file = new FileInfo($"{_GetFolderPath(folders)}/{fileName}");
        return file is { Exists: true, Length: > 0 } ? Json.Deserialize<T>(File.ReadAllText(file.FullName)) : null;
    }

    /// <summary>Everything before the last separator, written with slashes.</summary>
    public static string GetDirectoryName(string path)
    {
        path = path.Replace('\\', '/');
        return path[..Math.Max(path.LastIndexOf('/'), 0)];
    }

    /// <summary>
    /// The folder's path as the disk writes it, for names whose case is not certain; null when there is none.
    /// </summary>
    public static string? FindFolder(string parent, string name) =>
        Directory.Exists(parent)
            ? Directory
                .EnumerateDirectories(parent)
                .FirstOrDefault(path => Path.GetFileName(path).Equals(name, StringComparison.OrdinalIgnoreCase))
            : null;

    /// <summary>Lists a tree, subfolders first. A folder that cannot be read is passed over.</summary>
    public static void GetFullFileNamesInAssetFolder(
        string folderInAsset,
        string exclude_pattern,
        List<string> fileFullNames
    )
    {
        if (folderInAsset.Length == 0)
            return;

        try
        {
            var folder = new DirectoryInfo(folderInAsset);
            foreach (var child in folder.GetDirectories())
                GetFullFileNamesInAssetFolder(child.FullName, exclude_pattern, fileFullNames);
            fileFullNames.AddRange(
                folder.GetFiles().Select(file => file.FullName).Where(name => !Regex.IsMatch(name, exclude_pattern))
            );
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { }
    }

    public static string GetFullPathToAssetPath(string fullPathName) =>
        "Assets" + fullPathName[Application.PackageFolder.Length..];
}
