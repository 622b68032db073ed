/*
 * Runs the mount window: a list of reused cards, a 3D view and the details of the selected mount.
 * Init picks a mount, builds the list and draws everything, and SelectedRideSlot moves the
 * selection. The buttons send requests, and the Update methods redraw when a result has come.
 * List, model and details all read _selectedRideInfo, so it has to be set before they are drawn.
 * While _isClickLock is set, a tap on a card and Redraw have no effect.
 */
using static ZV.UI.CompanionLook;

namespace ZV.UI;

/// <summary>Where mounts are summoned, equipped, chosen as the look, and grown.</summary>
public sealed class WinRideUI() : CompanionWindow<WinRideUI.RideSlotCellData>(ID, "FX_UI_Conveyance_FirstCall"), IWindow
{
    private UIReuseGrid _reuseGridRideItemList = null!;
    private WigRideUIViewer _wigRideViewer = null!;
    private List<StatUIInfo> _seletedStatUIInfos = [];
    private SceneObject _equipButton = null!;
    private SceneObject _unEquipButton = null!;
    private SceneObject _displayButton = null!;
    private SceneObject _unDisplayButton = null!;
    private SceneObject _enableEnchantButton = null!;
    private SceneObject _enableEvolutionButton = null!;
    private SceneObject _disableEvolutionButton = null!;
    private SceneObject _enableSummonButton = null!;
    private SceneObject _GetCourseButton = null!;
    private Label _nameLabel = null!;
    private List<RideEssenceItemSlot> _essenceSlots = [];
    private List<RideEssenceToolTip> _essenceToolTips = [];
    private Label _moveSpeedLabel = null!;
    private Picture _displayInfoTex = null!;

    private List<RideInfo> _viewRideList = [];
    private RideInfo _selectedRideInfo = null!;

    public static WinID ID => WinID.Ride;

    protected override UIReuseGrid Cells => _reuseGridRideItemList;

    /// <summary>
    /// The bag is followed because whether a mount can be summoned or evolved depends on what is
    /// held.
    /// </summary>
    protected override Followed[] Follows => [Holdings.Bag];

    private Data_RideInfo Row => _selectedRideInfo.CurrentDataRideInfo;
    /// <summary>
    /// Valid only for an owned mount, because rideData is taken as present. The equip and display
    /// buttons that use it are offered only for owned mounts.
    /// </summary>
    private long RideIdx => _selectedRideInfo.rideData!.Idx;

    /// <summary>What the mount adds to the hero's pace, in percent.</summary>
    public static float SpeedOf(RideInfo ride) =>
        100f * ride.CurrentDataRideInfo.MoveSpeed / Math.Max(1, MyHero?.getStat().getStat(STAT_MoveSpeedBase) ?? 0);

    /// <summary>
    /// Reports the first obstacle in the order last evolution, gold, soul stones. What remains is
    /// put down to the essences, so a mount that could evolve would get that message too; call it
    /// only when evolution is refused.
    /// </summary>
    public static void TellWhyNoEvolution(RideInfo ride) =>
        Prompts.Tell(
            ride switch
            {
                { IsMaxEvolution: true } => T_SYSTEM_MESSAGE_MAX_EVOLUTION_RIDE,
                { IsEnoughEvolutionGold: false } => T_SYSTEM_MESSAGE_NOT_ENOUGH_GOLD,
                { IsEnoughSoulStone: false } => T_SYSTEM_MESSAGE_NOT_ENOUGH_RIDE_SOULSTONE,
                _ => T_SYSTEM_MESSAGE_NOT_ENOUGH_RIDE_ESSENCE_EVOLUTION_LEVEL,
            }
        );

    public override void Init()
    {
        ResetView();
        var owned = Me.RideContainer.RideInfos.FindAll(ride => ride.IsSummoned && ride.CurrentDataRideInfo.Hide != 1);
        // Prefers the equipped mount, then the first owned one, then the first in the container,
        // which must therefore not be empty.
        _selectedRideInfo =
            owned.Find(ride => ride.rideData!.IsEquipped) ?? owned.FirstOrDefault() ?? Me.RideContainer.RideInfos[0];
        // Follows the choice above, because Relist marks the selected cell by comparing each mount
        // with it.
        Relist();
        _totalPossessionStatViewer.Init(Me.RideContainer.TotalPossessionStat);
        ShowModel();
        ShowDetails();
    }

    public override void OnCloseWindow()
    {
        base.OnCloseWindow();
        // The badges are forgotten before RefreshBadge runs, so that it works from the cleared
        // state.
        BadgeManager.ForgetAll(BadgeType.Ride);
        Logic.Ride.RefreshBadge();
    }

    public override void update(float elapsed_time)
    {
        var now = Time.UtcNow;
        // Equip and unequip share one time, display and undisplay another, so using one button of
        // a pair also holds back its counterpart.
        _equipButton.SetReady(now >= Logic.Ride.activeToggleEquipTime);
        _unEquipButton.SetReady(now >= Logic.Ride.activeToggleEquipTime);
        _displayButton.SetReady(now >= Logic.Ride.activeToggleDisplayTime);
        _unDisplayButton.SetReady(now >= Logic.Ride.activeToggleDisplayTime);
    }

    public bool SelectedRideSlot(RideInfo selectedRideInfo)
    {
        // Choosing the same mount again returns false, which spares loading its model a second
        // time.
        if (_isClickLock || selectedRideInfo == _selectedRideInfo)
            return false;

        _selectedRideInfo = selectedRideInfo;
        Cells.Select<RideSlotCellData>(cell => cell.rideInfo == selectedRideInfo);
        ShowModel();
        ShowDetails();
        return true;
    }

    public void UpdateEquip(int prevBattlePower)
    {
        Refresh();
        MainHero.ShowPowerRise(prevBattlePower);
    }

    public void UpdateDisplay() => Refresh();

    public void UpdateGradeUpRideElement() => Refresh();

    public void UpdateGradeUpRideEssence() => Refresh();

    /// <summary>
    /// Refresh is handed over instead of being called, so that the new state is drawn when the
    /// presentation calls for it.
    /// </summary>
    public void UpdateSummonRide(Action? alarmCallback) => PresentSummon(Refresh, alarmCallback);

    public void UpdateEvolutionRide(int prevBattlePower)
    {
        if (!IsActive())
            return;

        Refresh();
        // Refresh leaves the 3D view alone, and the evolved row may name another prefab, so the
        // model is shown anew here.
        ShowModel();
        MainHero.ShowPowerRise(prevBattlePower);
        // The mount has already evolved at this point, so its former state comes from
        // PrevEvolutionRideInfo. Without one, the box gets the same mount for both sides.
        ShowResultBox<MessageBoxEvolutionRideResult>(
            eMessageBox.EvolutionRideResult,
            T_WINDOW_RIDE_EVOLUTION_RESULT_POPUP_TITLE,
            () => BMPopupManager.Instance.CheckBMPopup(BMActiveType.BM_RideEvolution, [(byte)Row.RideStar])
        )
            ?.Init(_selectedRideInfo.PrevEvolutionRideInfo ?? _selectedRideInfo, _selectedRideInfo);
        // Lets taps on cards and Redraw through again once the evolution has been presented.
        _isClickLock = false;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Hook(_equipButton, () => Logic.Ride.ReqEquipRide(RideIdx));
        Hook(_unEquipButton, () => Logic.Ride.ReqUnEquipRide(RideIdx));
        Hook(_displayButton, () => Logic.Ride.ReqDisplayItem(RideIdx));
        Hook(_unDisplayButton, () => Logic.Ride.ReqUnDisplayItem(0));
        // Opens on the first essence; the player changes to another inside that window.
        Hook(_enableEnchantButton, () => WorldScreen.Open<WinRideEssenceItem>()?.Init(_selectedRideInfo, 0));
        Hook(_enableEvolutionButton, () => WorldScreen.Open<WinRideEvolution>()?.Init(_selectedRideInfo));
        Hook(_disableEvolutionButton, () => TellWhyNoEvolution(_selectedRideInfo));
        Hook(
            _enableSummonButton,
            () =>
                AskToSummon(
                    T_WINDOW_RIDE_SUMMON_POPUP_TITLE,
                    T_WINDOW_RIDE_SUMMON_POPUP_DESC,
                    Names.Ride(Row.ID),
                    () => Logic.Ride.ReqActiveRide(Row.ID)
                )
        );
        Hook(
            _GetCourseButton,
            () =>
            {
                // The way to a mount is looked up by the first row of its evolution line and that
                // row's material, whichever row is the current one.
                var first = _selectedRideInfo.EvolutionDataRideInfos[0];
                Logic.Ride.GetCourse(first.ID, first.EvolutionMaterialItemID, out var nodes);
                ShowSources(nodes);
            }
        );
    }

    protected override void Redraw()
    {
        // The end of a summon shows what it has changed.
        if (_isClickLock)
            return;

        // Only cards and buttons are redrawn. The model, name and stats do not hang on the bag, so
        // a change there does not load the model again.
        RebindCells();
        ShowButtons(_selectedRideInfo);
    }

    protected override void Relist()
    {
        // Hidden mounts and those that fail the filter are left out. False sorts before true, so
        // the negated flag puts owned mounts first, and Order ranks the mounts within each group.
        _viewRideList =
        [
            .. Me
                .RideContainer.RideInfos.Where(ride => ride.CurrentDataRideInfo.Hide != 1 && Passes(ride.IsSummoned))
                .OrderBy(ride => (!ride.IsSummoned, ride.CurrentDataRideInfo.Order)),
        ];
        // The cells are created anew, so the selection has to be carried over into them; a
        // selected mount that is filtered out simply has no marked cell.
        Cells.SetItems(
            _viewRideList.Select(ride => new RideSlotCellData(ride) { Selected = ride == _selectedRideInfo })
        );
    }

    private void Refresh()
    {
        // Stands before the activity test, so that the badges are brought up to date even while
        // the window is closed.
        Logic.Ride.RefreshBadge();
        if (!IsActive())
            return;

        RebindCells();
        _totalPossessionStatViewer.UpdataStatData(Me.RideContainer.TotalPossessionStat);
        ShowDetails();
    }

    private void ShowModel() => _wigRideViewer.Show(Row.PrefabName);

    private void ShowDetails()
    {
        var ride = _selectedRideInfo;
        _nameLabel.Text = Graded(Row.RideStar, Names.Ride(Row.ID));
        _moveSpeedLabel.Text = Formats.Percent(SpeedOf(ride));
        // An unowned mount shows no stars, though the name above is still graded by its row.
        ShowStars(_gradeRoot, ride.IsSummoned ? Row.RideStar : 0);
        ShowButtons(ride);
        ShowEssences(ride);
        ShowPossession(
            _seletedStatUIInfos,
            ride.possessionStatOpenInfos.Select(offer => (offer.statType, offer.statValue, offer.grade)),
            ride.CalcPossessionStat(isCheckSummon: true),
            T_WINDOW_RIDE_POSSESSSION_STAT_OPEN_MESSAGE_WHEN_SUMMON,
            T_WINDOW_RIDE_POSSESSSION_STAT_OPEN_MESSAGE_WHEN_EVOLUTION
        );
        // The mount on display need not be the selected one, so it is searched for in the whole
        // container. With none on display the picture goes off.
        var displayed = Me.RideContainer.RideInfos.Find(line => line.IsDisplay);
        _displayInfoTex.Enabled = displayed is not null;
        _displayInfoTex.ShowIcon(displayed?.CurrentDataRideInfo.IconName);
    }

    /// <summary>
    /// Ownership decides which buttons are offered. An unowned mount has summon or the way to get
    /// it. An owned one has the equip and display pairs, and enchanting until all essences are
    /// complete, after which evolution takes its place.
    /// </summary>
    private void ShowButtons(RideInfo ride)
    {
        var owned = ride.IsSummoned;
        _unEquipButton.ShowInsteadOf(_equipButton, ride.rideData is { IsEquipped: true }, owned);
        _unDisplayButton.ShowInsteadOf(_displayButton, ride.IsDisplay, owned);
        _enableSummonButton.ShowInsteadOf(_GetCourseButton, ride.IsAbleSummon, !owned);
        // Only the last evolution brings up the disabled button. A shortage of gold or soul stones
        // still leads to the evolution window, which makes its own check.
        _disableEvolutionButton.ShowInsteadOf(
            _enableEvolutionButton,
            ride.IsMaxEvolution,
            owned && ride.IsAllEssenceEnchantComplete
        );
        _enableEnchantButton.SetActive(owned && !ride.IsAllEssenceEnchantComplete);
    }

    private void ShowEssences(RideInfo ride)
    {
        // Slot, tooltip and stat offers are found by the essence's index, so these lists must be
        // at least as long as the mount's essences.
        foreach (var (i, essence) in ride.rideEssenceInfos.Index())
        {
            var tooltip = _essenceToolTips[i];
            // An open tooltip could still describe the mount shown before, so a redraw closes it.
            tooltip.SetShown(false);
            _essenceSlots[i].Init(essence, Explain, ride.IsSummoned);
            // Init has just hidden the badge; only an owned mount gets it worked out again.
            if (ride.IsSummoned)
                _essenceSlots[i].UpdateEssenceBadge();

            // Captures the tooltip, essence and index of this pass of the loop, so each slot
            // explains its own essence.
            void Explain()
            {
                tooltip.SetShown(true);
                tooltip.SetEssenceInfo(ride.IsSummoned, essence, ride.equipStatOpenInfos[i]);
            }
        }
    }

    /// <summary>A mount as a card shows it.</summary>
    public sealed class RideSlotCellData(RideInfo ride) : IReuseCellData
    {
        public RideInfo rideInfo = ride;
        /// <summary>
        /// Set by RideSlot.ShowPreview to draw the card without badges; the cells of the list leave
        /// it false.
        /// </summary>
        public bool isPreview;
    }
}
