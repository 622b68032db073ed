/*
 * Base of the low states of auto-play. Attach hands over the shared property and the callback that
 * asks for another state; both are unset before it, so it must run before enter or update. A
 * concrete state puts its work for each frame in Step, which update calls.
 */
namespace ZV.Auto;

/// <summary>Turns what a high state has decided into calls of the controller, frame by frame.</summary>
public abstract class LowState(LowState.Type type) : AI.IState<LowState.Type>
{
    protected Property _property = null!;
    protected Action<Type, bool> _change_state = null!;

    public enum Type
    {
        None,
        Idle,
        Move,
        Attack,
        Research,
        Talk,
        JobOpen,
    }

    public Type ThisType { get; } = type;

    public void Attach(Property property, Action<Type, bool> changeState) =>
        (_property, _change_state) = (property, changeState);

    public abstract void enter(Type prev_state);

    public virtual void leave() { }

    public void update(float elapsed_time)
    {
        // With the owner out of the world the frame is skipped, so Step can use its owner
        // unchecked.
        if (_property.Owner.InWorld() is { } owner)
            Step(owner, elapsed_time);
    }

    protected static void StopAutoPlay() => AutoPlay?.StopAll(false);

    protected abstract void Step(Unit owner, float elapsed_time);
}
