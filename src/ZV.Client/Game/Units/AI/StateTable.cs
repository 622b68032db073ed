namespace ZV.AI;

/// <summary>What a <see cref="StateTable{TType, TState}"/> drives.</summary>
internal interface IState<TType>
{
    TType ThisType { get; }

    void enter(TType prev_state);
    void update(float elapsed_time);
    void leave();
}

/// <summary>
/// The states of one level of an AI. A change is made at once, or reserved for the next update, where the last wins.
/// </summary>
internal sealed class StateTable<TType, TState>(TType none)
    where TType : struct, Enum
    where TState : class, IState<TType>
{
    private readonly Dictionary<TType, TState> _states = [];
    private (TType Type, bool Force)? _reserved;

    public TState? Current { get; private set; }
    public TType CurrentType => Current?.ThisType ?? none;

    public void Add(TState state) => _states.Add(state.ThisType, state);

    public void DropReserved() => _reserved = null;

    public void Reserve(TType type, bool force)
    {
        if (force || !IsCurrent(type))
            _reserved = (type, force);
    }

    /// <summary>A type without a state here is ignored, so that the AI is never left between two.</summary>
    public void Change(TType type, bool force)
    {
        if ((!force && IsCurrent(type)) || !_states.TryGetValue(type, out var next))
            return;

        var previous = CurrentType;
        Current?.leave();
        next.enter(previous);
        Current = next;
        _reserved = null;
    }

    public void Update(float elapsed_time)
    {
        if (_reserved is var (type, force))
        {
            Change(type, force);
            _reserved = null;
        }
        Current?.update(elapsed_time);
    }

    private bool IsCurrent(TType type) => EqualityComparer<TType>.Default.Equals(CurrentType, type);
}
