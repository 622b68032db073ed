namespace ZV.Engine;

/// <summary>Casts its material along its forward axis onto the solid, rigid meshes inside its box.</summary>
public sealed class Projector : Component
{
    internal static readonly LiveList<Projector> Running = [];

    /// <summary>Of a "Projector" shader. Without one it casts a blob shadow.</summary>
    public Material? Material;

    /// <summary>Half the picture's height.</summary>
    public float OrthographicSize = 1;
    public float Aspect = 1;
    public float NearClip = 0;
    public float FarClip = 10;

    /// <summary>The mask of the layers that receive nothing.</summary>
    public int IgnoreMask = Layers.Mask("Hero", "RemoteHero", "Enemy", "Monster", "NPC");

    /// <summary>From the unit cube to the world.</summary>
    internal Matrix4x4 BoxToWorld =>
        Matrix4x4.CreateTranslation(-0.5f, -0.5f, 0)
        * Matrix4x4.CreateScale(OrthographicSize * Aspect * 2, OrthographicSize * 2, FarClip - NearClip)
        * Matrix4x4.CreateTranslation(0, 0, NearClip)
        * Matrix4x4.Compose(Transform.Position, Transform.Rotation, Vector3.One);

    protected override void OnEnable() => Running.Add(this);

    protected override void OnDisable() => Running.Remove(this);
}
