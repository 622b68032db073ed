/*
 * Refers to a unit of any kind and narrows to one kind by testing the target, giving that kind's
 * Null on a mismatch.
 */
namespace ZV;

/// <summary>A weak reference to a unit of any kind.</summary>
public sealed class UnitRef(WeakReference? link) : UnitRefBase<Unit>(link)
{
    public static readonly UnitRef Null = new(link: null);

    public UnitRef(Unit? unit)
        : this(unit?.Link) { }

    public bool Is<T>()
        where T : Unit => get() is T;

    /// <summary>
    /// The new reference shares this one's link, so both name the same unit.
    /// </summary>
    public HeroRef asHero() => Is<Hero>() ? new(_reference) : HeroRef.Null;

    public MonsterRef asMonster() => Is<Monster>() ? new(_reference) : MonsterRef.Null;

    public NpcRef asNpc() => Is<Npc>() ? new(_reference) : NpcRef.Null;

    public TrapRef asTrap() => Is<Trap>() ? new(_reference) : TrapRef.Null;
}
