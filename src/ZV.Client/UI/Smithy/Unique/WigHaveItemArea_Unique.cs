/*
 * Lists the items for unique crafting under tabs. SetItemWorkTabList supplies the candidates and
 * the chosen item, and Refresh filters them by _currentTab and orders them: by fit with the chosen
 * item on the material tab, through CraftableFirst elsewhere. SelectTab changes the tab and
 * refreshes, while ReservedTab only sets the tab that OnOpenWindowDone will show. Closing resets
 * the tab and the sort types.
 */
namespace ZV.UI;

/// <summary>The grid of unique crafting. What can be crafted now, or fits the chosen item, comes first.</summary>
public sealed class WigHaveItemArea_Unique : WigHaveItemArea
{
    // The orders of the layout's two lists.
    private static readonly Tab[] _buttons = [Tab.Equipment, Tab.Armor, Tab.Accessory, Tab.UniqueMaterial];
    /// <summary>
    /// Runs parallel to _buttons, with weapons at the place of the Equipment tab.
    /// </summary>
    private static readonly ItemMiddleCategory[] _badged =
    [
        IC_Middle_Weapon,
        IC_Middle_Armor,
        IC_Middle_Accessory,
        IC_Middle_UniqueMaterial,
    ];

    private readonly TabSorts<Tab> _sorts = new(ItemSortType.Weapon);
    private List<SceneObject> _tabs = [];
    private List<BadgeItem> _badgeList = [];
    private ItemSorting _itemSortingForEquipment = null!;
    private Tab _currentTab = Tab.Equipment;
    private Item? _selectedItem;
    private List<Item> _itemWorkList = [];

    public enum Tab
    {
        Weapon,
        Armor,
        Accessory,
        UniqueMaterial,
        Equipment,
    }

    private static Comparer<Item> BasicOrder => Comparer<Item>.Create(Holdings.Bag.GetSortByItemType);

    public void SetItemWorkTabList(List<Item> candidates, Item? mainItem, bool resetScroll)
    {
        (_itemWorkList, _selectedItem) = (candidates, mainItem);
        Refresh(resetScroll);
    }

    public void Refresh(bool resetScroll)
    {
        var listed = _itemWorkList.FindAll(item => item.ValidDBData && IsListed(item));
        // False sorts before true, so the negated test puts fitting blood in front.
        BuildHaveItemGrid(
            _currentTab == Tab.UniqueMaterial
                ? [.. listed.OrderBy(item => !FitsMainItem(item)).ThenBy(item => item, BasicOrder)]
                : CraftableFirst(listed)
        );
        EmptyText = _currentTab == Tab.UniqueMaterial ? T_WORK_NO_BLOOD : T_WORK_NO_UNIQUE;
        ShowEmptyText(listed.Count == 0);
        if (listed.Count == 0)
        {
            SetItemClassificationIcon(
                _currentTab switch
                {
                    Tab.Accessory => classificationIcon.Accessory,
                    Tab.UniqueMaterial => classificationIcon.Etc,
                    Tab.Equipment => classificationIcon.Armor,
                    _ => classificationIcon.None,
                }
            );
        }

        if (resetScroll)
            ResetScrollViewPosition();
    }

    public void SelectTab(Tab tab)
    {
        // The position is looked up because the enum's order differs from that of the buttons:
        // Equipment is last in the enum but first in _buttons.
        _tabs.TurnOn(Array.IndexOf(_buttons, tab));
        _itemSortingForEquipment.SetShown(tab == Tab.Equipment);
        _sorts.Offer(_itemSortingForEquipment, tab, [ItemSortType.Armor, ItemSortType.Weapon]);
        // The button and sort controls are set before this return so that OnOpenWindowDone, which
        // passes the current tab, still updates them. The list is not rebuilt in that case.
        if (tab == _currentTab)
            return;

        _currentTab = tab;
        Refresh(true);
    }

    public void ReservedTab(Tab tab) => _currentTab = tab;

    public void UpdateBadge(List<Item> items) =>
        MarkTabs(_badgeList, _badged, items.FindAll(item => item.EnableUniqueCraft));

    public override void OnOpenWindowDone() => SelectTab(_currentTab);

    public override void OnCloseWindowDone()
    {
        base.OnCloseWindowDone();
        _currentTab = Tab.Equipment;
        _itemSortingForEquipment.Close();
        _sorts.ResetTypes();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var (button, tab) in _tabs.Zip(_buttons))
            button.HookTab(() => SelectTab(tab));
        _itemSortingForEquipment.SetCallback(
            (type, order) =>
            {
                _sorts.Choose(_currentTab, type, order);
                Refresh(false);
            }
        );
    }

    /// <summary>
    /// An item of a unique grade passes at any level. For others, a condition level of 9 admits +9
    /// but not +8, and without a unique base the comparison with null is false.
    /// </summary>
    private static bool IsCraftable(Item item) =>
        (EquipmentSubGrade)item.Data.EquipmentSubGrade is ESG_Unique or ESG_Trans_Unique or ESG_Celestial_Unique
        || item.EnchantLV >= ItemHelper.UniqueBaseOf(item)?.UniqueConditionLv;

    private bool IsListed(Item item)
    {
        var plain = item.SubGrade != (int)ESG_Plus;
        var isBreaker = item.SubCategory == IC_Sub_LimitBreaker;
        // Plus armor is listed only from immortal grade up. On the Equipment tab a Plus weapon
        // needs immortal grade too, where a plain one needs mythic.
        return (_currentTab, item.MiddleCategory) switch
        {
            (Tab.Weapon, IC_Middle_Weapon) => plain,
            (Tab.Armor, IC_Middle_Armor) => plain || item.Data.Grade >= ItemHelper.ImmortalGrade,
            (Tab.Accessory, IC_Middle_Accessory) => plain && !isBreaker,
            (Tab.UniqueMaterial, _) => item.IsDragonBlood && item.ItemStack > 0 && !isBreaker,
            (Tab.Equipment, IC_Middle_Weapon) => item.Data.Grade
                >= (plain ? ItemHelper.MythicGrade : ItemHelper.ImmortalGrade),
            (Tab.Equipment, IC_Middle_Armor) => item.Data.Grade >= ItemHelper.ImmortalGrade,
            _ => false,
        };
    }

    /// <summary>
    /// Arms are tried in order, so an item of immortal grade or above asks for the immortal blood
    /// of its category before its subcategory matters. Below that, weapons and armor share one kind
    /// and accessories go by subcategory. With nothing chosen, no material fits.
    /// </summary>
    private bool FitsMainItem(Item material) =>
        (
            _selectedItem?.Data.Grade >= ItemHelper.ImmortalGrade,
            _selectedItem?.MiddleCategory,
            _selectedItem?.SubCategory
        ) switch
        {
            (true, IC_Middle_Weapon, _) => material.MiddleCategory == IC_Middle_Unique_Immortal_Wea,
            (true, IC_Middle_Armor, _) => material.MiddleCategory == IC_Middle_Unique_Immortal_Arm,
            (true, IC_Middle_Accessory, _) => material.MiddleCategory == IC_Middle_Unique_Immortal_Acc,
            (_, IC_Middle_Weapon or IC_Middle_Armor, _) => material.SubCategory == IC_Sub_Unique_DragonBlood,
            (_, _, IC_Sub_Ring) => material.SubCategory == IC_Sub_Unique_Ring_DragonBlood,
            (_, _, IC_Sub_EarRing) => material.SubCategory == IC_Sub_Unique_EarRing_DragonBlood,
            (_, _, IC_Sub_Necklace) => material.SubCategory == IC_Sub_Unique_Neck_DragonBlood,
            _ => false,
        };

    private List<Item> CraftableFirst(List<Item> items)
    {
        var sort = _sorts[_currentTab];
        var ordered = items.OrderBy(item => !IsCraftable(item)).ThenBy(item => item, BasicOrder);
        // The last sort is stable, so it keeps the earlier order within each half while moving
        // weapons to the front if they are the chosen type, and other items if not. With Weapon
        // chosen, a weapon yields true != true, which is false and sorts first. When the order is
        // not positive, the reversal flips both earlier keys.
        return
        [
            .. (sort.Order > 0 ? ordered : ordered.Reverse()).OrderBy(item =>
                (item.MiddleCategory == IC_Middle_Weapon) != (sort.Type == ItemSortType.Weapon)
            ),
        ];
    }
}
