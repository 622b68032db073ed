/*
 * Fires a series of blasts whose length and interval come from the skill's row. customPoint lets
 * the subclass fix its aim and fires the first blast, then _updateInstant counts down to the
 * others. Subclasses supply Aim, which runs before the first Blast and must store whatever Blast
 * needs.
 */
namespace ZV.Skill;

/// <summary>Blasts at a fixed interval from a custom point on, which outlast the caster's animation.</summary>
public abstract class RepeatedBlasts(UnitRef caster, CastingInfo casting_info, Property property)
    : GroundSkill(caster, casting_info, property)
{
    protected int _currentFireCount;

    private bool _isStart;
    private float _remainFireTime;

    /// <summary>
    /// The blast fired by customPoint counts too: with CustomParam_1 at 3, one comes from there and
    /// two from _updateInstant.
    /// </summary>
    private bool IsSpent => _currentFireCount >= Row.CustomParam_1;

    /// <summary>A cast that is interrupted before its custom point never fires.</summary>
    public override bool isFinished() =>
        Caster is null
        || _is_finished
        || (_is_motion_finished && !_isStart)
        || (IsSpent && _next_effect_data_list.Count == 0);

    public override void customPoint(SkillCustomPoint point)
    {
        if (Caster is not { } unit)
            return;

        Aim(unit);
        _isStart = true;
        _currentFireCount = 0;
        Fire();
    }

    protected override void _updateInstant(float elapsed_time)
    {
        base._updateInstant(elapsed_time);
        if (!_isStart || IsSpent)
            return;

        _remainFireTime -= elapsed_time;
        if (_remainFireTime <= 0)
            Fire();
    }

    protected abstract void Aim(Unit unit);

    protected abstract void Blast();

    private void Fire()
    {
        Blast();
        // The timer is set afresh, not added to, so a long frame yields one blast and its
        // overshoot is dropped.
        _remainFireTime = Row.CustomParam_2.Unscaled();
        _currentFireCount++;
    }
}
