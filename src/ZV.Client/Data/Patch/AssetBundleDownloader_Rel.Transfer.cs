/*
 * Fetches one zip file over as many HTTP attempts as it takes. Download repeats _StartWebRequest,
 * which continues at FileOffset and stores there how far the file on disk has come, and calls
 * AwaitNetwork between failed attempts. Errors that cannot be retried go into _errorMessage, which
 * ends the run for the other workers as well. WebRequestInfo carries the error and the counted
 * progress from one attempt to the next.
 */
using System.Collections;

namespace ZV;

public sealed partial class AssetBundleDownloader_Rel
{
    /// <summary>So many attempts in a row that get no further end the run. Each takes a second or more.</summary>
    private const int MaxFruitlessAttempts = 60;

    private readonly List<(HttpRequest Request, FileDownloadHandler Handler)> _webReqList = [];

    /// <summary>Ends with the zip file complete on disk, or with the run ending.</summary>
    private IEnumerator Download(DownloadFileInfo file)
    {
        var transfer = new WebRequestInfo(FileAddress(_cdnBundleVersionInfo.Major, file), file);
        // Progress is measured against the farthest point reached, not the last one, because an
        // attempt may start over at 0. With ends at 300, 0 and 300 again, the last two both count
        // as fruitless; an end at 301 would reset the count.
        var (farthest, fruitless) = (file.FileOffset, 0);
        while (file.FileOffset < file.FileSize)
        {
            yield return Wait.While(() => _hold && !IsEnding);
            if (IsEnding)
                yield break;

            yield return _StartWebRequest(transfer);
            if (transfer.ErrorMsg is not { } error || IsEnding)
                break;

            (farthest, fruitless) = file.FileOffset > farthest ? (file.FileOffset, 0) : (farthest, fruitless + 1);
            // A server that gave no status at all ends the run at once; a broken or refused answer
            // is tried again.
            if (!transfer.WasAnswered || fruitless == MaxFruitlessAttempts)
                Fail(error);
            else
                yield return AwaitNetwork(transfer.URL, error);
        }

        // Fills the file's share up to 1, also when the zip was already complete on disk and no
        // request was made.
        if (!IsEnding)
            Count(transfer, 1);
    }

    private IEnumerator AwaitNetwork(string url, string error)
    {
        yield return _ReconnectWaiting(url, () => Fail(error));
        if (IsEnding || Device.Network != NetworkKind.Carrier)
            yield break;

        // Waits for the extractions of all workers, not just this one. A Hold called from the
        // callback takes effect before the next request, at the top of the loop in Download.
        yield return Wait.While(() => _zipHelperList.Count > 0);
        OnActivatedMobileData?.Invoke();
    }

    private IEnumerator _StartWebRequest(WebRequestInfo transfer)
    {
        var (file, path) = (transfer.File, ConvertStoragePath(transfer.File.FileName));
        var handler = new FileDownloadHandler(path, file.FileOffset, file.FileSize);
        var request = Utility.CreateUncachedRequest($"{transfer.URL}?t={CacheBuster()}");
        request.Headers["Accept-Ranges"] = "bytes";
        request.Headers["Range"] = $"bytes={file.FileOffset}-";
        request.Sink = handler;

        _webReqList.Add((request.Send(), handler));
        // Progress of an attempt covers only what that attempt fetches, so it is spread over the
        // share not yet counted: with 0.4 counted before, half of the attempt gives 0.7.
        for (var before = transfer.AccumulateDeltaRate; !request.IsDone; )
        {
            Count(transfer, float.Lerp(before, 1, handler.GetProgress()));
            yield return null;
        }
        _webReqList.Remove((request, handler));
        // Must come before LastStreamSize is read, since closing the file is what updates it to
        // the length on disk.
        handler.CompleteContent();

        (file.FileOffset, transfer.WasAnswered) = (handler.LastStreamSize, handler.StatusCode != 0);
        if (handler.WriteError is { } writeError)
        {
            Logger.error("파일쓰기 중 에러발생:{0} {1}", path, writeError);
            _errorMessage ??= "FileWriteFail::FileDownloadHandler";
        }

        // Checked before Accepted, because an answer can be accepted and then break off.
        if (request.IsNetworkError)
            transfer.ErrorMsg = $"NetworkError : - {request.Error}\n- {transfer.URL}";
        else
            transfer.ErrorMsg = handler.Accepted
                ? null
                : $"HTTP Response Code : - {request.StatusCode}\n- {transfer.URL}";
    }

    /// <summary>
    /// Adds only the difference to the sum over all files: going from 0.4 to 0.7 adds 0.3.
    /// </summary>
    private void Count(WebRequestInfo transfer, float rate)
    {
        _currentDownProgressRate += rate - transfer.AccumulateDeltaRate;
        transfer.AccumulateDeltaRate = rate;
    }

    /// <summary>One file's download, across its attempts.</summary>
    private sealed record WebRequestInfo(string URL, DownloadFileInfo File)
    {
        /// <summary>Of the last attempt; null when that succeeded.</summary>
        public string? ErrorMsg { get; set; }

        public bool WasAnswered { get; set; }

        /// <summary>The share of the file that has been counted as progress.</summary>
        public float AccumulateDeltaRate { get; set; }
    }
}
