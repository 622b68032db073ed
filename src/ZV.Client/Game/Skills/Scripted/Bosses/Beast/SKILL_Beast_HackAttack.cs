/*
 * Works as a small state machine in Step: the wind-up animation has to finish, then RunUp moves
 * the caster at the target on each tick, and the leap carries it on at a fixed velocity until the
 * end animation is over. RunUp sets that velocity once, when it switches to the jump, and
 * customPoint clears it.
 */
namespace ZV.Skill;

/// <summary>Winds up, runs at the target, and leaps the last of the way.</summary>
public sealed class SKILL_Beast_HackAttack(UnitRef caster, CastingInfo casting_info, Property property)
    : MonsterSkill(caster, casting_info, property)
{
    private const float _runSpeed = 20;
    private const float _jumpDist = 5;
    private const float _jumpDistOffset = 1.5f;

    private AttackStep _currentAttackStep = AttackStep.CHARGE;
    private Vector3 _jumpVelocity;

    private enum AttackStep
    {
        NONE,
        CHARGE,
        RUN,
        JUMP,
    }

    protected override bool ClearsReservation => true;

    /// <summary>
    /// Any custom point stops the leap's movement, while the animation plays on to its end.
    /// </summary>
    public override void customPoint(SkillCustomPoint point) => _jumpVelocity = Vector3.Zero;

    protected override void Step(Unit unit, float elapsed_time)
    {
        switch (_currentAttackStep)
        {
            case AttackStep.CHARGE when IsAniFinished:
                TryPlay(LoopAni, loop: true);
                _currentAttackStep = AttackStep.RUN;
                break;
            case AttackStep.RUN:
                RunUp(elapsed_time);
                break;
            case AttackStep.JUMP:
                MoveBy(_jumpVelocity * elapsed_time);
                if (IsAniFinished)
                    (_state, _currentAttackStep) = (State.Instant_End, AttackStep.NONE);
                break;
        }
    }

    private void RunUp(float elapsed)
    {
        // The way is measured before this tick's move, and it becomes the leap's velocity
        // unchanged. From 6 units away the leap moves at 6 units a second, so it covers the gap in
        // one second.
        var way = ToTarget;
        FaceTarget();
        MoveBy(way.Normalized * elapsed * Number("HackAtkRunSpeed", _runSpeed));
        // With _jumpDist in use, the run goes on while the target is more than 5 + 1.5 = 6.5 units
        // away. TickStandstill is only asked beyond that range, and lets a blocked caster leap
        // from where it is.
        if (way.Length() > Number("HackAtkJumpDist", _jumpDist) + _jumpDistOffset && !TickStandstill(elapsed))
            return;

        TryPlay(EndAni);
        (_currentAttackStep, _jumpVelocity) = (AttackStep.JUMP, way);
    }
}
