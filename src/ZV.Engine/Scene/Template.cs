namespace ZV.Engine;

/// <summary>A tree kept outside the scene, to be copied into it.</summary>
public sealed class Template : Asset
{
    /// <param name="root">Made by <see cref="SceneObject.Dormant"/> or <see cref="SceneObject.CopyDormant"/>.</param>
    public Template(SceneObject root)
    {
        if (!root.IsDormantRoot)
            throw new ArgumentException($"'{root.Name}' is not a dormant root.", nameof(root));

        Root = root;
    }

    /// <summary>The original. None of its hooks ever runs.</summary>
    public SceneObject Root { get; }

    public override string Name
    {
        get => Root.Name;
        set => Root.Name = value;
    }

    public SceneObject Instantiate(Transform? parent = null) => Root.Instantiate(parent);

    public SceneObject Instantiate(Vector3 position, Quaternion rotation) => Root.Instantiate(position, rotation);
}
