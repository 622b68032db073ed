/*
 * Keeps, for each message id, the index of its last answer and the action that sends the request,
 * which is null once answered. Send stores and runs the action, Recv marks it answered, and
 * SendRemainPackets runs those still open again.
 */
using ZV.Rmi;

namespace ZV.Network;

/// <summary>Remembers numbered requests until they are answered, so that they can be sent again.</summary>
public static class PacketManager
{
    private static readonly Dictionary<MessageId, Info> _requests = [];
    private static Action? _allReceived;

    public static void Clear() => _requests.Clear();

    public static void Send(MessageId id, Action<int> action)
    {
        if (Main.PlayWithoutServer)
        {
            action(0);
            return;
        }

        // An unknown id yields index 0. After an answer with index 5, the next request of that id
        // carries 5.
        var index = _requests.GetValueOrDefault(id).Index;
        _requests[id] = new(index, action);
        action(index);
    }

    public static void Recv(MessageId id, int index)
    {
        if (!_requests.ContainsKey(id))
        {
            Logger.error("보내지도 않은 패킷의 RES 를 받을수 없을텐데...{0} - {1}", id, index);
            return;
        }

        _requests[id] = new(index, null);
        if (_requests.Values.All(request => request.RequestAction is null))
            OneShot.Run(ref _allReceived);
    }

    /// <param name="callback">Runs once every request has its answer.</param>
    public static void SendRemainPackets(Action? callback)
    {
        _allReceived = callback;
        // Iterates over a copy, because an action may call Send or Recv and so change the
        // dictionary.
        foreach (var request in _requests.Values.ToList())
            request.RequestAction?.Invoke(request.Index);
    }

    private readonly record struct Info(int Index, Action<int>? RequestAction);
}
