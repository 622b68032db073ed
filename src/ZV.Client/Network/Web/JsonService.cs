using System.Collections;

namespace ZV.Network;

/// <summary>
/// A web service that takes and gives JSON records. Any number of requests may be under way; none is retried.
/// </summary>
public abstract class JsonService(int timeoutSeconds)
{
    public const string TIMEOUT_TEXT = HttpRequest.TimeoutError;
    public const int TIMEOUT_RESPONSE_CODE = 408;

    private string _url = "";
    private int _timeout = timeoutSeconds;

    public string ClientGuid { get; private set; } = "";

    /// <summary>Runs the requests, and outlives scenes.</summary>
    protected abstract Behaviour Poster { get; }

    public void Init(string client_guid) => ClientGuid = client_guid;

    public void SetTimeout(int seconds) => _timeout = seconds;

    /// <param name="url">Paths are appended as they are, so it ends with its separator.</param>
    public void SetUrl(string url) => _url = url;

    public string GetUrl() => _url;

    /// <summary>Calls back once: with the answer, or with what <paramref name="failure"/> makes in its place.</summary>
    public void Post<T>(
        string path,
        object record,
        Action<T>? callback,
        Func<WebFailure, T> failure,
        int? timeout = null
    )
        where T : class? =>
        PostTo(_url + path, path, record, callback, reason => callback?.Invoke(failure(reason)), timeout);

    /// <param name="tag">Names the request in the log.</param>
    public void PostTo<T>(
        string url,
        string tag,
        object record,
        Action<T>? answered,
        Action<WebFailure>? failed,
        int? timeout = null
    )
        where T : class? =>
        Poster.StartRoutine(
            Exchange(Utility.MakeWebRequest(url, WebJson.Write(record), timeout ?? _timeout), tag, answered, failed)
        );

    private static IEnumerator Exchange<T>(
        HttpRequest request,
        string tag,
        Action<T>? answered,
        Action<WebFailure>? failed
    )
        where T : class?
    {
        yield return request.Send();

        var failure = new WebFailure(false, request.StatusCode, request.Error ?? $"HTTP {request.StatusCode}");
        if (request.IsNetworkError && request.Error == TIMEOUT_TEXT)
        {
            Logger.error("[{0}] Web Request Timeout! URL : {1}", tag, request.Url);
            failed?.Invoke(failure with { TimedOut = true, ResponseCode = TIMEOUT_RESPONSE_CODE });
        }
        else if (!Utility.CheckResponseCode(request))
        {
            Logger.error("[{0}] Web Request 실패!! Error : {1}", tag, failure.Error);
            failed?.Invoke(failure);
        }
        else if (Utility.GetObjectFromJson<T>(request.Text) is { } answer)
        {
            answered?.Invoke(answer);
        }
        else
        {
            failed?.Invoke(failure);
        }
    }
}
