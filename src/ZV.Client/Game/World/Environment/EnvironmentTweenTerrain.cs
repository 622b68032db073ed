/*
 * Starts the grass tint from its present value, next to the material tween that the same terrain
 * object may hold.
 */
namespace ZV;

/// <summary>Changes the tint of a terrain's grass, in real time.</summary>
public sealed class EnvironmentTweenTerrain : EnvironmentTween
{
    protected override float Delta => Time.UnscaledDelta;

    public static EnvironmentTweenTerrain? Begin(
        SceneObject? go,
        float duration,
        Terrain? terrain,
        EnvironmentEvent env
    )
    {
        // A missing terrain is passed on as a missing object: On logs it and returns null, so the
        // tint is not read.
        var tween = On<EnvironmentTweenTerrain>(terrain == null ? null : go, "TweenMaterial");
        tween?.Set(
            0,
            new(null, terrain!.GrassTint, env.TerrainGrassTintColor, duration),
            now => terrain.GrassTint = now.Color
        );
        return tween;
    }
}
