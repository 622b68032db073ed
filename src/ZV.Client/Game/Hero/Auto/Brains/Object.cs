namespace ZV.Auto;

/// <summary>
/// A brain: it moves and fights for one hero through a table of high states. A change of state waits for the next
/// update.
/// </summary>
public abstract class Object
{
    private const float ManualInputDelay = 0.6f;

    protected readonly Property _property;

    private readonly AI.StateTable<HighState.Type, HighState> _high_state_table = new(HighState.Type.None);
    private float _menualInputDealy;
    private bool _usingJoypad;

    protected Object(Property property, HighState.Type first, params HighState[] states)
    {
        _property = property;
        changeState(first);
        foreach (var state in (HighState[])[new HighState_Coprse(), new HighState_Nothing(), .. states])
        {
            state.Attach(property, changeState);
            _high_state_table.Add(state);
        }
    }

    protected HeroController Controller => _property.Controller;
    protected bool IsPlayerSteering => Controller.GetMoveController() == HeroController.Controller.Manual;
    protected bool IsOwnerResearching => _property.Owner.InWorld()?.getStateType() == UnitState.Type.Research;

    /// <summary>Its hero has left the world.</summary>
    public bool IsOrphan => !Ref.check(_property.Owner);

    public bool IsEnabled() => _property.IsEnabled;

    public Category GetCategory() => _property.Category;

    public SimpleQuestInfo? GetSimpleQuestInfo() => _property.SimpleQuestInfo;

    public NavPointInfo? GetDestNavPointInfo() => _property.NavPointInfo;

    public bool IsTargetLocked() => _property.IsTargetUnitLocked;

    /// <summary>Where the way on this map ends.</summary>
    public Vector3 GetLegEnd() => _property.TargetCenterPos;

    public HighState.Type CurrentStateType() => _high_state_table.CurrentType;

    public void changeState(HighState.Type type, bool force = false) => _high_state_table.Reserve(type, force);

    public void Enable()
    {
        if (IsEnabled())
            return;

        _property.IsEnabled = true;
        OnEnabled();
    }

    public void Disable()
    {
        if (!IsEnabled())
            return;

        _property.IsEnabled = false;
        OnDisabled();

        // Also takes back a state that was asked for earlier in this frame.
        _high_state_table.DropReserved();
        Rest();
        Controller.stop();
    }

    /// <summary>Runs in every frame, also while the brain is off.</summary>
    public void update(float elapsed_time)
    {
        _high_state_table.Update(elapsed_time);
        if (_IsManualInputDelay())
            _menualInputDealy -= elapsed_time;
        Decide(elapsed_time);
    }

    public void message(Message? msg_data)
    {
        switch (msg_data)
        {
            case Message_TouchTarget touch:
                _TouchTarget(touch);
                break;
            case Message_StartTaunt taunt:
                _StartTaunt(taunt);
                break;
            case Message_FinishTaunt:
                _FinishTaunt();
                break;
            case Message_ChangeController change:
                _ChangeController(change.Controller == HeroController.Controller.Manual);
                break;
        }
    }

    /// <summary>Chooses the state for the next frame.</summary>
    protected abstract void Decide(float elapsed_time);

    protected virtual void OnEnabled() { }

    protected virtual void OnDisabled() { }

    protected virtual void _TouchTarget(Message_TouchTarget msg) { }

    protected virtual void _StartTaunt(Message_StartTaunt msg) { }

    protected virtual void _FinishTaunt() { }

    protected virtual void _ChangeController(bool isManual) { }

    protected void Rest() => changeState(HighState.Type.Nothing);

    protected bool _IsManualInputDelay() => _menualInputDealy > 0;

    /// <summary>Keeps still for a moment, as the player has just acted.</summary>
    protected void GiveWay()
    {
        Rest();
        _menualInputDealy = ManualInputDelay;
    }

    /// <summary>Gives way while the player fights by hand.</summary>
    protected bool TryGiveWay()
    {
        if (Controller.GetBattleController() != HeroController.Controller.Manual)
            return false;

        GiveWay();
        return true;
    }

    /// <returns>Whether the owner is gone or dead, which leaves nothing to decide.</returns>
    protected bool StopIfOwnerIsOut()
    {
        if (_property.Owner.InWorld()?.isCorpse() == true)
            changeState(HighState.Type.Corpse);
        return _property.Owner.Living() is null;
    }

    /// <returns>Whether the joystick has been taken or let go since the last call.</returns>
    protected bool NoteJoypad(bool isHeld)
    {
        var changed = isHeld != _usingJoypad;
        _usingJoypad = isHeld;
        return changed;
    }

    /// <returns>Whether the joystick has been taken since the last call.</returns>
    protected bool NoteJoypadTaken(bool isHeld) => NoteJoypad(isHeld) && isHeld;

    protected bool IsTarget(UnitRef unit) => unit.InWorld() == _property.TargetUnit.InWorld();

    /// <summary>Drops what the hero is walking to, for the enemy that the player has touched.</summary>
    protected void SwitchTarget(Message_TouchTarget touch)
    {
        if (Controller.IsMoveOrNormalApproach())
            Controller.ForceStop();
        _property.SetTargetUnit(touch.Target, touch.ForceTarget);
        Rest();
    }

    /// <summary>The player has cleared the target.</summary>
    protected void DropTarget(bool patrols)
    {
        _property.SetTargetUnit(null);
        if (patrols)
            changeState(HighState.Type.Patrol, force: true);
    }

    /// <summary>Goes looking for enemies, unless the hero is busy with one.</summary>
    protected void _CheckToPatrol()
    {
        if (_property.TargetUnit.Living() is { } target)
        {
            if (CurrentStateType() != HighState.Type.Nothing)
                return;

            _property.SetTargetUnit(_property.TargetUnit);
            if (
                !target.IsWithin(Config.TargetKeepDist, _property.Owner.get().getPosition())
                && !target.HasBuff(_ID_Buff.BUFF_Arena_Crown)
            )
                _property.SetTargetUnit(null);
        }

        changeState(HighState.Type.Patrol);
    }
}
