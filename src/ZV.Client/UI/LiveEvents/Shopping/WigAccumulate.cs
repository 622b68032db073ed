/*
 * Lists the account's shopping goals and keeps their countdowns running. Refresh fills the grid.
 * On each tick, update renews the page's countdown and those of the rows, then clears the stored
 * goals if the whole event is over, or requests them again if only some goals have ended.
 */
namespace ZV.UI;

/// <summary>Rewards for buying certain goods a number of times.</summary>
public sealed class WigAccumulate : WigEvents
{
    private const float TickSeconds = 1;
    private Label _remainTime = null!;
    private UIReuseGrid _reuseGrid = null!;
    private bool _isExpire;
    private Ticker _sinceTick;

    public override void Refresh(bool initTab)
    {
        // A goal without a design row is left out, because OfType drops nulls.
        _reuseGrid.SetItems(
            Me.EventContainer.PurchaseGoodsCumulateInfos.Values.Select(goal =>
                    Design.GetData_PurchaseGoodsEvent(goal.EventIndex)
                )
                .OfType<Data_PurchaseGoodsEvent>()
                .Select(row => new EventAccumulateSlotCellData(row))
        );
        ShowTimeLeft();
    }

    public override void update(float elapsed_time)
    {
        // Once the event is over, ticking stops until Refresh works out _isExpire again, so the
        // goals are not cleared every second.
        if (_isExpire || !_sinceTick.Ticks(elapsed_time, TickSeconds))
            return;

        ShowTimeLeft();
        var anyEnded = false;
        // The flag gathers the answers of all rows, so several goals ending together cause a
        // single request.
        foreach (var row in _reuseGrid.GetComponentsInChildren<EventAccumulateSlot>())
            row.UpdateRemainTime(ended => anyEnded |= ended);
        if (_isExpire)
            Me.EventContainer.ClearPurchaseGoodsEventInfo();
        else if (anyEnded)
            Logic.Events.ReqGetPurchaseGoodsCumulate(null);
    }

    private void ShowTimeLeft() =>
        _isExpire = WigShop.ShowTimeLeft(_remainTime, Me.EventContainer.ExpireTime_CumulateEvent);

    public sealed class EventAccumulateSlotCellData(Data_PurchaseGoodsEvent row) : IReuseCellData
    {
        public readonly Data_PurchaseGoodsEvent purchaseGoodsEvent = row;
    }
}
