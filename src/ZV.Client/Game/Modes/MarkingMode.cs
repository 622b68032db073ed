namespace ZV.GameMode;

/// <summary>A mode whose minimap marks the units that matter to the hero.</summary>
public abstract class MarkingMode(Type type) : Base(type)
{
    public override void unitAppear(UnitRef unit) => MapMarks.AddIfItMatters(unit);

    public override void unitDisappear(UnitRef unit) => MapMarks.RemoveAll(unit);

    public override void unitDead(UnitRef unit) => MapMarks.RemoveDead(unit);
}
