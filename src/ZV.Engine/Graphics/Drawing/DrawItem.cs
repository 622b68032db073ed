namespace ZV.Engine;

/// <summary>One draw call: a range of a mesh, or a list of quads.</summary>
public sealed class DrawItem
{
    public const int MaxLights = 4;

    public Mesh? Mesh { get; internal set; }
    public IndexRange Range { get; internal set; }
    public QuadList? Quads { get; internal set; }

    /// <summary>Null only for a <see cref="QuadBatch"/>.</summary>
    public Material? Material { get; internal set; }
    public PropertyBlock? Overrides { get; internal set; }
    public Vector4 Tint { get; internal set; }
    public Matrix4x4 Model { get; internal set; }

    /// <summary>For each bone, the three columns of its matrix from the mesh to the world.</summary>
    public Vector4[]? Bones { get; internal set; }

    /// <summary>As it was in the frame before, in views that <see cref="CameraView.KeepsMotion"/>.</summary>
    public Matrix4x4 LastModel { get; internal set; }
    public Vector4[]? LastBones { get; internal set; }
    public Matrix4x4 WorldToProjector { get; internal set; }
    public ViewLight Sun { get; internal set; }
    public bool Shadowed { get; internal set; }

    /// <summary>The lights beside the sun.</summary>
    public List<ViewLight> Lights { get; } = new(MaxLights);

    /// <summary>How many bones move each vertex.</summary>
    public int Influences => Bones is { Length: > 0 } ? Mesh!.Influences : 0;

    internal bool HasMoved => Influences > 0 ? LastBones != Bones : LastModel != Model;

    internal (int SortingOrder, int Queue, float Distance, int Arrival) Order { get; set; }

    internal void Reset()
    {
        (Mesh, Quads, Material, Overrides, Bones, LastBones) = (null, null, null, null, null, null);
        (Tint, Sun, Shadowed) = (Vector4.One, ViewLight.Dark, false);
        Model = LastModel = Matrix4x4.Identity;
        Lights.Clear();
    }
}
