namespace ZV.Content.Reach;

/// <summary>Finds the rows of one kind that a player never comes across.</summary>
public abstract class ReachRule
{
    private const string ExcuseFile = "unmet.txt";

    public static IReadOnlyList<ReachRule> All { get; } =
    [new MonsterReach(), new MonsterSkillReach(), new QuestReach(), new SupplyReach(), new TableReach()];

    /// <summary>Applies the rules, and reports what unmet.txt excuses without need.</summary>
    public static IEnumerable<ContentFault> Check(ContentSurvey survey, IEnumerable<ReachRule> rules)
    {
        var excuses = Excuses(survey).ToDictionary();
        foreach (var (name, fault) in rules.SelectMany(rule => rule.Unmet(survey)))
        {
            if (!excuses.Remove(name))
                yield return fault;
        }
        foreach (var (name, place) in excuses)
            yield return new(place, $"{name} needs no excuse: it is met, or there is no such row");
    }

    protected abstract IEnumerable<(string Name, ContentFault Fault)> Unmet(ContentSurvey survey);

    /// <summary>Lines of "name = why it cannot be met".</summary>
    private static IEnumerable<KeyValuePair<string, SourceLine>> Excuses(ContentSurvey survey)
    {
        var file = Path.Combine(survey.Root, ExcuseFile);
        foreach (var (number, line) in ZParam3.Schema.DefinitionSyntax.Lines(survey.Document(ExcuseFile) ?? ""))
            yield return new(line.Split('=')[0].Trim(), new(file, number));
    }
}
