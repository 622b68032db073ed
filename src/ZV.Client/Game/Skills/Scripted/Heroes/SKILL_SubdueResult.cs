/*
 * Moves the caster along a flight vector fixed at the start, reaching its end after 0.7 s whatever
 * the distance. startInstant stores the start point, vector and speed, and _updateInstant advances
 * _t from 0 to 1 and moves the caster accordingly.
 */
namespace ZV.Skill;

/// <summary>A leap that carries the caster to its enemy, however far, in a fixed time.</summary>
public sealed class SKILL_SubdueResult(UnitRef caster, CastingInfo casting_info, Property property)
    : Object(caster, casting_info, property)
{
    private const float MAX_FLYING_DIST = 12;
    private const float FLYING_TIME = 0.7f;
    private const string CurveName = "SkillSubdueResultCurve";

    private CurveData? _move_curve;
    private Vector3 _start_position;
    private Vector3 _flight;
    private float _t;

    public override void startInstant()
    {
        base.startInstant();
        if (Caster is not { } unit)
            return;

        _move_curve = CurveDataContainer.Instance?.getCurve(CurveName);
        _start_position = unit.getPosition();
        // The subtraction binds before ??, so a missing enemy makes the left side null and gives a
        // leap of 12 units along the facing.
        _flight = Enemy?.getPosition2D() - unit.getPosition2D() ?? unit.getDirection() * MAX_FLYING_DIST;
        // The agent's speed follows the distance: 12 units need about 17.1 per second.
        if (_flight != Vector3.Zero)
            unit.getMoveAgent()?.setSpeed(_flight.Length() / FLYING_TIME);
    }

    public override void finishProc()
    {
        base.finishProc();
        // Skipped when another skill has become current, so that skill's movement is not ended.
        if (IsCurrentSkill)
            EndDash();
    }

    protected override void _updateInstant(float elapsed_time)
    {
        base._updateInstant(elapsed_time);
        if (_t >= 1 || _state == State.None)
            return;

        // Capped at 1 so that the last step lands on the curve's end; without a curve the motion
        // is linear.
        _t = Math.Min(1, _t + elapsed_time / FLYING_TIME);
        Caster?.getMoveAgent()?.moveTo(_start_position + _flight * (_move_curve?.evaluate_1(_t) ?? _t));
    }
}
