namespace ZV.AI;

/// <summary>A unit's brain: a table of high states, and whatever its boss script has put into it.</summary>
public abstract partial class Object
{
    private const float LeashCheckInterval = 1;

    private readonly StateTable<HighState.Type, HighState> _state_table = new(HighState.Type.None);
    private Ticker _escape_timer = Ticker.Due;

    protected Object(Property property, Property.ControlType control)
    {
        Property = property;
        _setup();
        property.ThisControlType = control;
    }

    public Property Property { get; }

    protected Unit Owner => Property.Owner.get();
    protected float RelocateTimer { get; set; }

    public virtual void update(float elapsed_time) => _state_table.Update(elapsed_time);

    public abstract void message(Message msg_data);

    /// <summary>Null until the first update.</summary>
    public HighState? currentState() => _state_table.Current;

    public HighState.Type currentStateType() => _state_table.CurrentType;

    public void changeState(HighState.Type type, bool force = false) => _state_table.Reserve(type, force);

    public void changeStateImmediately(HighState.Type type, bool force = false) => _state_table.Change(type, force);

    /// <summary>Registers the kind's states and reserves the first.</summary>
    protected abstract void _setup();

    protected void Add(HighState state, params ReadOnlySpan<LowState> steps)
    {
        state._setChangeCallback(changeState);
        state._setProperty(Property);
        foreach (var step in steps)
            state._addState(step);
        _state_table.Add(state);
    }

    protected void _targetChanged(UnitRef? target)
    {
        Property.TargetUnit = target;
        Owner.setMainTargetUnit(target);
    }

    protected void DropTargetAndChangeTo(HighState.Type type)
    {
        Property.TargetUnit = null;
        changeState(type);
    }

    /// <summary>A unit without a target takes whoever hits it.</summary>
    protected void TurnOnAttacker(Message_Hit hit)
    {
        if (hit.Attacker.Living() is null || Ref.check(Owner.getMainTargetUnit()))
            return;

        Owner.setMainTargetUnit(hit.Attacker);
        Owner.setBattleStance(BattleStance.Battle);
    }

    protected void AnnounceHit(Message_Hit hit) =>
        MessageCenter.Instance.Post(
            this,
            new ZV.Message_Hit
            {
                Attacker = hit.Attacker,
                Defender = Property.Owner,
                Damage = (int)hit.Damage,
            }
        );

    /// <summary>Once a second, sends home a unit that has been lured too far.</summary>
    protected bool PullLeash(float elapsed)
    {
        if (
            Property.EscapeDist == 0
            || !_escape_timer.Ticks(elapsed, LeashCheckInterval)
            || Vector3.Distance(Owner.getPosition(), Property.SpawnedPosition) <= Property.EscapeDist
        )
            return false;

        changeState(HighState.Type.Escape);
        return true;
    }

    /// <summary>Now and then, asks an engaged unit to take another place around its target.</summary>
    protected void UpdateRelocation(float elapsed)
    {
        if (
            Property.RefreshLocateDelay <= 0
            || currentStateType() != HighState.Type.Engage
            || (RelocateTimer -= elapsed) > 0
        )
            return;

        RelocateTimer = Property.Vary(Property.RefreshLocateDelay);
        Property.RefreshLocateFlag = true;
    }
}
