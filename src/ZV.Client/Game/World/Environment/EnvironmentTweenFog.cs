/*
 * Starts three values on one tween, each from the fog's present state, so a new change during an
 * old one goes on from where the fog is, without a jump; the base then writes them at each update.
 */
namespace ZV;

/// <summary>Changes the fog's colour and distances.</summary>
public sealed class EnvironmentTweenFog : EnvironmentTween
{
    public static EnvironmentTweenFog? Begin(
        SceneObject? go,
        float duration,
        Color color,
        float fogStart,
        float fogEnd,
        Curve? curve
    )
    {
        var tween = On<EnvironmentTweenFog>(go, "TweenFog");
        tween?.Set(0, new(curve, Atmosphere.FogColor, color, duration), now => Atmosphere.FogColor = now.Color);
        tween?.Set(1, new(Atmosphere.FogStart, fogStart, duration, curve), now => Atmosphere.FogStart = now.Value);
        tween?.Set(2, new(Atmosphere.FogEnd, fogEnd, duration, curve), now => Atmosphere.FogEnd = now.Value);
        return tween;
    }
}
