/*
 * Holds the half of a buff that acts on the world: visual effects and calculated skill effects.
 * The start, interval, event and end steps each show their FX, and all but the start pass a list
 * of effects to _effectProc. That method finds targets, calculates the results and applies them,
 * but only for a buff this client works out. Looping FX gather in _listLoopFx from the start step
 * on and are stopped in _endProc.
 */
using ZV.Skill;
using static ZParam3.ZParamData_Ziv;

namespace ZV.Buff;

// What a buff does and shows at its start, at each tick, on an event and at its end.
public partial class Base
{
    private const float OwnerSearchDist = 1;

    protected readonly List<HeldFX> _listLoopFx = [];
    protected readonly DamageCalcData _damageCalcData = new();

    /// <summary>
    /// Reacts only when the message fits the event the buff is designed for and the parameters have
    /// the expected types and count; anything else is ignored. AfterAttack is matched against the
    /// second event type, the others against the first.
    /// </summary>
    public virtual void message(Message msg, params object?[] parameters)
    {
        if (IsDeactivated)
            return;

        switch (msg, Property.BuffEventType_1, parameters)
        {
            case (Message.Hit, BuffEvent.BE_Hit, [UnitRef attacker, int value]):
                // The null list makes _eventProc fall back to EventEffectList_1. For a hit of 120,
                // the striker is the attacker, the owner is the defender and 120 becomes the input
                // value of the effects.
                _eventProc(attacker, _owner, value, null);
                break;
            case (Message.Attack, BuffEvent.BE_Attack, [UnitRef struck, int value]):
                _eventProc(_owner, struck, value, null);
                break;
            case (Message.BeforeAttack, BuffEvent.BE_BeforeAttack, _):
                // No units or damage come with this event, so null references and 0 stand in for
                // them.
                _eventProc(UnitRef.Null, UnitRef.Null, 0, Property.EventEffectList_1);
                break;
            case (Message.AfterAttack, _, _) when Property.BuffEventType_2 == BuffEvent.BE_AfterAttack:
                _eventProc(UnitRef.Null, UnitRef.Null, 0, Property.EventEffectList_2);
                break;
        }
    }

    protected virtual void _startProc()
    {
        _startFX(Property.StartFX_1, false);
        _startFX(Property.StartFX_2, false);
        _startFX(Property.LoopFX_1, true);
        _startFX(Property.LoopFX_2, true);
    }

    protected virtual void _intervalProc()
    {
        _startFX(Property.IntervalFX_1, false);
        _startFX(Property.IntervalFX_2, false);
        _effectProc(Property.IntervalEffectList);
    }

    protected virtual void _eventProc(
        UnitRef attacker,
        UnitRef defender,
        int input_value,
        List<EffectZParamData>? eventEffectList
    )
    {
        _startFX(Property.EventFX_1, false);
        _startFX(Property.EventFX_2, false);
        _effectProc(eventEffectList ?? Property.EventEffectList_1, attacker, defender, input_value);
    }

    protected virtual void _endProc()
    {
        _startFX(Property.EndFX_1, false);
        _startFX(Property.EndFX_2, false);
        // Loops are stopped and forgotten before the end effects run, so nothing those effects
        // trigger can find a stale entry in the list.
        foreach (var fx in _listLoopFx)
            fx.Playing?.stop();
        _listLoopFx.Clear();
        _effectProc(Property.EndEffectList);
    }

    /// <summary>
    /// Aims from the caster at the owner. Returning null from an override makes _effectProc do
    /// nothing.
    /// </summary>
    protected virtual CastingInfo? _createCastingInfo() =>
        CastingInfo.create(_caster, _owner, OwnerSearchDist, OwnerSearchDist);

    protected virtual void _customEffect(List<UnitRef> target_unit_list, List<float> effect_params) { }

    protected virtual float _getDeviation() => SharedConstants.ATTACK_DAMAGE_DEVIATION;

    protected virtual void _startFX(Property.FXData fx_data, bool is_loop)
    {
        if (Owner is not { } unit)
            return;

        // An effect for both weapons becomes two separate FX, one for each hand, and a looping one
        // adds two entries to _listLoopFx.
        ReadOnlySpan<FXPosType> places =
            fx_data.FXPosType == FXPosType.FPT_WeaponBoth
                ? [FXPosType.FPT_WeaponLeft, FXPosType.FPT_WeaponRight]
                : [fx_data.FXPosType];
        foreach (var place in places)
        {
            // An FX that can't be had for one place is skipped without giving up the other place.
            if (_GetFX(fx_data.EffectName, fx_data.Force) is not { } fx)
                continue;

            UnitEffects.Place(fx, unit, place, fx_data.FxAttachType);
            if (is_loop)
                _listLoopFx.Add(new(fx));
        }
    }

    protected FXHelper? _GetFX(string name, bool force = false) => UnitEffects.TakeIfShown(name, _owner, force);

    protected FXHelper? _GetFX(string name, float scale, bool force = false) =>
        UnitEffects.TakeIfShown(name, _owner, scale, force);

    protected FXHelper? _StartFX(string name, SceneObject parent, Vector3 offset, bool force = false) =>
        UnitEffects.StartIfShown(name, _owner, parent, offset, force);

    protected FXHelper? _StartFX(string name, Vector3 position, bool force = false) =>
        UnitEffects.Shows(_owner, force) ? FXHelper.startFX(name, position, _caster, force) : null;

    protected FXHelper? _StartFX(string name, Vector3 position, Vector3 direction, bool force = false) =>
        UnitEffects.StartIfShown(name, _owner, position, direction, force);

    /// <summary>The effects of a server buff are the server's to work out.</summary>
    protected void _effectProc(
        List<EffectZParamData> effect_list,
        UnitRef? attacker = null,
        UnitRef? defender = null,
        int input_value = 0
    )
    {
        // Besides belonging to this client, the buff needs a caster that passes the check and a
        // casting info to aim with; lacking any of these, it has no effects.
        if (effect_list.Count == 0 || !IsLocal || !Ref.check(_caster) || _createCastingInfo() is not { } aim)
            return;

        List<SkillEffectResult> results = [];
        List<UnitRef> targets = [];
        foreach (var effect in effect_list.Where(effect => effect.EffectType != SkillEffectType.SET_None))
        {
            // An effect scoped to the previous target reuses the list found by the effect before
            // it. If it comes first, that list is still empty.
            if (effect.ApplyScope != SkillEffectApplyScope.SEAS_PrevTarget)
                targets = Target.UnitsInScope(_caster, aim, effect, [], attacker, defender);
            results.AddRange(Calculate(effect, targets, input_value));
        }

        // Application starts only once all effects are calculated, so no result in this round is
        // worked out from a state that another one has already changed.
        HashSet<Unit> shown = [];
        foreach (var result in results)
        {
            SkillEffectProcessor.apply(_caster, 0, result);
            // The set limits the display to one round for each unit: a target with three results
            // still shows each effect of the list once. The world check follows apply, so a target
            // that this result removed shows nothing.
            if (result.TargetUnit.InWorld() is { } target && shown.Add(target))
                effect_list.ForEach(effect => Skill.Object.ShowHit(_caster, result.TargetUnit, effect, sound: null));
        }
    }

    /// <summary>
    /// Effect parameters are taken at the buff's level, and the current stack goes into the
    /// calculation, so a change of stack counts from the next tick or event.
    /// </summary>
    private List<SkillEffectResult> Calculate(EffectZParamData effect, List<UnitRef> targets, int input) =>
        SkillEffectProcessor.calculate(
            Property.Level,
            _caster,
            targets,
            effect,
            effect.ParamsAt(Property.Level),
            input,
            effect.Probability,
            _getDeviation(),
            is_normal_attack: 0,
            is_skill_attack: 1,
            is_buff_effect: true,
            is_close: true,
            is_evade_impossible: false,
            Stack,
            _damageCalcData
        );
}
