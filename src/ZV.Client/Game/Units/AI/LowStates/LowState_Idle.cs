/*
 * Turns the unit towards its target on each update and, if Property.HasRotateAni is set, plays a
 * left or right turn animation until it faces the target. The enter method may apply the row's
 * turning speed, which leave replaces with the common one. An abnormal unit is not turned.
 */
namespace ZV.AI;

/// <summary>The unit stands and keeps facing its target; a large one shuffles round with turn animations.</summary>
public sealed class LowState_Idle() : LowState(Type.Idle)
{
    private const float _minAngle = 1;

    // The row's word, which sets the speed of turning. The AI's own property says whether turns are animated.
    private bool _hasRotateAni;
    private string? _turnAnimation;

    public override void enter(Type prev_state)
    {
        if (IsAbnormal)
            return;

        // Coming from an animation step, the idle pose is set without blending.
        var sudden = prev_state == Type.Animation ? new UnitStateData_Idle { NoBlend = true } : null;
        Owner.setState(UnitState.Type.Idle, true, sudden);
        _hasRotateAni = MonsterRow?.HasRotateAni == 1;
        if (_hasRotateAni)
            Owner.setRotateSpeed(MonsterRow!.RotateSpeed.Unscaled());
    }

    public override void update(float elapsed_time)
    {
        if (TargetUnit is not { } target || IsAbnormal)
            return;

        Owner.setDirection(OffsetTo(target));
        if (Property.HasRotateAni)
            _playRotateAni(Utility.rotationAngle(Owner.getDirection(), Owner.getTargetDirection()));
    }

    public override void leave()
    {
        if (_hasRotateAni)
            Owner.setRotateSpeed(Config.MonsterRotateSpeed);
    }

    /// <summary>
    /// An angle of -30 plays the left turn and 30 the right. Once the angle is within 1 either way,
    /// the idle animation takes over and the name is cleared, so idle is not started again on later
    /// updates.
    /// </summary>
    private void _playRotateAni(float angle)
    {
        var facing = Math.Abs(angle) <= _minAngle;
        if (_turnAnimation is not null && (facing || Owner.isAnimationFinished(_turnAnimation)))
        {
            Owner.playAni(
                Owner.IsFighting ? Constants.UNIT_BATTLE_IDLE_ANI_NAME : Constants.UNIT_IDLE_ANI_NAME,
                loop: true
            );
            _turnAnimation = null;
        }
        if (facing)
            return;

        _turnAnimation =
            angle < 0 ? Constants.MONSTER_IDLE_LEFT_ROTATE_ANI_NAME : Constants.MONSTER_IDLE_RIGHT_ROTATE_ANI_NAME;
        Owner.playAni(_turnAnimation);
    }
}
