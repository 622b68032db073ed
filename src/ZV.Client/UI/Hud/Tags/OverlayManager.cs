namespace ZV.UI;

/// <summary>A panel that keeps one kind of overlay for many units, each a copy of one layout.</summary>
public abstract class OverlayManager<T>(string layout) : Behaviour
    where T : UnitOverlay
{
    [Runtime]
    protected readonly Dictionary<int, T> _overlays = [];

    [Runtime]
    private SceneObject? _master;

    public virtual void lateUpdate(float elapsed_time)
    {
        foreach (var overlay in _overlays.Values)
            overlay.lateUpdate(elapsed_time);
    }

    protected override void OnCreate() => this.GetOrAddComponent<Panel>();

    /// <summary>The overlay stays out of sight until its first update has placed it.</summary>
    protected T AddOverlay(int key)
    {
        var overlay = (_master ??= Hud.LoadMaster(layout, Transform)).CopyAs<T>(Transform);
        overlay.SetShown(false);
        return _overlays[key] = overlay;
    }

    protected void RemoveOverlay(int key)
    {
        if (_overlays.Remove(key, out var overlay))
            overlay.SceneObject.Destroy();
    }

    protected void RemoveOverlays() => Array.ForEach([.. _overlays.Keys], RemoveOverlay);
}
