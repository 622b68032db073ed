using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace ZV.Tests;

/// <summary>A web service on the loopback interface, with one fixed answer for each path.</summary>
internal sealed class WebServer : IDisposable
{
    /// <summary>As a status: the request is never answered.</summary>
    public const int Silence = 0;

    /// <summary>As a status: the body is the path to go to.</summary>
    public const int Redirect = 307;

    private readonly TcpListener _listener = new(IPAddress.Loopback, 0);

    public WebServer()
    {
        _listener.Start();
        Address = $"http://{_listener.LocalEndpoint}/";
        _ = Task.Run(async () =>
        {
            while (true)
                _ = Serve(await _listener.AcceptTcpClientAsync());
        });
    }

    public string Address { get; }

    public ConcurrentDictionary<string, (int Status, string Body)> Answers { get; } = [];

    /// <summary>The last body that each path was sent.</summary>
    public ConcurrentDictionary<string, string> Received { get; } = [];

    public void Answer(string path, object record) => Answers[path] = (200, Network.WebJson.Write(record));

    public void Dispose() => _listener.Dispose();

    private async Task Serve(TcpClient client)
    {
        using var reader = new StreamReader(client.GetStream());
        var path = (await reader.ReadLineAsync())!.Split(' ', '?')[1][1..];
        var body = Array.Empty<char>();
        while (await reader.ReadLineAsync() is { Length: > 0 } header)
            body = header.Split(':') is ["Content-Length", var length] ? new char[int.Parse(length)] : body;
        if (body.Length > 0)
            await reader.ReadBlockAsync(body);
        Received[path] = new string(body);

        var (status, text) = Answers.GetValueOrDefault(path, (404, ""));
        if (status == Silence)
            await reader.ReadToEndAsync();
        else
            await client
                .GetStream()
                .WriteAsync(
                    Encoding.UTF8.GetBytes(
                        $"HTTP/1.1 {status} Status\r\nConnection: close\r\n{(status == Redirect ? $"Location: /{text}\r\n" : "")}\r\n{text}"
                    )
                );
    }
}
