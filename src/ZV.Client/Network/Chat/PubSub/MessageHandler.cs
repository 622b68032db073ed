/*
 * Turns the text of a socket frame into a WebsocketMessage and raises ReceivedData with it, on the
 * thread that called OnData. MessageReceiver subscribes and queues the message for the main
 * thread.
 */
using System.Text.Json;

namespace ZV.WebSocketMessage;

/// <summary>Parses the web socket's frames, on whichever thread they arrive.</summary>
public sealed class MessageHandler : Behaviour
{
    public event EventHandler? ReceivedData;

    public void OnData(byte[] rawData, string? jsonText, bool isBinary)
    {
        Logger.debug("Received {1} data:\n{0}", isBinary ? rawData.Length : jsonText, isBinary ? "binary" : "string");
        if (Parse(jsonText) is { } message)
            ReceivedData?.Invoke(this, new MessageEventArgs(message));
    }

    private static WebsocketMessage? Parse(string? jsonText)
    {
        try
        {
            return Json.Deserialize<WebsocketMessage>(jsonText ?? "");
        }
        catch (JsonException exception)
        {
            // Text that is not valid JSON is logged and dropped: the null keeps OnData from
            // raising the event.
            Logger.warn("Failed to parse JSON string. Reason: {0} \n'{1}'", exception.Message, jsonText);
            return null;
        }
    }
}
