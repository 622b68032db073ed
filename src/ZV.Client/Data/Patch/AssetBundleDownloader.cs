using System.Collections;

namespace ZV;

/// <summary>
/// Brings the download cache up to the content server's version, in four steps that the start-up state chains: the
/// address document, the design-data version, the version file, and the files themselves.
/// </summary>
public abstract partial class AssetBundleDownloader : Behaviour
{
    private const float Thousand = 1000;

    private static readonly string[] _sizeUnits = ["MB", "GB", "TB"];

    protected readonly List<DownloadFileInfo> _downDestFileInfoList = [];
    protected BundleVersionInfo _cdnBundleVersionInfo = new();
    protected int _cacheStoredBundleZipCnt;

    // Summed over the files, each worth 1.
    protected float _currentDownProgressRate;
    protected float _currentUnZipProgressRate;

    /// <summary>The version to which the cache is being brought.</summary>
    public static int Major_Cache { get; protected set; }

    public static int Minor_Cache { get; protected set; }

    public IReadOnlyList<DownloadFileInfo> DownloadFileList => _downDestFileInfoList;

    /// <summary>The bytes still to download.</summary>
    public long DownloadTotalSize => _downDestFileInfoList.Sum(file => Math.Max(file.FileSize - file.FileOffset, 0));

    /// <summary>Bundles that ship with the program are opened where they lie, so nothing is ever copied.</summary>
    public long StreamBundleTotalSize => 0;

    private int FileCount => _downDestFileInfoList.Count;

    public static string ConvertSizeToString(long size)
    {
        var kilobytes = size / (long)Thousand;
        if (kilobytes == 0)
            return $"{size} Bytes";
        if (kilobytes < Thousand)
            return $"{kilobytes:f2} KB";

        double amount = kilobytes;
        foreach (var unit in _sizeUnits)
        {
            if ((amount /= Thousand) < Thousand)
                return $"{amount:f2} {unit}";
        }
        return "";
    }

    public void Start_ZParamVersion_Download(Action completeCallback, Action<string> failCallback)
    {
        var url = $"{_bundleURLInfo?.BundleAddress ?? URLToDefineTag()}/{ZParamVer_InfoFileName}";
        StartRoutine(_DownloadFromWWW(url, Store, failCallback));

        void Store(HttpRequest answer)
        {
            Main.CDN_ZParam_Ver = answer.Text;
            completeCallback();
        }
    }

    /// <summary>
    /// On success, <see cref="DownloadFileList"/> and <see cref="DownloadTotalSize"/> say what is to be fetched.
    /// </summary>
    public void Start_BundleInfos_Download(Action completeCallback, Action<string> failCallback) =>
        StartRoutine(_DownloadBundleInfo(completeCallback, failCallback));

    /// <param name="doneGroupCallback">
    /// Gets each download order once its files are in place, or at once when it has none.
    /// </param>
    public void StartBundleFilesDownload(
        Action<int>? doneGroupCallback,
        Action doneAllCallback,
        Action<string> failCallback
    ) => StartRoutine(_DownloadBundleGroups(doneGroupCallback, doneAllCallback, failCallback));

    /// <summary>Fetches the complete files of these groups again.</summary>
    public void StartBundleFilesDownload(
        IReadOnlyList<int> groupNumberList,
        Action<int>? doneGroupCallback,
        Action doneAllCallback,
        Action<string> failCallback
    )
    {
        _ArrangeDownloadDestFileByGroup(groupNumberList);
        StartBundleFilesDownload(doneGroupCallback, doneAllCallback, failCallback);
    }

    /// <summary>From 0 to 1.</summary>
    public float GetTotalProgressRate()
    {
        if (FileCount == 0)
            return 0;

        return _cacheStoredBundleZipCnt == FileCount ? 1 : GetCurrentProgressRate() / FileCount;
    }

    /// <summary>In files; downloading and extracting count half each.</summary>
    public float GetCurrentProgressRate() => (_currentDownProgressRate + _currentUnZipProgressRate) / 2;

    public float GetCurrentDownProgressPercent() => Percent(_currentDownProgressRate);

    public float GetUnZippingProgressPercent() => Percent(_currentUnZipProgressRate);

    public void GetDownCount(out int currentCnt, out int totalCnt) =>
        (currentCnt, totalCnt) = (_cacheStoredBundleZipCnt, FileCount);

    protected abstract IEnumerator _DownloadBundleInfo(Action completeCallback, Action<string> failCallback);

    protected abstract IEnumerator _DownloadBundleGroups(
        Action<int>? doneGroupCallback,
        Action doneAllCallback,
        Action<string> failCallback
    );

    protected abstract void _ArrangeDownloadDestFileByGroup(IReadOnlyList<int> groupNumberList);

    private float Percent(float rate) => FileCount == 0 ? 0 : Math.Min(rate / FileCount, 1) * 100;
}
