namespace ZV.UI;

/// <summary>A box for trying purchases, which its user fills with copies of the product line.</summary>
public sealed class MessageBoxDevCashShop : MessageBox
{
    public ScrollView scrollView = null!;
    public Grid grid = null!;
    public SceneObject productGO = null!;
}
