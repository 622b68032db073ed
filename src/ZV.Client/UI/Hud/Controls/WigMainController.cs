/*
 * Decides which groups of controls are on screen and handles the jump, talk, research and dodge
 * buttons. Entering or leaving a town or a townsperson's reach goes through Relocate, which works
 * out a State, and _ChangeState, which shows the groups and tells ChangeStateCallback. A duel
 * forces the battle controls and blocks changes of state until it ends. A tapped button dips for a
 * few frames through _RunSimpleOffset and RaiseButton, which share _dippedButton and _OriginPos.
 */
namespace ZV.UI;

/// <summary>
/// The lower display: the movement pad and its buttons, and whichever of battle, town and job controls fit.
/// </summary>
public sealed partial class WigMainController() : Widget(UpdateType.Update | UpdateType.WithAlwaysUpdate)
{
    private WigBattleController _wig_battleController = null!;
    private WigNpcJobController _wig_npcJobController = null!;
    private WigTownControlPad _wig_townControlPad = null!;
    private WigJoypad _wig_joypad = null!;
    private SceneObject _btnJump = null!;
    private SceneObject _btnTalk = null!;
    private SceneObject _btnResearch = null!;
    private SceneObject _btnSpecialMove = null!;

    [Runtime]
    private ButtonHandler _talkButton = null!;

    [Runtime]
    private ButtonHandler _jumpButton = null!;

    [Runtime]
    private ButtonHandler _specialMoveButton = null!;

    /// <summary>
    /// The button that is lowered at the moment, or null. _OriginPos has a meaning only while this
    /// is set.
    /// </summary>
    [Runtime]
    private SceneObject? _dippedButton;
    private Vector3 _OriginPos;
    /// <summary>
    /// The state from before a duel, which ExitDuelMode restores.
    /// </summary>
    private State _prev_state;
    private State _curr_state;
    /// <summary>
    /// Kept apart from _focusedNpc because each can change without the other: leaving a
    /// townsperson's reach inside a town turns TownAndNpc into TownOnly.
    /// </summary>
    private bool _enterTown;
    private bool _focusedNpc;
    private bool _isDuelmode;

    public enum State
    {
        None,
        Battle,
        TownOnly,
        NpcOnly,
        TownAndNpc,
    }

    public Action<State>? ChangeStateCallback { get; set; }

    public Action? ResearchButtonCallback { get; set; }

    public State CurrentState() => _curr_state;

    public void EnterTown() => Relocate(true, _focusedNpc);

    public void ExitTown() => Relocate(false, _focusedNpc);

    public void EnterNpc() => Relocate(_enterTown, true);

    public void ExitNpc() => Relocate(_enterTown, false);

    public void EnterDuelMode()
    {
        _prev_state = _curr_state;
        // Has to come before the flag is set, as _ChangeState does nothing during a duel.
        // ExitDuelMode clears the flag first for the same reason.
        _ChangeState(State.Battle);
        _isDuelmode = true;
    }

    public void ExitDuelMode()
    {
        _isDuelmode = false;
        _ChangeState(_prev_state);
    }

    public void Talk()
    {
        if (!IsEnabledTalkButton())
            Prompts.Tell(T_REFUSED_NOBODY_NEAR);
        Logic.NPC.NpcTalkButtonCallback();
        _RunSimpleOffset(_btnTalk);
    }

    public void Research()
    {
        ResearchButtonCallback?.Invoke();
        _RunSimpleOffset(_btnResearch);
    }

    public void jump()
    {
        if (!_wig_joypad.IsEnable() || Control is not { } controller)
            return;
        // The dip is left out for a hero who is dead or already in the air, though the controller
        // is still asked to jump.
        if (controller.GetUnitStateType() is not (UnitState.Type.Corpse or UnitState.Type.Jump))
            _RunSimpleOffset(_btnJump);
        controller.jump();
    }

    public bool IsEnabledTalkButton() => _curr_state is State.NpcOnly or State.TownAndNpc;

    public bool IsEnabledResearchButton() => _btnResearch.ActiveSelf;

    public void SetActiveResearchButton(bool active) => _btnResearch.SetActive(active);

    public void SetActiveJumpButton(bool active) => _btnJump.SetActive(active);

    public void SetEnableJumpButton(bool enable) => _jumpButton.SetUsable(enable, why: T_REFUSED_HELD);

    public void SetEnableSpecialMoveButton(bool enable) => _specialMoveButton.SetUsable(enable, why: T_REFUSED_HELD);

    public void SetEnableJoypad(bool enable)
    {
        if (enable)
            _wig_joypad.enable();
        else
            _wig_joypad.disable();
    }

    public void SetActiveJoypad(bool active) => _wig_joypad.SetShown(active);

    public void SetFreeJoypad(bool free) => _wig_joypad.SetFreeJoypad(free);

    public void SetEnableBattleController(bool enable)
    {
        if (enable)
            _wig_battleController.enable();
        else
            _wig_battleController.disable();
    }

    public void SetActiveAutoButton(bool active) => _wig_battleController.SetActive(active);

    public void SetActivePVPButton(bool active) => _wig_battleController.SetActivePVPButton(active);

    public void SetSeconarySkillCount(int count) => _wig_battleController.SetSecondarySkillCount(count);

    public void SwitchBetweenJumpAndSpecialMove()
    {
        // A lowered button has to go back up before the swap; otherwise RaiseButton would later
        // return it to the place it had before.
        RaiseButton();
        var (jump, dodge) = (_btnJump.Transform, _btnSpecialMove.Transform);
        (jump.Position, dodge.Position) = (dodge.Position, jump.Position);
        // The research button shares the jump button's place and has to follow it, so this reads
        // the position after the swap.
        _btnResearch.Transform.Position = jump.Position;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _wig_battleController.Show();
        // offset: false leaves the dip to the methods themselves, which run it through
        // _RunSimpleOffset only when they see fit.
        _btnResearch.OnTap(Research, offset: false);
        _talkButton = _btnTalk.OnTap(Talk, offset: false);
        _jumpButton = _btnJump.OnTap(jump, offset: false, sound: false);
        _specialMoveButton = _btnSpecialMove.OnTap(specialMove, offset: false, sound: false);
    }

    protected override void OnStart()
    {
        base.OnStart();
        // The property has to be there before the calls below, which do nothing without it. The
        // raised limit comes before the reset, so that the stack is reset with the limit already
        // in force.
        _dodgeProperty = MySkills?.getProperty(Logic.Heroes.GetCurrentHeroDodgeSkillID());
        if (Logic.Combat.Check_SkillCount_Increase_Activation() is { } stacks)
            SetStackIncreaseSkill(stacks);
        resetSpecialMoveCooltime();
        if (Options.IsOn(GameOptionType.Option_Game_SwitchBetweenJumpAndSpecialMove))
            SwitchBetweenJumpAndSpecialMove();
    }

    /// <summary>
    /// Stores both facts even if the state does not change. In a town and beside a townsperson
    /// gives TownAndNpc; neither of the two gives Battle.
    /// </summary>
    private void Relocate(bool inTown, bool atNpc)
    {
        (_enterTown, _focusedNpc) = (inTown, atNpc);
        _ChangeState(
            (inTown, atNpc) switch
            {
                (true, true) => State.TownAndNpc,
                (true, false) => State.TownOnly,
                (false, true) => State.NpcOnly,
                _ => State.Battle,
            }
        );
    }

    private void _ChangeState(State state)
    {
        // The state starts as None, so the first call from Relocate passes this check outside a
        // duel and sets up the groups.
        if (state == _curr_state || _isDuelmode)
            return;

        _curr_state = state;
        // None comes back when a duel began before any other state was set; the groups then stay
        // as they are, but the callback still hears of it.
        if (state != State.None)
            ShowGroups(state);
        ChangeStateCallback?.Invoke(state);
    }

    private void ShowGroups(State state)
    {
        // Reads _curr_state, which _ChangeState has to set before it calls this method.
        var atNpc = IsEnabledTalkButton();
        Switch(state == State.Battle, _wig_battleController.Show, _wig_battleController.Hide);
        Switch(atNpc, _wig_npcJobController.Show, _wig_npcJobController.Hide);
        Switch(state is State.TownOnly or State.TownAndNpc, _wig_townControlPad.Show, _wig_townControlPad.Hide);
        // In a town with nobody near, the talk button stays visible but unusable; in battle the
        // next line hides it.
        _talkButton.SetUsable(atNpc, explains: true);
        _btnTalk.SetActive(state != State.Battle);

        static void Switch(bool shown, Action show, Action hide) => (shown ? show : hide)();
    }

    private void _RunSimpleOffset(SceneObject button)
    {
        // One dip at a time. A second tap during a dip would record the lowered position as the
        // origin, and the button would sink further with each tap.
        if (_dippedButton is not null)
            return;

        (_dippedButton, _OriginPos) = (button, button.Transform.LocalPosition);
        button.Transform.LocalPosition += QuickslotButton.Dip;
        CallNextFrame(RaiseButton, QuickslotButton.DipFrames);
    }

    /// <summary>
    /// Runs when the dip is over, or earlier if the buttons are swapped. With no button lowered it
    /// changes nothing, so an extra call does no harm.
    /// </summary>
    private void RaiseButton()
    {
        _dippedButton.OrNull()?.Transform.LocalPosition = _OriginPos;
        _dippedButton = null;
    }
}
