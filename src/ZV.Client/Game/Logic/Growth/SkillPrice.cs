namespace ZV.Logic;

/// <summary>What the next level of a skill costs: gold, and skill points or else an item.</summary>
public sealed record SkillPrice(int Gold, int SkillPoint, int ItemID, int ItemCount);
