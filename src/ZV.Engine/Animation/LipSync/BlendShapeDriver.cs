namespace ZV.Engine;

/// <summary>Sets the blend shapes of a face by name, and can take back all that it has set.</summary>
public sealed class BlendShapeDriver : Component
{
    private readonly Dictionary<int, float> _original = [];

    [Authored]
    public SkinnedMeshRenderer? Target
    {
        get;
        set
        {
            Release();
            field = value;
        }
    }

    public void Set(string shape, float weight)
    {
        if (Target.OrNull() is not { Mesh: { } mesh } face || mesh.FindBlendShape(shape) is not (>= 0 and var index))
            return;

        _original.TryAdd(index, face.GetBlendShapeWeight(index));
        face.SetBlendShapeWeight(index, weight);
    }

    public void Release()
    {
        foreach (var (index, weight) in _original)
            Target.OrNull()?.SetBlendShapeWeight(index, weight);
        _original.Clear();
    }
}
