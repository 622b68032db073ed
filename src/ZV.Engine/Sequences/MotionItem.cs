namespace ZV.Engine;

/// <summary>Runs tracks on the actor for its duration: a camera move, a walk, a fading light.</summary>
public sealed class MotionItem : SequenceItem
{
    private (Transform Actor, Pose Pose)? _bound;
    private AnimationClip? _clip;

    /// <summary>Their times count from the start of the item.</summary>
    [Authored]
    public List<ClipTrack> Tracks { get; set; } = [];

    protected override void OnProgress(float elapsed)
    {
        if (Actor is not { } actor)
            return;
        if (_bound?.Actor != actor)
            _bound = (actor, new Pose(actor));
        _bound!.Value.Pose.Show(_clip ??= new AnimationClip { Tracks = Tracks }, elapsed);
    }
}
