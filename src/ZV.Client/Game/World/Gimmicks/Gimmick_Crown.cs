/*
 * Offers the arena's crown to a living hero while it has hit points, and shows its effect for just
 * as long.
 */
using Offer = ZV.UI.WigRVRStrategyButton.State;

namespace ZV;

/// <summary>The arena's crown.</summary>
public sealed class Gimmick_Crown : Gimmick_Strategy
{
    protected override bool NeedsHitPoints => true;

    /// <summary>
    /// A missing hero counts as a dead one: the null result differs from false, so the action is
    /// Hide.
    /// </summary>
    public override Offer GetOfferedAction() =>
        _currentHitPoint == 0 || MyHero?.isCorpse() != false ? Offer.Hide : Offer.ArenaResponse;

    protected override void OnRegister()
    {
        base.OnRegister();
        _baseFx = AddEffect(_zparam.FxName);
    }
}
