/*
 * Selects items for the bag, jewellery and exchange tabs and proposes the best gear to put on.
 * Each GetAllItemsByCategory overload builds one predicate from the IsOnTab overload for its tab
 * type and the shared exclusions in Passes, then hands it to GetAllItems. The results are new
 * lists, so callers may sort or trim them without touching the container.
 */
using Shared;
using ExchangeTab = ZV.UI.WigExchangeEquipAndImmortalDB.eTabCategory;
using JewelleryTab = ZV.UI.WinJewellery.eTabCategory;

namespace ZV;

// A grade of 0 means any grade. "excludeDecompose" drops what cannot be decomposed.
public sealed partial class ItemContainer
{
    public List<Item> GetAllItemsByCategory(
        BagTab tab,
        int grade = 0,
        bool excludeLock = false,
        bool excludeDecompose = false,
        bool excludeEquipedItem = false
    ) =>
        GetAllItems(item =>
            IsOnTab(item, tab)
            && IsOfGrade(item, grade)
            && Passes(item, excludeLock, excludeDecompose, excludeEquipedItem)
        );

    /// <summary>
    /// Both grade limits apply together: grade 0 with minGrade 4 gives grades 4 and up, while grade
    /// 3 with minGrade 4 gives nothing.
    /// </summary>
    public List<Item> GetAllItemsByCategory(
        JewelleryTab tab,
        int grade = 0,
        int minGrade = 0,
        bool excludeLock = false,
        bool excludeDecompose = false,
        bool excludeEquipedItem = false
    ) =>
        GetAllItems(item =>
            IsOnTab(item, tab)
            && IsOfGrade(item, grade)
            && item.Data.Grade >= minGrade
            && Passes(item, excludeLock, excludeDecompose, excludeEquipedItem)
        );

    /// <summary>
    /// There is no grade parameter because IsOnTab already ties each exchange tab to its grades.
    /// </summary>
    public List<Item> GetAllItemsByCategory(
        ExchangeTab tab,
        ItemSubCategory subCategory,
        bool excludeLock,
        bool excludeDecompose,
        bool excludeEquipedItem,
        bool excludePeriodOfUse,
        bool excludeDontPerforation
    ) =>
        GetAllItems(item =>
            IsOnTab(item, tab, subCategory)
            && Passes(item, excludeLock, excludeDecompose, excludeEquipedItem)
            && !(excludePeriodOfUse && item.IsPeriod())
            && !(excludeDontPerforation && item.Data.DontPerforation >= 1)
        );

    /// <summary>
    /// Grade is matched exactly here, so 0 does not mean any grade. Worn items are recognised by
    /// their presence in _refEquipItemList, not by IsEquipped.
    /// </summary>
    public List<Item> GetAllEquipmentItemsByGrade(int grade, bool excludeEquipedItem) =>
        GetAllItems(item =>
            item.IsEquipment && item.Data.Grade == grade && !(excludeEquipedItem && _refEquipItemList.Contains(item))
        );

    /// <summary>For each slot the strongest piece the hero can wear, unless it is worn already.</summary>
    public List<Item> GetAutoEquipItem()
    {
        List<(Item Item, int Power)> best = [];
        foreach (var item in GetAllItems(item => item.IsEquipment && item.SuitsHero && !item.IsPeriodEnd()))
        {
            var power = ItemHelper.GetBattlePowerByItem(item);
            // Weaker rivals for the slot are dropped first, so the item is added only if none as
            // strong remains. With powers 10, 30 and 30 in one slot, the first 30 ousts the 10 and
            // the second 30 is passed over.
            best.RemoveAll(rival => rival.Item.SubCategory == item.SubCategory && rival.Power < power);
            if (!best.Exists(rival => rival.Item.SubCategory == item.SubCategory))
                best.Add((item, power));
        }
        // Worn pieces are removed only after the contest, so a slot whose best piece is already
        // worn yields nothing instead of its second best.
        return [.. best.Select(choice => choice.Item).Except(_refEquipItemList)];
    }

    /// <summary>
    /// Jewels are kept out of the Rest tab although they may be materials; they show under Jewelry,
    /// and only while loose in the jewel box.
    /// </summary>
    private static bool IsOnTab(Item item, BagTab tab) =>
        tab switch
        {
            BagTab.Weapon => IsGear(item, IC_Middle_Weapon),
            BagTab.Equip => IsGear(item, IC_Middle_Armor),
            BagTab.Accessory => IsGear(item, IC_Middle_Accessory),
            BagTab.Rest => item
                is { MainCategory: IC_Main_Consume }
                    or { MainCategory: IC_Main_Material, IsJewel: false },
            BagTab.Potion => item.MainCategory == IC_Main_UseItem,
            BagTab.Jewelry => IsLooseJewel(item),
            _ => false,
        };

    /// <summary>
    /// Weapons and armour with DontPerforation 1 are left out, while accessories are listed
    /// whatever that value is.
    /// </summary>
    private static bool IsOnTab(Item item, JewelleryTab tab) =>
        tab switch
        {
            JewelleryTab.Weapon => IsGear(item, IC_Middle_Weapon) && item.Data.DontPerforation != 1,
            JewelleryTab.Equip => IsGear(item, IC_Middle_Armor) && item.Data.DontPerforation != 1,
            JewelleryTab.Accessory => IsGear(item, IC_Middle_Accessory),
            JewelleryTab.Jewel => IsLooseJewel(item),
            _ => false,
        };

    /// <summary>
    /// Tab and subcategory are matched as a pair, and a pair without a case, such as Weapon with
    /// IC_Sub_None, lists nothing. For weapons and accessories IC_Sub_Unique_DragonBlood covers
    /// both the immortal materials and the mythic pieces; for armour it covers the materials alone,
    /// and IC_Sub_None gives the mythic armour.
    /// </summary>
    private static bool IsOnTab(Item item, ExchangeTab tab, ItemSubCategory subCategory)
    {
        var isMythic = item.Data.Grade == ItemHelper.MythicGrade;
        return (tab, subCategory) switch
        {
            (ExchangeTab.Weapon, IC_Sub_Unique_DragonBlood) => IsImmortalBlood(IC_Middle_Unique_Immortal_Wea)
                || (isMythic && item.SubCategory == IC_Sub_Unique_DragonBlood),
            (ExchangeTab.Armor, IC_Sub_Unique_DragonBlood) => IsImmortalBlood(IC_Middle_Unique_Immortal_Arm),
            (ExchangeTab.Armor, IC_Sub_None) => isMythic && IsGear(item, IC_Middle_Armor),
            (ExchangeTab.Accessory, IC_Sub_Unique_DragonBlood) => IsImmortalBlood(IC_Middle_Unique_Immortal_Acc)
                || (
                    isMythic
                    && item.SubCategory
                        is IC_Sub_Unique_Neck_DragonBlood
                            or IC_Sub_Unique_Ring_DragonBlood
                            or IC_Sub_Unique_EarRing_DragonBlood
                ),
            _ => false,
        };

        // The grade must be strictly above MythicGrade, so a material of exactly that grade does
        // not count.
        bool IsImmortalBlood(ItemMiddleCategory kind) =>
            item.MainCategory == IC_Main_Material
            && item.MiddleCategory == kind
            && item.Data.Grade > ItemHelper.MythicGrade;
    }

    private static bool IsGear(Item item, ItemMiddleCategory kind) => item.IsEquipment && item.MiddleCategory == kind;

    private static bool IsLooseJewel(Item item) => item.State == ItemState.JewelBox && !item.IsEquipped();

    private static bool IsOfGrade(Item item, int grade) => grade <= 0 || item.Data.Grade == grade;

    /// <summary>
    /// Each flag can only remove items; with all three false everything passes.
    /// </summary>
    private static bool Passes(Item item, bool excludeLock, bool excludeDecompose, bool excludeEquipped) =>
        !(excludeLock && item.IsLock)
        && !(excludeDecompose && item.Data.IsDecompose == 0)
        && !(excludeEquipped && item.IsEquipped());
}
