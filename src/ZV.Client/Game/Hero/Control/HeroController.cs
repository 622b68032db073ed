/*
 * Holds the controller's shared state and runs its frame. Init hooks up the buttons,
 * setControllUnit binds the unit and its move agent, and Reset takes the HUD and clears what the
 * last map left over. From then on update does the work: it settles disabling, death, charges and
 * broken-off dodges, lets StepState act on _state, and finishes with the normal attack, the stance
 * and the camera. _enabled and _state must agree, and update calls disable when the flag is off
 * but the state is not Disabled.
 */
using ZV.UI;

namespace ZV;

/// <summary>
/// Turns the player's input, or auto-play's, into the actions of one hero, and reports them to the server. The main
/// hero has the singleton, and each sub hero one of its own.
/// </summary>
public sealed partial class HeroController : Singleton<HeroController>
{
    private const float CameraReturnDelay = 1;

    private UnitRef _controll_unit = UnitRef.Null;
    private MoveAgent? _move_agent;
    private SpecialMove? _special_move_object;
    /// <summary>
    /// The controller's own view of what it is doing, set beside the unit's state and not derived
    /// from it; code that changes one often has to change the other.
    /// </summary>
    private State _state;
    private Controller _moveController;
    private Controller _battleController;
    private bool _enabled = true;
    private bool _enableMove = true;
    private bool _nowInfinityTower;
    /// <summary>
    /// Zero or less switches the camera's return off.
    /// </summary>
    private float _autoReturnStartTime;
    private WigBattleController? _wigBattleController;
    private WigItemQuickslot? _wigItemQuickslot;
    private WigMainMenu? _wigMainMenu;

    public enum State
    {
        Idle,
        Move,
        Jump,
        Approach,
        SpecialMove,
        Research,
        Disabled,
    }

    /// <summary>Who acted last.</summary>
    public enum Controller
    {
        None,
        Manual,
        Auto,
    }

    /// <summary>A research has been asked for and is about to start; auto-play keeps still meanwhile.</summary>
    public bool PrepareResearching { get; set; }
    public State CurrentState => _state;

    /// <summary>
    /// Null when the unit is not in the world or is not a Hero, so callers test it on each use
    /// instead of keeping the result.
    /// </summary>
    private Hero? Hero => _controll_unit.InWorld() as Hero;
    private WigBattleController? SkillButtons => _wigBattleController.OrNull();

    public void Init()
    {
        // Assigned, not added: the handlers are static, so the controller that ran Init last
        // receives the presses. PressQuickslot hands those for sub heroes on.
        QuickslotButton.Pressed = PressQuickslot;
        QuickslotButton.Released = ReleasedQuickslot;
        ItemQuickslotButton.Pressed = UseItemFromQuickslot;
        ItemQuickslotButton.LongPressed = LinkItemQuickSlot;
    }

    public void destroy()
    {
        _controll_unit = UnitRef.Null;
        QuickslotButton.Pressed = null;
        QuickslotButton.Released = null;
        ItemQuickslotButton.Pressed = null;
        ItemQuickslotButton.LongPressed = null;
        WigTestSkillButton.Pressed = null;
    }

    /// <summary>Takes up the HUD of the map that has just loaded.</summary>
    public void Reset(bool mainHero)
    {
        if (WorldScreen.Main is null)
        {
            Logger.error("히어로 컨트롤러를 리셋 했는데 UIBase = null 인 상태이다.");
            return;
        }

        _wigBattleController = WorldScreen.SkillButtons;
        // A sub hero shares the skill buttons but takes neither the item bar nor the main menu.
        if (mainHero)
        {
            _wigItemQuickslot = WorldScreen.QuickSlotBar;
            _wigMainMenu = WorldScreen.Widget<WigMainMenu>();
        }

        // Has to follow the assignment of the skill buttons, so that the new HUD is the one
        // cleared.
        SetReservedSlot(QuickslotID.None);
        // An attack that the map's change broke off would go on here, and the hero could not walk.
        _started_normal_attack = false;
        // Read once per map. IsAvailable and TryUseTowerStack rely on it, so Reset has to run
        // after each change of map.
        _nowInfinityTower = InInfinityTower;
    }

    /// <summary>
    /// The reference must resolve to a unit, as get() is used without a null test. A unit without a
    /// move agent is accepted and has no special move.
    /// </summary>
    public void setControllUnit(UnitRef target_unit)
    {
        _controll_unit = target_unit;
        _move_agent = target_unit.get().getMoveAgent();
        _move_agent?.attachSpecialMove(
            Teleports ? SpecialMove.Type.Teleport : SpecialMove.Type.Animation,
            target_unit,
            Config.SpecialMoveDist,
            Config.SpecialMoveSpeed
        );
        _special_move_object = _move_agent?.getSpecialMove();
        Logic.RefreshUI.RefreshSkillChargeUI();

        // Removing first keeps a second call from registering the handler twice, which would
        // charge the skills twice for one hit.
        MessageCenter.Instance.Remove<Message_HeroSkill_Hit>(ChargeSecondarySkills);
        MessageCenter.Instance.Add<Message_HeroSkill_Hit>(ChargeSecondarySkills, ChargesSecondarySkills);
    }

    public bool isEnabled() => _enabled;

    /// <param name="keepState">Leaves the unit in the state it is in.</param>
    public void enable(bool keepState = false)
    {
        // Works just from Disabled and with the hero in the world; otherwise neither the flag nor
        // the state changes.
        if (_state != State.Disabled || Hero is not { } hero)
            return;

        _enabled = true;
        _state = State.Idle;
        // A flying hero keeps its state, as Idle would break the flight off; disable makes the
        // same exception.
        if (!keepState && hero.getStateType() != UnitState.Type.Flying)
            hero.setState(UnitState.Type.Idle);
    }

    public void disable()
    {
        if (Hero is not { } hero)
            return;

        // Stands before the test for Disabled, so a dodge still under way is reported as ended
        // even if the controller is disabled already.
        if (IsDodging)
            ReportDodgeEnd();
        if (_state == State.Disabled)
            return;

        _enabled = false;
        _state = State.Disabled;
        hero.finishSkill();
        _move_agent?.stop();
        if (hero.getStateType() != UnitState.Type.Flying)
            hero.setState(UnitState.Type.Idle, force: true);
        _special_move_object?.stop();
        Logic.WorldSync.sendMoveStop();
    }

    public void EnableMove() => _enableMove = true;

    public void DisableMove() => _enableMove = false;

    /// <summary>
    /// Leaves _enabled alone: if that is false, the next update finds the two at odds and disables
    /// again.
    /// </summary>
    public void SetIdle() => _state = State.Idle;

    public void BeGrabbed(bool beGrabbed)
    {
        _enabled = !beGrabbed;
        // Must change with the flag. Were _state left as it was, update would call disable and
        // force the grabbed hero to Idle. On release just these two fields are restored, and the
        // unit's state is left alone.
        _state = beGrabbed ? State.Disabled : State.Idle;
        if (!beGrabbed || Hero is not { } hero)
            return;

        hero.setState(UnitState.Type.Idle, force: true);
        hero.finishSkill();
        _move_agent?.stop();
        hero.BeGrabbed();
    }

    public Controller GetMoveController() => _moveController;

    public Controller GetBattleController() => _battleController;

    public void ResetBattleController() => _battleController = Controller.None;

    public UnitState.Type GetUnitStateType() => Hero?.getStateType() ?? UnitState.Type.None;

    /// <param name="startTime">When the player let go of the camera; 0 keeps it from turning back.</param>
    public void SetAutoReturnCamera(float startTime)
    {
        if (Rig is not { } rig || rig.IsFirstCamera())
            return;

        _autoReturnStartTime = startTime;
        rig.setReturnTime(startTime);
    }

    public void update(float elapsed_time)
    {
        if (!NowPlaying)
            return;

        // Stands above the other checks, so the cool-down runs on while the controller is disabled
        // or the hero is dead.
        _updateApproachDashCooltime(elapsed_time);
        if (!_enabled && _state != State.Disabled)
        {
            disable();
            return;
        }

        if (Hero is not { } hero)
            return;

        if (hero.isCorpse())
        {
            SetReservedSlot(QuickslotID.None);
            return;
        }

        LetChargeGo(hero);
        // The dodge is still running although something else has changed _state, so it is stopped
        // here and the server told.
        if (IsDodging && _state != State.SpecialMove)
        {
            _special_move_object?.stop();
            Logic.WorldSync.sendSpecialMoveStop();
        }

        _updateItemQuickslotAutoUse(hero, elapsed_time);
        if (!StepState(hero, elapsed_time))
            return;

        // With auto-play on and no valid target, a normal attack waits until one is chosen. An
        // approach holds it back too, until the hero has arrived.
        var awaitsAutoTarget = AutoPlay?.GetAutoPlay()?.IsEnabled() == true && !Ref.check(hero.getMainTargetUnit());
        if (_state != State.Approach && !awaitsAutoTarget)
            _normalAttack(elapsed_time);

        RelaxStance(hero);
        CameraAutoReturn(hero);
    }

    /// <summary>The controller's work is all done by then.</summary>
    public void lateUpdate(float elapsed_time) { }

    private static void RelaxStance(Unit hero)
    {
        if (!hero.IsFighting || hero.getBattleStanceTimer() < Config.BattleStanceTime)
            return;

        hero.setBattleStance(BattleStance.Normal);
        Logic.WorldSync.sendChangedStanceBattleToNormal();
    }

    /// <returns>False when the step has used up the frame.</returns>
    private bool StepState(Unit hero, float elapsed)
    {
        switch (_state)
        {
            case State.Idle:
                Rig?.stopRotate();
                break;
            case State.Move:
                StepMove(hero, elapsed);
                break;
            case State.Jump:
                return StepJump(hero);
            case State.Approach:
                return StepApproach(hero);
            case State.SpecialMove:
                StepDodge(hero, elapsed);
                break;
            // A skill has taken the unit out of its research, so the controller follows. In other
            // unit states Research stays as it is.
            case State.Research when hero.getStateType() == UnitState.Type.Skill:
                _state = State.Idle;
                break;
        }

        return true;
    }

    /// <summary>Swings the field camera round behind a hero that the player is not steering.</summary>
    private void CameraAutoReturn(Unit hero)
    {
        if (Rig is not { } rig || rig.getCurrentMode() != CameraMode.Field || _autoReturnStartTime <= 0)
            return;
        // A camera let go at 10 seconds starts to turn at 11, and not while the player was the
        // last to steer the hero.
        if (Time.Now - _autoReturnStartTime < CameraReturnDelay || _moveController == Controller.Manual)
            return;

        var view = rig.getDirection();
        var angle = Utility.degree(MoveDirection, view);
        // The settings span both sides of the view, so each is halved: 60 and 240 would let the
        // camera swing to the hero's facing for angles from 30 to 120 degrees, ends included.
        if (angle >= Config.CameraMoveRotateMinAngle / 2 && angle <= Config.CameraMoveRotateMaxAngle / 2)
        {
            var inCombat = hero.getStateType() == UnitState.Type.Skill && !hero.getDirection().IsNear(view);
            rig.setDirection(
                hero.getDirection(),
                inCombat ? Config.CameraCombatRotateSpeed : Config.CameraMoveRotateSpeed,
                false,
                _autoReturnStartTime
            );
        }
        else
        {
            rig.setDirection(view, angle, false, _autoReturnStartTime);
        }

        rig.returnHorizon(Config.CameraHorizonReturnSpeed);
    }
}
