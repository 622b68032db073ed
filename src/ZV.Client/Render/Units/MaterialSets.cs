namespace ZV;

/// <summary>Sets a property on those of several materials that have it.</summary>
internal static class MaterialSets
{
    public static void SetFloat(this IEnumerable<Material> materials, PropertyId id, float value)
    {
        foreach (var material in materials)
            SetKnown(material, id, value);
    }

    /// <summary>For each frame of a fight: it allocates nothing.</summary>
    public static void SetFloat(this ReadOnlySpan<Material> materials, PropertyId id, float value)
    {
        foreach (var material in materials)
            SetKnown(material, id, value);
    }

    /// <param name="shaderPart">Only materials whose shader's name contains this.</param>
    public static void SetColor(
        this IEnumerable<Material> materials,
        PropertyId id,
        Color color,
        string shaderPart = ""
    )
    {
        foreach (var material in materials)
        {
            if (material.HasProperty(id) && material.Shader.Name.Contains(shaderPart))
                material.SetColor(id, color);
        }
    }

    public static void SetRim(this IEnumerable<Material> materials, Color color, float power)
    {
        materials.SetColor(MeshRender.Uniforms._RimColor, color);
        materials.SetFloat(MeshRender.Uniforms._RimPower, power);
    }

    private static void SetKnown(Material material, PropertyId id, float value)
    {
        if (material.HasProperty(id))
            material.SetFloat(id, value);
    }
}
