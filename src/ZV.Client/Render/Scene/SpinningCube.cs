namespace ZV;

/// <summary>Turns its object about its up axis.</summary>
public sealed class SpinningCube : Behaviour
{
    /// <summary>Degrees a second.</summary>
    public float speed = 100;

    protected override void OnUpdate() => Transform.Rotate(Vector3.Up * speed * Time.Delta);
}
