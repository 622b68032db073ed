/*
 * Shows a material's icon with the held and needed amounts, and calls ItemHelper.ShowMaterial on a
 * tap with the id set at that moment.
 */
namespace ZV.UI;

/// <summary>A promotion material with how many are held and needed.</summary>
public class WingMaterialSlot_Simple : Component
{
    protected int _materialID;

    private Picture _icon = null!;
    private Label _amountLabel = null!;
    private int _needAmount;

    public void SetMaterial(int itemId, int needAmount)
    {
        (_materialID, _needAmount) = (itemId, needAmount);
        _icon.ShowIcon(Design.GetData_Item(itemId)?.IconName);
        RefreshAmount();
    }

    /// <summary>
    /// Counts the holdings anew, so it can be called alone when only they have changed.
    /// </summary>
    public void RefreshAmount() =>
        _amountLabel.Text = Formats.Held(Holdings.CountOf(_materialID), _needAmount, lack: Formats.Lacking);

    protected override void OnCreate() => SceneObject.OnTap(() => ItemHelper.ShowMaterial(_materialID), offset: false);
}
