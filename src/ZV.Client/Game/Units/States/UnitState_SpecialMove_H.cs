namespace ZV;

/// <summary>A hero dodges; the dodge plays its own animation.</summary>
public sealed class UnitState_SpecialMove_H(UnitRef owner) : HeroState(owner, Type.SpecialMove)
{
    public override void enter(Type prev_state_type, UnitStateData? state_data, object[]? prev_state_data) =>
        TakeReservedMount();
}
