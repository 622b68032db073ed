/*
 * Walks through the attack with one counter: each time an animation finishes, Step moves on to the
 * next AttackStep and plays its clip, until GROGGY, where a timer ends the skill. The animation's
 * custom points drive the movement in between: JumpStart sets the velocity and takes off, Landing
 * clears it and lands.
 */
namespace ZV.Skill;

/// <summary>One big leap and three small ones at the target, and then a groggy pause.</summary>
public sealed class SKILL_Beast_RampageAttack(UnitRef caster, CastingInfo casting_info, Property property)
    : LeapingSkill(caster, casting_info, property)
{
    private const int _ANI_INDEX_BIGJUMP = 1;
    private const int _ANI_INDEX_JUMP = 2;
    private const int _ANI_INDEX_GROGGY = 3;
    private const float BigJumpSeconds = 1.5f;
    private const float _groggyTime = 4;

    private AttackStep _currentAttackStep;
    private Ticker _elapsedTime;
    private Vector3 _velocity;
    /// <summary>
    /// The first effect's own radius, kept from the first small leap on. It stays null if the skill
    /// ends earlier, and then there is nothing to put back.
    /// </summary>
    private float? _bigRadius;

    /// <summary>
    /// The order matters, because Step increments the value to get the next step.
    /// </summary>
    private enum AttackStep
    {
        CHARGE,
        BIG_JUMP,
        _1ST_JUMP,
        _2ND_JUMP,
        _3RD_JUMP,
        GROGGY,
    }

    public override void customPoint(SkillCustomPoint point)
    {
        if (point.StringParam_1 == "JumpStart")
        {
            // The velocity is fixed at take-off, so a target that moves later is not followed.
            // From 6 units away the big leap moves at 6 / 1.5 = 4 units a second, and a small one
            // at 6.
            _velocity = ToTarget.Flat / (_currentAttackStep == AttackStep.BIG_JUMP ? BigJumpSeconds : 1);
            TakeOff(UnitExcludeKey.SKILL_Beast_RampageAttack);
        }
        else if (point.StringParam_1 == "Landing")
        {
            _velocity = Vector3.Zero;
            Land();
        }
    }

    protected override void Step(Unit unit, float elapsed_time)
    {
        if (_currentAttackStep == AttackStep.GROGGY)
        {
            if (_elapsedTime.Ticks(elapsed_time, Number("RampageGroggyTime", _groggyTime)))
                (_state, _cur_ani_name) = (State.Instant_End, "");
            return;
        }

        unit.setDirection(_velocity);
        MoveBy(_velocity * elapsed_time);
        if (!IsAniFinished)
            return;

        var ani = ++_currentAttackStep switch
        {
            AttackStep.BIG_JUMP => _ANI_INDEX_BIGJUMP,
            AttackStep.GROGGY => _ANI_INDEX_GROGGY,
            _ => _ANI_INDEX_JUMP,
        };
        Play(_getAniName(ani), loop: ani == _ANI_INDEX_GROGGY);

        // The small leaps reach as far as the second scope parameter says.
        if (_currentAttackStep == AttackStep._1ST_JUMP && FirstEffect?.ApplyScopeParams is { } scope)
            (_bigRadius, scope[0]) = (scope[0], scope[1]);
    }

    /// <summary>
    /// The scope belongs to the effect and not to this class's fields, so the big radius has to be
    /// written back.
    /// </summary>
    protected override void OnFinished(Unit unit)
    {
        base.OnFinished(unit);
        if (_bigRadius is { } radius)
            FirstEffect?.ApplyScopeParams[0] = radius;
    }
}
