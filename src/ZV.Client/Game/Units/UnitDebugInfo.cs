namespace ZV;

/// <summary>Marks an object as belonging to a unit, for whoever inspects the scene.</summary>
public sealed class UnitDebugInfo : Component
{
    public UnitRef Owner { get; private set; } = UnitRef.Null;
    public bool IsOn { get; private set; }

    public void setOwner(UnitRef owner) => Owner = owner;

    public void enable() => IsOn = true;

    public void disable() => IsOn = false;
}
