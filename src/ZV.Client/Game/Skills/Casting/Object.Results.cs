/*
 * Picks the targets of a skill's effects, computes a result for each and applies those results.
 * The calculating half runs on a cast: _calcEffectResult has CalculateGroup go through the effects
 * of one index, and _calcOneEffectResult collects targets and hands them to
 * SkillEffectProcessor.calculate. The applying half is static: applyEffect and
 * applyEffectByActionSkill both end in Apply, which needs only the finished results and a caster.
 * Effects of one cast are linked by _prev_target_unit_list, so they must be calculated in order.
 */
using static ZParam3.ZParamData_Ziv;

namespace ZV.Skill;

// Finding an effect's targets, and working out and applying its results on this client.
public partial class Object
{
    /// <summary>
    /// Targets of the effect calculated last. An effect with the scope SEAS_PrevTarget takes its
    /// targets from here, and the list lasts across effect indexes until index 0 is calculated
    /// again.
    /// </summary>
    protected List<UnitRef> _prev_target_unit_list = [];

    /// <summary>
    /// Looks the effects up by skill id and index. If there are none, the results are still
    /// applied, but no hit effects are shown.
    /// </summary>
    public static void applyEffect(
        UnitRef caster,
        int attack_id,
        _ID_Skill skill_id,
        int effect_index,
        List<SkillEffectResult> effect_result_list
    ) => Apply(caster, attack_id, skill_id, Property.getEffects(skill_id, effect_index) ?? [], effect_result_list);

    public static void applyEffectByActionSkill(
        UnitRef caster,
        int attack_id,
        _ID_Skill skillID,
        EffectZParamData effectData,
        List<SkillEffectResult> effect_result_list
    ) => Apply(caster, attack_id, skillID, [effectData], effect_result_list);

    protected virtual float _getDeviation() => SharedConstants.ATTACK_DAMAGE_DEVIATION;

    protected virtual void _calcEffectResult(
        UnitRef caster,
        int effect_index,
        CastingInfo casting_info,
        List<int> exept_unit_handles,
        out List<SkillEffectResult> effect_result_list
    )
    {
        effect_result_list = [];
        if (Property.getEffects(effect_index) is not { } effects)
            return;

        // Index 0 opens the skill, so targets left from an earlier round must not leak into it.
        // Later indexes keep the list.
        if (effect_index == 0)
            _prev_target_unit_list = [];
        effect_result_list = CalculateGroup(caster, effect_index, casting_info, exept_unit_handles);
        // Chained effects are only queued here with their delay; their results are not part of the
        // returned list.
        foreach (var effect in effects.Where(effect => effect.EffectType != SkillEffectType.SET_None))
            _addNextEffect(effect.NextEffectID, effect.NextEffectDelayTime);
    }

    protected virtual List<SkillEffectResult> _calcOneEffectResult(
        UnitRef caster,
        CastingInfo casting_info,
        List<int> exept_unit_handles,
        List<int> evade_unit_handles,
        EffectZParamData effect_data
    )
    {
        var targets = _collectTargetOneEffect(
            caster,
            casting_info,
            exept_unit_handles,
            evade_unit_handles,
            effect_data
        );
        // Stored here as well as in _collectTargetOneEffect, so that the list is also right when a
        // derived skill overrides the collecting.
        _prev_target_unit_list = targets;
        // The equipment's roll replaces the second parameter, and only for the first effect of
        // index 0. Other effects keep the values of their level.
        var parameters = effect_data.ParamsAt(getLevel());
        // What a piece of equipment sets off is as strong as its own roll.
        if (_stochasticSkill.EffectValues is [var power, ..] && effect_data == Property.getEffects(0)?[0])
            parameters[1] = power.Unscaled();
        return SkillEffectProcessor.calculate(
            getLevel(),
            caster,
            targets,
            effect_data,
            parameters,
            event_input_value: 0,
            effect_data.Probability,
            _getDeviation(),
            is_normal_attack: Property.IsNormalAttack ? 1 : 0,
            is_skill_attack: Property.IsNormalAttack ? 0 : 1,
            is_buff_effect: false,
            is_close: !Property.IsRangeSkill,
            Property.IsEvadeImpossible,
            stack: 1,
            _damageCalcData
        );
    }

    protected virtual List<UnitRef> _collectTargetOneEffect(
        UnitRef caster,
        CastingInfo casting_info,
        List<int> exept_unit_handles,
        List<int> evade_unit_handles,
        EffectZParamData effect_data
    )
    {
        // Previous targets are filtered into a new list, without units that have left the world or
        // have evaded in this group. A fresh search of the scope heeds the excepted handles
        // instead and is not told of evaders.
        var targets =
            effect_data.ApplyScope == SkillEffectApplyScope.SEAS_PrevTarget
                ? _prev_target_unit_list.FindAll(target =>
                    target.InWorld() is { } unit && !evade_unit_handles.Contains(unit.UnitIdx)
                )
                : Target.UnitsInScope(caster, casting_info, effect_data, exept_unit_handles);

        var type = effect_data.ApplyType;
        var isFriendly = type is SkillEffectApplyType.SEAT_Friendly or SkillEffectApplyType.SEAT_FriendlyExceptCaster;
        // A single target skips the sorting and with it the filter, so a lone friendly unit that
        // is no hero stays a target.
        if (isFriendly && targets.Count > 1)
            targets = _Sort_Friendly_TargetList(type, targets);
        _prev_target_unit_list = targets;
        return targets;
    }

    /// <summary>Heroes only: the player's own, then the party, then other friends.</summary>
    protected static List<UnitRef> _Sort_Friendly_TargetList(SkillEffectApplyType applyType, List<UnitRef> targetList)
    {
        UnitRef mine = MyHeroRef;
        // Rank both filters and orders: null drops the target, a lower number comes first. OrderBy
        // is stable, so equal ranks keep the order of the search. For SEAT_FriendlyExceptCaster
        // the player's own hero ranks null and is dropped.
        return [.. targetList.Where(target => Rank(target) is not null).OrderBy(Rank)];

        int? Rank(UnitRef target) =>
            target.InWorld() switch
            {
                not Hero => null,
                Hero hero when IsMyHero(hero) => applyType == SkillEffectApplyType.SEAT_Friendly ? 0 : null,
                Hero hero when SkillWorld.IsPartyMember(hero) => 1,
                _ when Ref.check(mine) && Target.checkRelation(mine, target) == FactionRelationType.FRT_Friendly => 2,
                _ => null,
            };
    }

    /// <summary>
    /// The results of an effect index, without its chained effects. Who evades the first effect is spared the second.
    /// </summary>
    protected List<SkillEffectResult> CalculateGroup(UnitRef caster, int index, CastingInfo aim, List<int> spared)
    {
        List<SkillEffectResult> results = [];
        // Grows while the loop runs and is passed to each following effect, so the order of the
        // effects matters. It starts empty for each group.
        List<int> evaded = [];
        foreach (var effect in Property.getEffects(index) ?? [])
        {
            if (effect.EffectType == SkillEffectType.SET_None)
                continue;

            foreach (var result in _calcOneEffectResult(caster, aim, spared, evaded, effect))
            {
                if (result.IsEvade && result.TargetUnit.InWorld() is { } target)
                    evaded.Add(target.UnitIdx);
                results.Add(result);
            }
        }
        return results;
    }

    /// <summary>
    /// As <see cref="CalculateGroup"/>, with pulls that drag their victims to the skill's target position.
    /// </summary>
    protected List<SkillEffectResult> CalculatePulls(UnitRef caster, int index, CastingInfo aim, List<int> spared)
    {
        var results = CalculateGroup(caster, index, aim, spared);
        foreach (var result in results)
        {
            // The position has to be in the buff data before the results are applied, since Apply
            // only receives the results.
            if (result.BuffData is { BuffID: _ID_Buff.BUFF_Pulling } pull)
                pull.CustomPosition = _target_position;
        }
        return results;
    }

    /// <summary>
    /// Applies results in list order, then reports the hardest hit once. Messages and hit effects
    /// come after the result itself has been applied, and targets that have left the world are
    /// passed over.
    /// </summary>
    private static void Apply(
        UnitRef caster,
        int attackId,
        _ID_Skill skillId,
        List<EffectZParamData> effects,
        List<SkillEffectResult> results
    )
    {
        // Null for a caster other than the player's own hero, which switches off the magic stone,
        // the split display and the serverless steps below.
        var mine = IsMyHero(caster) ? caster.get() : null;
        var useMagicStone = mine is not null && SkillWorld.UsesMagicStone;
        // Without a server, these two steps get the whole list before the loop starts; changing a
        // List while it is being enumerated would throw.
        if (useMagicStone && Main.PlayWithoutServer)
            Network.GameSender_Internal.SpendMagicStone(results);
        if (mine is not null && Main.PlayWithoutServer)
            Network.GameSender_Internal.StirImmortalBlood(skillId, results);
        // Units whose hit effects have been shown, so that several results on one target show them
        // once.
        HashSet<Unit> shown = [];
        SkillEffectResult? hardest = null;
        foreach (var result in results)
        {
            // Addition buffs and lone amplifiers carry no effect of their own, and still count.
            if (result.TargetUnit.InWorld() is not { } target)
                continue;

            // Shared display state, set before the result is applied so that it already names this
            // attack.
            MultipleDamageDisplay.CurrentAttackID = attackId;
            Combo.setAttackID(attackId);
            var isSplit = mine is not null && MultipleDamageDisplay.check(mine.UnitIdx, attackId);
            if (isSplit)
                MultipleDamageDisplay.CurrentEffectID = (int)(result.EffectData?.ID ?? 0);

            SkillEffectProcessor.apply(caster, skillId, result);
            // An evaded result is applied but counts as no hit: no message, no hit effect, no part
            // in the hardest hit. The target is not marked as shown, so a later result that lands
            // can still show its effects.
            if (result.IsEvade)
                continue;

            if (result.EffectType == SkillEffectType.SET_DamageHP)
            {
                target.getBuffManager().sendMessage(Buff.Message.Hit, caster, result.EffectValue);
                // Strictly greater, so the first of equal hits wins: of 120, 300 and 300 the
                // second is kept. The null check lets a hit of 0 count when it is the first.
                if (hardest is null || result.EffectValue > hardest.EffectValue)
                    hardest = result;
                // Split damage shows no hit effect here, while other results of the same attack
                // still do.
                if (isSplit)
                    continue;
            }

            // Shows the hit effects of the whole group, not just of the effect behind this result.
            // Rows of type SET_None, which the calculation skips, are included.
            if (shown.Add(target))
                effects.ForEach(effect =>
                    hitFXProc(caster, result.TargetUnit, effect, useMagicStone, result.IsCritical)
                );
        }

        if (hardest is not null)
            TellOfHit(caster, skillId, hardest);
    }

    /// <summary>
    /// Runs once per applied list, however many targets were hit. The caster or the target may be
    /// gone after the results were applied, so both are checked again.
    /// </summary>
    private static void TellOfHit(UnitRef caster, _ID_Skill skillId, SkillEffectResult hardest)
    {
        if (caster.InWorld() is not { } attacker)
            return;

        if (attacker is Hero)
            MessageCenter.Instance.Post(attacker, new Message_HeroSkill_Hit { Caster = caster, SkillID = skillId });
        if (Ref.check(hardest.TargetUnit))
            attacker.getBuffManager().sendMessage(Buff.Message.Attack, hardest.TargetUnit, hardest.EffectValue);
    }
}
