/*
 * Lays out guild skills with one row for each group and reports a choice by its flat position.
 * SetData only builds the rows, so RefreshItemData must follow for each item to fill it.
 */
namespace ZV.UI;

/// <summary>The guild's skills, a row for each group.</summary>
public sealed class WigGuildSkillListView : GuildTreeList
{
    public static Action<int>? SelectSkillCallback { get; set; }

    /// <summary>
    /// Groups 1, 1, 1, 2, 2 give rows of 3 and 2. A row is as long as its group, without a limit.
    /// </summary>
    public void SetData(List<WigGuildLab.GuildSkillInfo> listSkillInfo) =>
        Build(listSkillInfo.CountBy(info => info.groupIdx).Select(group => group.Value));

    /// <summary>
    /// The index counts through all rows and must lie within what SetData built. Skills pass 0 as
    /// the item's id.
    /// </summary>
    public void RefreshItemData(int idx, WigGuildLab.GuildSkillInfo info) =>
        _items[idx]
            .SetData(
                info.guildSkillInfo.SkillIconName,
                info.guildSkillInfo.PreGuildLevel,
                info.isEnable,
                info.isActivated,
                0
            );

    protected override void OnSelected(int idx) => SelectSkillCallback?.Invoke(idx);
}
