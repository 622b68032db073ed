/*
 * Offers a claim on the power while it has hit points, and turns the server's state and hit point
 * notices into a working sound and a visible effect.
 */
using Shared;
using Offer = ZV.UI.WigRVRStrategyButton.State;

namespace ZV;

/// <summary>A power that appears on the battlefield for either realm to claim.</summary>
public sealed class Gimmick_AncientPower : Gimmick_Strategy
{
    public override Offer GetOfferedAction() => _currentHitPoint != 0 ? Offer.OccupyResponse : Offer.Hide;

    public override void StateUpdate(
        int unitIdx,
        FactionGroupType factionType,
        Obj_Handing_State handingState,
        int remainSec
    )
    {
        // Goes before the base call, which overwrites _handingState: the old state is needed to
        // tell whether this notice brings a change.
        LoopWhile(handingState, Constants.OCCUPY_ANCIENTPOWER_INTERACTIONG, Obj_Handing_State.RESPONSE);
        base.StateUpdate(unitIdx, factionType, handingState, remainSec);
    }

    public override void HitPointUpdate(int unitIdx, int addHitPoint, int currHitPoint)
    {
        base.HitPointUpdate(unitIdx, addHitPoint, currHitPoint);
        ShowWhileCharged();
    }

    protected override void OnRegister()
    {
        base.OnRegister();
        _baseFx = AddEffect(_zparam.FxName);
    }
}
