/*
 * Paints a unit's skin, hair and rim on the materials its parts wear now. Within a part, the
 * shader's name tells skin and hair from cloth. The chosen colours are also stored, because Dress
 * applies them to parts equipped later.
 */
namespace ZV;

public partial class MeshRender
{
    public const string SKIN_SHADER_NAME = "player_skin";
    public const string HAIR_SHADER_NAME = "Hair_strand";
    public const string BossShaderName = "Zivrandel/player_skin_boss";

    public Color m_skinColor { get; set; } = Color.White;
    public Color m_hairColor { get; set; } = Color.White;

    public static void ChangeMaterialColor(SceneObject model, Color color)
    {
        foreach (var skin in model.GetComponentsInChildren<SkinnedMeshRenderer>())
            skin.OwnMaterials.SetColor(Uniforms._Color, color);
    }

    /// <summary>
    /// Only stores the colour, for parts dressed from now on; ChangeSkinColor also repaints the
    /// present ones.
    /// </summary>
    public void SetSkinColor(Color color) => m_skinColor = color;

    public void SetHairColor(Color color) => m_hairColor = color;

    public void ChangeSkinColor(Color color)
    {
        m_skinColor = color;
        foreach (var part in m_matData)
        {
            // Face and neck are painted whole, whereas the other parts mix skin with cloth and are
            // filtered by shader.
            if (part.m_meshType is eMeshType.Face or eMeshType.Neck)
                PaintAll(part, color);
            else if (part.m_meshType is eMeshType.Head or eMeshType.Chest or eMeshType.Gloves)
                PaintSkin(part, color);
        }
    }

    public void ChangeHairPartsColor(Color color)
    {
        m_hairColor = color;
        PaintHair(GetValidMeshData(eMeshType.Head));
    }

    public void ChangePartsSkinColor(eMeshType meshType, Color color) => PaintSkin(GetValidMeshData(meshType), color);

    public void ChangeFaceSkinColor(eMeshType meshType, Color color) => PaintAll(GetValidMeshData(meshType), color);

    public void ChangeHairPartsSkinColor(Color color) => ChangePartsSkinColor(eMeshType.Head, color);

    public void ChangeChestPartsSkinColor()
    {
        var chest = GetValidMeshData(eMeshType.Chest);
        PaintSkin(chest, m_skinColor);
        // Hair-shader materials on a chest get white instead of m_hairColor.
        chest?.Materials.SetColor(Uniforms._Color, Color.White, HAIR_SHADER_NAME);
    }

    /// <summary>
    /// Compares the full shader name, as BossShaderName also contains SKIN_SHADER_NAME and a
    /// partial match would not tell them apart.
    /// </summary>
    public void SetRim(Color color, float power) =>
        m_matData
            .SelectMany(part => part.Materials)
            .Where(material => material.Shader.Name != BossShaderName)
            .SetRim(color, power);

    private static void PaintAll(MeshData? part, Color color) => part?.Materials.SetColor(Uniforms._Color, color);

    private static void PaintSkin(MeshData? part, Color color) =>
        part?.Materials.SetColor(Uniforms._Color, color, SKIN_SHADER_NAME);

    private void PaintHair(MeshData? head)
    {
        // A head without a known item passes too, since null differs from IC_Sub_Head; items of
        // that kind keep their own colour.
        if (ItemOf(head)?.Sub != IC_Sub_Head)
            head?.Materials.SetColor(Uniforms._Color, m_hairColor, HAIR_SHADER_NAME);
    }
}
