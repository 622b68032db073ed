namespace ZV;

/// <summary>One zip file of a content version.</summary>
public sealed class DownloadFileInfo
{
    /// <summary>The download group, 1 to 99.</summary>
    public int DownloadOrder { get; set; }

    /// <summary>The path below the download cache, and the end of the address.</summary>
    public string FileName { get; set; } = "";

    /// <summary>The patch that published it, or <see cref="AssetBundleDownloader.COMPLETE_MINOR"/>.</summary>
    public int Minor { get; set; }

    /// <summary>The newest patch of the same group.</summary>
    public int LastMinor { get; set; }

    /// <summary>In the client's own record, 0 until the file has been extracted.</summary>
    public long FileSize { get; set; }

    /// <summary>How much of it is on disk already. Not stored.</summary>
    public long FileOffset { get; set; }

    /// <summary>A stamp of the file's build, only compared for equality.</summary>
    public long LastWriteTime { get; set; }

    public string FileHash { get; set; } = "";
}
