/*
 * Keeps the unit's main target, a pinned enemy that takes precedence over unforced requests, and a
 * table of reasons why searches should pass this unit over. Target changes go through
 * setMainTargetUnit or DropTarget, which notify the listeners. fixedUpdate drops a target that no
 * longer lives.
 */
namespace ZV;

// Whom the unit aims at, and whether others may find it.
public partial class Unit
{
    /// <summary>
    /// Keyed by UnitExcludeKey or buff id, both as int. The value tells whether targeting is to be
    /// removed as well.
    /// </summary>
    private readonly Dictionary<int, bool> _excludedSearching_table = [];
    private UnitRef _main_target_unit = UnitRef.Null;
    private UnitRef _pinnedTarget = UnitRef.Null;
    private bool _isForceTarget;
    private Action<UnitRef?>? _onTargetChanged;

    public UnitRef getMainTargetUnit() => _main_target_unit;

    public UnitRef GetPinnedTarget() => _pinnedTarget;

    /// <param name="force">Pins an enemy: unforced requests are then refused while it lives.</param>
    public void setMainTargetUnit(UnitRef? main_target_unit, bool force = false, bool show_log = false)
    {
        if (main_target_unit?.InWorld() is not { } target)
        {
            DropTarget();
            return;
        }

        // Other kinds are ignored and leave the current target standing.
        var kind = target.getType();
        if (
            kind is not (UnitType.Hero or UnitType.Monster or UnitType.Npc)
            || (!force && _pinnedTarget.Living() is not null)
        )
            return;
        // A forced NPC or non-enemy becomes the main target without touching the pin.
        if (force && kind != UnitType.Npc && Target.AreEnemies(new UnitRef(this), main_target_unit))
            _pinnedTarget = main_target_unit;
        // Both the reference and the force flag must match for the call to count as a repeat that
        // needs no notice.
        if (ReferenceEquals(main_target_unit, _main_target_unit) && force == _isForceTarget)
            return;

        _isForceTarget = force;
        _main_target_unit = main_target_unit;
        _onTargetChanged?.Invoke(main_target_unit);
    }

    public void ClearPinnedTarget()
    {
        _isForceTarget = false;
        _pinnedTarget = UnitRef.Null;
    }

    public void AddTargetChanged(Action<UnitRef?> callback) => _onTargetChanged += callback;

    public void ClearTargetChangeCallback() => _onTargetChanged = null;

    /// <summary>
    /// The first entry for a key stands: a second call with another flag changes nothing, and a
    /// single includeSearching lifts it.
    /// </summary>
    public void excludeSearching(UnitExcludeKey key, bool removeTargeting) =>
        _excludedSearching_table.TryAdd((int)key, removeTargeting);

    public void excludeSearching(_ID_Buff buffId, bool removeTargeting) =>
        _excludedSearching_table.TryAdd((int)buffId, removeTargeting);

    public void includeSearching(UnitExcludeKey key) => _excludedSearching_table.Remove((int)key);

    public void includeSearching(_ID_Buff buffId) => _excludedSearching_table.Remove((int)buffId);

    public bool isExcludedSearching() => _excludedSearching_table.Count > 0;

    public bool isRemovedTargeting() => _excludedSearching_table.ContainsValue(true);

    private void DropTarget()
    {
        // fixedUpdate asks for null at every step without a living target; this check keeps
        // listeners from being told each time.
        if (!Ref.check(_main_target_unit) && !Ref.check(_pinnedTarget))
            return;

        _main_target_unit = UnitRef.Null;
        // The pin goes along with the main target, even if it names another unit.
        ClearPinnedTarget();
        _onTargetChanged?.Invoke(null);
    }
}
