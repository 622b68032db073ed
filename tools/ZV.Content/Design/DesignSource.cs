/*
 * Gathers rows and reading faults from text lines and YAML for DesignCompiler to resolve. AddTexts
 * and AddRows append to the same two lists and return the source so that calls can be chained. A
 * text line that cannot be read becomes a fault and the next one is still tried.
 */
using ZParam3;
using ZParam3.Schema;

namespace ZV.Content.Design;

/// <summary>Design rows and texts that have been read but whose names are not yet resolved.</summary>
public sealed class DesignSource
{
    internal static readonly TableSchema TextTable = DesignSchema.Find(nameof(ZParamData_Ziv.TextTable))!;

    internal List<SourceRow> Rows { get; } = [];
    internal List<ContentFault> Faults { get; } = [];

    /// <summary>
    /// The design job lists its inputs with this too, so the files that are hashed are the files
    /// that are read.
    /// </summary>
    public static string[] FilesIn(string contentRoot) =>
        [.. ContentStep.Files(contentRoot, "texts", "*.txt"), .. ContentStep.Files(contentRoot, "design", "*.yaml")];

    public static DesignSource FromFolder(string contentRoot)
    {
        var source = new DesignSource();
        foreach (var file in FilesIn(contentRoot))
        {
            if (Path.GetExtension(file) == ".txt")
                source.AddTexts(File.ReadAllText(file), file);
            else
                source.AddRows(File.ReadAllText(file), file);
        }
        return source;
    }

    public DesignSource AddRows(string yaml, string file = "rows.yaml")
    {
        new RowFileReader(this, file).Read(yaml);
        return this;
    }

    public DesignSource AddTexts(string lines, string file = "texts.txt")
    {
        foreach (var (number, line) in DefinitionSyntax.Lines(lines))
        {
            var place = new SourceLine(file, number);
            // The pattern fails on a line that did not parse. The id is put back into the "NAME
            // id" form that a YAML key has, so the compiler treats both alike.
            if (NamedId.ParseTextLine(line) is var (id, text))
                Rows.Add(new(place, TextTable, [new(place, $"{id.Name} {id.Id}".Trim()), new(place, Unescape(text))]));
            else
                Faults.Add(new(place, "expected \"T_NAME [id] = English\""));
        }
        return this;
    }

    private static string Unescape(string text) => text.Replace(@"\n", "\n").Replace(@"\s", " ");
}
