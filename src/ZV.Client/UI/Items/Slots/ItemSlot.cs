namespace ZV.UI;

/// <summary>
/// The square that shows an item, a currency or an empty place. Its owner draws it through the setters.
/// </summary>
public partial class ItemSlot() : UIReuseScrollViewCell(UpdateType.Update)
{
    private Sprite _sprite_frame = null!;
    private Picture _texture_icon = null!;
    private string _BaseSlotSpriteName = "window_slot_1";
    private bool _FixBaseSlotImage = false;

    private long _refItemIdx;
    private int _itemId;
    private bool _classificationIconDisableLock;

    public int Grade { get; private set; }
    public int SubGrade { get; private set; }

    public long GetItemIdx() => _refItemIdx;

    /// <summary>The item's row, or the currency.</summary>
    public int GetItemID() => _itemId;

    public Picture GetIconTexture() => _texture_icon;

    public Sprite GetFrameSprite() => _sprite_frame;

    /// <summary>
    /// While it is set, emptying the slot leaves its icon, crossed out so that nobody takes it for an item.
    /// </summary>
    public void SetClassificationIconLock(bool isLock)
    {
        _classificationIconDisableLock = isLock;
        _crossedOut?.SetActive(isLock);
    }

    public void EmptySlot()
    {
        (_refItemIdx, _itemId, Grade) = (0, 0, 0);
        SetGrade(0, 0);
        ClearLevels();
        SetCountLabel(0);
        SetNameLabel(null);
        if (!_classificationIconDisableLock)
            _texture_icon.Enabled = false;

        ClearMarks();
        StartCoolTime();
        ClearSockets();
        SetTalismanPieces(0, 0);
        _callbackWhenEmptySlot?.Invoke(this);
    }

    /// <summary>Shows an owned item.</summary>
    public void SetInfo(
        long itemIdx,
        int subGrade,
        Data_Item itemData,
        int amount,
        int enchantLv,
        int extraLevel,
        bool enchantMax = false,
        bool isWarehouse = false
    )
    {
        _refItemIdx = itemIdx;
        SetInfo(itemData, amount, enchantLv, extraLevel);
        SubGrade = subGrade;
        SetGrade(Grade, subGrade);
        _obj_max?.SetActive(enchantMax);
        if (itemData.IsJewel && Logic.Jewellery.IsBroken(FindOwned(itemIdx, isWarehouse)))
            SetLabelEnchantJewelLevel(enchantLv, Formats.Lacking);
    }

    /// <summary>Shows an item by its row.</summary>
    public void SetInfo(Data_Item? itemData, int amount, int enchantLv = 0, int extraLevel = 0, bool grayIcon = false)
    {
        if (itemData is null)
            return;

        _itemId = itemData.ID;
        SetIcon(itemData.IconName, grayIcon);
        SetGrade(itemData.Grade, itemData.EquipmentSubGrade);
        SetFigures(itemData, amount, enchantLv, extraLevel);
        SetNameLabel(Names.Item(itemData.ID), Formats.GradeHex(itemData.Grade));
    }

    /// <summary>Shows a currency, or an item by its id. False when there is neither.</summary>
    public bool SetInfo(int currencyType_or_itemId, int amount)
    {
        _itemId = currencyType_or_itemId;
        SetCountLabel(amount);
        ClearLevels();
        if (Enum.IsDefined((CurrencyType)_itemId))
            return ShowCurrency((CurrencyType)_itemId);

        var row = Design.GetData_Item(_itemId);
        SetGrade(row?.Grade ?? 0, row?.EquipmentSubGrade ?? 0);
        SetIcon(row?.IconName ?? "empty");
        SetNameLabel(row is null ? "ZParam 데이터 못찾음." : Names.Item(row.ID));
        return row is not null;
    }

    public bool SetInfo(CurrencyType currencyType, int amount) => SetInfo((int)currencyType, amount);

    public void SetIcon(string iconName, bool grayIcon = false)
    {
        _texture_icon.Texture = ResourceManager.Instance.GetIcon(iconName);
        (_texture_icon.Enabled, _texture_icon.Gray) = (true, grayIcon);
    }

    public void SetGrade(int grade, int subGrade = 0)
    {
        if (grade < 1)
        {
            _sprite_frame.SpriteName = _BaseSlotSpriteName;
            return;
        }

        (Grade, SubGrade) = (grade, subGrade);
        _sprite_frame.SpriteName =
            _FixBaseSlotImage && !Formats.HasUniqueFrame(subGrade)
                ? _BaseSlotSpriteName
                : Formats.FrameOf(grade, subGrade);
    }

    public override void update(float elapsed_time)
    {
        if (_remainCoolTime > 0)
            ShowCoolTime(_remainCoolTime - elapsed_time);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        GetButtonHandler();
        _objSocketGroup?.HideUnless(ContentName.CN_Jewellery);
        // A slot in a hidden page may have been filled before it first shows.
        if (!_texture_icon.Enabled && _itemId == 0)
            EmptySlot();
    }

    private static Item? FindOwned(long itemIdx, bool isWarehouse) =>
        (isWarehouse ? Holdings.Warehouse : Holdings.Bag)?.GetItemByIdx(itemIdx);

    private bool ShowCurrency(CurrencyType type)
    {
        if (CurrencyContainer.GetCostTypeInfo(type) is not { } row)
        {
            EmptySlot();
            SetNameLabel("CurrencyType 타입 못 찾음.");
            return false;
        }

        SetIcon(row.Icon);
        SetNameLabel(Names.Currency(type));
        SetGrade(0);
        return true;
    }

    private void SetFigures(Data_Item row, int amount, int enchantLv, int extraLevel)
    {
        SetCountLabel(0);
        switch (row.Main, row.Middle)
        {
            case (IC_Main_Equipment, _):
                SetLabelEnchantLevel(enchantLv);
                SetLabelEnchantJewelLevel(0);
                SetLabelExtraLevel(extraLevel);
                break;
            case (_, >= IC_Middle_Unique_Immortal_Wea and <= IC_Middle_Unique_Immortal_Acc):
                SetLabelImmortalDBEnchantLevel(enchantLv);
                break;
            case (_, IC_Middle_UniqueMaterial):
                break;
            case (_, IC_Middle_jewellery):
                SetCountLabel(amount);
                SetLabelEnchantJewelLevel(enchantLv);
                break;
            case (IC_Main_Talisman, _):
                SetLabelEnchantJewelLevel(enchantLv);
                break;
            default:
                SetCountLabel(amount);
                SetLabelEnchantJewelLevel(0);
                break;
        }
    }
}
