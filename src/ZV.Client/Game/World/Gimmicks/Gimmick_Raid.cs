using Shared;
using ZV.UI;

namespace ZV;

/// <summary>A point of a raid that the server lets the party use or not.</summary>
public abstract class Gimmick_Raid : Gimmick_Contested
{
    private WigRaidInterationButton? _wigStrategyButton;

    protected abstract WigRaidInterationButton.State Offer { get; }

    protected override WorkSound? Loop => new(Constants.OCCUPY_ANCIENTPOWER_INTERACTIONG, Obj_Handing_State.RESPONSE);

    protected override bool NeedsHitPoints => true;

    public void SetGimmickState(bool enable)
    {
        if (enable)
            activate();
        else
            deactivate();
    }

    public override void ArrivedGimmick() =>
        _wigStrategyButton?.SetButtonState(
            isActivated() ? Offer : WigRaidInterationButton.State.Hide,
            isActivated() ? this : null
        );

    protected override void OnRegister()
    {
        base.OnRegister();
        _wigStrategyButton = WorldScreen.Widget<WigRaidInterationButton>();
        _pinnedUnionType = _stateUnionType = GimmickUnionType.Ours;
        // Elite dungeons borrow the lairs, but have no use for their points.
        _baseFx = AddEffect(_zparam.FxName, shown: _wigStrategyButton is not null);
    }
}
