using BoneEffectStrength = ZParam3.ZParamData_Ziv.BoneEffectStrength;

namespace ZV.Logic;

/// <summary>What one hit did to its target.</summary>
public sealed record Hit(int Damage, BoneEffectStrength Strength = BoneEffectStrength.BES_None)
{
    public int Element { get; init; }
    public bool IsCritical { get; init; }
    public bool IsEvaded { get; init; }

    /// <summary>A running buff did the damage: nobody flinches at it, and it adds nothing to a combo.</summary>
    public bool ByBuff { get; init; }
    public bool ByFairy { get; init; }

    /// <summary>A skill did it that goes off by itself, by chance.</summary>
    public bool ByChance { get; init; }

    /// <summary>The attack that the hit belongs to; hits of one attack count once for a combo.</summary>
    public int HitID { get; init; }
}
