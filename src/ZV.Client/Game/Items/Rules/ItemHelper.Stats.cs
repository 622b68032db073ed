/*
 * Works out the stat lines of items from the design tables: base options with their enchant, break
 * and plus levels, rolled options, jewels and talismans. For base lines, GetBaseStatInfoList adds
 * the enchant sum, whose column GainOf picks by kind of item, and then a plus value that
 * PlusValueOf finds for each stat. The other methods mostly find a single design row by searching
 * its table. A missing row yields 0, null, or an empty line or list, so callers see no error.
 */
using Shared;

namespace ZV;

public static partial class ItemHelper
{
    private const int BaseLines = 4;

    /// <summary>Always four lines. Enchanting raises the first, limit breaks the others, plus levels both.</summary>
    public static List<ItemStatInfo> GetBaseStatInfoList(int itemID, int enchantLevel, int breakCount, int extraLevel)
    {
        List<ItemStatInfo> lines = [];
        if (Design.GetData_Item(itemID) is { } row)
        {
            // Only this line takes the enchant sum. The three below grow by break count: a value
            // of 10 with 2 per break gives 16 after 3 breaks, before any plus value.
            Add(row.BasicOption, row.BasicOptionValue + _GetSumEnchantOptionValue(enchantLevel, itemID));
            Add(row.SubOption1, row.SubOptionValue1 + breakCount * row.SubOptionValueAdd1);
            Add(row.SubOption2, row.SubOptionValue2 + breakCount * row.SubOptionValueAdd2);
            Add(row.SubOption3, row.SubOptionValue3 + breakCount * row.SubOptionValueAdd3);

            void Add(int stat, int value)
            {
                // An unused option column adds no line, so later ones move up. If SubOption1 is 0,
                // the line of SubOption2 comes second, and a line's position does not tell its
                // column.
                if (stat > 0)
                    lines.Add(new(stat, value + _GetSumEnchantPlusValue(row, extraLevel, stat)));
            }
        }
        // Padding goes at the end. An unknown item therefore gives four empty lines rather than an
        // empty list.
        while (lines.Count < BaseLines)
            lines.Add(ItemStatInfo.Empty());
        return lines;
    }

    /// <summary>
    /// Uses the one number both as enchant level and as break count, with no plus level.
    /// </summary>
    public static List<ItemStatInfo> GetBaseStatInfoList(int itemID, int enchantLevel) =>
        GetBaseStatInfoList(itemID, enchantLevel, breakCount: enchantLevel, extraLevel: 0);

    public static int _GetSumEnchantOptionValue(int enchantLevel, int itemID)
    {
        if (Design.GetData_Item(itemID) is not { } row)
            return 0;

        var sum = 0;
        // The row at a level holds the gain of the step that leaves it, so enchant level 3 sums
        // rows 0, 1 and 2. A missing row counts as 0.
        for (var level = 0; level < enchantLevel; level++)
            sum += Design.GetData_ItemEnchantInfo(level) is { } step ? GainOf(step, row) : 0;
        return sum;
    }

    /// <summary>
    /// Despite the name nothing is summed: the value comes from the one row for this plus level, so
    /// that row must hold the whole gain. A stat equal to the item's basic option takes the basic
    /// column.
    /// </summary>
    public static int _GetSumEnchantPlusValue(Data_Item row, int extraLevel, int stat) =>
        PlusValueOf(row, extraLevel, stat) is not { } plus ? 0
        : stat == row.BasicOption ? plus.Basic_AddStatValue
        : plus.Sub_AddStatValue;

    /// <summary>
    /// Differs from _GetSumEnchantPlusValue only for stats other than the basic option, which take
    /// the Rnd column here.
    /// </summary>
    public static int _GetSumEnchantPlus_RndStatValue(Data_Item row, int extraLevel, int stat) =>
        PlusValueOf(row, extraLevel, stat) is not { } plus ? 0
        : stat == row.BasicOption ? plus.Basic_AddStatValue
        : plus.Rnd_AddStatValue;

    /// <summary>
    /// What a stat gains between two plus levels. If the rows give 5 and then 12 the result is 7; a
    /// drop gives 0, not a negative number.
    /// </summary>
    public static int GetSumPlusAddStat(Data_Item row, int stat, int fromLevel, int toLevel) =>
        Math.Max(
            0,
            _GetSumEnchantPlus_RndStatValue(row, toLevel, stat) - _GetSumEnchantPlus_RndStatValue(row, fromLevel, stat)
        );

    /// <summary>
    /// A roll's ratio is its place in the option's range. The single-precision rounding is the server's.
    /// </summary>
    public static List<ItemStatInfo> GetRandomStatInfoList(List<ItemOptionData> rolls)
    {
        List<ItemStatInfo> lines = [];
        foreach (var roll in rolls)
        {
            // Rolls without a design row or with stat 0 are left out, so the result can be shorter
            // than the input and indices need not match. If DIVIDE_VALUE times Ratio comes to 0.5
            // in a range of 10 to 21, the floor of 5.5 is 5 and the value is 15.
            if (Design.GetData_ItemOption(roll.ZParamID) is { AdaptStat: not 0 } option)
                lines.Add(
                    new(
                        option.AdaptStat,
                        option.ValueMin
                            + (int)
                                MathF.Floor(Constants.DIVIDE_VALUE * roll.Ratio * (option.ValueMax - option.ValueMin))
                    )
                );
        }
        return lines;
    }

    public static List<ItemStatInfo> GetJewelStatInfoList(int jewelID, int level)
    {
        if (GetSpecificJewellData(jewelID, level) is not { } row)
            return [];

        // Zip pairs options and values by position and stops at the shorter list. Pairs without a
        // positive stat are then dropped.
        return
        [
            .. row
                .Options.Zip(row.Option_Values, (stat, value) => new ItemStatInfo(stat, value))
                .Where(line => line._type > 0),
        ];
    }

    public static Data_JewelleryStat? GetSpecificJewellData(int jewelID, int level) =>
        Design
            .GetAllData_JewelleryStat()
            .Values.FirstOrDefault(row => row.JewelleryID == jewelID && row.JewelleryLevel == level);

    /// <summary>
    /// Level 0 reads the base table. Levels 1 to 10 read the enchant table instead, where the value
    /// replaces the base and is not added to it: level 3 reads index 2. Any other level is logged
    /// and counts as 0.
    /// </summary>
    public static int GetTalismanStatValue(int optionIndex, int enchantLevel)
    {
        if (enchantLevel == 0)
            return Design.GetData_TalismanStatBase(optionIndex)?.StatBaseValue ?? 0;
        if (enchantLevel is < 0 or > 10)
        {
            Logger.error("탈리스만 강화에 설정 이상의 강화 값이 들어왔음");
            return 0;
        }
        return Design.GetData_TalismanStatEnchant(optionIndex)?.EnchantValues[enchantLevel - 1] ?? 0;
    }

    /// <summary>
    /// Gives one line per option in the same order, with an empty line where the base row is
    /// missing, so indices match the talisman's options.
    /// </summary>
    public static List<ItemStatInfo> GetTalismanStatInfoList(TalismanData talisman) =>
        talisman.TalismanOptionDataList.ConvertAll(option =>
            Design.GetData_TalismanStatBase(option.OptionIndex) is { } row
                ? new ItemStatInfo(row.StatBase, GetTalismanStatValue(option.OptionIndex, talisman.EnchantLevel))
                : ItemStatInfo.Empty()
        );

    public static List<OptionSkillData> GetItemOptionSkillDataList(List<ItemData> items) =>
        [.. items.SelectMany(item => item.OptionSkillDataList)];

    /// <summary>
    /// Adds up the levels of this skill over the player's own equipped items; 0 when none carries
    /// it.
    /// </summary>
    public static int GetBonusSkillLevelByClient(int skillID) =>
        GetItemOptionSkillDataList(MyHeroData.EquippedItemList)
            .Where(skill => skill.ZParamID == skillID)
            .Sum(skill => skill.Level);

    public static Data_GrowthAttributeInfo? GrowthInfoOf(GrowthAttributeData attribute) =>
        Design
            .GetAllData_GrowthAttributeInfo()
            .Values.FirstOrDefault(row => row.GrowthAttributeID == attribute.AttrZParamID);

    internal static Data_GrowthAttributeInfo? GrowthInfoAt(int group, int level) =>
        Design
            .GetAllData_GrowthAttributeInfo()
            .Values.FirstOrDefault(row => row.GrowthGroup == group && row.Lv == level);

    /// <summary>The skill that an immortal dragon blood gives to a weapon.</summary>
    internal static Data_ImmortalDragonBloodWeaOption? ImmortalSkillOf(int bloodID) =>
        Design.GetAllData_ImmortalDragonBloodWeaOption().Values.FirstOrDefault(row => row.ReferenceID == bloodID);

    /// <summary>
    /// The reverse lookup, from a skill on an item to its row. The level must match too, because
    /// the skill alone need not single out a row.
    /// </summary>
    internal static Data_ImmortalDragonBloodWeaOption? ImmortalSkillOf(OptionSkillData option) =>
        Design
            .GetAllData_ImmortalDragonBloodWeaOption()
            .Values.FirstOrDefault(row => row.Skill == option.ZParamID && row.Lv == option.Level);

    /// <summary>
    /// Only the first unique option identifies the row. An armour without unique options gives
    /// null.
    /// </summary>
    internal static Data_ImmortalDragonBloodArmOption? ImmortalArmorOptionOf(ItemData armor) =>
        armor.UniqueOptionDataList is [var first, ..]
            ? Design
                .GetAllData_ImmortalDragonBloodArmOption()
                .Values.FirstOrDefault(row => row.MainOption1 == first.ZParamID)
            : null;

    /// <summary>
    /// The weapon arm comes first and looks at the middle category, so a weapon takes its column
    /// whatever its sub-category. Kinds not listed gain nothing.
    /// </summary>
    private static int GainOf(Data_ItemEnchantInfo step, Data_Item row) =>
        row.Sub switch
        {
            _ when row.Middle == IC_Middle_Weapon => step.OptionAdd_Weapon,
            IC_Sub_Head => step.OptionAdd_Head,
            IC_Sub_Chest => step.OptionAdd_Chest,
            IC_Sub_Gloves => step.OptionAdd_Gloves,
            IC_Sub_Boots => step.OptionAdd_Boots,
            IC_Sub_EarRing => step.OptionAdd_Earing,
            IC_Sub_Ring => step.OptionAdd_Ring,
            IC_Sub_Necklace => step.OptionAdd_Necklace,
            IC_Sub_Bracelet => step.OptionAdd_Bracelet,
            IC_Sub_Brooch => step.OptionAdd_Brooch,
            _ => 0,
        };

    /// <summary>
    /// Plus level 0 has no bonus and skips the search. Otherwise grade, middle category, level and
    /// stat must all match, and the first such row is taken.
    /// </summary>
    private static Data_PlusEnchantValue? PlusValueOf(Data_Item item, int extraLevel, int stat) =>
        extraLevel == 0
            ? null
            : Design
                .GetAllData_PlusEnchantValue()
                .Values.FirstOrDefault(row =>
                    row.ItemGrade == item.Grade
                    && row.ItemMiddleCategory == item.MiddleCategory
                    && row.LvGroup == extraLevel
                    && row.AddStat == stat
                );
}
