namespace ZV.Engine;

/// <summary>The ears: sounds are heard from the listener that was enabled last.</summary>
public sealed class AudioListener : Component
{
    private static readonly List<AudioListener> _running = [];

    public static AudioListener? Current => _running.Count > 0 ? _running[^1] : null;

    protected override void OnEnable() => _running.Add(this);

    protected override void OnDisable() => _running.Remove(this);
}
