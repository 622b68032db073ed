namespace ZV.UI;

/// <summary>The enchanted item, with its level and first stat before and after.</summary>
public sealed class WigEnchantResultInfo : Widget
{
    private ItemSlot _slot = null!;
    private Label _itemName = null!;
    private Label _lblEnchantResult = null!;
    private StatChangeRow _levelRow = null!;
    private StatChangeRow _statRow = null!;

    public Element GetUIWidget() => _slot.GetFrameSprite();

    public void SetData(int sucessCount, Item resultItem, int beforeLevel, ItemStatInfo before, ItemStatInfo after)
    {
        var success = sucessCount > 0;
        void Show(StatChangeRow row, string name, int from, int to) =>
            row.Show(
                name,
                Formats.Grouped(from),
                success ? Formats.Grouped(to) : "",
                success ? SmithyLook.Rising : SmithyLook.Level
            );

        _slot.ShowNamed(_itemName, resultItem);
        var verdict = WigEnchantResult.Verdict(success);
        _lblEnchantResult.Text =
            sucessCount > 1 ? "+" + $"{sucessCount} {verdict}".Tinted(Formats.Gain) : verdict.Tinted(Formats.Gain);
        Show(_levelRow, T_WINDOW_ITEM_CONTENTS_ENCHANT_LEVEL.Text(), beforeLevel, resultItem.EnchantLV);
        Show(_statRow, before.Texts().Name, before._value, after._value);
    }
}
