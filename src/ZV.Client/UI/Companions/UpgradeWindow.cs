/*
 * Base for windows that confirm a growth step, giving them the close button, the gold price and
 * the material slots. Derived windows call ShowPrice and ShowMaterial with their own costs. The
 * window follows the bag and gold, the two holdings that these costs draw on.
 */
using static ZV.UI.CompanionLook;

namespace ZV.UI;

/// <summary>
/// A growth step over the fairy or mount window: its outcome and price, with the material finder beside it.
/// </summary>
public abstract class UpgradeWindow(WinID id) : WindowBase(id)
{
    protected ChangeEffectViewer _changeEffectViewer = null!;
    protected WigMaterialGetManager _material_get_manager = null!;

    private Picture _texture_icon = null!;
    private Label _requireGoldLabel = null!;
    private SceneObject _closeButton = null!;

    protected override bool DimsScreen => true;
    protected override Followed[] Follows => [Holdings.Bag, CurrencyType.Gold];

    protected override void OnCreate()
    {
        base.OnCreate();
        _closeButton.OnTap(OnEscapeKeyByListner);
    }

    protected void ShowPrice(long gold)
    {
        _texture_icon.ShowCoin(CurrencyType.Gold);
        _requireGoldLabel.Text = GoldPrice(gold);
    }

    /// <summary>
    /// The slot gets the needed amount, and its count label compares that with what the player
    /// holds, using the short colour when it is lacking.
    /// </summary>
    protected static void ShowMaterial(ItemSlot slot, int itemID, int need)
    {
        slot.SetInfo(Design.GetData_Item(itemID), need);
        slot.SetCountCheckLabel(Holdings.CountOf(itemID), need, lackColor: Formats.Short);
    }
}
