namespace ZV.Engine;

/// <summary>How a particle's quad is turned.</summary>
public enum ParticleFacing
{
    Camera,

    /// <summary>Lying flat.</summary>
    Up,

    /// <summary>Towards the camera, drawn out along its course.</summary>
    Stretched,

    /// <summary>As its system's object is turned.</summary>
    Local,
}
