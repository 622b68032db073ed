/*
 * Builds animation clips for a model from recipe lines, which Add takes one at a time. Limbs
 * collect in the rig and poses in a dictionary, and both are looked up at once when a later line
 * names them, so a limb or pose must be declared before its first use. A clip line gathers its
 * child lines into a PoseCurves, samples it at an even rate, lets the rig bake the samples into
 * tracks and stores the result in the model.
 */
using ZV.Engine;
using Pose = System.Collections.Generic.Dictionary<string, System.Numerics.Vector3>;

namespace ZV.Content.Art;

/// <summary>Reads a model's limbs, poses and clips.</summary>
internal sealed class ClipRecipe(Model model, float motion)
{
    private const float SamplesPerSecond = 30;

    private readonly Rig _rig = new(model, motion);
    private readonly Dictionary<string, Pose> _poses = [];

    public void Add(RecipeLine line)
    {
        switch (line.Command)
        {
            case "arm" or "leg":
                AddLimb(line, isArm: line.Command == "arm");
                break;
            case "pose":
                // The pose is read before it is stored, so a line may build on an earlier pose of
                // the same name and then replace it.
                _poses[line.Word(0, "a name")] = ReadPose(line, []);
                break;
            case "clip":
                AddClip(line);
                break;
            default:
                throw line.Unknown();
        }
    }

    private void AddLimb(RecipeLine line, bool isArm)
    {
        // Word 2 is asked for first: a line that has it also has the two channel names read by
        // index below.
        var name = BoneNames.Read(line.Word(2, "two channels and its last bone"));
        // A limb needs a middle and a top bone above its end, so both parents must exist.
        var end = model.Find(name) is { Parent.Parent: not null } bone
            ? bone
            : throw line.Fault($"there is no bone '{name}' with two above it");
        _rig.Limbs.Add(new Limb(isArm, line.Words[0], line.Words[1], end, line.Number("bend", isArm ? -1 : 1)));
    }

    /// <summary>
    /// The named poses laid over each other, or else the one before; and then the line's own channels.
    /// </summary>
    private Pose ReadPose(RecipeLine line, Pose before)
    {
        // Word 0 is the pose's name or the key's time, so only further words name poses. Without
        // any, the pose before is copied, because writing into it would change the earlier key as
        // well.
        Pose pose = line.Words.Count > 1 ? [] : new(before);
        foreach (var name in line.Words.Skip(1))
        {
            // A channel's value is replaced as a whole and not added to, so the last pose named
            // wins.
            foreach (
                var (channel, value) in _poses.GetValueOrDefault(name) ?? throw line.Fault($"there is no pose '{name}'")
            )
                pose[channel] = value;
        }
        foreach (var (channel, value) in ReadChannels(line))
            pose[channel] = value;
        return pose;
    }

    /// <summary>
    /// Callers read their own options, such as cycles and phase, before this takes the rest as
    /// channels.
    /// </summary>
    private IEnumerable<(string Channel, Vector3 Value)> ReadChannels(RecipeLine line) =>
        line.TakeRest().Select(option => (Channel(option.Key, line), line.ToVector(option.Value)));

    private string Channel(string text, RecipeLine line) =>
        BoneNames.Read(text) is var channel && _rig.HasChannel(channel)
            ? channel
            : throw line.Fault($"there is no bone or limb '{text}'");

    /// <summary>One clip may go by several names, parted by commas. A later clip replaces an earlier one.</summary>
    private void AddClip(RecipeLine clip)
    {
        var loops = clip.Flag("loop");
        var length = clip.ToNumber(clip.Word(1, "a name and a length"));
        // A length above 0 also ensures at least two samples below, which both the division in
        // PoseCurves.Sample and the shortened tracks in Rig.Bake need.
        if (length <= 0)
            throw clip.Fault("a clip needs a length above 0");

        var curves = new PoseCurves(length);
        foreach (var line in clip.Children)
        {
            Action<RecipeLine, PoseCurves> add = line.Command switch
            {
                "key" => AddKey,
                "wave" => AddWave,
                "step" => AddStep,
                _ => throw line.Unknown(),
            };
            add(line, curves);
        }
        // Keys come in rising order, so the last one is enough to check. With no keys the default
        // time of 0 passes, which lets a clip consist of waves alone.
        if (curves.Keys.LastOrDefault().Time > length)
            throw clip.Fault("a key lies after the end of the clip");

        // The extra sample puts one on each end: 1 second gives 31 samples, and 0.01 seconds still
        // gives 2.
        var tracks = _rig.Bake(curves.Sample(Maths.CeilToInt(length * SamplesPerSecond) + 1));
        if (tracks is [])
            throw clip.Fault("the clip moves nothing");

        foreach (var name in clip.Words[0].Split(','))
        {
            model.Clips.RemoveAll(earlier => earlier.Name == name);
            model.Clips.Add(new ModelClip(name, length, loops, tracks));
        }
    }

    private void AddKey(RecipeLine line, PoseCurves curves)
    {
        var time = line.ToNumber(line.Word(0, "a time"));
        if (curves.Keys is [.., var last] && time <= last.Time)
            throw line.Fault("a key must come after the one before");

        // The first key has none before it, so its default Pose is null and an empty one steps in.
        curves.Keys.Add((time, ReadPose(line, curves.Keys.LastOrDefault().Pose ?? [])));
    }

    private void AddWave(RecipeLine line, PoseCurves curves)
    {
        var (cycles, phase) = (line.Number("cycles", 1), line.Number("phase", 0));
        // Phase counts in cycles: at the clip's start, a phase of 0.25 gives SinPi(0.5) = 1, the
        // full size. A whole number of cycles ends where it began, as a loop needs.
        foreach (var (channel, size) in ReadChannels(line))
            curves.AddWave(channel, share => size * float.SinPi(2 * (share * cycles + phase)));
    }

    /// <summary>A foot that pushes back along the ground for a share of the cycle, and then swings forward.</summary>
    private void AddStep(RecipeLine line, PoseCurves curves)
    {
        var leg =
            _rig.Limbs.Find(limb => limb.Place == line.Word(0, "a leg"))
            ?? throw line.Fault($"there is no leg '{line.Words.FirstOrDefault()}'");
        var (cycles, phase) = (line.Number("cycles", 1), line.Number("phase", 0));
        var (stride, lift, tip) = (line.Number("stride", 0.6f), line.Number("lift", 0.2f), line.Number("tip", 45));
        // Keeps both ground and 1 - ground away from zero, since Swing and Forward divide by them.
        var ground = Math.Clamp(line.Number("ground", 0.4f), 0.05f, 0.95f);
        curves.AddWave(leg.Place, share => new(0, lift * Height(share), stride * Forward(share)));
        // The foot's pitch changes sign where Forward passes 0.375 (0.6 / 1.6), so it tips one way
        // while trailing and the other just before landing.
        curves.AddWave(leg.Aim, share => new(tip * Height(share) * (0.6f - Forward(share) * 1.6f), 0, 0));

        float Cycle(float share) => Maths.Repeat(share * cycles + phase, 1);

        // Stays 0 on the ground, then runs up to 1: with ground at 0.4, a cycle at 0.7 gives 0.3 /
        // 0.6 = 0.5.
        float Swing(float share) => Math.Max(Cycle(share) - ground, 0) / (1 - ground);

        // The power brings the highest point forward, to about 0.4 of the swing instead of its
        // middle.
        float Height(float share) => Math.Max(float.SinPi(MathF.Pow(Swing(share), 0.75f)), 0);

        // In the air the foot trails on behind at first, and reaches past its landing place at last.
        float Forward(float share) =>
            Cycle(share) < ground
                ? 0.5f - Cycle(share) / ground
                : Maths.SmoothStep(-0.5f, 0.5f, Swing(share)) - 0.22f * float.SinPi(2 * Swing(share));
    }
}
