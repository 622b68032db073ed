/*
 * Circle scan over given units; the result comes from NotBuilt and leaves units unassigned.
 */
namespace ZV;

public static class Scanner
{
    public static void circle(
        Vector3 center,
        float radius,
        float height,
        List<UnitRef> units,
        out List<UnitRef> result
    ) => result = NotBuilt.Value<List<UnitRef>>();
}
