/*
 * Carries out one download run over the listed files. _DownloadBundleGroups resets the state of
 * the previous run, starts workers that share one queue of groups, and waits for them before it
 * judges the result and reports it through End. A worker takes a file through Record with size 0,
 * Download, Extract and Record with the full size, so the record on disk tells a later run what is
 * stored and what was only begun. The workers share _stop and _errorMessage and check them between
 * steps to end early.
 */
using System.Collections;

namespace ZV;

// Groups download side by side; the files of one group go one after another, since its patches build on each other.
public sealed partial class AssetBundleDownloader_Rel
{
    private readonly List<ZipHelper> _zipHelperList = [];
    private string? _errorMessage;
    private bool _hold;
    private bool _stop;

    /// <summary>The network has come back as carrier data; the player may want to <see cref="Hold"/>.</summary>
    public Action? OnActivatedMobileData { get; set; }

    /// <summary>Ends a run after <see cref="Stop"/>, in place of its other callbacks.</summary>
    public Action? OnStoppedAllThread { get; set; }

    private bool IsEnding => _stop || _errorMessage is not null;

    /// <summary>No new request starts until <see cref="Resume"/>.</summary>
    public void Hold() => _hold = true;

    public void Resume() => _hold = false;

    /// <summary>Requests and extractions under way finish; nothing else starts.</summary>
    public void Stop() => (_hold, _stop) = (false, true);

    protected override IEnumerator _DownloadBundleGroups(
        Action<int>? doneGroupCallback,
        Action doneAllCallback,
        Action<string> failCallback
    )
    {
        _errorMessage = null;
        _stop = false;
        _cacheStoredBundleZipCnt = 0;
        _currentDownProgressRate = 0;
        _currentUnZipProgressRate = 0;
        var groups = BundleVersionInfo.GetDownloadFileGroupDictionary(_downDestFileInfoList);
        // Groups with nothing to fetch are reported as done at once. The second argument of Range
        // is a count, not an upper bound.
        foreach (var order in Enumerable.Range(MIN_ORDER_INDEX, MAX_ORDER_INDEX).Except(groups.Keys))
            doneGroupCallback?.Invoke(order);

        var waiting = new Queue<List<DownloadFileInfo>>(groups.Values);
        Routine[] workers =
        [
            .. Enumerable
                .Range(0, Math.Max(Device.ProcessorCount, 1))
                .Select(_ => StartRoutine(_bundleFilesDownload(waiting, doneGroupCallback))),
        ];
        foreach (var worker in workers)
            yield return worker;

        // A worker that ended early without setting an error would otherwise pass as success: with
        // 10 files listed and 9 counted as extracted, the run fails here.
        if (!IsEnding && (waiting.Count > 0 || _cacheStoredBundleZipCnt < _downDestFileInfoList.Count))
            Fail("The download was broken off.");
        // Replaces the client's record, with its Major and Minor, by the server's version once
        // everything is extracted. It has to come before End, because a failed write sets
        // _errorMessage and turns the run into a failure.
        if (!IsEnding && groups.Count > 0)
            Export(_cdnBundleVersionInfo);
        End(doneAllCallback, failCallback);
    }

    protected override void OnQuit() => Abort();

    protected override void OnDestroy() => Abort();

    private void Abort()
    {
        // The routines stop first, since they add to and remove from the two lists that are walked
        // below.
        StopAllRoutines();
        foreach (var (request, handler) in _webReqList)
        {
            request.Abort();
            // Closes the file but keeps the part received, which a later run can resume.
            handler.CompleteContent();
        }
        _webReqList.Clear();
        // Blocks until the extraction thread has ended. The zip is not deleted on this path, so it
        // can be extracted later without a new download.
        _zipHelperList.ForEach(helper => helper.ApplicationQuit());
        _zipHelperList.Clear();
    }

    /// <summary>
    /// A stop outranks an error: with both set, only OnStoppedAllThread is called.
    /// </summary>
    private void End(Action doneAllCallback, Action<string> failCallback)
    {
        if (_stop)
        {
            OnStoppedAllThread?.Invoke();
        }
        else if (_errorMessage is { } message)
        {
            failCallback(message);
        }
        else
        {
            XRLLog.FinishedBundleDownload();
            doneAllCallback();
        }
    }

    private IEnumerator _bundleFilesDownload(Queue<List<DownloadFileInfo>> waiting, Action<int>? downDoneGroupCallback)
    {
        while (!IsEnding && waiting.TryDequeue(out var group))
        {
            foreach (var file in group)
            {
                // Size 0 differs from the announced size, so Arrange will not take the file as
                // stored, while the stamp recorded with it lets a partial zip be resumed.
                Record(file, 0);
                yield return Download(file);
                if (IsEnding)
                    yield break;

                yield return Extract(file);
                if (IsEnding)
                    yield break;
            }
            // Reached only after the whole group is extracted, as a stop or an error leaves the
            // routine earlier. Index 0 exists because GroupBy makes no empty groups.
            downDoneGroupCallback?.Invoke(group[0].DownloadOrder);
        }
    }

    private IEnumerator Extract(DownloadFileInfo file)
    {
        // Written by the extraction thread, and read only after it has ended.
        string? failure = null;
        var helper = new ZipHelper();
        _zipHelperList.Add(helper);
        helper.UnZip(
            ConvertStoragePath(file.FileName),
            BundleDataPath,
            null,
            null,
            null,
            (entry, error) => failure = $"{entry} {error}::UnZip"
        );

        // The part of this file's rate already in the shared sum, to which a finished file adds 1.
        // Rates of 0.25 and then 0.75 add 0.25 and 0.5, and the line after the loop adds the last
        // 0.25.
        var counted = 0f;
        while (helper.IsThreadAlive())
        {
            var rate = helper.ProgressRate;
            (_currentUnZipProgressRate, counted) = (_currentUnZipProgressRate + rate - counted, rate);
            yield return null;
        }

        _zipHelperList.Remove(helper);
        // Done after a failure too, so that a damaged zip is not taken up again.
        DeleteZip(file);
        if (failure is not null)
        {
            Logger.error("파일 Unzip 처리 중 에러발생:{0} {1}", failure, file.FileName);
            _errorMessage ??= failure;
            yield break;
        }

        _currentUnZipProgressRate += 1 - counted;
        _cacheStoredBundleZipCnt++;
        Record(file, file.FileSize);
    }

    private void DeleteZip(DownloadFileInfo file)
    {
        var path = ConvertStoragePath(file.FileName);
        // The zip is going away, so another download with this same object has to begin at byte 0.
        file.FileOffset = 0;
        try
        {
            File.Delete(path);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Logger.error("압축파일 지우지 못함 : {0} {1}", path, e.Message);
        }
    }

    private void Record(DownloadFileInfo file, long storedSize)
    {
        _cachedBundleVersionInfo.VersioningDownFile(
            file.DownloadOrder,
            file.Minor,
            storedSize,
            file.FileName,
            file.LastWriteTime,
            file.FileHash
        );
        Export(_cachedBundleVersionInfo);
    }

    private void Export(BundleVersionInfo version)
    {
        try
        {
            version.ExportToInfoFile(BundleDataPath, VersionInfoFileName);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Fail(e.Message);
        }
    }

    private void Fail(string message)
    {
        Logger.error("{0}", message);
        // The first message is the one reported; later ones are only logged.
        _errorMessage ??= message;
    }
}
