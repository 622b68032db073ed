/*
 * Holds one renderer and up to three material sets for it: the originals, a simple set and a
 * dissolve set. SetData captures the originals and lets the owning MeshRender dress the part; the
 * other two sets are built from them on first use and kept, so a later switch only assigns an
 * array. Colour, hit and keyword changes go to the set worn at that moment. SetData and
 * ChangeMaterial drop the built sets, which would otherwise still imitate the old materials.
 */
using static ZV.MeshRender;

namespace ZV;

/// <summary>One renderer of a unit's model, with the sets of materials that it can wear.</summary>
public sealed class MeshData
{
    private static readonly string[] _qualityKeywords = ["QLV_0", "QLV_1", "QLV_2"];

    private Material[] m_orgMaterials = [];
    private Material[]? m_simpleMaterials;
    private Material[]? m_dissolveMaterials;

    public Renderer? m_render
    {
        get => field.OrNull();
        private set;
    }
    public Color m_color { get; private set; } = Color.White;
    public eMeshType m_meshType { get; private set; } = eMeshType.Any;

    /// <summary>The item or costume that is worn here; -1 for a part of the base model.</summary>
    public int m_elementId { get; private set; } = -1;

    /// <summary>Those that it wears now; none once the renderer is gone.</summary>
    internal Material[] Materials => m_render?.OwnMaterials ?? [];

    /// <summary>
    /// The renderer and type are stored first, since Materials and Dress read them. A null
    /// renderer, or one without materials, ends here undressed.
    /// </summary>
    public void SetData(Renderer? renderer, eMeshType meshType, MeshRender owner, int elementId)
    {
        (m_render, m_meshType, m_elementId) = (renderer, meshType, elementId);
        (m_orgMaterials, m_simpleMaterials, m_dissolveMaterials) = (Materials, null, null);
        if (m_orgMaterials is not [var first, ..])
            return;

        renderer!.SceneObject.SetActive(!owner.IsForceHidden(meshType));
        // Dress returns true for parts it paints itself, and m_color then stays as it was. For the
        // rest, the first material's colour is remembered for the dissolve.
        if (!owner.Dress(this))
            m_color = first.HasProperty(Uniforms._Color) ? first.GetColor(Uniforms._Color) : Color.White;
    }

    public SkinnedMeshRenderer? GetSkinnedMeshRenderer() => m_render as SkinnedMeshRenderer;

    public void ChangeColor(string property, Color color) => Materials.SetColor(property, color);

    public void SetVector(string name, Vector4 vector) => m_render?.OwnMaterial?.SetVector(name, vector);

    public void ChangeMaterial(Material material)
    {
        if (m_render is not { } renderer)
            return;

        // A copy, or one hero's make-up would show on everybody who wears this material.
        renderer.OwnMaterial = new Material(material);
        (m_orgMaterials, m_simpleMaterials, m_dissolveMaterials) = (Materials, null, null);
    }

    public void ChangeMaterialKeyword(eLodLevel level)
    {
        // None gives -1, raised to 0, so it shares QLV_0 with Level_0; Level_2 gives index 2.
        var wanted = _qualityKeywords[Math.Max(level - eLodLevel.Level_0, 0)];
        foreach (var material in Materials)
        {
            // Clears the previous level's keyword, so that one quality keyword is on at a time.
            Array.ForEach(_qualityKeywords, material.DisableKeyword);
            material.EnableKeyword(wanted);
        }
    }

    /// <summary>
    /// Without a renderer nothing is built. Once the set exists, a call with another shader reuses
    /// it.
    /// </summary>
    public void ChangeMaterialToSimple(Shader? shader) =>
        m_render?.OwnMaterials = m_simpleMaterials ??=
            Array.ConvertAll(m_orgMaterials, original => Imitate(original, shader));

    public void RestoreMaterials()
    {
        m_render?.OwnMaterials = m_orgMaterials;
        // A flash may have been written to the originals before a swap, and its fading reaches
        // only the worn set.
        ChangeHitValue(0);
    }

    public void ChangeMaterialToDissolve(
        Shader? shader,
        Texture? detail,
        GlobalFxSettingData.DissolveSettingData? look
    ) =>
        m_render?.OwnMaterials = m_dissolveMaterials ??=
            Array.ConvertAll(
                m_orgMaterials,
                original =>
                {
                    var material = Imitate(original, shader);
                    if (original.HasProperty(Uniforms._Color))
                        material.SetColor(Uniforms._Color, m_color);
                    material.SetTexture(Uniforms._Detail, detail);
                    look?.Paint(material);
                    return material;
                }
            );

    /// <summary>
    /// Has no effect until ChangeMaterialToDissolve has built the set.
    /// </summary>
    public void ChangeDissoveValue(float value) => m_dissolveMaterials?.SetFloat(Uniforms._ClipAmount, value);

    public void ChangeHitValue(float value) => Materials.SetFloat(Uniforms._HitIntensity, value);

    public void beHit()
    {
        foreach (var material in Materials)
        {
            if (!material.HasProperty(Uniforms._RimColor))
                continue;

            material.SetFloat(Uniforms._HitIntensity, Config.HitBrightingValue);
            material.SetFloat(Uniforms._HitAmount, Config.HitBrightingValue);
        }
    }

    public void DestroyMaterials()
    {
        // Goes through the kept arrays, because the renderer only knows the set it wears.
        foreach (var material in m_orgMaterials.Concat(m_simpleMaterials ?? []).Concat(m_dissolveMaterials ?? []))
            material.Destroy();
    }

    /// <summary>
    /// Carries over the main texture, colour and _Emission; other properties keep the new shader's
    /// defaults.
    /// </summary>
    private static Material Imitate(Material original, Shader? shader)
    {
        var material = new Material(shader) { MainTexture = original.MainTexture, Color = original.Color };
        material.SetVector(Uniforms._Emission, original.GetVector(Uniforms._Emission));
        return material;
    }
}
