namespace ZV;

/// <summary>Puts a material on its object's renderer and runs properties of it along curves, once.</summary>
public abstract class MaterialCurvePlayer : Behaviour
{
    /// <summary>In seconds.</summary>
    public float clipTime = 1;

    private Material? _material;
    private float elapsedTime;

    /// <summary>The value written last.</summary>
    public float clipAmount { get; private set; }

    protected abstract void Apply(float share);

    protected override void OnUpdate()
    {
        if (_material is null || elapsedTime >= clipTime)
            return;

        elapsedTime += Time.Delta;
        Apply(elapsedTime / clipTime);
    }

    protected void Wear(Material? material)
    {
        if (GetComponent<Renderer>() is not { } renderer)
            Logger.error("Not found particle renderer !!!!");
        else if (material is null)
            Logger.error("Not found Taget Material !!!!");
        else
            renderer.OwnMaterial = _material = new Material(material);
    }

    /// <summary>Without a curve the value is the share itself.</summary>
    protected void Write(string property, Curve? curve, float share)
    {
        clipAmount = curve is { Keys.Count: > 0 } ? curve.Evaluate(share) : Maths.Clamp01(share);
        _material?.SetFloat(property, clipAmount);
    }
}
