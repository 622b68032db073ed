namespace ZV.UI;

/// <summary>The line of one attempt in a jewel enchant's result.</summary>
public sealed class JewelEnchantResultListItem : Component
{
    private Label _lblAttemptResult = null!;
    private Label _lblEnchantProb = null!;
    private Label _lblEnchantLevel = null!;
    private Sprite _imgEnchant = null!;

    public void SetData(bool bSuccess, string enchantResult, string enchantProb, string enchantLevel)
    {
        (_lblAttemptResult.Text, _lblEnchantProb.Text, _lblEnchantLevel.Text) = (
            enchantResult,
            enchantProb,
            enchantLevel
        );
        _imgEnchant.SpriteName = bSuccess ? "shape_01" : "shape_03";
    }
}
