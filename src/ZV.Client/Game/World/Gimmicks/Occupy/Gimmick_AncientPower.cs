using Shared;
using Offer = ZV.UI.WigRVRStrategyButton.State;

namespace ZV;

/// <summary>A power that appears on the battlefield for either realm to claim.</summary>
public sealed class Gimmick_AncientPower : Gimmick_Strategy
{
    protected override WorkSound? Loop => new(Constants.OCCUPY_ANCIENTPOWER_INTERACTIONG, Obj_Handing_State.RESPONSE);

    protected override bool NeedsHitPoints => true;

    public override Offer GetOfferedAction() => _currentHitPoint != 0 ? Offer.OccupyResponse : Offer.Hide;

    protected override void OnRegister()
    {
        base.OnRegister();
        _baseFx = AddEffect(_zparam.FxName);
    }
}
