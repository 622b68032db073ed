/*
 * Binds one shortcut button to a shop through Show, which also reads that shop's tabs for the
 * badge that RefreshBadge sets.
 */
namespace ZV.UI;

/// <summary>A button that leads to another shop of the same group.</summary>
public sealed class ShortCutTabInfo : Component
{
    private Label _title = null!;
    private SceneObject _activeObject = null!;
    private SceneObject _deactiveObject = null!;
    private BadgeItem _badgeShortcut = null!;
    private int[] _tabIDs = [];

    public int shopID { get; private set; }

    public void Show(int linkedShop, bool isCurrent)
    {
        shopID = linkedShop;
        this.SetShown(shopID != 0);
        // Zero marks a button without a shop: it is hidden and its title and tabs are left as they
        // were.
        if (shopID == 0)
            return;

        _tabIDs = [.. Logic.Shop.TabsOf(shopID)];
        _title.Text = Names.Shop(shopID);
        _activeObject.ShowInsteadOf(_deactiveObject, isCurrent);
    }

    public void RefreshBadge() => _badgeShortcut.SetBadge(SaleTexts.BadgeOfTabs(_tabIDs));
}
