/*
 * Resolves the position records of a skill to world points, keyed by slot ID. BuildPosition
 * computes them from the caster's place at that moment, actions read them with getPosition, and
 * setPosition replaces them with the server's choices. The table keeps insertion order because
 * those choices come as a bare list.
 */
namespace ZV.Skill;

/// <summary>The points in a sequence's position slots. They do not follow the caster.</summary>
public sealed class Positions
{
    private readonly UnitRef _actor_unit;
    private readonly OrderedDictionary<int, Vector3> _position_table = [];

    public Positions(UnitRef actor_unit, List<PositionData>? data_list)
    {
        _actor_unit = actor_unit;
        BuildPosition(data_list);
    }

    public void BuildPosition(List<PositionData>? list)
    {
        _position_table.Clear();
        foreach (var data in list ?? [])
        {
            foreach (var (index, id) in data.PositionID.Index())
            {
                // An unknown type ends only its own group; the next group is still built.
                if (Locate(data, index) is not { } point)
                {
                    Logger.error("처리할 수 없는 Shared.SkillPositionType - {0}", data.PositionType);
                    break;
                }
                // A repeated ID keeps its first place in the order but takes the last point: IDs
                // 3, 1, 3 give two slots, 3 then 1.
                _position_table[id] = point;
            }
        }
    }

    /// <summary>
    /// An unknown ID gives the zero vector.
    /// </summary>
    public Vector3 getPosition(int id) => _position_table.GetValueOrDefault(id);

    /// <param name="position_list">The server's choices, in the order of the slots. Their heights are not used.</param>
    public void setPosition(List<Vector3> position_list)
    {
        // Extra points are ignored, and slots beyond the end of the list keep their local points.
        foreach (var (index, point) in position_list.Take(_position_table.Count).Index())
            _position_table.SetAt(index, point with { Y = Utility.getHeightOnNavi(point.X, point.Z) });
    }

    internal static Vector3 Around(Unit actor, List<int> offset) =>
        actor.getPosition() + actor.getRotation() * new Vector3(offset[0], 0, offset[1]);

    private static Vector3 OnRim(Vector3 center, int radius) =>
        Utility.randomCirclePosOnNavi(center, radius, out var point) ? point : center;

    /// <summary>
    /// Runs once per slot, so the random slots of one group get separate points.
    /// </summary>
    private Vector3? Locate(PositionData data, int index)
    {
        var actor = _actor_unit.get();
        return data switch
        {
            PositionData_FixedPosition given => Around(actor, given.Positions[index]),
            PositionData_RandomPosition random => OnRim(Around(actor, random.Center), random.Radius),
            PositionData_TargetUnitPosition chosen => (
                Targets.FindHero(_actor_unit, chosen.TargetingType, chosen.Center, chosen.Radius).InWorld() ?? actor
            ).getPosition(),
            _ => null,
        };
    }
}
