/*
 * Gives Gimmick_Building the stable's traits and ties riding to the state of the player's own
 * stable.
 */
namespace ZV;

/// <summary>A realm's stable: while it lies in ruins, the realm cannot ride.</summary>
public sealed class Gimmick_Stable : Gimmick_Building
{
    protected override Traits Kind =>
        new(
            SharedConstants.RVR_OCCUPY_STABLE_MAX_DURATION,
            "FX_Event_RVR02_Stable_Damage",
            "FX_Event_RVR02_ST_Boom",
            T_RVR_WARNING_STABLE_ALLIED,
            T_RVR_WARNING_STABLE_ENEMY,
            "기믹 마구간의 알 수 없는 zparamId 가 들어옴, {0}"
        );

    public override void StateUpdate(
        int unitIdx,
        FactionGroupType factionType,
        Shared.Obj_Handing_State handingState,
        int remainSec
    )
    {
        base.StateUpdate(unitIdx, factionType, handingState, remainSec);
        // Goes after the base call, which works out the holder anew. It runs on each notice, not
        // just on a change, and passes over the other realm's stable, whose state must not touch
        // this player's riding.
        if (IsOurPinnedUnionType())
            Logic.Ride.EnableRide(IsOurStateUnionType(), Logic.Ride.RideLimitFlag.Stable);
    }
}
