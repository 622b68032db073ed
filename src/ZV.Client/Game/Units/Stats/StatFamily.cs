namespace ZV;

/// <summary>
/// A final stat with the three components that it is derived from, and its column in a base-stat row.
/// </summary>
internal sealed record StatFamily(_ID_StatInfo Result, Func<Data_BaseStat, int> ReadBase)
{
    /// <summary>The four attributes, which grow with the level.</summary>
    public static readonly (
        StatFamily Family,
        _ID_StatInfo PerLevel,
        Func<Data_BaseStat, int> ReadPerLevel
    )[] Primary =
    [
        (new(STAT_Strength, row => row.StrengthBase), STAT_StrengthPerLevel, row => row.StrengthPerLevel),
        (new(STAT_Dexterity, row => row.DexterityBase), STAT_DexterityPerLevel, row => row.DexterityPerLevel),
        (new(STAT_Vitality, row => row.VitalityBase), STAT_VitalityPerLevel, row => row.VitalityPerLevel),
        (
            new(STAT_Intelligence, row => row.IntelligenceBase),
            STAT_IntelligencePerLevel,
            row => row.IntelligencePerLevel
        ),
    ];

    /// <summary>In the order of derivation: a later one may be corrected by an earlier one.</summary>
    public static readonly StatFamily[] Derived =
    [
        new(STAT_Attack, row => row.AttackBase),
        new(STAT_Potential, row => row.PotentialBase),
        new(STAT_IgnoreAttack, row => row.IgnoreAttackBase),
        new(STAT_PenetrateAttack, row => row.PenetrateAttackBase),
        new(STAT_BasicsAttack, row => row.BasicsAttackBase),
        new(STAT_SkillAttack, row => row.SkillAttackBase),
        new(STAT_Critical, row => row.CriticalBase),
        new(STAT_CriticalAttack, row => row.CriticalAttackBase),
        new(STAT_PvPAttack, row => row.PvPAttackBase),
        new(STAT_BossAttack, row => row.BossAttackBase),
        new(STAT_FireAttack, row => row.FireAttackBase),
        new(STAT_WaterAttack, row => row.WaterAttackBase),
        new(STAT_EarthAttack, row => row.EarthAttackBase),
        new(STAT_WindAttack, row => row.WindAttackBase),
        new(STAT_PoisonAttack, row => row.PoisonAttackBase),
        new(STAT_AllAttributeAttack, row => row.AllAttributeAttackBase),
        new(STAT_DrainBlood, row => row.DrainBloodBase),
        new(STAT_DrainBloodAttack, row => row.DrainBloodAttackBase),
        new(STAT_AttackSpeed, row => row.AttackSpeedBase),
        new(STAT_MoveSpeed, row => row.MoveSpeedBase),
        new(STAT_Hit, row => row.HitBase),
        new(STAT_DmgBoost, row => row.DmgBoostBase),
        new(STAT_AttributeBoost, row => row.AttributeBoostBase),
        new(STAT_Defence, row => row.DefenceBase),
        new(STAT_MaxHP, row => row.MaxHPBase),
        new(STAT_ShortRangeDefence, row => row.ShortRangeDefenceBase),
        new(STAT_LongRangeDefence, row => row.LongRangeDefenceBase),
        new(STAT_CriticalResist, row => row.CriticalResistBase),
        new(STAT_CriticalDefence, row => row.CriticalDefenceBase),
        new(STAT_PvPDefence, row => row.PvPDefenceBase),
        new(STAT_BossDefence, row => row.BossDefenceBase),
        new(STAT_FireDefence, row => row.FireDefenceBase),
        new(STAT_WaterDefence, row => row.WaterDefenceBase),
        new(STAT_EarthDefence, row => row.EarthDefenceBase),
        new(STAT_WindDefence, row => row.WindDefenceBase),
        new(STAT_PoisonDefence, row => row.PoisonDefenceBase),
        new(STAT_AllAttributeDefence, row => row.AllAttributeDefenceBase),
        new(STAT_HPRecovery, row => row.HPRecoveryBase),
        new(STAT_ExpBoost, row => row.ExpBoostBase),
        new(STAT_GoldBoost, row => row.GoldBoostBase),
        new(STAT_SkillCoolDown, row => row.SkillCoolDownBase),
        new(STAT_Dodge, row => row.DodgeBase),
        new(STAT_DmgResist, row => row.DmgResistBase),
        new(STAT_AttributeResist, row => row.AttributeResistBase),
        new(STAT_RecoveryBoost, _ => 0),
        new(STAT_DamageReduce, row => row.DamageReduce),
        new(STAT_PVPDamageReduce, row => row.PVPDamageReduce),
        new(STAT_BeyondExpBoost, row => row.BeyondExpBoostBase),
    ];

    public _ID_StatInfo Base { get; } = Enum.Parse<_ID_StatInfo>($"{Result}Base");
    public _ID_StatInfo Add { get; } = Enum.Parse<_ID_StatInfo>($"{Result}Add");
    public _ID_StatInfo Ratio { get; } = Enum.Parse<_ID_StatInfo>($"{Result}Ratio");
}
