namespace ZV;

/// <summary>Hands out fresh copies of projectile templates.</summary>
public sealed class ProjectileContainer : HideSingletonMB<ProjectileContainer>
{
    public const string PrototypePackageName = "PJTPrototypePackage";

    private const string Folder = "Projectile/Prefabs";
    private const string LowDetailSuffix = "@";

    private readonly Dictionary<string, SceneObject> _protoptypes = [];

    public static bool Loaded { get; set; }

    /// <summary>Null during a cut-scene, and for a caster too far away to be drawn.</summary>
    /// <param name="forceLODLevel">"None" stands for the caster's own level.</param>
    public ProjectileData? GetProjectileData(string projectileName, UnitRef caster_unit, eFxLodLevel forceLODLevel)
    {
        var lod = forceLODLevel == eFxLodLevel.None ? LevelOf(caster_unit) : forceLODLevel;
        if (lod == eFxLodLevel.None || InCutscene)
            return null;

        var plain = projectileName + LowDetailSuffix;
        var copy = Copy(lod == eFxLodLevel.Low && Has(plain) ? plain : projectileName);
        if (copy is null)
            return null;

        copy.Transform.SetParent(null);
        copy.Transform.LocalPosition = Vector3.Zero;
        return copy.GetComponent<ProjectileData>();
    }

    public void ReturnProjectileData(ProjectileData projectile) => projectile.OrNull()?.SceneObject.Destroy();

    /// <summary>Loads a package whose children stand in for the templates of their names.</summary>
    public void preparePrototype(bool useLoading)
    {
        cleanupPrototype();
        if (useLoading)
            Loading.Instance.ResourceLoad(Folder, PrototypePackageName, Adopt);
        else
            ResourceManager.Instance.LoadAsync(Folder, PrototypePackageName, Adopt);
    }

    public void cleanupPrototype()
    {
        Transform.Find(PrototypePackageName)?.SceneObject.Destroy();
        _protoptypes.Clear();
    }

    // A projectile carries its hit, so switching effects off only makes it plain.
    private static eFxLodLevel LevelOf(UnitRef caster)
    {
        var lod = FXHelper.GetLodLevel(caster, true);
        return lod == eFxLodLevel.None && caster.InWorld()?.IsShow_LodState() == true ? eFxLodLevel.Low : lod;
    }

    private void Adopt(EngineObject? loaded)
    {
        if (loaded is not SceneObject package)
            return;

        package.Name = PrototypePackageName;
        package.Transform.SetParent(Transform);
        foreach (var child in package.Transform.Children)
            _protoptypes[child.SceneObject.Name] = child.SceneObject;
    }

    private bool Has(string name) =>
        _protoptypes.ContainsKey(name) || ResourceManager.Instance.IsExist($"{Folder}/{name}".ToLowerInvariant());

    private SceneObject? Copy(string name) =>
        _protoptypes.GetValueOrDefault(name)?.Instantiate() ?? ResourceManager.Instance.Load<SceneObject>(Folder, name);
}
