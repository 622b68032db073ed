namespace ZV.UI;

/// <summary>Makes one instance of a template under its own object.</summary>
public sealed class UIPrefabInstantiater : Component
{
    private SceneObject _prefab = null!;

    public SceneObject instance => field ??= _prefab.CopyUnder(Transform);

    protected override void OnCreate() => _ = instance;
}
