/*
 * Shows what an event's shop takes, what it sells and how long it stays open. Refresh loads the
 * shop info for EventID, then fills the cost slots and the goods grid. The goods cells refer back
 * to this page and read IsExpire from it, so ShowTimeLeft has to run before ListGoods. When the
 * time runs out, update lists the goods again so that their exchange buttons are disabled.
 */
using Shared;

namespace ZV.UI;

/// <summary>An event's shop, where its tokens are exchanged for goods.</summary>
public sealed class WigShop : WigEvents
{
    private List<EventShopCostSlot> _costSlots = [];
    private UIReuseGrid _reuseGoodsList = null!;
    private Label _remainTime = null!;
    private EventShopInfo _currentEventShopInfo = new();

    public bool IsExpire { get; set; }

    public override void Refresh(bool initTab)
    {
        var row = Logic.Events.FindZParamEventShopByEventID(EventID) ?? new();
        _currentEventShopInfo = Me.EventContainer.EventShopInfos.GetValueOrDefault(EventID) ?? new();
        // A value of 0 shows the countdown and any other hides it; IsExpire is worked out in both
        // cases.
        _remainTime.Enabled = row.EnableTimeCheck == 0;
        ShowTimeLeft();
        // Types and parameters are parallel lists joined by position. A type of 0 marks an empty
        // place, so types 5, 0 and 7 fill two slots.
        _costSlots.Fill(
            [.. row.DisplayCostTypes.Zip(row.DisplayCostParams).Where(cost => cost.First != 0)],
            (slot, cost) => slot.UpdateData(new EventCostTypeSlotCellData { type = cost.First, param = cost.Second })
        );
        ListGoods();
    }

    public void UpdatePurchasEventShopGoods(EventShopGoods goods)
    {
        // Goods are matched by index and event together. If there is no match, FindIndex gives -1
        // and the list is left alone, but the page is still refreshed.
        var list = _currentEventShopInfo.EventShopGoodsInfoList;
        if (
            list.FindIndex(info =>
                (info.EventShopGoods.Index, info.EventShopGoods.EventID) == (goods.Index, goods.EventID)
            )
            is >= 0
                and var place
        )
            list[place] = new(goods);
        Refresh(false);
    }

    public override void update(float elapsed_time)
    {
        if (IsExpire)
            return;

        ShowTimeLeft();
        // This is reached only on the update in which the shop expires, since the check at the top
        // stops the later ones.
        if (IsExpire)
            ListGoods();
    }

    /// <returns>Whether the time is over.</returns>
    internal static bool ShowTimeLeft(Label label, DateTime end)
    {
        // WigAccumulate uses this for its own countdown too. The time is over only once the end
        // has passed, not at the exact end, and the label then stays at zero.
        var left = end - Time.UtcNow;
        var isOver = left < TimeSpan.Zero;
        label.Text = T_WINDOW_EVENT_SHOP_REMAINTIME.Text(Utility.GetRemainTimeToString(isOver ? TimeSpan.Zero : left));
        return isOver;
    }

    private void ListGoods() =>
        _reuseGoodsList.SetItems(
            _currentEventShopInfo.EventShopGoodsInfoList.Select(info => new EventGoodsSlotCellData(info, this))
        );

    private void ShowTimeLeft() => IsExpire = ShowTimeLeft(_remainTime, _currentEventShopInfo.ExpireTime);

    public sealed class EventCostTypeSlotCellData : IReuseCellData
    {
        public int type;
        public int param;
    }

    public sealed class EventGoodsSlotCellData(EventShopGoodsInfo info, WigShop owner) : IReuseCellData
    {
        public readonly EventShopGoodsInfo eventShopGoodsInfo = info;
        public readonly WigShop wigShop = owner;
    }
}
