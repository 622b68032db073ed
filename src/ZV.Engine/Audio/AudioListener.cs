namespace ZV.Engine;

/// <summary>The ears: sounds are heard from the listener that was enabled last.</summary>
public sealed class AudioListener : Component
{
    private static readonly List<AudioListener> s_running = [];

    public static AudioListener? Current => s_running.Count > 0 ? s_running[^1] : null;

    protected override void OnEnable() => s_running.Add(this);

    protected override void OnDisable() => s_running.Remove(this);
}
