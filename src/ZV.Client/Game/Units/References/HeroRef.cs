/*
 * Holds a hero by its weak link; a null hero or reference becomes an empty reference, not an
 * error.
 */
namespace ZV;

/// <summary>A weak reference to a hero.</summary>
public sealed class HeroRef(WeakReference? link) : UnitRefBase<Hero>(link)
{
    public static readonly HeroRef Null = new(link: null);

    public HeroRef(Hero? unit)
        : this(unit?.Link) { }

    public static implicit operator UnitRef(HeroRef? reference) => reference?.asUnit() ?? UnitRef.Null;
}
