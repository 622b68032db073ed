using ZV.TestServer;

namespace ZV.Scenarios;

/// <summary>A scenario's web: nothing but its own test server, if it has one.</summary>
internal sealed class LoopbackOnly()
    : DelegatingHandler(new SocketsHttpHandler { UseProxy = false, PooledConnectionIdleTimeout = Host.LongestIdle })
{
    public int? Port { get; set; }

    protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancel)
    {
        if (Port is not { } port || request.RequestUri is not { IsLoopback: true } address)
            return Task.FromException<HttpResponseMessage>(new HttpRequestException("A scenario has no network."));

        // The design data names a fixed port, which scenarios that run side by side cannot share.
        if (address.Port == Servers.SampleWebPort)
            request.RequestUri = new UriBuilder(address) { Port = port }.Uri;
        return base.SendAsync(request, cancel);
    }
}
