namespace ZV.Skill;

/// <summary>Charges a beam, which then turns slowly after the target.</summary>
public sealed class SKILL_DarkMage_DarkRay(UnitRef caster, CastingInfo casting_info, Property property)
    : MonsterSkill(caster, casting_info, property)
{
    private const float _rotateSpeed = 30;
    private const float DefaultHitInterval = 0.5f;
    private const float BeamHeight = 1.5f;
    private const int FireAni = 2;
    private const int BeamAni = 3;
    private const int StopAni = 4;

    private Ticker _timer;
    private Ticker _curHitIntervalTime = Ticker.Due;
    private bool _hitCheck;
    private HeldFX _lineFX;
    private HeldFX _fireFX;

    public override void startInstant()
    {
        base.startInstant();
        Agent?.stop();
        _lineFX = Hold(ShowAt("FX_Mon_DarkMage_DarkRay_Ground", Position));
        _lineFX.Playing?.setCharDirection(Caster?.getRootTransform());
    }

    public override void finishInstant()
    {
        base.finishInstant();
        _lineFX.Destroy();
        _fireFX.Destroy();
    }

    protected override void Step(Unit unit, float elapsed_time)
    {
        if (_state == State.Instant_Start)
            Charge(elapsed_time);
        else if (_state == State.Instant_Loop)
            Burn(unit, elapsed_time);
    }

    protected override void OnFinished(Unit unit)
    {
        if (_hitCheck)
            unit.setRotateSpeed(Config.UnitDefaultRotateSpeed);
    }

    private void Charge(float elapsed)
    {
        if (IsAniFinished)
            TryPlay(LoopAni, loop: true);
        if (_timer.Ticks(elapsed, Number("DarkRayCastingDelay")))
        {
            Enter(State.Instant_Loop, FireAni);
            _lineFX.Destroy();
        }
        FaceTarget();
    }

    private void Burn(Unit unit, float elapsed)
    {
        if (!_hitCheck && IsAniFinished && TryPlay(BeamAni, loop: true))
        {
            _fireFX = Hold(
                FXHelper.startFX(
                    "FX_Mon_DarkMage_DarkRay_Fire",
                    unit.getRootObject(),
                    Vector3.Up * BeamHeight,
                    FXHelper.GetLodLevel(_caster, true),
                    false
                )
            );
            _hitCheck = true;
            unit.setRotateSpeed(_rotateSpeed);
        }
        if (_hitCheck && _curHitIntervalTime.Ticks(elapsed, Number("DarkRayHitInterval", DefaultHitInterval)))
            startEffect(0);
        FaceTarget();
        if (!_timer.Ticks(elapsed, Number("DarkRayMaintainTime")))
            return;

        _state = State.Instant_End;
        _fireFX.Destroy();
        if (!TryPlay(StopAni))
            forceFinishMotion();
    }
}
