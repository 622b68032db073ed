/*
 * Loops the run animation while a hero closes in on its target, and swaps it for a dash on
 * Approach_ConvertDash. On leaving it sets the move agent back to the speed that getMoveSpeed
 * gives.
 */
namespace ZV;

/// <summary>A hero runs up to the target of a skill, and may dash the last of the way.</summary>
public sealed class UnitState_Approach(UnitRef owner) : HeroState(owner, Type.Approach)
{
    private UnitStateData_Approach? _data;

    public override void enter(Type prev_state_type, UnitStateData? state_data, object[]? prev_state_data)
    {
        _data = state_data as UnitStateData_Approach;
        Owner.playAni(AnimationFor(Constants.HERO_MOVE_ANI_NAME, Constants.HERO_BATTLE_MOVE_ANI_NAME), loop: true);
    }

    public override void message(Message msg, params object?[]? args)
    {
        // The caller's dash is used only if it is named and the model has it; otherwise the common
        // dash plays.
        if (msg == Message.Approach_ConvertDash)
            Owner.playAni(
                _data?.DashAniName is { Length: > 0 } own && Owner.isExistAni(own)
                    ? own
                    : Constants.HERO_APPROACH_DASH_ANI_NAME,
                no_blend: true
            );
    }

    public override void leave() => Owner.getMoveAgent()?.setSpeed(Owner.getMoveSpeed());
}
