/*
 * Hides the caster after the start animation, moves it near the target, and brings it back for the
 * strike once a delay is over. Step does this through the states Instant_Start, Instant_Loop and
 * Instant_End, and ends the skill at once if the target is lost.
 */
namespace ZV.Skill;

/// <summary>Vanishes, and strikes from somewhere beside the target.</summary>
public sealed class SKILL_Meruem_TeleportAttack(UnitRef caster, CastingInfo casting_info, Property property)
    : MonsterSkill(caster, casting_info, property)
{
    private Ticker _currentTeleportDelayTime;

    protected override void Step(Unit unit, float elapsed_time)
    {
        if (Pinned is null)
        {
            forceFinish();
        }
        else if (_state == State.Instant_Start && IsAniFinished)
        {
            _state = State.Instant_Loop;
            Hide(UnitVisibleKey.SKILL_Meruem_TeleportAttack);
            Exclude(UnitExcludeKey.SKILL_Meruem_TeleportAttack);
            // Moved while hidden and excluded, so the change of place is not seen.
            unit.setPosition(_getRandomTargetPosition());
        }
        else if (
            _state == State.Instant_Loop
            && _currentTeleportDelayTime.Ticks(elapsed_time, Number("TeleportAttackDelayTime"))
        )
        {
            Show();
            Include();
            RestoreSpeed();
            // Turned at once, because the old direction was right only for the place it left.
            unit.setDirection(ToTarget, immediate: true);
            Enter(State.Instant_End, LoopAni);
        }
    }

    /// <summary>
    /// Rolls the distance between the two limits and the direction separately, around the target's
    /// position at that moment.
    /// </summary>
    private Vector3 _getRandomTargetPosition() =>
        TargetPosition
        + Rng.Range(Number("TeleportAttackMinRandomDist"), Number("TeleportAttackMaxRandomDist"))
            * RandomFlatDirection();
}
