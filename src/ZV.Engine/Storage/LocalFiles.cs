using System.Text;

namespace ZV.Engine;

/// <summary>The player's files. A relative path starts at <see cref="Application.DataFolder"/>.</summary>
public static class LocalFiles
{
    private static readonly FileStreamOptions _draftOptions = DraftOptions();

    public static string PathOf(string path) =>
        Path.IsPathRooted(path) ? path : Path.Combine(Application.DataFolder, path);

    public static void Write(string path, string text) => Write(path, Encoding.UTF8.GetBytes(text));

    /// <summary>
    /// Writes beside the file and then replaces it, so that a kill leaves the old one or the new. Other accounts may
    /// not read it, as it may hold the key to the player's own.
    /// </summary>
    public static void Write(string path, ReadOnlySpan<byte> bytes)
    {
        path = PathOf(path);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        var draft = $"{path}.{Environment.ProcessId}.tmp";
        using (var file = new FileStream(draft, _draftOptions))
            file.Write(bytes);
        File.Move(draft, path, overwrite: true);
    }

    /// <summary>Writes what the player can do without: a full disk or a locked folder only brings a warning.</summary>
    public static void TryWrite(string path, string text)
    {
        try
        {
            Write(path, text);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{path} cannot be written: {error.Message}");
        }
    }

    /// <summary>Deletes a file that may be missing. One that cannot be deleted only brings a warning.</summary>
    public static void TryDelete(string path)
    {
        path = PathOf(path);
        try
        {
            if (File.Exists(path))
                File.Delete(path);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{path} cannot be deleted: {error.Message}");
        }
    }

    /// <summary>
    /// The parsed file; the default when it is missing, unreadable or corrupt. A corrupt one is set aside.
    /// </summary>
    public static T? Read<T>(string path, Func<byte[], T> parse)
    {
        path = PathOf(path);
        try
        {
            return File.Exists(path) ? ParseOrSetAside(path, File.ReadAllBytes(path), parse) : default;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{path} cannot be read: {error.Message}");
            return default;
        }
    }

    private static T? ParseOrSetAside<T>(string path, byte[] bytes, Func<byte[], T> parse)
    {
        try
        {
            return parse(bytes);
        }
        catch (Exception error)
        {
            Log.Warning($"{path} is corrupt and is set aside: {error.Message}");
            File.Move(path, $"{path}.corrupt", overwrite: true);
            return default;
        }
    }

    private static FileStreamOptions DraftOptions()
    {
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        // Windows refuses even an absent mode; there, the player's folder is closed to others as it is.
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        return options;
    }
}
