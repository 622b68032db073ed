/*
 * Checks which HTTP answers make the login server count as reachable, with a ping of zero or more
 * meaning yes. StatusFromHost replies in place of the network and takes the status from the host
 * name, so s503 answers 503.
 */
using System.Net;

namespace ZV.Tests;

public sealed class PingTests() : ClientTest(options: new HostOptions { HttpHandler = new StatusFromHost() })
{
    // A 403 still proves that a server is there, but it gives no text.
    [Theory]
    [InlineData(200, true, "( 주소 : http://s200/HeartBeat, 내용 : 200 )")]
    [InlineData(403, true, "")]
    [InlineData(503, false, "( 주소 : http://s503/HeartBeat, 내용 : HTTP/1.1 503 Service Unavailable )")]
    public void AServerThatAnswersOrForbidsIsReachable(int status, bool reachable, string message)
    {
        (bool, string)? answer = null;
        VeskarUtilPlugin.GetLoginServerPing($"http://s{status}/", (ping, text) => answer = (ping >= 0, text));

        // The answer comes through a callback while the host is stepped, so it stays null until
        // then.
        Host.RunUntil(() => answer is not null);
        Assert.Equal((reachable, message), answer);
    }

    private sealed class StatusFromHost : HttpMessageHandler
    {
        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken token) =>
            Task.FromResult(new HttpResponseMessage((HttpStatusCode)int.Parse(request.RequestUri!.Host[1..])));
    }
}
