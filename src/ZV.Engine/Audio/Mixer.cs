namespace ZV.Engine;

/// <summary>Adds the playing sounds up into the stereo stream that a sound device asks for.</summary>
public static class Mixer
{
    public const int SampleRate = 48000;

    private const int MaxHeard = 32;

    internal static readonly Lock Lock = new();

    // By priority.
    private static readonly List<Voice> _voices = [];

    /// <summary>Set by a host that calls <see cref="Mix"/>. Without one, nothing is mixed.</summary>
    public static bool HasDevice
    {
        get;
        set
        {
            field = value;
            lock (Lock)
                _voices.Clear();
        }
    }

    /// <summary>Fills a block with the next frames, left in X and right in Y. Any thread may call it.</summary>
    public static void Mix(Span<Vector2> block)
    {
        block.Clear();
        lock (Lock)
        {
            for (var i = _voices.Count - 1; i >= 0; i--)
            {
                if (!_voices[i].MixInto(block, heard: i < MaxHeard))
                    _voices.RemoveAt(i);
            }
        }
        foreach (ref var frame in block)
            frame = Vector2.Clamp(frame, -Vector2.One, Vector2.One);
    }

    internal static void Add(Voice voice)
    {
        if (!HasDevice)
            return;

        lock (Lock)
            _voices.Insert(
                _voices.FindLastIndex(other => other.Settings.Priority <= voice.Settings.Priority) + 1,
                voice
            );
    }
}
