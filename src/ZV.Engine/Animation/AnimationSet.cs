namespace ZV.Engine;

/// <summary>
/// The states of an <see cref="Animator"/>: one for each clip, under the clip's name. It starts in the first.
/// </summary>
public sealed class AnimationSet : Asset
{
    public List<AnimationClip> Clips { get; set; } = [];

    /// <summary>
    /// Nodes whose rotation is rewritten each frame even if no clip turns them, so that code may add to it.
    /// </summary>
    public List<string> Bones { get; set; } = [];

    public AnimationClip? Find(string name)
    {
        foreach (var clip in Clips)
        {
            if (clip.Name == name)
                return clip;
        }
        return null;
    }

    public AnimationClip? Find(int nameHash)
    {
        foreach (var clip in Clips)
        {
            if (Animator.StringToHash(clip.Name) == nameHash)
                return clip;
        }
        return null;
    }
}
