/*
 * Fills the popup's slot and labels for an item, a bare design row, a currency or a title.
 * SetPotionDetailInfo describes a real item and keeps it in _currentItem, on which the buttons,
 * the index checks and the running period text depend; the other entry points leave that field as
 * it is. Items and design rows both pass through ShowRow for the common texts and then ShowJewel
 * for what jewels add. The buttons are chosen separately by SetMode, which DescribeJewel calls
 * itself.
 */
namespace ZV.UI;

/// <summary>The popup of everything but equipment: consumables, materials, jewels, currencies and titles.</summary>
public sealed partial class PotionDetailInfo : DetailPopup
{
    public const string Layout = "UIPrefab_PotionDetailInfo";

    private Label _labelItemName = null!;
    private Label _labelSubCategory = null!;
    private Label _labelGrade = null!;
    private Label _labelDesc1 = null!;
    private Label _labelCooltime = null!;
    private Label _labelBelongingState = null!;
    private Label _labelPeriodTime = null!;
    private SceneObject _bjSocketStats = null!;
    private List<Label> _labelStat = [];
    private List<Label> _labelStatValue = [];
    private SceneObject _labelBroken = null!;
    private Label _label_UniqueMaterialTitle = null!;
    private Label _label_UniqueMaterialDesc = null!;
    /// <summary>
    /// SetMode repositions this table, so the labels should be filled before that call.
    /// </summary>
    private Table _texts = null!;

    public long GetItemIDX() => _currentItem?.Idx ?? Constants.INVALID_ITEM_IDX;

    /// <summary>
    /// Zero and negative indexes are turned down before the comparison, so they match no popup.
    /// </summary>
    public bool IsLockTargetItem(long idx) => idx > 0 && idx == GetItemIDX();

    public bool IsLocked() => _itemInfoSlot.IsLocked();

    public void SetCallbackClose(Action? callback) => SetCloseCallback(callback);

    public void HideLockButtonObject(bool enable) => _btnLock.SetShown(enable);

    public void SetPotionDetailInfo(Item destItem)
    {
        // An unknown item is logged and dropped before _currentItem changes, so the popup goes on
        // describing what it showed before.
        if (Design.GetData_Item(destItem.ZParamID) is not { } row)
        {
            Logger.error("없는 아이템이다 : {0}", destItem.ZParamID);
            return;
        }

        // Must be set before HeldItem is read below, because that property finds the bag's item
        // through this field.
        _currentItem = destItem;
        OfferCollection(row.ID, true);
        var isStone = row.Main == IC_Main_UseItem && row.Middle == IC_Middle_PowerStone;
        // A power stone held in the bag shows the count of its kind instead of this one stack;
        // other items show their own stack.
        ShowRow(
            row,
            isStone && HeldItem is not null ? Holdings.CountOf(row.ID) : destItem.ItemStack,
            destItem.IsBelongingDone(),
            destItem.GetPeridoInfo()
        );
        _itemInfoSlot.SetNowEquip(destItem.IsEquipped());
        if (isStone)
            Gray(Button.Use);
        // Both branches write the same label: relics show the hours they need to open, the rest
        // their cool-down.
        if (IsRelic(row))
            SetRelicNeedTime(ItemHelper.GetRelicNeedTimeHour(row.ID));
        else
            SetPotionCooltime(destItem.getCooltime());
        if (destItem.IsPeriod() && destItem.IsPeriodEnd())
            OnPeriodTimeEnd();
        ShowJewel(row, destItem.EnchantLV, Logic.Jewellery.IsBroken(destItem), destItem.IsLock);
        // Runs after the cool-down has been written, because a material with a skill resets that
        // label with SetPotionCooltime(0).
        ShowMaterialSkill(row);
    }

    /// <summary>
    /// Describes a design row with no item behind it: amount 0, not bound, and a period marked
    /// ForTooltip. Only rows of the UseItem category get a cool-down. _currentItem is not updated,
    /// so GetItemIDX does not follow the row shown.
    /// </summary>
    public void SetPotionSimpleInfo(Data_Item itemData, int jewel_Enchant)
    {
        ShowRow(itemData, 0, false, new() { ForTooltip = true });
        SetPotionCooltime(itemData.Main == IC_Main_UseItem ? Item.getCooltime(itemData) : 0);
        ShowJewel(itemData, jewel_Enchant, broken: false, locked: false);
    }

    /// <summary>Describes a jewel that nobody can lock or use from here.</summary>
    public void DescribeJewel(Item jewel)
    {
        SetPotionSimpleInfo(jewel.Data, jewel.EnchantLV);
        SetMode(DISPLAY_MODE.DM_SIMPLE);
        // Has to come after SetPotionSimpleInfo, since ShowJewel turns the lock button on for the
        // jewel.
        HideLockButtonObject(false);
    }

    /// <summary>
    /// The slot is filled before the check, so a currency without type info still changes the slot
    /// while the name and description stay as they were.
    /// </summary>
    public void SetCostInfo(CurrencyType type)
    {
        _itemInfoSlot.SetInfo(type, 0);
        if (CurrencyContainer.GetCostTypeInfo(type) is null)
            return;

        SetPotionName(Names.Currency(type), 0);
        SetPotionDescription(Names.CurrencyDescription(type));
    }

    public void SetTitleInfo(int titleId)
    {
        // Both the design row and the entry in the player's title container are needed; if either
        // is missing, nothing in the popup changes.
        if (
            Design.GetData_TitleData(titleId) is not { } row
            || Me.TitleContainer.GetTitleByID(titleId) is not { } title
        )
            return;

        _itemInfoSlot.SetIcon(Logic.Title.GetIconName(title.Category));
        SetPotionName(title.Name, 0);
        SetPotionDescription(row.Desc);
        // Only the first bonus of the category is named. Without one, the label holds just its
        // heading.
        var bonus = Logic.Title.BonusesOf(title.Category).FirstOrDefault();
        _labelGrade.Text =
            $"{T_WIDGET_POTION_DETAIL_INFO_TITLE_GRADE.Text()} {(bonus is null ? "" : TextInfo.TitleBonus.CategoryName.Of(bonus.Index))}";
        if (
            Me.AchievementContainer.GetAchievementInfo(Me.AchievementContainer.FindAchievementIdByTitle(titleId)) is
            { } achievement
        )
            _labelSubCategory.Text = $"{T_WIDGET_POTION_DETAIL_INFO_ACHIEVEMENT.Text()}\n{achievement.Title}";
    }

    public void SetPotionAmount(int amount) => _itemInfoSlot.SetCountLabel(amount);

    public void SetPotionName(string name, int grade) => _labelItemName.ShowName(name, grade);

    public void SetPotionDescription(string desc) => _labelDesc1.Text = desc;

    public void SetPotionGrade(int grade) => _labelGrade.ShowGrade(grade);

    /// <summary>
    /// A cool-down of 0 or less passes null to the label instead of a text.
    /// </summary>
    public void SetPotionCooltime(float coolTime) =>
        _labelCooltime.Show(coolTime > 0 ? $"{T_COMMON_COOLTIME.Text()}  {Utility.GetRemainTime(coolTime)}" : null);

    public void SetRelicNeedTime(int remainTime) =>
        _labelCooltime.Show(
            $"{T_WINDOW_RELIC_OPEN_TIME.Text()}  {$"{remainTime}".Tinted(Formats.Notice)}{T_COMMON_HOUR.Text()}"
        );

    public void SetUniqueOrImmortalDBMaterial(string title, string desc)
    {
        _label_UniqueMaterialTitle.Show(title);
        _label_UniqueMaterialDesc.Show(desc);
    }

    public override void update(float elapsed_time)
    {
        base.update(elapsed_time);
        // Rewrites the remaining time as it runs down, but only for a current item with a positive
        // index and a period. For anything else the text written by ShowRow stays.
        if (_currentItem is { Idx: > 0 } item && item.IsPeriod())
            _labelPeriodTime.Text = ItemHelper.GetPeriodItemRemainTime(item.Data, item.GetPeridoInfo());
    }

    private static bool IsRelic(Data_Item row) => row.Middle == IC_Middle_Relic && row.Sub == IC_Sub_BasicRelic;

    private void ShowRow(Data_Item row, int amount, bool bound, ItemPeriodInfo? period)
    {
        _itemInfoSlot.SetInfo(row, amount);
        SetPotionName(Names.Item(row.ID), row.Grade);
        SetPotionDescription(Names.ItemDescription(row.ID));
        SetPotionGrade(row.Grade);
        _labelSubCategory.Text = ItemHelper.KindOf(row);
        _labelBelongingState.Show(row.IsJewel ? null : ItemHelper.GetBelongingState(row, bound));
        _labelPeriodTime.Show(row.IsJewel ? null : ItemHelper.GetPeriodItemRemainTime(row, period));
    }

    /// <summary>
    /// Returns at once for anything but a jewel, and for the FailPrevent kind. A jewel without data
    /// for its level still gets its lock, level and broken mark; only the block of stats is left
    /// out.
    /// </summary>
    private void ShowJewel(Data_Item row, int level, bool broken, bool locked)
    {
        if (!row.IsJewel || row.Sub == IC_Sub_jewellery_FailPrevent)
            return;

        HideLockButtonObject(true);
        SetLockButtonState(locked);
        // This also enables Sell for an unlocked jewel, undoing an earlier gray. Calling SetMode
        // afterwards applies the mode's own rules again.
        SetUsable(Button.Sell, !locked);
        _itemInfoSlot.SetLabelEnchantJewelLevel(level, broken ? Formats.Lacking : Formats.White);
        _labelBroken.SetActive(broken);
        if (ItemHelper.GetSpecificJewellData(row.ID, level) is null)
            return;

        _bjSocketStats.SetActive(true);
        JewelLook.ShowStats(_labelStat, _labelStatValue, row.ID, level);
    }

    private void ShowMaterialSkill(Data_Item row)
    {
        // Two kinds of material carry a skill, one through the immortal lookup and one in its own
        // row. The rest yield 0, and an ID without a skill row ends the method with the labels
        // untouched.
        var skillID = row.Middle switch
        {
            IC_Middle_Unique_Immortal_Wea => ItemHelper.ImmortalSkillOf(row.ID)?.Skill ?? 0,
            IC_Middle_UniqueMaterial => row.SkillID,
            _ => 0,
        };
        if (Design.GetData_Skill(skillID) is null)
            return;

        SetPotionCooltime(0);
        SetUniqueOrImmortalDBMaterial(Names.Skill(skillID).Tinted(Formats.Special), Names.SkillDescription(skillID));
    }
}
