/*
 * Decides which channel names a pose may use, and bakes evenly spaced poses into tracks of local
 * position, rotation and scale. For each pose, Solve first applies the channels of single bones
 * and then lets each limb overwrite the rotations of its three bones. Limbs must be filled before
 * HasChannel or Bake is called, as both read it.
 */
using ZV.Engine;
using Property = ZV.Content.Art.ModelClip.Property;

namespace ZV.Content.Art;

/// <summary>Turns poses into the local values of a model's bones.</summary>
/// <param name="motion">Multiplies the distances in poses, so that short legs can share the clips of long ones.</param>
internal sealed class Rig(Model model, float motion)
{
    private const string Move = ":move";
    private const string Grow = ":grow";
    /// <summary>
    /// The distance between two values below which they count as the same.
    /// </summary>
    private const float Still = 1e-4f;

    /// <summary>Limbs are posed in the space of this bone, so that they go along when it rolls or falls.</summary>
    private const string Body = "Body";

    private readonly record struct Placement(Vector3 Position, Quaternion Rotation);

    public List<Limb> Limbs { get; } = [];

    /// <summary>
    /// A bone's bare name turns it, and the suffixes move or scale it. The whole remainder is
    /// compared, so a name that merely begins like a bone's is refused.
    /// </summary>
    public bool HasChannel(string channel) =>
        Limbs.Exists(limb => limb.Place == channel || limb.Aim == channel)
        || model.Nodes.Exists(node =>
            channel.StartsWith(node.Name) && channel[node.Name.Length..] is "" or Move or Grow
        );

    public List<ModelClip.Track> Bake(Dictionary<string, Vector3>[] poses)
    {
        var frames = Array.ConvertAll(poses, Solve);
        List<ModelClip.Track> tracks = [];
        foreach (var node in model.Nodes)
        {
            Add(Property.Translation, node.LocalPosition.AsVector4(), i => frames[i][node].Position.AsVector4());
            Add(Property.Rotation, node.LocalRotation.AsVector4(), i => frames[i][node].Rotation.AsVector4());
            // Growth is added to a scale of 1, so 0.2 gives 1.2 and a missing channel leaves the
            // bone as it is.
            Add(
                Property.Scale,
                Vector4.One,
                i => Vector4.One + poses[i].GetValueOrDefault(node.Name + Grow).AsVector4()
            );

            void Add(Property property, Vector4 rest, Func<int, Vector4> value)
            {
                Vector4[] samples = [.. Enumerable.Range(0, poses.Length).Select(value)];
                // A value that stays at rest gets no track, and one that is constant elsewhere
                // keeps two samples. That slice throws on a single sample, so callers must pass at
                // least two poses.
                if (!AllAre(samples, rest))
                    tracks.Add(new(node, property, AllAre(samples, samples[0]) ? samples[..2] : samples));
            }
        }
        return tracks;
    }

    private static bool AllAre(Vector4[] samples, Vector4 value) =>
        Array.TrueForAll(samples, sample => Vector4.Distance(sample, value) < Still);

    private Dictionary<ModelNode, Placement> Solve(Dictionary<string, Vector3> pose)
    {
        var local = model.Nodes.ToDictionary(
            node => node,
            node => new Placement(
                node.LocalPosition + pose.GetValueOrDefault(node.Name + Move) * motion,
                node.LocalRotation * Quaternion.Euler(pose.GetValueOrDefault(node.Name))
            )
        );
        foreach (var limb in Limbs)
        {
            // An arm that is not placed keeps the turns of its own bones. A leg is solved even so,
            // with a place of zero, which holds the foot at its rest position when bones between
            // it and the body move.
            if (!pose.TryGetValue(limb.Place, out var place) && limb.IsArm)
                continue;

            var (top, middle, end) = limb.Solve(
                InBody(limb.Top).Position,
                limb.IsArm ? place : place * motion,
                pose.TryGetValue(limb.Aim, out var aim) ? aim : null
            );
            // The solved turns are all in the body's space, while tracks need them relative to the
            // parent. So each bone is given the turn just solved for the one above it.
            Turn(limb.Top, InBody(limb.Top.Parent).Rotation, top);
            Turn(limb.Middle, top, middle);
            Turn(limb.End, middle, end);
        }
        return local;

        void Turn(ModelNode bone, Quaternion parent, Quaternion own) =>
            local[bone] = local[bone] with { Rotation = Quaternion.Conjugate(parent) * own };

        Placement InBody(ModelNode? bone)
        {
            // The walk up stops at the body's rest position and leaves out its turn in this pose,
            // or at the origin if the bone has no Body above it.
            if (bone is null or { Name: Body })
                return new(bone?.Position ?? default, Quaternion.Identity);

            var (position, rotation) = InBody(bone.Parent);
            return new(position + rotation * local[bone].Position, rotation * local[bone].Rotation);
        }
    }
}
