/*
 * Names a monster through its weak link, and widens to a general unit reference, with null
 * becoming UnitRef.Null.
 */
namespace ZV;

/// <summary>A weak reference to a monster.</summary>
public sealed class MonsterRef(WeakReference? link) : UnitRefBase<Monster>(link)
{
    public static readonly MonsterRef Null = new(link: null);

    public MonsterRef(Monster? unit)
        : this(unit?.Link) { }

    public static implicit operator UnitRef(MonsterRef? reference) => reference?.asUnit() ?? UnitRef.Null;
}
