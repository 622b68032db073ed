namespace ZV.Toolkit;

/// <summary>Plays a clip for the interface, which goes on even if the object is hidden by the same click.</summary>
public sealed class PlaySound : Component
{
    private static AudioSource? _speaker;

    [Authored]
    public AudioClip? Clip { get; set; }

    [Authored]
    public float Volume { get; set; } = 1;

    /// <summary>Off for a sound that only plays when asked.</summary>
    [Authored]
    public bool PlaysOnClick { get; set; } = true;

    /// <summary>Cuts off whatever the interface is playing.</summary>
    public static void Silence() => _speaker.OrNull()?.Stop();

    public void Play()
    {
        if (Clip == null)
            return;
        if (_speaker == null)
            _speaker = new SceneObject("Interface sound") { SurvivesSceneChange = true }.AddComponent<AudioSource>();
        _speaker.PlayOneShot(Clip, Volume);
    }

    private void OnClick()
    {
        if (PlaysOnClick)
            Play();
    }
}
