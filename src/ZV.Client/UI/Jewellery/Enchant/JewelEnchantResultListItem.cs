namespace ZV.UI;

/// <summary>The line of one attempt in a jewel enchant's result.</summary>
public sealed class JewelEnchantResultListItem : Component
{
    private Label _lblAttemptResult = null!;
    private Label _lblEnchantProb = null!;
    private Label _lblEnchantLevel = null!;
    private Sprite _imgEnchant = null!;

    public void SetData(JewelEnchantResultInfo attempt)
    {
        (var success, _lblAttemptResult.Text, _lblEnchantProb.Text, _lblEnchantLevel.Text) = attempt;
        _imgEnchant.SpriteName = success ? SmithyLook.Rising : SmithyLook.Level;
    }
}
