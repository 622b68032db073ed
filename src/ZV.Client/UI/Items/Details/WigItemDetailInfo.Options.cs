/*
 * Builds the popup's lines for set bonuses, stats, option skills and growth attributes, adding
 * them through AddHeading, AddLine and AddText. AddStats sends each stat through _compareStat,
 * which marks it against the piece worn in the same place. AddUniqueOptions uses AddStats too,
 * except for certain immortal armour that gets a text of its own. DisplaySetItemInfo needs only a
 * design row and judges the set by the given list of equipment, or by the player's own when none
 * is given.
 */
using Shared;

namespace ZV.UI;

// The lines of stats, with how they compare to what is worn.
public sealed partial class WigItemDetailInfo
{
    private const int SetTiers = 3;
    /// <summary>
    /// Tier i needs i + 2 pieces, so the three tiers stand for 2, 3 and 4 pieces.
    /// </summary>
    private const int PiecesForFirstTier = 2;

    public enum STAT_OPTION_TYPE
    {
        STAT_BASE,
        STAT_BONUS,
        STAT_UNIQUE,
    }

    public void DisplaySetItemInfo(Data_Item itemZParamData, List<Item>? equipped = null)
    {
        var group = itemZParamData.SetOptionGroup;
        // Takes the first three rows of the group in the order the table yields them, without
        // sorting. A tier's place in this list therefore decides how many pieces it is said to
        // need.
        var tiers = Design
            .GetAllData_ItemSetOptionInfo()
            .Values.Where(tier => tier.SetOptionGroup == group)
            .Take(SetTiers)
            .ToList();
        if (group < 1 || tiers.Count == 0)
            return;

        var progress = ItemHelper
            .CheckSetItemInfo(equipped ?? Holdings.Bag.refEquipItemList)
            .Find(set => set.CompleteOptionGroup == group);
        // The stars choose the size of the bonuses. They are the set's average grade cut to a
        // whole number, so 3.7 counts as 3; with no progress, or an average below 1, the item's
        // own grade is used.
        var stars = progress?.AverageGrade >= 1 ? (int)progress.AverageGrade : itemZParamData.Grade;
        var firstReal = tiers.FindIndex(tier => IsStat((_ID_StatInfo)tier.BonusStatType));
        // With 3 pieces complete and firstReal 0, tiers 0 and 1 are active and tier 2, needing 4,
        // is not. Tiers before the first real stat stay inactive at any count, and so does
        // everything when progress is null, because the comparison is then false.
        string ColorOf(int tier) =>
            tier >= firstReal && tier + PiecesForFirstTier <= progress?.CompleteCount
                ? Config.SetItemStatActiveColor
                : Config.SetItemStatInactiveColor;

        AddHeading(T_WINDOW_BAG_EQUIPMENT_SET.Text());
        // The title takes the colour of the first tier with a real stat. The Max is needed because
        // FindIndex gives -1 when there is none.
        AddLine(
            StringTable.GetString(tiers[0].Name),
            new string('★', (int)(progress?.AverageGrade ?? 0)),
            ColorOf(Math.Max(0, firstReal))
        );
        foreach (var (i, tier) in tiers.Index())
        {
            // A tier without a real stat still gets its line, with the unknown text as its name
            // and no value.
            var (name, value) = IsStat((_ID_StatInfo)tier.BonusStatType)
                ? new ItemStatInfo(tier.BonusStatType, CompleteSetItemInfo.BonusAt(tier, stars)).Texts()
                : (Formats.Unknown, "");
            AddLine($"({i + PiecesForFirstTier}) {name}", value, ColorOf(i));
        }

        // The extra skill hangs on the last tier, so it is shown only when all three tiers exist
        // and shares the third one's colour.
        if (tiers.Count == SetTiers && Design.GetData_EquipPlusOption(tiers[^1].BonusSkill_Star_6_Plus) is { } plus)
            AddText(TextInfo.EquipPlusOption.EquipPlusSetSkillDesc.Of(plus.ID).Tinted(ColorOf(SetTiers - 1)));
    }

    private static bool IsStat(_ID_StatInfo stat) => stat > 0 && stat != STAT_None;

    /// <summary>
    /// The mark speaks for the item shown: Worse means the worn piece has the higher value.
    /// Equipped mode gets no marks, an empty place counts as Better, and a stat the worn piece
    /// lacks counts as 0.
    /// </summary>
    private DetailLine.Mark _compareStat(Item item, ItemStatInfo stat, bool isBase)
    {
        if (m_eMode == GearMode.DM_EQUIPED_ITEM)
            return DetailLine.Mark.None;
        if (WornInPlaceOf(item) is not { } worn)
            return DetailLine.Mark.Better;

        bool Same(ItemStatInfo other) => other._type == stat._type;
        // Base stats are compared with base stats alone. Any other stat meets the worn bonus plus
        // all matching unique stats: a bonus of 10 with uniques of 5 and 5 makes 20, so a shown 15
        // is Worse.
        var wornValue = isBase
            ? worn.GetBaseStatInfoList().Find(Same)?._value ?? 0
            : (worn.GetBonusStatInfoList().Find(Same)?._value ?? 0)
                + worn.GetUniqueStatInfoList().Where(Same).Sum(other => other._value);
        return wornValue > stat._value ? DetailLine.Mark.Worse
            : wornValue == stat._value ? DetailLine.Mark.Equal
            : DetailLine.Mark.Better;
    }

    private void AddStats(Item item, List<ItemStatInfo> stats, STAT_OPTION_TYPE kind)
    {
        var color = kind switch
        {
            STAT_OPTION_TYPE.STAT_UNIQUE => Formats.Special,
            STAT_OPTION_TYPE.STAT_BONUS => Formats.Gain,
            _ => Formats.White,
        };
        foreach (var stat in stats.Where(stat => IsStat(stat._type)))
        {
            var (name, value) = stat.Texts();
            AddLine(name, value, color, _compareStat(item, stat, kind == STAT_OPTION_TYPE.STAT_BASE));
        }
    }

    private void AddUniqueOptions(Item item)
    {
        var stats = item.GetUniqueStatInfoList();
        // Immortal armour with three or more unique stats is described by its name and one text
        // instead of single lines, so those stats get no comparison marks.
        if (item.MiddleCategory != IC_Middle_Armor || !item.IsImmortal || stats.Count < 3)
        {
            AddStats(item, stats, STAT_OPTION_TYPE.STAT_UNIQUE);
            return;
        }

        AddText(item.GetImmortalDBName(0));
        AddText(BloodTexts.OfArmor(item));
    }

    private void AddOptionSkill(Item item, OptionSkillData option, int index)
    {
        var id = option.ZParamID;
        // The ID may name a passive, a skill or a skill lesson, and these three lookups steer the
        // rest. With none found nothing is added. A skill with neither passive nor lesson gets its
        // description, an immortal accessory without a passive gets its own text, and the
        // remainder are shown as a raised skill level.
        var (passive, skill) = (Design.GetData_Passive(id), Design.GetData_Skill(id));
        var lesson = ZParam.GetSkillLearnData(id);
        if (passive is null && skill is null && lesson is null)
            return;

        var name = BloodTexts.ReplacedName(id) ?? (passive is null ? Names.Skill(id) : Names.Passive(id));
        if (passive is null && lesson is null)
        {
            // The immortal name is appended only when the item's own row has no skill ID above 0.
            var named = item.IsImmortal && item.Data.SkillID < 1;
            AddText($"{name.Tinted(Formats.Special)}{(named ? $" - {item.GetImmortalDBName(0)}" : "")}");
            AddText(Logic.Items.GetSkillItemDesc(option, item.Data.Grade));
        }
        else if (passive is null && item.MiddleCategory == IC_Middle_Accessory && item.IsImmortal)
        {
            AddText(item.GetImmortalDBName(index));
            AddText(BloodTexts.OfAccessory(item, option));
        }
        else
        {
            AddText(BloodTexts.RaisedSkill(name, option.Level));
            // Adds the required level only for a skill of the current hero whose level is still
            // too low. Without a lesson the comparison with null is false, so lesson is not null
            // inside.
            if (
                passive is null
                && skill?.OwnerHero == (int)Me.CurrentHeroID
                && Me.CurrentHeroTotalLevel < lesson?.LearnLevel
            )
                AddText(Formats.Unmet($"({T_TEXT_LEVEL_TEXT_DEFAULT.Text(lesson.LearnLevel)})") + " ");
        }
    }

    private void AddGrowthAttributes(Item item)
    {
        AddHeading(T_WINDOW_BAG_EQUIPMENT_ITEM_ATTRIBUTE_02.Text());
        foreach (var attribute in item.GrowthAttributeDataList)
        {
            // An attribute without a growth row is skipped. Each remaining one adds three texts,
            // the last of them empty when there is no description.
            if (ItemHelper.GrowthInfoOf(attribute) is not { } row)
                continue;

            AddText(GrowthTexts.Group(row));
            AddText(GrowthChangeInfo.ProgressOf(row, attribute));
            AddText(GrowthTexts.Description(row, GrowthTexts.ColorOf(row)) ?? "");
        }
    }
}
