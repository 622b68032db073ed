namespace ZV.Content.Reach;

/// <summary>Every monster stands on a map, comes by a script, or is called by another.</summary>
internal sealed class MonsterReach : ReachRule
{
    protected override IEnumerable<(string, ContentFault)> Unmet(ContentSurvey survey)
    {
        var met = new Encounters(survey).Monsters;
        return from row in survey.Named("Monster")
            where !met.Contains(row.Id)
            select (row.Name, new ContentFault(row.Place, $"no map or script that is played brings {row.Name}"));
    }
}
