/*
 * Starts a light's colour and intensity from their present values towards the given ones, on the
 * tween that the light's object already has or on a new one.
 */
namespace ZV;

/// <summary>Changes a light's colour and intensity.</summary>
public sealed class EnvironmentTweenLight : EnvironmentTween
{
    public static EnvironmentTweenLight? Begin(
        SceneObject? go,
        float duration,
        Color color,
        float intensity,
        Curve? curve
    )
    {
        if (On<EnvironmentTweenLight>(go, "TweenLight") is not { } tween)
            return null;

        if (tween.GetComponent<Light>() is not { } light)
        {
            Logger.error("TweenLight, GameObejct에서 트윈할 Light를 찾을수 없다, gameObject:{0}", go);
            // No slots were set, so a new tween removes itself at its first update.
            return tween;
        }

        tween.Set(0, new(curve, light.Color, color, duration), now => light.Color = now.Color);
        tween.Set(1, new(light.Intensity, intensity, duration, curve), now => light.Intensity = now.Value);
        return tween;
    }
}
