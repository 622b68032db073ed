/*
 * Waits in OnUpdate until triggers are enabled, then asks the sound manager for the sound once and
 * copies the authored settings to its audio source. The helper is kept so that deactivate can stop
 * the sound while it still hangs under this area.
 */
namespace ZV;

/// <summary>A sound of the surroundings, started once when the map goes live.</summary>
public sealed class Area_Sound : Area
{
    public string _audioPrefabName = "";
    public bool _loop;
    public int _priority = 128;
    public float _pitch = 1;
    public float _stereoPan;
    public float _reverbZoneMix = 1;
    public float _dopplerLevel = 1;
    public int _spread;
    public AudioRolloff _volumeRolloff = AudioRolloff.Logarithmic;
    public float _minDistance = 1;
    public float _maxDistance = 500;
    public float _audioDuckingRatio;

    private SoundHelper? _soundHelper;
    private bool _alreadyPlay;

    public override void deactivate()
    {
        base.deactivate();

        // A sound that has ended is back in the pool, and its helper may be playing for someone else.
        if (_soundHelper != null && _soundHelper.Transform.Parent == Transform)
            _soundHelper.stop();
        _soundHelper = null;
    }

    protected override void OnUpdate()
    {
        if (!AreaManager.IsTriggerEnabled || _alreadyPlay)
            return;

        // Set before the request, so that a sound that cannot be had is not asked for again on
        // every update. Nothing resets it, so the sound does not start anew after a deactivation.
        _alreadyPlay = true;
        _soundHelper = SoundManager.Instance?.getSound(
            _audioPrefabName,
            allow_short_cycle_play: true,
            _audioDuckingRatio,
            SceneObject,
            0,
            0,
            0,
            ignoreInCutScene: true,
            ignoreCalmDown: true,
            eSoundType.Ambient
        );
        // Without a source there is nothing to set up, and the loop flag is not applied either.
        if (_soundHelper?.GetSourceData()?.Source is not { } source)
            return;

        (source.SpatialBlend, source.Priority, source.Pitch, source.Pan) = (1, _priority, _pitch, _stereoPan);
        (source.ReverbMix, source.DopplerLevel, source.Spread) = (_reverbZoneMix, _dopplerLevel, _spread);
        (source.Rolloff, source.MinDistance, source.MaxDistance) = (_volumeRolloff, _minDistance, _maxDistance);
        if (_loop)
            _soundHelper.setLoop();
    }
}
