using ZParam3;

namespace ZV.Content.Design;

/// <summary>
/// Compiles content/design and content/texts into the design data, its key table and the English file.
/// </summary>
public sealed class DesignStep : ContentStep
{
    public override string Version => base.Version + typeof(DesignSchema).Module.ModuleVersionId;

    public override IEnumerable<ContentJob> Jobs(string contentRoot) =>
        [new("design", DesignSource.FilesIn(contentRoot), output => Compile(contentRoot, output))];

    private static void Compile(string contentRoot, JobOutput output)
    {
        var design = DesignCompiler.Compile(DesignSource.FromFolder(contentRoot));
        output.Faults.AddRange(design.Faults);
        output.Files["gamedata/ziv.bytes"] = design.Data;
        output.Files["gamedata/languagedata/EN.bytes"] = design.English;
        output.Files["gamedata/ZParamKey.json"] = design.KeyTable;
    }
}
