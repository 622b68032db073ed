/*
 * Shows costumes under a dress tab and a weapon tab and keeps the hero, stats, materials and
 * buttons in step with the chosen card. The tab, filter, card lists and selection live in
 * Me.CostumeContainer, which the window's methods update before they draw. Opening builds the
 * lists and selects what is worn. Tabs, filters and answered requests go through Redraw, which
 * rebuilds the cards; a tapped card goes through ShowSelection, which leaves them in place.
 */
namespace ZV.UI;

/// <summary>The hero's costumes as cards, which can be tried on, made, enchanted and worn.</summary>
public sealed partial class WinCostume() : WindowBase(ID), IWindow
{
    private WigCostumeCharacterViewer _wigCostumeCharacterViewer = null!;
    private WigCostumeCardFilter _wigCostumeCardFilter = null!;
    private WigCostumeCardViewer _wigCostumeCardViewer = null!;
    private WigCostumeEffectViewer _wigCostumeEffectViewer = null!;
    private WigSelectCostumeEffectViewer _wigSelectCostumeEffectViewer = null!;
    private WigSelectCostumeEffectPopup _wigSelectCostumeEffectPopup = null!;
    private WigCostumeEnchantMaterialViewer _wigCostumeEnchantMaterialViewer = null!;
    private SceneObject _btnTabDress = null!;
    private SceneObject _btnTabWeapon = null!;
    private BadgeItem _badgeDress = null!;
    private BadgeItem _badgeWeapon = null!;
    private SceneObject _lblNotHave = null!;
    private Label _lblSelectCostumName = null!;
    /// <summary>
    /// The number of costume badges noted at opening; closing saves the badges only if the number
    /// has changed.
    /// </summary>
    private int _badgeCount;

    public static WinID ID => WinID.Costume;

    /// <summary>
    /// Looked up on each read, so code that runs after a request sees the card as it is then. It
    /// can be null, and callers have to allow for that.
    /// </summary>
    private static CostumeCardItemData? Selected => Me.CostumeContainer.GetSelectCardItemData();

    /// <summary>
    /// Null when the hero is not in the world, hence the conditional calls on it.
    /// </summary>
    private Hero? Model => _wigCostumeCharacterViewer.GetHero().InWorld();

    public override void OnOpenWindow()
    {
        base.OnOpenWindow();
        // Each opening starts with the filter at All, set before the lists are built, while the
        // tab stays as the container holds it.
        Me.CostumeContainer.CurrFilterType = CostumeContainer.ListFilterType.All;
        Logic.Costume.SetCostumeCardDataList();
        Logic.Costume.SetFilteredCostumeCardItemDataList();
        Logic.Costume.SetPossessionEffect();
        new List<SceneObject> { _btnTabDress, _btnTabWeapon }.TurnOn((int)Me.CostumeContainer.CurrShowType);
        _wigCostumeCardFilter.Init();
        // Selects the worn costumes and ends in Redraw, so it also draws the lists built above.
        _OnClickBtnResetCostume();
        // Read after the reset, because its redraw calls CheckBadge; closing then compares with
        // the count from this point.
        _badgeCount = BadgeManager.GetDataCount(BadgeType.Costume);
    }

    public override void OnCloseWindowDone()
    {
        base.OnCloseWindowDone();
        // Covers the tab that is open at the end; _OnClickTabCallback does the same for a tab left
        // by switching.
        Me.CostumeContainer.RemoveBadgeByListShowType(Me.CostumeContainer.CurrShowType);
        Logic.Costume.CheckBadge(false);
        if (BadgeManager.GetDataCount(BadgeType.Costume) != _badgeCount)
            BadgeManager.SaveData(BadgeType.Costume);
        _frontShield.SetActive(false);
        // The answer that would release it may have been lost.
        Here?.UnLockEscapeKey(LockEscapeKeyType.CostumeEnchant);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _wigCostumeCardViewer.OnSelectCostumeCardItemCallback = _OnSelectCostumeCard;
        _wigCostumeCardFilter.OnClickCostumeCardFilterCallback = _OnClickCostumeCardFilter;
        _wigCostumeCharacterViewer.OnTouchHeroCallback = _PlayCostumeAni;
        _wigSelectCostumeEffectViewer.OnClickSelectEffectItemCallback = _OnClickSelectEffectItem;
        _btnTabDress.HookTab(() => _OnClickTabCallback(CostumeContainer.ListShowType.Dress));
        _btnTabWeapon.HookTab(() => _OnClickTabCallback(CostumeContainer.ListShowType.Weapon));
        HookActions();
    }

    /// <summary>Brings the whole window in line with the container, keeping the tab's remembered selection.</summary>
    protected override void Redraw()
    {
        // Both values are read again because a new filter, tab or list can move the selected card
        // to another index. They have to be set before the cards are built, as the index decides
        // which one is marked.
        Me.CostumeContainer.CurrSelectCardDataZParamID = Me.CostumeContainer.GetSelectCostumeZParamID();
        Me.CostumeContainer.CurrSelectCardIdx = Me.CostumeContainer.GetSelectCardItemIndex();
        _wigCostumeCardViewer.Init(
            Me.CostumeContainer.ListFilteredCostumeCardData,
            Me.CostumeContainer.CurrSelectCardIdx
        );
        _wigCostumeEffectViewer.Init(Me.CostumeContainer.ListPossessionEffect);
        ShowSelection();
        _updateBadge();
        Logic.Costume.CheckBadge(false);
    }

    /// <summary>
    /// Given to the viewer as its load callback, so that each newly created hero is turned to the
    /// starting angle.
    /// </summary>
    private void FaceFront() => Model?.getRootTransform().LocalEulerAngles = Config.RTTInitRotation;

    /// <summary>
    /// Brings the preview back to what the hero wears. No init callback is passed, so nothing is
    /// tried on, and both types are reset because the preview combines a dress with a weapon.
    /// </summary>
    private void _OnClickBtnResetCostume()
    {
        _wigCostumeCharacterViewer.Init(null, FaceFront);
        _wigCostumeCharacterViewer.ResetHeroSpecialIdling();
        foreach (var type in new[] { CostumeType.CT_Body, CostumeType.CT_Weapon })
            Me.CostumeContainer.SetSelectCostumeZParamID(
                type,
                Me.CostumeContainer.GetEquippedCostumeTypeToZParamID(type)
            );
        Redraw();
    }

    private void _OnSelectCostumeCard(int idx, int zparamID)
    {
        // A tap on the selected card must not build the hero again.
        if (idx == Me.CostumeContainer.CurrSelectCardIdx)
            return;

        // The selection is stored before the hero is built, because TryOn runs inside Init and
        // reads the enchant level from it.
        Me.CostumeContainer.CurrSelectCardIdx = idx;
        Me.CostumeContainer.SetSelectCostumeZParamID(zparamID);
        // Has to come before Init, which asks for a new hero; after it, Model would no longer be
        // the old one.
        Model?.DetachWeaponEnchantFX();
        _wigCostumeCharacterViewer.Init(() => TryOn(zparamID), FaceFront);
        _wigCostumeCharacterViewer.ResetHeroSpecialIdling();
        ShowSelection();
    }

    /// <summary>
    /// Dresses the new hero in two steps: first the costume remembered for the other tab, then the
    /// tapped one. If a dress is tapped, the remembered weapon goes on first and the dress second;
    /// an ID of 0 means the other tab has no selection, and that step is skipped.
    /// </summary>
    private void TryOn(int costumeID)
    {
        var hero = _wigCostumeCharacterViewer.GetHero();
        var other = Me.CostumeContainer.GetSelectCostumeZParamID(
            Me.CostumeContainer.CurrShowType == CostumeContainer.ListShowType.Dress
                ? CostumeContainer.ListShowType.Weapon
                : CostumeContainer.ListShowType.Dress
        );
        // The flag belongs to Logic.Costume and outlives this method, so it has to be lowered
        // after the two calls or later ones would run with it as well.
        Logic.Costume.Ignore_SecondDress_View_Check = true;
        if (other != 0)
            Logic.Costume.EquipCostume(
                other,
                MyHeroData.EquippedItemList,
                hero,
                isChangeAnimatorController: true,
                0,
                isMyHero: true
            );
        // The tapped costume gets its own enchant level, or 0 if it is not owned, and starts the
        // looping idle animation through its callback. The other costume is put on with level 0
        // and no callback.
        Logic.Costume.EquipCostume(
            costumeID,
            MyHeroData.EquippedItemList,
            hero,
            isChangeAnimatorController: true,
            Selected?.costumeData?.EnchantLevel ?? 0,
            isMyHero: true,
            () => Model?.playAni(Constants.UNIT_IDLE_ANI_NAME, loop: true)
        );
        Logic.Costume.Ignore_SecondDress_View_Check = false;
    }

    private void _OnClickTabCallback(CostumeContainer.ListShowType showType)
    {
        // Must run before CurrShowType changes, since it clears the badges of the tab being left.
        Me.CostumeContainer.RemoveBadgeByListShowType(Me.CostumeContainer.CurrShowType);
        Me.CostumeContainer.CurrShowType = showType;
        // Filters again with the same filter, because the shown list has to follow the new tab.
        _OnClickCostumeCardFilter(Me.CostumeContainer.CurrFilterType);
    }

    private void _OnClickCostumeCardFilter(CostumeContainer.ListFilterType filterType)
    {
        Me.CostumeContainer.CurrFilterType = filterType;
        Logic.Costume.SetFilteredCostumeCardItemDataList();
        Redraw();
    }

    /// <summary>
    /// Uses two lookups that can differ: the card found by ID supplies the name and stats, while
    /// Selected supplies the materials and buttons. A card hidden by the filter can therefore keep
    /// its text while its buttons disappear.
    /// </summary>
    private void ShowSelection()
    {
        // A selection that the filter hides keeps its name and stats.
        var card = Me.CostumeContainer.GetCostumeCardItemData(Me.CostumeContainer.CurrSelectCardDataZParamID);
        _SetCostumeName(card);
        _lblNotHave.SetActive(card is null);
        // A costume that is not owned is shown with its stats for level 0.
        if (card is null)
            _wigSelectCostumeEffectViewer.SetEmptyData();
        else
            _wigSelectCostumeEffectViewer.SetData(
                Logic.Costume.GetCostumeEffectData(card.zparamData.StatGroupID, card.costumeData?.EnchantLevel ?? 0)
            );
        _wigCostumeEnchantMaterialViewer.SetData(Selected);
        _UpdateButtonState(Selected);
    }

    /// <summary>
    /// An owned costume has its level written before the name, one not owned has the name alone,
    /// and no card gives an empty label.
    /// </summary>
    private void _SetCostumeName(CostumeCardItemData? card)
    {
        var name = card is null ? "" : Names.Costume(card.zparamData.ID);
        _lblSelectCostumName.Text = card?.costumeData is { } owned
            ? $"{T_LOBBY_LEVEL.Text(owned.EnchantLevel)} {name}"
            : name;
    }

    private void _updateBadge()
    {
        foreach (
            var (badge, type) in new[] { (_badgeDress, CostumeType.CT_Body), (_badgeWeapon, CostumeType.CT_Weapon) }
        )
        {
            // Searches the full list rather than the filtered one, so both tabs get their badge
            // whichever tab and filter are set.
            var cards = Me.CostumeContainer.ListCostumeCardData.FindAll(card => card.Type == type);
            badge.SetBadge(
                cards.Exists(card => card.IsNewBadge),
                cards.Exists(card => card.IsObtainable || card.IsEnchantable)
            );
        }
    }

    /// <summary>
    /// Uses the dress selection even while the weapon tab is open, and hands over the idle reset as
    /// a callback.
    /// </summary>
    private void _PlayCostumeAni() =>
        Logic.Costume.PlayCostumeAnimation(
            _wigCostumeCharacterViewer.GetHero(),
            Me.CostumeContainer.GetSelectCostumeZParamID(CostumeContainer.ListShowType.Dress),
            _wigCostumeCharacterViewer.ResetHeroSpecialIdling
        );

    /// <summary>
    /// For a costume that is not active, the message is to get it first, whether or not the line is
    /// locked. For an active one, a locked line names its level, so an openLevel of 5 puts 5 in the
    /// text, and an unlocked line shows nothing.
    /// </summary>
    private void _OnClickSelectEffectItem(Vector3 pos, bool isLock, int openLevel)
    {
        if (Selected is { isActive: false })
            _wigSelectCostumeEffectPopup.Show(pos, T_TEXT_COSTUME_STAT_LOCK_INFO_GET.Text());
        else if (Selected is not null && isLock)
            _wigSelectCostumeEffectPopup.Show(pos, T_TEXT_COSTUME_STAT_LOCK_INFO_LEVEL.Text(openLevel));
    }
}
