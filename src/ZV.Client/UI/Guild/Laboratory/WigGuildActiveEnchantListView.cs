/*
 * Lays out the enchant levels in rows of at most five and reports a choice by its position in the
 * flat list. SetData builds the rows and fills them; RefreshItemData alone redraws the existing
 * items.
 */
namespace ZV.UI;

/// <summary>Every level of every enchant, each type starting a row of its own.</summary>
public sealed class WigGuildActiveEnchantListView : GuildTreeList
{
    private const int RowLength = 5;

    public static Action<int>? SelectEnchantCallback { get; set; }

    public void SetData(List<WigGuildActiveEnchant.GuildActiveEnchantItemInfo> infos)
    {
        // A type with seven levels gives rows of 5 and 2, and the next type starts a new row.
        // Items of one type must be adjacent in the input, or the row breaks would not match the
        // positions filled below.
        Build(infos.GroupBy(info => info.type).SelectMany(levels => levels.Chunk(RowLength)).Select(row => row.Length));
        RefreshItemData(infos);
    }

    public void RefreshItemData(List<WigGuildActiveEnchant.GuildActiveEnchantItemInfo> infos)
    {
        // Items and infos are paired by position, so both must keep the order used when the rows
        // were built.
        foreach (var (item, info) in _items.Zip(infos))
            item.SetData(
                info.data_guildActiveEnchant.IconName,
                info.Level,
                true,
                info.isActivated,
                info.data_guildActiveEnchant.Id
            );
    }

    protected override void OnSelected(int idx) => SelectEnchantCallback?.Invoke(idx);
}
