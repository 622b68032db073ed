namespace ZV.Auto;

/// <summary>
/// What a brain is about. It acts through a table of low states, whose changes wait for the next update.
/// </summary>
public abstract class HighState(HighState.Type type, params LowState[] lowStates)
{
    private const float GuideInterval = 0.5f;

    protected Property _property = null!;
    protected Action<Type, bool> _change_high_state = null!;

    private readonly Dictionary<LowState.Type, LowState> _low_state_table = lowStates.ToDictionary(state =>
        state.ThisType
    );
    private LowState.Type _reserved_low_state_type;
    private LowState? _current_low_state;
    private Ticker _guide_check_timer;

    public enum Type
    {
        None = -1,
        Nothing,
        Patrol,
        Navigation,
        Engage,
        Interaction,
        Corpse,
    }

    public Type ThisType { get; } = type;

    protected HeroController Controller => _property.Controller;

    public void Attach(Property property, Action<Type, bool> changeHighState)
    {
        (_property, _change_high_state) = (property, changeHighState);
        foreach (var state in _low_state_table.Values)
            state.Attach(property, changeLowState);
    }

    public abstract void enter(Type prevType);

    public virtual void leave() { }

    public virtual void update(float elapsed_time)
    {
        _updateAndChangeLowState(elapsed_time);
        if (_property.Owner.InWorld() is { } owner)
            Step(owner, elapsed_time);
    }

    public LowState? currentLowState() => _current_low_state;

    public void changeLowState(LowState.Type type, bool force = false)
    {
        if (force || type != _current_low_state?.ThisType)
            _reserved_low_state_type = type;
    }

    protected virtual void Step(Unit owner, float elapsed_time) { }

    /// <summary>Keeps the distance in the banner up to date.</summary>
    protected void Guide(float elapsed_time, double beyondThisMap = 0)
    {
        if (_guide_check_timer.Ticks(elapsed_time, GuideInterval))
            AutoPlay?.SetMoveMessage(_property, beyondThisMap);
    }

    /// <summary>Sets off for the property's target position, on this map.</summary>
    protected void StartWalk(bool force = false)
    {
        _property.NavPointInfo = null;
        AutoPlay?.SetMoveMessage(_property, 0);
        changeLowState(LowState.Type.Move, force);
    }

    private void _updateAndChangeLowState(float elapsed_time)
    {
        if (_low_state_table.TryGetValue(_reserved_low_state_type, out var next))
        {
            var previous = _current_low_state;
            (_current_low_state, _reserved_low_state_type) = (next, LowState.Type.None);
            previous?.leave();
            next.enter(previous?.ThisType ?? LowState.Type.None);
        }

        _current_low_state?.update(elapsed_time);
    }
}
