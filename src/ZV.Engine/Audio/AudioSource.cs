namespace ZV.Engine;

/// <summary>
/// Plays a clip. It keeps time by the frame clock, so it ends on time with or without a sound device.
/// </summary>
public sealed class AudioSource : Component
{
    private static readonly LiveList<AudioSource> _playing = [];

    public AudioClip? Clip;
    public float Volume = 1;
    public float Pitch = 1;
    public bool Loop;
    public bool Mute;
    public bool PlayOnActivate;

    /// <summary>From -1, left, to 1.</summary>
    public float Pan;

    /// <summary>0 sounds the same everywhere; 1 comes from the object's place.</summary>
    public float SpatialBlend;
    public AudioRolloff Rolloff;
    public float MinDistance = 8;
    public float MaxDistance = 60;

    /// <summary>In degrees: at 180 a placed sound comes from all round.</summary>
    public float Spread;

    /// <summary>When too many sounds play, those with the highest numbers go unheard.</summary>
    public int Priority = 128;

    // Only kept: the mixer has neither echo nor pitch shift by speed.
    public float ReverbMix = 1;
    public float DopplerLevel = 1;

    private readonly List<Voice> _oneShots = [];
    private Voice? _voice;
    private bool _paused;

    static AudioSource() => Frame.Add(FramePhase.Audio, StepAll);

    public bool IsPlaying => !_paused && (_voice is not null || _oneShots.Count > 0);

    /// <summary>Seconds into the clip.</summary>
    public float Position => (float)(_voice?.Elapsed ?? 0);

    /// <summary>Plays the clip from its start, or goes on after a pause.</summary>
    public void Play()
    {
        if (!_paused || _voice?.Clip != Clip)
        {
            _voice?.End();
            _voice = Begin(Clip, 1);
        }
        _paused = false;
    }

    /// <summary>Plays a clip once, on top of whatever the source is playing.</summary>
    public void PlayOneShot(AudioClip? clip, float volume = 1)
    {
        if (Begin(clip, volume) is { } voice)
            _oneShots.Add(voice);
    }

    public void Pause() => _paused = _voice is not null || _oneShots.Count > 0;

    public void Resume() => _paused = false;

    public void Stop()
    {
        _voice?.End();
        _oneShots.ForEach(static voice => voice.End());
        _oneShots.Clear();
        (_voice, _paused) = (null, false);
        _playing.Remove(this);
    }

    protected override void OnEnable()
    {
        if (PlayOnActivate)
            Play();
    }

    protected override void OnDisable() => Stop();

    private static void StepAll()
    {
        foreach (var source in _playing)
            source.Step();
    }

    private Voice? Begin(AudioClip? clip, float volume)
    {
        if (clip is not { FrameCount: > 0 } || !IsActiveAndEnabled)
            return null;

        _playing.Add(this);
        return new Voice(clip, volume);
    }

    private void Step()
    {
        var sound = new VoiceSettings(Gains(), _paused ? 0 : Math.Max(Pitch, 0), Loop, Priority);
        if (_voice?.Advance(sound, Time.UnscaledDelta) == false)
            _voice = null;
        for (var i = _oneShots.Count - 1; i >= 0; i--)
        {
            if (!_oneShots[i].Advance(sound with { Loop = false }, Time.UnscaledDelta))
                _oneShots.RemoveAt(i);
        }
        if (_voice is null && _oneShots.Count == 0)
            Stop();
    }

    /// <summary>How loud the source is in the left and the right ear.</summary>
    private Vector2 Gains()
    {
        var level = Mute || _paused ? 0 : Maths.Clamp01(Volume);
        var pan = Pan;
        if (SpatialBlend > 0 && AudioListener.Current is { } listener)
        {
            var offset = listener.Transform.InverseTransformDirection(Transform.Position - listener.Transform.Position);
            var distance = offset.Length();
            var side = offset.X / Math.Max(distance, Math.Max(MinDistance, 1)) * MathF.Cos(Spread / 2 * Maths.DegToRad);
            level *= Maths.Lerp(1, LevelAt(distance), SpatialBlend);
            pan = Maths.Lerp(pan, side, SpatialBlend);
        }
        return level * new Vector2(Maths.Clamp01(1 - pan), Maths.Clamp01(1 + pan));
    }

    private float LevelAt(float distance) =>
        distance <= MinDistance ? 1
        : Rolloff == AudioRolloff.Linear ? 1 - Maths.InverseLerp(MinDistance, MaxDistance, distance)
        : MinDistance / Math.Max(Math.Min(distance, MaxDistance), 0.01f);
}
