/*
 * Keeps the list of a unit's parts and decides which of them are hidden. ChangeParts drops the
 * entries of one type and registers the new renderers; AddData leads through MeshData.SetData back
 * to Dress, which applies the hiding rules of head and chest and then the colours. Hiding is
 * remembered per type in m_forceHide, so a part equipped later under a hidden type starts out
 * inactive. A chest that is a costume overrules the head's rules until another chest replaces it.
 */
namespace ZV;

public partial class MeshRender
{
    /// <summary>
    /// Indexed by eMeshType, 13 entries. The one for Any stays false, because SetForceHidden
    /// ignores that type.
    /// </summary>
    private readonly bool[] m_forceHide = new bool[(int)eMeshType.Max];
    private bool m_showCostume;

    /// <summary>
    /// A plain cast, so both enums must keep the same numbers for the same parts.
    /// </summary>
    public static eMeshType GetMeshType(Hero.ElementType type) => (eMeshType)type;

    /// <summary>
    /// Relies on the order after Weapon: hand value 0 gives Weapon, 1 gives Right, 2 gives Left.
    /// </summary>
    public static eMeshType GetMeshType(Hero.WeaponHandType hand) => eMeshType.Weapon + (int)hand;

    /// <summary>Forgets all parts, and takes these renderers instead.</summary>
    public virtual void SetOrinalMaterials(Renderer[] renderers)
    {
        m_matData.Clear();
        foreach (var renderer in renderers)
        {
            // Trails and particles are left out, so recolouring, fades and dissolves do not touch
            // them.
            if (renderer is not (TrailRenderer or ParticleRenderer))
                Register(renderer);
        }
    }

    public void ChangeParts(Hero.ElementType type, SceneObject? part, int elementId) =>
        ChangeParts(GetMeshType(type), part, elementId);

    public virtual void ChangeWeapon(Hero.WeaponHandType hand, SceneObject? part, int elementId) =>
        ChangeParts(GetMeshType(hand), part, elementId);

    public virtual void ChangeParts(eMeshType meshType, SceneObject? part, int elementId)
    {
        // A null part changes nothing; it does not take the old one off.
        if (meshType == eMeshType.Any || part == null)
            return;

        // Must come before AddData, since dressing looks parts up by type and would find the old
        // entry first.
        m_matData.RemoveAll(old => old.m_meshType == meshType);
        var renderers = RenderersOf(part);
        foreach (var renderer in renderers)
        {
            AddData(renderer, meshType, elementId);
            renderer.Enabled = m_visible;
        }
        // Asked only now, because dressing the part may have changed the flags.
        if (renderers.Length > 0 && !IsForceHidden(meshType))
            part.SetActive(true);
    }

    public void HideElement(Hero.ElementType type) => SetForceHidden(GetMeshType(type), true);

    public void ShowElement(Hero.ElementType type) => SetForceHidden(GetMeshType(type), false);

    /// <summary>
    /// May return a part whose renderer is gone; GetValidMeshData skips those.
    /// </summary>
    public MeshData? GetMeshData(eMeshType meshType) => m_matData.Find(part => part.m_meshType == meshType);

    public MeshData? GetValidMeshData(eMeshType meshType) =>
        m_matData.Find(part => part.m_meshType == meshType && part.m_render is not null);

    public SkinnedMeshRenderer? GetSkinnedMeshRenderer(eMeshType meshType) =>
        GetValidMeshData(meshType)?.GetSkinnedMeshRenderer();

    public Mesh? GetMesh(eMeshType meshType) => GetSkinnedMeshRenderer(meshType)?.Mesh;

    public bool IsHideNeckOption(Hero.ElementType type) =>
        GetMeshType(type) != eMeshType.Any && ItemOf(GetMeshData(GetMeshType(type))) is { HideNeck: not 0 };

    public void ChangeMaterial(eMeshType meshType, Material material) =>
        GetValidMeshData(meshType)?.ChangeMaterial(material);

    /// <summary>
    /// Compares names by containment, not identity, as a renderer may wear a copy. False when there
    /// is no such part.
    /// </summary>
    public bool IsSameMaterial(eMeshType meshType, Material material) =>
        GetValidMeshData(meshType)?.m_render?.Material?.Name.Contains(material.Name) == true;

    public void ChangeFaceTexture(Texture texture) =>
        GetValidMeshData(eMeshType.Face)?.m_render?.OwnMaterial?.MainTexture = texture;

    internal bool IsForceHidden(eMeshType meshType) => m_forceHide[(int)meshType];

    /// <summary>Applies what a new part hides, and the wearer's colours. False for a part without skin.</summary>
    internal bool Dress(MeshData part)
    {
        switch (part.m_meshType)
        {
            case eMeshType.Head:
                // A worn costume has already settled face, neck and head, and a head equipped
                // beneath it must not undo that.
                if (!m_showCostume)
                    AfterEquipHeadPart(part);
                PaintSkin(part, m_skinColor);
                PaintHair(part);
                return true;
            case eMeshType.Chest:
                AfterEquipChestPart(part);
                PaintSkin(part, m_skinColor);
                return true;
            case eMeshType.Face or eMeshType.Neck or eMeshType.Gloves:
                PaintAll(part, m_skinColor);
                return true;
            default:
                return false;
        }
    }

    protected virtual void Register(Renderer renderer) => AddData(renderer, eMeshType.Any);

    protected virtual Renderer[] RenderersOf(SceneObject part) => part.GetComponent<Renderer>() is { } own ? [own] : [];

    protected virtual MeshData AddData(Renderer renderer, eMeshType meshType, int elementId = -1)
    {
        var part = new MeshData();
        // Listed before SetData, because Dress searches the list: SetForceHidden must reach this
        // part, and a head's neck rule must see a new chest.
        m_matData.Add(part);
        part.SetData(renderer, meshType, this, elementId);
        return part;
    }

    private static Data_Item? ItemOf(MeshData? part) => part is null ? null : Design?.GetData_Item(part.m_elementId);

    private void AfterEquipHeadPart(MeshData head)
    {
        var item = ItemOf(head);
        SetForceHidden(eMeshType.Face, item is { HideFace: 1 });
        // Either item can hide the neck: with a chest that hides it, a head with HideNeck 0 still
        // leaves it hidden.
        SetForceHidden(eMeshType.Neck, item is { HideNeck: 1 } || IsHideNeckOption(Hero.ElementType.Chest));
    }

    private void AfterEquipChestPart(MeshData chest)
    {
        // The element id is looked up among the costumes; no match means an ordinary chest.
        var costume = Design?.GetData_CostumeInfo(chest.m_elementId);
        m_showCostume = costume is not null;
        if (costume is null)
        {
            TakeOffTheCostume();
            return;
        }

        SetForceHidden(eMeshType.Face, costume.HideFace == 1);
        SetForceHidden(eMeshType.Neck, costume.HideNeck == 1);
        foreach (var covered in (ReadOnlySpan<eMeshType>)[eMeshType.Head, eMeshType.Gloves, eMeshType.Boots])
            SetForceHidden(covered, true);
    }

    /// <summary>
    /// Runs for each ordinary chest, even if no costume was worn, and so also lifts a HideElement
    /// on these four types. Face and neck are not in the list because the head's item decides them.
    /// </summary>
    private void TakeOffTheCostume()
    {
        foreach (
            var bared in (ReadOnlySpan<eMeshType>)[eMeshType.Chest, eMeshType.Boots, eMeshType.Gloves, eMeshType.Head]
        )
            SetForceHidden(bared, false);
        if (GetValidMeshData(eMeshType.Head) is { } head)
            AfterEquipHeadPart(head);
    }

    private void SetForceHidden(eMeshType meshType, bool hidden)
    {
        if (meshType == eMeshType.Any)
            return;

        // Stored as well as applied, for parts of this type that are registered later.
        m_forceHide[(int)meshType] = hidden;
        foreach (var part in m_matData)
        {
            if (part.m_meshType == meshType)
                part.m_render?.SceneObject.SetActive(!hidden);
        }
    }
}
