/*
 * Runs the panel beside the passive board, first to confirm a full set of picks and later to raise
 * one of them. RefreshUI redraws the slots, the summed effects and the bonus from the passives it
 * is given, then decides whether the apply button can be used and what reason it gives if not.
 * OnApply checks the hero's current data again and requests either the confirmation or the raise.
 * The point label follows a notification that is registered in OnCreate and unregistered in
 * Remove.
 */
using Shared;

namespace ZV.UI;

/// <summary>
/// The passive board's side panel: the picked passives, their sum and bonus, and the buttons that confirm and raise
/// them.
/// </summary>
public sealed class WigAbilityInfo : Widget
{
    private List<PassiveInfoSlot> _passiveInfoSlotList = [];
    private Label _helpMsg = null!;
    private Label _notSelectLabel = null!;
    private Label _selectedSkill_NameList = null!;
    private Label _selectedSkill_ValueList = null!;
    private Label _bonusSkillTitle = null!;
    private Picture _bonusSkillIconTex = null!;
    private Label _bonusSkillInfoLabel = null!;
    private Label _passiveSkillPoint = null!;
    private SceneObject _passiveSkillPointBuyBtn = null!;
    private SceneObject _applyButton = null!;
    private Label _applyButtonText = null!;
    private SceneObject _toolTipBtn = null!;
    private SceneObject _toolTiopGO = null!;

    /// <summary>
    /// Static, so one handler serves the slots of every panel. The slots read it at the moment of
    /// the tap, so it may be set after OnCreate.
    /// </summary>
    public static Action<PassiveData?>? OnTouchPassiveSlotCallback { get; set; }

    private static bool HasLevel => Logic.PassiveSkill.IsBoardOpen;

    /// <summary>
    /// Explains both a tap on an empty slot and an apply button with too few picks. The hero's
    /// level comes first, because nothing can be picked below it.
    /// </summary>
    private static string WhyNoChoice =>
        HasLevel
            ? T_REFUSED_PASSIVE_CHOICE.Text(Price)
            : T_PASSIVE_LEVEL_TOO_LOW.Text(SharedConstants.PASSIVE_USE_HERO_LEVEL);

    /// <summary>Every passive that is learned costs a point, and all are learned at once.</summary>
    private static int Price => SharedConstants.PASSIVE_SET_COUNT;

    private static int Points => Holdings.Of(CurrencyType.PassiveSkillPoint);

    public void RefreshUI(List<PassiveData> passives, PassiveInfo? selection, bool confirmed)
    {
        if (!this.IsShown())
            return;

        _refreshSlotList(passives, selection, confirmed);
        _refreshEffectList(passives);
        _refreshBonusSkill(passives);

        // Before confirmation a full set and the points for all of it are needed; afterwards only
        // the selected passive counts. Without a selection, Find returns null and CanRaise
        // refuses.
        var canApply = confirmed
            ? CanRaise(passives.Find(passive => passive.ID == selection?.Value))
            : CanConfirm(passives) && Points >= Price;
        _applyButtonText.Text = (confirmed ? T_PASSIVE_UPGRADE : T_PASSIVE_CONFIRM).Text();
        // Too few picks are named before too few points. If a set were 5, then 4 picks would give
        // WhyNoChoice, and 5 picks with 4 points would give the price.
        _applyButton.SetUsable(
            canApply,
            ButtonFace.Accent,
            why: confirmed ? T_REFUSED_PASSIVE_POINTS
                : passives.Count < Price ? WhyNoChoice
                : T_REFUSED_PASSIVE_PRICE.Text(Price)
        );
        _passiveSkillPointBuyBtn.SetUsable(HasLevel, why: T_REFUSED_PASSIVE_LEVEL);
    }

    public void OnChangePassivePoint(int amount) => _passiveSkillPoint.Text = $"{amount}";

    public override void Remove()
    {
        base.Remove();
        // Has to name the same method that OnCreate registered, or the notification would go on
        // calling a removed panel.
        ValueNotification.Unregister(ValueNotification.Type.PassiveSkillPoint, OnChangePassivePoint);
    }

    /// <summary>Closes the help, and still leaves the key to the window.</summary>
    public override bool OnTouchBackButton()
    {
        _toolTiopGO.SetActive(false);
        return false;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        ValueNotification.Register(ValueNotification.Type.PassiveSkillPoint, OnChangePassivePoint);
        _applyButton.OnTap(OnApply);
        _passiveSkillPointBuyBtn.OnTap(BuyPoints);
        _toolTipBtn.OnTap(() => _toolTiopGO.SetActive(true));
        _toolTiopGO.OnTap(() => _toolTiopGO.SetActive(false));
        _passiveInfoSlotList.ForEach(slot =>
            slot.SetTouchCallback(passive =>
            {
                // An empty slot explains itself, yet the callback still runs and receives null, so
                // its handler must accept that.
                if (passive is null)
                    Prompts.Tell(WhyNoChoice);
                OnTouchPassiveSlotCallback?.Invoke(passive);
            })
        );
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        // Reads the points held now, so the label doesn't have to wait for a notification.
        OnChangePassivePoint(Points);
        _toolTiopGO.SetActive(false);
    }

    private static bool CanConfirm(List<PassiveData> passives) => HasLevel && passives.Count >= Price;

    /// <summary>
    /// A passive can be raised below its maximum and with at least one point. With a maximum of 5,
    /// level 4 passes and level 5 doesn't.
    /// </summary>
    private static bool CanRaise(PassiveData? passive)
    {
        if (passive is null)
            return false;
        if (Design.GetData_Passive(passive.ID) is { } row)
            return passive.Level < row.MaxLevelup && Points > 0;

        Logger.error("The passive {0} has no design row.", passive.ID);
        return false;
    }

    private static void BuyPoints()
    {
        if (HasLevel)
            Logic.PassiveSkill.ReqPurchasePassiveSkillPoint(Logic.PassiveSkill.RefreshSkillWindowUI);
    }

    /// <summary>
    /// Works from the hero's data at the time of the tap, not from the lists last given to
    /// RefreshUI. The full set is required for raising as well as for confirming.
    /// </summary>
    private void OnApply()
    {
        var board = Me.PassiveContainer;
        if (!CanConfirm(MyHeroData.PassiveDataList))
            return;

        if (!board.PassiveApplyComplete)
        {
            // Turned off before the request so that a second tap can't send it again; the next
            // RefreshUI decides its state anew.
            _applyButton.SetUsable(false, ButtonFace.Accent);
            Logic.PassiveSkill.ReqSetPassiveSkills(Logic.PassiveSkill.RefreshSkillWindowUI);
        }
        else if (board.PassiveSelectInfo is { Type: PassiveType.Stat, Level: > 0 } selection)
        {
            // Reached only for a stat passive that has a level; a selected bonus line passes the
            // check above but sends nothing.
            Logic.PassiveSkill.ReqPassiveSkillLevelUp(selection.Value, null);
        }
    }

    private void _refreshSlotList(List<PassiveData> passives, PassiveInfo? selection, bool confirmed)
    {
        // A closed board outranks a confirmed set, so below the required level the slots are shown
        // as empty.
        var state =
            !HasLevel ? PassiveState.NeedLevel
            : confirmed ? PassiveState.Upgrade
            : PassiveState.Selecting;
        // A confirmed set has to fill the slots exactly. Otherwise the error is logged and the
        // help text and slots stay as they were. While selecting, fewer picks are normal.
        if (state == PassiveState.Upgrade && passives.Count != _passiveInfoSlotList.Count)
        {
            Logger.error(
                "확정된 패시브스킬UI를 갱신 하려는데 Slot은 {0}개 인데 {1}개의 데이터만 등록하라고 했다.",
                _passiveInfoSlotList.Count,
                passives.Count
            );
            return;
        }

        _helpMsg.Show(state == PassiveState.Selecting ? T_PASSIVE_PICK_HELP.Text(Price, Price) : null);
        foreach (var (index, slot) in _passiveInfoSlotList.Index())
        {
            // Slots past the last pick get null and show the empty icon: with 2 picks, the third
            // slot is empty.
            var passive = HasLevel ? passives.ElementAtOrDefault(index) : null;
            slot.SetPassiveData(state, passive);
            slot.SetSelect(confirmed && passive is not null && passive.ID == selection?.Value);
        }
    }

    private void _refreshEffectList(List<PassiveData> passives)
    {
        _notSelectLabel.Show(
            passives.Count > 0
                ? null
                : (HasLevel ? T_PASSIVE_HOW_TO_PICK : T_PASSIVE_LEVEL_TOO_LOW).Text(
                    SharedConstants.PASSIVE_USE_HERO_LEVEL
                )
        );
        _notSelectLabel.Tint = HasLevel ? Formats.Inactive : Formats.White;

        // Both labels are built from this one list, so each value stands on the same line as its
        // name. A passive without a table row is left out of both.
        var effects = (
            from passive in passives
            let row = Design.GetData_Passive(passive.ID)
            where row is not null
            select PassiveTexts.Effect(row, passive.Level, passive.AddLevel)
        ).ToList();
        _selectedSkill_NameList.Text = string.Join('\n', effects.Select(effect => effect.Name));
        _selectedSkill_ValueList.Text = string.Join('\n', effects.Select(effect => effect.Value));
    }

    /// <summary>
    /// Tells three cases apart. Without a bonus, the hint and a faded empty icon are shown. With a
    /// bonus and its skill, the skill's text and icon appear. A bonus whose skill has no row is
    /// logged, and keeps the bonus title and a full-strength icon but shows the general text.
    /// </summary>
    private void _refreshBonusSkill(List<PassiveData> passives)
    {
        var bonus = PassiveTexts.BonusOf(passives);
        var skill = Design.GetData_Skill(bonus?.BonusSkill ?? 0);
        if (bonus is not null && skill is null)
            Logger.error("The bonus skill {0} has no design row.", bonus.BonusSkill);

        _bonusSkillTitle.Text = (bonus is null ? T_PASSIVE_BONUS_HINT : T_PASSIVE_BONUS_TITLE).Text();
        _bonusSkillInfoLabel.Text = skill is null ? T_PASSIVE_BONUS_INFO.Text() : PassiveTexts.Skill(skill.ID);
        _bonusSkillIconTex.ShowIcon(skill?.Icon ?? PassiveInfoSlot.EmptyIcon);
        _bonusSkillIconTex.Alpha = bonus is null ? PassiveInfoSlot.EmptyAlpha : 1;
    }
}
