/*
 * Compares the two skill slots of a fairy before and after a step, treating a skill as absent
 * until the fairy's grade reaches it.
 */
namespace ZV.UI;

/// <summary>The skill that a fairy gains in a step, and the one that it exchanges for another.</summary>
public readonly record struct FairySkillChanges(FairySkillInfo? Added, FairySkillInfo? Before, FairySkillInfo? After)
{
    /// <summary>
    /// Without a record the grade is null and the comparison is false, so an unowned fairy knows no
    /// skill.
    /// </summary>
    public static bool Knows(FairyInfo fairy, FairySkillInfo skill) =>
        skill.IsValid && fairy.DBData?.grade >= skill.Grade;

    public static FairySkillChanges Between(FairyInfo current, FairyInfo next)
    {
        FairySkillChanges changes = default;
        foreach (
            var (before, after) in new[]
            {
                (current.SkillInfo_00, next.SkillInfo_00),
                (current.SkillInfo_01, next.SkillInfo_01),
            }
        )
        {
            var known = Knows(current, before) ? before.SkillID : 0;
            // From 0 to 12 is a gain and from 12 to 15 an exchange; a new level under the same ID
            // changes nothing here.
            if (known != (Knows(next, after) ? after.SkillID : 0))
                changes = known == 0 ? changes with { Added = after } : changes with { Before = before, After = after };
        }
        return changes;
    }
}
