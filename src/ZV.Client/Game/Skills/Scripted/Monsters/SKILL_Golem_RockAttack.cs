/*
 * Scatters rocks over fixed spots round the place where the target stood when the skill was
 * constructed. Each custom point picks a rock count by its index, draws that many spots on the
 * navigation mesh and schedules a drop on each after a short random delay. All volleys share one
 * pool of spots, so none is used twice.
 */
namespace ZV.Skill;

/// <summary>
/// Up to three volleys of rocks round the place where the target stood, each rock on a spot of its own.
/// </summary>
public class SKILL_Golem_RockAttack : MonsterSkill
{
    private const int MaxAttempts = 100;
    private const float GroundTolerance = 0.5f;
    private const float MaxDelay = 0.5f;

    /// <summary>
    /// Seventeen offsets: the centre, six at radius 4 and ten at radius 8.
    /// </summary>
    private readonly List<Vector3> _randomPosList = [Vector3.Zero, .. Ring(6, 4), .. Ring(10, 8)];
    private readonly Vector3 _startTargetPos;

    public SKILL_Golem_RockAttack(UnitRef caster, CastingInfo casting_info, Property property)
        : base(caster, casting_info, property) => _startTargetPos = TargetPosition;

    public override void customPoint(SkillCustomPoint point)
    {
        var left = point.Index switch
        {
            0 => Row.CustomParam_1,
            1 => Row.CustomParam_2,
            2 => Row.CustomParam_3,
            _ => 0,
        };
        // A spot off the mesh stays in the pool and can be drawn again, so the cap is what ends
        // the loop when too few are valid.
        for (var attempt = 0; attempt < MaxAttempts && left > 0; attempt++)
        {
            var offset = _randomPosList.Random();
            if (!Utility.isValidPointOnNavi(_startTargetPos + offset, GroundTolerance))
                continue;

            left--;
            _randomPosList.Remove(offset);
            CoroutineDelegate.Instance.startTimer(
                Rng.Range(0, MaxDelay),
                () => LetGo(point.StringParam_1, _startTargetPos + offset)
            );
        }
    }

    private static IEnumerable<Vector3> Ring(int count, float radius) =>
        Enumerable.Range(0, count).Select(i => Quaternion.Euler(0, 360f * i / count, 0) * Vector3.Forward * radius);

    private void LetGo(string rock, Vector3 place)
    {
        // Checked when the rock falls, since the caster may die during the delay.
        if (!IsCasterAlive)
            return;

        if (ProjectileLauncher.Exists)
            Drop(rock, place);
        else
            Logger.error("ProjectileLauncher.Instance가 null 이다!!!");
    }
}
