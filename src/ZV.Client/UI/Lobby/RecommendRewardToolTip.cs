/*
 * Fills a tooltip with an item's details and closes it by its button or by a touch on the shield
 * behind it. OnCreate makes the slot that SetPotionSimpleInfo fills, so it has to run first.
 * SetMode places the tooltip and has the manager refresh the shield, for which GetDisplayInfo
 * supplies the depth and the touch callback.
 */
namespace ZV.UI;

/// <summary>Describes the gift for joining the recommended realm.</summary>
public sealed class RecommendRewardToolTip : Behaviour, IBackShieldHelper
{
    private const int DESC_WIDTH_LONG = 464;
    private const int RoomForShield = 10;
    private const float SlotScale = 0.9f;

    private Transform _itemSlotTr = null!;
    private Panel _infoPanel = null!;
    private Panel _descScrollView = null!;
    private Label _labelItemName = null!;
    private Label _labelSubCategory = null!;
    private Label _labelGrade = null!;
    private Label _labelDesc1 = null!;
    private Label _labelBelongingState = null!;
    private SceneObject _objExchange = null!;
    private SceneObject _objButtonClose = null!;

    [Runtime]
    private ItemSlot _itemInfoSlot = null!;

    /// <summary>
    /// The amount is set to 0 here, so a caller that has a count, or its own name or text, uses the
    /// single setters after this method.
    /// </summary>
    public void SetPotionSimpleInfo(Data_Item item)
    {
        _itemInfoSlot.SetInfo(item, 0);
        SetPotionName(Names.Item(item.ID), item.Grade);
        SetPotionAmount(0);
        SetPotionDescription(Names.ItemDescription(item.ID));
        SetPotionGrade(item.Grade);
        _labelSubCategory.Text = ItemHelper.KindOf(item);

        // The binding text decides both the label and the exchange object, and both are set for
        // each item so that nothing stays from the previous one.
        var binding = ItemHelper.GetBelongingState(item, false);
        _labelBelongingState.Show(binding == "" ? null : binding);
        _objExchange.SetActive(binding != "");
    }

    public void SetPotionName(string name, int grade) => _labelItemName.ShowName(name, grade);

    public void SetPotionAmount(int amount) => _itemInfoSlot.SetCountLabel(amount);

    public void SetPotionDescription(string text) => _labelDesc1.Text = text;

    public void SetPotionGrade(int grade) => _labelGrade.ShowGrade(grade);

    public void SetMode()
    {
        Transform.LocalPosition = Vector3.Zero;
        _labelDesc1.Width = DESC_WIDTH_LONG;
        _descScrollView.GetComponent<ScrollView>()?.ResetPosition();
        // Both panels go one above the tooltip's own depth: at depth 20 they get 21, while the
        // shield is told 20.
        _descScrollView.Depth = _infoPanel.Depth = this.PanelDepth + 1;
        Manager.Instance.RefreshShieldHelper(this);
    }

    public UIBackShield.DisplayInfo GetDisplayInfo() => new() { Depth = this.PanelDepth, CallbackTouch = Close };

    protected override void OnCreate()
    {
        _itemInfoSlot = ItemHelper.CreateItemSlot(_itemSlotTr, SlotScale);
        _objButtonClose.OnTap(Close);
        // Raising the panel by 10 leaves free depths beneath it for the shield.
        GetComponent<Panel>()!.Depth += RoomForShield;
        _labelBelongingState.Text = "";
        _objExchange.SetActive(false);
    }

    /// <summary>
    /// The button and the shield's touch both end here, so the shield goes down together with the
    /// tooltip.
    /// </summary>
    private void Close()
    {
        Manager.Instance.LowerShield();
        this.SetShown(false);
    }
}
