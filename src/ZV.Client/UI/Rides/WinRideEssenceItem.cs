/*
 * Enchants one essence of a mount by one or more steps at once. Init takes the mount and the
 * essence, draws panels and materials and starts the counter, whose callback previews the result
 * and its cost. The enable button sends the request; UpdateGradeUpRideEssence then plays the
 * effect and locks the window, and a second later ShowResult redraws it and opens the result box.
 * Essence, Chain and the prices are worked out from the mount and the index on each read, so they
 * follow the mount's present state.
 */
using static ZV.UI.CompanionLook;

namespace ZV.UI;

/// <summary>Enchants the essences of a mount.</summary>
public sealed class WinRideEssenceItem() : UpgradeWindow(ID), IWindow
{
    private const float RIDE_ESSENCE_GRADE_UP_UPDATE_TIME = 1;

    private List<EssenceItemUIInfo> _essenceItemUIInfos = [];
    private RideEssenceItemSlot _enchantResultEssenceItemSlot = null!;
    private List<RideElementItemSlot> _enchantMaterialElementItemSlots = [];
    private Grid _enchantMaterialItemSlotGrid = null!;
    private WigEnchantCounter _counter = null!;
    private SceneObject _enableEnchantButton = null!;
    private SceneObject _disableEnchantButton = null!;
    private List<SceneObject> _plus_buttons = [];
    private SceneObject _objBackSheild = null!;

    private RideInfo _rideInfo = null!;
    private int _selectedEssenceIndex;
    /// <summary>
    /// The row from before the enchant. When ShowResult runs, Essence already gives the new row,
    /// and the result box needs both ids.
    /// </summary>
    private int _reserveEnchantRideEssenceID;
    private bool _isClickLock;

    public static WinID ID => WinID.RideEssenceItem;

    private RideEssenceInfo Essence => _rideInfo.rideEssenceInfos[_selectedEssenceIndex];

    /// <summary>The selected essence's row and those that it can still reach.</summary>
    private List<Data_RideEssence> Chain => [.. RideInfo.EssenceChainFrom(Essence.DataRideEssence.ID)];

    public void Init(RideInfo rideInfo, int essenceIndex)
    {
        (_rideInfo, _selectedEssenceIndex) = (rideInfo, essenceIndex);
        // ShowResult comes back through Init, so this is also what ends the lock after an enchant.
        Lock(false);
        // Panels and stat offers are matched to the essences by index, so both lists need at least
        // as many entries as there are essences.
        foreach (var (i, essence) in rideInfo.rideEssenceInfos.Index())
            _essenceItemUIInfos[i].Show(essence, rideInfo.equipStatOpenInfos[i], i == essenceIndex);
        _counter.SetOnClickBtnCallback(_ => _ChangeCurrentEnchantCount());
        _UpdateMaterialElementItemInfo();
        // The first row of the chain is the present one, so 5 rows leave 4 steps. The material
        // slots are filled before this, because the counter's callback writes the costs into them.
        _counter.Begin(Chain.Count - 1, CanPay);
        _enchantMaterialElementItemSlots.ForEach(slot => slot.StopCompositionFx());
    }

    public void UpdateGradeUpRideEssence(int prevBattlePower)
    {
        // A hidden window skips the effect and the result box; the next Init draws the new state
        // anyway.
        if (!IsActive())
            return;

        _enchantResultEssenceItemSlot.PlayGradeUpFx();
        Lock(true);
        CallLater(RIDE_ESSENCE_GRADE_UP_UPDATE_TIME, () => ShowResult(prevBattlePower));
    }

    public void PlayCompositionFX(int slot_index)
    {
        // A direction of 0 plays nothing, and an index outside the list, such as -1, yields null
        // and is ignored.
        if (_material_get_manager.GetCompositionDirection() != 0)
            _enchantMaterialElementItemSlots.ElementAtOrDefault(slot_index)?.PlayCompositionFx();
    }

    public void UpdateCompositionUI()
    {
        // The count is set to the value it already has, so the player's choice outlasts the
        // composition.
        _counter.Choose(_counter.GetCount());
        _material_get_manager.UpdateCompositionUI();
    }

    public override void OnEscapeKeyByListner()
    {
        if (!_isClickLock)
            Close();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var (i, panel) in _essenceItemUIInfos.Index())
            panel.SceneObject.OnTap(
                () =>
                {
                    // Init would restart the counter, so a tap on the panel already selected must
                    // not reach it.
                    if (i == _selectedEssenceIndex)
                        return;

                    _material_get_manager.CloseAll();
                    Init(_rideInfo, i);
                },
                offset: false
            );
        // Buttons and slots are paired by position. The element id is read at the tap, because the
        // slots receive other elements when another essence is chosen.
        foreach (var (button, slot) in _plus_buttons.Zip(_enchantMaterialElementItemSlots))
            button.OnTap(() => SelectMaterial(slot.ElementID));
        _material_get_manager.DeSelectCallback = () => SelectMaterial(0);
        _enableEnchantButton.OnTap(() =>
        {
            _reserveEnchantRideEssenceID = Essence.DataRideEssence.ID;
            Logic.Ride.ReqGradeUpRideEssence(
                _rideInfo.rideData!.Idx,
                _reserveEnchantRideEssenceID,
                _counter.GetCount()
            );
        });
        // Names the first obstacle: the top level, then gold. When the money suffices, the
        // elements are taken to be what is missing.
        _disableEnchantButton.OnTap(() =>
            Prompts.Tell(
                Essence.IsMaxEnchantLevel ? T_SYSTEM_MESSAGE_MAX_UPGRADE_RIDE_ESSENCE
                : PriceOf(_counter.GetCount()).HasMoney ? T_SYSTEM_MESSAGE_NOT_ENOUGH_RIDE_ELEMENT
                : T_SYSTEM_MESSAGE_NOT_ENOUGH_GOLD
            )
        );
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        // Drops a ShowResult that is still waiting, so that it does not run for a closed window.
        // The lock left behind is lifted by the next Init.
        CancelCalls();
    }

    protected override void Redraw()
    {
        // The end of an enchant shows what it has changed.
        if (_isClickLock)
            return;

        ShowCost();
        _material_get_manager.RefreshPrice();
    }

    /// <summary>
    /// ToDictionary throws on a repeated key, so this relies on a price naming each element once,
    /// even when it is the sum of several rows.
    /// </summary>
    private static Dictionary<int, int> ElementsOf(Price price) =>
        price.Materials.ToDictionary(need => need.ItemID, need => need.Count);

    /// <summary>
    /// Each row carries the price of leaving it. Three steps from row A pay for A, B and C and end
    /// on D, so the row that is reached is not paid for.
    /// </summary>
    private Price PriceOf(int count) => Price.Sum([.. Chain.Take(count).Select(CompanionPrices.ForEssence)]);

    // A later row may ask for an element that the present one does not name.
    private bool CanPay(int count) =>
        PriceOf(count) is var price && Essence.IsAbleEnchant(price.Money, ElementsOf(price)) && price.HasMaterials;

    /// <summary>
    /// Flag and shield change together: the flag is what Escape and Redraw test, and the shield is
    /// the object shown over the window meanwhile.
    /// </summary>
    private void Lock(bool locked)
    {
        _isClickLock = locked;
        _objBackSheild.SetActive(locked);
    }

    private void SelectMaterial(int elementID) =>
        RideElementItemSlot.SelectOnly(_enchantMaterialElementItemSlots, elementID);

    private void _UpdateMaterialElementItemInfo()
    {
        var elements = Essence.MaterialRideElementInfos.FindAll(element => !element.IsInvalid);
        // The need is not known yet, so it starts at 0 with the badge hidden; ShowCost writes the
        // real values for the chosen count.
        _enchantMaterialElementItemSlots.Fill(elements, (slot, element) => slot.Init(element, ShowElement, 0, true));
        _enchantMaterialItemSlotGrid.Reposition();
        if (elements.Count > 0)
            _material_get_manager.SetMaterialProperty(
                elements.ConvertAll(element => element.DataRideElement!.ElementID)
            );
    }

    private void ShowElement(RideElementInfo element)
    {
        SelectMaterial(element.DataRideElement!.ElementID);
        ItemHelper.ShowMaterial(element.DataRideElement.ElementID);
    }

    private void _ChangeCurrentEnchantCount()
    {
        var count = _counter.GetCount();
        // The count serves as index into the chain: 0 is the present row and 2 is the row reached
        // after two steps. The count must therefore stay below the chain's length.
        var result = RideEssenceInfo.Unbound(Chain[count].ID);
        _enchantResultEssenceItemSlot.Init(result, null, isRideSummon: true);
        StatChanges stats = new(Essence.CalcEquipStat(), result.CalcEquipStat());
        _changeEffectViewer.SetInfo(null, null, stats.Added, stats.After);
        ShowCost();
    }

    private void ShowCost()
    {
        var count = _counter.GetCount();
        var price = PriceOf(count);
        var elements = ElementsOf(price);
        foreach (var slot in _enchantMaterialElementItemSlots)
        {
            // An element that the summed price does not name gets a need of 0, which any holding
            // meets.
            slot.UpdateCout(elements.GetValueOrDefault(slot.ElementID));
            // At the top level no further enchant can be paid for, so the badge is forced off.
            slot.UpdateBadge(Essence.IsMaxEnchantLevel);
        }
        ShowPrice(price.Money);
        _enableEnchantButton.ShowInsteadOf(_disableEnchantButton, CanPay(count));
    }

    private void ShowResult(int prevBattlePower)
    {
        // With all essences complete there is nothing left to enchant here and the window closes.
        // Otherwise Init lifts the lock and starts again from the new row. The power rise and the
        // result box follow in both cases.
        if (_rideInfo.IsAllEssenceEnchantComplete)
            Close();
        else
            Init(_rideInfo, _selectedEssenceIndex);
        MainHero.ShowPowerRise(prevBattlePower);
        ShowResultBox<MessageBoxEnchantRideEssenceResult>(
            eMessageBox.EnchantRideEssenceResult,
            T_WINDOW_RIDE_ESSENCE_ENCHANT_RESULT_POPUP_TITLE,
            () => BMPopupManager.Instance.CheckBMPopup(BMActiveType.BM_RideUpgrade, [])
        )
            ?.Init(_reserveEnchantRideEssenceID, Essence.DataRideEssence.ID);
    }
}
