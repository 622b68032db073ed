namespace ZV;

/// <summary>One of a fairy's two skills at its present grade and energy.</summary>
public sealed class FairySkillInfo
{
    /// <summary>The grade that gives the skill, which the fairy may not have reached yet.</summary>
    public int Grade { get; set; }
    public int SkillID { get; set; }

    /// <summary>The chance to be cast on a hit, in millionths.</summary>
    public int SkillUseRate { get; set; }
    public int UseEnergy { get; set; }
    public int Level { get; set; }

    public bool IsValid => SkillID != 0;
}
