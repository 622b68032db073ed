/*
 * Offers supplies to its own realm's players who neither carry any nor are loading them now.
 */
using Offer = ZV.UI.WigRVRStrategyButton.State;

namespace ZV;

/// <summary>The depot from which a realm carries supplies to its catapult.</summary>
public sealed class Gimmick_CatapultSupply : Gimmick_Strategy
{
    public override Offer GetOfferedAction()
    {
        var loading = _isMyHandling && _handingState == Shared.Obj_Handing_State.CARRY;
        return IsOurPinnedUnionType() && !loading && !CarriesSupplies ? Offer.Transport : Offer.Hide;
    }

    protected override void OnRegister()
    {
        base.OnRegister();
        // Comes before the last effect is added: until the side is pinned, IsOurPinnedUnionType()
        // is false and that effect would be hidden from the owners too.
        PinToRealm("기믹 보급품에 알 수 없는 zparamId 가 들어옴, {0}");
        _baseFx = AddEffect(_zparam.FxName, shown: true);
        AddEffect("FX_Event_RVR02_S_Supply", shown: IsOurPinnedUnionType());
    }
}
