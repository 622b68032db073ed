/*
 * Points at an NPC through the unit's own link, so a null NPC yields a reference without one.
 */
namespace ZV;

/// <summary>A weak reference to an NPC.</summary>
public sealed class NpcRef(WeakReference? link) : UnitRefBase<Npc>(link)
{
    public static readonly NpcRef Null = new(link: null);

    public NpcRef(Npc? unit)
        : this(unit?.Link) { }

    public static implicit operator UnitRef(NpcRef? reference) => reference?.asUnit() ?? UnitRef.Null;
}
