namespace ZV.Content.Art;

/// <summary>A bone, an attachment point or the holder of a mesh.</summary>
public sealed class ModelNode(string name, ModelNode? parent = null)
{
    public string Name => name;
    public ModelNode? Parent => parent;

    /// <summary>In the model's space, like <see cref="Rotation"/> and the vertices of <see cref="Mesh"/>.</summary>
    public Vector3 Position { get; init; }
    public Quaternion Rotation { get; init; } = Quaternion.Identity;
    public MeshBuilder? Mesh { get; init; }

    /// <summary>What the model's template adds to this node.</summary>
    public List<ModelComponent> Components { get; } = [];

    public Matrix4x4 ModelToNode =>
        Matrix4x4.CreateTranslation(-Position) * Matrix4x4.CreateFromQuaternion(Quaternion.Conjugate(Rotation));

    public Vector3 LocalPosition => Parent is null ? Position : Vector3.Transform(Position, Parent.ModelToNode);

    public Quaternion LocalRotation => Parent is null ? Rotation : Quaternion.Conjugate(Parent.Rotation) * Rotation;
}
