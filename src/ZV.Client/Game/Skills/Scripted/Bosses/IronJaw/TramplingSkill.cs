/*
 * Gives charging skills a damage check at fixed intervals and a list of units that must not be hit
 * again. Derived classes call Trample on each update of a run, and clear the list when a new run
 * may hit the same units.
 */
namespace ZV.Skill;

/// <summary>A charge across the arena that hits everyone in its way once.</summary>
public abstract class TramplingSkill(UnitRef caster, CastingInfo casting_info, Property property)
    : MonsterSkill(caster, casting_info, property)
{
    /// <summary>The arena's diameter.</summary>
    protected const float MAP_SIZE = 30;

    private const float CHECK_INTERVAL = 0.1f;

    protected readonly List<int> _except_unit_handle = [];
    protected Ticker _check_interval;

    protected void Trample(float elapsed)
    {
        if (_check_interval.Ticks(elapsed, CHECK_INTERVAL))
            _damage();
    }

    protected void _damage()
    {
        // Earlier targets are added before the effect starts, since the list is passed to it as
        // the units to leave out.
        foreach (var target in _prev_target_unit_list)
        {
            if (target.InWorld() is { } unit && !_except_unit_handle.Contains(unit.getHandle()))
                _except_unit_handle.Add(unit.getHandle());
        }
        startEffect(0, _casting_info, _except_unit_handle);
    }
}
