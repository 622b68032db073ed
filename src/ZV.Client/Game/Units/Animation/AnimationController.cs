/*
 * Starts clips by name on the object's ClipPlayer and maps event numbers to callbacks.
 * AddAniEventToClip puts a marker on the clip and the callback in this controller's own table;
 * when the clip reaches the marker, OnAnimationEvent looks the callback up by number. Without a
 * ClipPlayer, which is fetched in OnCreate, the calls do nothing.
 */
namespace ZV;

/// <summary>Plays the clips of a door or another prop, and calls back at chosen points of them.</summary>
public sealed class AnimationController : Component
{
    private const string Once = "once";
    private const string Always = "none";

    private readonly Dictionary<int, Action> _eventTable = [];
    private ClipPlayer? _anim;
    /// <summary>
    /// Keeps its value when the clip ends or is stopped, so PlayAni needs force to run the same
    /// clip again.
    /// </summary>
    private string cur_ani_name = "";

    public ClipPlayer? GetAnimation() => _anim;

    public void PlayAni(string name, bool loop = false, float speed = 1, bool force = false, bool no_blend = false)
    {
        var isReplay = name == cur_ani_name;
        if ((isReplay && !force) || _anim?[name] is not { } state)
            return;

        _anim.Wrap = loop ? ClipWrap.Loop : ClipWrap.Once;
        if (isReplay)
            _anim.Stop(name);
        state.Time = 0;
        state.Speed = speed;
        if (no_blend)
            _anim.Play(name);
        else
            _anim.CrossFade(name, Config.AnimationBlendTime);
        cur_ani_name = name;
    }

    public void StopAnimation() => _anim?.Stop();

    public void RewindAni() => _anim?.Rewind();

    /// <param name="realPosTime">Where to start, as a share of the clip's length.</param>
    public void SkipPlayAni(string name, float realPosTime)
    {
        if (_anim?[name] is not { } state)
            return;

        if (realPosTime > 0)
            state.Time = state.Length * realPosTime;
        _anim.Play(name);
    }

    /// <summary>
    /// Does nothing if the clip is missing, the callback is null or this controller already uses
    /// the number. A rate of 0.5 on a clip of 2 seconds puts the marker at 1 second.
    /// </summary>
    public void AddAniEventToClip(string name, float eventPosRate, int eventID, Action? eventMethod, bool eventOnce)
    {
        if (_anim?.GetClip(name) is not { } clip || eventMethod is null || !_eventTable.TryAdd(eventID, eventMethod))
            return;

        // Clips are shared, so another door of the kind may have added the event already.
        if (!clip.Events.Exists(known => known.Int == eventID))
            clip.AddEvent(
                new ClipEvent
                {
                    Time = clip.Length * eventPosRate,
                    Call = nameof(OnAnimationEvent),
                    Int = eventID,
                    Text = eventOnce ? Once : Always,
                }
            );
    }

    public void OnAnimationEvent(ClipEvent reached)
    {
        _eventTable.GetValueOrDefault(reached.Int)?.Invoke();
        // Only the callback goes. The marker stays on the shared clip, where other controllers may
        // still need it, and later passes find no entry here.
        if (reached.Text == Once)
            _eventTable.Remove(reached.Int);
    }

    protected override void OnCreate() => _anim = SceneObject.GetComponent<ClipPlayer>();
}
