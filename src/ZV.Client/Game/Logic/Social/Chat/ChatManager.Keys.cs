namespace ZV;

// The keys of chat texts. Other clients read them, so none may change.
public sealed partial class ChatManager
{
    // Every line
    public const string userChatMessageTypeKey = "T";
    public const string languageTypeKey = "L";
    public const string generalChatMacroKey = "C";
    public const string normalMessageKey = "M";

    // Links
    public const string itemLinkZParmKey = "ID";
    public const string itemLinkEnchantLVKey = "Enchant";
    public const string itemLinkBreakLimitCountKey = "BreakLimit";
    public const string itemLinkOptionCountKey = "OptionCount";
    public const string itemLinkOptionLinkIDKey = "OptionLinkID";
    public const string itemLinkOptionRatioKey = "OptionRatio";
    public const string itemLinkUniqueOptionCountKey = "UniqueOptionCount";
    public const string itemLinkUniqueOptionIDKey = "UniqueOptionLinkID";
    public const string itemLinkUniqueOptionRatioKey = "UniqueOptionRatio";
    public const string itemLinkUniqueSkillCountKey = "UniqueSkillCount";
    public const string itemLinkUniqueSkillIDKey = "UniqueSkillID";
    public const string itemLinkUniqueSkillProbKey = "UniqueSkillProb";
    public const string itemLinkUniqueSkillLevelKey = "UniqueSkillLv";
    public const string itemLinkUniqueSkillValueCountKey = "UniqueSkillValueCount";
    public const string itemLinkUniqueSkillValueKey = "UniqueSkillValue";
    public const string itemLinkUniqueSkillElementalKey = "UniqueSkillElemental";
    public const string itemLinkUniqueSkillCoolTimeKey = "UniqueSkillCoolTime";
    public const string itemLinkExtraSocketCountKey = "ExtraSocketCount";
    public const string itemLinkJewelCountKey = "JewelCount";
    public const string itemLinkJewelSocketKey = "JewelSocket";
    public const string itemLinkJewelZParamIDKey = "JewelZParmID";
    public const string itemLinkJewelSocketTypeKey = "JewelSocketType";
    public const string itemLinkJewelEnchantLevelKey = "JewelEnchantLevel";
    public const string itemLinkSubgradeKey = "SubGrade";
    public const string itemLinkAcquireTypeKey = "AcquireType";
    public const string itemLinkExtraLevelKey = "ExtraLevel";
    public const string itemLinkGrowthAttributeCountKey = "GrowthAttributeCount";
    public const string itemLinkGrowthAttributeIDKey = "GrowthAttributeID";
    public const string itemLinkGrowthAttributeLevelKey = "GrowthAttributeLevel";
    public const string itemLinkGrowthAttributeExpKey = "GrowthAttributeExp";
    public const string positionLinkMapIDKey = "MapID";
    public const string positionLinkXKey = "x";
    public const string positionLinkYKey = "y";
    public const string positionLinkZKey = "z";

    // Boasts and notices
    public const string messageIDKey = "message_id:";
    public const string noticeKey = "notice_msg:";
    public const string heroIDXKey = "hero_idx:";
    public const string heroNameKey = "hero_name:";
    public const string spellPatternZParmIDKey = "spell_pattern_zparam_id:";
    public const string passiveCardZParmIDKey = "passive_card_zparam_id:";
    public const string passiveCardPercentage = "grade_percentage:";
    public const string passiveStatValue1 = "stat_value_1:";
    public const string passiveStatValue2 = "stat_value_2:";
    public const string guildDonationZParamIDKey = "guild_donation_zparam_id:";
    public const string itemZParmIDKey = "item_zparam_id:";
    public const string itemIdxKey = "item_idx:";
    public const string itemEnchatnLevelKey = "ilv:";
    public const string itemBreakCountKey = "ibc:";
    public const string itemAmountKey = "item_amount:";
    public const string itemSubGrade = "isgk:";
    public const string itemAcquireType = "iatk:";
    public const string itemExtraLevel = "ielk";
    public const string itemExtraSocketCount = "iesck:";
    public const string itemUniqueSkillZParmIDKey = "item_skill_zparam_id:";
    public const string itemUniqueSkillProb = "item_skill_prob:";
    public const string itemUniqueSkillLevel = "item_skill_lv:";
    public const string itemUniqueSkillElemental = "item_skill_elemental:";
    public const string fromContentsKey = "from_contents:";
    public const string growthAttributeZParamCountKey = "growth_attribute_count:";
    public const string growthAttributeZParamIDKey = "growth_attribute_zparam_id:";
    public const string growthAttributeZParamLevelKey = "growth_attribute_level:";
    public const string growthAttributeZParamExpKey = "growth_attribute_exp:";

    // Boast keys that are followed by a slot number, from 1, and a colon
    public const string itemOptionZParamIDKey = "iopid";
    public const string itemOptionRatioKey = "ior";
    public const string itemUniqueOptionZParamIDKey = "uopid";
    public const string itemUniqueOptionRatioKey = "uor";
    public const string itemUniqueSkillValue = "item_skill_value";
    public const string itemJewelSocketKey = "item_jewel_socket";
    public const string itemJewelZParamIDKey = "item_jewel_zparm_id";
    public const string itemJewelSocketTypeKey = "item_jewel_socket_type";
    public const string itemJewelEnchantLevelKey = "item_jewel_enchant_level";

    internal const int BoastOptionSlots = 7;
    internal const int BoastUniqueOptionSlots = 6;
    internal const int BoastSkillValueSlots = 4;
    internal const int BoastJewelSlots = 4;

    /// <summary>The fields that every item boast has after the hero's name, in order.</summary>
    public static readonly string[] ItemBoastKeys =
    [
        itemZParmIDKey,
        itemEnchatnLevelKey,
        itemBreakCountKey,
        .. SlotKeys(BoastOptionSlots, itemOptionZParamIDKey, itemOptionRatioKey),
        itemSubGrade,
        itemAcquireType,
        itemExtraLevel,
        itemExtraSocketCount,
        .. SlotKeys(BoastUniqueOptionSlots, itemUniqueOptionZParamIDKey, itemUniqueOptionRatioKey),
        itemUniqueSkillZParmIDKey,
        itemUniqueSkillProb,
        itemUniqueSkillLevel,
        itemUniqueSkillElemental,
        .. SlotKeys(BoastSkillValueSlots, itemUniqueSkillValue),
        .. SlotKeys(
            BoastJewelSlots,
            itemJewelSocketKey,
            itemJewelZParamIDKey,
            itemJewelSocketTypeKey,
            itemJewelEnchantLevelKey
        ),
        fromContentsKey,
    ];

    private static IEnumerable<string> SlotKeys(int slots, params string[] keys) =>
        Enumerable.Range(1, slots).SelectMany(slot => keys.Select(key => $"{key}{slot}:"));
}
