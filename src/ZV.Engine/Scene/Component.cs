namespace ZV.Engine;

/// <summary>A part of a scene object. It is told when it comes to life, is switched on or off, and ends.</summary>
public abstract class Component : EngineObject
{
    private bool _enabled = true;
    private bool _created;
    private bool _ending;

    public SceneObject SceneObject { get; internal set; } = null!;

    public Transform Transform => SceneObject.Transform;

    /// <summary>The name of the object that carries the component.</summary>
    public override string Name
    {
        get => SceneObject.Name;
        set => SceneObject.Name = value;
    }

    public bool Enabled
    {
        get => _enabled;
        set
        {
            if (_enabled == value)
                return;

            _enabled = value;
            Refresh();
        }
    }

    /// <summary>True from <see cref="OnEnable"/> to <see cref="OnDisable"/>.</summary>
    public bool IsActiveAndEnabled { get; private set; }

    /// <summary>The members that markup has set on this component or on its original; copies take them over.</summary>
    internal Member[] MarkupMembers { get; set; } = [];

    public T? GetComponent<T>()
        where T : class => SceneObject.GetComponent<T>();

    public T GetOrAddComponent<T>()
        where T : Component => SceneObject.GetOrAddComponent<T>();

    public T[] GetComponents<T>()
        where T : class => SceneObject.GetComponents<T>();

    public T? GetComponentInChildren<T>(bool includeInactive = false)
        where T : class => SceneObject.GetComponentInChildren<T>(includeInactive);

    public T[] GetComponentsInChildren<T>(bool includeInactive = false)
        where T : class => SceneObject.GetComponentsInChildren<T>(includeInactive);

    public T? GetComponentInParent<T>()
        where T : class => SceneObject.GetComponentInParent<T>();

    /// <summary>Runs once, when the object is first active, with every authored field of its tree filled.</summary>
    protected virtual void OnCreate() { }

    protected virtual void OnEnable() { }

    protected virtual void OnDisable() { }

    /// <summary>Runs only for a component that had its <see cref="OnCreate"/>.</summary>
    protected virtual void OnDestroy() { }

    /// <summary>Runs on an active object after it, or one of its ancestors, has moved to another parent.</summary>
    protected virtual void OnParentChanged() { }

    /// <summary>
    /// Runs on a fresh copy, before any other hook, to take over state that authored members don't cover.
    /// </summary>
    protected virtual void OnCopied(Component original, CopyMap map) { }

    internal void Create()
    {
        if (_created || _ending)
            return;

        _created = true;
        Call(static c => c.OnCreate());
    }

    /// <summary>Runs whichever hooks the present state calls for; safe to repeat from inside a hook.</summary>
    internal void Refresh()
    {
        if (SceneObject is null)
            return;
        if (SceneObject.ActiveInHierarchy)
            Create();

        var running = _enabled && !_ending && SceneObject.ActiveInHierarchy;
        if (running == IsActiveAndEnabled)
            return;

        IsActiveAndEnabled = running;
        RunningChanged();
        Call(running ? static c => c.OnEnable() : static c => c.OnDisable());
    }

    internal void ParentChanged()
    {
        if (IsActiveAndEnabled)
            Call(static c => c.OnParentChanged());
    }

    internal void Copied(Component original, CopyMap map) => OnCopied(original, map);

    internal virtual void RunningChanged() { }

    internal virtual void ObjectDeactivated() { }

    internal virtual void Ended() { }

    internal override void Dismantle()
    {
        if (_ending)
            return;

        End();
        MarkDestroyed();
        SceneObject.Remove(this);
    }

    internal void End()
    {
        if (_ending)
            return;

        _ending = true;
        Refresh();
        if (_created)
            Call(static c => c.OnDestroy());
        Ended();
    }

    internal void MarkDestroyed() => IsDestroyed = true;

    private void Call(Action<Component> hook) => Guard.Run(hook, this);
}
