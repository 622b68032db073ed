using Shared;

namespace ZV.UI;

/// <summary>The body of the equipment popup: a header, and under it a list of sections made for the item.</summary>
public sealed partial class WigItemDetailInfo() : Widget(UpdateType.Update)
{
    private const long PreviewItemIdx = 999999;

    private Label labelItemName = null!;
    private Label labelGrade = null!;
    private Label m_labelEquipItemType = null!;
    private Picture m_textureItemType = null!;
    private Label _labelBelongingState = null!;
    private Label _labelPeriod = null!;
    private SceneObject _objExchange = null!;
    private Label _labelEnchantMaxLevel = null!;
    private Label _labelBreakLimit = null!;
    private Label labelBaseStatValue = null!;
    private Label m_LabelCompareAttack = null!;
    private Label labelGuide = null!;
    private Label m_labelItemExplain = null!;
    private Table _tableInfo = null!;
    private SceneObject _lineTemplate = null!;
    private SceneObject _textTemplate = null!;
    private SceneObject _headingTemplate = null!;
    private GearMode m_eMode = GearMode.DM_HAVE_ITEM;
    private Item? _currentItem;

    public void SetDisplayMode(GearMode mode) => m_eMode = mode;

    /// <returns>False for an item that has no row.</returns>
    public bool SetItemDetailInfo(Item destItem, List<Item>? itemListForSetInfo)
    {
        if (RowOf(destItem.ZParamID) is not { } row)
            return false;

        _currentItem = destItem;
        ShowHeader(
            row,
            destItem.SubGrade,
            destItem.BreakLimitCount,
            destItem.IsBelongingDone(),
            destItem.GetPeridoInfo()
        );
        ShowBattlePower(destItem);
        AddHeading(T_WINDOW_BAG_EQUIPMENT_ITEM_ATTRIBUTE.Text());
        AddStats(destItem, destItem.GetBaseStatInfoList(), STAT_OPTION_TYPE.STAT_BASE);
        var bonuses = destItem.GetBonusStatInfoList();
        if (bonuses.Exists(stat => IsStat(stat._type)))
            AddHeading(T_ITEM_DETAIL_BONUSES.Text());
        AddStats(destItem, bonuses, STAT_OPTION_TYPE.STAT_BONUS);
        AddUniqueOptions(destItem);
        foreach (var (i, skill) in destItem.UniqueOptionSkillList.Index())
            AddOptionSkill(destItem, skill, i);
        m_eMode = GearMode.DM_HAVE_ITEM;
        AddSockets(destItem);
        if (destItem.MiddleCategory != IC_Middle_Weapon)
            DisplaySetItemInfo(row, itemListForSetInfo);
        if (row.AddGrowthOption == 1)
            AddGrowthAttributes(destItem);
        Arrange();
        return true;
    }

    /// <returns>The item's row, when there is one.</returns>
    public Data_Item? SetItemPreviewInfo(int itemZparamID)
    {
        if (RowOf(itemZparamID) is not { } row)
            return null;

        var sample = new Item(
            new ItemData
            {
                ItemIdx = PreviewItemIdx,
                ItemStack = 1,
                ZParamID = row.ID,
            }
        );
        ShowHeader(row, row.EquipmentSubGrade, 0, false, new() { ForTooltip = true });
        ShowBattlePower(sample);
        AddHeading(T_WINDOW_BAG_EQUIPMENT_ITEM_ATTRIBUTE.Text());
        AddStats(
            sample,
            [
                new(row.BasicOption, row.BasicOptionValue),
                .. row.SubOptions.Zip(row.SubOptionValues, (stat, value) => new ItemStatInfo(stat, value)),
            ],
            STAT_OPTION_TYPE.STAT_BASE
        );
        if (row.RandOptionCount > 0)
            AddText(T_COMMON_EQUIPMENT_RND_OPTION_COUNT.Text(row.RandOptionCount));
        if (row.EquipmentSubGrade == (int)ESG_Unique && row.Middle == IC_Middle_Weapon)
            AddText(T_COMMON_UNIQUE_RND_OPTION.Text());
        if (row.EquipmentSubGrade == (int)ESG_Unique && row.Middle is IC_Middle_Weapon or IC_Middle_Accessory)
            AddText(T_COMMON_UNIQUE_RND_SKILL_OPTION.Text());
        DisplaySetItemInfo(row);
        if (row.Grade > ItemHelper.ImmortalGrade)
        {
            AddHeading(T_WINDOW_BAG_EQUIPMENT_ITEM_ATTRIBUTE_02.Text());
            AddText(T_WINDOW_BAG_EQUIPMENT_ITEM_ATTRIBUTE_02_DESC.Text());
        }

        Arrange();
        return row;
    }

    public void ShowSections(bool equipment, bool description)
    {
        _tableInfo.SetShown(equipment);
        m_labelItemExplain.SetShown(description);
        labelGuide.SetShown(equipment);
    }

    public override void update(float elapsed_time)
    {
        if (_currentItem is { } item && item.IsPeriod())
            _labelPeriod.Text = ItemHelper.GetPeriodItemRemainTime(item.Data, item.GetPeridoInfo());
    }

    private static Data_Item? RowOf(int itemID)
    {
        var row = Design.GetData_Item(itemID);
        if (row is null)
            Logger.error("없는 아이템이다 : {0}", itemID);
        return row;
    }

    private static Item? WornInPlaceOf(Item item) =>
        Holdings.Bag.refEquipItemList.Find(worn =>
            item.MiddleCategory == IC_Middle_Weapon
                ? worn.MiddleCategory == IC_Middle_Weapon
                : worn.SubCategory == item.SubCategory
        );

    private void ShowHeader(Data_Item row, int subGrade, int breaks, bool bound, ItemPeriodInfo? period)
    {
        _tableInfo.RemoveRows();
        labelItemName.ShowName(row);
        labelGrade.Text = $"{ItemHelper.GetStringGrade(row.ID)} {Logic.Items.GetItemSubGradeName(subGrade)}";
        labelGrade.Color = labelItemName.Color;
        m_labelEquipItemType.Text = ItemHelper.GetStringItemSubCategory(row.Sub);
        m_labelItemExplain.Text = Names.ItemDescription(row.ID);
        var wearer = Logic.HeroClass.Of((_ID_Hero)row.EquipHero);
        m_textureItemType.Enabled = wearer is not null;
        m_textureItemType.ShowIcon(wearer?.Mark);
        _labelBelongingState.Text = ItemHelper.GetBelongingState(row, bound);
        _labelPeriod.Text = ItemHelper.GetPeriodItemRemainTime(row, period);
        _objExchange.SetActive(bound || row.PeriodOfUse > 0);

        var limits = ItemHelper.EnchantBaseOf(row);
        _labelEnchantMaxLevel.Text = limits?.MaxLV + breaks * limits?.BreakAddLV is > 0 and var top
            ? $"{top}"
            : Formats.None;
        _labelBreakLimit.Text = limits?.BreakCount > 0 ? Formats.OutOf(breaks, limits.BreakCount) : Formats.None;
        labelGuide.Text = (row.IsDecompose, row.IsEnchant) switch
        {
            (0, 0) => T_TEXT_DISABLED_ENCHANT_DECOMPOSE.Text(),
            (0, _) => T_TEXT_DISABLED_DECOMPOSE.Text(),
            (_, 0) => T_TEXT_DISABLED_ENCHANT.Text(),
            _ => "",
        };
    }

    private void ShowBattlePower(Item item)
    {
        var power = ItemHelper.GetBattlePowerByItem(item);
        var gain = power - ItemHelper.GetBattlePowerByItem(WornInPlaceOf(item));
        labelBaseStatValue.Text = Formats.Grouped(power);
        m_LabelCompareAttack.Text = gain == 0 ? "" : $"( {(gain > 0 ? '▲' : '▼')} {Math.Abs(gain)} )";
        m_LabelCompareAttack.Tint = gain >= 0 ? Formats.Better : Formats.Short;
    }

    private void Arrange()
    {
        _tableInfo.Reposition();
        _tableInfo.GetComponentInParent<ScrollView>()?.ResetPosition();
    }

    private SceneObject Add(SceneObject template) => _tableInfo.AddRow(template);

    private void AddHeading(string text) => Add(_headingTemplate).GetComponentInChildren<Label>()!.Text = text;

    private void AddText(string text)
    {
        if (text != "")
            Add(_textTemplate).GetComponent<Label>()!.Text = text;
    }

    private void AddLine(string name, string value, string hexColor, DetailLine.Mark mark = DetailLine.Mark.None) =>
        Add(_lineTemplate).GetComponent<DetailLine>()!.Show(name, value, hexColor, mark);
}
