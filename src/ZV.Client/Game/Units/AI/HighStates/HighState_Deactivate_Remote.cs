/*
 * Takes a boss out of the world, either after its exit animation or, when its row names none, by
 * hiding it at once.
 */
namespace ZV.AI;

/// <summary>The server's boss withdraws undefeated.</summary>
public sealed class HighState_Deactivate_Remote() : HighState(Type.Deactivate)
{
    private const float FadeOutSeconds = 0.75f;

    public override void enter(Type prev_state)
    {
        var time = FadeOutSeconds;
        if (MonsterRow?.DeactivateAniName is { Length: > 0 } exit)
        {
            Property.ReservedData_Ani = new(exit) { AutoChangeToIdle = false };
            time = Owner.getAniTime(exit);
            // The effect settings may replace the animation's length as the time until it
            // disappears.
            time = UnitWorld.FxSettings?.GetDisappeartime(time) ?? time;
            changeState(LowState.Type.Animation, force: true);
            Owner.excludeSearching(UnitExcludeKey.HighState_Deactivate_Remote, removeTargeting: true);
        }
        else
        {
            // The hidden unit still exists until the 0.75 reserved below has passed.
            Owner.hide(UnitVisibleKey.HighState_Deactivate_Remote);
        }
        Agent?.disable();
        MonsterManager.Instance.reserveDisappear(Owner.UnitIdx, time);
    }
}
