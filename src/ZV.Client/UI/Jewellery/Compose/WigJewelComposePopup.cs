/*
 * Asks for a last confirmation before jewels are composed. InitComposePopup copies the chosen ids,
 * picks the plain text or the warning, and sets the price, which also decides whether the begin
 * button can be used. The button then sends the copied ids, and the popup closes through the
 * request's callback. A lost connection closes it as well.
 */
namespace ZV.UI;

/// <summary>Confirms composing: the price, and a warning when rare or enchanted jewels would be used up.</summary>
public sealed class WigJewelComposePopup : Popup, IConnectListner
{
    private Grid _grid = null!;
    private Picture _costIcon = null!;
    private Label _costLabel = null!;
    private Table _table = null!;
    private SceneObject _cancelButton = null!;
    private SceneObject _beginButton = null!;
    private SceneObject _descNormal = null!;
    private SceneObject _warning = null!;
    private ItemSlot _slotTemplate = null!;
    /// <summary>
    /// The popup's own copy, so later changes to the caller's list do not alter what is sent.
    /// </summary>
    private readonly List<long> _receivedList = [];

    public void InitComposePopup(List<long> itemIdxList)
    {
        Open();
        _receivedList.Clear();
        _receivedList.AddRange(itemIdxList);
        // One jewel that is enchanted or fits a socket is enough for the warning. Ids that are no
        // longer in the bag are passed over.
        var warn = itemIdxList
            .Select(Holdings.Bag.GetItemByIdx)
            .Any(jewel => jewel is not null && (jewel.EnchantLV > 0 || JewelLook.FitsAnySocket(jewel.SubCategory)));
        _descNormal.ShowInsteadOf(_warning, !warn);
        // When there is nothing to warn about, the grid is filled from an empty list, so jewels
        // from an earlier warning do not stay. With a warning it shows all the chosen jewels, not
        // just the ones that caused it.
        SetWarnUI(warn ? itemIdxList : []);
        SetCostInfo(CurrencyType.Gold, JewelPrices.ForComposing(itemIdxList.Count).Money, true);
    }

    /// <summary>
    /// ShowPrice both draws the price and returns whether the button may be used, so the two cannot
    /// differ.
    /// </summary>
    public void SetCostInfo(CurrencyType cost_type, int cost_value, bool check_cost) =>
        _beginButton.SetUsable(
            _table.ShowPrice(_costIcon, _costLabel, cost_type, cost_value, check_cost),
            why: T_MESSAGE_BOX_NOT_ENOUGH_MONEY
        );

    public void SetWarnUI(List<long> itemDataList) =>
        _grid.Fill(_slotTemplate, itemDataList, (slot, jewel) => JewelLook.ShowDescribed(slot, jewel, this));

    public void OnReconnectedGameServer() { }

    public void OnDisconnectedGameServer() => Close();

    protected override void OnCreate()
    {
        base.OnCreate();
        _cancelButton.OnTap(Close);
        _beginButton.OnTap(_BeginCompose);
    }

    private void _BeginCompose()
    {
        // The room in the box is checked at the tap, not on opening. When it is full, nothing is
        // sent and the popup closes after the notice.
        if (!Holdings.IsJewelBoxFull)
        {
            Logic.Jewellery.ReqJewelCompose([.. _receivedList], Close);
            return;
        }
        Prompts.Notice(T_MB_MESSAGE_JEWELLERY_COMPOSE_BAG_FULL_DESC);
        Close();
    }
}
