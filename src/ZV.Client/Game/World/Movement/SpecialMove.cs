namespace ZV;

/// <summary>A hero's dodge: a burst of movement during which nobody can pick the hero as a target.</summary>
public abstract class SpecialMove(UnitRef owner, float dist, float speed)
{
    protected readonly UnitRef _owner = owner;
    protected readonly float _dist = dist;
    protected readonly float _speed = speed;
    protected readonly MoveAgent? _move_agent = owner.InWorld()?.getMoveAgent();

    private bool _started;
    private bool _finished;
    private string? _clip;

    public enum Type
    {
        None,
        Animation,
        Teleport,
    }

    protected bool IsMine => _owner.InWorld()?.UnitIdx == Me.CurrentUnitIdx;

    public abstract void update(float elapsed_time);

    public abstract void start();

    public abstract void stop();

    public bool isStarted() => _started;

    public bool isFinished() => _finished;

    /// <summary>The name of a clip in the unit's stance.</summary>
    protected static string InStance(Unit unit, string clip) => (unit.IsFighting ? "B_" : "N_") + clip;

    /// <summary>A dodge covers the same ground whatever slows or hastens the hero.</summary>
    protected void UseBaseSpeed(Unit unit)
    {
        var stat = unit.getStat();
        if (unit.TempSpeed == 0)
            unit.TempSpeed = (int)stat.Forced(STAT_MoveSpeed);
        stat.overriding(STAT_MoveSpeed, stat.getStat(STAT_MoveSpeedBase));
    }

    protected void Play(Unit unit, string clip)
    {
        unit.playAni(clip);
        _clip = unit.isExistAni(clip) ? unit.getCurrentAniName() : null;
    }

    /// <summary>Also when the model lacks the clip or has gone on to the next: a loop would never finish.</summary>
    protected bool IsClipOver(Unit unit) => unit.getCurrentAniName() != _clip || unit.isAnimationFinished();

    protected void Begin(Unit unit)
    {
        unit.setState(UnitState.Type.SpecialMove);
        unit.excludeSearching(UnitExcludeKey.SpecialMove, removeTargeting: false);
        (_started, _finished) = (true, false);
        if (IsMine)
            CastDodgeSkill();
    }

    protected void End()
    {
        (_started, _finished) = (false, true);
        if (_owner.InWorld() is not { } unit)
            return;

        unit.includeSearching(UnitExcludeKey.SpecialMove);
        if (unit.TempSpeed > 0)
            unit.getStat().overriding(STAT_MoveSpeed, unit.TempSpeed);
        else if (unit.TempSpeed < 0)
            unit.getStat().Release(STAT_MoveSpeed);
        unit.TempSpeed = 0;
        if (unit.getStateType() == UnitState.Type.SpecialMove)
            unit.setState(UnitState.Type.Idle);
    }

    protected void StartEffect(Unit unit, string name)
    {
        if (unit.IsShow())
            FXHelper.startFX(name, unit.getPosition(), _owner, false);
    }

    private void CastDodgeSkill()
    {
        var skill = Skill.Executor.execute_NonCast(
            _owner,
            CastingInfo.createForceTarget(_owner, _owner),
            Logic.Heroes.GetHeroDodgeSkillID(_owner),
            startCoolTime: false,
            stop_moving: false,
            Skill.Object.EffectProcessType.Server,
            0,
            null
        );
        skill.delegateTargetCollecting();
        skill.startEffect(0);
        skill.forceFinishMotion();
    }
}
