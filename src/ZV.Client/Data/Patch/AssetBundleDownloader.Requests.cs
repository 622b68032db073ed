using System.Collections;
using System.Net;

namespace ZV;

public abstract partial class AssetBundleDownloader
{
    private const int SimpleDownloadAttempts = 2;
    private const int ReconnectTests = 10;
    private const float FirstReconnectDelay = 1;
    private const int ReconnectInterval = 2;

    private Routine? _reconnectTest;
    private bool _reconnected;

    /// <summary>A number for the query, so that no cache on the way answers.</summary>
    protected static int CacheBuster() => Random.Shared.Next(1, int.MaxValue);

    /// <summary>Fetches a small document. Any error but 404 gets a second attempt once the network is back.</summary>
    protected IEnumerator _DownloadFromWWW(
        string url,
        Action<HttpRequest> callbackSuccess,
        Action<string> callbackFail,
        Action<float>? callbackProgress = null
    )
    {
        url = $"{url}?p={CacheBuster()}";
        for (var attempt = 1; ; attempt++)
        {
            var request = Utility.CreateUncachedRequest(url).Send();
            while (!request.IsDone)
            {
                callbackProgress?.Invoke(request.Progress);
                yield return null;
            }

            if (request.Error is null)
            {
                callbackSuccess(request);
                yield break;
            }

            if (request.StatusCode == (int)HttpStatusCode.NotFound || attempt == SimpleDownloadAttempts)
            {
                Logger.error("{0}, {1}", request.Error, url);
                callbackFail($"{request.Error}, {url}");
                yield break;
            }
            yield return _ReconnectWaiting(url, null);
        }
    }

    /// <summary>Waits for the network to come back. Whoever waits at the same time shares one test.</summary>
    protected IEnumerator _ReconnectWaiting(string failedUrl, Action? reconnFailAction)
    {
        if (_reconnectTest is not { IsDone: false })
            _reconnectTest = StartRoutine(TestNetwork(failedUrl));
        yield return _reconnectTest;

        if (!_reconnected)
            reconnFailAction?.Invoke();
    }

    // A web request stands in for a ping, which needs privileges on some desktops. Any answer will do.
    private IEnumerator TestNetwork(string failedUrl)
    {
        var address = ServiceAddresses.Current.ReconnectTestAddress;
        if (address.Length == 0 && Uri.TryCreate(failedUrl, UriKind.Absolute, out var server))
            address = server.GetLeftPart(UriPartial.Authority);

        _reconnected = false;
        for (var test = 0; test < ReconnectTests && !_reconnected; test++)
        {
            yield return YieldHelper.WaitForSeconds(test == 0 ? FirstReconnectDelay : ReconnectInterval);
            var request = Utility.CreateUncachedRequest(address);
            request.Timeout = ReconnectInterval;
            yield return request.Send();
            _reconnected = !request.IsNetworkError && Device.Network != NetworkKind.None;
        }
    }
}
