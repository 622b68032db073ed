namespace ZV.Skill;

/// <summary>A group of position slots. Offsets are pairs: to the caster's right, and ahead of it.</summary>
public class PositionData : SequenceRecord<PositionData>
{
    public int PositionType { get; set; }
    public int Count { get; set; }
    public List<int> PositionID { get; set; } = [];

    public override void parse(Dictionary<string, object> map)
    {
        PositionType = map.Number(nameof(PositionType));
        Count = map.Number(nameof(Count));
        PositionID = map.Items<int>(nameof(PositionID));
    }
}

/// <summary>One offset for each slot.</summary>
public sealed class PositionData_FixedPosition : PositionData
{
    public List<List<int>> Positions { get; set; } = [];

    public override void parse(Dictionary<string, object> map)
    {
        base.parse(map);
        Positions = map.Items<int[]>(nameof(Positions)).ConvertAll(pair => pair.ToList());
        if (Positions.Count < PositionID.Count || Positions.Exists(pair => pair.Count < 2))
            throw SequenceEntry.Faulty(nameof(Positions));
    }
}

/// <summary>Random points on the rim of a circle.</summary>
public class PositionData_RandomPosition : PositionData
{
    public List<int> Center { get; set; } = [];
    public int Radius { get; set; }

    public override void parse(Dictionary<string, object> map)
    {
        base.parse(map);
        Center = map.Offset(nameof(Center));
        Radius = map.Number(nameof(Radius));
    }
}

/// <summary>Where the heroes chosen within a circle stand.</summary>
public sealed class PositionData_TargetUnitPosition : PositionData
{
    public int TargetingType { get; set; }
    public List<int> Center { get; set; } = [];
    public int Radius { get; set; }

    public override void parse(Dictionary<string, object> map)
    {
        base.parse(map);
        TargetingType = map.Number(nameof(TargetingType));
        Center = map.Offset(nameof(Center));
        Radius = map.Number(nameof(Radius));
    }
}
