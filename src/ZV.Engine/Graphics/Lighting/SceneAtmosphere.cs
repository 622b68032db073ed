/*
 * Keeps the running instances in the order they were enabled and copies the newest one's settings
 * into the static atmosphere. Values are copied on enabling, so later changes to the fields do not
 * show by themselves.
 */
namespace ZV.Engine;

/// <summary>Sets the <see cref="Atmosphere"/> while it runs. Of several, the one enabled last holds.</summary>
public sealed class SceneAtmosphere : Component
{
    private static readonly List<SceneAtmosphere> _running = [];

    public bool Fog = true;
    public Color FogColor = Atmosphere.DefaultFogColor;
    public float FogStart = 30;
    public float FogEnd = 130;
    public Color AmbientSky = new(0.48f, 0.53f, 0.64f);
    public Color AmbientGround = new(0.50f, 0.47f, 0.46f);

    protected override void OnEnable()
    {
        _running.Add(this);
        Atmosphere.Apply(this);
    }

    protected override void OnDisable()
    {
        // Must be asked before the removal. Only the holder's leaving changes the atmosphere; with
        // none left, null brings back the defaults without fog.
        var held = _running[^1] == this;
        _running.Remove(this);
        if (held)
            Atmosphere.Apply(_running.LastOrDefault());
    }
}
