/*
 * Draws a costume's picture, badge, level and piece count from its card data. SetData fills
 * everything and must be given the whole card, while SetLevel can change the level text alone.
 * HideCount removes the count table where it is not wanted.
 */
namespace ZV.UI;

/// <summary>The card of one costume.</summary>
public sealed class WigCostumeCardItem : Widget
{
    private Picture _imgCardItem = null!;
    private BadgeItem? _badgeItem = null;
    private SceneObject _EquippedIcon = null!;
    private Label _lblEnchantLevel = null!;
    private Label _lblCount = null!;
    private Table _countTable = null!;
    private Picture _texResourceItemIcon = null!;
    private SceneObject _Disable = null!;

    public void SetData(CostumeCardItemData card)
    {
        _Disable.SetActive(!card.isActive);
        _imgCardItem.ShowIcon(card.zparamData.IconName);
        _badgeItem?.SetBadge(card.IsNewBadge, card.IsAlwayBadge);
        _EquippedIcon.SetActive(card.costumeData?.IsEquipped == true);
        // Cleared first, so a costume that is not owned does not keep the level of a card drawn
        // before.
        _lblEnchantLevel.Text = "";
        if (card.costumeData is { } owned)
            SetLevel(owned.EnchantLevel, card.isEnchantMax);
        var held = Formats.Grouped(card.currPieceCount);
        // An active card shows only the pieces held, such as 12; an inactive one shows them
        // against the need, as in 12 / 30.
        _lblCount.Text = card.isActive
            ? held
            : $"{held.Tinted(Formats.Special)} / {Formats.Grouped(card.requirePieceCount)}";
        // The icon is that of the first material in the price at level 0. Without materials the
        // item id is 0.
        _texResourceItemIcon.ShowIcon(
            Design
                .GetData_Item(
                    CompanionPrices.ForCostume(card.zparamData.EnchantGroupID, 0).Materials.FirstOrDefault().ItemID
                )
                ?.IconName
        );
        // The table is laid out again once the text and icon are set.
        _countTable.Reposition();
    }

    public void SetLevel(int level, bool isEnchantMax) =>
        _lblEnchantLevel.Text = T_LOBBY_LEVEL.Text(level) + (isEnchantMax ? "\nMAX" : "");

    public void HideCount() => _countTable.SetShown(false);
}
