/*
 * Plays one source at a time on an object of its own, for SoundManager's pooled effects (managed)
 * and for its music and ambience (unmanaged). _setSource comes first: it hangs the source below
 * the player and switches the player on, while place, volume and play do nothing without a source.
 * After that, update watches the source and fades it, ducks it or ends it. Finish ends a play: a
 * managed player goes back through SoundManager.retrive, which calls MarkReturned, and an
 * unmanaged one only falls silent and waits for its next source.
 */
namespace ZV;

/// <summary>A player of one sound at a time. Once it has given its source back, its operations do nothing.</summary>
public sealed partial class SoundHelper() : ManagedBehaviour(UpdateType.Update)
{
    // The share of the remaining difference that ducking covers in each frame.
    private const float DuckRate = 0.5f;
    private const float RecoverRate = 0.25f;

    private AudioSourceData? _source_data;
    private eSoundType _soundType;
    private bool _activated;
    private bool _managed;
    /// <summary>
    /// Set by MarkReturned and cleared by _setSource, so that one play puts the player into the
    /// pool only once.
    /// </summary>
    private bool _retrived;
    private bool _destroying;
    private bool _fadeout;
    private float _fadeout_time;
    private float _fadeout_reminder_time;
    /// <summary>
    /// The full level of the current play. Fading and ducking scale from it and leave it unchanged,
    /// so the way back up stays known.
    /// </summary>
    private float _last_volume;

    /// <summary>The name of the sound, not of the object.</summary>
    public new string Name { get; private set; } = "";

    /// <summary>The source's own volume, from its template.</summary>
    public float OriginVolume { get; private set; }

    private AudioSource? Source => _source_data?.Source.OrNull();

    public AudioSourceData? GetSourceData() => _source_data;

    public eSoundType GetSoundType() => _soundType;

    public void SetSoundType(eSoundType type) => _soundType = type;

    public bool isPlaying() => Source is { IsPlaying: true };

    public bool isStolenSource() => Source is null;

    public void play() => Source?.Play();

    public void pause() => Source?.Pause();

    public void resume() => Source?.Resume();

    public void setLoop() => Source?.Loop = true;

    /// <summary>
    /// A template volume of 0.5 and a value of 0.8 give 0.4, both for the source and as the level
    /// for later fading and ducking.
    /// </summary>
    public void volume(float value)
    {
        if (Source is { } source)
            source.Volume = _last_volume = OriginVolume * value;
    }

    public void setPosition(float x, float y, float z)
    {
        if (Source is not null)
            Transform.Position = new Vector3(x, y, z);
    }

    /// <summary>Follows an object. With null, the player goes back to the scene's root and is switched off.</summary>
    public void setParent(SceneObject? parent)
    {
        if (Source is not null)
            Attach(parent.OrNull());
    }

    public void destroyedParent() => stop();

    public void stop()
    {
        // stopFadeOut has already cleared this flag, so a stop during its fade lets the fade run
        // out.
        if (_activated)
            Finish();
    }

    public void stopFadeOut(float time)
    {
        if (Source is null || !_activated)
            return;

        _activated = false;
        // Ending at once here also keeps a zero out of the division in Fade.
        if (time <= 0)
            Finish();
        else
            (_fadeout, _fadeout_time, _fadeout_reminder_time) = (true, time, time);
    }

    public void perfectlyDestroy()
    {
        _destroying = true;
        SceneObject.Destroy();
    }

    public override void update(float elapsed_time)
    {
        if (Source is not { } source)
            return;

        // Only pooled players end with their sound. Music keeps its source, so that SoundManager
        // can play it again after a silence.
        if (_managed && !source.IsPlaying)
            Finish();
        else if (_fadeout)
            Fade(source, elapsed_time);
        else if (_soundType == eSoundType.SFX)
            Duck(source);
    }

    internal static SoundHelper Create(string name, bool managed)
    {
        var host = new SceneObject(name) { SurvivesSceneChange = true };
        host.SetActive(false);
        var helper = host.AddComponent<SoundHelper>();
        helper._managed = managed;
        return helper;
    }

    internal void _setSource(AudioSourceData? data)
    {
        if (data is null || _destroying)
            return;

        // The old source has to go before the field is overwritten, or nothing would stop and
        // destroy it.
        ReleaseSource();
        _source_data = data;
        data.Source.Loop = false;
        (Name, OriginVolume) = (data.Source.Name, data.Source.Volume);
        data.Source.Transform.Parent = Transform;
        data.Source.Transform.ResetLocalPose();
        (_retrived, _fadeout, _activated) = (false, false, true);
        SceneObject.SetActive(true);
    }

    /// <summary>Makes a pooled player free; false when it already is.</summary>
    internal bool MarkReturned()
    {
        // A second return would queue the player twice, and two sounds would then share it.
        if (_retrived || IsDestroyed)
            return false;

        (_retrived, _soundType, Name) = (true, eSoundType.None, "");
        Silence();
        return true;
    }

    protected override void OnStart()
    {
        base.OnStart();
        if (_soundType == eSoundType.None)
            Logger.error("사운드타입이 None 이다, Name:{0}", Name);
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        _activated = false;
        SoundManager.Instance?.RemoveUsingHelper(this);
    }

    private void Finish()
    {
        // Without a manager there is no pool to return to, so the player just gives up its source.
        if (_managed && SoundManager.Exists)
            SoundManager.Instance?.retrive(this);
        else
            Silence();
    }

    private void Silence()
    {
        _activated = _fadeout = false;
        ReleaseSource();
        // A returned player leaves its parent, so that it does not stay bound to that object while
        // idle.
        if (!IsDestroyed)
            Attach(null);
    }

    private void ReleaseSource()
    {
        if (Source is { } source)
        {
            source.Stop();
            AudioSourceContainer.retrive(_source_data!);
        }
        _source_data = null;
    }

    private void Attach(SceneObject? parent)
    {
        Transform.Parent = parent?.Transform;
        Transform.ResetLocalPose();
        // Only a player at the root outlives a scene change by itself; an attached one goes with
        // its parent.
        SceneObject.SurvivesSceneChange = parent is null;
        if (parent is null)
            SceneObject.SetActive(false);
    }

    private void Fade(AudioSource source, float elapsed)
    {
        _fadeout_reminder_time -= elapsed;
        // Linear in the time left: of a fade of 2 seconds, 1.5 remain after half a second, which
        // gives 0.75 of the full level.
        var faded = _last_volume * _fadeout_reminder_time / _fadeout_time;
        if (faded > 0)
            source.Volume = faded;
        else
            Finish();
    }

    private void Duck(AudioSource source)
    {
        var manager = SoundManager.Instance;
        // Moves by a share per frame, not per second. With a full level of 1 and a DuckingVolume
        // of 0.4, the volume goes 1, 0.7, 0.55 and so on towards 0.4. The ducking sound itself
        // keeps its level.
        source.Volume =
            manager?.MasterAudioDucking is { } master && master != this && master.isPlaying()
                ? float.Lerp(source.Volume, _last_volume * manager.DuckingVolume, DuckRate)
                : float.Lerp(source.Volume, _last_volume, RecoverRate);
    }
}
