/*
 * Tweens a material's colour in slot 0 and a number in slot 1 of a single tween per object, so the
 * two run side by side and a later call for either replaces just that one. The object only carries
 * the tween; the values go to the given material.
 */
namespace ZV;

/// <summary>Changes a colour and a number of a material, in real time.</summary>
public sealed class EnvironmentTweenMaterial : EnvironmentTween
{
    protected override float Delta => Time.UnscaledDelta;

    public static EnvironmentTweenMaterial? Begin(
        SceneObject? go,
        float duration,
        Material mat,
        string colorProperty,
        Color color,
        Curve? curve
    )
    {
        var tween = On<EnvironmentTweenMaterial>(go, "TweenMaterial");
        // A missing property is logged and its slot left as it was; a tween with no slots removes
        // itself at its next update.
        if (tween is not null && Has(mat, colorProperty))
            tween.Set(
                0,
                new(curve, mat.GetColor(colorProperty), color, duration),
                now => mat.SetColor(colorProperty, now.Color)
            );
        return tween;
    }

    public static EnvironmentTweenMaterial? Begin(
        SceneObject? go,
        float duration,
        Material mat,
        string valueProperty,
        float value,
        Curve? curve
    )
    {
        var tween = On<EnvironmentTweenMaterial>(go, "TweenMaterial");
        if (tween is not null && Has(mat, valueProperty))
            tween.Set(
                1,
                new(mat.GetFloat(valueProperty), value, duration, curve),
                now => mat.SetFloat(valueProperty, now.Value)
            );
        return tween;
    }

    /// <summary>
    /// Both calls find the same tween. A null from the first means that the object is missing, so
    /// the second is spared, along with its repeated error.
    /// </summary>
    public static EnvironmentTweenMaterial? Begin(
        SceneObject? go,
        float duration,
        Material mat,
        string colorProperty,
        Color color,
        string valueProperty,
        float value,
        Curve? curve
    ) =>
        Begin(go, duration, mat, colorProperty, color, curve) is null
            ? null
            : Begin(go, duration, mat, valueProperty, value, curve);

    private static bool Has(Material material, string property)
    {
        if (material.HasProperty(property))
            return true;

        Logger.error("쉐이더에서 트윈할 속성을 찾을수 없다, property:{0}", property);
        return false;
    }
}
