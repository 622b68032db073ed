using System.Collections.Concurrent;
using Silk.NET.OpenGL;

namespace ZV.Desktop;

/// <summary>
/// The device's copy of an asset. One that is simply dropped is deleted after the collector has found it.
/// </summary>
internal abstract class GlResource : IDisposable
{
    private readonly ConcurrentQueue<GlResource> _dropped;

    protected GlResource(GlDevice device)
    {
        Device = device;
        Gl = device.Gl;
        _dropped = device.Dropped;
    }

    ~GlResource() => _dropped.Enqueue(this);

    public GlDevice Device { get; }
    protected GL Gl { get; }

    public void Dispose()
    {
        GC.SuppressFinalize(this);
        _dropped.Enqueue(this);
    }

    /// <summary>Runs on the thread that owns the context.</summary>
    public abstract void Delete();
}
