namespace ZV.Engine;

/// <summary>
/// Triangles that casts meet from the front. Meant for ground and walls: it is slow to move, and no trigger.
/// </summary>
public sealed class MeshCollider : Collider
{
    private (Mesh? Mesh, int Version, Matrix4x4 ToWorld)? _baked;

    /// <summary>When empty, whatever the mesh renderers at and under the object draw.</summary>
    [Authored]
    public Mesh? Mesh
    {
        get;
        set => Change(ref field, value);
    }

    internal override MeshShape Shape { get; } = new();

    internal override void UpdateShape()
    {
        var wanted = (Mesh, Mesh?.Version ?? 0, Transform.LocalToWorld);
        if (_baked == wanted)
            return;

        _baked = wanted;
        Shape.Set(
            Mesh is { } own
                ? [.. Corners(own, Transform)]
                : [.. GetComponentsInChildren<MeshRenderer>().SelectMany(drawn => Corners(drawn.Mesh, drawn.Transform))]
        );
    }

    private static IEnumerable<Vector3> Corners(Mesh? mesh, Transform place)
    {
        var corners = mesh?.Indices.Select(index => place.TransformPoint(mesh.Positions[index])) ?? [];

        // A mirrored object would turn its faces inwards.
        return place.LocalToWorld.GetDeterminant() < 0 ? corners.Reverse() : corners;
    }
}
