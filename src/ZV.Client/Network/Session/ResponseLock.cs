using ZV.Rmi;

namespace ZV.Network;

/// <summary>The answers that are awaited. While one is, no second request for it leaves.</summary>
public static class ResponseLock
{
    private static readonly HashSet<MessageId> _answers =
    [
        .. GameS2C.Common.RmiIDList,
        .. ChatS2C.Common.RmiIDList,
        .. ConnectionQueueS2C.Common.RmiIDList,
    ];

    private static readonly List<MessageId> _waitingRmiIDList = [];

    /// <summary>The answer that the last refused request asked for.</summary>
    private static MessageId? _refused;

    /// <summary>How often all answers were given up.</summary>
    private static int _givenUp;

    /// <summary>Set by every lock, cleared by any release.</summary>
    public static bool IsWaitingPacket { get; private set; }

    public static void Init() => UnlockAll();

    /// <returns>True when the answer was already awaited, and the caller must not send.</returns>
    public static bool Lock(MessageId id)
    {
        if (!_answers.Contains(id))
            throw new ArgumentOutOfRangeException(nameof(id), id, "No server sends this message.");
        if (_waitingRmiIDList.Contains(id))
        {
            _refused = id;
            return true;
        }

        _waitingRmiIDList.Add(id);
        IsWaitingPacket = true;
        return false;
    }

    public static void Unlock(MessageId id, bool pairPacket = true)
    {
        _waitingRmiIDList.Remove(id);
        IsWaitingPacket = false;
    }

    public static void UnlockAll()
    {
        _waitingRmiIDList.Clear();
        _givenUp++;
        IsWaitingPacket = false;
        GameReceiver.DropQueuedCallbacks();
    }

    /// <summary>
    /// Sends what somebody waits for. News, such as of an event that opens, may have asked for the same a moment before:
    /// the request is dropped then, and goes out again after that answer.
    /// </summary>
    public static void Insist(Action request)
    {
        _refused = null;
        request();
        if (_refused is not { } answer)
            return;

        // A request that is answered at once may send the next within its own call, and must not take its refusal.
        _refused = null;
        var givenUp = _givenUp;
        CoroutineDelegate.Instance.When(
            () => !_waitingRmiIDList.Contains(answer),
            () =>
            {
                // Whoever waited is gone once all answers were given up, as after a lost connection.
                if (givenUp == _givenUp)
                    Insist(request);
            }
        );
    }

    /// <summary>In the order of locking.</summary>
    public static IReadOnlyList<MessageId> GetWaitingRmiList() => _waitingRmiIDList;
}
