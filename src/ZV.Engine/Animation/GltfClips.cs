/*
 * Turns the animations of a glTF model into clips and adds one component to the root to play them.
 * AddPlayer reads each animation with one Read, which hands its channels to the other, and Track
 * builds a ClipTrack from each sampler. Tracks and the bone list both name nodes through NameOf,
 * so their names agree. Skinned meshes must be in place before AddPlayer runs, because blend shape
 * tracks take their names from them.
 */
using System.Text.Json;
using Gltf = SharpGLTF.Schema2;

namespace ZV.Engine;

/// <summary>Reads the animations of a glTF file, and gives the model's root what plays them.</summary>
internal sealed class GltfClips(IReadOnlyDictionary<Gltf.Node, Transform> nodes, SceneObject root)
{
    private const float CurveKeysPerSecond = 30;

    /// <summary>
    /// Built at construction, so the nodes need their final names by then; only nodes in the map
    /// are counted.
    /// </summary>
    private readonly ILookup<string, Transform> _byName = nodes.Values.ToLookup(node => node.Name);

    public void AddPlayer(Gltf.ModelRoot source)
    {
        List<AnimationClip> clips = [.. source.LogicalAnimations.Select(Read)];
        if (clips is [])
            return;

        var extras = (source.DefaultScene ?? source.LogicalScenes[0]).Extras;
        if (extras?["player"]?.GetValue<string>() == nameof(ClipPlayer))
        {
            // Playback starts by itself only if the first clip loops; the wrap of the others has
            // no say.
            var player = root.AddComponent<ClipPlayer>();
            (player.Clips, player.PlayAutomatically) = (clips, clips[0].Wrap == ClipWrap.Loop);
            return;
        }
        root.AddComponent<Animator>().Controller = new AnimationSet
        {
            Name = root.Name,
            Clips = clips,
            Bones = [.. Bones(source)],
        };
    }

    private static IEnumerable<(float, T)> Resample<T>(Gltf.IAnimationSampler<T> sampler)
    {
        var curve = sampler.CreateCurveSampler(isolateMemory: true);
        var end = sampler.GetCubicKeys().Last().Key;
        // At least one step, so a curve whose last key is at 0 still gives two points. An end of
        // 0.51 s gives 15.3, rounded up to 16 even steps and so 17 keys, the last at the end.
        var steps = Math.Max(1, Maths.CeilToInt(end * CurveKeysPerSecond));
        return Enumerable
            .Range(0, steps + 1)
            .Select(step => end * step / steps)
            .Select(time => (time, curve.GetPoint(time)));
    }

    /// <summary>The joints, the animated nodes, and everything that these hang from.</summary>
    private IEnumerable<string> Bones(Gltf.ModelRoot source)
    {
        var moving = source
            .LogicalAnimations.SelectMany(animation => animation.Channels.Select(channel => channel.TargetNode))
            .Concat(nodes.Keys.Where(node => node.IsSkinJoint));
        HashSet<Gltf.Node> found = [];
        foreach (var start in moving)
        {
            // Climbs through the parents and stops at a node already found, since that climb has
            // covered its ancestors. After hand, arm and spine, a second arm on that spine adds
            // only itself.
            for (
                var node = start;
                node is not null && nodes.ContainsKey(node) && found.Add(node);
                node = node.VisualParent
            )
                yield return NameOf(nodes[node]);
        }
    }

    /// <summary>
    /// Only a JSON true under "loop" makes a loop; a number or the text "true" gives Once. Channels
    /// without a mapped node are dropped here, so the other Read can index the map directly.
    /// </summary>
    private AnimationClip Read(Gltf.Animation animation) =>
        new()
        {
            Name = animation.Name ?? $"Clip{animation.LogicalIndex}",
            Wrap = animation.Extras?["loop"]?.GetValueKind() == JsonValueKind.True ? ClipWrap.Loop : ClipWrap.Once,
            Tracks =
            [
                .. animation
                    .Channels.Where(channel => channel.TargetNode is { } node && nodes.ContainsKey(node))
                    .SelectMany(Read),
            ],
        };

    private IEnumerable<ClipTrack> Read(Gltf.AnimationChannel channel)
    {
        var node = nodes[channel.TargetNode];
        var shapes = node.GetComponent<SkinnedMeshRenderer>()?.Mesh?.BlendShapes ?? [];
        return channel.TargetNodePath switch
        {
            Gltf.PropertyPath.translation =>
            [
                Track(node, ClipTrack.Position, channel.GetTranslationSampler(), v => GltfSpace.Convert(v).AsVector4()),
            ],
            Gltf.PropertyPath.rotation =>
            [
                Track(node, ClipTrack.Rotation, channel.GetRotationSampler(), q => GltfSpace.Convert(q).AsVector4()),
            ],
            Gltf.PropertyPath.scale => [Track(node, ClipTrack.Scale, channel.GetScaleSampler(), v => v.AsVector4())],
            Gltf.PropertyPath.weights => shapes.Select(ShapeTrack),
            _ => [],
        };

        // One weights channel carries the weights of all shapes, and each track picks its own by
        // index, so the mesh must list its shapes in the order of the channel's weights. A missing
        // weight reads as 0.
        ClipTrack ShapeTrack(BlendShape shape, int index) =>
            Track(
                node,
                ClipTrack.ShapePrefix + shape.Name,
                channel.GetMorphSampler(),
                all => new(all.ElementAtOrDefault(index) * SkinnedMeshRenderer.FullWeight)
            );
    }

    /// <summary>
    /// A cubic spline is sampled into dense keys that are then eased linearly; a step curve keeps
    /// its own keys and differs only in Ease.
    /// </summary>
    private ClipTrack Track<T>(
        Transform node,
        string property,
        Gltf.IAnimationSampler<T> sampler,
        Func<T, Vector4> convert
    )
    {
        (float Time, T Value)[] keys =
        [
            .. sampler.InterpolationMode == Gltf.AnimationInterpolationMode.CUBICSPLINE
                ? Resample(sampler)
                : sampler.GetLinearKeys(),
        ];
        return new ClipTrack
        {
            Target = NameOf(node),
            Property = property,
            Ease = sampler.InterpolationMode == Gltf.AnimationInterpolationMode.STEP ? ClipEase.Step : ClipEase.Linear,
            Keys = new ClipKeys(
                [.. keys.Select(key => key.Time)],
                [.. keys.Select(key => convert(key.Value))],
                property == ClipTrack.Rotation
            ),
        };
    }

    // A bare name lets other models with the same bones share the clip; a name used twice needs its path.
    private string NameOf(Transform node) =>
        _byName[node.Name].Count() == 1 ? node.Name : node.Path[(root.Name.Length + 1)..];
}
