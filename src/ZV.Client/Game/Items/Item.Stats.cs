/*
 * Works out an item's stat lines from five sources: base values, random options, unique options,
 * socketed jewels and growth attributes. Every call builds its result anew from the current
 * record, mostly through ItemHelper, and GetAllStatInfoList joins the five in that order. The
 * unique list is padded for the popup, so the joined list can hold empty lines. The rest compares
 * the item with the worn one and names the dragon blood behind an option.
 */
using Shared;
using static ZParam3.ZParamData_Ziv.GrowthAttributeCategory;
using static ZParam3.ZParamData_Ziv.TendencyCategory;

namespace ZV;

public sealed partial class Item
{
    /// <summary>The popup shows this many random and unique lines together.</summary>
    private const int OptionLines = 6;

    public List<ItemStatInfo> GetBaseStatInfoList() =>
        ItemHelper.GetBaseStatInfoList(ZParamID, EnchantLV, BreakLimitCount, ExtraLevel);

    /// <summary>
    /// Null when the index is negative or past the last line.
    /// </summary>
    public ItemStatInfo? GetBaseStatInfo(int zeroBaseIndex) => GetBaseStatInfoList().ElementAtOrDefault(zeroBaseIndex);

    public List<ItemStatInfo> GetBonusStatInfoList() => ItemHelper.GetRandomStatInfoList(OptionList);

    public ItemStatInfo? GetRandomStatInfo(int zeroBaseIndex) =>
        GetBonusStatInfoList().ElementAtOrDefault(zeroBaseIndex);

    public List<ItemStatInfo> GetUniqueStatInfoList()
    {
        var lines = ItemHelper.GetRandomStatInfoList(UniqueOptionList);
        // With 2 random lines and 1 unique line, room is 4, so 3 empty lines are added and the
        // popup gets 6. A list longer than the room is not cut.
        var room = OptionLines - GetBonusStatInfoList().Count;
        while (lines.Count < room)
            lines.Add(ItemStatInfo.Empty());
        return lines;
    }

    /// <summary>
    /// A socket stores only the jewel's index, so the jewel itself is looked up in the bag, and one
    /// not found there adds no line.
    /// </summary>
    public List<ItemStatInfo> GetJewelStatInfoList() =>
        [
            .. FilledSockets
                .Select(link => Holdings.Bag.GetItemByIdx(link.ItemIdx))
                .OfType<Item>()
                .SelectMany(jewel => ItemHelper.GetJewelStatInfoList(jewel.ZParamID, jewel.EnchantLV)),
        ];

    public List<ItemStatInfo> GetGrowthAttributeStatInfoList() =>
        [.. (GrowthAttributeDataList ?? []).Select(StatOf).OfType<ItemStatInfo>()];

    public List<ItemStatInfo> GetAllStatInfoList() =>
        [
            .. GetBaseStatInfoList(),
            .. GetBonusStatInfoList(),
            .. GetUniqueStatInfoList(),
            .. GetJewelStatInfoList(),
            .. GetGrowthAttributeStatInfoList(),
        ];

    /// <summary>How much battle power the item has over what is worn of its kind.</summary>
    public int GainOverWorn() =>
        ItemHelper.GetBattlePowerByItem(this)
        - ItemHelper.GetBattlePowerByItem(
            Holdings.Bag.refEquipItemList.Find(worn =>
                worn.MiddleCategory == MiddleCategory && worn.SubCategory == SubCategory
            )
        );

    /// <summary>The name of the immortal dragon blood that gave the item its option.</summary>
    public string GetImmortalDBName(int skillDataIndex)
    {
        // Weapons and accessories need this skill, while armour is matched by its record and
        // ignores the index.
        var skill = UniqueOptionSkillList.ElementAtOrDefault(skillDataIndex);
        var bloodID = MiddleCategory switch
        {
            IC_Middle_Weapon when skill is not null => ItemHelper.ImmortalSkillOf(skill)?.ReferenceID,
            IC_Middle_Armor => ItemHelper.ImmortalArmorOptionOf(DBData)?.ReferenceID,
            IC_Middle_Accessory when skill is not null => Design
                .GetAllData_ImmortalDragonBloodAccOption()
                .Values.FirstOrDefault(row => row.ElementalDamageType == skill.elememtal && row.Lv == skill.Level)
                ?.ReferenceID,
            _ => null,
        };
        return Names.Item(bloodID ?? 0);
    }

    private static ItemStatInfo? StatOf(GrowthAttributeData attribute)
    {
        // Only attack and defence attributes give a line, and any missing row on the way to the
        // option drops the attribute.
        if (
            ItemHelper.GrowthInfoOf(attribute) is not { Category: (int)GAC_ATK_Stat or (int)GAC_Def_Stat } info
            || Design.GetData_GrowthAttributeOption(attribute.AttrZParamID) is not { } growth
            || Design.GetData_ItemOption(growth.Effect_Growth_03) is not { AdaptStat: not 0 } option
        )
            return null;

        // The tendency sets the sign: a ValueMax of 50 gives 50 when positive and -50 otherwise.
        return new(option.AdaptStat, info.AttributeTendency == (int)TC_Positive ? option.ValueMax : -option.ValueMax);
    }
}
