namespace ZV.Content.Design;

/// <summary>Design data for tests, compiled in memory. A fault in the YAML throws.</summary>
public static class DesignFixture
{
    private static readonly Lazy<DesignSource> _sampleSource = new(() => DesignSource.FromFolder(SampleContent.Source));
    private static readonly Lazy<CompiledDesign> _compiledSample = new(() => Compile(_sampleSource.Value));

    /// <summary>The sample game's rows and texts.</summary>
    public static CompiledDesign Sample => _compiledSample.Value;

    /// <summary>The sample game, with these rows added or replacing those of the same key.</summary>
    public static CompiledDesign SampleWith(string yaml) =>
        Compile(_sampleSource.Value, new DesignSource().AddRows(yaml));

    /// <summary>These rows and text lines, and every other table empty.</summary>
    public static CompiledDesign Only(string yaml, string texts = "") =>
        Compile(new DesignSource().AddTexts(texts).AddRows(yaml));

    private static CompiledDesign Compile(params DesignSource[] sources) =>
        DesignCompiler.Compile(sources).ThrowIfFaulty();
}
