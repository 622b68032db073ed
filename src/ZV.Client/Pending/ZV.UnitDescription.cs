/*
 * Exposes a unit's unique index as a 64-bit number from NotBuilt.
 */
namespace ZV;

public sealed class UnitDescription
{
    public long DBUniqueIdx => NotBuilt.Value<long>();
}
