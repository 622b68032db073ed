/*
 * Works out what one use of an effect does to a target, without yet changing any unit.
 * `SkillEffectProcessor.calculate` builds one instance from the caster, the effect row and the
 * parameters at the right level, then calls `On` for each drawn target, and `Buff` and `Amplifier`
 * for the extras tied to a buff on the target. Damage and healing get their numbers from
 * `DamageCalculator`; buffs and stat changes are only described, and `SkillEffectProcessor.apply`
 * carries them out later.
 */
using static ZParam3.ZParamData_Ziv;

namespace ZV;

/// <summary>One use of one effect, worked out for each target on its own.</summary>
internal sealed class EffectRoll(Unit attacker, Skill.EffectZParamData effect, List<float> parameters)
{
    /// <summary>
    /// Counts from 1: `StoredParamAt` adds the growth `Level - 1` times, so level 1 gives the bare
    /// stored value.
    /// </summary>
    public required int Level { get; init; }

    /// <summary>The value of the event that fired a buff.</summary>
    public required int Input { get; init; }
    public required float Deviation { get; init; }
    public required int IsNormalAttack { get; init; }
    public required int SkillAttackFlag { get; init; }
    public required bool IsBuffEffect { get; init; }
    public required bool IsClose { get; init; }
    public required bool IsEvadeImpossible { get; init; }
    public required int Stack { get; init; }
    public required DamageCalcData SkillData { get; init; }

    /// <summary>
    /// The cast relies on `EffectZParamData.Convert`, which keeps element 0 as stored and passes
    /// just the later elements through `Unscaled`.
    /// </summary>
    private SkillDamageType DamageType => (SkillDamageType)(int)parameters[0];
    /// <summary>
    /// The cast drops the fraction, so 12.9 counts as 12.
    /// </summary>
    private int Amount => (int)parameters[1];

    /// <summary>What the effect itself does; null for a kind that is not worked out here.</summary>
    public SkillEffectResult? On(UnitRef target)
    {
        var result = effect.EffectType switch
        {
            SkillEffectType.SET_DamageHP => Damage(target, DamageType, Amount, Input),
            SkillEffectType.SET_RecoveryHP => Heal(target),
            SkillEffectType.SET_ActivateBuff => Buff(target, (_ID_Buff)effect.StoredParamAt(0, Level)),
            SkillEffectType.SET_StatIncrease or SkillEffectType.SET_StatDecrease => ChangeStat(),
            _ => null,
        };
        if (result is null)
            return null;

        // `Heal` and `ChangeStat` leave the target and the type to these lines. Results that
        // callers take straight from `Amplifier` or `Buff` do not pass here, so `Damage` and
        // `Buff` must set both themselves.
        result.TargetUnit = target;
        result.EffectData = effect;
        result.EffectType = effect.EffectType;
        result.IsBuffEffect = IsBuffEffect;
        return result;
    }

    /// <summary>The extra damage to a target that carries the effect's amplifying buff.</summary>
    public SkillEffectResult Amplifier(UnitRef target) =>
        Damage(target, effect.AmplifierDamageType, (int)effect.AmplifierValue, input: 0);

    /// <summary>
    /// Reads parameters 1 to 4, so the list must hold at least five entries; a shorter one throws.
    /// </summary>
    public SkillEffectResult Buff(UnitRef target, _ID_Buff buff) =>
        new()
        {
            TargetUnit = target,
            EffectType = SkillEffectType.SET_ActivateBuff,
            BuffData = new BuffData
            {
                BuffID = buff,
                EffectData = effect,
                Level = Level,
                Duration = parameters[1],
                Interval = parameters[2],
                Custom_1 = parameters[3],
                Custom_2 = parameters[4],
            },
        };

    private static int Flag(bool set) => set ? 1 : 0;

    private static bool IsBoss(Unit unit) => unit is Monster { IsBossOrRaidBoss: true };

    /// <summary>
    /// Type, value and input are arguments because `Amplifier` brings its own in place of those of
    /// the effect.
    /// </summary>
    private SkillEffectResult Damage(UnitRef target, SkillDamageType type, int value, int input)
    {
        // The target is used unchecked: callers must pass one that is still alive, as `calculate`
        // does by filtering its list.
        var defender = target.get();
        var damage = DamageCalculator.damage(
            attacker.getStat(),
            defender.getStat(),
            type,
            value,
            input,
            Deviation,
            IsNormalAttack,
            SkillAttackFlag,
            Flag(defender is Hero),
            Flag(IsBoss(defender)),
            Flag(attacker is Hero),
            Flag(IsBoss(attacker)),
            Flag(IsClose),
            Flag(!IsClose),
            Stack,
            IsBuffEffect,
            IsEvadeImpossible,
            SkillData,
            out var critical,
            out var evade
        );
        return new()
        {
            TargetUnit = target,
            EffectType = SkillEffectType.SET_DamageHP,
            EffectValue = damage,
            DamageType = type,
            IsCritical = critical,
            IsEvade = evade,
            IsBuffEffect = IsBuffEffect,
        };
    }

    private SkillEffectResult Heal(UnitRef target)
    {
        var heal = DamageCalculator.heal(
            attacker.getStat(),
            target.get().getStat(),
            DamageType,
            Amount,
            Input,
            Deviation,
            Stack,
            IsBuffEffect,
            out var critical
        );
        return new()
        {
            EffectValue = heal,
            DamageType = DamageType,
            IsCritical = critical,
        };
    }

    /// <summary>
    /// Multiplies the fractional parameter back into whole stat units. Rounding matters because
    /// float arithmetic may give 149.99999, which a bare cast would turn into 149 instead of 150.
    /// </summary>
    private SkillEffectResult ChangeStat() =>
        new()
        {
            StatData = new StatData
            {
                StatID = (_ID_StatInfo)effect.StoredParamAt(0, Level),
                StatValue = (int)Math.Round((double)parameters[1] * Constants.DIVIDE_VALUE_INT),
            },
        };
}
