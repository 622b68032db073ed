/*
 * Turns the joystick, auto-play and the jump and dodge buttons into movement. The public methods
 * check whether the hero may act, set both the unit's own state and _state, and report to
 * WorldSync; StepMove, StepJump and StepDodge then carry that state on as time passes.
 * _moveController records who is steering: HandOver changes it and ResetMovement clears it.
 * MoveDirection outlives a jump or a dodge, and decides whether the hero runs on or stands when it
 * ends.
 */
using ZV.UI;
using BuffFeature = ZParam3.ZParamData_Ziv.BuffFeature;
using SkillType = ZParam3.ZParamData_Ziv.SkillType;

namespace ZV;

// Running, jumping and dodging.
public sealed partial class HeroController
{
    /// <summary>
    /// The course fixed at take-off; turning the joystick in the air does not bend the jump.
    /// </summary>
    private Vector3 _jump_direction;
    private Ticker _remainAutoRideChckTime;

    /// <summary>Where the joystick or auto-play points; zero while standing.</summary>
    public Vector3 MoveDirection { get; set; }

    private bool IsSteered => MoveDirection != Vector3.Zero;
    private bool IsDodging => _special_move_object?.isStarted() == true;
    private bool Teleports => Hero?.HeroID == _ID_Hero.H_Mage;
    /// <summary>
    /// Null also when moving is switched off, so one null test covers both.
    /// </summary>
    private Unit? MovableHero => _enabled && _enableMove ? Hero : null;
    private MoveAgent? ActiveAgent => _move_agent?.isEnabled() == true ? _move_agent : null;

    /// <summary>The joystick, in every frame in which it is held.</summary>
    public void move(Vector3 direction)
    {
        if (!NowPlaying || MovableHero is not { } hero)
            return;

        // Recorded before the checks below, so a joystick held through a dodge is already known
        // when StepDodge asks whether to run on.
        HandOver(Controller.Manual);
        MoveDirection = direction;
        if (
            hero.getStateType()
            is UnitState.Type.Abnormal
                or UnitState.Type.Corpse
                or UnitState.Type.SpecialMove
                or UnitState.Type.Flying
        )
            return;

        LeaveFirstCamera();
        // This runs in every frame of a held joystick, so a hero already in State.Move returns
        // here; otherwise the run would be restarted and reported each time.
        if (
            IsHeld(hero)
            || !TryLeaveApproach(hero)
            || IsRootedBySkill(hero)
            || _state is State.Move or State.Jump
            || ActiveAgent is not { } agent
        )
            return;

        StartRunning(hero, agent, Config.UnitDefaultRotateSpeed);
        // A hero who teleports keeps State.SpecialMove although the unit is already running.
        if (!(Teleports && _state == State.SpecialMove))
            _state = State.Move;
        Logic.WorldSync.sendMoveStart();
    }

    public void Move_ByAuto(Vector3 position)
    {
        if (MovableHero is not { } hero || IsHeld(hero))
            return;

        // The wait for the automatic ride starts over only when auto-play takes the hero from
        // another hand, not with each new destination.
        if (HandOver(Controller.Auto))
            _remainAutoRideChckTime = default;
        MoveDirection = (position - hero.getPosition()).Flat.Normalized;
        if (hero.getStateType() is UnitState.Type.Abnormal or UnitState.Type.Corpse or UnitState.Type.SpecialMove)
            return;
        // Unlike the joystick, auto-play waits when the field camera could not be restored.
        if (!LeaveFirstCamera() || !TryLeaveApproach(hero) || IsRootedBySkill(hero))
            return;

        // A casting skill that allows movement is broken off here, so that the walk replaces it.
        if (RunningSkill(hero)?.Property.getSkillType() is SkillType.ST_Casting or SkillType.ST_CastingItem)
            hero.finishSkill();
        // The or belongs to the pattern, so an enabled agent is required in both states.
        if (_state is State.Idle or State.Move && ActiveAgent is { } agent)
            WalkTo(position, hero, agent);
    }

    public void stop()
    {
        // Only a run is halted. A jump or a dodge merely loses its steering and comes to its own
        // end, after which the hero stands.
        if (_state == State.Move)
            ForceStop();
        else if (Hero is not null)
            ResetMovement();
    }

    public void ForceStop()
    {
        if (Hero is not { } hero)
            return;

        ResetMovement();
        Rig?.stopRotate();
        Halt(hero);
    }

    public void jump()
    {
        if (!NowPlaying || MovableHero is not { } hero || _state == State.Jump || IsHeld(hero))
            return;
        if (
            hero.getStateType()
            is UnitState.Type.Abnormal
                or UnitState.Type.Skill
                or UnitState.Type.Corpse
                or UnitState.Type.Approach
                or UnitState.Type.SpecialMove
        )
            return;

        _jump_direction = MoveDirection;
        if (ActiveAgent is not { } agent)
            return;

        // This speed outlasts the jump; StepJump or the next StartRunning sets the normal one
        // again.
        agent.setSpeed(hero.getMoveSpeed() * Config.JumpMoveSpeedRatio);
        agent.jump();
        hero.setState(UnitState.Type.Jump);
        // A jump from standing is reported as a move as well, which matches the move stop that
        // Halt sends on landing.
        if (_state != State.Move)
            Logic.WorldSync.sendMoveStart();
        Logic.WorldSync.sendJumpStart();
        _state = State.Jump;
    }

    /// <summary>The dodge.</summary>
    public void specialMove()
    {
        if (
            !NowPlaying
            || MovableHero is not { } hero
            || _state == State.SpecialMove
            || _special_move_object is not { } dodge
        )
            return;

        // A dash cannot be broken off by a dodge. A walking approach can, and its end is reported
        // first.
        if (hero.getStateType() == UnitState.Type.Approach)
        {
            if (IsDashApproach())
                return;

            Logic.WorldSync.sendApproachStop(hero.getPosition());
        }

        if (
            hero.getStateType() is UnitState.Type.Abnormal or UnitState.Type.Corpse or UnitState.Type.Jump
            || IsHeld(hero)
        )
            return;

        if (RunningSkill(hero) is { } skill)
        {
            // Either permission is enough: a skill that roots the hero may still allow a dodge.
            if (!skill.isEnableMove() && !skill.isEnableDodge())
                return;

            hero.finishSkill();
        }

        CancelResearch();
        _move_agent?.stop();
        Logic.Ride.Dismount(hero);
        WorldScreen.Controls?.startSpecialMoveCooltime();
        Logic.WorldSync.sendSpecialMoveStart();
        dodge.start();
        // The joypad is read directly, since MoveDirection may hold an older or automatic course;
        // it serves when there is no joypad widget.
        hero.setDirection(WorldScreen.Widget<WigJoypad>()?.getMoveDirection() ?? MoveDirection);
        _state = State.SpecialMove;
    }

    private static bool IsHeld(Unit hero) => hero.getBuffManager().hasFeature(BuffFeature.BF_Hold);

    private static Skill.Object? RunningSkill(Unit hero) =>
        hero.getStateType() == UnitState.Type.Skill ? hero.getCurrentSkill() : null;

    /// <summary>
    /// With no skill running this compares null with false, so the hero is not rooted.
    /// </summary>
    private static bool IsRootedBySkill(Unit hero) => RunningSkill(hero)?.isEnableMove() == false;

    /// <summary>
    /// True when there is no first camera to leave, or when leaving it succeeded.
    /// </summary>
    private static bool LeaveFirstCamera() => Rig is not { } rig || !rig.IsFirstCamera() || rig.RestoreFieldCamera();

    private static void StartRunning(Unit hero, MoveAgent agent, float rotateSpeed)
    {
        hero.setRotateSpeed(rotateSpeed);
        // Set anew for each run, because a jump or a dash leaves its own speed on the agent.
        agent.setSpeed(hero.getMoveSpeed());
        hero.setState(UnitState.Type.Move, force: true);
    }

    /// <returns>Whether another hand has taken the hero over.</returns>
    private bool HandOver(Controller to)
    {
        if (_moveController == to)
            return false;

        _moveController = to;
        if (AutoPlay?.GetAutoPlay() is { } brain && brain.IsEnabled())
        {
            brain.message(new Auto.Message_ChangeController { Controller = to });

            // A brain that gives way stops the hero, and that resets the controller.
            _moveController = to;
        }

        return true;
    }

    private void ResetMovement()
    {
        _moveController = Controller.None;
        MoveDirection = Vector3.Zero;
    }

    private void Halt(Unit hero)
    {
        _move_agent?.stop();
        // A dead hero keeps the corpse state, but the agent, _state and the server are still told
        // to stop.
        if (!hero.isCorpse())
            hero.setState(UnitState.Type.Idle);
        _state = State.Idle;
        Logic.WorldSync.sendMoveStop();
    }

    /// <returns>False during a dash, which nothing steers.</returns>
    private bool TryLeaveApproach(Unit hero)
    {
        if (hero.getStateType() != UnitState.Type.Approach)
            return true;
        if (_approach_step == ApproachStep.Dash)
            return false;

        // Replaces the joystick's direction with the approach's for now; the next call of move
        // writes it again.
        MoveDirection = _approach_direction;
        return true;
    }

    private void WalkTo(Vector3 position, Unit hero, MoveAgent agent)
    {
        if (agent.calculatePath(position) is not { } path)
        {
            Logger.error(
                "자동이동중 목적지 Path계산이 실패해서 정지했다!! 목적지좌표 - x :{0}, y : {1}, z : {2}",
                position.X,
                position.Y,
                position.Z
            );
            // Auto-play is stopped before the hero, so ForceStop has the last word on the
            // controller and the direction.
            AutoPlay?.StopAll(false);
            ForceStop();
            return;
        }

        StartRunning(hero, agent, Config.HeroAutoPlayRotateSpeed);
        agent.moveFrom(path);
        // A change of destination during a run is not reported as a new start.
        if (_state != State.Move)
            Logic.WorldSync.sendMoveStart();
        _state = State.Move;
    }

    private void StepMove(Unit hero, float elapsed)
    {
        // An emotion begun while running gives way to the run.
        if (hero.getStateType() == UnitState.Type.Emotion)
            hero.setState(UnitState.Type.Move, force: true);

        if (_moveController != Controller.Auto)
        {
            Steer(hero, MoveDirection);
            return;
        }

        // Under auto-play the agent follows its path by itself, and the hero is just turned the
        // way it is heading.
        hero.setDirection(_move_agent?.getDesiredVelocity() ?? Vector3.Zero, immediate: true);
        if (_remainAutoRideChckTime.Ticks(elapsed, SharedConstants.AUTO_RIDE_TIME))
            Logic.Ride.TryLoadRide();
    }

    /// <summary>
    /// The course and the facing can differ: in a jump the hero travels along _jump_direction but
    /// looks along MoveDirection.
    /// </summary>
    private void Steer(Unit hero, Vector3 course)
    {
        _move_agent?.moveToDir(course, 0);
        hero.setDirection(MoveDirection);
    }

    /// <summary>
    /// True while in the air. On landing, a held direction turns the jump into a run at normal
    /// speed; otherwise Halt reports the stop.
    /// </summary>
    private bool StepJump(Unit hero)
    {
        if (_move_agent?.isNowJumping() == true)
        {
            if (_moveController != Controller.Auto)
                Steer(hero, _jump_direction);
            return true;
        }

        Logic.WorldSync.sendJumpStop();
        if (IsSteered)
        {
            _state = State.Move;
            _move_agent?.setSpeed(hero.getMoveSpeed());
            hero.setState(UnitState.Type.Move);
        }
        else
        {
            Halt(hero);
        }

        return false;
    }

    private void StepDodge(Unit hero, float elapsed)
    {
        // A missing dodge object counts as finished, so the hero cannot get stuck in this state.
        if (_special_move_object is { } dodge && !dodge.isFinished())
        {
            dodge.update(elapsed);
            return;
        }

        _state = IsSteered ? State.Move : State.Idle;
        hero.setState(IsSteered ? UnitState.Type.Move : UnitState.Type.Idle);
        ReportDodgeEnd();
    }

    private void ReportDodgeEnd()
    {
        if (IsSteered)
            Logic.WorldSync.sendSpecialMoveStopAndMove();
        else
            Logic.WorldSync.sendSpecialMoveStop();
    }
}
