/*
 * Wraps a possibly null weak link to a Hero and offers it as a UnitRef.
 */
namespace ZV;

public class HeroRef(WeakReference? link) : ReadOnlyWeakRef<Hero>(link)
{
    public UnitRef asUnit() => NotBuilt.Value<UnitRef>();
}
