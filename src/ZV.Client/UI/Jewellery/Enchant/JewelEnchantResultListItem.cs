namespace ZV.UI;

/// <summary>The line of one attempt in a jewel enchant's result.</summary>
public sealed class JewelEnchantResultListItem : WigEnchantResultListItem;
