/*
 * Lets the player choose how many levels to raise the selected costume at once, and previews the
 * stats, materials and gold for that count. Init opens the popup at one level; Refresh reloads the
 * card and starts the counter, whose callback SetCount redraws what depends on the count. Enchant
 * checks the cost and hands the count to OnClickCostumeEnchantCallback, whose owner calls Refresh
 * or Close once the answer is there.
 */
namespace ZV.UI;

/// <summary>Asks by how many levels to raise the selected costume, and shows what that gives and costs.</summary>
public sealed class WigCostumeEnchant : Popup
{
    /// <summary>
    /// A raise whose price lists more material entries than this is not offered, which can hold the
    /// count below the top level.
    /// </summary>
    private const int MAX_MATERIAL_COUNT = 3;

    private WigCostumeCardItem _wigCostumeCardItem = null!;
    private WigEnchantCounter _wigEnchantCounter = null!;
    private Table _statViewerTable = null!;
    private WigCostumeEffectItem _costumeEffectItem = null!;
    private WigCostumeEffectItem _newEffectItem = null!;
    private Grid _materialGrid = null!;
    private List<WigCostumeEnchantMaterialItem> _listEnchantMaterialItem = [];
    private Label _lblGold = null!;
    private SceneObject _btnEnchant = null!;
    private SceneObject _btnClose = null!;
    private WigMaterialGetManager _material_get_manager = null!;
    private CostumeCardItemData _costumeCardItemData = null!;
    private int _count;

    public Action<int>? OnClickCostumeEnchantCallback { get; set; }

    private int Level => _costumeCardItemData.costumeData?.EnchantLevel ?? 0;

    /// <summary>
    /// The number of price steps is also the highest level: with 10 steps, a costume at level 7 can
    /// rise by 3 at most.
    /// </summary>
    private int TopLevel => CompanionPrices.CostumeSteps(_costumeCardItemData.zparamData.EnchantGroupID).Count;

    public void Init()
    {
        Open();
        _count = 1;
        Refresh();
    }

    public void Refresh()
    {
        // Read again because an enchant may have changed the card. A card must be selected, as the
        // calls below depend on it.
        _costumeCardItemData = Me.CostumeContainer.GetSelectCardItemData()!;
        _wigCostumeCardItem.SetData(_costumeCardItemData);
        _wigCostumeCardItem.HideCount();
        // The chosen count survives a refresh but is cut to what can be paid now: 5 becomes 2 if
        // only two levels are affordable, and 1 if none is.
        _wigEnchantCounter.Begin(
            _GetEnchantEnableMaxCount(),
            count => _costumeCardItemData.PriceOfNext(count).IsAffordable,
            Math.Min(_count, _GetEnchantEnableCount())
        );
    }

    public void DeSelectAll() => _listEnchantMaterialItem.ForEach(slot => slot.DeSelect());

    protected override void OnCreate()
    {
        base.OnCreate();
        _btnClose.OnTap(Close);
        _btnEnchant.OnTap(Enchant);
        _wigEnchantCounter.SetOnClickBtnCallback(SetCount);
        _material_get_manager.DeSelectCallback = DeSelectAll;
        foreach (var (i, slot) in _listEnchantMaterialItem.Index())
        {
            slot.SetSlotSelectCallBack(_ => DeSelectAll());
            slot.SceneObject.OnTap(() => ShowMaterial(i), offset: false);
        }
    }

    /// <summary>
    /// Tries the counts 1, 2, 3 and so on and stops at the first that fails, so if 1 and 2 hold and
    /// 3 does not, the result is 2 whatever 4 would give. Enumerable.Range throws on a negative
    /// length, so most must be 0 or more.
    /// </summary>
    private int CountWhile(int most, Predicate<Price> holds) =>
        Enumerable.Range(1, most).TakeWhile(count => holds(_costumeCardItemData.PriceOfNext(count))).Count();

    private int _GetEnchantEnableMaxCount() =>
        CountWhile(TopLevel - Level, price => price.Materials.Length <= MAX_MATERIAL_COUNT);

    /// <summary>
    /// Never less than 1, so the popup can show the price of one level even when it cannot be paid.
    /// </summary>
    private int _GetEnchantEnableCount() =>
        Math.Max(1, CountWhile(_GetEnchantEnableMaxCount(), price => price.IsAffordable));

    /// <summary>
    /// Previews the level that would be reached: level 4 with a count of 3 shows level 7, marked as
    /// the top if TopLevel is 7.
    /// </summary>
    private void SetCount(int count)
    {
        _count = count;
        _wigCostumeCardItem.SetLevel(Level + count, Level + count == TopLevel);
        _SetStat(Level + count);
        _SetEnchantMaterialItemAndGold(_costumeCardItemData.PriceOfNext(count));
    }

    /// <summary>
    /// Stats that open exactly at the previewed level come first, with their own row template,
    /// followed by those that opened earlier. Stats of higher levels are left out.
    /// </summary>
    private void _SetStat(int level)
    {
        var lines = Logic.Costume.GetCostumeEffectData(_costumeCardItemData.zparamData.StatGroupID, level);
        _statViewerTable.RemoveRows();
        WigCostumeEffectItem.AddLines(_newEffectItem, _statViewerTable, lines.Where(line => line.openLevel == level));
        WigCostumeEffectItem.AddLines(
            _costumeEffectItem,
            _statViewerTable,
            lines.Where(line => line.openLevel < level)
        );
    }

    private void _SetEnchantMaterialItemAndGold(Price price)
    {
        foreach (var (i, slot) in _listEnchantMaterialItem.Index())
        {
            // Slots past the last material get ID 0, so with two materials the third slot is
            // hidden and emptied.
            var (id, need) = price.Materials.ElementAtOrDefault(i);
            slot.SetShown(id != 0);
            if (Design.GetData_Item(id) is { } row)
                slot.SetData(row.IconName, Holdings.CountOf(id), need, row.Grade);
            else
                slot.SetEmptyData();
        }
        _materialGrid.Reposition();
        _material_get_manager.SetMaterialProperty([.. price.Materials.Select(need => need.ItemID)]);
        _lblGold.Text = Formats.Price(price.Money, price.HasMoney);
        _btnEnchant.SetUsable(price.IsAffordable, explains: true);
    }

    private void ShowMaterial(int index)
    {
        // Priced for the current count, so the index means the same material that the slot shows.
        var id = _costumeCardItemData.PriceOfNext(_count).Materials[index].ItemID;
        DeSelectAll();
        _listEnchantMaterialItem[index].Select();
        ItemHelper.ShowMaterial(id, quickLink: false);
    }

    private void Enchant()
    {
        var price = _costumeCardItemData.PriceOfNext(_count);
        if (!ItemPrompts.CheckCosts(price.HasMoney, price.HasMaterials))
            return;

        // The button stays unusable while the request is out; SetCount sets it again from the
        // price.
        _btnEnchant.SetUsable(false);
        OnClickCostumeEnchantCallback?.Invoke(_count);
    }
}
