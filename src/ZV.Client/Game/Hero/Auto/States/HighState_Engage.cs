/*
 * Fights the property's target for as long as the state lasts. Each step first drops a target that
 * is gone, then tries an attack when the attack timer ticks, and last settles where the hero
 * stands: casting, idle or walking closer. _selectedQuickslotID ties attack and walk together,
 * since the slot last chosen sets how near the hero has to get and is also the button that
 * _StopAttack releases. Leaving the state goes through _StopAttack, so the slot does not carry
 * over into the next fight.
 */
using ZV.UI;
using static ZV.Auto.Property;
using static ZV.Skill.Executor;

namespace ZV.Auto;

/// <summary>Fights the target: gets within reach, and presses skill slots with a pause between the skills.</summary>
public sealed class HighState_Engage()
    : HighState(Type.Engage, new LowState_Idle(), new LowState_Move(), new LowState_Attack())
{
    private const QuickslotID NormalAttack = QuickslotID._0;
    private const float ApproachInterval = 0.5f;

    private readonly QuickslotID[] _secondaryQuickSlotList =
    [
        QuickslotID._10,
        QuickslotID._11,
        QuickslotID._12,
        QuickslotID._13,
    ];
    /// <summary>
    /// The slot last chosen, pressed or not; with None, _Approach falls back on EngageMinDist.
    /// </summary>
    private QuickslotID _selectedQuickslotID = QuickslotID.None;
    private Ticker _move_timer = Ticker.Due;
    private Ticker _attack_timer = Ticker.Due;

    /// <summary>Seconds until a skill may be chosen again.</summary>
    private float _autoPlayDelayTimer;

    public override void enter(Type prevType) => changeLowState(LowState.Type.Idle, force: true);

    public override void leave()
    {
        _StopAttack();
        _move_timer = Ticker.Due;
    }

    protected override void Step(Unit owner, float elapsed_time)
    {
        if (_property.TargetUnit.Living() is not { } target || target.isRemovedTargeting())
        {
            GiveUpTarget();
            return;
        }

        // An Abnormal hero neither attacks nor walks, and as this returns before the timers are
        // counted, the pause between skills stands still too.
        if (owner.getStateType() == UnitState.Type.Abnormal)
        {
            changeLowState(LowState.Type.Idle);
            return;
        }

        _autoPlayDelayTimer -= elapsed_time;
        if (_attack_timer.Ticks(elapsed_time, _property.AttackTryRepeat))
        {
            if (IsLuredAway(owner, target))
            {
                GiveUpTarget();
                return;
            }

            if (owner.IsWithin(_property.EngageMaxDist, target.getPosition()))
                _TryAttack();
            else
                _StopAttack();
        }

        // Comes after the attack, so that a slot chosen in this step already counts for the reach
        // in _Approach.
        Position(owner, target, elapsed_time);
    }

    private static bool _CheckTaunted() => MyHero?.HasBuff(_ID_Buff.BUFF_Taunt) == true;

    private void GiveUpTarget()
    {
        Controller.finishNormalAttack(true);
        _property.SetTargetUnit(null);
    }

    /// <summary>
    /// True when, in mid-skill, the target walks out of the area around StartPos. The distance is
    /// not taken from the hero: with a SearchingDist of 10, a target walking 12 away from StartPos
    /// is given up, while one standing there is kept. A StartPos of zero switches the test off.
    /// </summary>
    private bool IsLuredAway(Unit owner, Unit target) =>
        _property.StartPos != Vector3.Zero
        && owner.getStateType() == UnitState.Type.Skill
        && target.getStateType() == UnitState.Type.Move
        && !target.IsWithin(_property.SearchingDist, _property.StartPos);

    private void Position(Unit owner, Unit target, float elapsed_time)
    {
        if (owner.getStateType() == UnitState.Type.Skill)
        {
            _property.NavPointInfo = null;
            AutoPlay?.SetMoveMessage(_property, 0);
            changeLowState(LowState.Type.Attack);
        }
        else if (owner.IsWithin(target.getRadius(), target.getPosition()))
        {
            changeLowState(LowState.Type.Idle);
        }
        else if (_move_timer.Ticks(elapsed_time, ApproachInterval))
        {
            _Approach(owner, target);
        }
    }

    private void _Approach(Unit owner, Unit target)
    {
        if (!owner.CanWalkTo(target.getPosition()))
        {
            _property.SetTargetUnit(null);
            return;
        }

        // Success implies a skill in the slot, because Check answers Null for an empty one; hence
        // the ! below. A slot that cannot be used now, say during its cooldown, lends no reach,
        // and the hero closes in to EngageMinDist.
        var reach =
            Check(_selectedQuickslotID) == CheckResult.Success
                ? SkillIn(_selectedQuickslotID)!.AttackMaxDist
                : _property.EngageMinDist;
        if (
            owner.IsWithin(reach, target.getPosition())
            || !Utility.randomCirclePosOnNavi(target.getPosition(), target.getRadius(), out var spot)
        )
            return;

        _property.SetTargetPos(spot, target.getPosition());
        StartWalk();
    }

    /// <summary>
    /// Settles who decides, in this order: auto-play without skills, a taunt, the player's reserved
    /// slot, then the choice made here. A reserved slot skips the first branch, so it can be used
    /// even in WithoutSkill.
    /// </summary>
    private void _TryAttack()
    {
        if (Logic.Combat.ChangingSkillQuickSlot)
            return;

        var reserved = Controller.GetReservedQuickSlot(false);
        if (reserved == QuickslotID.None && AutoPlay?.AutoState == AutoButtonState.WithoutSkill)
        {
            if (CanAttackNormally())
                Press(NormalAttack);
        }
        else if (_CheckTaunted())
        {
            // A taunted hero forgets what the player had picked, and has only its normal attack.
            Controller.GetReservedQuickSlot(true);
            Press(CanAttackNormally() ? NormalAttack : QuickslotID.None);
        }
        else if (reserved != QuickslotID.None)
        {
            PressReserved(reserved);
        }
        else
        {
            _selectedQuickslotID = _SelectQuickslotID();
            if (_selectedQuickslotID != QuickslotID.None)
                Press(_selectedQuickslotID);
        }
    }

    private void PressReserved(QuickslotID slot)
    {
        _selectedQuickslotID = SkillIn(slot) is null ? NormalAttack : slot;
        // An empty slot, which Check reports as Null, has been swapped for the normal attack
        // above. During a cooldown the normal attack fills in; other results press nothing in this
        // try.
        switch (Check(slot))
        {
            case CheckResult.Null or CheckResult.Success:
                Press(_selectedQuickslotID);
                break;
            case CheckResult.Cooltime:
                Press(NormalAttack);
                break;
        }
    }

    /// <summary>
    /// The first slot that passes wins, so the order of the list is the priority. In the pause
    /// between skills the list is empty, and the choice falls to the normal attack.
    /// </summary>
    private QuickslotID _SelectQuickslotID()
    {
        foreach (var slot in SkillSlotsToTry())
        {
            if (SkillIn(slot) is { IsServerLock: false } && Check(slot) == CheckResult.Success)
                return slot;
        }

        return CanAttackNormally() ? NormalAttack : QuickslotID.None;
    }

    /// <summary>
    /// The secondary skills while they are charged, else the primary ones; none during the pause that follows.
    /// </summary>
    private QuickslotID[] SkillSlotsToTry()
    {
        if (_autoPlayDelayTimer > 0)
            return [];

        var trySecondary =
            IsAllowed(SkillTypeFlag.SKILL_2)
            && _property.SkillContainer is { } skills
            && skills.GetSecondSkillUseCount() >= 1
            && skills.UseableSecondarySkill(true)
            && !Logic.Combat.GetSecondSkillDelay();
        if (!trySecondary && !IsAllowed(SkillTypeFlag.SKILL_1))
            return [];

        // The pause starts as soon as slots are handed out, even if none of them then passes the
        // checks.
        _autoPlayDelayTimer = Rng.Range(Config.AutoPlayDelayMinTime, Config.AutoPlayDelayMaxTime);
        return trySecondary ? [.. _secondaryQuickSlotList.Shuffled()] : Constants.AUTOPLAY_PRIMARY_QUICKSLOT_ID_LIST;
    }

    private bool IsAllowed(SkillTypeFlag group) => (_property.SkillType & group) != 0;

    private bool CanAttackNormally() =>
        IsAllowed(SkillTypeFlag.SKILL_NORMAL) && Check(NormalAttack) == CheckResult.Success;

    private Skill.Property? SkillIn(QuickslotID slot) =>
        slot == QuickslotID.None ? null : _property.SkillContainer?.getProperty(slot);

    private CheckResult Check(QuickslotID slot) =>
        SkillIn(slot) is { } skill ? checkValidate(_property.Owner, skill) : CheckResult.Null;

    private void Press(QuickslotID slot)
    {
        _selectedQuickslotID = slot;
        Controller.PressQuickslot_ByAuto(_property.TargetUnit, slot);
    }

    private void _StopAttack()
    {
        // A button that the player is holding stays down.
        if (
            _selectedQuickslotID != QuickslotID.None
            && Controller.GetBattleController() != HeroController.Controller.Manual
        )
            Controller.ReleasedQuickslot(_selectedQuickslotID);
        // Forgotten even when the button was left down, so that a later call does not release it.
        _selectedQuickslotID = QuickslotID.None;
    }
}
