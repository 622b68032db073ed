namespace ZV.Skill;

/// <summary>A part of a skill action file. Every cast of the skill shares it.</summary>
public abstract class SequenceRecord<T>
    where T : SequenceRecord<T>
{
    public abstract void parse(Dictionary<string, object> map);

    /// <summary>A copy that shares its lists.</summary>
    public T GetCopyObject() => (T)MemberwiseClone();
}

/// <summary>Free-form notes of an editor.</summary>
public sealed class DisplayData : SequenceRecord<DisplayData>
{
    public Dictionary<string, object> Data { get; private set; } = [];

    public override void parse(Dictionary<string, object> map) => Data = new(map);
}

/// <summary>A target slot: one hero, chosen within a circle.</summary>
public sealed class TargetData : SequenceRecord<TargetData>
{
    public int ID { get; set; }
    public int TargetingType { get; set; }

    /// <summary>To the caster's right and ahead of it.</summary>
    public List<int> Center { get; set; } = [];
    public int Radius { get; set; }

    public override void parse(Dictionary<string, object> map)
    {
        ID = map.Number(nameof(ID));
        TargetingType = map.Number(nameof(TargetingType));
        Center = map.Offset(nameof(Center));
        Radius = map.Number(nameof(Radius));
    }
}
