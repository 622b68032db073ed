/*
 * Prepares a succession from a source and a target talisman. Each change of a slot goes through
 * SetItemSlot, which looks up the terms for the pair, prices them, sets the run button and drops
 * any chosen chance item. Running does not send anything from here: it opens the result popup with
 * both talismans for a check. The host window keeps its own record of the two, so removals made
 * here are reported to it and the grid is rebuilt.
 */
using Shared;
using static ZParam3.ZParamData_Ziv.ProbControlType;

namespace ZV.UI;

/// <summary>Holds the two talismans of a succession, with its chance and price.</summary>
public sealed class WigTalismanSuccession : Widget, IEscapeKeyListener, IConnectListner
{
    private SceneObject _objRunButton = null!;
    private ItemSlot _rscItemSlot = null!;
    private ItemSlot _targetItemSlot = null!;
    private Label _rscName = null!;
    private Label _targetName = null!;
    private SceneObject _costGroup = null!;
    private Label _rateLabel = null!;
    private ItemSlot _stoneSlot = null!;
    private Label _stoneLabel = null!;
    private ItemSlot _goldSlot = null!;
    private SceneObject _btnPurchase = null!;
    private SceneObject _subResourceBtn = null!;
    private ItemSlot _subResourceSlot = null!;
    private Label _guideLabel = null!;
    private WigTalismanSuccessionResult _wigResult = null!;
    private SceneObject _goEventUpNotice = null!;
    private TalismanData? _rscTalismanData;
    private TalismanData? _targetTalismanData;
    private Data_TalismanSuccessionInfo? _talismanSuccessionInfo;
    private ProbControlType _activeEventProbType;
    /// <summary>
    /// The base chance in percent, 0 to 100, without the chance item; RateWith adds that.
    /// </summary>
    private float _rate;
    private bool _enoughGold;
    private bool _enoughStone;

    /// <summary>
    /// Looked up through the parents on each use, and null outside the window; the calls on it are
    /// then skipped.
    /// </summary>
    private WinTalisman? Host => GetComponentInParent<WinTalisman>();

    public void SetItemSlot(TalismanData? talismanData, bool isResource)
    {
        if (isResource)
            _rscTalismanData = talismanData;
        else
            _targetTalismanData = talismanData;
        // Both slots are redrawn and the terms looked up again, since these depend on the pair and
        // not on the side that changed.
        _rscItemSlot.ShowTalisman(_rscTalismanData, _rscName);
        _targetItemSlot.ShowTalisman(_targetTalismanData, _targetName);
        SetTalismanSuccessionInfo();
    }

    /// <summary>
    /// Starts over with the given talisman as source, or with none; the target is emptied either
    /// way.
    /// </summary>
    public void Clear(TalismanData? talismanData)
    {
        _wigResult.Close();
        SetItemSlot(talismanData, true);
        SetItemSlot(null, false);
    }

    public void SetTalismanSuccessionInfo()
    {
        _talismanSuccessionInfo = TalismanPrices.TermsOf(_rscTalismanData, _targetTalismanData);
        // Sets _rate, so it must come before SetProbUpItem below, which writes the rate label from
        // it.
        RefreshPrice();
        _costGroup.SetActive(_talismanSuccessionInfo is not null);
        _guideLabel.Text =
            _rscTalismanData is null ? T_COMMON_TALISMAN_SUCCESSION_GUIDE_02.Text()
            : _targetTalismanData is null ? T_COMMON_TALISMAN_SUCCESSION_GUIDE_04.Text()
            : "";
        // A new pair starts without a chance item, so one picked for the earlier pair is not
        // carried over.
        SetProbUpItem(null);
    }

    /// <summary>Holds the price against what is owned by now.</summary>
    public void RefreshPrice()
    {
        // Lowered first, so that without terms both stay false and the button is off.
        _enoughGold = _enoughStone = false;
        if (_talismanSuccessionInfo is { } terms)
            ShowTerms(terms);
        _objRunButton.SetUsable(
            _enoughGold && _enoughStone,
            why: _talismanSuccessionInfo is null ? T_REFUSED_CHOOSE_TALISMAN
                : _enoughStone ? T_SYSTEM_MESSAGE_NOT_ENOUGH_GOLD
                : T_SYSTEM_MESSAGE_NOT_ENOUGH_MATERIAL
        );
    }

    public void SetActive_Succession_EventProbText(bool active, ProbControlType activeEventType)
    {
        // Only remembered here; ShowTerms reads it the next time the price is worked out.
        _activeEventProbType = active ? activeEventType : ProbControlType_None;
        _goEventUpNotice.SetActive(active);
    }

    public void Set_Succession_Equip_DropBoard_Refresh_Callback(Action? callback) =>
        _wigResult.Set_Succession_Equip_DropBoard_Refresh_Callback(callback);

    /// <summary>
    /// Escape and a reconnect both drop the source and the target, so the choice starts afresh.
    /// </summary>
    public void OnTouchEscapeKey() => RemoveMaterial();

    public void OnReconnectedGameServer() => RemoveMaterial();

    public void OnDisconnectedGameServer() { }

    protected override void OnCreate()
    {
        base.OnCreate();
        _objRunButton.OnTap(_onTouchRun);
        _rscItemSlot.SetCallbackWhenTouch((ItemSlot _) => RemoveMaterial(), T_REFUSED_CHOOSE_TALISMAN);
        _targetItemSlot.SetCallbackWhenTouch((ItemSlot _) => RemoveTarget(), T_REFUSED_CHOOSE_TALISMAN);
        _btnPurchase.OnTap(() =>
            MaterialSelectSlot.OpenShop(
                _talismanSuccessionInfo is { } terms ? TalismanPrices.ForSuccession(terms).Materials[0].ItemID : 0
            )
        );
        _subResourceBtn.OnTap(ChooseProbUpItem);
        _wigResult.Set_Succession_ItemSlot_Clear_Callback(RemoveMaterial);
        Clear(null);
    }

    private void ShowTerms(Data_TalismanSuccessionInfo terms)
    {
        var chance = _activeEventProbType switch
        {
            ProbControlType_TalismanSuccession_1 => terms.EventSuccessionProb_01,
            ProbControlType_TalismanSuccession_2 => terms.EventSuccessionProb_02,
            _ => terms.SuccessionProb,
        };
        // Design chances are in hundredths of a percent: 2550 becomes 25.5.
        _rate = Math.Clamp(chance / 100f, 0, 100);
        var price = TalismanPrices.ForSuccession(terms);
        var (stone, stones) = price.Materials[0];
        _enoughGold = price.HasMoney;
        // Terms that ask for no stones at all count as not payable, so the run button stays off.
        _enoughStone = stones > 0 && price.HasMaterials;
        _goldSlot.SetInfo(CurrencyType.Gold, price.Money);
        _goldSlot.SetCountCheckLabel(Holdings.Gold, price.Money, false, Formats.White, Formats.Short);
        _stoneSlot.SetInfo(stone, stones);
        _stoneSlot.SetCountCheckLabel(
            Holdings.CountOf(stone),
            stones,
            true,
            _enoughStone ? Formats.White : Formats.Disabled,
            Formats.Disabled
        );
        _stoneLabel.Text = Names.Item(stone);
    }

    /// <summary>
    /// Adds the item's bonus to the base and caps the sum: 25.5 with a Prob of 1000 gives 35.5, and
    /// 95 with the same gives 100. A null item matches no row and adds 0.
    /// </summary>
    private float RateWith(Data_Item? item) =>
        Math.Clamp(
            _rate
                + (
                    Design.GetAllData_SuccessionProbUpInfo().Values.FirstOrDefault(row => row.ItemID == item?.ID)?.Prob
                    ?? 0
                ) / 100f,
            0,
            100
        );

    private void ShowRate(Data_Item? item) => _rateLabel.Text = $"{RateWith(item)}%".Tinted(Formats.Chance);

    private void SetProbUpItem(Data_Item? item)
    {
        // The popup gets the item too, so the choice shown here and the one it works with stay the
        // same, null included.
        _wigResult.Set_ProbUp_Item(item);
        ShowRate(item);
        _subResourceSlot.EmptySlot();
        if (item is null)
            return;

        _subResourceSlot.SetInfo(item, 0);
        _subResourceSlot.SetCountCheckLabel(Holdings.CountOf(item.ID), 1);
    }

    /// <summary>
    /// The target cannot stay without its source, so both go. The grid is rebuilt once, at the end
    /// of RemoveTarget.
    /// </summary>
    private void RemoveMaterial()
    {
        SetItemSlot(null, true);
        Host?.Set_Succession_TalismanIdx(isTargetClear: false, isMeterialClear: true);
        RemoveTarget();
    }

    private void RemoveTarget()
    {
        SetItemSlot(null, false);
        Host?.Set_Succession_TalismanIdx(isTargetClear: true, isMeterialClear: false);
        Host?.BuildHaveItemGrid();
    }

    private void _onTouchRun()
    {
        // Checked again at the tap, so the popup opens only with both talismans set and the price
        // covered.
        if (
            !_enoughGold
            || !_enoughStone
            || _rscTalismanData is not { } material
            || _targetTalismanData is not { } target
        )
            return;

        _wigResult.Open();
        _wigResult.Set_Rsc_Target_TalismanData_StatInfo(material, target);
        _wigResult.SetCheckInfo();
        _wigResult.Set_Rsc_Target_Talisman_Label(material, target);
        _wigResult.Set_Check_Rsc_Talisman_Slot(material);
    }

    private void ChooseProbUpItem()
    {
        if (
            Prompts.Show<MessageBoxMaterialSelect>(
                eMessageBox.MaterialSelect,
                T_ITEM_SUBCATEGORY_110,
                T_COMMON_TALISMAN_SUCCESSION_PROB.Text()
            )
            is not { } box
        )
            return;

        // Rows whose item has no design data are left out. The slots must exist before the toggle
        // callback is attached further down.
        box.SetItems([
            .. Design
                .GetAllData_SuccessionProbUpInfo()
                .Values.Select(row => Design.GetData_Item(row.ItemID))
                .OfType<Data_Item>(),
        ]);
        box.SetRateInfo(_rate, 0);
        // Confirming stays off until something is ticked; Preview turns it on.
        box.setButtonEnabledWithColor(MessageBox.ButtonType._1, false, T_MESSAGE_BOX_ERROR_ITEM_NOT_SELECTED);
        box.Set_Child_Slot_Toggle_Change_Callback(() => Preview(box));
        // Leaving by escape or by the second button drops the chance item and puts back the plain
        // rate that Preview may have changed.
        box.SetCallbackTouchEscape(() => SetProbUpItem(null));
        box.setButtonInfo(MessageBox.ButtonType._2, () => SetProbUpItem(null));
        box.setButtonInfo(
            MessageBox.ButtonType._1,
            () =>
            {
                var item = box.GetSelectedItem();
                // What is held is counted at the tap, not when ticked. An item not held is dropped
                // and a notice shown instead.
                var held = item is not null && Holdings.CountOf(item.ID) > 0;
                SetProbUpItem(held ? item : null);
                if (!held)
                    Prompts.Notice(T_ITEM_SUBCATEGORY_110, T_SYSTEM_MESSAGE_NOT_ENOUGH_MATERIAL);
            }
        );
    }

    private void Preview(MessageBoxMaterialSelect box)
    {
        var item = box.GetSelectedItem();
        box.setButtonEnabledWithColor(
            MessageBox.ButtonType._1,
            item is not null,
            T_MESSAGE_BOX_ERROR_ITEM_NOT_SELECTED
        );
        // 0 tells the box to show the base rate alone.
        box.SetRateInfo(_rate, item is null ? 0 : RateWith(item));
        // Updates the label in the tab behind the box as well, without storing the item; only
        // confirming does that.
        ShowRate(item);
        if (item is null || Holdings.CountOf(item.ID) > 0)
            return;

        Prompts.Ask(
            T_WINDOW_BAG_LACKMATERIAL,
            T_MB_MESSAGE_ASK_GO_TO_MARKET_MATERIAL_SHORTAGE,
            () =>
            {
                // The box and the chosen pair are dropped before the shop opens, so no half-made
                // succession waits behind it.
                box.Close();
                RemoveMaterial();
                MaterialSelectSlot.OpenShop(item.ID);
            },
            () => box.Get_MaterialSelectSlots().ForEach(slot => slot.InitToggle())
        );
    }
}
