namespace ZV.UI;

/// <summary>The chance and the costs of enchanting.</summary>
public sealed class WigEnchantInfo : Widget
{
    private Label _lblProbability = null!;
    private SceneObject _costs = null!;
    private ItemSlot _goldSlot = null!;
    private ItemSlot _stoneSlot = null!;
    private SceneObject _objGuideText = null!;
    private SceneObject _btnPurchase = null!;

    public void SetEmptyInfo()
    {
        _lblProbability.Text = "";
        _goldSlot.EmptySlot();
        _stoneSlot.EmptySlot();
    }

    public void Show(bool bShow, bool bItem)
    {
        _costs.SetActive(bShow);
        _objGuideText.SetActive(!bShow && !bItem);
    }

    /// <summary>Returns which of the costs the player can pay.</summary>
    public (bool Gold, bool Stones) setData(string probabilityText, Price price)
    {
        var (stone, stones) = price.Materials[0];
        _lblProbability.Text = probabilityText;
        _btnPurchase.LeadToSourceOf(stone);
        return (_goldSlot.ShowGoldCost(price.Money), _stoneSlot.ShowItemCost(stone, stones));
    }
}
