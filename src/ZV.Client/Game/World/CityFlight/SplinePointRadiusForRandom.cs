namespace ZV;

/// <summary>Lets a waypoint shift a little from flight to flight.</summary>
public sealed class SplinePointRadiusForRandom : Component
{
    public float _radius = 0.5f;

    private Vector3 _init_pos;

    public Vector3 GetRandomPos() => _init_pos + new Vector3(Shift(), Shift(), Shift());

    protected override void OnCreate() => _init_pos = Transform.Position;

    private float Shift() => Rng.Range(-_radius, _radius);
}
