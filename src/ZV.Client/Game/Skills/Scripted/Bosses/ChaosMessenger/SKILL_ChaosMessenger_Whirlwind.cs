namespace ZV.Skill;

/// <summary>Spins after the target, hitting at intervals.</summary>
public sealed class SKILL_ChaosMessenger_Whirlwind(UnitRef caster, CastingInfo casting_info, Property property)
    : MonsterSkill(caster, casting_info, property)
{
    private Ticker _spunTime;
    private float _currDamageInterval;

    public override void startInstant()
    {
        _state = State.Instant_Start;
        TryPlay(StartAni);
    }

    protected override void Step(Unit unit, float elapsed_time)
    {
        if (_state == State.Instant_Start && IsAniFinished)
        {
            _state = State.Instant_Loop;
            if (TryPlay(LoopAni, loop: true))
                SetSpeed(Number("WhirlwindMoveSpeed"));
        }
        else if (_state == State.Instant_Loop)
        {
            Spin(unit, elapsed_time);
        }
    }

    private void Spin(Unit unit, float elapsed)
    {
        if (_spunTime.Ticks(elapsed, Number("WhirlwindLoopTime")))
        {
            EndDash();
            Enter(State.Instant_End, EndAni);
            return;
        }

        if (ToTarget.LengthSquared() > Number("WhirlwindTargetToDistance"))
        {
            FaceTarget();
            Agent?.moveToDir(unit.getDirection());
        }
        else
        {
            Agent?.stop();
        }

        if (_currDamageInterval >= 0)
        {
            _currDamageInterval -= elapsed;
        }
        else
        {
            startEffect(0);
            _currDamageInterval = Number("WhirlwindDamageInterval");
        }
    }
}
