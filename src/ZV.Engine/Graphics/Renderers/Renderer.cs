namespace ZV.Engine;

/// <summary>A component that cameras draw.</summary>
public abstract class Renderer : Component
{
    internal static readonly LiveList<Renderer> Running = [];

    public bool CastsShadows = true;
    public bool ReceivesShadows = true;

    /// <summary>It is left out when all of it is further than this from the camera.</summary>
    public float DrawDistance = float.PositiveInfinity;

    /// <summary>Comes before the material's render queue in the drawing order.</summary>
    public int SortingOrder;

    internal Trace<Matrix4x4> Trace;

    private PropertyBlock? _overrides;

    /// <summary>One for each sub-mesh. They may be shared with other renderers.</summary>
    [Authored]
    public Material[] Materials { get; set; } = [];

    public Material? Material
    {
        get => Materials.FirstOrDefault();
        set => Materials = value is null ? [] : [value, .. Materials.Skip(1)];
    }

    /// <summary>
    /// The materials, safe to change: reading replaces any that are shared by copies, once.
    /// Materials that are assigned here count as this renderer's own.
    /// </summary>
    public Material[] OwnMaterials
    {
        get
        {
            if (!OwnsAllMaterials())
                Materials = Array.ConvertAll(Materials, Own);
            return Materials;
        }
        set
        {
            foreach (var material in value)
                material.Owner ??= this;
            Materials = value;
        }
    }

    public Material? OwnMaterial
    {
        get => OwnMaterials.FirstOrDefault();
        set
        {
            value?.Owner ??= this;
            Material = value;
        }
    }

    /// <summary>The box round what is drawn, in the world.</summary>
    public abstract Bounds Bounds { get; }

    /// <summary>Whether a running camera has it in view.</summary>
    public bool IsVisible
    {
        get
        {
            if (!IsActiveAndEnabled)
                return false;

            foreach (var camera in Camera.Running)
            {
                if (camera.Sees(SceneObject.Layer) && camera.Frustum.Touches(Bounds))
                    return true;
            }
            return false;
        }
    }

    internal PropertyBlock? Overrides => _overrides is { IsEmpty: false } ? _overrides : null;

    /// <summary>The sky is in view wherever its object stands.</summary>
    internal bool IsSky => Materials is [{ Shader.Program: ShaderProgram.Sky }, ..];

    /// <summary>Overrides the materials' properties with a copy of the block; null ends that.</summary>
    public void SetPropertyBlock(PropertyBlock? block) => (_overrides ??= new()).CopyFrom(block);

    /// <summary>Adds what there is to draw to the view.</summary>
    internal abstract void Submit(CameraView view);

    protected override void OnEnable() => Running.Add(this);

    protected override void OnDisable() => Running.Remove(this);

    private Material Own(Material material) => material.Owner == this ? material : new(material) { Owner = this };

    private bool OwnsAllMaterials()
    {
        foreach (var material in Materials)
        {
            if (material.Owner != this)
                return false;
        }
        return true;
    }
}
