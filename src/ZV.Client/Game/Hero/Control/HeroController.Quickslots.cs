/*
 * Routes the press of a skill slot, by the player or by auto-play, to a cast, a normal attack, a
 * reservation or the controller of a sub hero. A manual press goes from PressQuickslot through
 * Press, where the executor's verdict picks between Use and a reservation; auto-play enters
 * through PressQuickslot_ByAuto, with checks of its own. Both paths meet in TryCastFromSlot, which
 * measures the distance before it casts. The reserved slot is static, so the controllers of main
 * and sub heroes share it, while the held slot belongs to one controller.
 */
using ZV.Skill;
using ZV.UI;
using SkillType = ZParam3.ZParamData_Ziv.SkillType;

namespace ZV;

// The skill buttons. While auto battle is on, a press that cannot run now is kept for auto-play.
public sealed partial class HeroController
{
    /// <summary>
    /// Change it through SetReservedSlot where the HUD has to follow; a direct write leaves the
    /// button's mark as it was.
    /// </summary>
    private static QuickslotID _reserved_QuickslotID = QuickslotID.None;

    /// <summary>
    /// LetChargeGo compares this with the slot of the charging skill, so a charge is held for as
    /// long as its button is down.
    /// </summary>
    private QuickslotID _heldQuickslot = QuickslotID.None;

    private bool ReservesPresses => SkillButtons?.IsAuto == true;

    public QuickslotID GetReservedQuickSlot(bool resetSlot)
    {
        if (resetSlot)
            _reserved_QuickslotID = QuickslotID.None;
        return _reserved_QuickslotID;
    }

    public void PressQuickslot(QuickslotID id)
    {
        // A missing HUD does not block the press: null == false is false, so just a HUD that is
        // present and disabled does.
        if (!NowPlaying || SkillButtons?.IsEnabled == false)
            return;

        _heldQuickslot = id;
        // The sub hero's own controller gets the same id, finds its hero to be the owner and falls
        // through to the cast. Without the HeroID test it would pass the press on again without
        // end.
        if (SubHeroOf(id) is { } owner && Hero?.HeroID != owner)
            PassToSubHero(id, owner);
        else if (QuickslotButton.IsSecondary(id) && SkillButtons?.RunSecondSkillDelay == true)
            return;
        else if (!_enabled)
            ToggleReservation(id);
        else if (_controll_unit.Living() is Hero hero && Skills?.getProperty(id) is { } skill)
            Press(hero, id, skill);
    }

    public void ReleasedQuickslot(QuickslotID id)
    {
        // Cleared ahead of the checks, so the release counts even when there is no living hero or
        // no skill in the slot.
        _heldQuickslot = QuickslotID.None;
        if (!NowPlaying || _controll_unit.Living() is not { } hero || MySkills?.getProperty(id) is not { } skill)
            return;

        _battleController = Controller.None;
        // A charge ends here just when it is the skill of the released slot; letting go of another
        // button leaves it running.
        if (skill.IsNormalAttack)
            finishNormalAttack(force: false);
        else if (
            skill.getSkillType() == SkillType.ST_Charge
            && hero.getCurrentSkill() is { } charging
            && charging.getID() == skill.ID
        )
            charging.finishCharge();
    }

    public void PressQuickslot_ByAuto(UnitRef targetUnit, QuickslotID id)
    {
        // Comes before the checks, so a running normal attack is asked to end even if the new
        // skill is then refused.
        finishNormalAttack(force: false);
        if (!NowPlaying || !_enabled || targetUnit.Living() is not { } target || Hero is not { } hero)
            return;
        if (Skills?.getProperty(id) is not { IsServerLock: false } skill || !CanCast(skill))
            return;

        _battleController = Controller.Auto;
        var aim = CastingInfo.createForceTarget(_controll_unit, targetUnit);
        hero.setMainTargetUnit(aim.ClosestEnemy, force: false, show_log: true);
        if (skill.IsNormalAttack)
        {
            // A target within AttackMaxDist is attacked at once. Otherwise _checkDistAndReserve
            // decides by AutoAttackDist, and false means that the hero must get closer first.
            if (Reaches(hero, target, skill.AttackMaxDist) || _checkDistAndReserve(aim, skill, skill.AutoAttackDist))
                startNormalAttack();
            return;
        }

        if (!TryCastFromSlot(hero, id, skill, aim, skill.AutoAttackDist))
            return;

        // A cast by auto-play drops the reservation whichever slot it names, whereas Use drops it
        // just for its own slot. A cast that failed on distance has returned above and keeps it.
        SetReservedSlot(QuickslotID.None);
        if (TryUseTowerStack(id, skill))
            SkillButtons?.SetCoolTime(id, skill.Remainder_Cooltime);
    }

    /// <summary>
    /// A maximum of 0 or 1 counts as a plain skill with a single cool-down.
    /// </summary>
    private static bool HasStacks(Property skill) => skill.MaxStackCount >= 2;

    private static _ID_Hero? SubHeroOf(QuickslotID id) =>
        Logic.HeroClass.All.Find(heroClass => heroClass.TowerSlot == id)?.ID;

    /// <summary>
    /// Takes the first hero of the class that has a controller. With no such hero in the list the
    /// press is dropped silently; the error is for heroes that are there without a controller.
    /// </summary>
    private static void PassToSubHero(QuickslotID id, _ID_Hero heroClass)
    {
        var heroes = UnitManager.Instance.Heroes.FindAll(hero => hero.HeroID == heroClass);
        if (
            heroes.Select(hero => hero.GetSubHeroController()).FirstOrDefault(controller => controller is not null) is
            { } controller
        )
            controller.PressQuickslot(id);
        else if (heroes.Count > 0)
            Logger.error("서브히어로의 컨트롤러가 왜 null이냐??? {0} {1}", id, heroClass);
    }

    /// <summary>
    /// A full charge that no finger holds back goes off: auto-play's, or one that began after the release.
    /// </summary>
    private void LetChargeGo(Unit hero)
    {
        if (
            hero.getCurrentSkill() is { IsFullyCharged: true } charge
            && Skills?.getQuickslotID(charge.getID()) != _heldQuickslot
        )
            charge.finishCharge();
    }

    private void Press(Hero hero, QuickslotID id, Property skill)
    {
        // Without a HUD an unavailable skill still goes on to the executor's check below.
        if (!IsAvailable(skill) && SkillButtons is not null)
        {
            if (ReservesPresses)
                ToggleReservation(id);
            else
                Prompts.Announce(T_COMMON_NOT_USE_SKILL);
            return;
        }

        switch (Executor.checkValidate(_controll_unit, skill))
        {
            case Executor.CheckResult.Success:
                Use(hero, id, skill);
                break;
            case Executor.CheckResult.Abnormal or Executor.CheckResult.Skill or Executor.CheckResult.Cooltime:
                ToggleReservation(id);
                break;
            // Set, not toggled: pressing again while out of reach keeps the reservation. Without
            // auto battle this result does nothing.
            case Executor.CheckResult.Approach when ReservesPresses && id > QuickslotID._0:
                SetReservedSlot(id);
                break;
        }
    }

    /// <summary>In the infinity tower the client keeps the cool-downs; elsewhere the server locks a skill.</summary>
    private bool IsAvailable(Property skill)
    {
        // With 5 seconds left, a skill holding 1 of 3 stacks is ready, and one holding 0 of 3 is
        // not. Outside the tower an unlocked skill without stacks passes even while cooling, and
        // the executor's Cooltime result deals with it in Press.
        var isReady = skill.getRemainCooltime() <= 0 || (HasStacks(skill) && skill.RemainStackCount > 0);
        return _nowInfinityTower ? isReady : !skill.IsServerLock && (isReady || !HasStacks(skill));
    }

    private void Use(Hero hero, QuickslotID id, Property skill)
    {
        AutoPlay?.DisableTouchNpc();
        if (skill.IsNormalAttack)
        {
            _battleController = Controller.Manual;
            startNormalAttack();
            // Runs the first attack step now, with no time elapsed, instead of waiting for the
            // next update.
            _normalAttack(0);
        }
        else if (TryCastFromSlot(hero, id, skill, Aim(hero), skill.AttackMaxDist) && TryUseTowerStack(id, skill))
        {
            // Passes stacks used, not stacks left: 1 left of 3 gives 2. Seconds become whole
            // milliseconds, so 2.5 gives 2500. The && above makes sure that a stack is spent just
            // after a cast that went through.
            Logic.WorldSync.receivedHeroSkillCoolTime(
                hero.HeroIdx,
                skill.ID,
                skill.MaxStackCount - skill.RemainStackCount,
                skill.MaxStackCount,
                (int)(skill.Remainder_Stack_Cooltime * TimeSpan.MillisecondsPerSecond)
            );
        }

        // Runs even if the hero still has to get closer, so pressing the reserved slot by hand
        // uses the reservation up.
        if (id == _reserved_QuickslotID)
            SetReservedSlot(QuickslotID.None);
    }

    /// <returns>False when the hero has to get closer first.</returns>
    private bool TryCastFromSlot(Unit hero, QuickslotID id, Property skill, CastingInfo aim, float reach)
    {
        if (!_checkDistAndReserve(aim, skill, reach))
            return false;

        Cast(
            hero,
            skill,
            aim,
            SubHeroOf(id) is null ? Skill.Object.EffectProcessType.None : Skill.Object.EffectProcessType.Self
        );
        // Ends a running normal attack, which update would otherwise carry on after the cast.
        _started_normal_attack = false;
        SpendCharge(skill);
        ReportCast(hero, skill, aim, 0);
        return true;
    }

    private bool TryUseTowerStack(QuickslotID id, Property skill)
    {
        if (!_nowInfinityTower || !HasStacks(skill))
            return false;

        SkillButtons?.UseStack(id, skill);
        return true;
    }

    /// <summary>
    /// Pressing the reserved slot again clears it, and another slot replaces it. Ids up to _0
    /// cannot be reserved this way, nor can any slot while auto battle is off.
    /// </summary>
    private void ToggleReservation(QuickslotID id)
    {
        if (ReservesPresses && id > QuickslotID._0)
            SetReservedSlot(id == _reserved_QuickslotID ? QuickslotID.None : id);
    }

    /// <summary>
    /// Keeps the field and the button's mark in step; the second argument is true when the mark is
    /// to be cleared.
    /// </summary>
    private void SetReservedSlot(QuickslotID id)
    {
        _reserved_QuickslotID = id;
        SkillButtons?.SetReservedSlot(id, id == QuickslotID.None);
    }
}
