/*
 * Finds the point where a spell falls and uses it in two ways. SKILL_Authority stores the point
 * when an effect starts and writes it into the pulling buffs of the victims. SKILL_SacredEcho only
 * places a visual effect there as the cast begins.
 */
namespace ZV.Skill;

/// <summary>A spell that falls on the enemy or, without one, on the ground a little ahead.</summary>
public abstract class SpellAhead(UnitRef caster, CastingInfo casting_info, Property property)
    : Object(caster, casting_info, property)
{
    private const float FX_DIST = 5;
    private const float ProbeHeight = 100;

    /// <summary>
    /// An enemy's position is returned as it is. Otherwise the point lies five units ahead and is
    /// adjusted by two rays against the navigation mesh.
    /// </summary>
    protected Vector3 SpellPoint(Unit unit)
    {
        if (Enemy is { } enemy)
            return enemy.getPosition();

        var from = unit.getPosition();
        var point = from + unit.getDirection() * FX_DIST;
        // Casts down from 100 units above to find the ground's height on slopes and steps; if
        // nothing is hit the unadjusted point stays.
        point =
            Utility.raycastToNavMesh(point + Vector3.Up * ProbeHeight, Vector3.Down, Collisions.Unlimited)?.position
            ?? point;

        // Whatever stands in the way brings the point nearer.
        return Utility.raycastToNavMesh(from + Vector3.Up, (point - from).Normalized, FX_DIST)?.position ?? point;
    }
}

/// <summary>Draws its victims all the way to the spell's point.</summary>
public sealed class SKILL_Authority(UnitRef caster, CastingInfo casting_info, Property property)
    : SpellAhead(caster, casting_info, property)
{
    private const string SpellFX = "FX_PC_Mg_Skill_04";
    private const float PullSeconds = 0.5f;

    public override bool startEffect(
        int effect_index,
        CastingInfo casting_info,
        List<int> exept_unit_handle,
        float delay = 0,
        int split_count = 0,
        float dispaly_interval = 0
    )
    {
        if (Caster is not { } unit)
            return false;

        // Must be set before the base call, because _calcEffectResult reads _target_position.
        _target_position = SpellPoint(unit);
        _GetFX(SpellFX)?.setPosition(_target_position);
        return base.startEffect(effect_index, casting_info, exept_unit_handle, delay, split_count, dispaly_interval);
    }

    protected override void _calcEffectResult(
        UnitRef caster,
        int effect_index,
        CastingInfo casting_info,
        List<int> exept_unit_handles,
        out List<SkillEffectResult> effect_result_list
    )
    {
        // The group calculation finds the victims and their buffs; the loop then only fills in the
        // pulling ones.
        effect_result_list = CalculateGroup(caster, effect_index, casting_info, exept_unit_handles);
        foreach (var result in effect_result_list)
        {
            if (result.BuffData is not { BuffID: _ID_Buff.BUFF_Pulling } pull)
                continue;

            pull.CustomPosition = _target_position;
            // The buff gets the victim's full distance to the point, and so draws it all the way:
            // a victim 4 units off gets 4 here and 0.5 s as its time.
            pull.Custom_1 = Vector3.Distance(result.TargetUnit.get().getPosition(), _target_position);
            pull.Custom_2 = PullSeconds;
        }
    }
}

/// <summary>Shows an echo at the spell's point as the cast begins.</summary>
public sealed class SKILL_SacredEcho(UnitRef caster, CastingInfo casting_info, Property property)
    : SpellAhead(caster, casting_info, property)
{
    private const string EchoFX = "FX_PC_Mg_Skill_01_01";

    public override void startInstant()
    {
        base.startInstant();
        // The base start has already run, and the effect is placed only if the caster still
        // exists.
        if (Caster is { } unit)
            _GetFX(EchoFX)?.setPosition(SpellPoint(unit));
    }
}
