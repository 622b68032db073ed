namespace ZV;

public class CastingInfo
{
    public static CastingInfo createForceTarget(UnitRef caster, UnitRef target) => NotBuilt.Value<CastingInfo>();

    public static CastingInfo createForceTarget(UnitRef caster, UnitRef target, Vector3 position, Vector3 direction) =>
        NotBuilt.Value<CastingInfo>();

    public static CastingInfo create(
        UnitRef caster,
        Vector3 direction,
        float check_dist,
        float check_height,
        bool panFirstAndCircle
    ) => NotBuilt.Value<CastingInfo>();

    public static CastingInfo create(UnitRef caster, UnitRef target, float check_dist, float check_height) =>
        NotBuilt.Value<CastingInfo>();

    public UnitRef? ClosestEnemy => NotBuilt.Value<UnitRef?>();

    public static void setup(UnitRef main_hero) => NotBuilt.Call();
}
