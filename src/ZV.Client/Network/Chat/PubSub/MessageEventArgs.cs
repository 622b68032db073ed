namespace ZV.WebSocketMessage;

/// <summary>Announces a message from the web socket.</summary>
public sealed class MessageEventArgs(WebsocketMessage data) : EventArgs
{
    public WebsocketMessage Data => data;
}
