using static ZV.Constants;

namespace ZV;

/// <summary>A hero runs or rides. It hands on the stance it set off in, and whether it was still in the air.</summary>
public sealed class UnitState_Move_H(UnitRef owner) : HeroState(owner, Type.Move)
{
    private BattleStance _last_stance;
    private bool _is_jumping;

    private float Stride => IsRiding ? 1 : Owner.getMoveSpeedRatio();

    public override void enter(Type prev_state_type, UnitStateData? state_data, object[]? prev_state_data)
    {
        TakeReservedMount();
        if (prev_state_type != Type.Jump || prev_state_data is not [BattleStance jumpedIn])
        {
            Owner.playAni(RunName(), loop: true, Stride, no_blend: state_data is UnitStateData_Move { NoBlend: true });
            _last_stance = Owner.getBattleStance();
            return;
        }

        _last_stance = jumpedIn;
        _is_jumping = Owner.getMoveAgent()?.isRemoteJumping() == true;
        if (_is_jumping)
            return;

        Owner.playAni(
            AnimationFor(HERO_RUN_JUMP_END_ANI_NAME, HERO_BATTLE_RUN_JUMP_END_ANI_NAME, jumpedIn),
            speed: Stride
        );
        Owner.nextAni(RunName(jumpedIn == BattleStance.Battle ? jumpedIn : null), loop: true, Stride);
    }

    public override void update(float elapsed_time) => Owner.setGlobalAniSpeed(Stride);

    public override void message(Message msg, params object?[]? args)
    {
        if (msg is Message.Ride or Message.RideOff)
            Owner.playAni(RunName(), loop: true, no_blend: true);
    }

    public override void leave()
    {
        (_last_stance, _is_jumping) = (BattleStance.Normal, false);
        Owner.resetGlobalAniSpeed();
    }

    public override object[] getExtraData() => [_last_stance, _is_jumping];

    private string RunName(BattleStance? stance = null) =>
        AnimationFor(HERO_MOVE_ANI_NAME, HERO_BATTLE_MOVE_ANI_NAME, stance);
}
