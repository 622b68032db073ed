/*
 * Runs the feeding tab, where a target item and a resource are chosen, priced and sent on to a
 * preview. Each change goes through SetItemSlot, which redraws both slots, recomputes price and
 * stock flags in SetGrowthInfo and sets the run button from them. OnTouchRun checks the flags
 * again and opens the result popup, which sends the request once confirmed. ShowResult passes the
 * fed item's data to the same popup.
 */
using Shared;
using ZV.UI;

namespace ZV;

/// <summary>Feeds an item's growth attributes with a spare piece or with growth material.</summary>
public sealed class WigGrowthAttributeEnchant : WorkTab
{
    private readonly InterfaceEffect _objRunFX = new("FX_UI_Succession_Slot");
    private readonly SlotHints _hints = new();
    private SceneObject _objRunButton = null!;
    private WigGrowthAttributeEnchantResult _wig_growthAttributeResult = null!;
    private ItemSlot _targetItemSlot = null!;
    private ItemSlot _rscItemSlot = null!;
    private Label _targetItemName = null!;
    private Label _rscItemName = null!;
    private SceneObject _costs = null!;
    private ItemSlot _goldSlot = null!;
    private ItemSlot _stoneSlot = null!;
    private SceneObject _btnPurchase = null!;
    private Label _lblGuideText = null!;
    private Item? _targetItem;
    private Item? _rscItem;
    /// <summary>
    /// SetGrowthInfo writes the three flags when it finds a price. Otherwise they keep their old
    /// values, so read them together with its result or with both items present.
    /// </summary>
    private bool _enoughGold;
    private bool _enoughMaterial;
    private bool _enoughEnchantMaterial;

    private WinEquipGrowth? Host => GetComponentInParent<WinEquipGrowth>();

    public void SetItemSlot(Item? item, bool isTarget)
    {
        if (isTarget)
            _targetItem = item;
        else
            _rscItem = item;
        _targetItemSlot.ShowNamed(_targetItemName, _targetItem);
        _rscItemSlot.ShowNamed(_rscItemName, _rscItem);
        ShowGuide();
        // Must run before the button is set, since it refreshes the flags used there.
        var priced = SetGrowthInfo();
        _costs.SetActive(priced);
        _objRunButton.SetUsable(
            priced && _enoughGold && _enoughMaterial && _enoughEnchantMaterial,
            ButtonFace.Accent,
            explains: priced,
            why: T_MESSAGE_BOX_ERROR_ITEM_NOT_SELECTED
        );
        _hints.Show(_targetItemSlot, _rscItemSlot, _targetItemSlot, priced);
    }

    public void Clear(Item? item)
    {
        // A preview opened while the last feeding still played would feed the same piece once more.
        _wig_growthAttributeResult.Close();
        // The resource goes first, so the new target is not priced against the old one.
        SetItemSlot(null, false);
        SetItemSlot(item, true);
        // Set last because SetItemSlot writes its own guide text through ShowGuide, which would
        // replace this one.
        _lblGuideText.Text = T_GUIDE_EQUIPMENT_GROWTH_01.Text();
    }

    public void ActiveWorkEffect(Action effectDoneCallback) => PlayWork(_objRunFX, _rscItemSlot, effectDoneCallback);

    public void ShowResult(ItemData itemData) => _wig_growthAttributeResult.ShowResult(itemData);

    public void OnTouchRun()
    {
        if (
            _targetItem is not { } target
            || _rscItem is not { } food
            || !ItemPrompts.CheckGold(_enoughGold)
            || !ItemPrompts.CheckMaterial(_enoughMaterial && _enoughEnchantMaterial)
        )
            return;

        _wig_growthAttributeResult.Open();
        _wig_growthAttributeResult.SetTargetItemSlot(target);
        _wig_growthAttributeResult.SetTargetRscItemInfo(target, food);
        // The experience arrives through a callback. It uses the local target, so a later change
        // of _targetItem does not alter which item is previewed.
        Logic.Items.CheckGrowthItemAddExp(
            food,
            exp => _wig_growthAttributeResult.SetChangeInfo(target.GrowthAttributeDataList, exp)
        );
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _objRunButton.OnTap(OnTouchRun);
        _targetItemSlot.SetCallbackWhenTouch(
            _ =>
            {
                Host?.Unregister(_targetItem);
                ShowGuide();
            },
            T_MESSAGE_BOX_ERROR_ITEM_NOT_SELECTED
        );
        _rscItemSlot.SetCallbackWhenTouch(_ => Host?.Unregister(_rscItem), T_MESSAGE_BOX_ERROR_ITEM_NOT_SELECTED);
        // Puts the tab into its empty state, with no items and the first guide text.
        Clear(null);
    }

    private void ShowGuide() =>
        _lblGuideText.Text = (
            _targetItem is null ? T_GUIDE_EQUIPMENT_GROWTH_02
            : _rscItem is null ? T_GUIDE_EQUIPMENT_GROWTH_03
            : T_GUIDE_EQUIPMENT_GROWTH_04
        ).Text();

    /// <summary>
    /// Returns false when an item or a price is missing, and then leaves the cost slots untouched.
    /// </summary>
    private bool SetGrowthInfo()
    {
        if (_targetItem is null || _rscItem is null || SmithyPrices.ForFeeding(_targetItem) is not { } price)
            return false;

        var portion = SmithyPrices.PortionFor(_targetItem);
        // A piece of equipment is enough by itself, while stacked material must cover a whole
        // portion: a stack of 3 against a portion of 5 is too little.
        _enoughEnchantMaterial = _rscItem.IsEquipment || _rscItem.ItemStack >= portion;
        if (!_rscItem.IsEquipment)
            _rscItemSlot.SetCountCheckLabel(_rscItem.ItemStack, portion, true, Formats.White, Formats.Short);
        // The first material is the one shown and checked, so a price must list at least one.
        var (material, count) = price.Materials[0];
        _enoughGold = _goldSlot.ShowGoldCost(price.Money);
        _enoughMaterial = _stoneSlot.ShowItemCost(material, count, slash: false);
        _btnPurchase.LeadToSourceOf(material);
        return true;
    }
}
