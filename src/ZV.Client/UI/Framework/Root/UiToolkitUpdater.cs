namespace ZV.UI;

/// <summary>Lets the main loop drive the toolkit's per-frame work at a fixed point of the frame.</summary>
public sealed class UiToolkitUpdater : Singleton<UiToolkitUpdater>
{
    public void add(IUpdatable updatable) => UpdatePump.Shared.Add(updatable);

    public void remove(IUpdatable updatable) => UpdatePump.Shared.Remove(updatable);

    public void update(float elapsed_time) => UpdatePump.Shared.Update(elapsed_time);

    public void lateUpdate(float elapsed_time) => UpdatePump.Shared.LateUpdate(elapsed_time);

    public void fixedUpdate(float elapsed_time) => UpdatePump.Shared.FixedUpdate(elapsed_time);
}
