using static ZV.UI.CompanionLook;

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

    public void RefreshAmount()
    {
        var held = Holdings.CountOf(_materialID);
        _amountLabel.Text =
            $"[{(held < _needAmount ? "FE5D5D" : "FFFFFF")}]{Formats.Grouped(held)}[-]/{Formats.Grouped(_needAmount)}";
    }

    protected override void OnCreate() => SceneObject.OnTap(() => ItemHelper.ShowMaterial(_materialID), offset: false);
}
