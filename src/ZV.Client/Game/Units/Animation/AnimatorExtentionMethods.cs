namespace ZV;

/// <summary>Questions to an animator by clip name.</summary>
public static class AnimatorExtentionMethods
{
    public static AnimationClip? GetClip(this Animator? animator, string name) =>
        animator.OrNull()?.Controller?.Find(name);

    public static IReadOnlyList<AnimationClip> GetAnimationClip(this Animator animator) => animator.Clips;

    public static bool IsPlaying(this Animator animator, string name) => animator.CurrentState.IsName(name);

    /// <summary>Stops whatever plays.</summary>
    public static void Stop(this Animator animator, string name = "") => animator.Stop();

    /// <summary>Seconds into the state that plays, or that is being faded to.</summary>
    /// <param name="dic_name_hash">State names by their hashes.</param>
    public static float Time(this Animator animator, IReadOnlyDictionary<int, string> dic_name_hash)
    {
        var state = animator.IsInTransition ? animator.NextState : animator.CurrentState;
        var length = animator.GetClip(dic_name_hash.GetValueOrDefault(state.NameHash, ""))?.Length ?? state.Length;
        return length * Maths.Clamp01(state.NormalizedTime);
    }

    public static void Sample(this Animator animator, AnimationClip clip, float time)
    {
        animator.Enabled = true;
        animator.PlayFromSeconds(clip.Name, time);
    }

    public static void update(this Animator animator, AnimationClip clip, float time) => animator.Sample(clip, time);
}
