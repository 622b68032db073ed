/*
 * Animates the local position from where the object is to a target, so that it still follows its
 * parent while the base class does the timing.
 */
namespace ZV.Toolkit;

/// <summary>Moves its object within its parent.</summary>
public sealed class PositionTween() : Tween<Vector3>(Vector3.Zero)
{
    public override Vector3 Value
    {
        get => Transform.LocalPosition;
        set => Transform.LocalPosition = value;
    }

    public static PositionTween Begin(SceneObject target, float duration, Vector3 to) =>
        Begin<PositionTween>(target, duration, to);

    protected override void Apply(float share) => Value = Vector3.Lerp(From, To, share);
}
