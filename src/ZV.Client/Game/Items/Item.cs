/*
 * Joins one server record to the design row of its ZParamID and answers questions about the pair.
 * Most properties read through to one or the other, so a changed record shows at once. A container
 * drives the life of the object: resetDBData and resetZparamData swap the data, resetDBData with
 * null marks it removed, and Clear drops the row. The object also keeps state of its own that is
 * not in the record: the new badge, the cooldown and the end of its time limit.
 */
using Shared;
using BelongingAction = ZParam3.ZParamData_Ziv.BelongingAction;
using BelongingType = ZParam3.ZParamData_Ziv.BelongingType;

namespace ZV;

/// <summary>One owned item: the server's record, shared and never copied, joined to its design row.</summary>
public sealed partial class Item
{
    private const int AcquiredWithoutUniqueCraft = 1;

    /// <summary>
    /// Null for items without a time limit. It is set only in the constructor, so a later record
    /// does not move the end time.
    /// </summary>
    private readonly ItemPeriodInfo? _periodInfo;
    private Data_Item _zparamData;
    private ItemData _db_data;
    private bool _newBadge = true;
    private float _coolTime;
    /// <summary>
    /// Seconds still to wait, while _coolTime is the full length that resetCooltime starts from.
    /// </summary>
    private float _cooldownTimer;
    private List<RemoteSocketInfo>? _remoteSocketInfoList;

    public Item(ItemData db_data)
    {
        _db_data = db_data;
        var row = Design.GetData_Item(db_data.ZParamID);
        // The row is null for an unknown ZParamID despite the operator. Test Data before using the
        // item, as AddItem and ListKnown do, because properties such as Name would throw.
        _zparamData = row!;
        _coolTime = getCooltime(row);
        // RemainTime counts in seconds from now, so 3600 ends one hour after construction.
        // Building another Item later from the same record starts that hour again.
        if (row?.PeriodOfUse > 0)
            _periodInfo = new() { PeriodEndTime = Time.LocalNow.AddSeconds(db_data.RemainTime) };
    }

    public Data_Item Data => _zparamData;

    /// <summary>
    /// Null once a container has removed the item. The other properties keep their last values for windows that still
    /// show it.
    /// </summary>
    public ItemData DBData => ValidDBData ? _db_data : null!;
    public bool ValidDBData { get; private set; } = true;

    /// <summary>
    /// These read the stored record directly and not DBData, so they still work after removal.
    /// </summary>
    public long Idx => _db_data.ItemIdx;
    public int ItemStack => _db_data.ItemStack;
    public int EnchantLV => _db_data.EnchantLevel;
    public int BreakLimitCount => _db_data.BreakCount;
    public bool IsLock => _db_data.IsLock;
    public int SubGrade => _db_data.SubGrade;
    public int AcquireType => _db_data.AcquireType;
    public short ExtraLevel => _db_data.ExtraLevel;
    public int ExtraEnchantPoint => _db_data.ExtraEnchantPoint;
    public ItemState State => _db_data.ItemState;
    public List<ItemOptionData> OptionList => _db_data.itemOptionDataList;
    public List<ItemOptionData> UniqueOptionList => _db_data.UniqueOptionDataList;
    public List<OptionSkillData> UniqueOptionSkillList => _db_data.OptionSkillDataList;
    public List<GrowthAttributeData> GrowthAttributeDataList => _db_data.GrowthAttributeDataList;

    /// <summary>The sockets that hold a jewel.</summary>
    public IEnumerable<JewelLink> FilledSockets =>
        _db_data.JewelLinkList?.Where(link => link.ItemIdx != Constants.INVALID_ITEM_IDX) ?? [];

    /// <summary>
    /// Comes from the design row, not the record, so it fails once Clear has dropped the row.
    /// </summary>
    public int ZParamID => _zparamData.ID;
    public string Name => _zparamData.Name;
    public int MaxStackCount => _zparamData.MaxStack;
    public BelongingType BelongingType => (BelongingType)_zparamData.BelongingType;
    public BelongingAction BelongingAction => (BelongingAction)_zparamData.BelongingAction;
    public ItemMainCategory MainCategory => _zparamData.Main;
    public ItemMiddleCategory MiddleCategory => _zparamData.Middle;
    public ItemSubCategory SubCategory => _zparamData.Sub;

    public bool IsEquipment => MainCategory == IC_Main_Equipment;
    public bool IsJewel => _zparamData.IsJewel;
    public bool IsPotion => MiddleCategory is IC_Middle_Potion or IC_Middle_OutLawPotion;
    public bool IsBox => MiddleCategory is IC_Middle_PackageBox or IC_Middle_RandomizeBox;

    /// <summary>The player is asked twice before it is sold, taken apart or given away.</summary>
    public bool IsPrecious => Data.Grade > 1 || EnchantLV > 0;
    public bool HasJewel => FilledSockets.Any();
    public bool SuitsHero => ItemHelper.IsEnableEquip(ZParamID, Me.CurrentHeroID);

    /// <summary>Whether the current map's rules forbid the item.</summary>
    public bool IsBarredHere =>
        ModeType == GameMode.Type.OutLawField
            ? Design.GetData_ItemMapFactionInfo(Data.ItemMapFaction) is { MT_OutLawField: 0 }
            : Data.ItemMapFaction == (int)ZParamData_Ziv.ItemMapFactionType.IMFT_OutLaw;

    /// <summary>
    /// Enchanting and limit breaking count only while the item is worn; promotion and unique
    /// crafting have no such condition here.
    /// </summary>
    public bool IsActiveBadge =>
        IsEquipment
            ? EnableEnchant || EnableBreakLimit || EnablePromotion || EnableUniqueCraft
            : MiddleCategory == IC_Middle_UniqueMaterial && EnableUniqueCraft;
    public bool EnableEnchant => IsEquipment && IsEquipped() && ItemHelper.EnableEnchant(this);
    public bool EnableBreakLimit => IsEquipment && IsEquipped() && ItemHelper.EnableBreakLimit(this);
    public bool EnablePromotion => ItemHelper.IsEnablePromotion(this, checkCost: true);
    public bool EnableUniqueCraft => ItemHelper.EnableUniqueCraft(this);
    public bool EnableEnchantPlus => IsPlusItem && ItemHelper.EnableEnchantPlus(this, checkCost: true);

    /// <summary>Whether the smithy offers the item for unique crafting, whatever it would cost.</summary>
    public bool UniqueCraftCheck
    {
        get
        {
            if (!IsEquipment || Data.Grade < ItemHelper.MythicGrade || IsPeriod() || IsLock)
                return false;

            // An item that is already unique passes at any level. Others need the enchant level:
            // with a condition of 10, level 9 fails and 10 passes. Without a base row the
            // comparison is with null and gives false.
            return ItemHelper.IsUnique(SubGrade)
                || (
                    AcquireType != AcquiredWithoutUniqueCraft
                    && EnchantLV >= ItemHelper.UniqueBaseOf(this)?.UniqueConditionLv
                );
        }
    }

    /// <summary>Leaves out what this client has no row for, as another player's equipment may be.</summary>
    public static List<Item> ListKnown(IEnumerable<ItemData> records) =>
        [.. records.Select(record => new Item(record)).Where(item => item.Data is not null)];

    /// <summary>Worn, or for something that is used up, assigned to a quick slot.</summary>
    public bool IsEquipped()
    {
        // The null check lets this work on an item without a row, which then falls back to the
        // record's flag.
        if (_zparamData?.Main != IC_Main_UseItem)
            return _db_data.IsEquipped;

        var slots = Holdings.QuickSlots;
        // A negative index means the kind has no quick slot. A scroll may lie in any slot, while
        // other kinds must be in their own, and a slot past the end of the list counts as not
        // assigned.
        return ItemHelper.GetIndexOfItemQuickslot(MiddleCategory) switch
        {
            < 0 => _db_data.IsEquipped,
            ItemHelper.ScrollSlot => slots.Contains(ZParamID),
            var slot => slot < slots.Count && slots[slot] == ZParamID,
        };
    }

    /// <summary>
    /// A shallow copy: both objects share the record, so SetCount or SetLock on one shows in the
    /// other. Cooldown and badge are separate from then on.
    /// </summary>
    public Item GetCopyObject() => (Item)MemberwiseClone();

    /// <summary>Fills another record with all but the sockets, growth attributes and re-roll counts.</summary>
    public void copyTo(ref ItemData db_data)
    {
        db_data.ItemIdx = _db_data.ItemIdx;
        db_data.ZParamID = _db_data.ZParamID;
        db_data.IsEquipped = _db_data.IsEquipped;
        db_data.EnchantLevel = _db_data.EnchantLevel;
        db_data.IsLock = _db_data.IsLock;
        db_data.ItemStack = _db_data.ItemStack;
        db_data.SubGrade = _db_data.SubGrade;
        db_data.AcquireType = _db_data.AcquireType;
        db_data.ExtraLevel = _db_data.ExtraLevel;
        db_data.ExtraEnchantPoint = _db_data.ExtraEnchantPoint;
        db_data.ItemState = _db_data.ItemState;
        db_data.BelongingType = _db_data.BelongingType;
        db_data.RemainTime = _db_data.RemainTime;
        db_data.BreakCount = _db_data.BreakCount;
        // These two lists are shared with the target, not copied.
        db_data.UniqueOptionDataList = UniqueOptionList;
        db_data.OptionSkillDataList = UniqueOptionSkillList;
        // Appends, so the target needs an existing, empty list, or its old options stay in front.
        db_data.itemOptionDataList.AddRange(OptionList.ConvertAll(option => option.Copy()));
    }

    public void copyTo(out Item new_item)
    {
        ItemData record = new();
        copyTo(ref record);
        // The new Item starts fresh, with its new badge on and no cooldown running.
        new_item = new(record);
    }

    /// <summary>
    /// Counts and the lock are written into the shared record and raise no event. The container's
    /// methods raise Changed after calling them.
    /// </summary>
    public void SetCount(int count) => _db_data.ItemStack = count;

    public void IncreaseCount(int count) => _db_data.ItemStack += count;

    public void DecreaseCount(int count) => _db_data.ItemStack -= count;

    public void SetLock(bool islock) => _db_data.IsLock = islock;

    public void resetDBData(ItemData? db_data)
    {
        // Null keeps the old record behind the properties and only makes DBData null. A later
        // non-null record makes the item valid again.
        ValidDBData = db_data is not null;
        _db_data = db_data ?? _db_data;
    }

    /// <summary>
    /// An unknown ID keeps the row the item already has.
    /// </summary>
    public void resetZparamData(int zparamID) => _zparamData = Design.GetData_Item(zparamID) ?? _zparamData;

    public void Clear() => _zparamData = null!;

    public bool IsNewItem() => _newBadge;

    public void SetOldItem() => _newBadge = false;

    public List<RemoteSocketInfo>? GetRemoteSocketInfoList() => _remoteSocketInfoList;

    public void SetRemoteItemDataList(List<RemoteSocketInfo>? list) => _remoteSocketInfoList = list;

    /// <summary>
    /// Binding is judged by the design row's type, not by the record's BelongingType.
    /// </summary>
    public bool IsBelongingDone() => IsBelongingAccount() || IsBelongingHero();

    public bool IsBelongingAccount() => BelongingType == BelongingType.BT_Account;

    public bool IsBelongingHero() => BelongingType == BelongingType.BT_Hero;

    public bool IsPeriod() => _zparamData.PeriodOfUse > 0;

    /// <summary>
    /// The end moment itself already counts as expired.
    /// </summary>
    public bool IsPeriodEnd() => IsPeriod() && _periodInfo?.PeriodEndTime <= Time.LocalNow;

    /// <summary>
    /// An item without a limit gives MinValue, which looks long expired, so check IsPeriod first.
    /// </summary>
    public DateTime GetPeriodEndTime() => _periodInfo?.PeriodEndTime ?? DateTime.MinValue;

    public ItemPeriodInfo? GetPeridoInfo() => _periodInfo;

    /// <summary>
    /// 0 when the row, its skill or the skill's row is missing.
    /// </summary>
    public static float getCooltime(Data_Item? row) =>
        row is null or { SkillID: 0 } ? 0 : Design.GetData_Skill(row.SkillID)?.Cooltime.Unscaled() ?? 0;

    public float getCooltime() => _coolTime;

    public float GetRemainCoolTime() => _cooldownTimer;

    public void resetCooltime() => _cooldownTimer = _coolTime;

    public void setReminderCooltime(float reminder_cooltime_sec) => _cooldownTimer = reminder_cooltime_sec;

    /// <summary>
    /// Stops at 0: with 0.3 left and 0.5 elapsed the result is 0, not -0.2.
    /// </summary>
    public void UpdateCoolTime(float elapsed_time) => _cooldownTimer = Math.Max(_cooldownTimer - elapsed_time, 0);

    /// <summary>
    /// Changes the full length only; a running timer keeps its value until the next resetCooltime.
    /// </summary>
    public void _setCoolTime(float coolTime_sec) => _coolTime = coolTime_sec;
}
