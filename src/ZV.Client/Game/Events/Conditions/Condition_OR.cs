namespace ZV.Event;

/// <summary>Fires with the first of its members, and not again until all of them have fired.</summary>
public sealed class Condition_OR : CompositeCondition
{
    protected override bool Fires(bool isFirst, bool isLast) => isFirst;
}
