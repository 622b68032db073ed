/*
 * Sends requests through the engine's HttpRequest to a handler that answers within the process,
 * and checks the outcome once frames have run. Echo chooses its behaviour by the path of the
 * address: a status number, a refusal, a wait without end or a stream from Flood. Restart gives
 * the host this handler and so must come before the request is made.
 */
using System.Net;

namespace ZV.Engine.Tests;

public sealed class HttpRequestTests : EngineTest
{
    [Theory]
    [InlineData("http://host/200", null, false, false)]
    [InlineData("http://host/503", "HTTP/1.1 503 Service Unavailable", false, true)]
    [InlineData("http://host:400/refused", "Cannot connect to the host", true, false)]
    [InlineData("http://host/slow", "Request timeout", true, false)]
    [InlineData("http://host/endless", "The connection failed", true, false)]
    [InlineData("no address", "Malformed request", true, false)]
    public void ARequestEndsInALaterFrameWithItsOutcome(string url, string? error, bool network, bool http)
    {
        Restart(new HostOptions { ContentFolders = [], HttpHandler = new Echo() });
        var request = HttpRequest.Post(url, "héllo");
        request.Timeout = 1;

        // Even a malformed address must not be done at once: the outcome comes only with a later
        // frame.
        Assert.False(request.Send().IsDone);
        Assert.True(Host.RunUntil(() => request.IsDone));

        Assert.Equal((error, network, http), (request.Error, request.IsNetworkError, request.IsHttpError));
        // An HTTP error such as 503 still delivers its body, while a network error leaves the text
        // empty. The é shows that the body's encoding survives the trip.
        Assert.Equal(network ? "" : "application/json héllo", request.Text);
    }

    [Fact]
    public void ASilentServerFailsTheRequestWithoutATimeoutToo()
    {
        Restart(new HostOptions { ContentFolders = [], HttpHandler = new Echo() });
        var request = HttpRequest.Get("http://host/stalled");
        // Timeout is left alone here, so it is the silence after the first bytes that must end the
        // request, with the same error as a timeout.
        request.SilenceLimit = TimeSpan.FromMilliseconds(50);
        request.Send();

        Assert.True(Host.RunUntil(() => request.IsDone));
        Assert.Equal(HttpRequest.TimeoutError, request.Error);
    }

    private sealed class Echo : HttpMessageHandler
    {
        protected override async Task<HttpResponseMessage> SendAsync(
            HttpRequestMessage request,
            CancellationToken token
        )
        {
            // Drops the leading slash, so "/503" becomes "503", which is parsed as the status
            // below.
            var path = request.RequestUri!.AbsolutePath[1..];
            if (path == "refused")
                throw new HttpRequestException(HttpRequestError.ConnectionError, request.RequestUri.ToString());
            // Only the token can end this wait, so the request must cancel it when its time is up.
            if (path == "slow")
                await Task.Delay(Timeout.Infinite, token).ConfigureAwait(false);
            // Answered before the body is read, because the Get for "stalled" brings none.
            if (path is "endless" or "stalled")
                return new() { Content = new StreamContent(new Flood(path == "endless" ? long.MaxValue : 1000)) };

            var body = await request.Content!.ReadAsStringAsync(token).ConfigureAwait(false);
            return new((HttpStatusCode)int.Parse(path))
            {
                Content = new StringContent($"{request.Content.Headers.ContentType} {body}"),
            };
        }
    }

    /// <summary>So many bytes, and then nothing more, but no end either.</summary>
    private sealed class Flood(long length) : MemoryStream
    {
        public override async ValueTask<int> ReadAsync(Memory<byte> buffer, CancellationToken token = default)
        {
            // Returning 0 would mark the end of the stream, so it waits for cancellation instead.
            if (length <= 0)
                await Task.Delay(Timeout.Infinite, token).ConfigureAwait(false);
            // Whole buffers are counted: with a length of 1000 and a buffer of 4096, the first
            // read returns 4096 and the second waits.
            length -= buffer.Length;
            return buffer.Length;
        }
    }
}
