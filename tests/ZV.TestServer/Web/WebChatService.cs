/*
 * Hands the client a token over HTTP, accepts a web socket whose path ends in that token, and then
 * pushes chat lines through it. Only the latest socket is kept.
 */
using System.Net;
using System.Net.WebSockets;
using System.Text.Json;

namespace ZV.TestServer;

/// <summary>The chat's other transport: it knows every hero already, and pushes lines over a web socket.</summary>
public sealed class WebChatService : IDisposable
{
    private const string Token = "socket-token";

    private WebSocket? _socket;

    public WebChatService(WebServer web)
    {
        web.Serve("_healthcheck", "");
        web.Route("api/client/", exchange => WebServer.ReplyJson(exchange, new { token = Token }));
        web.Route("ws/", Accept);
    }

    public void Say(long heroIdx, string name, string line)
    {
        var message = new
        {
            from_client = $"{heroIdx}",
            from_client_name = name,
            data = line,
            message_type = nameof(Shared.ChatType.Normal),
            channel_type = nameof(Shared.ChannelType.Field),
        };
        // A client must have connected first. Wait blocks until the line is sent and lets a
        // failure surface in the caller.
        _socket!
            .SendAsync(JsonSerializer.SerializeToUtf8Bytes(message), WebSocketMessageType.Text, true, default)
            .Wait();
    }

    public void Dispose() => _socket?.Dispose();

    private void Accept(HttpListenerContext exchange)
    {
        // For a path of /ws/socket-token the last segment is the token itself.
        if (exchange.Request.Url!.Segments[^1] != Token)
            throw new InvalidOperationException("The client opened the socket without its token.");

        // A client that connects again replaces its earlier socket, which is released here.
        Dispose();
        _socket = exchange.AcceptWebSocketAsync(null).Result.WebSocket;
    }
}
