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
        _currentEventShopInfo = Running.EventShopInfos.GetValueOrDefault(EventID) ?? new();
        _remainTime.Enabled = row.EnableTimeCheck == 0;
        ShowTimeLeft();
        (int Type, int Param)[] costs =
        [
            (row.DisplayCostType1, row.DisplayCostParam1),
            (row.DisplayCostType2, row.DisplayCostParam2),
            (row.DisplayCostType3, row.DisplayCostParam3),
            (row.DisplayCostType4, row.DisplayCostParam4),
            (row.DisplayCostType5, row.DisplayCostParam5),
            (row.DisplayCostType6, row.DisplayCostParam6),
            (row.DisplayCostType7, row.DisplayCostParam7),
            (row.DisplayCostType8, row.DisplayCostParam8),
            (row.DisplayCostType9, row.DisplayCostParam9),
            (row.DisplayCostType10, row.DisplayCostParam10),
            (row.DisplayCostType11, row.DisplayCostParam11),
            (row.DisplayCostType12, row.DisplayCostParam12),
            (row.DisplayCostType13, row.DisplayCostParam13),
            (row.DisplayCostType14, row.DisplayCostParam14),
        ];
        var shown = costs.Where(cost => cost.Type != 0).ToList();
        foreach (var (i, slot) in _costSlots.Index())
        {
            slot.SetShown(i < shown.Count);
            if (i < shown.Count)
                slot.UpdateData(
                    new EventCostTypeSlotCellData
                    {
                        Index = i,
                        type = shown[i].Type,
                        param = shown[i].Param,
                    }
                );
        }
        ListGoods();
    }

    public void UpdatePurchasEventShopGoods(EventShopGoods goods)
    {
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
        if (IsExpire)
            ListGoods();
    }

    private void ListGoods() =>
        _reuseGoodsList.SetItems(
            _currentEventShopInfo.EventShopGoodsInfoList.Select(
                (info, i) => new EventGoodsSlotCellData(info, this) { Index = i }
            )
        );

    private void ShowTimeLeft() => IsExpire = ShowTimeLeft(_remainTime, _currentEventShopInfo.ExpireTime);

    /// <returns>Whether the time is over.</returns>
    internal static bool ShowTimeLeft(Label label, DateTime end)
    {
        var left = end - Time.UtcNow;
        var isOver = left < TimeSpan.Zero;
        label.Text = T_WINDOW_EVENT_SHOP_REMAINTIME.Text(Utility.GetRemainTimeToString(isOver ? TimeSpan.Zero : left));
        return isOver;
    }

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
