/*
 * Bridges two threads: OnReceivedData queues each message on the thread that raises the event, and
 * OnUpdate later converts the queued ones and passes them to Deliver, which picks the notice,
 * whisper or normal chat path. WebSocketMessenger calls Deliver directly for history lines.
 */
using System.Collections.Concurrent;

namespace ZV.WebSocketMessage;

/// <summary>
/// Hands the messages of the <see cref="MessageHandler"/> on its object to the chat, on the main thread.
/// </summary>
public sealed class MessageReceiver : Behaviour
{
    private readonly ConcurrentQueue<WebsocketMessage> _waiting = [];
    private MessageHandler? _handler;

    public void OnReceivedData(object? sender, EventArgs args)
    {
        if (args is MessageEventArgs message)
            _waiting.Enqueue(message.Data);
    }

    protected override void OnEnable()
    {
        // The MessageHandler has to be on the object before this runs. The field lets OnDisable
        // unsubscribe from the same one.
        _handler = SceneObject.GetComponent<MessageHandler>();
        _handler?.ReceivedData += OnReceivedData;
    }

    protected override void OnDisable() => _handler?.ReceivedData -= OnReceivedData;

    protected override void OnUpdate()
    {
        // The count is taken once, so new arrivals cannot prolong the loop: with 3 queued and 2
        // more coming in meanwhile, 3 are taken and 2 wait for the next update.
        for (var left = _waiting.Count; left > 0 && _waiting.TryDequeue(out var message); left--)
        {
            if (Convert(message) is { } line)
                Deliver(line);
        }
    }

    internal static void Deliver(Shared.ChatData line)
    {
        if (line.ChatType == Shared.ChatType.System)
            Network.ChatReceiver.ShowNotice(line.Content, onNoticeLine: true);
        else if (line.ChatType == Shared.ChatType.Whisper)
            ChatManager.Instance?.ReceivedMessageWhisper(line.FromHeroName, line.FromHIDX, line.Content);
        else
            ChatManager.Instance?.ReceivedMessageNormal(0, false, line);
    }

    private static Shared.ChatData? Convert(WebsocketMessage message)
    {
        try
        {
            var line = new Shared.ChatData();
            message.ConvertChatData(ref line);
            return line;
        }
        catch (Exception exception) when (exception is ArgumentException or FormatException or OverflowException)
        {
            // A message that cannot be converted ends here, so the loop in OnUpdate goes on to the
            // next.
            Logger.error("Dropped a chat message: {0}", exception.Message);
            return null;
        }
    }
}
