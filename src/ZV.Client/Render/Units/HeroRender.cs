/*
 * Shows or hides a hero's renderers in one step, with a fade rate of either 1 or 0. UpdateMesh
 * takes in a model's renderers, and Register sorts them into mesh types by name. The level of
 * detail follows the shader option or, under Dist, the distance from the camera, and ChangeLevel
 * hands a new level to the parts in m_matData.
 */
namespace ZV;

/// <summary>Draws a hero, who never fades and whose shading follows the graphics options.</summary>
public sealed class HeroRender : MeshRender
{
    public const string FACE_NAME = Constants.HERO_ELEMENT_NAME_FACE;
    public const string HEAD_NAME = "head";
    public const string CHEST_NAME = Constants.HERO_ELEMENT_NAME_CHEST;
    public const string NECK_NAME = Constants.HERO_ELEMENT_NAME_NECK;
    public const string GLOVE_NAME = Constants.HERO_ELEMENT_NAME_GLOVES;

    private Options.UnitShaderLevel m_unitShaderLevel = Options.UnitShaderLevel.Full;

    public override void Show()
    {
        (m_fadeRate, m_renderState) = (1, eRenderState.Show);
        ActiveAllRenderers(true);
    }

    public override void Hide()
    {
        (m_fadeRate, m_renderState) = (0, eRenderState.Hidden);
        ActiveAllRenderers(false);
    }

    public override void UpdateMesh(SceneObject model)
    {
        // Renderers on inactive objects are taken in too, so parts that are switched off at this
        // moment are not missed.
        SetOrinalMaterials(model.GetComponentsInChildren<Renderer>(includeInactive: true));
        Activate();
        Show();
    }

    public override void ResetShaderParam() { }

    public override void ChangeUnitShaderLevel(Options.UnitShaderLevel level)
    {
        m_unitShaderLevel = level;
        // An option other than Simple starts at Level_0; under Dist the next change of distance
        // may then lower it.
        ChangeLevel(level == Options.UnitShaderLevel.Simple ? eLodLevel.Level_2 : eLodLevel.Level_0);
    }

    public void ChangeLevel(eLodLevel level)
    {
        // Distance updates may ask for the same level again and again, and this spares the parts
        // the repeated keyword change.
        if (level == m_lodLevel)
            return;

        m_lodLevel = level;
        foreach (var part in m_matData)
            part.ChangeMaterialKeyword(level);
    }

    public override void UpdateDistanceFromCamera(float sqrDistance)
    {
        if (!m_visible || !m_distanceLod || m_renderState == eRenderState.Dissolved || sqrDistance == m_sqrDistance)
            return;

        m_sqrDistance = sqrDistance;
        // The distance arrives squared and is compared as it is, so m_level1Distance must hold a
        // square as well: a limit of 10 units is 100.
        if (m_unitShaderLevel == Options.UnitShaderLevel.Dist)
            ChangeLevel(sqrDistance < m_level1Distance ? eLodLevel.Level_0 : eLodLevel.Level_2);
        UpdateSmrLevel();
    }

    protected override void Register(Renderer renderer)
    {
        // The match is exact, upper and lower case included, and an unlisted name counts as Any.
        var meshType = renderer.Name switch
        {
            FACE_NAME => eMeshType.Face,
            HEAD_NAME => eMeshType.Head,
            CHEST_NAME => eMeshType.Chest,
            NECK_NAME => eMeshType.Neck,
            GLOVE_NAME => eMeshType.Gloves,
            _ => eMeshType.Any,
        };
        AddData(renderer, meshType);
        // Comes after AddData, so that the chest is already registered when its skin colour is
        // changed.
        if (meshType == eMeshType.Chest)
            ChangeChestPartsSkinColor();
    }

    /// <summary>A part without a renderer of its own, such as a weapon, consists of those under it.</summary>
    protected override Renderer[] RenderersOf(SceneObject part) =>
        base.RenderersOf(part) is { Length: > 0 } own
            ? own
            : Array.FindAll(
                part.GetComponentsInChildren<Renderer>(includeInactive: true),
                each => each.SceneObject.ActiveSelf
            );

    protected override MeshData AddData(Renderer renderer, eMeshType meshType, int elementId = -1)
    {
        var part = base.AddData(renderer, meshType, elementId);
        // A part added later takes on the present level here. ChangeLevel would not reach it,
        // since it returns at once while the level stays the same.
        part.ChangeMaterialKeyword(m_lodLevel);
        return part;
    }
}
