/*
 * Ends any skill and movement, then plays the animation until its time limit or, with
 * AutoChangeToIdle, its end.
 */
namespace ZV.AI;

/// <summary>The unit stands and plays the reserved animation.</summary>
public sealed class LowState_Animation() : LowState(Type.Animation)
{
    private ReserveData_Ani _playing = new("");
    private float _play_time;

    public override void enter(Type prev_state)
    {
        Owner.finishSkill();
        Agent?.stop();
        (_playing, _play_time) = (Property.ReservedData_Ani, 0);
        Owner.playAni(_playing.AniName, _playing.Loop, no_blend: _playing.NoBlend, time: _playing.StartTime);
    }

    public override void update(float elapsed_time)
    {
        // A limit of 0 or less means none. With a limit of 1 and updates of 0.5, the second update
        // ends the step.
        var timeIsUp = _playing.PlayLimitTime > 0 && (_play_time += elapsed_time) >= _playing.PlayLimitTime;
        if (timeIsUp || (_playing.AutoChangeToIdle && Owner.isAnimationFinished(_playing.AniName)))
            ReserveNext(Type.Idle, force: true);
    }
}
