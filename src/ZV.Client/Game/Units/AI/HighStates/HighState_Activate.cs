/*
 * Runs a boss fight by trying an attack on each update and repositioning only when none began and
 * the low state is idle or moving. A message can reserve a skill ID, which TryAttack casts ahead
 * of the random skills, or which is cast at once if the message forces it. _attack_timer spaces
 * the attacks and _move_timer the moves, and each runs down only when its check is reached.
 */
namespace ZV.AI;

/// <summary>A boss fights: what its script has reserved goes first, else a skill of its phase that reaches.</summary>
public sealed class HighState_Activate : EncirclingState
{
    private const float Slack = 0.1f;
    private const float PlaceHeight = 0.1f;

    private _ID_Skill _reserved_skill_id;

    public override void enter(Type prev_state)
    {
        EnterBattle();
        if (TargetUnit is null)
            Property.TargetUnit = MyHeroRef;
        Owner.setMainTargetUnit(Property.TargetUnit);
        MessageCenter.Instance.Post(this, new Message_AIActivated { Unit = Property.Owner });
        RestartAttackTimer();
        Property.startAllSkillCooltime();
    }

    public override void update(float elapsed_time)
    {
        base.update(elapsed_time);
        Property.TimeAfterActivated += elapsed_time;
        // The time since activation counts on even without a living target.
        if (Property.TargetUnit.Living() is not { } target)
            return;
        if (IsAbnormal)
        {
            changeState(LowState.Type.Idle);
            return;
        }

        if (!Ref.check(Owner.getMainTargetUnit()))
            Owner.setMainTargetUnit(Property.TargetUnit);
        if (
            !TryAttack(target, elapsed_time)
            && IsFreeToMove
            && _needNewTicketing(target, Property.EngageMinDist + Slack)
        )
            Reposition(target, elapsed_time);
    }

    public override void message(Message msg_data)
    {
        if (msg_data is Message_ClearReserveSkill)
            _reserved_skill_id = 0;
        if (msg_data is not Message_ReserveSkill reservation)
            return;

        _reserved_skill_id = reservation.SkillID;
        if (reservation.ForceExecute)
            _executeResevedSkill(force: true);
    }

    private bool TryAttack(Unit target, float elapsed)
    {
        // The attack timer stands still during an attack, and IsFreeToMove then keeps the boss
        // from repositioning as well.
        if (Step == LowState.Type.Attack)
            return false;
        if (_reserved_skill_id != 0)
        {
            // A reserved skill restarts the wait too, so that a random one does not follow on its
            // heels.
            RestartAttackTimer();
            _executeResevedSkill(force: false);
            return true;
        }

        // An offset of 5 with radii 1 and 0.5 leaves 3.4 after the slack.
        var distance = OffsetTo(target).Length() - RadiiWith(target) - Slack;
        if ((_attack_timer -= elapsed) > 0 || !Property.existSkillInDist(distance, Property.FirstPhase))
            return false;

        RestartAttackTimer();
        Cast(Property.getRandomNormalSkillData(Property.Phase, distance));
        Property.ReservedData_Move.MovePoint = Vector3.Zero;
        return true;
    }

    private void _executeResevedSkill(bool force)
    {
        Cast(Property.getNormalSkillData(_reserved_skill_id, Property.Phase), force);
        // The ID is cleared even when no skill was found for it, or TryAttack would retry it on
        // every update.
        _reserved_skill_id = 0;
    }

    private void Reposition(Unit target, float elapsed_time)
    {
        var gap = Property.EngageMinDist;
        TakePlace(target, gap);
        // The refresh flag skips the wait, but not the need for a place.
        if (
            PlaceBy(target, gap) is not { } place
            || ((_move_timer -= elapsed_time) > 0 && !Property.RefreshLocateFlag)
            || place == Property.ReservedData_Move.MovePoint
        )
            return;

        RefreshPlace();
        MoveTo(place + Vector3.Up * PlaceHeight);
    }
}
