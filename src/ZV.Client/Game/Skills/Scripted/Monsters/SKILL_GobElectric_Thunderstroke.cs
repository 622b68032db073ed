/*
 * Drops a line of projectiles, one per interval, along the direction the caster faced at the
 * start. startInstant fixes origin and direction, a timeline point then supplies the projectile's
 * name, and only from there on does Step drop anything, until the configured count is reached.
 */
namespace ZV.Skill;

/// <summary>A row of lightning strikes that marches away from the caster.</summary>
public sealed class SKILL_GobElectric_Thunderstroke(UnitRef caster, CastingInfo casting_info, Property property)
    : MonsterSkill(caster, casting_info, property)
{
    private string? _dmgPrefabName;
    private int _projectileCheckCount;
    private Ticker _dmgInterval_timer = Ticker.Due;
    private Vector3 _startTargetPos;
    private Vector3 _targetDir;

    public override void startInstant()
    {
        base.startInstant();
        _targetDir = Caster?.getDirection() ?? Vector3.Zero;
        _startTargetPos = Position + _targetDir;
    }

    public override void customPoint(SkillCustomPoint point) => _dmgPrefabName = point.StringParam_1;

    protected override void Step(Unit unit, float elapsed_time)
    {
        // Clearing the name shuts both branches, so later steps do not call finishInstant again.
        if (_dmgPrefabName is not null && _projectileCheckCount >= Row.CustomParam_1)
        {
            _dmgPrefabName = null;
            finishInstant();
        }
        else if (_dmgPrefabName is not null && _dmgInterval_timer.Ticks(elapsed_time, Row.CustomParam_2.Unscaled()))
        {
            // The counter rises before it is used: with a radius of 3, the strikes land 6, 12 and
            // 18 units beyond the start point.
            Drop(_dmgPrefabName, _startTargetPos + _targetDir * 2 * ScopeRadius * ++_projectileCheckCount);
        }
        base.Step(unit, elapsed_time);
    }
}
