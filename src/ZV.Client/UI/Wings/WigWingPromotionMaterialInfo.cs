/*
 * SetMaterials finds the promotion's price, fills one slot per material with the owned and needed
 * counts, and remembers whether the whole price can be paid, for GetIsEnablePromotion to report.
 */
namespace ZV.UI;

/// <summary>The strip of materials that the shown wing's promotion takes.</summary>
public sealed class WigWingPromotionMaterialInfo : Widget
{
    private SceneObject _promotionMark = null!;
    private Grid _materialGrid = null!;
    private List<ItemSlot> _materialSlotList = [];
    /// <summary>
    /// This is a snapshot from the last SetMaterials that found a promotion, so it follows changed
    /// holdings only after another call.
    /// </summary>
    private bool _isEnalbePromotion;

    public bool GetIsEnablePromotion() => _isEnalbePromotion;

    public void EnablePromotionMark(bool enable) => _promotionMark.SetActive(enable);

    /// <summary>
    /// The argument is the wing that the promotion results in, since promotions are stored under
    /// that ID.
    /// </summary>
    public void SetMaterials(int resultWingID)
    {
        if (Design.GetData_WingPromotion(resultWingID) is not { } promotion)
            return;

        var price = CompanionPrices.ForWing(promotion);
        _materialSlotList.Fill(
            price.Materials,
            (slot, need) =>
            {
                slot.SetInfo(need.ItemID, need.Count);
                slot.SetCountCheckLabel(Holdings.CountOf(need.ItemID), need.Count, slash: false);
                slot.SetCallbackWhenTouch(_ => ItemHelper.ShowSimpleView(CurrencyType.Item, need.ItemID, need.Count));
            }
        );
        _materialGrid.Reposition();
        _isEnalbePromotion = price.IsAffordable;
    }
}
