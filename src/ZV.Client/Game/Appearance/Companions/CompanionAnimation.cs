namespace ZV;

/// <summary>Plays the clips of a mount or a fairy, with the timeline that its variants share.</summary>
/// <param name="resourceName">A stem, and perhaps "_" and a variant.</param>
internal sealed class CompanionAnimation(string resourceName)
{
    private readonly string[] _nameParts = resourceName.Split('_');
    private readonly AnimatorAgent _animatorAgent = new();
    private Timeline.System? _timeline;

    /// <summary>What the names of the model's clips begin with.</summary>
    public string Prefix => _nameParts[0] + "_";

    public void Start(SceneObject model, TimelineEventHandler handler)
    {
        if (model.GetComponent<Animator>() is not { } animator)
            return;

        _animatorAgent.Init(animator);
        if (
            _nameParts is not [var stem, _]
            || !TimeLineContainer.IsExistTimeLineResource(stem.ToLowerInvariant())
            || TimeLineContainer.GetTimeline(stem) is not { } tracks
        )
            return;

        _timeline = new();
        _timeline.initializeFromTrackData(tracks, handler.callback, animator);
        _timeline.ExecuteTrack("Setup");
    }

    public void Play(string name, bool loop, Action? finished = null)
    {
        _animatorAgent.PlayAni(name, loop, isCorpse: false, speed: 1, force: false, no_blend: false, time: 0, finished);
        _timeline?.changedTrack(name, loop, null);
    }

    public void Update(float elapsed)
    {
        _animatorAgent.Update(elapsed);
        _timeline?.update();
    }
}
