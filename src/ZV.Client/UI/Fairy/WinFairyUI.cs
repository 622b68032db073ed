/*
 * Holds the window's list of fairies, the current selection and the answers to requests. Init
 * picks a fairy, builds the cards and draws the details; a touched card comes back through
 * SelectedFairySlot, which redraws for the new choice. Buttons send requests through Logic.Fairy,
 * and the Update methods show the results, those for summoning, growth and feeding behind a
 * presentation. While _isClickLock is set, selection and redrawing on bag changes are held back.
 * The selection is shared with the details and the feeding mode.
 */
using static ZV.UI.CompanionLook;

namespace ZV.UI;

/// <summary>Where fairies are summoned, equipped, grown and fed.</summary>
public sealed partial class WinFairyUI()
    : CompanionWindow<WinFairyUI.FairySlotCellData>(ID, "FX_UI_Guardian_Fairy_Get"),
        IWindow
{
    private const float AnswerDelay = 0.5f;

    private UIReuseGrid _reuseGridFairyList = null!;
    private SceneObject _obtainButtonObject = null!;
    private SceneObject _obtainCourseButtonObjct = null!;
    private SceneObject _equipButtonObject = null!;
    private SceneObject _unEquipButtonObject = null!;
    private SceneObject _enableEnchantButtonObject = null!;
    private SceneObject _enableEvolutionButtonObject = null!;
    private SceneObject _disableEvolutionButtonObject = null!;
    private List<SceneObject> _energyIconBtns = [];
    private SceneObject _energyToolTip = null!;

    private List<FairyInfo> _viewFairyList = [];
    private FairyInfo _selectedFairyInfo = null!;
    /// <summary>
    /// The fairy as it was before an upgrade, for the left side of the comparison in the result
    /// box.
    /// </summary>
    private FairyInfo? _reserveFairyInfo;

    public static WinID ID => WinID.Fairy;

    /// <summary>The outcome of the last request is still to be shown.</summary>
    public bool IsPresenting => _isClickLock;

    protected override UIReuseGrid Cells => _reuseGridFairyList;

    protected override Followed[] Follows => [Holdings.Bag];

    /// <summary>
    /// The selected fairy must have a record; without one this throws.
    /// </summary>
    private long FairyIdx => _selectedFairyInfo.DBData!.FairyIdx;

    /// <summary>Paints the icons of all fairies and their materials, which the window shows at once.</summary>
    public static Func<Texture?[]> IconsToPaint()
    {
        // The names are gathered at the call, but the icons are drawn when the returned function
        // runs. Distinct keeps an icon shared by several rows from being drawn more than once.
        string[] names =
        [
            .. Design
                .GetAllData_Fairy()
                .Values.Select(row => row.IconName)
                .Concat(
                    Design
                        .GetAllData_Item()
                        .Values.Where(row => row.Middle == IC_Middle_FairyMaterial)
                        .Select(row => row.IconName)
                )
                .Distinct(),
        ];
        return () => [.. names.Select(ResourceManager.DrawIcon)];
    }

    public override void Init()
    {
        ResetView();
        ShowMode(charging: false);
        _energyToolTip.SetActive(false);
        Me.FairyContainer.CalcTotalPossessionStat();
        // Hidden fairies are left out here, so an equipped but hidden one isn't preselected. The
        // choice falls on the last equipped fairy, then the first owned one, then the first in the
        // container, which must not be empty.
        var owned = Me.FairyContainer.FairyInfos.FindAll(fairy => fairy.IsObtained && fairy.ZParamData.Hide != 1);
        _selectedFairyInfo =
            owned.FindLast(fairy => fairy.DBData!.IsEquipped)
            ?? owned.FirstOrDefault()
            ?? Me.FairyContainer.FairyInfos[0];
        // The selection has to be made before this, because each card is marked as selected by
        // comparing it with _selectedFairyInfo.
        Relist();
        _totalPossessionStatViewer.Init(Me.FairyContainer.TotalPossessionStat);
        _UpdateSelectedFairyModel();
        ShowDetails();
    }

    public override void ReOpen()
    {
        // A window reopened in feeding mode returns to the normal view, with its cards and energy
        // refreshed.
        if (_isEnergyChargeMode)
            _ClickedEnergyChargeTitle();
    }

    public override void OnCloseWindow()
    {
        base.OnCloseWindow();
        BadgeManager.ForgetAll(BadgeType.Fairy);
        Logic.Fairy.CheckBadge();
    }

    public override void update(float elapsed_time)
    {
        // The time is compared on each update, so the buttons become ready again when the wait
        // runs out, without any event.
        var ready = Time.UtcNow >= Logic.Fairy.activeToggleEquipTime;
        _equipButtonObject.SetReady(ready);
        _unEquipButtonObject.SetReady(ready);
    }

    public bool SelectedFairySlot(FairyInfo selectedFairyInfo)
    {
        // False tells the caller that nothing changed, either because a result is being presented
        // or because this fairy is selected already.
        if (_isClickLock || selectedFairyInfo == _selectedFairyInfo)
            return false;

        _selectedFairyInfo = selectedFairyInfo;
        // The existing cells are marked anew by comparing fairies, so the list needn't be rebuilt.
        Cells.Select<FairySlotCellData>(cell => cell.fairyInfo == selectedFairyInfo);
        _UpdateSelectedFairyModel();
        ShowDetails();
        return true;
    }

    /// <summary>
    /// Makes a new FairyInfo from the given one, to be compared with the selected fairy later. It
    /// must be called before the upgrade changes that fairy, or both sides of the result would
    /// match.
    /// </summary>
    public void SetReserveFairyInfo(FairyInfo fairyInfo) => _reserveFairyInfo = new(fairyInfo);

    public void UpdateObtainFairy(Action? alarmCallback) =>
        PresentSummon(
            () =>
            {
                // Cards are rebuilt from the list already collected, so a new fairy keeps its
                // place, even under a filter that would now drop it, until the next Relist.
                _CreateFairySlotCellDatas();
                ShowGrowth();
            },
            alarmCallback
        );

    public void UpdateEquipFairy()
    {
        // An answer may arrive when the window isn't active; there is then nothing to redraw.
        if (!IsActive())
            return;

        RebindCells();
        _UpdateSelectedFairyButtons();
    }

    public void UpdateUnEquipFairy() => UpdateEquipFairy();

    public void UpdateEnchantFairy(int prevBattlePower) =>
        PresentUpgrade(
            prevBattlePower,
            eMessageBox.EnchantFariyResult,
            T_WINDOW_RIDE_ESSENCE_ENCHANT_RESULT_POPUP_TITLE,
            () => BMPopupManager.Instance.CheckBMPopup(BMActiveType.BM_FairyUpgrade, [])
        );

    public void UpdateEvolutionFairy(int prevBattlePower) =>
        PresentUpgrade(
            prevBattlePower,
            eMessageBox.EvolutionFariyResult,
            T_WINDOW_RIDE_EVOLUTION_RESULT_POPUP_TITLE,
            () => BMPopupManager.Instance.CheckBMPopup(BMActiveType.BM_FairyEvolution, [(byte)Grade])
        );

    protected override void OnCreate()
    {
        base.OnCreate();
        Hook(
            _obtainButtonObject,
            () =>
                AskToSummon(
                    T_WINDOW_FAIRY_OBTAIN_POPUP_TITLE,
                    T_WINDOW_FAIRY_OBTAIN_POPUP_DESC,
                    FairyName,
                    () => Logic.Fairy.ReqActiveFairy(_selectedFairyInfo.ZParamData.ID)
                )
        );
        Hook(_equipButtonObject, () => Logic.Fairy.ReqEquipFairy(FairyIdx));
        Hook(_unEquipButtonObject, () => Logic.Fairy.ReqUnEquipFairy(FairyIdx));
        // Both buttons open the same upgrade window with the selected fairy.
        Hook(_enableEnchantButtonObject, OpenUpgrade);
        Hook(_enableEvolutionButtonObject, OpenUpgrade);
        _disableEvolutionButtonObject.OnTap(() => Prompts.Tell(T_WINDOW_FAIRY_MAX_GRADE));
        _obtainCourseButtonObjct.OnTap(() =>
        {
            Logic.Fairy.ObtainCourse(_selectedFairyInfo.ZParamData.ID, out var nodes);
            ShowSources(nodes);
        });
        _energyIconBtns.ForEach(icon => icon.OnTap(() => _energyToolTip.SetActive(true)));
        HookEnergyCharge();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        _energyChargeFX.Destroy();
        _energyEffectFX.Destroy();
    }

    protected override void Redraw()
    {
        // The end of a meal or a summon shows what it has changed.
        if (_isClickLock)
            return;

        if (_isEnergyChargeMode)
        {
            // Rebuilds the entries from the changed bag, while the choices in the meal are kept.
            _CreateEnergyChargeItemList();
            return;
        }

        UpdateEquipFairy();
        // The material counts come from the bag, which this window follows, so they are refreshed
        // along with the cards and buttons.
        _UpdateSelectedFairyMaterialItemSlot();
    }

    protected override void Relist()
    {
        // The cards are made from _viewFairyList, so the list must be collected first.
        _CollectViewFairyList();
        _CreateFairySlotCellDatas();
    }

    private void _CollectViewFairyList()
    {
        _viewFairyList = Me.FairyContainer.FairyInfos.FindAll(fairy =>
            fairy.ZParamData.Hide != 1 && Passes(fairy.IsObtained)
        );
        // False sorts before true, so owned fairies lead, and each half follows Order. Under other
        // filters the container's order stays.
        if (_currentFilterMode == CostumeContainer.ListFilterType.All)
            _viewFairyList = [.. _viewFairyList.OrderBy(fairy => (!fairy.IsObtained, fairy.ZParamData.Order))];
    }

    private void _CreateFairySlotCellDatas() =>
        Cells.SetItems(
            _viewFairyList.Select(fairy => new FairySlotCellData(fairy)
            {
                Selected = fairy == _selectedFairyInfo,
                isUpdateBadge = true,
            })
        );

    private void OpenUpgrade() => WorldScreen.Open<WinFairyUpgrade>()?.Init(_selectedFairyInfo);

    /// <summary>
    /// Brings the totals, details and badge up to date after a summon or an upgrade; the cards are
    /// refreshed by the callers beforehand.
    /// </summary>
    private void ShowGrowth()
    {
        _totalPossessionStatViewer.UpdataStatData(Me.FairyContainer.TotalPossessionStat);
        ShowDetails();
        Logic.Fairy.CheckBadge();
    }

    private void PresentUpgrade(int prevBattlePower, eMessageBox kind, _ID_TextTable title, Action offerSales) =>
        Present(
            AnswerDelay,
            () =>
            {
                RebindCells();
                ShowGrowth();
                // The model is reloaded when an evolution reaches the top grade; after other
                // upgrades the loaded one stays.
                if (kind == eMessageBox.EvolutionFariyResult && _selectedFairyInfo.IsMaxGrade)
                    _UpdateSelectedFairyModel();
                MainHero.ShowPowerRise(prevBattlePower);
                // The box gets the reserved state as the old one and the selected fairy as the new
                // one. If nothing was reserved, the selected fairy stands on both sides and no
                // skill change appears.
                ShowResultBox<FairyResultBox>(kind, title, offerSales)
                    ?.Init(_reserveFairyInfo ?? _selectedFairyInfo, _selectedFairyInfo);
            }
        );

    /// <summary>A fairy as a card shows it.</summary>
    public sealed class FairySlotCellData(FairyInfo fairy) : IReuseCellData
    {
        public FairyInfo fairyInfo = fairy;
        public bool isClickLock;
        /// <summary>
        /// Set for cards in the list; a preview leaves it false, which keeps both badges off the
        /// card.
        /// </summary>
        public bool isUpdateBadge;
    }
}
