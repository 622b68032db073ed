/*
 * Runs music and ambience on unmanaged players, outside the effect pool. changeBGM moves the
 * current player to _old_bgm and lets startBGM fill a new one; update then shifts the volume from
 * one to the other until CrossFade discards the old. Calm-down reasons override this by holding
 * both channels at zero while their sources go on. Looping music is replayed by
 * RestartAfterSilence, because its source is not set to loop, whereas ambience loops in the
 * source.
 */
namespace ZV;

public sealed partial class SoundManager
{
    private const float FadeSeconds = 1;

    /// <summary>
    /// A set, so one reason given twice counts once, and sound returns only when the last reason is
    /// gone.
    /// </summary>
    private readonly HashSet<BGMCalmDownType> _bgmCalmDownTypeList = [];
    private SoundHelper? _bgm;
    private SoundHelper? _old_bgm;
    private SoundHelper? _ambient;
    private bool _bgm_fade_effect;
    private float _bgm_fade_time;
    private float _fade_elapsed_time;
    private bool _loop_bgm;
    private float _bgm_restart_time;
    private Ticker _bgm_play_check_time;

    private bool IsCalmedDown => _bgmCalmDownTypeList.Count > 0;

    /// <summary>Cross-fades to other music; the music that is on stays on.</summary>
    public void changeBGM(string? bgm, bool loop = true, float restart_time = 0, float fade_time = 0)
    {
        if (string.IsNullOrEmpty(bgm) || Holds(_bgm, bgm))
            return;

        // A change during a running cross-fade cuts the oldest music off, since only two players
        // can overlap.
        Discard(ref _old_bgm);
        (_old_bgm, _bgm) = (_bgm, null);
        startBGM(bgm, loop, restart_time, fade_time);
    }

    /// <summary>Stops the music, then starts the new one unless it is the one last played.</summary>
    /// <param name="restart_time">Seconds of silence before looping music plays again.</param>
    public void startBGM(string? bgm, bool loop = true, float restart_time = 0, float fade_time = 0)
    {
        _bgm ??= SoundHelper.Create("_BGM", managed: false);
        _bgm.stop();
        // stop leaves the name in place, so music that was stopped does not start again under the
        // same name until ResetBgm or changeBGM has replaced the player.
        if (string.IsNullOrEmpty(bgm) || _bgm.Name == bgm)
            return;

        (_loop_bgm, _bgm_restart_time, _bgm_play_check_time) = (loop, restart_time, default);
        _bgm._setSource(AudioSourceContainer.getBGM(bgm));
        _bgm.SetSoundType(eSoundType.BGM);
        // A fade starts from silence, and CrossFade raises the volume from the next update on.
        _bgm.volume(fade_time > 0 ? 0 : _bgm_volume);
        _bgm.play();
        BeginFade(fade_time);
        if (fade_time <= 0)
            Discard(ref _old_bgm);
    }

    public void stopBGM() => _bgm?.stop();

    /// <summary>
    /// Forgets the music's player, so that the same music can start again. What it plays runs to its end.
    /// </summary>
    public void ResetBgm()
    {
        if (_bgm.OrNull() is { } player)
            player.SceneObject.Destroy(player.GetSourceData()?.Source.Clip?.Length ?? 0);
        _bgm = null;
    }

    public void startAmbient(string? ambient)
    {
        if (string.IsNullOrEmpty(ambient) || Holds(_ambient, ambient))
            return;

        _ambient ??= SoundHelper.Create("_Ambient", managed: false);
        _ambient.stop();
        _ambient._setSource(AudioSourceContainer.getBGM(ambient));
        _ambient.setLoop();
        _ambient.SetSoundType(eSoundType.Ambient);
        _ambient.volume(_ambient_volume);
        _ambient.play();
    }

    public void stopAmbient() => _ambient?.stop();

    /// <summary>A map without music stops the music; one without ambience keeps the previous ambience.</summary>
    public void ChangeMapSound()
    {
        if (Here?.CurrentMapInfo is not { } map)
            return;

        if (string.IsNullOrEmpty(map.BGM))
            stopBGM();
        else
            changeBGM(map.BGM, true, map.BGMRestartSec, FadeSeconds);
        startAmbient(map.AmbientSound);
    }

    public void bgmCalmDown(BGMCalmDownType type) => _bgmCalmDownTypeList.Add(type);

    public void stopBGMCalmDown(BGMCalmDownType type)
    {
        // Taking away a reason that was not set must not restart the fade and dip the music.
        if (!_bgmCalmDownTypeList.Remove(type) || IsCalmedDown)
            return;

        BeginFade(FadeSeconds);
        // The stored volume is applied again because update has held the player at zero. Ambience
        // returns at once, music over FadeSeconds.
        setAmbientVolume(_ambient_volume);
    }

    public void update(float elapsed_time)
    {
        RestartAfterSilence(elapsed_time);
        if (IsCalmedDown)
        {
            // The outgoing music would be silent anyway, and the fade that would have removed it
            // does not run during calm-down.
            Discard(ref _old_bgm);
            _bgm?.volume(0);
            _ambient?.volume(0);
        }
        else if (_bgm_fade_effect)
        {
            CrossFade(elapsed_time);
        }
    }

    /// <summary>
    /// The name alone is not enough, because a stopped player keeps its name but has no source.
    /// </summary>
    private static bool Holds(SoundHelper? player, string name) => player?.Name == name && !player.isStolenSource();

    private static void Discard(ref SoundHelper? player)
    {
        player?.stop();
        player?.perfectlyDestroy();
        player = null;
    }

    private void BeginFade(float seconds) =>
        (_bgm_fade_effect, _bgm_fade_time, _fade_elapsed_time) = (seconds > 0, seconds, 0);

    private void CrossFade(float elapsed)
    {
        _fade_elapsed_time += elapsed;
        // Capped at 1, so a long last frame still ends at the exact volume. With a music volume of
        // 0.8, a quarter of the fade gives 0.6 to the old and 0.2 to the new.
        var share = Math.Min(_fade_elapsed_time / _bgm_fade_time, 1);
        _old_bgm?.volume((1 - share) * _bgm_volume);
        _bgm?.volume(share * _bgm_volume);
        if (share < 1)
            return;

        _bgm_fade_effect = false;
        Discard(ref _old_bgm);
    }

    private void RestartAfterSilence(float elapsed)
    {
        // Stopped music also gets past this check, but it has no source left, so the play below
        // does nothing.
        if (_bgm is null || !_loop_bgm || _bgm.isPlaying())
            return;

        if (_bgm_play_check_time.Ticks(elapsed, _bgm_restart_time))
            _bgm.play();
    }
}
