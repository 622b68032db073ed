namespace ZV.Toolkit;

/// <summary>Turns its object through angles in degrees, which may span several turns.</summary>
public sealed class RotationTween() : Tween<Vector3>(Vector3.Zero)
{
    public override Vector3 Value
    {
        get => Transform.LocalEulerAngles;
        set => Transform.LocalEulerAngles = value;
    }

    public static RotationTween Begin(SceneObject target, float duration, Vector3 to) =>
        Begin<RotationTween>(target, duration, to);

    protected override void Apply(float share) => Value = Vector3.Lerp(From, To, share);
}
