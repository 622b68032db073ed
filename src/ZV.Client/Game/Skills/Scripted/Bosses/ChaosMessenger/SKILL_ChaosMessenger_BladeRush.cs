/*
 * Runs straight ahead during Instant_Loop until Rush touches the target or comes to a standstill.
 * A touch ends the skill with a hit. A standstill leaves the state at Instant_Loop and moves _stun
 * on instead, so that Step plays the stun's start, its timed loop and its end.
 */
namespace ZV.Skill;

/// <summary>Charges until it reaches its target, or is stunned by a wall.</summary>
public sealed class SKILL_ChaosMessenger_BladeRush(UnitRef caster, CastingInfo casting_info, Property property)
    : MonsterSkill(caster, casting_info, property)
{
    private Vector3 _prevPos;
    private Stun _stun;
    private Ticker _stunnedTime;

    private enum Stun
    {
        None,
        Start,
        Loop,
    }

    protected override void Step(Unit unit, float elapsed_time)
    {
        if (_state == State.Instant_Start && IsAniFinished)
        {
            // Without a loop animation there is no charge, and the skill goes straight to its end.
            _state = TryPlay(LoopAni, loop: true) ? State.Instant_Loop : State.Instant_End;
            SetSpeed(Number(InFirstPhase ? "BladeRushSpeed_Phase_1" : "BladeRushSpeed_Phase_2"));
            return;
        }
        if (_state != State.Instant_Loop)
            return;

        switch (_stun)
        {
            case Stun.None:
                Rush(unit);
                break;
            case Stun.Start when IsAniFinished:
                _stun = Stun.Loop;
                Play(Text("BladeRushStunLoop"), loop: true);
                break;
            case Stun.Loop when _stunnedTime.Ticks(elapsed_time, Number("BladeRushStunTime")):
                _state = State.Instant_End;
                Play(Text("BladeRushStunLoopEnd"));
                break;
        }
    }

    /// <summary>
    /// The touch is tested first, so a target caught against a wall is hit and the caster isn't
    /// stunned. The standstill limit is compared with the squared distance of one tick: 0.01 means
    /// less than 0.1 units.
    /// </summary>
    private void Rush(Unit unit)
    {
        Agent?.moveToDir(unit.getDirection());
        if (Touches(MainTarget))
        {
            EndDash();
            Enter(State.Instant_End, EndAni);
            startEffect(0);
        }
        else if (Vector3.DistanceSquared(Position, _prevPos) < Number("BladeRushMinSpeed", float.Epsilon))
        {
            EndDash();
            _stun = Stun.Start;
            Play(Text("BladeRushStunStart"));
        }
        _prevPos = Position;
    }
}
