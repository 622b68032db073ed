namespace ZV;

/// <summary>A monster or NPC runs, its stride matched to its speed.</summary>
public sealed class UnitState_Move(UnitRef owner) : UnitState(owner, Type.Move)
{
    private const float SpeedCheckInterval = 0.1f;

    private Ticker _move_speed_interval = Ticker.Due;

    public override void enter(Type prev_state_type, UnitStateData? state_data, object[]? prev_state_data) =>
        Owner.playAni(
            Owner.IsFighting ? Constants.NPC_BATTLE_MOVE_ANI_NAME : Constants.NPC_MOVE_ANI_NAME,
            loop: true,
            Owner.getMoveSpeedRatio(),
            no_blend: state_data is UnitStateData_Move { NoBlend: true }
        );

    public override void update(float elapsed_time)
    {
        if (_move_speed_interval.Ticks(elapsed_time, SpeedCheckInterval))
            Owner.setCurAniSpeed(Owner.getMoveSpeedRatio());
    }

    public override void leave() => Owner.resetGlobalAniSpeed();
}
