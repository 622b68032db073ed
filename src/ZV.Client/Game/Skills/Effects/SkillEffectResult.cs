using static ZParam3.ZParamData_Ziv;

namespace ZV;

/// <summary>One thing that an effect does to one unit.</summary>
public sealed class SkillEffectResult
{
    public UnitRef TargetUnit = UnitRef.Null;

    /// <summary>Null on addition buffs and amplifiers.</summary>
    public Skill.EffectZParamData? EffectData;
    public BuffData? BuffData;
    public StatData? StatData;

    public SkillEffectType EffectType { get; set; }

    /// <summary>The damage or the heal.</summary>
    public int EffectValue { get; set; }
    public int ElementalType { get; set; }
    public SkillDamageType DamageType { get; set; }
    public bool IsCritical { get; set; }
    public bool IsEvade { get; set; }
    public bool IsDrain { get; set; }
    public bool IsBuffEffect { get; set; }

    /// <summary>Only the first hit of a cast triggers procs and the fairy.</summary>
    public bool IsFirstEffect { get; set; }
}
