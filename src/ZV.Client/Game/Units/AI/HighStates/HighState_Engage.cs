/*
 * Picks one action per update: idle while abnormal, attack when the timer has run out and the
 * target is in range, otherwise keep its place. The attack timer pauses during an attack. The
 * ticket is held from update to update, and leave must free it or the place would stay taken.
 */
namespace ZV.AI;

/// <summary>An ordinary monster fights: it keeps its place and attacks whenever it is ready and in reach.</summary>
public sealed class HighState_Engage : EncirclingState
{
    private const float ReachMargin = 0.2f;

    private float Gap => Property.EngageMinDist - ReachMargin;

    public override void enter(Type prev_state)
    {
        EnterBattle();
        Owner.setMainTargetUnit(Property.TargetUnit);
    }

    public override void update(float elapsed_time)
    {
        base.update(elapsed_time);
        if (TargetUnit is not { } target)
            return;

        if (IsAbnormal)
            changeState(LowState.Type.Idle);
        else if (Step != LowState.Type.Attack && (_attack_timer -= elapsed_time) <= 0 && _isInAttackRange(target))
            _attack();
        else if (IsFreeToMove)
            KeepPlace(target, elapsed_time);
    }

    public override void leave()
    {
        FreePlace();
        Owner.setMainTargetUnit(null);
        EndBuffsAndSkill();
    }

    /// <summary>On the move it closes in further, so that it does not stop at the very edge of its reach.</summary>
    private bool _isInAttackRange(Unit target)
    {
        // With distances of 2 and 4, Gap is 1.8: on the move it attacks within 2.9 - 0.2 = 2.7
        // plus the radii, standing within 3.8.
        var reach = Step == LowState.Type.Move ? (Gap + Property.EngageMaxDist) / 2 : Property.EngageMaxDist;
        return OffsetTo(target).Length() <= reach - ReachMargin + RadiiWith(target);
    }

    private void _attack()
    {
        // Restarted even if no skill is found, so the next try waits a full delay.
        RestartAttackTimer();
        var skill =
            Property.ThisEncircleType == Property.EncircleType.Range
                ? Property.getRandomRangeSkillData(Property.FirstPhase)
                : Property.getRandomNormalSkillData(Property.FirstPhase);
        skill?.StartCooldown();
        Cast(skill);
        // Forgets the last point, or KeepPlace would skip going back to the same place after the
        // attack.
        Property.ReservedData_Move.MovePoint = Vector3.Zero;
    }

    private void KeepPlace(Unit target, float elapsed)
    {
        if (_needNewTicketing(target, Gap))
            TakePlace(target, Gap);
        if (PlaceBy(target, Gap) is null || ((_move_timer -= elapsed) > 0 && !Property.RefreshLocateFlag))
            return;

        RefreshPlace();
        // Asked again so that the move uses the position after the refresh; shifts within half a
        // radius are ignored.
        if (
            PlaceBy(target, Gap) is { } place
            && place != Property.ReservedData_Move.MovePoint
            && Vector3.Distance(place, Owner.getPosition()) > Owner.getRadius() / 2
        )
            MoveTo(place);
    }
}
