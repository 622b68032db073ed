/*
 * Animates the local scale from its present value to a target; both ends default to one, so an
 * unconfigured tween shows the normal size.
 */
namespace ZV.Toolkit;

/// <summary>Scales its object.</summary>
public sealed class ScaleTween() : Tween<Vector3>(Vector3.One)
{
    public override Vector3 Value
    {
        get => Transform.LocalScale;
        set => Transform.LocalScale = value;
    }

    public static ScaleTween Begin(SceneObject target, float duration, Vector3 to) =>
        Begin<ScaleTween>(target, duration, to);

    protected override void Apply(float share) => Value = Vector3.Lerp(From, To, share);
}
