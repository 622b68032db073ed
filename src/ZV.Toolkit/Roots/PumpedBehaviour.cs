using ZV.UI;

namespace ZV.Toolkit;

/// <summary>A component that the update pump ticks while it is enabled and has work to do.</summary>
public abstract class PumpedBehaviour : Behaviour, IUpdatable
{
    bool IUpdatable.IsRemoved { get; set; }
    bool IUpdatable.IsAdded { get; set; }

    private protected virtual bool NeedsTicks => true;

    void IUpdatable.fixedUpdate(float elapsed_time) { }

    void IUpdatable.update(float elapsed_time) { }

    void IUpdatable.lateUpdate(float elapsed_time) => Tick();

    protected override void OnEnable() => RefreshTicks();

    protected override void OnDisable() => RefreshTicks();

    private protected abstract void Tick();

    private protected void RefreshTicks()
    {
        if (IsActiveAndEnabled && NeedsTicks)
            UpdatePump.Shared.Add(this);
        else
            UpdatePump.Shared.Remove(this);
    }
}
