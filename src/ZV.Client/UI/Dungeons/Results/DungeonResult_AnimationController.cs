/*
 * Turns the events of a row of clips into one continuous count of steps. InitAniData collects the
 * clips and the event times and plays the first clip; each event then calls CallbackAniStepEnd,
 * which runs the step's callback and lets NextAniStep move the count and, at a clip's end, start
 * the next clip. Skipping and pausing only move the time of the playing clip to the end of the
 * current step. _aniStepEvents and _aniStepEndTime share the step as index, while _aniNames has
 * one entry per clip.
 */
using ZV.UI;

namespace ZV;

/// <summary>Plays a result screen's clips as numbered steps. Each event of a clip ends one step.</summary>
public sealed class DungeonResult_AnimationController : Behaviour
{
    private const int Append = -1;
    /// <summary>
    /// Stopping slightly before the event leaves it ahead of the clip, so playing on still meets
    /// it.
    /// </summary>
    private const float SkipLeadSeconds = 0.01f;
    private const float FinishedPauseLeadSeconds = 0.1f;

    private readonly List<string> _aniNames = [];
    private readonly List<Action?> _aniStepEvents = [];
    /// <summary>
    /// Times count from the start of the step's own clip, so they fall back where a new clip
    /// begins.
    /// </summary>
    private readonly List<float> _aniStepEndTime = [];

    private SceneObject? _objSkipAniButton = null;

    [Runtime]
    private ClipPlayer? _animation;

    [Runtime]
    private ClipState? _playing;
    private int _currentAniIndex;
    private int _currentAniStep;

    /// <summary>
    /// The count is capped at the number of steps, and that value means that the last step has
    /// ended.
    /// </summary>
    private bool IsFinished => _currentAniStep >= _aniStepEndTime.Count;

    /// <summary>Starts the first clip. It forgets all callbacks, so add them afterwards.</summary>
    public void InitAniData(ClipPlayer? animation)
    {
        if (animation == null)
            return;

        _Refresh();
        _animation = animation;
        foreach (var clip in animation.Clips)
        {
            _aniNames.Add(clip.Name);
            // A clip's end must also end a step, or the next clip would not start. With events at
            // 0.5 and 1 in a clip of 2 seconds, one is added at 2. A clip that has one there
            // already gets no second.
            if (clip.Events.Count == 0 || clip.Events[^1].Time < clip.Length)
                clip.AddEvent(new ClipEvent { Time = clip.Length, Call = nameof(CallbackAniStepEnd) });
            _aniStepEndTime.AddRange(clip.Events.Select(each => each.Time));
        }
        PlayFirstAni();
        // Empty places, one per step, let AddAniStepEndCallback assign by index.
        _aniStepEvents.AddRange(new Action?[_aniStepEndTime.Count]);
    }

    public void PlayFirstAni()
    {
        if (_aniNames.Count == 0)
            return;

        (_currentAniIndex, _currentAniStep) = (0, 0);
        PlayCurrentClip();
    }

    public int GetMaxAniStep() => _aniStepEndTime.Count;

    public float GetCurAniStepRangeSecond(int index)
    {
        if (index >= _aniStepEndTime.Count)
            return 0;

        var (start, end) = (index == 0 ? 0 : _aniStepEndTime[index - 1], _aniStepEndTime[index]);
        // A start at or after the end means that the step opens a new clip. With end times 0.5, 2
        // and 1.5, step 1 lasts 1.5, and step 2 also 1.5, counted from zero.
        return start >= end ? end : end - start;
    }

    /// <param name="index">The step, or -1 for a callback that runs when the end is met again.</param>
    public void AddAniStepEndCallback(int index, Action? callback)
    {
        // An appended callback lies behind the last step. The capped count stays on the first such
        // place, so a further event after the end runs it.
        if (index == Append)
            _aniStepEvents.Add(callback);
        else if (index < _aniStepEvents.Count)
            _aniStepEvents[index] = callback;
    }

    /// <summary>What the clips' events call.</summary>
    public void CallbackAniStepEnd()
    {
        // Runs before the count moves, so the callback still sees its own step. If it calls
        // NextAniStep itself, the count moves by two in total.
        _aniStepEvents.ElementAtOrDefault(_currentAniStep)?.Invoke();
        NextAniStep();
    }

    public void NextAniStep()
    {
        if (_animation == null)
            return;

        _currentAniStep = Math.Min(_currentAniStep + 1, _aniStepEndTime.Count);
        // The next clip starts only if the current one has reached its length; the clip index is
        // raised in the last test, so it stays put when an earlier one fails.
        if (!IsFinished && _playing?.Time >= _playing?.Length && ++_currentAniIndex < _aniNames.Count)
            PlayCurrentClip();
    }

    public void SkipAni(int count)
    {
        for (var i = 0; i < count; i++)
            SkipToStepEnd(0);
    }

    public void JumpToAniStep(int target)
    {
        // Stops one step short, so that the clip's event makes the last move: from step 2 to
        // target 5 it takes two rounds and waits just before the end of step 4.
        for (var left = target - _currentAniStep - 1; left > 0; left--)
        {
            NextAniStep();
            _SkipAni();
        }
    }

    /// <summary>Holds the clip at the end of the current step.</summary>
    public void Pause()
    {
        // After the last step the clip is set back a little and left enabled; before that it is
        // frozen exactly at the step's end.
        PlaceBeforeStepEnd(IsFinished ? FinishedPauseLeadSeconds : 0);
        if (!IsFinished)
            _animation?.Enabled = false;
    }

    public void Resume() => _animation?.Enabled = true;

    public void _SkipAni() => SkipToStepEnd(SkipLeadSeconds);

    protected override void OnCreate() => _objSkipAniButton?.OnTap(_SkipAni, offset: false);

    protected override void OnDestroy() => _Refresh();

    private void _Refresh()
    {
        (_animation, _playing, _currentAniIndex, _currentAniStep) = (null, null, 0, 0);
        _aniNames.Clear();
        _aniStepEvents.Clear();
        _aniStepEndTime.Clear();
    }

    private void PlayCurrentClip()
    {
        _playing = _animation![_aniNames[_currentAniIndex]];
        _animation.Play(_aniNames[_currentAniIndex]);
    }

    private void SkipToStepEnd(float lead)
    {
        // A paused clip is disabled, and moving its time alone would not let it play on.
        Resume();
        PlaceBeforeStepEnd(lead);
    }

    /// <summary>
    /// After the last step the index stays on the last end time. With nothing playing, the list is
    /// not read, so it may be empty.
    /// </summary>
    private void PlaceBeforeStepEnd(float lead) =>
        _playing?.Time = _aniStepEndTime[Math.Min(_currentAniStep, _aniStepEndTime.Count - 1)] - lead;
}
