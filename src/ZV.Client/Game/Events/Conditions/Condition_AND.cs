namespace ZV.Event;

/// <summary>Fires each time all of its members have fired.</summary>
public sealed class Condition_AND : CompositeCondition
{
    protected override bool Fires(bool isFirst, bool isLast) => isLast;
}
