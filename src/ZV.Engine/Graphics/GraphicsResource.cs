namespace ZV.Engine;

/// <summary>An asset of which the graphics device keeps a copy. The copy is made again whenever it is needed.</summary>
public abstract class GraphicsResource : Asset
{
    /// <summary>Belongs to the graphics device.</summary>
    public IDisposable? DeviceCopy { get; set; }

    /// <summary>Frees the device's copy.</summary>
    public void Release()
    {
        DeviceCopy?.Dispose();
        DeviceCopy = null;
    }

    protected override void OnDestroy() => Release();
}
