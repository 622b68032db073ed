using Shared;
using Button = ZV.UI.WigRaidInterationButton;

namespace ZV;

/// <summary>A point of a raid that the server lets the party use or not.</summary>
public abstract class Gimmick_Raid : Gimmick_Contested
{
    private Button? _wigStrategyButton;

    protected abstract Button.State Offer { get; }

    public void SetGimmickState(bool enable)
    {
        if (enable)
            activate();
        else
            deactivate();
    }

    public override void ArrivedGimmick() =>
        _wigStrategyButton?.SetButtonState(isActivated() ? Offer : Button.State.Hide, isActivated() ? this : null);

    public override void StateUpdate(
        int unitIdx,
        FactionGroupType factionType,
        Obj_Handing_State handingState,
        int remainSec
    )
    {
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
        _wigStrategyButton = MainUI?.GetWidget<Button>();
        _pinnedUnionType = _stateUnionType = GimmickUnionType.Ours;
        // Elite dungeons borrow the lairs, but have no use for their points.
        _baseFx = AddEffect(_zparam.FxName, shown: _wigStrategyButton is not null);
    }
}
