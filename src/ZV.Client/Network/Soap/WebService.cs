using System.Collections.Concurrent;
using ZV.Network.Soap;

namespace ZV.Network;

/// <summary>
/// Holds a SOAP client, and carries its completions over to the thread that calls <see cref="Update"/>.
/// </summary>
public class WebService<T>
    where T : SoapClient, new()
{
    private readonly ConcurrentQueue<Action> _eventQueue = [];

    public T Service { get; private set; } = new();

    public void Init(string guid) => Service = new() { ConnectionGroupName = guid };

    public void SetTimeout(int timeMS) => Service.Timeout = timeMS;

    public void SetURL(string url) => Service.Url = url;

    /// <summary>Safe from any thread.</summary>
    public void AddEvent(Action action) => _eventQueue.Enqueue(action);

    public void Update()
    {
        while (_eventQueue.TryDequeue(out var action))
            action();
    }
}
