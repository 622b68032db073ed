/*
 * Loops an idle animation and interrupts it for a hit or a random fidget. The interruption is
 * marked in _state, and update returns to the loop once the animation has finished. The fidget
 * timer runs only while _state is None.
 */
namespace ZV;

/// <summary>A monster or NPC stands, flinches when hit and fidgets now and then.</summary>
public sealed class UnitState_Idle(UnitRef owner) : UnitState(owner, Type.Idle)
{
    private Ticker _elapsed_time;
    private State _state;

    private enum State
    {
        None,
        Special,
        Hit,
    }

    public override void enter(Type prev_state_type, UnitStateData? state_data, object[]? prev_state_data) =>
        PlayIdle(state_data is UnitStateData_Idle { NoBlend: true });

    public override void update(float elapsed_time)
    {
        if (_state != State.None)
        {
            if (!Owner.isAnimationFinished())
                return;

            // Serves here as a reset: it clears the timer and state, so the wait for the next
            // fidget starts anew.
            leave();
            PlayIdle(noBlend: false);
        }
        else if (
            _elapsed_time.Ticks(elapsed_time, Config.SpecialIdleCheckTime)
            && Owner.IsEnabledSpeicalIdleAni()
            && RollSpecialIdle()
            && TryPlay(Config.SpecialIdleAniNames.Random())
        )
        {
            // TryPlay stands last in the condition, as it starts the animation; without a name or
            // clip the idle loop runs on.
            _state = State.Special;
        }
    }

    public override void message(Message msg, params object?[]? args)
    {
        if (msg != Message.Hit)
            return;

        Owner.playAni(Constants.HIT_ANI_NAME);
        _state = State.Hit;
    }

    public override void leave() => (_elapsed_time, _state) = (default, State.None);

    private void PlayIdle(bool noBlend) =>
        Owner.playAni(
            Owner.IsFighting ? Constants.UNIT_BATTLE_IDLE_ANI_NAME : Constants.UNIT_IDLE_ANI_NAME,
            loop: true,
            no_blend: noBlend
        );
}
