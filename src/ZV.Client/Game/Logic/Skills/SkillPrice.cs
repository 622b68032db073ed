namespace ZV;

/// <summary>What the next level of a skill costs: gold, and skill points or else an item.</summary>
public sealed record SkillPrice(int Gold, int SkillPoint, int ItemID, int ItemCount)
{
    /// <summary>Null at the top.</summary>
    public static SkillPrice? Of(SkillLearnData.SkillData skill, int level) =>
        Design
            .GetAllData_SkillCost()
            .Values.FirstOrDefault(row => row.GroupType == skill.LevelupCostID && row.EnchantStep == level)
            is { } row
            ? new(row.Gold, row.SkillPoint, row.ItemID, row.ItemCount)
            : null;
}
