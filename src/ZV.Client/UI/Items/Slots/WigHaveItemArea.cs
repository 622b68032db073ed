namespace ZV.UI;

/// <summary>A scrolling grid of item slots. Its owner chooses the items, and draws and answers the slots.</summary>
public class WigHaveItemArea : Widget
{
    public const float SLOT_SIZE = 114;
    private const int MinRows = 4;
    private const float JewelCountX = 48;

    private static readonly string[] _silhouettes =
    [
        "",
        "slot_disassemble_sword",
        "slot_disassemble_coat",
        "slot_disassemble_necklace",
        "slot_etc",
        "slot_battleassist",
        "slot_jewelry",
    ];

    protected ItemCellData? _touchedItemCellData;
    protected Label? labelSlotCount = null;
    private UIReuseGrid? uiReuseGrid = null;
    private SceneObject? _noItems = null;
    private Label? _noItemsText = null;
    private (Vector3 Position, Vector2 ClipOffset)? _viewOrigin;
    private Vector3? origin_pos;

    public enum classificationIcon
    {
        None,
        Weapon,
        Armor,
        Accessory,
        Etc,
        Battleassist,
        Jewelry,
    }

    public bool IsItemSelectMode { get; set; }

    /// <summary>What an empty list says: what would be in it, and how to come by that.</summary>
    public _ID_TextTable EmptyText { private get; set; } = T_BAG_NOTHING_HERE;

    /// <summary>Prepared on first use, since a grid in a hidden panel may be filled before it shows.</summary>
    protected UIReuseGrid? Cells
    {
        get
        {
            uiReuseGrid ??= GetComponentInChildren<UIReuseGrid>(includeInactive: true);
            uiReuseGrid?.InitData();
            if (uiReuseGrid?.m_ScrollView is { } view)
                _viewOrigin ??= (view.Transform.LocalPosition, view.panel.ClipOffset);
            return uiReuseGrid;
        }
    }

    protected IEnumerable<ItemSlot> Slots => Cells?.CellListData.OfType<ItemSlot>() ?? [];

    public void BuildHaveItemGrid(List<Item>? items) => FillPadded<ItemCellData>(EntriesOf(items));

    public void BuildHaveItemGrid(List<Data_Item> rows) =>
        FillPadded<ItemCellData>(rows.ConvertAll(row => (0L, row.ID)));

    public void SetBagSize(int count, int capacity, bool isJewel)
    {
        if (labelSlotCount is not { } label)
            return;

        var origin = origin_pos ??= label.Transform.LocalPosition;
        label.Transform.LocalPosition = isJewel && origin != Vector3.Zero ? origin with { X = JewelCountX } : origin;
        label.Tint = isJewel ? Formats.Special : Formats.White;
        label.Text = Formats.Filled(count, capacity);
    }

    /// <param name="draw">Shows the slot's `RefItemCellData`.</param>
    public void SetSlotCallback(Action<ItemSlot>? touch, Action<ItemSlot> draw) =>
        EachSlot(slot =>
        {
            slot.SetCallbackWhenTouch(touch);
            slot.SetCallbackWhenRefresh(draw);
            slot.SetCallbackWhenUpdateData((ItemSlot updated, IReuseCellData _) => draw(updated));
        });

    /// <summary>For slots of what the hero owns. An empty one cannot be touched, and stays blank.</summary>
    public void SetSlotCallback(Action<ItemSlot, Item> touch, Action<ItemSlot, Item> draw) =>
        SetSlotCallback(
            slot =>
            {
                if (slot.CellItem() is { } item)
                    touch(slot, item);
            },
            slot =>
            {
                slot.EmptySlot();
                if (slot.CellItem() is { } item)
                    draw(slot, item);
            }
        );

    public void SetSlotCallback_Touch(Action<ItemSlot>? touch) => EachSlot(slot => slot.SetCallbackWhenTouch(touch));

    public void SetSlotPressCallback(Action<ItemSlot>? press, float pressTime) =>
        EachSlot(slot => slot.SetCallbackWhenPress(press, pressTime));

    public void RefreshCoolTime() => EachSlot(slot => slot.StartCoolTime());

    public void RefreshSlot() => EachSlot(slot => slot.Refresh());

    public void RefreshSlot(long itemIdx) => GetItemSlot(itemIdx)?.Refresh();

    public ItemSlot? GetItemSlot(long itemIdx) => Slots.FirstOrDefault(slot => slot.GetItemIdx() == itemIdx);

    public ItemSlot? GetItemSlotByZParamID(_ID_Item id) =>
        Slots.FirstOrDefault(slot => slot.RefItemCellData?.zParamID == id);

    public ItemSlot? GetItemSlotByZParamID(int id) => GetItemSlotByZParamID((_ID_Item)id);

    public void FocusNewSlot(int row)
    {
        if (Cells is not null && _viewOrigin is var (position, offset))
            FocusFormerPos(offset - Vector2.UnitY * row * SLOT_SIZE, position + Vector3.UnitY * row * SLOT_SIZE);
    }

    public void FocusFormerPos(Vector2 clipOffset, Vector3 position)
    {
        if (Cells?.m_ScrollView is { } view)
            (view.Transform.LocalPosition, view.panel.ClipOffset) = (position, clipOffset);
    }

    public void ResetScrollViewPosition() => Cells?.m_ScrollView?.ResetPosition();

    public void UpdateAllCellData() => Cells?.UpdateAllCellData();

    public void SetItemClassificationIcon(classificationIcon icon)
    {
        if (icon == classificationIcon.None)
            return;
        if (Slots.FirstOrDefault() is { } first)
            first.SetIcon($"ETC/{_silhouettes.ElementAtOrDefault((int)icon)}");
        else
            Logger.error("아이템 슬롯이 없는데 분류 아이콘을 설정하려고 함");
    }

    public void SetClassificationIcon_DisableLock(bool keep) => Slots.FirstOrDefault()?.SetClassificationIconLock(keep);

    /// <summary>
    /// Says that the list is empty, with a silhouette that stays on the first cell, or lets go of it.
    /// </summary>
    public void KeepSilhouette(classificationIcon icon, bool shown)
    {
        ShowEmptyText(shown);
        SetClassificationIcon_DisableLock(shown);
        if (shown)
            SetItemClassificationIcon(icon);
    }

    public void ShowEmptyText(bool shown)
    {
        _noItemsText?.Text = EmptyText.Text();
        _noItems?.SetActive(shown);
    }

    /// <summary>
    /// Moves what can be used to the front, and the members of each further list behind everything before.
    /// </summary>
    public void SortingByActive(
        List<Item> items,
        ItemSubCategory subCategory,
        List<long> inactive,
        List<long> second,
        List<long> third,
        List<long> fourth,
        List<long> fifth,
        bool skipLocked
    )
    {
        bool Fits(Item item) =>
            subCategory == IC_Sub_None
            || item.SubCategory == subCategory
            || item.SubCategory
                is IC_Sub_jewellery_Pentagon
                    or IC_Sub_jewellery_FailPrevent
                    or IC_Sub_jewellery_Octagon;

        List<Item> ordered =
        [
            .. items.OrderBy(item => (skipLocked && item.IsLock) || inactive.Contains(item.Idx) || !Fits(item)),
        ];
        foreach (var behind in new[] { second, third, fourth, fifth })
            ordered = [.. ordered.OrderBy(item => behind.Contains(item.Idx))];
        items.Clear();
        items.AddRange(ordered);
    }

    public override void OnCloseWindowDone() => Cells?.ClearItem();

    /// <summary>Marks the tabs whose kind of item is ready for something.</summary>
    protected static void MarkTabs(List<BadgeItem> badges, ItemMiddleCategory[] kinds, IEnumerable<Item> ready)
    {
        HashSet<ItemMiddleCategory> marked = [.. ready.Select(item => item.MiddleCategory)];
        foreach (var (badge, kind) in badges.Zip(kinds))
            badge.SetBadge(awaits: marked.Contains(kind));
    }

    protected static List<(long Idx, int ID)> EntriesOf(List<Item>? items) =>
        items?.ConvertAll(item => (item.Idx, item.ZParamID)) ?? [];

    protected void EachSlot(Action<ItemSlot> action)
    {
        foreach (var slot in Slots)
            action(slot);
    }

    protected void FillPadded<T>(List<(long Idx, int ID)> entries)
        where T : ItemCellData, new()
    {
        var columns = Cells?.m_Column ?? 1;
        Fill<T>(entries, columns * (entries.Count <= MinRows * columns ? MinRows : entries.Count / columns + 1));
    }

    /// <summary>One cell for each entry, then empty ones up to the count. A selected item stays so.</summary>
    protected void Fill<T>(List<(long Idx, int ID)> entries, int cellCount, Action<T>? complete = null)
        where T : ItemCellData, new()
    {
        if (Cells is not { } grid)
            return;

        _touchedItemCellData = null;
        var selected = grid.GetAllCellData()
            .OfType<ItemCellData>()
            .Where(cell => cell.selected && cell.refItemIdx != 0);
        HashSet<long> selectedItems = [.. selected.Select(cell => cell.refItemIdx)];
        grid.ClearItem();
        for (var i = 0; i < Math.Max(cellCount, entries.Count); i++)
        {
            var (idx, id) = entries.ElementAtOrDefault(i);
            var cell = new T
            {
                index = i,
                refItemIdx = idx,
                zParamID = (_ID_Item)id,
                isEmpty = i >= entries.Count,
                selected = selectedItems.Contains(idx),
            };
            complete?.Invoke(cell);
            grid.AddItem(cell);
        }

        grid.UpdateAllCellData(scroll: true);
    }
}
