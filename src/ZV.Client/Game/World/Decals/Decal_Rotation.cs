namespace ZV;

/// <summary>Turns a decal about its up axis, by so many degrees a frame.</summary>
public sealed class Decal_Rotation : DecalAnimation
{
    public Curve _Curve = new();
    public float _RotateSpeed = 1;

    protected override void Animate(float time, Material material) =>
        Transform.Rotate(Vector3.Up * _Curve.Evaluate(time) * _RotateSpeed);
}
