/*
 * Holds a monster in a pose until it is told to finish, and then wakes it. finishInstant only sets
 * the flag and calls OnStir; the following updates play AwakeAni to its end, return the unit to
 * Idle and call OnAwake. A subclass sets the pose through Pose.
 */
namespace ZV.Skill;

/// <summary>A pose that a monster keeps from its spawn. Forcing the skill to finish wakes it.</summary>
public abstract class DormantSkill(UnitRef caster, CastingInfo casting_info, Property property)
    : Object(caster, casting_info, property)
{
    private bool _awakening;
    private bool _isfinishAwakeAni;

    protected abstract string AwakeAni { get; }

    public override void update(float elapsed_time)
    {
        if (Caster is not { } unit || unit.isCorpse())
            return;

        unit.getMoveAgent()?.stop();
        if (!_awakening)
            return;

        unit.playAni(AwakeAni);
        _isfinishAwakeAni = unit.isAnimationFinished(AwakeAni);
        if (!_isfinishAwakeAni)
            return;

        _awakening = false;
        unit.setState(UnitState.Type.Idle);
        OnAwake(unit);
    }

    public override void finishInstant()
    {
        // Both finishInstant and finishProc lead here, and the state check lets OnStir run only
        // once.
        if (_state == State.Instant_End || Caster is not { } unit || unit.isCorpse())
            return;

        _state = State.Instant_End;
        _awakening = true;
        OnStir(unit);
    }

    public override void finishProc()
    {
        base.finishProc();
        finishInstant();
    }

    /// <summary>
    /// A missing caster gives null, which differs from false, so the skill also counts as finished
    /// when its caster is gone.
    /// </summary>
    public override bool isFinished() => _isfinishAwakeAni || Caster?.isCorpse() != false;

    protected void Pose(string ani)
    {
        Caster?.setState(UnitState.Type.Abnormal);
        Caster?.playAni(ani, loop: true);
    }

    protected abstract void OnStir(Unit unit);

    protected abstract void OnAwake(Unit unit);
}
