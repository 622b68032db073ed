/*
 * Runs a callback on its own thread at a fixed interval, first after one full interval, until
 * Dispose sets the event that the thread waits on.
 */
namespace ZV.Network;

/// <summary>Sends the heartbeat from the background until it is disposed.</summary>
internal sealed class PingThread : IDisposable
{
    private readonly ManualResetEventSlim _aborted = new();
    private readonly Thread _thread;

    public PingThread(Action sendPing)
    {
        _thread = new Thread(() =>
        {
            while (!_aborted.Wait(TimeSpan.FromSeconds(Setting.GameServerSendPingInterval)))
                sendPing();
        })
        {
            Name = "Ping",
            IsBackground = true,
        };
        _thread.Start();
    }

    public void Dispose()
    {
        _aborted.Set();
        // The loop must have ended before the event it waits on is disposed.
        _thread.Join();
        _aborted.Dispose();
    }
}
