/*
 * Wraps a weak link to a Unit, with Null as the shared empty reference.
 */
namespace ZV;

public class UnitRef(WeakReference? link) : ReadOnlyWeakRef<Unit>(link)
{
    public static readonly UnitRef Null = new(null);
}
