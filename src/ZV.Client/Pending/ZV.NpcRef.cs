/*
 * Typed read-only weak reference to an Npc, passing its possibly null link to the base.
 */
namespace ZV;

public class NpcRef(WeakReference? link) : ReadOnlyWeakRef<Npc>(link);
