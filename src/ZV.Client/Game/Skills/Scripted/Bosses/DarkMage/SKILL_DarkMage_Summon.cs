namespace ZV.Skill;

/// <summary>Calls monsters on a circle round the target, inside the boss's zone.</summary>
public sealed class SKILL_DarkMage_Summon(UnitRef caster, CastingInfo casting_info, Property property)
    : MonsterSkill(caster, casting_info, property)
{
    private const float _minDist = 0.5f;
    private const int _checkCount = 5;
    private const int _navCheckCount = 15;
    private const string SummonFXName = "FX_Mon_Homunculus_Summon";

    private readonly List<Vector3> _bossAreaLines = BossRoom.Polygon(BossRoom.Zone);

    public override void customPoint(SkillCustomPoint point)
    {
        foreach (var place in ChoosePlaces(Math.Max(1, Whole("SummonCount")), Number("SummonCircleRadius")))
        {
            MonsterManager.Instance.ReserveSpawn(Text("SummonMonsterTag"), place);
            ShowAt(SummonFXName, place);
        }
    }

    private List<Vector3> ChoosePlaces(int count, float radius)
    {
        List<Vector3> places = [];
        var (tries, triesInside) = (0, 0);
        while (places.Count < count)
        {
            var candidate = TargetPosition + RandomFlatDirection() * radius;
            tries++;
            if (!Utility.PointInPolygon(_bossAreaLines, candidate))
            {
                if (tries < _navCheckCount)
                    continue;

                places.Add(TargetPosition);
                (tries, triesInside) = (0, 0);
            }
            else if (
                ++triesInside > _checkCount
                || places.TrueForAll(place => Vector3.Distance(place, candidate) > _minDist)
            )
            {
                places.Add(candidate);
                triesInside = 0;
            }
        }
        return places;
    }
}
