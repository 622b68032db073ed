using BoneEffectStrength = ZParam3.ZParamData_Ziv.BoneEffectStrength;

namespace ZV.Logic;

/// <summary>What one hit did to its target.</summary>
public sealed record Blow(int Damage, BoneEffectStrength Strength = BoneEffectStrength.BES_None)
{
    public int Element { get; init; }
    public bool IsCritical { get; init; }
    public bool IsEvaded { get; init; }

    /// <summary>A buff or a fairy struck, or a skill that strikes by chance.</summary>
    public bool ByBuff { get; init; }
    public bool ByFairy { get; init; }
    public bool ByChance { get; init; }

    /// <summary>The attack that the hit belongs to; hits of one attack count once for a combo.</summary>
    public int HitID { get; init; }
}
