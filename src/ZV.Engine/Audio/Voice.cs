namespace ZV.Engine;

/// <summary>One playing of a clip. The frame steers it; the sound device's thread reads its samples.</summary>
internal sealed class Voice(AudioClip clip, float volume)
{
    private bool _started;
    private bool _ending;
    private double _cursor;
    private Vector2? _lastGains;

    public AudioClip Clip => clip;

    /// <summary>Seconds into the clip, by the frame clock.</summary>
    public double Elapsed { get; private set; }

    public VoiceSettings Settings { get; private set; }

    /// <summary>
    /// Returns whether the clip has time left. What the device has not played yet of it still sounds out.
    /// </summary>
    public bool Advance(VoiceSettings settings, float delta)
    {
        lock (Mixer.Lock)
            Settings = settings with { Gains = settings.Gains * volume };
        if (!_started)
        {
            _started = true;
            Mixer.Add(this);
            return true;
        }
        Elapsed += delta * settings.Pitch;
        if (settings.Loop)
            Elapsed %= clip.Length;
        return Elapsed < clip.Length;
    }

    public void End() => Volatile.Write(ref _ending, true);

    /// <summary>Adds to a block of stereo frames; returns whether there is more to come.</summary>
    public bool MixInto(Span<Vector2> block, bool heard)
    {
        // Gains glide across the block, so that no change of volume clicks.
        var ending = Volatile.Read(ref _ending);
        var target = ending || !heard ? Vector2.Zero : Settings.Gains;
        var gains = _lastGains ?? target;
        var glide = (target - gains) / block.Length;
        _lastGains = target;

        var step = (double)Settings.Pitch * clip.SampleRate / Mixer.SampleRate;
        var frames = clip.FrameCount;
        foreach (ref var frame in block)
        {
            if (_cursor >= frames && !Settings.Loop)
                return false;
            if (_cursor >= frames)
                _cursor %= frames;
            var index = (int)_cursor;
            var next =
                index + 1 < frames ? index + 1
                : Settings.Loop ? 0
                : index;
            frame += Vector2.Lerp(FrameAt(index), FrameAt(next), (float)(_cursor - index)) * gains;
            gains += glide;
            _cursor += step;
        }
        return !ending;
    }

    private Vector2 FrameAt(int index) => new(clip[index, 0], clip[index, Math.Min(1, clip.Channels - 1)]);
}
