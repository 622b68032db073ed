namespace ZV.Engine;

/// <summary>Mixes weighted clips and writes the result to the objects under a root.</summary>
internal sealed class Pose(Transform root)
{
    private readonly Dictionary<(Transform Target, string Property), Channel> _channels = [];
    private readonly Dictionary<AnimationClip, Channel?[]> _bindings = [];
    private readonly Dictionary<string, Transform?> _targets = [];

    /// <summary>
    /// The channel of each track; null where the tree lacks the target, as it may when models share clips.
    /// </summary>
    public Channel?[] Bind(AnimationClip clip)
    {
        if (!_bindings.TryGetValue(clip, out var channels) || channels.Length != clip.Tracks.Count)
            _bindings[clip] = channels = BindTracks(clip);
        return channels;
    }

    public Channel? Bind(string target, string property)
    {
        if (!_targets.TryGetValue(target, out var node))
            _targets[target] = node = target == "" ? root : root.Find(target) ?? FindBelow(target);
        if (node is null)
            return null;

        if (_channels.TryGetValue((node, property), out var known))
            return known;

        var channel = Channel.For(node, property);
        if (channel is not null)
            _channels[(node, property)] = channel;
        return channel;
    }

    public void Add(AnimationClip clip, float time, float weight)
    {
        if (!(weight > 0))
            return;

        var channels = Bind(clip);
        for (var i = 0; i < channels.Length; i++)
            channels[i]?.Add(clip.Tracks[i], time, weight);
    }

    /// <param name="restoreRest">
    /// What the clips leave open goes back to how it was first found; otherwise it stays as it is.
    /// </param>
    public void Apply(bool restoreRest)
    {
        // Switching an object on runs its hooks, which may play a clip and so add channels.
        using var channels = Scratch<Channel>.Rent();
        channels.Items.AddRange(_channels.Values);
        foreach (var channel in channels.Items)
            channel.Apply(restoreRest);
    }

    public void Show(AnimationClip clip, float time)
    {
        Add(clip, time, 1);
        Apply(restoreRest: false);
    }

    private Transform? FindBelow(string name) =>
        root.Children.Select(child => child.FindInTree(name)).FirstOrDefault(found => found is not null);

    private Channel?[] BindTracks(AnimationClip clip) =>
        [.. clip.Tracks.Select(track => track.Keys.Count > 0 ? Bind(track.Target, track.Property) : null)];
}
