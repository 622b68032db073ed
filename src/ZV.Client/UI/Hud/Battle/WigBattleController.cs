/*
 * Runs the battle buttons: icons, locks, cooldowns and the reserved mark for the normal attack,
 * two pages of skills, the party skill and the tower's buttons. Callers name a button by
 * QuickslotID, and Find looks it up in one page or in _slots. OnCreate fills _slots and
 * InitForInfifnityTower widens it, so the latter has to come second or its list is overwritten. On
 * each update the auto lockout runs first, then the buttons in _slots, then the stacks.
 */
namespace ZV.UI;

/// <summary>The hero's combat controls, whose buttons report to the hero's controller.</summary>
public sealed partial class WigBattleController() : Widget(UpdateType.Update | UpdateType.WithAlwaysUpdate)
{
    private QuickslotButton normalAttackSlot = null!;
    private QuickslotButton partySkillSlot = null!;
    private List<QuickslotButton> skillQuickSlots = [];
    private List<QuickslotButton> secondarySkillQuickSlots = [];

    [Runtime]
    private List<QuickslotButton> _infinityTowerQuickSlots = [];

    // Every button: the widget's own, and then those of the tower.
    [Runtime]
    private List<QuickslotButton> _slots = [];

    /// <summary>While this is off, the hero's controller ignores the buttons.</summary>
    public bool IsEnabled { get; set; }

    internal QuickslotButton NormalAttackSlot => normalAttackSlot;

    /// <summary>The sets of buttons that the number keys can stand for.</summary>
    internal List<QuickslotButton>[] Pages => [skillQuickSlots, secondarySkillQuickSlots, _infinityTowerQuickSlots];

    /// <summary>
    /// Built anew on each read and without the tower's buttons, so loops over it, such as the one
    /// in LockAllSkillSlot, leave the tower alone.
    /// </summary>
    private List<QuickslotButton> OwnSlots =>
        [normalAttackSlot, .. skillQuickSlots, .. secondarySkillQuickSlots, partySkillSlot];

    public void Show() => SetVisible(true);

    public void Hide() => SetVisible(false);

    public void enable() => SetEnabled(true);

    public void disable() => SetEnabled(false);

    public void InitForInfifnityTower(List<QuickslotButton> slotList) =>
        (_infinityTowerQuickSlots, _slots) = (slotList, [.. OwnSlots, .. slotList]);

    public override void update(float elapsed_time)
    {
        _spriteAuto.FillAmount = _autoLockout.Tick(elapsed_time);
        foreach (var slot in _slots)
            slot.update(elapsed_time);
        UpdateStacks(elapsed_time);
    }

    public void setNormalAttack(_ID_Skill id, float remainCooltime) =>
        _setSkillIcon(id, normalAttackSlot, remainCooltime);

    public void setFirstQuickslotIcon(List<_ID_Skill> list, List<float> remainCooltimes)
    {
        SetIcons(skillQuickSlots, list, remainCooltimes);
        // Numbers are hidden first, because SetStackIncreaseSkill shows them again for the stack
        // skills; the other order would wipe them.
        skillQuickSlots.Take(list.Count).ToList().ForEach(slot => slot.HideStackNumber());
        if (Logic.Combat.Check_SkillCount_Increase_Activation() is { Count: > 0 } stacks)
            SetStackIncreaseSkill(stacks);
    }

    public void setSecondaryQuickslotIcon(List<_ID_Skill> list, List<float> remainCooltimes) =>
        SetIcons(secondarySkillQuickSlots, list, remainCooltimes);

    public void setPartySkillQuickslotIcon(_ID_Skill skillID, float remainCooltime)
    {
        _setSkillIcon(skillID, partySkillSlot, remainCooltime);
        // Without a table row _setSkillIcon has already emptied the icon, and the button's
        // visibility stays as it was.
        if (Design.GetData_Skill(skillID) is not { } row)
            return;

        var isPartySkill = row.AttackType == (int)ZParamData_Ziv.AttackType.AT_PARTYSKILL;
        EnablePartySkillBtn(isPartySkill);
        partySkillSlot.SetPartySkillFx(isPartySkill);
    }

    public void clearPartySkillQuickslotIcon() => _clearSkillIcon(partySkillSlot);

    public void SetInfinityTowerSkillQuickslotIcon(int index, _ID_Skill skillID, float remainCooltime)
    {
        const int LastTowerSlot = 3;
        // Only an index above 3 is logged. A negative one, or one beyond the tower's list, finds
        // no button and does nothing.
        if (index > LastTowerSlot)
            Logger.error(
                "SetInfinityTowerSkillQuickslotIcon::슬롯 인덱스는 3까지만!! 입력인자:{0}, {1}",
                index,
                skillID
            );
        else if (_infinityTowerQuickSlots.ElementAtOrDefault(index) is { } slot)
            _setSkillIcon(skillID, slot, remainCooltime);
    }

    public void UnlockNormalAttackSlot() => normalAttackSlot.unlock();

    public void lockFirstSkillSlot(QuickslotID slot_id) => Find(skillQuickSlots, slot_id)?.@lock(false);

    public void unlockFirstSkillSlot(QuickslotID slot_id) => Find(skillQuickSlots, slot_id)?.unlock();

    public void lockSecondSkillSlot(QuickslotID slot_id) => Find(secondarySkillQuickSlots, slot_id)?.@lock(false);

    public void unlockSecondSkillSlot(QuickslotID slot_id) => Find(secondarySkillQuickSlots, slot_id)?.unlock();

    public void lockPartySkillSlot() => partySkillSlot.@lock(true);

    public void unlockPartySkillSlot() => partySkillSlot.unlock();

    public void EnablePartySkillBtn(bool enable) => partySkillSlot.SetShown(enable);

    public void LockAllSkillSlot() => OwnSlots.ForEach(slot => slot.@lock(false));

    public void refreshChargeCount(int current, int max) => normalAttackSlot.setChargeGauge(current, max);

    public void SetCoolTime(QuickslotID id, float coolTime)
    {
        var slot = FindCooling(id, "무한탑 스킬 쿨타임 설정하려는데 슬롯을 못찾음...{0}");
        // Switches the display back on for a tower button that SetHideCoolTime had set to false.
        if (IsTowerSlot(id))
            slot?.IsShowCooltime = true;
        slot?.StartCoolTime(coolTime);
    }

    public void SetHideCoolTime(QuickslotID slotId, bool _enable) =>
        FindCooling(slotId, "무한탑 스킬 쿨타임 HIDE 설정 하려는데 슬롯을 못찾음...{0}")?.IsShowCooltime = _enable;

    /// <summary>
    /// Gives 0 for _0 and for an id that no button has, so 0 does not prove that the button exists.
    /// </summary>
    public float GetQuickslotCoolTime(QuickslotID id) =>
        id == QuickslotID._0 ? 0 : Find(_slots, id)?.GetRemainCoolTime() ?? 0;

    public bool GetExistQuickSlotCooltime() =>
        skillQuickSlots.Exists(slot => slot.ExistCooltime()) || partySkillSlot.ExistCooltime();

    /// <summary>
    /// Covers the first page and the party skill, the same set that GetExistQuickSlotCooltime looks
    /// at; the normal attack, the second page and the tower are left out.
    /// </summary>
    public void resetAllCooltimes()
    {
        skillQuickSlots.ForEach(slot => slot.resetCooltime());
        partySkillSlot.resetCooltime();
    }

    public void SetReservedSlot(QuickslotID slot_id, bool delete = false)
    {
        if (slot_id == normalAttackSlot.SlotID)
            return;

        // One pass marks the matching button and unmarks the rest, so at most one id is reserved.
        // With delete the condition is false throughout, and every mark goes, whichever id was
        // passed.
        foreach (var slot in _slots)
            slot.SetReservedSlot(slot.SlotID == slot_id && !delete);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _slots = OwnSlots;
        _slots.ForEach(slot => slot.SceneObject.OnTap(null, offset: false, sound: false));
        _secondSkillOriginPos = SecondarySkillGroup.Transform.LocalPosition;
        _buttonAutoBattle = _autoBattleButton.OnTap(() => ClickAutoBattle(false));
        _buttonAutoBattle.SetExceptionWidget(_autoBattleLabel);
        _pvpHandler = _pvp_Button.OnTap(_ClickPVP_Button);
        _targetLockButton.OnTap(_ClickTargetLock);
        _targetLockButton.SetActive(false);
        IsEnabled = true;
        closeAllSecondarySlot();
    }

    protected override void OnStart()
    {
        base.OnStart();
        RestoreAutoState();
    }

    private static bool IsTowerSlot(QuickslotID id) => id is >= QuickslotID._22 and <= QuickslotID._25;

    /// <summary>
    /// Returns the first match in list order. Null is an ordinary result, which callers handle with
    /// ?. or a pattern.
    /// </summary>
    private static QuickslotButton? Find(List<QuickslotButton> slots, QuickslotID id)
    {
        foreach (var slot in slots)
        {
            if (slot.SlotID == id)
                return slot;
        }
        return null;
    }

    private static void SetIcons(List<QuickslotButton> slots, List<_ID_Skill> skills, List<float> remainCooltimes)
    {
        // The shorter list sets the limit: 5 skills on 4 buttons fill 4, and 3 skills leave the
        // fourth button as it was. A missing cooldown counts as 0.
        for (var i = 0; i < Math.Min(skills.Count, slots.Count); i++)
            _setSkillIcon(skills[i], slots[i], remainCooltimes.ElementAtOrDefault(i));
    }

    private static void _setSkillIcon(_ID_Skill id, QuickslotButton slot, float remainCooltime)
    {
        var row = Design.GetData_Skill(id);
        // An unknown skill empties the icon and stops there, so this method leaves the cooldown
        // and the learn level alone.
        slot.SetIcon(row is null ? null : ResourceManager.Instance.GetIcon(row.Icon));
        if (row is null)
            return;
        // While AutoReconnEnterZone is true the button keeps its cooldown. If Here is null, the
        // comparison null != true holds and the cooldown is reset as usual.
        if (Here?.AutoReconnEnterZone != true)
        {
            slot.resetCooltime();
            // A negative value therefore means reset only, while 0 still hands over the full
            // cooldown from the table.
            if (remainCooltime >= 0)
                slot.SetCoolTimeData(remainCooltime, row.Cooltime.Unscaled());
        }
        slot.LearnLevel = ZParam.GetSkillLearnData((int)id)?.LearnLevel ?? slot.LearnLevel;
    }

    private static void _clearSkillIcon(QuickslotButton slot)
    {
        slot.SetIcon(null);
        slot.SetShown(false);
        slot.SetPartySkillFx(false);
        slot.HideStackNumber();
    }

    private QuickslotButton? FindCooling(QuickslotID id, string missingTowerSlot)
    {
        var slot = id == QuickslotID._0 ? null : Find(_slots, id);
        // Other ids may be missing without a log entry, and _0 is not even looked up.
        if (slot is null && IsTowerSlot(id))
            Logger.error(missingTowerSlot, id);
        return slot;
    }

    // It stays active while it is hidden, so that the secondary group finishes its slides.
    private void SetVisible(bool visible)
    {
        Transform.SetLocalPositionZ(visible ? 0 : Constants.UICAMERA_OUTSIDE_VALUE);
        GetComponent<Panel>()!.Alpha = visible ? 1 : 0;
        // SetEnabled writes the same flag, so the later of the two calls decides.
        IsEnabled = visible;
    }

    /// <summary>
    /// Unlike Hide, this leaves the widget's position and alpha alone and switches its own buttons
    /// one by one; the tower's are not touched.
    /// </summary>
    private void SetEnabled(bool enabled)
    {
        IsEnabled = enabled;
        OwnSlots.ForEach(enabled ? slot => slot.Enable() : slot => slot.Disable());
        _pvpHandler.SetUsable(enabled, why: T_REFUSED_HELD);
        if (enabled)
            ShowPvpState();
    }
}
