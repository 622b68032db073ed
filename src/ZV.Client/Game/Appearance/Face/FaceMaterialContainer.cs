/*
 * Loads once, by name, the materials listed in the customizing design data, and hands them out to
 * HumanFaceCustomizing when a hair style asks for one. Init has to run after the design data is
 * loaded; until then GetMaterial gives null.
 */
namespace ZV;

/// <summary>The face and neck materials that some hair styles and costumes bring with them.</summary>
public sealed class FaceMaterialContainer : SingletonMB<FaceMaterialContainer>
{
    private static readonly string[] MATERIAL_PATH_LIST =
    [
        "Items/Prefabs/Warrior/FaceMaterial",
        "Items/Prefabs/Gunslinger/FaceMaterial",
        "Items/Prefabs/Assassin/FaceMaterial",
        "Items/Prefabs/Mage/FaceMaterial",
    ];

    private readonly Dictionary<string, Material?> _materials = [];

    public void Init()
    {
        if (!ZParam.IsLoaded)
        {
            Logger.error("FaceMaterialContainer Init() : Design is null");
            return;
        }

        var names = Design
            .GetAllData_CustomizingResourceInfo()
            .Values.SelectMany(row => new[] { row.OnFaceMaterialChanged, row.OnNeckMaterialChanged });
        // An empty name means that the row changes no material.
        foreach (var name in names.Where(name => name != "").Distinct())
            _materials[name] = Load(name);
    }

    public Material? GetMaterial(string change_face_material) => _materials.GetValueOrDefault(change_face_material);

    /// <summary>
    /// Tries the folders in list order and stops at the first material that loads. A name found
    /// nowhere is stored as null, which reads the same as an unknown name.
    /// </summary>
    private static Material? Load(string name) =>
        MATERIAL_PATH_LIST
            .Select(folder => $"{folder}/{name}".Replace('\\', '/'))
            .Where(ResourceManager.Instance.IsExist)
            .Select(path => ResourceManager.Instance.Load<Material>(path))
            .FirstOrDefault(material => material is not null);
}
