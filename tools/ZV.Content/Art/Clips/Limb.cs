using ZV.Engine;

namespace ZV.Content.Art;

/// <summary>Three bones that a pose moves by saying where the last one is.</summary>
/// <param name="Place">The channel that places the end.</param>
/// <param name="Aim">The channel that turns it.</param>
/// <param name="Bend">1 where the middle joint points forward, like a knee, and -1 where it points back.</param>
internal sealed record Limb(bool IsArm, string Place, string Aim, ModelNode End, float Bend)
{
    private const float Straightest = 0.999f;
    private const float ElbowsOut = 0.35f;

    private static readonly Vector3 _level = new(90, 0, 0);

    public ModelNode Middle => End.Parent!;
    public ModelNode Top => Middle.Parent!;

    private float Side => End.Position.X < 0 ? -1 : 1;
    private float Upper => Vector3.Distance(Top.Position, Middle.Position);
    private float Lower => Vector3.Distance(Middle.Position, End.Position);

    /// <summary>
    /// The turns of the three bones, in the space that <paramref name="top"/> is given in. A hand that is not aimed
    /// follows its forearm.
    /// </summary>
    public (Quaternion Top, Quaternion Middle, Quaternion End) Solve(Vector3 top, Vector3 place, Vector3? aim)
    {
        var frame = IsArm ? Swing(place) : Quaternion.Identity;
        var reach = IsArm
            ? frame * Vector3.Down * (place.Z * (Upper + Lower))
            : End.Position + place with { X = place.X * Side } - top;
        var pole = frame * new Vector3(IsArm ? ElbowsOut * Side : 0, 0, Bend);

        var distance = Math.Clamp(reach.Length(), Math.Abs(Upper - Lower) + 0.01f, (Upper + Lower) * Straightest);
        var along = (Upper * Upper - Lower * Lower + distance * distance) / (2 * distance);
        var direction = reach.Normalized;
        var hinge = Vector3.Cross(pole, direction).Normalized;
        var joint =
            direction * along
            + Vector3.Cross(direction, hinge) * MathF.Sqrt(Math.Max(Upper * Upper - along * along, 0));

        var middle = Turn(End.Position - Middle.Position, direction * distance - joint, hinge);
        return (Turn(Middle.Position - Top.Position, joint, hinge), middle, EndTurn(aim) ?? middle);
    }

    private Quaternion? EndTurn(Vector3? aim) =>
        (IsArm, aim) switch
        {
            (false, _) => Quaternion.Euler((aim ?? default) * new Vector3(1, Side, Side)),
            (true, { } at) => Swing(at) * Quaternion.Euler(0, at.Z * Side, 0) * Quaternion.Euler(_level),
            _ => null,
        };

    /// <summary>From hanging down, by X degrees to the front and Y degrees outward.</summary>
    private Quaternion Swing(Vector3 angles) =>
        Quaternion.AngleAxis(-angles.X, Vector3.Right) * Quaternion.AngleAxis(angles.Y * Side, Vector3.Forward);

    private Quaternion Turn(Vector3 rest, Vector3 posed, Vector3 hinge) =>
        Quaternion.LookRotation(posed, hinge)
        * Quaternion.Conjugate(Quaternion.LookRotation(rest, Vector3.Right * Bend));
}
