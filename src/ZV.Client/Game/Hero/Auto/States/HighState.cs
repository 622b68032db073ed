namespace ZV.Auto;

/// <summary>
/// What a brain is about. It acts through a table of low states, whose changes wait for the next update.
/// </summary>
public abstract class HighState(HighState.Type type, params LowState[] lowStates) : AI.IState<HighState.Type>
{
    private const float GuideInterval = 0.5f;

    protected Property _property = null!;
    protected Action<Type, bool> _change_high_state = null!;

    private readonly AI.StateTable<LowState.Type, LowState> _low_state_table = new(LowState.Type.None);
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
        foreach (var state in lowStates)
        {
            state.Attach(property, changeLowState);
            _low_state_table.Add(state);
        }
    }

    public abstract void enter(Type prevType);

    public virtual void leave() { }

    public virtual void update(float elapsed_time)
    {
        _low_state_table.Update(elapsed_time);
        if (_property.Owner.InWorld() is { } owner)
            Step(owner, elapsed_time);
    }

    public LowState? currentLowState() => _low_state_table.Current;

    public void changeLowState(LowState.Type type, bool force = false) => _low_state_table.Reserve(type, force);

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
}
