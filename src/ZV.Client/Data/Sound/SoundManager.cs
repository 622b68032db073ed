/*
 * Owns the audio listener, the volume of each channel and the players for effects. initialize has
 * to run first, as it sets up the source container and fills the pool. getSound obtains a source,
 * puts it on an idle or new player and lists that player in _using_helpers until retrive moves it
 * back to the queue. The updater drives the music through update and trims the pool through
 * lateUpdate.
 */
using ZV.UI;
using static ZParam3.ZParamData_Ziv.GameOptionType;

namespace ZV;

/// <summary>The listener, the channel volumes and the pool of effect players.</summary>
public sealed partial class SoundManager : Singleton<SoundManager>, IUpdateListener
{
    /// <summary>
    /// Keeps a hundredth of the volume, so ducked effects do not drop to zero.
    /// </summary>
    private const float MaxDuckingRatio = 0.99f;

    private readonly Queue<SoundHelper> _preloaded_sound_helper = new();
    private readonly List<SoundHelper> _using_helpers = [];
    private AudioListener? _listener;
    private float _bgm_volume = 1;
    private float _ambient_volume = 1;
    private float _sfx_volume = 1;
    private Ticker _helper_count_check_timer;

    public SoundManager() => Updater.Instance.Start(this);

    public UpdateType UpdateType { get; set; } = UpdateType.Update | UpdateType.LateUpdate;

    /// <summary>The effect that makes the others quieter.</summary>
    public SoundHelper? MasterAudioDucking { get; private set; }

    public float DuckingVolume { get; private set; }

    internal int IdleCount => _preloaded_sound_helper.Count;

    public void initialize()
    {
        // The listener doubles as the mark of a finished setup, so a second call does not fill the
        // pool again.
        if (_listener != null)
            return;

        _listener = new SceneObject("_AudioListener") { SurvivesSceneChange = true }.AddComponent<AudioListener>();
        AudioSourceContainer.setup();
        for (var i = 0; i < Config.SoundHelperPreloadCount; i++)
            _preloaded_sound_helper.Enqueue(CreatePooled());

        setBGMVolume(Options.GetSoundVolume(Option_Sound_BGM));
        setAmbientVolume(Options.GetSoundVolume(Option_Sound_Ambient));
        setSFXVolume(Options.GetSoundVolume(Option_Sound_Effect));
        ButtonHandler._soundVolume = _sfx_volume;
    }

    public void destroy()
    {
        Discard(ref _bgm);
        Discard(ref _old_bgm);
        Discard(ref _ambient);
        while (_preloaded_sound_helper.TryDequeue(out var idle))
            idle.perfectlyDestroy();
        _listener?.SceneObject.Destroy();
        _listener = null;
        Updater.Instance?.Remove(this);
    }

    public SoundHelper? getSound(
        string? name,
        bool allow_short_cycle_play,
        float audio_ducking_ratio,
        SceneObject? parent,
        float world_pos_x,
        float world_pos_y,
        float world_pos_z,
        bool ignoreInCutScene,
        bool ignoreCalmDown,
        eSoundType soundType
    )
    {
        if (string.IsNullOrEmpty(name) || (ignoreCalmDown && IsCalmedDown))
            return null;
        if (ignoreInCutScene && InCutscene)
            return null;
        // The source comes before the player, so an unknown or too quickly repeated sound takes
        // nothing from the pool.
        if (AudioSourceContainer.getSource(name, allow_short_cycle_play) is not { } source)
            return null;

        // A queued player may fail the null check by now; it is dropped and a new one takes its
        // place.
        var helper = _preloaded_sound_helper.TryDequeue(out var idle) && idle != null ? idle : CreatePooled();
        // Must precede parent, position and volume, which the player ignores while it has no
        // source.
        helper._setSource(source);
        helper.SetSoundType(soundType);
        if (parent != null)
            helper.setParent(parent);
        else
            helper.setPosition(world_pos_x, world_pos_y, world_pos_z);

        helper.volume(VolumeOf(soundType));
        helper.play();
        // The latest ducking effect replaces the one before. A ratio of 0.6 leaves the others 0.4
        // of their level, and a ratio of 1 leaves 0.01.
        if (audio_ducking_ratio > 0)
            (MasterAudioDucking, DuckingVolume) = (helper, 1 - Math.Min(audio_ducking_ratio, MaxDuckingRatio));

        _using_helpers.Add(helper);
        return helper;
    }

    public void retrive(SoundHelper? helper)
    {
        if (helper is null)
            return;

        RemoveUsingHelper(helper);
        // Refused for a player that is destroyed or already returned, so neither enters the queue.
        if (helper.MarkReturned())
            _preloaded_sound_helper.Enqueue(helper);
    }

    public void retriveAll()
    {
        // Each pass removes an entry, so the list is read afresh by index instead of being
        // enumerated while it changes.
        while (_using_helpers.Count > 0)
            retrive(_using_helpers[^1]);
    }

    public void RemoveUsingHelper(SoundHelper helper)
    {
        // Also reached from the player's OnDestroy. Clearing the master lets the other effects
        // rise again.
        if (ReferenceEquals(helper, MasterAudioDucking))
            MasterAudioDucking = null;
        _using_helpers.Remove(helper);
    }

    public void setBGMVolume(float volume)
    {
        _bgm_volume = volume;
        _bgm?.volume(volume);
    }

    public void setAmbientVolume(float volume)
    {
        _ambient_volume = volume;
        // The ambience player is not in _using_helpers, so it is set directly, and ApplyVolume
        // covers pooled players of that type.
        _ambient?.volume(volume);
        ApplyVolume(eSoundType.Ambient);
    }

    public void setSFXVolume(float volume)
    {
        _sfx_volume = volume;
        ApplyVolume(eSoundType.SFX);
    }

    public void setListenerPos(
        float position_x,
        float position_y,
        float position_z,
        float direction_x,
        float direction_y,
        float direction_z
    ) =>
        setListenerPos(
            new Vector3(position_x, position_y, position_z),
            new Vector3(direction_x, direction_y, direction_z)
        );

    public void setListenerPos(Vector3 position, Vector3 direction) =>
        _listener?.Transform.SetPose(position, Quaternion.LookRotation(direction));

    public void listenerEnable(bool enable) => _listener?.Enabled = enable;

    /// <summary>Now and then halves the excess of idle players.</summary>
    public void lateUpdate(float elapsed_time)
    {
        if (
            !_helper_count_check_timer.Ticks(elapsed_time, Config.SoundHelperCountCheckTime)
            || IdleCount < Config.SoundHelperMaxPreloadCount
        )
            return;

        // The bound shrinks while the counter grows, so the loop meets it halfway. With a preload
        // count of 10 and 30 idle players, it destroys 10 and leaves 20.
        for (var destroyed = 0; destroyed < IdleCount - Config.SoundHelperPreloadCount; destroyed++)
            _preloaded_sound_helper.Dequeue().perfectlyDestroy();
    }

    /// <summary>
    /// UpdateType does not ask for fixed updates, so a call here means a wrong registration and is
    /// logged.
    /// </summary>
    public void fixedUpdate(float elapsed_time) =>
        Logger.error("UpdateType상 호출되지 않어야 하는 update가 호출되었다, {0}", this);

    private static SoundHelper CreatePooled() => SoundHelper.Create(nameof(SoundHelper), managed: true);

    private float VolumeOf(eSoundType type) =>
        type switch
        {
            eSoundType.BGM => _bgm_volume,
            eSoundType.Ambient => _ambient_volume,
            _ => _sfx_volume,
        };

    /// <summary>
    /// Volumes are absolute shares of each source's own level, so repeated calls do not add up.
    /// </summary>
    private void ApplyVolume(eSoundType type)
    {
        foreach (var helper in _using_helpers.Where(helper => helper.GetSoundType() == type))
            helper.volume(VolumeOf(type));
    }
}
