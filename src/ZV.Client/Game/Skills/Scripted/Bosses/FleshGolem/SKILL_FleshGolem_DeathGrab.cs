namespace ZV.Skill;

/// <summary>Seizes the target and pulls it in front of the boss.</summary>
public sealed class SKILL_FleshGolem_DeathGrab(UnitRef caster, CastingInfo casting_info, Property property)
    : MonsterSkill(caster, casting_info, property)
{
    private const float PULLING_ANI_TIME = 0.3f;
    private const float SnapDist = 1;

    private AttackStep _currentAttackStep;
    private Vector3 _targetPos;
    private Vector3 _dirToTarget;
    private Vector3 _bossFrontPos;
    private float _pullSpeed;
    private Ticker _pullElapsedTime;

    private enum AttackStep
    {
        NONE,
        GRAP,
        PULL,
        ATTACK,
    }

    protected override bool ClearsReservation => true;

    private float PullTime => Number("DeathGrabPullingTime", PULLING_ANI_TIME);

    public override void customPoint(SkillCustomPoint point)
    {
        base.customPoint(point);
        if (point.StringParam_1 == "Grab" && Caster is { } unit && Pinned is { } target)
            Grab(unit, target);
        else if (point.StringParam_1 == "Pull" && _currentAttackStep == AttackStep.GRAP)
            _currentAttackStep = AttackStep.PULL;
    }

    protected override void Step(Unit unit, float elapsed_time)
    {
        base.Step(unit, elapsed_time);
        if (_currentAttackStep != AttackStep.PULL)
            return;

        _targetPos -= _dirToTarget * elapsed_time * _pullSpeed;
        if (Vector3.Distance(_targetPos, _bossFrontPos) < SnapDist || _pullElapsedTime.Ticks(elapsed_time, PullTime))
            (_currentAttackStep, _targetPos) = (AttackStep.ATTACK, _bossFrontPos);
        Pinned?.setPosition(_targetPos);
    }

    protected override void OnFinished(Unit unit) => Control?.BeGrabbed(false);

    private void Grab(Unit unit, Unit target)
    {
        _currentAttackStep = AttackStep.GRAP;
        Control?.BeGrabbed(true);
        (_targetPos, _dirToTarget) = (TargetPosition, ToTarget.Flat.Normalized);
        _bossFrontPos = Position + _dirToTarget * unit.getRadius();
        _pullSpeed = PullTime > 0 ? Vector3.Distance(_targetPos, _bossFrontPos) / PullTime : 0;

        var fx = _GetFX(Text("GrabFX"));
        fx?.setDirection(_dirToTarget);
        fx?.setPosition(target.getCenter());
    }
}
