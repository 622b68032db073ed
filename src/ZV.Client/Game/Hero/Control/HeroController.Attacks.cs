/*
 * Keeps a chain of normal attacks going and holds the steps that direct casts share with those
 * made after an approach. startNormalAttack and finishNormalAttack merely set flags; _normalAttack
 * acts on them, picks the aim and casts as soon as the running skill allows the next one. If the
 * target is too far, _checkDistAndReserve takes the cast over and the chain goes on from the
 * arrival. Cast also settles whether the client or the server processes the skill's effects.
 */
using ZV.Skill;
using ZV.UI;

namespace ZV;

// The chain of normal attacks, and what every cast has in common.
public sealed partial class HeroController
{
    private const float ReachMargin = 0.1f;

    private List<Property> _normal_attack_skill_list = [];
    private Property? _normal_attack_skill;
    private bool _started_normal_attack;
    private bool _finishing_normal_attack;
    /// <summary>
    /// Time since the last unforced finishNormalAttack, summed by WindDown.
    /// </summary>
    private float _finishing_normal_attack_time;

    private PropertyContainer? Skills => Hero is { } hero ? HeroWorld.SkillsOf(hero.HeroID) : null;
    private bool IsGunslinger => Hero?.HeroID == _ID_Hero.H_Gunslinger;

    /// <summary>Among other players the server, if there is one, keeps the charge of the secondary skills.</summary>
    private static bool KeepsOwnCharge => Main.PlayWithoutServer || Here?.getCurrentNetworkMode() != Network.Mode.Multi;

    public void setNormalAttackSkill(List<Property> list)
    {
        _normal_attack_skill_list = list;
        _choiceNormalAttack();
    }

    public bool isStartedNormalAttack() => _started_normal_attack;

    public void startNormalAttack()
    {
        // Clearing the finishing flag as well lets a new press rescue a chain that is winding
        // down.
        if (Hero is not null)
            (_started_normal_attack, _finishing_normal_attack) = (true, false);
    }

    /// <param name="force">
    /// Stops at once. Otherwise the chain runs on for a moment, so that tapping keeps it going.
    /// </param>
    public void finishNormalAttack(bool force)
    {
        if (Hero is null)
            return;

        // Without force the chain stays started; WindDown ends it later.
        if (force)
            _started_normal_attack = false;
        else
            (_finishing_normal_attack, _finishing_normal_attack_time) = (true, 0);
    }

    /// <summary>Spends the charge if the skill just cast is a secondary one.</summary>
    public void UseSecondarySkillCheck(_ID_Skill skillID)
    {
        if (Skills is not { } skills || !skills.IsSecondarySkill(skillID) || !KeepsOwnCharge)
            return;

        // The last use goes through ResetAllCharge instead of being counted down: a count of 3
        // becomes 2, while 1 resets.
        if (skills.GetSecondSkillUseCount() <= 1)
            skills.ResetAllCharge();
        else
            skills.DecreaseSecondarySkillUseCount();
    }

    /// <summary>
    /// Both radii and the margin are added to the distance: radii of 0.5 and 1 with a distance of 3
    /// give 4.6, returned as 21.16. Compare it with squared distances only.
    /// </summary>
    private static float SqrReach(Unit hero, Unit target, float distance)
    {
        var reach = hero.getRadius() + (target.getRadius() + distance) + ReachMargin;
        return reach * reach;
    }

    private static bool Reaches(Unit hero, Unit target, float distance) =>
        hero.SqrDistance2D(target.getPosition()) <= SqrReach(hero, target, distance);

    private static void ReportCast(Unit hero, Property skill, CastingInfo aim, int aniIndex) =>
        Logic.WorldSync.sendHeroSkillStart(
            aim.ClosestEnemy,
            skill.ID,
            aniIndex,
            hero.getPosition(),
            hero.getDirection()
        );

    /// <summary>
    /// Resets the animation index of both the new attack and the one it replaces, so neither
    /// resumes halfway through. A null pick is allowed: CanCast refuses it and the chain ends.
    /// </summary>
    private void _choiceNormalAttack()
    {
        var pick = IsGunslinger ? GunslingersAttack() : _normal_attack_skill_list.Random();
        pick?.initSequentialAniIndex();
        _normal_attack_skill?.initSequentialAniIndex();
        _normal_attack_skill = pick;
    }

    /// <summary>A gunslinger has one attack for afar and one for close by.</summary>
    private Property? GunslingersAttack()
    {
        // Without a target in the world or any attack in the list, the attack for afar is chosen.
        var isClose = false;
        if (
            Hero is { } hero
            && hero.getMainTargetUnit().InWorld() is { } target
            && _normal_attack_skill_list is [var first, ..]
        )
        {
            // The close range comes from the design row of the first attack in the list, whichever
            // attack that is. A missing row gives 0, which leaves just the radii and the margin.
            var closeRange = Design.GetData_Skill(first.ID)?.CustomParam_1.Unscaled() ?? 0;
            isClose = hero.SqrDistance2D(target.getPosition()) < SqrReach(hero, target, closeRange);
        }

        var id = isClose ? _ID_Skill.SKILL_GunslingerNormalAttack_2 : _ID_Skill.SKILL_GunslingerNormalAttack_1;
        return _normal_attack_skill_list.Find(attack => attack.ID == id);
    }

    private void _normalAttack(float elapsed_time)
    {
        if (!NowPlaying || !_enabled || Hero is not { } hero)
            return;

        // A skill that has finished but is still set on the hero counts as none.
        var running = hero.getCurrentSkill() is { } skill && !skill.isFinished() ? skill : null;
        if (_finishing_normal_attack)
            WindDown(elapsed_time, isSwinging: running is not null);
        // With no skill running the comparison is null == false, which does not hold, so the next
        // attack may start at once.
        if (!_started_normal_attack || running?.isEnabledNextSkillCombo() == false)
            return;

        // A refused attack ends the chain rather than being tried again on the next call.
        if (!CanCast(_normal_attack_skill))
        {
            _started_normal_attack = false;
            return;
        }

        // Aim has to come first, because it sets the main target from which GunslingersAttack
        // measures its range.
        var aim = Aim(hero);
        if (IsGunslinger && GunslingersAttack() != _normal_attack_skill)
            _choiceNormalAttack();
        // False leaves the cast to the approach, and Arrive then advances the chain; doing so here
        // too would skip a step.
        if (_normal_attack_skill is not { } attack || !_checkDistAndReserve(aim, attack, attack.AttackMaxDist))
            return;

        Cast(hero, attack, aim);
        // The index is reported before AdvanceChain moves it on.
        ReportCast(hero, attack, aim, attack.getSequentialAniIndex());
        AdvanceChain();
    }

    /// <summary>
    /// Between swings the chain ends at once. During a swing it may go on until the finishing time
    /// is reached; then no further swing starts, but the finishing flag stays up until the present
    /// swing is over and a fresh attack can be chosen.
    /// </summary>
    private void WindDown(float elapsed, bool isSwinging)
    {
        _finishing_normal_attack_time += elapsed;
        if (_finishing_normal_attack_time >= Config.NormalAttackFinishingTime)
            _started_normal_attack = false;
        if (isSwinging)
            return;

        _started_normal_attack = _finishing_normal_attack = false;
        _choiceNormalAttack();
    }

    private void AdvanceChain()
    {
        // The same attack continues with its next animation until setNextSequentialAniIndex
        // returns true; then a new one is picked.
        if (_normal_attack_skill?.setNextSequentialAniIndex() == true)
            _choiceNormalAttack();
    }

    private bool CanCast(Property? skill) =>
        skill is not null && Executor.checkValidate(_controll_unit, skill) == Executor.CheckResult.Success;

    /// <summary>Chooses whom the player's cast goes at, and makes that the main target.</summary>
    private CastingInfo Aim(Unit hero)
    {
        var aim = _CreateCastingInfo(hero);
        hero.setMainTargetUnit(aim.ClosestEnemy, force: false, show_log: true);
        return aim;
    }

    /// <summary>
    /// The order sets the precedence. A living pinned target wins over everything. Next, a missing
    /// or dead main target leads to a search, and so does steering by hand, which lets the player
    /// turn to someone else. A main target that is no enemy is passed over, and a living enemy is
    /// kept while it is within range.
    /// </summary>
    private CastingInfo _CreateCastingInfo(Unit hero)
    {
        if (hero.GetPinnedTarget().Living() is not null)
            return CastingInfo.createForceTarget(_controll_unit, hero.GetPinnedTarget());

        var target = hero.getMainTargetUnit();
        if (target.Living() is not { } living)
            return Search(Config.TargetSearchDist_NoTarget);

        if (_moveController == Controller.Manual && IsSteered)
        {
            var ahead = Search(Config.TargetSearchDist);
            Logic.Targeting.SetMenualTarget(_controll_unit, ahead.ClosestEnemy);
            return ahead;
        }

        if (!Target.AreEnemies(_controll_unit, target))
            return Search(Config.TargetSearchDist);

        return hero.IsWithin(Config.TargetSearchDist_NoTarget, living.getPosition())
            ? CastingInfo.createForceTarget(_controll_unit, target)
            : Search(Config.TargetSearchDist_NoTarget);

        // The search looks along MoveDirection, which is zero while the hero stands.
        CastingInfo Search(float distance) =>
            CastingInfo.create(_controll_unit, MoveDirection, distance, Config.TargetSearchDist_Y, true);
    }

    private void Cast(
        Unit hero,
        Property skill,
        CastingInfo aim,
        Skill.Object.EffectProcessType process = Skill.Object.EffectProcessType.None
    )
    {
        // Ends a run or an approach so that its step does not go on moving the hero under the
        // skill. A jump or a dodge keeps its _state.
        if (_state is State.Move or State.Approach)
        {
            _move_agent?.stop();
            _state = State.Idle;
        }

        if (
            Executor.execute(new UnitRef(hero), aim, skill, startCoolTime: false, stop_moving: true, process) is
            { } cast
        )
            _setupSkillProcessType(cast);
    }

    private void _setupSkillProcessType(Skill.Object skill)
    {
        // In these three cases the client processes the effects itself. Otherwise the server does,
        // and the collecting of targets is delegated along with it.
        var isLocal = _nowInfinityTower || Main.PlayWithoutServer || ModeType == GameMode.Type.PVP_Single;
        skill.setEffectProcessType(
            isLocal ? Skill.Object.EffectProcessType.Self : Skill.Object.EffectProcessType.Server
        );
        if (!isLocal)
            skill.delegateTargetCollecting();
    }

    private void SpendCharge(Property skill)
    {
        UseSecondarySkillCheck(skill.ID);
        Logic.RefreshUI.RefreshSkillChargeUI();
    }

    /// <summary>
    /// Lets through hits by this hero with a skill that sits in a quickslot. If the caster has left
    /// the world its index is null and the hit is ignored.
    /// </summary>
    private bool ChargesSecondarySkills(object? sender, Message_HeroSkill_Hit hit) =>
        KeepsOwnCharge
        && Hero is { } hero
        && hit.Caster.InWorld()?.UnitIdx == hero.UnitIdx
        && Skills?.getQuickslotID(hit.SkillID) is not (null or QuickslotID.None);

    private void ChargeSecondarySkills(object? sender, Message_HeroSkill_Hit hit)
    {
        if (Skills?.ChargeByHit(hit.SkillID) == true)
            Logic.RefreshUI.RefreshSkillChargeUI();
    }
}
