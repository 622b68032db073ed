/*
 * Runs one web socket session at a time for the chat service. Open starts a background task that
 * connects and reads messages, and the task posts its news to the main thread, where the state
 * changes and the callbacks run. The session's cancellation source marks it as current: ending the
 * session cancels it, and news still queued from it is then dropped. Set the address, user, token
 * and callbacks before Open.
 */
using System.Net.WebSockets;
using System.Text;
using ZV.WebSocketMessage;

namespace ZV;

/// <summary>
/// The chat service's web socket. Its callbacks run on the main thread, each once; frames go to the handler beside it.
/// </summary>
public sealed class ChatSocket : Behaviour
{
    private const int ChunkBytes = 4096;
    /// <summary>
    /// 1 &lt;&lt; 20 is 1,048,576 bytes, or 256 full chunks.
    /// </summary>
    private const int MaxMessageBytes = 1 << 20;

    private CancellationTokenSource? _session;
    private Action? _onOpen;
    private Action? _onClose;
    private Action? _onError;

    public string Address { get; set; } = "";
    public int Port { get; set; }
    public string UserID { get; set; } = "";
    public string Token { get; set; } = "";
    public bool IsConnected { get; private set; }

    /// <summary>
    /// A session exists from Open on, but IsConnected waits for the socket, so this is true in
    /// between.
    /// </summary>
    internal bool IsOpening => _session is not null && !IsConnected;

    public void SetCallbacks(Action? onOpen, Action? onClose, Action? onError) =>
        (_onOpen, _onClose, _onError) = (onOpen, onClose, onError);

    public void Open()
    {
        // Covers a session that is still opening as well as an open one.
        if (_session is not null)
            return;

        _session = new();
        // Escaping keeps the token within one path segment: "a/b" becomes "a%2Fb".
        var url = $"ws://{Address}:{Port}/ws/{UserID}/{Uri.EscapeDataString(Token)}";
        // Both are fetched here, on the calling thread, so the background task touches neither the
        // scene nor _session.
        var (handler, cancel) = (SceneObject.GetComponent<MessageHandler>()!, _session.Token);
        _ = Task.Run(() => Run(url, handler, cancel));
    }

    public void Close() => End(ref _onClose);

    /// <summary>The attempt is over, whether or not it got as far as the socket.</summary>
    public void Fail() => End(ref _onError);

    /// <summary>
    /// Only cancels, so no callback runs for a destroyed object.
    /// </summary>
    protected override void OnDestroy() => _session?.Cancel();

    private static async Task<(byte[] Bytes, bool IsText)?> Receive(WebSocket socket, CancellationToken cancel)
    {
        using var message = new MemoryStream();
        var chunk = new byte[ChunkBytes];
        // The size is tested before each read. A message that ends with the 256th full chunk is
        // returned; one that goes on after it throws, which Run reports as a failure.
        while (message.Length < MaxMessageBytes)
        {
            var frame = await socket.ReceiveAsync(chunk, cancel);
            if (frame.MessageType == WebSocketMessageType.Close)
                return null;

            message.Write(chunk, 0, frame.Count);
            if (frame.EndOfMessage)
                return (message.ToArray(), frame.MessageType == WebSocketMessageType.Text);
        }
        throw new WebSocketException("The message is too long.");
    }

    private void End(ref Action? callback)
    {
        // The session is cleared before the callback runs, so the callback may call Open at once.
        _session?.Cancel();
        (_session, IsConnected) = (null, false);
        OneShot.Run(ref callback);
    }

    private void Opened()
    {
        IsConnected = true;

        // The caller has its answer; a later fault must not reach it as a failed attempt.
        _onError = null;
        OneShot.Run(ref _onOpen);
    }

    private async Task Run(string url, MessageHandler handler, CancellationToken cancel)
    {
        using var socket = new ClientWebSocket();
        try
        {
            await socket.ConnectAsync(new(url), cancel);
            Report(Opened);
            // A close frame makes Receive return null, which does not match the pattern and ends
            // the loop.
            while (await Receive(socket, cancel) is var (bytes, isText))
                Report(() => handler.OnData(bytes, isText ? Encoding.UTF8.GetString(bytes) : null, !isText));
            await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, cancel);
            Report(Close);
        }
        catch (Exception exception)
            when (exception is WebSocketException or OperationCanceledException or UriFormatException)
        {
            Report(Fail);
        }

        void Report(Action news) =>
            MainThread.Post(() =>
            {
                // Tested on the main thread when the news is due, not when it is posted. After
                // Close, the cancelled read throws and posts Fail, and this test drops it.
                if (!cancel.IsCancellationRequested)
                    news();
            });
    }
}
