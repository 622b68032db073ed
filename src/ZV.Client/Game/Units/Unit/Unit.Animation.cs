/*
 * Plays the unit's body animations through an AnimatorAgent and keeps up to two timelines, the
 * unit's own and a costume's, in step with them. InitModel calls StartAnimation when a model with
 * an animator arrives; that starts the unit's timeline, initialises the agent and hooks its track
 * changes, so that each reported change reaches both timelines and _changeExtendMeshAni. Each
 * timeline has its own ManagedFXController, and both controllers are checked when playAni runs and
 * when the unit dies. The costume timeline can be set and removed at will while the model is up.
 */
namespace ZV;

// Body animations, and the event timelines that follow them.
public partial class Unit
{
    private const string SetupTrack = "Setup";

    /// <summary>
    /// Exists before any animator does, so settings and requests made while the model loads are
    /// held here until StartAnimation calls Init.
    /// </summary>
    protected readonly AnimatorAgent _animatorAgent = new();

    private bool _playSpecialIdleAni = true;
    private Timeline.System? _timeline;
    private Timeline.System? _costume_timeline;
    private TimelineEventHandler? _timeline_event_handler;
    private ManagedFXController? _managedFXController;
    private ManagedFXController? _costume_managedFXController;

    /// <summary>
    /// Drops whatever nextAni had queued, so a caller that chains clips must call nextAni after
    /// this, not before. Managed effects are checked last, once the new animation has been
    /// requested.
    /// </summary>
    public virtual void playAni(
        string name,
        bool loop = false,
        float speed = 1,
        bool force = false,
        bool no_blend = false,
        Action? ani_finished_callback = null,
        float time = 0
    )
    {
        _playAni(name, loop, speed, force, no_blend, ani_finished_callback, time);
        _clearReservedNextAni();
        CheckManagedEffects(ManagedFXController.CheckType.AnimationChanged);
    }

    /// <summary>Queues an animation behind the current one.</summary>
    public virtual void nextAni(
        string name,
        bool loop = false,
        float speed = 1,
        bool force = false,
        bool no_blend = false,
        Action? callback = null
    ) => _animatorAgent.NextAni(name, loop, speed, force, no_blend, callback);

    public void _clearReservedNextAni() => _animatorAgent.ClearReservedNextAni();

    public void stopAni(string next_ani = "", bool loop = false) => _animatorAgent.StopAni(next_ani, loop);

    public bool isExistAni(string name) => _animatorAgent.IsExistAni(name);

    public float getAniTime(string name) => _animatorAgent.GetAniTime(name);

    public float getRemaindAniTime() => _animatorAgent.GetRemainAniTime();

    public string getCurrentAniName() => _animatorAgent.GetCurrentAniName();

    /// <param name="ani_name">Empty for the current animation.</param>
    public bool isAnimationFinished(string ani_name = "") => _animatorAgent.IsAnimationFinished(ani_name);

    public void setCurAniSpeed(float ratio) => _animatorAgent.SetAniSpeed(ratio);

    public void ChangeCurrentAniSpeed(float speed) => setCurAniSpeed(speed);

    public void setGlobalAniSpeed(float ratio) => _animatorAgent.SetGlobalAniSpeed(ratio);

    public void resetGlobalAniSpeed() => setGlobalAniSpeed(1);

    public void enableAlwaysAnimate() => _animatorAgent.EnableAlwaysAnimate();

    public void disableAlwaysAnimate() => _animatorAgent.DisableAlwaysAnimate();

    public AnimationSet? getOriginalAnimationController() => _animatorAgent.OriginalController;

    public void ChangeAnimatorController(AnimationSet? controller) =>
        _animatorAgent.ChangeAnimatorController(controller);

    public void EnableSpciealIdleAni() => _playSpecialIdleAni = true;

    public void DisableSpciealIdleAni() => _playSpecialIdleAni = false;

    public bool IsEnabledSpeicalIdleAni() => _playSpecialIdleAni;

    public Timeline.System? getTimeline() => _timeline;

    public Timeline.System? getCostumeTimeline() => _costume_timeline;

    public TimelineEventHandler? getTimelineEventHandler() => _timeline_event_handler;

    public ManagedFXController? GetManagedFXController() => _managedFXController;

    public ManagedFXController? GetCostumeManagedFXController() => _costume_managedFXController;

    /// <summary>
    /// Moves the costume timeline as well as the unit's own, without touching the animator, and
    /// treats the track as one that does not loop.
    /// </summary>
    public void ChangeTimelineTrack(string aniName) => FollowTrack(aniName, loop: false);

    public void ChangeCostumeTimelineTrack(string aniName) => _costume_timeline?.changedTrack(aniName, false, null);

    /// <param name="bFX">False ends the effects that the timeline starts with.</param>
    public void setCostumeTimeline(string? timelineName, bool bFX)
    {
        // A call before the model has loaded, or on a model without an animator, is dropped and
        // not remembered. An empty name also leaves the present costume timeline running.
        if (string.IsNullOrEmpty(timelineName) || _model.OrNull()?.GetComponent<Animator>() is not { } animator)
            return;

        // The old controller has to be cleared before its field is overwritten, or nothing here
        // could end its effects any more.
        removeCostumeTimeline();
        _costume_managedFXController = new ManagedFXController();
        _costume_timeline = new Timeline.System();
        StartTimeline(
            _costume_timeline,
            timelineName,
            new TimelineEventHandler_Unit(new UnitRef(this), _costume_managedFXController),
            animator
        );
        // StartTimeline has run the setup track by now, so this ends what that track started. The
        // timeline itself stays and goes on following animations.
        if (!bFX)
            _costume_managedFXController.Clear();
    }

    public void removeCostumeTimeline()
    {
        // Only the timeline is let go. The cleared controller stays in its field, and
        // CheckManagedEffects still calls it.
        _costume_managedFXController?.Clear();
        _costume_timeline = null;
    }

    /// <summary>
    /// The corpse flag is read at the moment of the call. Since makeCorpse changes the state before
    /// it sets the flag, a clip requested during that state change still goes out with false.
    /// </summary>
    protected virtual void _playAni(
        string name,
        bool loop,
        float speed,
        bool force,
        bool no_blend,
        Action? ani_finished_callback,
        float time
    ) => _animatorAgent.PlayAni(name, loop, _is_corpse, speed, force, no_blend, time, ani_finished_callback);

    /// <summary>Lets what the unit carries follow its body's animation.</summary>
    protected virtual void _changeExtendMeshAni(string name, bool isLoop) { }

    private static void StartTimeline(
        Timeline.System timeline,
        string name,
        TimelineEventHandler handler,
        Animator animator
    )
    {
        // A name without track data leaves the timeline uninitialised, though the caller's field
        // already holds it.
        if (TimeLineContainer.GetTimeline(name) is not { } tracks)
            return;

        timeline.initializeFromTrackData(tracks, handler.callback, animator);
        timeline.ExecuteTrack(SetupTrack);
    }

    private void StartAnimation(Animator animator)
    {
        // Without a timeline name the three fields stay null, and the null-conditional calls
        // elsewhere skip them; the body still animates.
        if (!string.IsNullOrEmpty(_description.TimelineFileName))
        {
            _managedFXController = new ManagedFXController();
            _timeline = new Timeline.System();
            _timeline_event_handler = new TimelineEventHandler_Unit(new UnitRef(this), _managedFXController);
            // Comes after the fields are set, so an event handled during the setup track can
            // already reach them through the unit.
            StartTimeline(_timeline, _description.TimelineFileName, _timeline_event_handler, animator);
        }

        _animatorAgent.Init(animator);
        _animatorAgent.OnChangedTrack = (name, loop) =>
        {
            FollowTrack(name, loop);
            _changeExtendMeshAni(name, loop);
        };

        // Not every model has every clip, and going without one is no fault.
        _animatorAgent.OnPlayAniException = _ => { };
        // The track hook above must be in place first, or the timelines would miss a change that
        // this call causes.
        _animatorAgent.PlayReservedAni();

        // The choice was made before there was an animator to apply it to.
        if (_animatorAgent.Always_animate)
            enableAlwaysAnimate();
        else
            disableAlwaysAnimate();
    }

    private void FollowTrack(string name, bool loop)
    {
        _timeline?.changedTrack(name, loop, null);
        _costume_timeline?.changedTrack(name, loop, null);
    }

    private void CheckManagedEffects(ManagedFXController.CheckType occasion)
    {
        _managedFXController?.Check(occasion);
        _costume_managedFXController?.Check(occasion);
    }
}
