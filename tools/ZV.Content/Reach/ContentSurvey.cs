using System.Text.RegularExpressions;
using ZParam3;
using ZParam3.Schema;
using ZV.Content.Design;

namespace ZV.Content.Reach;

/// <summary>A game's rows with the lines they stand on, and the documents that name them.</summary>
/// <param name="roots">The folders that the game loads from; the first holds the design rows.</param>
public sealed partial class ContentSurvey(params string[] roots)
{
    private readonly DesignSource _source = DesignSource.FromFolder(roots[0]);

    public string Root => roots[0];

    public ZParamData_Ziv Data => field ??= Compiled.Load();

    /// <summary>Rows as they were written, by table.</summary>
    internal ILookup<string, SourceRow> Rows => field ??= _source.Rows.ToLookup(row => row.Table.Name);

    private CompiledDesign Compiled => field ??= DesignCompiler.Compile(_source).ThrowIfFaulty();

    [GeneratedRegex("""(?<=")\w+(?=")""")]
    private static partial Regex Words { get; }

    /// <summary>The names that rows of one table were given, and where.</summary>
    public IEnumerable<(string Name, int Id, SourceLine Place)> Named(string table)
    {
        foreach (var row in _source.Rows.Where(row => row.Table.Name == table))
        {
            if (row.Cells[0] is { IsQuoted: false } key && NamedId.Parse(key.Value) is { Name: { } name })
                yield return (name, Id(name)!.Value, row.Place);
        }
    }

    /// <summary>The id of a row that a document names.</summary>
    public int? Id(string name) =>
        Compiled.Names.TryGetValue(name, out var id) || DesignNames.Rows.TryGetValue(name, out id) ? id : null;

    /// <summary>
    /// The skills that a monster's AI chooses from, and the words of its script, which may name more.
    /// </summary>
    public (IReadOnlyList<int> Attacks, IReadOnlyList<string> Script) MindOf(ZParamData_Ziv.Data_Monster monster)
    {
        if (
            Data.GetData_AIData(monster.AIDataID) is not { } mind
            || DesignSchema.Find(nameof(ZParamData_Ziv.AIData)) is not { } table
        )
            return ([], []);

        var attacks = Data.GetRecord(table.Id, mind.ID)!
            .Where((_, column) => table.Columns[column].Name.Contains("_AttackID"));
        var script = Document($"GameData/BossAI/{mind.AIFile}.json") ?? "";
        return ([.. attacks], [.. Words.Matches(script).Select(word => word.Value)]);
    }

    /// <summary>The text of a file in any of the folders, or null.</summary>
    public string? Document(string path) =>
        roots.Select(root => Path.Combine(root, path)).FirstOrDefault(File.Exists) is { } file
            ? File.ReadAllText(file)
            : null;
}
