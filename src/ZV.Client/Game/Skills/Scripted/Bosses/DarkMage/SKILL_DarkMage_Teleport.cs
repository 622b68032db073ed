namespace ZV.Skill;

/// <summary>Puts the boss beside the target, inside its zone.</summary>
public sealed class SKILL_DarkMage_Teleport(UnitRef caster, CastingInfo casting_info, Property property)
    : MonsterSkill(caster, casting_info, property)
{
    private const int _maxCheckCount = 30;

    private readonly List<Vector3> _bossAreaLines = BossRoom.Polygon(BossRoom.Zone);

    public override void customPoint(SkillCustomPoint point)
    {
        if (Pinned is not { } target)
            return;

        Caster?.setPosition(
            Enumerable
                .Range(0, _maxCheckCount)
                .Select(_ => RandomFlatDirection())
                .Select(way =>
                    TargetPosition + (way == Vector3.Zero ? target.getDirection() : way) * Number("TeleportDistance")
                )
                .FirstOrDefault(place => Utility.PointInPolygon(_bossAreaLines, place), TargetPosition)
        );
    }
}
