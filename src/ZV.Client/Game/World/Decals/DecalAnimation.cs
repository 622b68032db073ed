namespace ZV;

/// <summary>Changes a decal's picture over the time since it was created.</summary>
public abstract class DecalAnimation : Behaviour
{
    /// <summary>Left empty, it is the first projector at or under this object.</summary>
    public Projector? _Projector;

    private float _time;

    protected virtual float Delta => Time.Delta;

    protected abstract void Animate(float time, Material material);

    protected override void OnCreate() => _Projector ??= GetComponentInChildren<Projector>();

    protected override void OnUpdate()
    {
        _time += Delta;
        if (_Projector.OrNull()?.Material is { } material)
            Animate(_time, material);
    }
}
