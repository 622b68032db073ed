/*
 * Fights one target as a hero. On enter it hooks the target's skill callback, which may store a
 * dodge and its delay; update counts that down and tries the dodge first, then a skill, then an
 * approach. Each choice puts its data into Property and reserves the matching low state. The
 * normal attack skill and its animation index last between updates, so successive attacks step
 * through the animations. The hook stays on the target until leave removes it.
 */
using ZV.UI;
using static ZParam3.ZParamData_Ziv;

namespace ZV.AI;

/// <summary>A hero in a deathmatch dodges if it can, else uses its best skill in reach, else closes in.</summary>
public sealed class HighState_Battle() : HighState(Type.Battle)
{
    private const int NormalAttackSlot = 0;
    private const float ApproachInterval = 0.3f;
    private const float Overlap = 0.1f;

    /// <summary>
    /// Remembers the unit that was hooked, so that leave unhooks that one even if
    /// Property.TargetUnit has changed since.
    /// </summary>
    private UnitRef? _watched;
    private Skill.Property? _normal_attack_skill;
    private int _normal_attack_ani_index;
    private Ticker _move_timer = Ticker.Due;
    private AvoidanceMethod _eAvoidanceMethod;
    private float _specialMoveDelayTimer;
    private float _remainSpecialMoveCoolTime;

    private Skill.PropertyContainer? Skills => Property.SkillPropertyContainer;

    public override void enter(Type prev_state)
    {
        EnterBattle();
        Owner.setMainTargetUnit(Property.TargetUnit);
        _watched = Property.TargetUnit;
        TargetUnit?.SetSkillExecuteCallback(EnemyStartSkillCallback);
        Agent?.setSpeed(Owner.getMoveSpeed());
        _normal_attack_skill = Skills?.getNormalAttackList().Random();
    }

    public override void update(float elapsed_time)
    {
        base.update(elapsed_time);
        if (Owner.getStateType() == UnitState.Type.Corpse || TargetUnit is not { } target)
            return;

        // Both timers run before the busy check, so they also elapse during a dash or an attack.
        _specialMoveDelayTimer -= elapsed_time;
        _remainSpecialMoveCoolTime -= elapsed_time;
        var busy =
            Step is LowState.Type.HDash or LowState.Type.HSpecialMove or LowState.Type.HAttack
            || IsAbnormal
            || Owner.getStateType() == UnitState.Type.SpecialMove;
        if (busy || _specialMoveCheckAndExecute(target))
            return;

        // The approach timer runs only on updates with no usable skill, and the hero aims afresh
        // at most every 0.3.
        if (SelectSkill(OffsetTo(target).Length()) is { } skill)
            ReserveAttack(skill);
        else if (_move_timer.Ticks(elapsed_time, ApproachInterval))
            Approach(target);
    }

    public override void leave()
    {
        Owner.setMainTargetUnit(null);
        EndBuffsAndSkill();
        _watched.InWorld()?.ResetSkillExecuteCallback();
    }

    private Skill.Property? SelectSkill(float distance)
    {
        var secondary =
            Skills?.UseableSecondarySkill(false) == true
                ? Usable(Constants.SECONDARY_QUICKSLOT_ID_START, Constants.SECONDARY_QUICKSLOT_ID_END).ToList().Random()
                : null;
        // A usable secondary skill wins. Otherwise the first usable primary slot is taken, with
        // the normal attack last; null sends the hero closer.
        return secondary
            ?? Usable(Constants.PRIMARY_QUICKSLOT_ID_START, Constants.PRIMARY_QUICKSLOT_ID_END)
                .Concat(Usable(NormalAttackSlot, NormalAttackSlot))
                .FirstOrDefault();

        // The last slot is included: 3 to 5 gives Range(3, 3), which is 3, 4 and 5. OfType drops
        // the empty slots.
        IEnumerable<Skill.Property> Usable(int firstSlot, int lastSlot) =>
            Enumerable
                .Range(firstSlot, lastSlot - firstSlot + 1)
                .Select(slot => Skills?.getProperty((QuickslotID)slot))
                .OfType<Skill.Property>()
                .Where(skill => _checkValidate(skill, distance));
    }

    /// <summary>
    /// A skill with no hero skill entry counts as ready, because only an explicit false rules it
    /// out.
    /// </summary>
    private bool _checkValidate(Skill.Property skill, float distance) =>
        Property.GetHeroSkill(skill.ID)?.IsReady != false
        && distance < skill.AttackMaxDist
        && Skill.Executor.checkValidate(Property.Owner, skill) == Skill.Executor.CheckResult.Success;

    private void ReserveAttack(Skill.Property skill)
    {
        // With an AniCount of 3 and the index at 0, normal attacks use 1, then 2, then 0 with a
        // newly drawn skill. Any other skill sets the index back to 0.
        _normal_attack_ani_index = skill.IsNormalAttack ? _normal_attack_ani_index + 1 : 0;
        if (skill.IsNormalAttack && _normal_attack_ani_index >= (_normal_attack_skill ?? skill).AniCount)
        {
            _normal_attack_ani_index = 0;
            _normal_attack_skill = Skills?.getNormalAttackList().Random();
        }

        var cast = skill.IsNormalAttack ? _normal_attack_skill ?? skill : skill;
        Property.ReservedData_Skill = new(Property.SkillData.FromHeroSkill(cast, _normal_attack_ani_index));
        if (Skills is { } skills && skills.IsSecondarySkill(skill.ID) && skills.GetSecondSkillUseCount() <= 1)
            skills.ResetAllCharge();
        changeState(LowState.Type.HAttack);
    }

    private void Approach(Unit target)
    {
        var direction = OffsetTo(target).Normalized;
        var stand = target.getPosition() - direction * (Owner.getRadius() + target.getRadius());
        // With radii of 0.5 each and a target 5 away, stand is 4 ahead and the point 4.1, a slight
        // overlap that brings the hero into contact.
        var point = stand + direction * Overlap;
        // The dash uses the last normal attack in the list; with an empty or missing list the hero
        // walks.
        if (
            Vector3.Distance(Owner.getPosition2D(), stand.Flat) <= Config.DashToTargetCheckDist
            && Skills?.getNormalAttackList() is [.., var dashAttack]
        )
        {
            Property.ReservedData_Dash = new(Property.SkillData.FromHeroSkill(dashAttack), point);
            changeState(LowState.Type.HDash, force: true);
        }
        else
        {
            Property.ReservedData_Move = new() { MovePoint = point, AlwaysRotateToTarget = true };
            changeState(LowState.Type.HMove, force: true);
        }
    }

    /// <summary>Decides whether to dodge a skill that the opponent has begun.</summary>
    private void EnemyStartSkillCallback(_ID_Skill skillID)
    {
        if (
            !Ref.check(Property.Owner)
            || TargetUnit is not { } target
            || Design.GetData_Skill(skillID) is not { AvoidanceMethod: not 0 } row
        )
            return;
        // A skill that cannot reach is ignored. With a probability of 30, so is one whose roll
        // comes out above 30.
        if (
            row.AttackMaxDist.Unscaled() < OffsetTo(target).Length()
            || _remainSpecialMoveCoolTime > 0
            || row.AvoidanceProbability.Unscaled() < Rng.Range(0, 100)
        )
            return;

        // A later skill overwrites a dodge that is still pending.
        _eAvoidanceMethod = (AvoidanceMethod)row.AvoidanceMethod;
        _specialMoveDelayTimer = row.AvoidanceDelay.Unscaled();
    }

    private bool _specialMoveCheckAndExecute(Unit target)
    {
        if (
            _eAvoidanceMethod == AvoidanceMethod.AM_None
            || _specialMoveDelayTimer > 0
            || _remainSpecialMoveCoolTime > 0
            || target.isCorpse()
        )
            return false;
        // Only a normal attack is cut short for a dodge; during any other skill the dodge stays
        // pending for a later update.
        if (Owner.getStateType() == UnitState.Type.Skill)
        {
            if (Owner.getCurrentSkill()?.isNormalAttackSkill() != true)
                return false;

            Owner.finishSkill();
        }

        Property.ReservedData_SpecialMove = new(_eAvoidanceMethod);
        changeState(LowState.Type.HSpecialMove);
        // Cleared so that one enemy skill brings on no more than one dodge.
        _eAvoidanceMethod = AvoidanceMethod.AM_None;
        _remainSpecialMoveCoolTime = Config.SpecialMoveCooltime;
        return true;
    }
}
