/*
 * Carries a trap's link under its own type; converting a null one gives UnitRef.Null, so callers
 * get no null.
 */
namespace ZV;

/// <summary>A weak reference to a trap.</summary>
public sealed class TrapRef(WeakReference? link) : UnitRefBase<Trap>(link)
{
    public static readonly TrapRef Null = new(link: null);

    public TrapRef(Trap? unit)
        : this(unit?.Link) { }

    public static implicit operator UnitRef(TrapRef? reference) => reference?.asUnit() ?? UnitRef.Null;
}
