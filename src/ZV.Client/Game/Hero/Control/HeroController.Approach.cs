/*
 * Brings the hero into reach of a target and then performs the cast that was waiting for it.
 * _checkDistAndReserve either lets the caller cast at once or starts a walk and stores the aim and
 * the skill. StepApproach then moves the walk along, may turn it into a dash, and hands over to
 * Arrive, which casts from the stored values. The approach holds only while both _state and the
 * hero's own unit state say so, and StepApproach gives up when the unit state has changed.
 */
using ZV.UI;

namespace ZV;

// Walking, or dashing, up to a target that a skill does not reach, and casting on arrival.
public sealed partial class HeroController
{
    private readonly UnitStateData_Approach _approach_data = new();
    private CastingInfo _reserved_casting_info = new();
    private Skill.Property? _reserved_skill_property;
    private ApproachStep _approach_step;
    private Vector3 _approach_dest;
    private Vector3 _approach_direction;
    /// <summary>
    /// Seconds until the next dash is allowed; above 0 an approach can only walk.
    /// </summary>
    private float _approach_dash_cooltime;

    /// <summary>The nearest that a walk has come since its last path; 0 for none.</summary>
    private float _approach_dist;

    public enum ApproachStep
    {
        None,
        Normal,
        Dash,
    }

    public bool IsMoveOrNormalApproach() =>
        GetUnitStateType() == UnitState.Type.Move
        || (_state == State.Approach && _approach_step == ApproachStep.Normal);

    public bool IsDashApproach() => _state == State.Approach && _approach_step == ApproachStep.Dash;

    /// <returns>True to cast now; false when an approach has started, or could not.</returns>
    private bool _checkDistAndReserve(
        CastingInfo casting_info,
        Skill.Property skill_property,
        float check_skill_attack_dist
    )
    {
        if (!NowPlaying || Hero is not { } hero)
            return false;
        // With no target, with a skill that does not allow a dash, or with the target already in
        // reach there is nothing to approach, so the caller casts where the hero stands.
        if (
            casting_info.ClosestEnemy.InWorld() is not { } target
            || !skill_property.EanbleDash
            || Reaches(hero, target, check_skill_attack_dist)
        )
            return true;

        CancelResearch();
        _state = State.Approach;
        hero.finishSkill();
        _approach_data.DashAniName = skill_property.DashAniName;
        hero.setState(UnitState.Type.Approach, true, _approach_data);
        _approach_step = ApproachStep.Normal;

        // The last dash may have left its speed behind.
        _move_agent?.setSpeed(hero.getMoveSpeed());
        // On failure ForceStop has already put _state back to Idle, so the cast is dropped and not
        // reserved.
        if (!FollowPathOrStop(target.getPosition()))
            return false;

        // The spot is remembered once and does not follow the target; StepApproach measures
        // against it to start and to end a dash.
        _approach_dest = target.getPosition2D();
        _approach_direction = (_approach_dest - hero.getPosition2D()).Normalized;
        if (_isEnableApproachDash() && Reaches(hero, target, Config.DashToTargetCheckDist))
        {
            Logic.WorldSync.sendApproachStart(target.getPosition());
            StartDash(hero);
        }

        skill_property.initSequentialAniIndex();
        _reserved_casting_info = casting_info;
        _reserved_skill_property = skill_property;
        return false;
    }

    private bool _isEnableApproachDash() => _approach_dash_cooltime <= 0;

    private void _startApproachDashCooltime() =>
        _approach_dash_cooltime = SharedConstants.APPROACH_DASH_COOLTIME.Unscaled();

    private void _updateApproachDashCooltime(float elapsed_time) =>
        _approach_dash_cooltime = Math.Max(_approach_dash_cooltime - elapsed_time, 0);

    /// <summary>
    /// False means that there was no agent or no path, and that the hero has been stopped.
    /// </summary>
    private bool FollowPathOrStop(Vector3 destination)
    {
        if (_move_agent?.calculatePath(destination) is not { } path)
        {
            ForceStop();
            return false;
        }

        _move_agent.moveFrom(path);
        return true;
    }

    /// <summary>
    /// The hero must already be in its approach state, because the message goes to whichever state
    /// is current. The cool-down runs from the start of the dash, not from its end.
    /// </summary>
    private void StartDash(Unit hero)
    {
        Logic.Ride.Dismount(hero);
        _move_agent?.setSpeed(Config.DashSpeed);
        hero.getCurrentState().message(UnitState.Message.Approach_ConvertDash);
        _approach_step = ApproachStep.Dash;
        Logic.WorldSync.sendApproachConvertDash();
        _startApproachDashCooltime();
    }

    /// <summary>
    /// False when the target or the reserved skill is gone, when the unit has left its approach
    /// state, or when a walk found no new path. An arrival returns true.
    /// </summary>
    private bool StepApproach(Unit hero)
    {
        if (
            _reserved_casting_info.ClosestEnemy.InWorld() is not { } target
            || _reserved_skill_property is not { } skill
        )
        {
            Halt(hero);
            return false;
        }

        // Something else has taken the unit over. Only _state is put right, since Halt would
        // overwrite the new unit state with Idle.
        if (hero.getStateType() != UnitState.Type.Approach)
        {
            _state = State.Idle;
            return false;
        }

        // A dash ends where the target stood when the approach began.
        if (Reaches(hero, target, skill.AttackMaxDist) || (IsDashApproach() && DestinationWithin(skill.AttackMaxDist)))
        {
            Arrive(hero, skill);
            return true;
        }

        hero.setDirection(target.getPosition() - hero.getPosition());
        // A walk that may not dash, or whose skill has a minimum range at or beyond the dash
        // distance, keeps chasing the target itself. Otherwise it follows its first path until the
        // remembered spot is near enough for a dash, and halts if the agent comes to rest before
        // that.
        if (_approach_step != ApproachStep.Normal)
            KeepDashing(hero, target);
        else if (!_isEnableApproachDash() || Config.DashToTargetCheckDist <= skill.AttackMinDist)
            return KeepClosingIn(hero, target);
        else if (DestinationWithin(Config.DashToTargetCheckDist))
            StartDash(hero);
        else if (_move_agent?.getState() == MoveAgent.State.Staying)
            Halt(hero);
        return true;

        bool DestinationWithin(float distance) =>
            hero.SqrDistance2D(_approach_dest) <= SqrReach(hero, target, distance);
    }

    /// <summary>
    /// The dash has to be tested first: Cast sets _state to Idle, after which IsDashApproach would
    /// be false.
    /// </summary>
    private void Arrive(Unit hero, Skill.Property skill)
    {
        if (IsDashApproach())
            Logic.WorldSync.sendApproachStop(hero.getPosition());

        Cast(hero, skill, _reserved_casting_info);
        SpendCharge(skill);
        ReportCast(hero, skill, _reserved_casting_info, skill.getSequentialAniIndex());
        // A normal attack leaves the chain running; another skill clears its reserved slot and
        // ends the chain.
        if (skill.IsNormalAttack)
        {
            AdvanceChain();
            return;
        }

        SetReservedSlot(QuickslotID.None);
        _started_normal_attack = false;
    }

    /// <summary>
    /// Walks on while the gap shrinks and asks for a new path once it does not. With distances 8, 7
    /// and 7.5 the third step clears the record to 0 and paths to where the target is now; the step
    /// after that accepts whatever distance it finds. An unchanged distance counts as not closing
    /// in.
    /// </summary>
    private bool KeepClosingIn(Unit hero, Unit target)
    {
        var goal = target.getPosition2D();
        var distance = Vector3.Distance(hero.getPosition2D(), goal);
        var isClosingIn = _approach_dist == 0 || distance < _approach_dist;
        _approach_dist = isClosingIn ? distance : 0;
        return isClosingIn || FollowPathOrStop(goal with { Y = Utility.getHeightOnNavi(goal.X, goal.Z) });
    }

    /// <summary>
    /// Leaves the agent alone while it still follows a path. Once that has run out short of the
    /// target, only a complete path to the target's present position is taken; a partial one halts
    /// the hero.
    /// </summary>
    private void KeepDashing(Unit hero, Unit target)
    {
        if (_move_agent is not { } agent || agent.getState() == MoveAgent.State.MovingFromPathData)
            return;

        var path = agent.calculatePath(target.getPosition());
        if (path is null)
            Logger.error("Approach Path가 안나왔다(정지 시킴)");

        if (path?.Status == PathStatus.Complete)
            agent.moveFrom(path);
        else
            Halt(hero);
    }
}
