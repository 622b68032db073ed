/*
 * Switches the colour, intensity and bounce of the light on its own object between dim values and
 * the ones it had at first.
 */
namespace ZV.UI;

/// <summary>Dims its object's light for a dialogue, and restores it.</summary>
public sealed class ChangeLightSetter : Component
{
    private Color _dimColor = Color.White;
    private float _dimIntensity = 1;
    private float _dimBounceIntensity = 1;
    private (Color, float, float)? _original;

    public enum State
    {
        Default,
        DimOut,
    }

    public void ChangeLight(State state)
    {
        if (GetComponent<Light>() is not { } light)
            return;

        // Saved on the first call only, so dimming twice cannot store the dimmed values as the
        // original.
        var original = _original ??= (light.Color, light.Intensity, light.BounceIntensity);
        (light.Color, light.Intensity, light.BounceIntensity) =
            state == State.DimOut ? (_dimColor, _dimIntensity, _dimBounceIntensity) : original;
    }
}
