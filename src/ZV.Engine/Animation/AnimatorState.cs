namespace ZV.Engine;

/// <summary>
/// A state of an animator at one moment. NormalizedTime is 1 at the clip's end and runs on from there.
/// </summary>
public readonly record struct AnimatorState(AnimationClip? Clip, float NormalizedTime)
{
    public string Name => Clip?.Name ?? "";
    public int NameHash => Clip is null ? 0 : Animator.StringToHash(Clip.Name);
    public float Length => Clip?.Length ?? 0;

    public bool IsName(string name) => Clip?.Name == name;
}
