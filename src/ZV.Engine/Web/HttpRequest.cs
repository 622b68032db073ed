/*
 * Sends one web request on background threads and hands its result to the main thread. Send arms
 * the deadline and starts Run, which awaits Exchange for the answer; Exchange has Receive read the
 * body into memory or into the Sink. Whatever happens becomes an Outcome, which Run posts to the
 * main thread, where Finish stores it and completes the operation. Timeout, SilenceLimit, Sink and
 * Headers therefore have to be set before Send.
 */
using System.Text;

namespace ZV.Engine;

/// <summary>A web request. It runs in the background and ends on the main thread, in a later frame.</summary>
public sealed class HttpRequest : Operation
{
    public const string TimeoutError = "Request timeout";

    /// <summary>A longer body fails, unless a <see cref="Sink"/> takes it.</summary>
    public const int MaxBytes = 64 * 1024 * 1024;

    private const int ChunkSize = 64 * 1024;

    /// <summary>
    /// Changed through Interlocked, because several requests can start and end on different threads
    /// at once.
    /// </summary>
    private static int _inFlight;

    private readonly HttpMethod _method;
    private readonly byte[]? _body;
    private readonly CancellationTokenSource _cancel = new();
    private bool _sent;

    public string Url { get; }

    /// <summary>
    /// Names ignore case, so setting "content-type" replaces the type that Post or Put stored. They
    /// are read within Send, before its first await, so a later change has no effect on the
    /// request.
    /// </summary>
    public Dictionary<string, string> Headers { get; } = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>Seconds for the whole exchange; 0 is as long as the server keeps sending.</summary>
    public int Timeout { get; set; }

    /// <summary>How long the server may send nothing, when there is no <see cref="Timeout"/>.</summary>
    public TimeSpan SilenceLimit { get; set; } = TimeSpan.FromSeconds(30);

    /// <summary>Takes the body as it arrives, in place of <see cref="Bytes"/>.</summary>
    public IResponseSink? Sink { get; set; }

    /// <summary>0 when no answer came.</summary>
    public int StatusCode { get; private set; }

    /// <summary>Null on success. It holds the digits of a failing status, and never the address.</summary>
    public string? Error { get; private set; }

    /// <summary>No complete answer came.</summary>
    public bool IsNetworkError => Error is not null && StatusCode == 0;

    /// <summary>The server answered, but not with what was asked for.</summary>
    public bool IsHttpError => StatusCode >= 300;

    /// <summary>
    /// Empty until the request has finished, after a failure without an answer, and when a Sink
    /// took the body. A failing status keeps its body here.
    /// </summary>
    public byte[] Bytes { get; private set; } = [];

    public string Text => TextAsset.Decode(Bytes);

    public long DownloadedBytes { get; private set; }

    public static bool AnyInFlight => _inFlight > 0;

    public static HttpRequest Get(string url) => new(HttpMethod.Get, url, null);

    public static HttpRequest Post(string url, byte[] body, string contentType = "application/json") =>
        new(HttpMethod.Post, url, body) { Headers = { ["Content-Type"] = contentType } };

    public static HttpRequest Post(string url, string body, string contentType = "application/json") =>
        Post(url, Encoding.UTF8.GetBytes(body), contentType);

    public static HttpRequest Put(string url, string body, string contentType = "application/json") =>
        new(HttpMethod.Put, url, Encoding.UTF8.GetBytes(body)) { Headers = { ["Content-Type"] = contentType } };

    /// <returns>The request, to be yielded.</returns>
    public HttpRequest Send()
    {
        if (_sent)
            throw new InvalidOperationException("A request is sent only once.");

        _sent = true;
        // With a Timeout of 10 the request is cancelled ten seconds after this line, however busy
        // it is. With 0, Receive moves the deadline at each chunk: under a limit of 30 seconds,
        // data at second 25 extends it to second 55.
        _cancel.CancelAfter(Timeout > 0 ? TimeSpan.FromSeconds(Timeout) : SilenceLimit);
        _ = Run(Host.Current);
        return this;
    }

    public void Abort()
    {
        // The abort is recorded before the cancellation. Cancelling makes Run post an outcome of
        // its own, which Finish drops because the request is already done.
        Finish(Failed("Request aborted"));
        _cancel.Cancel();
    }

    private HttpRequest(HttpMethod method, string url, byte[]? body) => (_method, Url, _body) = (method, url, body);

    private static Outcome Failed(string error) => new(0, [], error);

    /// <summary>
    /// Turns an exception into a short fixed text, so that neither the address nor the exception's
    /// own message reaches Error. A cancellation reads as a timeout.
    /// </summary>
    private static string Describe(Exception error) =>
        error switch
        {
            OperationCanceledException => TimeoutError,
            HttpRequestException { HttpRequestError: HttpRequestError.NameResolutionError } =>
                "Cannot resolve the host",
            HttpRequestException { HttpRequestError: HttpRequestError.ConnectionError } => "Cannot connect to the host",
            HttpRequestException { HttpRequestError: HttpRequestError.SecureConnectionError } =>
                "The secure connection was rejected",
            FormatException or InvalidOperationException or NotSupportedException or ArgumentException =>
                "Malformed request",
            _ => "The connection failed",
        };

    private async Task Run(Host host)
    {
        Interlocked.Increment(ref _inFlight);
        Outcome outcome;
        try
        {
            outcome = await Exchange(_body is null ? host.Http : host.PostingHttp).ConfigureAwait(false);
        }
        catch (Exception error)
        {
            outcome = Failed(Describe(error));
        }
        // The outcome is dropped when another host has taken over since Send, and the request then
        // does not complete through this path.
        if (Host.Running == host)
            MainThread.Post(() => Finish(outcome));
        Interlocked.Decrement(ref _inFlight);
    }

    private async Task<Outcome> Exchange(HttpClient client)
    {
        using var message = new HttpRequestMessage(_method, Url)
        {
            Content = _body is null ? null : new ByteArrayContent(_body),
        };
        foreach (var (name, value) in Headers)
        {
            // The headers are added without validation below, so a line break, which would end the
            // header early, is refused here. It surfaces as "Malformed request".
            if (value.AsSpan().ContainsAny('\r', '\n'))
                throw new FormatException("A header holds a line break.");
            // The message refuses headers that describe a body, such as Content-Type, and these go
            // to the content instead. Without a body they are dropped.
            if (!message.Headers.TryAddWithoutValidation(name, value))
                message.Content?.Headers.TryAddWithoutValidation(name, value);
        }

        var token = _cancel.Token;
        using var response = await client
            .SendAsync(message, HttpCompletionOption.ResponseHeadersRead, token)
            .ConfigureAwait(false);
        var status = (int)response.StatusCode;
        var headers = response.Content.Headers;
        var received = new MemoryStream();
        // The sink is asked whatever the status is, so it has to check the code itself before it
        // takes an error page for the file. If it declines, the status alone decides the outcome.
        if (Sink?.Begin(status, headers.ContentLength, headers.ContentRange?.From) ?? true)
            await Receive(response.Content, received, token).ConfigureAwait(false);

        return new Outcome(
            status,
            received.ToArray(),
            status < 300 ? null : $"HTTP/{response.Version} {status} {response.ReasonPhrase}"
        );
    }

    private async Task Receive(HttpContent content, MemoryStream received, CancellationToken token)
    {
        using var stream = await content.ReadAsStreamAsync(token).ConfigureAwait(false);
        var chunk = new byte[ChunkSize];
        while (await stream.ReadAsync(chunk, token).ConfigureAwait(false) is > 0 and var count)
        {
            if (Timeout == 0)
                _cancel.CancelAfter(SilenceLimit);
            // A body of exactly MaxBytes still fits. One byte more, or a sink that answers false,
            // throws, and the request ends with status 0 even though the server had answered.
            if (Sink is null && received.Length + count <= MaxBytes)
                received.Write(chunk, 0, count);
            else if (Sink is null || !Sink.ReceiveData(chunk.AsSpan(0, count)))
                throw new IOException("The body was turned away.");

            DownloadedBytes += count;
            // Progress stays as it is when the server names no length. With a length of 262144
            // bytes, the first 65536 give 0.25.
            if (content.Headers.ContentLength is > 0 and var total)
                Progress = Maths.Clamp01(DownloadedBytes / (float)total);
        }
    }

    private void Finish(Outcome outcome)
    {
        if (IsDone)
            return;

        (StatusCode, Bytes, Error) = outcome;
        Complete();
    }

    private readonly record struct Outcome(int Status, byte[] Bytes, string? Error);
}
