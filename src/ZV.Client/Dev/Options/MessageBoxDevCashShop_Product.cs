namespace ZV.UI;

/// <summary>A line of the developer's cash shop.</summary>
public sealed class MessageBoxDevCashShop_Product : Component
{
    public Label itemNameLabel = null!;
    public Label pid = null!;
    public Label price = null!;
    public SceneObject purchase = null!;
}
