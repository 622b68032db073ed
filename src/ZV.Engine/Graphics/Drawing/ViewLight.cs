namespace ZV.Engine;

/// <summary>A light as one view has it.</summary>
/// <param name="Direction">Towards a directional light.</param>
/// <param name="Place">Position and 1 / range squared; a directional light stands far off and has no range.</param>
public readonly record struct ViewLight(Light? Source, Vector3 Color, Vector3 Direction, Vector4 Place)
{
    private const float FarOff = 1e5f;

    internal static readonly ViewLight Dark = new(null, Vector3.Zero, Vector3.Down, Vector4.Zero);

    internal static ViewLight Of(Light light)
    {
        var direction = -light.Transform.Forward;
        var place =
            light.Kind == LightKind.Directional
                ? new Vector4(light.Transform.Position + direction * FarOff, 0)
                : new Vector4(light.Transform.Position, 1 / (light.Range * light.Range));
        return new(light, light.Color.ToVector().AsVector3() * light.Intensity, direction, place);
    }

    internal bool Reaches(Bounds bounds) =>
        Vector3.DistanceSquared(bounds.ClosestPoint(Place.AsVector3()), Place.AsVector3()) * Place.W < 1;
}
