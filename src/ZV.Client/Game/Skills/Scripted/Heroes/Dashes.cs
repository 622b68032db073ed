namespace ZV.Skill;

/// <summary>A charge whose buffs take its direction.</summary>
public sealed class SKILL_SmashRush(UnitRef caster, CastingInfo casting_info, Property property)
    : ForwardBuffSkill(caster, casting_info, property)
{
    private const float MOVE_DIST = 6;
    private const float MOVE_TIME = 0.6f;

    public override void startInstant()
    {
        base.startInstant();
        Dash(MOVE_DIST, MOVE_TIME);
    }

    public override void finishProc()
    {
        base.finishProc();
        EndDash();
    }
}

/// <summary>A long blink forward at each custom point.</summary>
public sealed class SKILL_Squall(UnitRef caster, CastingInfo casting_info, Property property)
    : Object(caster, casting_info, property)
{
    private const float MOVE_DIST = 12;
    private const float MOVE_TIME = 0.1f;

    public override void customPoint(SkillCustomPoint point) => Dash(MOVE_DIST, MOVE_TIME);

    public override void finishProc()
    {
        base.finishProc();
        EndDash();
    }
}

/// <summary>A dash at each custom point. The next ordinary move sets the caster's speed again.</summary>
public abstract class PointDash(UnitRef caster, CastingInfo casting_info, Property property, float dist, float time)
    : Object(caster, casting_info, property)
{
    public override void customPoint(SkillCustomPoint point)
    {
        base.customPoint(point);
        Dash(dist, time);
    }

    public override void finishProc()
    {
        base.finishProc();
        stopDash();
    }
}

/// <summary>A short blink forward.</summary>
public sealed class SKILL_ConcentrateGust(UnitRef caster, CastingInfo casting_info, Property property)
    : PointDash(caster, casting_info, property, dist: 6, time: 0.1f);

/// <summary>A leap backward.</summary>
public sealed class SKILL_JudgmentWave(UnitRef caster, CastingInfo casting_info, Property property)
    : PointDash(caster, casting_info, property, dist: -6, time: 0.4f);
