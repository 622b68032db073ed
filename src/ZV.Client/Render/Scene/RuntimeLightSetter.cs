namespace ZV;

/// <summary>Gives the light of its object other values once the scene runs.</summary>
public sealed class RuntimeLightSetter : Behaviour
{
    [Authored]
    private Color _color = Color.White;

    [Authored]
    private float _intensity = 1;

    [Authored]
    private float _bounceIntensity = 1;

    protected override void OnStart()
    {
        if (GetComponent<Light>() is { } light)
            (light.Color, light.Intensity, light.BounceIntensity) = (_color, _intensity, _bounceIntensity);
    }
}
