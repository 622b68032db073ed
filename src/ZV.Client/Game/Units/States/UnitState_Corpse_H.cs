namespace ZV;

/// <summary>A hero falls, or already lies there when it comes into view dead.</summary>
public sealed class UnitState_Corpse_H(UnitRef owner) : HeroState(owner, Type.Corpse)
{
    private const float PastAnyClipsEnd = 43200;

    public override void enter(Type prev_state_type, UnitStateData? state_data, object[]? prev_state_data)
    {
        var longDead = state_data is UnitStateData_Corpse { IsAreadyDead: true };
        Owner.playAni(Constants.DIE_ANI_NAME, no_blend: longDead, time: longDead ? PastAnyClipsEnd : 0);
    }
}
