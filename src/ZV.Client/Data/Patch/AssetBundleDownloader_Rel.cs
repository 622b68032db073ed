/*
 * Decides which zip files a run has to fetch. _DownloadBundleInfo gets the server's version file,
 * and its Read callback parses it and calls _ArrangeDownloadDestFile, which compares it with the
 * client's record and fills _downDestFileInfoList. _ArrangeDownloadDestFileByGroup can afterwards
 * replace that list with the complete files of chosen groups. Both sides go through Parse, so
 * names and sizes are checked before they are used for paths or sums.
 */
using System.Collections;

namespace ZV;

/// <summary>
/// The downloader of released builds: it compares version files and fetches the zip files that are missing.
/// </summary>
public sealed partial class AssetBundleDownloader_Rel : AssetBundleDownloader
{
    private BundleVersionInfo _cachedBundleVersionInfo = new();
    private bool _firstDownload = true;

    private static string CachedVersionFile => ConvertStoragePath(VersionInfoFileName);

    protected override IEnumerator _DownloadBundleInfo(Action completeCallback, Action<string> failCallback)
    {
        return _DownloadFromWWW(_GetVersionInfoURL(), Read, failCallback);

        void Read(HttpRequest answer)
        {
            try
            {
                // Assigned only after Parse has succeeded, and before _ArrangeDownloadDestFile,
                // which reads it.
                _cdnBundleVersionInfo = Parse(answer.Text);
                (Major_Cache, Minor_Cache) = (_cdnBundleVersionInfo.Major, _cdnBundleVersionInfo.Minor);
                _ArrangeDownloadDestFile();
            }
            catch (Exception e) when (e is IOException or InvalidDataException or UnauthorizedAccessException)
            {
                Logger.error("{0}", e.Message);
                failCallback(e.Message);
                return;
            }
            // Outside the try block, so that an exception thrown by the callback is not reported
            // as a failed version check.
            completeCallback();
        }
    }

    protected override void _ArrangeDownloadDestFileByGroup(IReadOnlyList<int> groupNumberList)
    {
        // Holds until _ArrangeDownloadDestFile has found a usable record; without one there is no
        // version file to read below.
        if (_firstDownload)
        {
            Logger.error("첫 다운로드는 _ArrangeDownloadDestFile() 을 이용해야 한다.");
            return;
        }

        if (groupNumberList.Count == 0)
            return;

        // Read anew: the record kept while downloading sets the size of a file under way to 0.
        var stored = CompleteSet(Parse(File.ReadAllText(CachedVersionFile))).ToLookup(file => file.DownloadOrder);
        // A group without stored files adds nothing, and a number given twice adds its files
        // twice. The objects are new, with FileOffset 0, so the files are fetched from the start.
        _downDestFileInfoList.Replace(groupNumberList.SelectMany(order => stored[order]));
    }

    private static BundleVersionInfo Parse(string text)
    {
        var version = new BundleVersionInfo();
        version.ImportFromString(text);
        // What is left of the long range. Comparing with it instead of adding up avoids an
        // overflow here, and later in the sum of GetCompleteBundleSizeByte. A size of 0 is valid,
        // as the client's record uses it.
        var room = long.MaxValue;
        foreach (var file in version.GetDownloadFileInfoList())
        {
            if (ConfinedPath.Resolve(BundleDataPath, file.FileName) is null)
                throw new InvalidDataException($"The file name '{file.FileName}' leads out of the download cache.");
            if (file.FileSize < 0 || file.FileSize > room)
                throw new InvalidDataException($"The size of '{file.FileName}' cannot be right.");

            room -= file.FileSize;
        }
        return version;
    }

    private static IEnumerable<DownloadFileInfo> CompleteSet(BundleVersionInfo version) =>
        version.GetDownloadFileInfoList().Where(file => file.Minor == COMPLETE_MINOR);

    /// <summary>A record that cannot be used counts as none, so that everything is fetched again.</summary>
    private static BundleVersionInfo? ReadCachedVersion()
    {
        try
        {
            return File.Exists(CachedVersionFile) ? Parse(File.ReadAllText(CachedVersionFile)) : null;
        }
        catch (InvalidDataException)
        {
            // Reached for content that Parse rejects. A read error passes on to Read instead,
            // which fails the check rather than fetching everything again.
            return null;
        }
    }

    private static (int Order, int Minor, string Name) Identify(DownloadFileInfo file) =>
        (file.DownloadOrder, file.Minor, file.FileName);

    /// <summary>Sets the file to resume where a part of the same build lies in the cache.</summary>
    /// <param name="known">The client's own record of it.</param>
    /// <returns>False when it is stored already.</returns>
    private static bool Arrange(DownloadFileInfo file, DownloadFileInfo? known)
    {
        if (known is null)
            return true;
        // Record keeps size 0 until extraction is done, so equal sizes mean stored. Otherwise, for
        // a file of 1000 bytes with 400 on disk and the same stamp, FileOffset becomes 400; with
        // another stamp the zip is deleted and FileOffset stays 0.
        if (known.FileSize == file.FileSize)
            return false;

        var zip = new FileInfo(ConvertStoragePath(file.FileName));
        if (zip.Exists && known.LastWriteTime == file.LastWriteTime)
            file.FileOffset = zip.Length;
        else if (zip.Exists)
            zip.Delete();
        return true;
    }

    private void _ArrangeDownloadDestFile()
    {
        var server = _cdnBundleVersionInfo;
        var cached = ReadCachedVersion();
        _firstDownload = cached is null;
        // Without a record, an empty one with the server's Major makes wantsComplete true and
        // majorChanged false, so the complete files are all listed.
        _cachedBundleVersionInfo = cached ??= new BundleVersionInfo(server.Major, COMPLETE_MINOR);

        // An unknown key gives an empty group and so a null record, and duplicate lines do not
        // throw as they would in a dictionary.
        var stored = cached.GetDownloadFileInfoList().ToLookup(Identify);
        // Record never changes the Major of the client's record, so a change of Major that was
        // interrupted is seen again next time and starts over with the complete set.
        var majorChanged = cached.Major < server.Major;
        var wantsComplete = majorChanged || cached.Minor == COMPLETE_MINOR;
        _downDestFileInfoList.Replace(
            server
                .GetDownloadFileInfoList()
                .Where(file =>
                    file.Minor == COMPLETE_MINOR == wantsComplete
                    && (majorChanged || Arrange(file, stored[Identify(file)].FirstOrDefault()))
                )
        );

        var completeSize = server.GetCompleteBundleSizeByte();
        // Patches can add up to more than a full set: 800 MB of patches give way to 500 MB of
        // complete files. The test for 0 keeps a version without complete files from emptying the
        // list.
        if (completeSize > 0 && completeSize < DownloadTotalSize)
            _downDestFileInfoList.Replace(CompleteSet(server));
    }
}
