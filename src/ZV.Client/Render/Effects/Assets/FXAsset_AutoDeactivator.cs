/*
 * Times an effect and hands its object to FXContainer when it is over. OnCreate collects the
 * particle systems and trails and works out the duration; each OnEnable starts a new Watch from
 * zero. Looping effects have no duration and end when none of their systems is playing.
 */
using System.Collections;

namespace ZV;

/// <summary>Destroys an effect once it has played out.</summary>
public sealed class FXAsset_AutoDeactivator : Behaviour
{
    private const float CheckInterval = 0.5f;
    private const float Margin = 0.1f;

    private ParticleSystem[] _systems = [];
    private TrailRenderer[] _trails = [];
    private bool _loop;
    private float _duration = float.MinValue;

    /// <summary>Call it after slowing the particles down. The duration never shrinks.</summary>
    public void CalcDuration()
    {
        if (_loop)
            return;

        // A duration of 2, delay 0.5, longest lifetime 1 and margin 0.1 at speed 0.5 give 3.6 /
        // 0.5 = 7.2 seconds.
        foreach (var system in _systems)
            _duration = Math.Max(
                _duration,
                (system.Duration + system.StartDelay + system.StartLifetime.Max + Margin) / system.SimulationSpeed
            );
        foreach (var trail in _trails)
            _duration = Math.Max(_duration, trail.Duration);
    }

    protected override void OnCreate()
    {
        (_systems, _trails) = (GetComponentsInChildren<ParticleSystem>(), GetComponentsInChildren<TrailRenderer>());
        _loop = _systems.Any(system => system.Loop);
        CalcDuration();
    }

    protected override void OnEnable() => StartRoutine(Watch());

    private IEnumerator Watch()
    {
        for (var counted = 0f; ; counted += CheckInterval)
        {
            yield return YieldHelper.WaitForSeconds(CheckInterval);
            // The count trails real time by one interval: for 7.2 it passes at 7.5, after 8
            // seconds. Without systems or trails, the first check ends it.
            if (_loop ? !_systems.Any(system => system != null && system.IsPlaying) : counted >= _duration)
                break;
        }
        FXContainer.Instance?.retriveFXAsset(SceneObject);
    }
}
