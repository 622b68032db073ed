using System.Runtime.CompilerServices;
using ZV.Rmi;

namespace ZV.Network;

/// <summary>
/// Receives the game server's messages. A method named like a message, with or without its first underscore, is bound
/// to it by the build. It takes the message's arguments, and may return false for "not handled".
/// </summary>
public sealed partial class GameReceiver : IReceiver
{
    private LoggingCallback? _logger_callback;
    private LoggingCallback? _logger_error_callback;

    public void init(RmiStub? stub, LoggingCallback logging_callback, LoggingCallback logging_error_callback)
    {
        (_logger_callback, _logger_error_callback) = (logging_callback, logging_error_callback);
        if (stub is not null)
            Bind((GameS2C.Stub)stub);
    }

    public void setSender(ISender sender) { }

    /// <summary>
    /// Left in its queue, the callback of a lost answer would get the next request's, and so on for ever.
    /// </summary>
    internal static void DropQueuedCallbacks()
    {
        ResGetShopGoodsListCallback.Clear();
        ResGetShopGoodsListOutlawCallback.Clear();
    }

    /// <summary>Releases the answer's lock and takes the callback that waited for it.</summary>
    private static T Answered<T>(
        MessageId answer,
        ref T? slot,
        [CallerArgumentExpression(nameof(slot))] string name = ""
    )
        where T : Delegate => Slots.Peek(AnsweredIfAsked(answer, ref slot), name);

    private static T? AnsweredIfAsked<T>(MessageId answer, ref T? slot)
        where T : Delegate
    {
        ResponseLock.Unlock(answer);
        return Slots.TryTake(ref slot);
    }

    private void _LOG(string msg, params object?[] args) => _logger_callback?.Invoke(msg, args);

    private void _LOG_ERROR(string msg, params object?[] args) => _logger_error_callback?.Invoke(msg, args);
}
