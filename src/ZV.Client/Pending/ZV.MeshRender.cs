/*
 * Controls how a unit's model is drawn: visibility, distance detail, materials, effects, body
 * parts and colours. InitMeshData ties the renderer to a unit and its model, and Update takes the
 * elapsed time. Parts are addressed by Hero.ElementType, weapons by hand, and face or neck
 * materials by eMeshType.
 */
namespace ZV;

public class MeshRender
{
    public void InitManager() => NotBuilt.Call();

    /// <summary>
    /// Both model and root may be null.
    /// </summary>
    public void InitMeshData(SceneObject? model, Transform? root, bool initMeshData, UnitRef unit) => NotBuilt.Call();

    public void EnableDistanceLod(bool on) => NotBuilt.Call();

    public void ChangeLodDistance(float level1, float level2) => NotBuilt.Call();

    public void Update(float elapsedTime) => NotBuilt.Call();

    public void ShowMesh(bool visible, bool instantly) => NotBuilt.Call();

    public bool IsShow() => NotBuilt.Value<bool>();

    public void SetVisible(bool visible) => NotBuilt.Call();

    public void Disable() => NotBuilt.Call();

    public void DestroyMaterials() => NotBuilt.Call();

    public void SetRim(Color color, float power) => NotBuilt.Call();

    public void ToStatueMode(bool isStatue, float changeTime) => NotBuilt.Call();

    /// <summary>
    /// dissolve may be null, so effect types that need no dissolve settings can omit it.
    /// </summary>
    public void StartMaterialFx(
        eMaterialEffectType type,
        float value,
        GlobalFxSettingData.DissolveSettingData? dissolve
    ) => NotBuilt.Call();

    public void ResetOriginalMaterial() => NotBuilt.Call();

    public void ChangeUnitShaderLevel(Options.UnitShaderLevel level) => NotBuilt.Call();

    /// <summary>
    /// Numbering starts at 1, making Neck 2; a default eMeshType is 0 and matches no named member.
    /// </summary>
    public enum eMeshType
    {
        Face = 1,
        Neck,
    }

    /// <summary>
    /// Setting this property just stores the colour; ChangeSkinColor is a separate call.
    /// </summary>
    public Color m_skinColor { get; set; }

    public Color m_hairColor { get; set; }

    public Hero.HelmetViewOptionInfo? HelmetViewInfo { get; set; }

    public void ChangeParts(Hero.ElementType type, SceneObject part, int elementId) => NotBuilt.Call();

    public void ChangeWeapon(Hero.WeaponHandType hand, SceneObject part, int elementId) => NotBuilt.Call();

    public void ShowElement(Hero.ElementType type) => NotBuilt.Call();

    public void HideElement(Hero.ElementType type) => NotBuilt.Call();

    public void ChangeMaterial(eMeshType meshType, Material material) => NotBuilt.Call();

    /// <summary>
    /// Lets a caller compare before ChangeMaterial; both take the same arguments.
    /// </summary>
    public bool IsSameMaterial(eMeshType meshType, Material material) => NotBuilt.Value<bool>();

    /// <summary>
    /// May return null, so test the result before changing colours or vectors on it.
    /// </summary>
    public MeshData? GetValidMeshData(eMeshType meshType) => NotBuilt.Value<MeshData?>();

    public void ChangeSkinColor(Color color) => NotBuilt.Call();

    public void ChangeHairPartsColor(Color color) => NotBuilt.Call();

    public void SetShaowReceiveMode(bool on) => NotBuilt.Call();
}
