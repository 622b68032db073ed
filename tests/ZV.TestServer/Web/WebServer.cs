/*
 * Answers HTTP requests on the loopback address from inside Pump, on the thread that calls it.
 * Handlers join through Route, on which Serve and Answer build; one accept task stays pending
 * between calls, and a Pump that finds it complete handles that one request. The route list and
 * the heard paths have no locks, so registering, pumping and reading belong on one thread.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace ZV.TestServer;

/// <summary>The one HTTP port on which all web services answer.</summary>
public sealed class WebServer : IDisposable
{
    private const int PortAttempts = 10;

    private static readonly JsonSerializerOptions _json = new()
    {
        IncludeFields = true,
        NumberHandling = JsonNumberHandling.AllowReadingFromString,
        Converters = { new JsonStringEnumConverter() },
    };

    private readonly List<(string Prefix, Action<HttpListenerContext> Handle)> _routes = [];
    private readonly HttpListener _listener;
    private Task<HttpListenerContext> _next;

    public WebServer(int port)
    {
        // The listener cannot ask for a free port itself, and one found free may be taken before it starts.
        for (var attempt = 1; ; attempt++)
        {
            // Address is built from Port, so the port must be set before the listener gets its
            // prefix. Each attempt takes a new listener and, with port 0, a new port; a fixed port
            // that is taken throws at once, as does the tenth failure.
            Port = port == 0 ? FreePort() : port;
            _listener = new() { Prefixes = { Address } };
            try
            {
                _listener.Start();
                break;
            }
            catch (HttpListenerException) when (port == 0 && attempt < PortAttempts) { }
        }

        _next = _listener.GetContextAsync();
    }

    public int Port { get; }
    public string Address => $"http://{IPAddress.Loopback}:{Port}/";

    /// <summary>The path of every request so far.</summary>
    public List<string> Heard { get; } = [];

    public static void Reply(HttpListenerContext exchange, byte[] body) =>
        exchange.Response.Close(body, willBlock: true);

    /// <summary>
    /// Declared as object, the record is serialized by its runtime type.
    /// </summary>
    public static void ReplyJson(HttpListenerContext exchange, object record) =>
        Reply(exchange, JsonSerializer.SerializeToUtf8Bytes(record, _json));

    /// <summary>The longest prefix that fits a path gets the request.</summary>
    public void Route(string prefix, Action<HttpListenerContext> handle) => _routes.Add((prefix, handle));

    public void Serve(string path, byte[] file) => Route(path, exchange => Reply(exchange, file));

    public void Serve(string path, string text) => Serve(path, Encoding.UTF8.GetBytes(text));

    public void Answer<TRequest>(string path, Func<TRequest, object> answer) =>
        Route(
            path,
            exchange =>
                ReplyJson(exchange, answer(JsonSerializer.Deserialize<TRequest>(exchange.Request.InputStream, _json)!))
        );

    /// <returns>Whether a request had arrived.</returns>
    public bool Pump()
    {
        if (!_next.IsCompleted)
            return false;

        var exchange = _next.Result;
        // The next accept starts before the handler runs, so a handler that throws does not leave
        // the finished exchange to be handled again.
        _next = _listener.GetContextAsync();
        // Empty segments are dropped: "//a//b/" becomes "a/b" and the root becomes "", so prefixes
        // are registered without a leading slash.
        var path = string.Join(
            '/',
            exchange.Request.Url!.AbsolutePath.Split('/', StringSplitOptions.RemoveEmptyEntries)
        );
        Heard.Add(path);
        // The sort is stable, so of two routes with the same prefix the first one added wins.
        var handle = _routes
            .Where(route => path.StartsWith(route.Prefix))
            .OrderByDescending(route => route.Prefix.Length)
            .Select(route => route.Handle)
            .FirstOrDefault(NotFound);
        handle(exchange);
        return true;
    }

    public void Dispose() => _listener.Abort();

    private static void NotFound(HttpListenerContext exchange)
    {
        exchange.Response.StatusCode = (int)HttpStatusCode.NotFound;
        exchange.Response.Close();
    }

    private static int FreePort()
    {
        using var probe = new TcpListener(IPAddress.Loopback, 0);
        probe.Start();
        return ((IPEndPoint)probe.LocalEndpoint).Port;
    }
}
