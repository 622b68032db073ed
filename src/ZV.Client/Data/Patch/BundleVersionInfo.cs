/*
 * Reads, updates and writes the text form of a version: a first line with Major and Minor, then
 * one line per file with order, name, minor, size, stamp and hash, separated by commas.
 * ImportFromString fills the list and works out LastMinor, which is not stored. While downloading,
 * VersioningDownFile changes single entries, and ExportToInfoFile then writes the whole list
 * again. Names must contain no comma or line break, because nothing escapes them.
 */
using System.Globalization;
using System.Text;

namespace ZV;

/// <summary>A version file: the server's list of zip files, or the client's record of those it has stored.</summary>
public sealed class BundleVersionInfo(int recentMajor = 0, int recentMinor = 0)
{
    private const int LowestOrder = -1;

    private List<DownloadFileInfo> _downFileInfoList = [];

    public int Major { get; private set; } = recentMajor;

    /// <summary>-1 while no patch has been applied.</summary>
    public int Minor { get; private set; } = recentMinor;

    /// <summary>The files by download order, each group in the order in which its patches apply.</summary>
    public static Dictionary<int, List<DownloadFileInfo>> GetDownloadFileGroupDictionary(
        IEnumerable<DownloadFileInfo> fileList
    ) =>
        fileList
            .GroupBy(file => file.DownloadOrder)
            .ToDictionary(group => group.Key, group => group.OrderBy(file => file.Minor).ToList());

    /// <summary>
    /// Hands out the list itself, not a copy. ImportFromString and ExportToInfoFile put a new list
    /// in its place, so fetch it again after calling them.
    /// </summary>
    public List<DownloadFileInfo> GetDownloadFileInfoList() => _downFileInfoList;

    /// <summary>
    /// The same name may occur under several patches; the first in list order is returned, or null
    /// when there is none.
    /// </summary>
    public DownloadFileInfo? GetDownloadFileInfo(string fileName) =>
        _downFileInfoList.Find(file => file.FileName == fileName);

    public long GetCompleteBundleSizeByte() =>
        _downFileInfoList.Where(file => file.Minor == AssetBundleDownloader.COMPLETE_MINOR).Sum(file => file.FileSize);

    /// <summary>A number that cannot be read is logged and taken as 0.</summary>
    public void ImportFromString(string infoString)
    {
        // Empty lines are skipped but still counted, so a logged index is the zero-based line in
        // the text. Entries are added to those already held, which is why Parse starts with a new
        // object.
        foreach (var (index, text) in infoString.Split('\n').Index())
        {
            if (text.Length == 0)
                continue;

            var line = new Line(index, text);
            if (index == 0)
            {
                Major = line.Number<int>(0, "Major 얻기 실패 : line : {0}");
                Minor = line.Number<int>(1, "Minor 얻기 실패 : line : {0}");
            }
            else
            {
                _downFileInfoList.Add(Import(line));
            }
        }
        // OrderBy is stable, so files of one group stay as listed. SetLastMinor depends on that
        // order.
        _downFileInfoList = [.. _downFileInfoList.OrderBy(file => file.DownloadOrder)];
        foreach (var group in _downFileInfoList.GroupBy(file => file.DownloadOrder))
            SetLastMinor([.. group]);
    }

    public void ExportToInfoFile(string path, string fileName)
    {
        // The filtered list replaces the field, so entries with other orders are dropped from
        // memory as well as from the file.
        _downFileInfoList =
        [
            .. _downFileInfoList
                .Where(file =>
                    file.DownloadOrder
                        is LowestOrder
                            or (>= AssetBundleDownloader.MIN_ORDER_INDEX and <= AssetBundleDownloader.MAX_ORDER_INDEX)
                )
                .OrderBy(file => (file.DownloadOrder, file.Minor)),
        ];
        // An earlier file stays as it is, and the caller gets no exception, only the log entry.
        if (_downFileInfoList.Count == 0)
        {
            Logger.error("_FileInfoList 가 비었다!!!, Export 실패");
            return;
        }

        var text = new StringBuilder().Append(CultureInfo.InvariantCulture, $"{Major},{Minor}\n");
        foreach (var file in _downFileInfoList)
        {
            text.Append(
                CultureInfo.InvariantCulture,
                $"{file.DownloadOrder},{file.FileName},{file.Minor},{file.FileSize},{file.LastWriteTime},{file.FileHash}\n"
            );
        }
        LocalFiles.Write($"{path}/{fileName}", text.ToString());
    }

    public void VersioningDownFile(
        int downOrder,
        int minor,
        long fileSize,
        string destFileName,
        long lastWriteTime,
        string fileHash
    )
    {
        // The newest patch number is raised for the whole group, as LastMinor describes the group
        // and not the single file.
        var group = _downFileInfoList.FindAll(other => other.DownloadOrder == downOrder);
        foreach (var other in group)
            other.LastMinor = Math.Max(other.LastMinor, minor);

        // Order, name and minor together identify an entry. The downloader's second call for a
        // file therefore finds the entry of the first and changes its size from 0 to the full
        // size.
        var file = group.Find(other => other.FileName == destFileName && other.Minor == minor);
        if (file is null)
        {
            file = new()
            {
                DownloadOrder = downOrder,
                FileName = destFileName,
                Minor = minor,
                LastMinor = minor,
            };
            _downFileInfoList.Add(file);
        }
        (file.FileSize, file.LastWriteTime, file.FileHash) = (fileSize, lastWriteTime, fileHash);
    }

    /// <summary>Files of no patch that are listed last keep 0.</summary>
    private static void SetLastMinor(List<DownloadFileInfo> group)
    {
        // Cuts the group after its last file that belongs to a patch or the complete set. With D
        // for DEV_MINOR_IDENTIFIER, minors 2, D, 5, D give the first three files 5, and the last
        // keeps 0. If there is no such file, FindLastIndex gives -1 and the slice is empty.
        var patched = group[..(group.FindLastIndex(HasMinor) + 1)];
        // The appended value keeps Max from throwing when no minor is left to compare.
        var lastMinor = patched
            .Where(HasMinor)
            .Select(file => file.Minor)
            .Append(AssetBundleDownloader.COMPLETE_MINOR)
            .Max();
        patched.ForEach(file => file.LastMinor = lastMinor);

        static bool HasMinor(DownloadFileInfo file) => file.Minor != AssetBundleDownloader.DEV_MINOR_IDENTIFIER;
    }

    /// <summary>
    /// A line that ends before the stamp gets 0 for it without a log entry, while a stamp that is
    /// present but empty is logged. A line without a name gets an empty one, which Parse rejects.
    /// </summary>
    private static DownloadFileInfo Import(Line line) =>
        new()
        {
            DownloadOrder = line.Number<int>(0, "Down Order 얻기 실패 : line:{0}, {1}"),
            FileName = line.Field(1) ?? "",
            Minor = line.Number<int>(2, "Minor 얻기 실패 : line:{0}, {1}"),
            FileSize = line.Number<long>(3, "File Size 얻기 실패 : line:{0}, {1}"),
            LastWriteTime = line.Field(4) is null
                ? 0
                : line.Number<long>(4, "File Write Time 얻기 실패 : line:{0}, {1}"),
            FileHash = line.Field(5) ?? "",
        };

    private sealed class Line(int index, string text)
    {
        private readonly string[] _fields = text.Split(',');

        /// <summary>
        /// Null past the end of a short line, which TryParse in Number treats as unreadable.
        /// </summary>
        public string? Field(int position) => _fields.ElementAtOrDefault(position);

        public T Number<T>(int position, string error)
            where T : struct, IBinaryInteger<T>
        {
            // TryParse sets the number to 0 when it fails, so "12x", a missing field and a value
            // too large for T all give 0.
            if (!T.TryParse(Field(position), CultureInfo.InvariantCulture, out var number))
                Logger.error(error, index, text);
            return number;
        }
    }
}
