namespace ZV.UI;

/// <summary>The row of one enchant attempt.</summary>
public class WigEnchantResultListItem : Component
{
    private Label _lblAttemptResult = null!;
    private Label _lblEnchantProb = null!;
    private Label _lblEnchantLevel = null!;
    private Sprite _imgEnchant = null!;

    public void SetData(EnchantResultInfo attempt)
    {
        (var success, _lblAttemptResult.Text, _lblEnchantProb.Text, _lblEnchantLevel.Text) = attempt;
        _imgEnchant.SpriteName = success ? SmithyLook.Rising : SmithyLook.Level;
    }
}
