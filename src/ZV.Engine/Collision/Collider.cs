namespace ZV.Engine;

/// <summary>A volume that casts can hit, on its object's layer. It never pushes anything.</summary>
public abstract class Collider : Component
{
    private protected Collider() { }

    /// <summary>Reports the colliders of bodies that enter and leave it. Casts hit it like any other.</summary>
    [Authored]
    public bool IsTrigger
    {
        get;
        set
        {
            field = value;
            Triggers.Refresh(this);
        }
    }

    /// <summary>In world space.</summary>
    public Bounds Bounds
    {
        get
        {
            UpdateShape();
            return Bounds.FromMinMax(Shape.Min, Shape.Max);
        }
    }

    internal abstract Shape Shape { get; }

    /// <summary>
    /// Changes whenever the collider is switched on or off, which makes it a stranger to triggers again.
    /// </summary>
    internal int Life { get; private set; }

    internal BroadPhase.Entry Entry;

    // Kept, since a portal switches its collider off and on twice a second.
    private Action? _moved;

    internal abstract void UpdateShape();

    protected override void OnEnable()
    {
        Transform.Moved += _moved ??= Changed;
        Switched();
    }

    protected override void OnDisable()
    {
        Transform.Moved -= _moved;
        Switched();
    }

    private protected void Change<T>(ref T part, T value)
    {
        part = value;
        if (IsActiveAndEnabled)
            Changed();
    }

    private void Switched()
    {
        Life++;
        Changed();
        Triggers.Refresh(this);
    }

    private void Changed() => BroadPhase.MarkChanged(this);
}
