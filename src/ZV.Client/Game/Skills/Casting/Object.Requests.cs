/*
 * Asks the server to resolve hits instead of working them out here.
 * _collectTargetAndRequestDamageToServer, called from startEffect, finds the targets of an
 * effect's first row and passes them to _requestDamageToServer. For monsters in a single dungeon
 * that leads to a request with only a position; for others, to one with a target list, which goes
 * out for heroes alone. Both senders clear _is_first_skill_effect afterwards.
 */
using static ZParam3.ZParamData_Ziv;

namespace ZV.Skill;

// Hits that the server resolves.
public partial class Object
{
    protected UnitRef _stochasticSkill_target_unit = UnitRef.Null;
    protected Shared.StochasticSkill _stochasticSkill = new();

    /// <summary>
    /// Sends startEffect to the server even under Self, and picks the request without a target
    /// list.
    /// </summary>
    private bool IsSingleDungeonMonster => Caster is Monster && ModeType == GameMode.Type.Dungeon_Single;

    /// <summary>The server's record of a proc, which the hit request echoes.</summary>
    public void SetStochasticSkil(Shared.StochasticSkill record) => _stochasticSkill = record;

    public void SetStochasticSkillTargetPos(UnitRef unit) => _stochasticSkill_target_unit = unit;

    /// <summary>Only the first effect's targets are sent; the second effect travels with them.</summary>
    protected virtual bool _collectTargetAndRequestDamageToServer(
        UnitRef caster,
        int effect_index,
        CastingInfo casting_info,
        List<int> exept_unit_handle,
        int split_count,
        float dispaly_interval
    )
    {
        if (Property.getEffects(effect_index) is not { } effects)
            return false;

        Network.TimeKey.keep();
        // Index 0 begins a new record of earlier targets, while later indexes keep it.
        if (effect_index == 0)
            _prev_target_unit_list = [];
        var attackId = generateAttackID();
        // Stops when there is no row or the first is of type SET_None. The attack number is used
        // up by then, which only leaves a gap in the count.
        if (effects is not [{ EffectType: not SkillEffectType.SET_None } first, ..])
            return false;

        var targets = _collectTargetOneEffect(caster, casting_info, exept_unit_handle, [], first);
        if (targets.Count == 0)
            return false;

        // A lone row sends 0 as the second ID.
        _requestDamageToServer(attackId, first.ID, effects is [_, var second] ? second.ID : 0, targets);
        if (split_count > 1 && first.EffectType == SkillEffectType.SET_DamageHP)
            MultipleDamageDisplay.ready(caster.get().UnitIdx, attackId, getID(), split_count, dispaly_interval);
        return true;
    }

    protected void _requestDamageToServer(
        int attackID,
        _ID_SkillEffect effectID,
        _ID_SkillEffect subEffectID,
        List<UnitRef> targetUnitList
    )
    {
        if (!IsSingleDungeonMonster)
        {
            _requestDamageToServer(attackID, effectID, subEffectID, targetUnitList, _target_position);
            return;
        }

        // Vector3.Zero counts as no position set. The first target's position then takes its
        // place, since this request carries no target list; if that target is not in the world,
        // zero is sent.
        var position = _target_position;
        if (position == Vector3.Zero && targetUnitList.FirstOrDefault().InWorld() is { } target)
            position = target.getPosition();
        _requestDamageToServerSingleMonster(attackID, effectID, subEffectID, position);
    }

    protected virtual void _requestDamageToServer(
        int attack_id,
        _ID_SkillEffect effect_id,
        _ID_SkillEffect subEffect_id,
        List<UnitRef> target_list,
        Vector3 target_pos
    )
    {
        // Other casters send nothing and keep the first-effect flag.
        if (Caster is not Hero)
            return;

        // A stochastic skill sends its stored record in place of the attack number, the effect IDs
        // and the first-effect flag.
        if (Property.IsStochasticSkill)
            Logic.WorldSync.requestHeroSkillDamage(_caster, getID(), target_list, target_pos, _stochasticSkill);
        else
            Logic.WorldSync.requestHeroSkillDamage(
                attack_id,
                _caster,
                getID(),
                effect_id,
                subEffect_id,
                _is_first_skill_effect,
                target_list,
                target_pos
            );
        _is_first_skill_effect = false;
    }

    protected virtual void _requestDamageToServerSingleMonster(
        int attack_id,
        _ID_SkillEffect effect_id,
        _ID_SkillEffect subEffect_id,
        Vector3 target_position
    )
    {
        Logic.WorldSync.requestMonsterSkillDamage(
            attack_id,
            _caster,
            getID(),
            effect_id,
            subEffect_id,
            _is_first_skill_effect,
            target_position
        );
        // Cleared only after the request, which must still carry the old value.
        _is_first_skill_effect = false;
    }
}
