namespace ZV;

/// <summary>Leads from a unit's root object, and so from its colliders, back to the unit.</summary>
public sealed class UnitColliderData : Component
{
    public UnitRef OwnerUnit { get; set; } = UnitRef.Null;
}
