/*
 * Finds the units inside an area scope. Scan picks the centre, facing and extra reach, and the
 * shape helpers hand these to Scanner with the list of units and the configured height limit. The
 * result is only a list of candidates: make still filters it by spared units, relation and count.
 */
using static ZParam3.ZParamData_Ziv.SkillEffectApplyScope;
using SkillEffectApplyScope = ZParam3.ZParamData_Ziv.SkillEffectApplyScope;

namespace ZV;

// The geometry of the area scopes. Their parameters are:
//   circle: radius    sector: radius, opening, turn    line: width, length, turn, set-back    ring: outer, inner
public sealed partial class Target
{
    private static List<UnitRef> Everyone => UnitManager.Instance.getAllUnits();

    /// <summary>
    /// The scope decides how many entries of size are read, and a list that is too short throws. A
    /// target scope whose unit is not in the world falls through to the empty list.
    /// </summary>
    private static List<UnitRef> Scan(
        Unit caster,
        CastingInfo aim,
        SkillEffectApplyScope scope,
        List<float> size,
        List<int> spared
    )
    {
        var position = caster.getPosition();
        // Added to shapes around the caster, so sizes count from the edge of its body: radius 3
        // with a body of 0.5 reaches 3.5.
        var body = caster.getRadius();
        return scope switch
        {
            SEAS_CasterCircle => Circle(position, size[0] + body),
            SEAS_CasterPan => Sector(position, caster.getDirection(), size, body),
            SEAS_CasterLine => Line(position, caster.getDirection(), size, body),
            SEAS_CasterDonut => Ring(position, size, body, spared),
            SEAS_TargetCircle when aim.PinnedTarget.InWorld() is { } pinned => Circle(pinned.getPosition(), size[0]),
            SEAS_TargetDonut when aim.ClosestEnemy.InWorld() is { } enemy => Ring(
                enemy.getPosition(),
                size,
                enemy.getRadius(),
                spared
            ),
            SEAS_TargetPosCircle or SEAS_CustomPosCircle => Circle(aim.PinnedPosition, size[0]),
            SEAS_TargetPosLine => Line(aim.PinnedPosition, aim.Direction, size, body),
            SEAS_TargetPosDonut => Ring(aim.PinnedPosition, size, 0, spared),
            _ => [],
        };
    }

    private static List<UnitRef> Circle(Vector3 center, float radius)
    {
        Scanner.circle(center, radius, Config.TargetSearchDist_Y, Everyone, out var found);
        return found;
    }

    private static List<UnitRef> Sector(Vector3 center, Vector3 facing, List<float> size, float body)
    {
        var direction = Quaternion.Euler(0, size[2], 0) * facing;
        Scanner.pan(center, size[0] + body, Config.TargetSearchDist_Y, size[1], direction, Everyone, out var found);
        return found;
    }

    private static List<UnitRef> Line(Vector3 origin, Vector3 facing, List<float> size, float body)
    {
        // The set-back follows the facing before the turn; only the strip itself is turned.
        var start = origin - facing * size[3];
        var direction = Quaternion.Euler(0, size[2], 0) * facing;
        Scanner.line(start, size[0], size[1] + body, Config.TargetSearchDist_Y, direction, Everyone, out var found);
        return found;
    }

    private static List<UnitRef> Ring(Vector3 center, List<float> size, float body, List<int> spared)
    {
        // The outer circle is returned whole, and the hole depends on make reading the spared list
        // after this. With inner 2 and body 0.5, a unit of radius 0.5 is noted up to 3 away.
        spared.AddRange(Circle(center, size[1] + body).Select(unit => unit.get().UnitIdx));
        return Circle(center, size[0] + body);
    }
}
