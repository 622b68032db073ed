/*
 * Gives AI states their link to the boss and a way to ask for a successor. _setProperty must run
 * before a state uses its owner, target or agent, since all of these are read through Property at
 * each access and nothing is cached. The enter, update and leave hooks do nothing unless
 * overridden.
 */
namespace ZV.AI;

/// <summary>What high and low states have in common.</summary>
public abstract class State<TType>(TType type) : IState<TType>
    where TType : struct, Enum
{
    private Action<TType, bool>? _change;

    public TType ThisType { get; } = type;
    public Property Property { get; private set; } = null!;

    protected Unit Owner => Property.Owner.get();
    protected MoveAgent? Agent => Owner.getMoveAgent();
    protected Unit? TargetUnit => Property.TargetUnit.InWorld();
    protected Data_Monster? MonsterRow => (Owner as Monster)?.getMonsterData();
    protected bool IsAbnormal => Owner.getStateType() == UnitState.Type.Abnormal;
    /// <summary>
    /// An owner without a move agent counts as staying, so waiting for it to stop cannot hang.
    /// </summary>
    protected bool IsStaying => Agent is not { } agent || agent.getState() == MoveAgent.State.Staying;

    public virtual void enter(TType prev_state) { }

    public virtual void update(float elapsed_time) { }

    public virtual void leave() { }

    public void _setProperty(Property property) => Property = property;

    public void _setChangeCallback(Action<TType, bool> callback) => _change = callback;

    /// <summary>Reserves this state's successor.</summary>
    protected void ReserveNext(TType next, bool force = false) => _change?.Invoke(next, force);

    /// <summary>The way along the ground from the owner to a unit.</summary>
    protected Vector3 OffsetTo(Unit unit) => unit.getPosition2D() - Owner.getPosition2D();
}
