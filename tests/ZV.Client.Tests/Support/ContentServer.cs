/*
 * Speaks just enough HTTP over real loopback sockets to test downloads that resume or fail. The
 * constructor starts an accept loop that takes one connection at a time, reads the request line
 * and headers, and hands path and offset to Answer, which chooses a response and writes it through
 * Send. A test and the loop meet only in the concurrent collections: the test fills Files and
 * Faults and reads Requests. Only paths ending in .zip are noted, use up a fault or get a partial
 * response.
 */
using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace ZV.Tests;

/// <summary>A content server on the loopback interface that serves ranges and can be told to misbehave.</summary>
internal sealed class ContentServer : IDisposable
{
    private readonly TcpListener _listener = new(IPAddress.Loopback, 0);

    public ContentServer()
    {
        _listener.Start();
        // Port 0 asks the system for a free port, and the endpoint shows the real one only after
        // Start, so the order matters.
        Address = $"http://{_listener.LocalEndpoint}";
        _ = Task.Run(Accept);
    }

    public enum Fault
    {
        /// <summary>
        /// Must stay the zero value, because TryDequeue leaves it in fault when no fault is queued.
        /// </summary>
        None,
        CutHalfway,
        IgnoreRange,
        ServerError,
    }

    public string Address { get; }

    /// <summary>By path.</summary>
    public ConcurrentDictionary<string, byte[]> Files { get; } = [];

    /// <summary>What goes wrong with the next requests for zip files.</summary>
    public ConcurrentQueue<Fault> Faults { get; } = [];

    /// <summary>The zip files asked for, as "name@offset".</summary>
    public ConcurrentQueue<string> Requests { get; } = [];

    public void Dispose() => _listener.Dispose();

    /// <summary>
    /// Announces the full body length but writes only the first sent bytes. With a body of 1000 and
    /// sent at 500, the client is promised 1000 bytes and sees the connection close after 500.
    /// </summary>
    private static Task Send(Stream stream, string status, byte[] body, int sent, string headers = "") =>
        stream
            .WriteAsync(
                (byte[])
                    [
                        .. Encoding.ASCII.GetBytes(
                            $"HTTP/1.1 {status}\r\nConnection: close\r\nContent-Length: {body.Length}\r\n{headers}\r\n"
                        ),
                        .. body[..sent],
                    ]
            )
            .AsTask();

    private async Task Accept()
    {
        while (true)
        {
            using var client = await _listener.AcceptTcpClientAsync();
            var reader = new StreamReader(client.GetStream());
            var path = (await reader.ReadLineAsync() ?? "GET /").Split(' ', '?')[1];
            var offset = 0;
            // The blank line ends the headers. "Range: bytes=500-" splits into "Range: bytes",
            // "500" and "", so the offset is 500; without such a header it stays 0.
            while (await reader.ReadLineAsync() is { Length: > 0 } header)
                offset = header.StartsWith("Range:") ? int.Parse(header.Split('=', '-')[1]) : offset;
            await Answer(client.GetStream(), path, offset);
        }
    }

    private Task Answer(Stream stream, string path, int offset)
    {
        var fault = Fault.None;
        if (path.EndsWith(".zip"))
        {
            Requests.Enqueue($"{Path.GetFileName(path)}@{offset}");
            Faults.TryDequeue(out fault);
        }

        if (fault == Fault.ServerError || !Files.TryGetValue(path, out var file))
            return Send(stream, fault == Fault.None ? "404 Not Found" : "500 Oops", "error page"u8.ToArray(), 10);
        if (fault == Fault.IgnoreRange || !path.EndsWith(".zip"))
            return Send(stream, "200 OK", file, file.Length);

        // Offset 0 is answered with 206 as well. For a file of 1000 bytes and offset 400, the rest
        // is 600 bytes and the range reads 400-999/1000.
        var rest = file[offset..];
        var range = $"Content-Range: bytes {offset}-{file.Length - 1}/{file.Length}\r\n";
        return Send(
            stream,
            "206 Partial Content",
            rest,
            fault == Fault.CutHalfway ? rest.Length / 2 : rest.Length,
            range
        );
    }
}
