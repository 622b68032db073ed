namespace ZV.Skill;

/// <summary>A mark chases the target over the ground, while the caster goes on fighting, and then explodes.</summary>
public sealed class SKILL_DarkMage_HellRay(UnitRef caster, CastingInfo casting_info, Property property)
    : MonsterSkill(caster, casting_info, property)
{
    private float _duration;
    private Vector3? _curPos;
    private HeldFX _circleFX;

    public override void customPoint(SkillCustomPoint point)
    {
        _curPos = TargetPosition;
        _duration = Number("HellRayDuration");
        _circleFX.Destroy();
        _circleFX = Hold(_StartFX("FX_Mon_DarkMage_HellRay_Ground", TargetPosition));
    }

    public override bool isFinished() => IsCutShort || (_duration <= 0 && isMotionFinished());

    protected override void Step(Unit unit, float elapsed_time)
    {
        if (_duration <= 0 || _curPos is not { } mark)
        {
            _state = State.Instant_End;
            return;
        }

        _duration -= elapsed_time;
        _curPos = mark + (TargetPosition - mark).Normalized * Number("HellRayChaseSpeed") * elapsed_time;
        _circleFX.Playing?.setPosition(_curPos.Value);
    }

    protected override void OnFinished(Unit unit)
    {
        if (_curPos is not { } mark)
            return;

        ShowAt("FX_Mon_DarkMage_HellRay_Fire", mark);
        if (Pinned is not { } target || FirstEffect is not { } effect || !InCircle(target, mark, ScopeRadius))
            return;

        _target_position = mark;
        Damage(effect, target, mark);
    }
}
