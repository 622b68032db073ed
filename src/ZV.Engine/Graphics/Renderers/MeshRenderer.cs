/*
 * Hands its mesh to each view at the object's current pose, and keeps its world box until the pose
 * or the mesh's own box changes.
 */
namespace ZV.Engine;

/// <summary>Draws a rigid mesh.</summary>
public sealed class MeshRenderer : Renderer
{
    public Mesh? Mesh;

    /// <summary>
    /// Null until the first read, so the box is worked out then.
    /// </summary>
    private (int Pose, Bounds Local)? _boundsKey;
    private Bounds _bounds;

    public override Bounds Bounds
    {
        get
        {
            var key = (Pose: Transform.Version, Local: Mesh?.Bounds ?? default);
            if (_boundsKey != key)
                (_boundsKey, _bounds) = (key, key.Local.Transformed(Transform.LocalToWorld));
            return _bounds;
        }
    }

    internal override void Submit(CameraView view)
    {
        if (Mesh is not null)
            view.AddMesh(this, Mesh, Transform.LocalToWorld, Vector4.One);
    }
}
