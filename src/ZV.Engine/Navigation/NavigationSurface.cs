namespace ZV.Engine;

/// <summary>Lays a navigation mesh into the scene.</summary>
public sealed class NavigationSurface : NavigationSource
{
    [Authored]
    public NavigationMesh? Mesh
    {
        get;
        set => Change(ref field, value);
    }
}
