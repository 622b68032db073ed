using ZV.Content.Design;

namespace ZV.Tests;

/// <summary>Makes design data current, with its English texts. The returned data gives the ids of named rows.</summary>
public static class TestDesign
{
    /// <inheritdoc cref="DesignFixture.SampleWith"/>
    public static CompiledDesign UseSample(string? yaml = null) =>
        Use(yaml is null ? DesignFixture.Sample : DesignFixture.SampleWith(yaml));

    /// <inheritdoc cref="DesignFixture.Only"/>
    public static CompiledDesign UseOnly(string yaml, string texts = "") => Use(DesignFixture.Only(yaml, texts));

    private static CompiledDesign Use(CompiledDesign design)
    {
        ZParam.Destroy();
        ZParam.InitByBytes(design.Data);
        StringTable.InitAnotherLanguageText(design.English);
        return design;
    }
}
