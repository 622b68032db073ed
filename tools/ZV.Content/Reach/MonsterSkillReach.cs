using static ZParam3.ZParamData_Ziv;

namespace ZV.Content.Reach;

/// <summary>Every monster's skill is cast by a monster that is met, or by a script.</summary>
internal sealed class MonsterSkillReach : ReachRule
{
    protected override IEnumerable<(string, ContentFault)> Unmet(ContentSurvey survey)
    {
        var cast = new Encounters(survey).Skills;
        return from row in survey.Named("Skill")
            where survey.Data.GetData_Skill(row.Id)?.CasterType == (int)SkillCasterType.SCT_Monster
            where !cast.Contains(row.Id)
            select (row.Name, new ContentFault(row.Place, $"no monster that is met casts {row.Name}"));
    }
}
