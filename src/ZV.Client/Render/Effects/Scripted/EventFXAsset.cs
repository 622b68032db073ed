/*
 * Wraps one loaded effect for an EventFX anchor. Init must come before StartFX, because it
 * collects the particle systems that the other methods act on. ClearFX destroys the effect at once
 * or lets a routine wait for the particles.
 */
using System.Collections;

namespace ZV;

/// <summary>An effect that lives until a map's script clears it.</summary>
public sealed class EventFXAsset : Behaviour
{
    private const float CheckInterval = 0.3f;

    private ParticleSystem[] _particle = [];

    public void Init(Transform rootTrans)
    {
        SceneObject.SetActive(true);
        _particle = GetComponentsInChildren<ParticleSystem>();
        // Removed before the effect starts, so that only the script decides when it ends.
        GetComponentInChildren<FXAsset_AutoDeactivator>().DestroyNow();
        Transform.SetParent(rootTrans, keepWorldPose: false);
        Transform.ResetLocalPose();
    }

    public void StartFX() => Array.ForEach(_particle, system => system.Play());

    public void PauseFX() => Array.ForEach(_particle, system => system.Emits = false);

    public void ResumeFX() => Array.ForEach(_particle, system => system.Emits = true);

    public void ClearFX(bool immediately)
    {
        // An inactive object is destroyed directly instead of being left to a routine.
        if (immediately || !SceneObject.ActiveInHierarchy)
        {
            DestroyFX();
            return;
        }

        Array.ForEach(_particle, system => system.Stop());
        StartRoutine(FadeAway());
    }

    public void DestroyFX()
    {
        StopAllRoutines();
        SceneObject.Destroy();
        _particle = [];
    }

    private IEnumerator FadeAway()
    {
        // Waits before the first look, so a fade lasts at least one interval of 0.3 seconds.
        do yield return YieldHelper.WaitForSeconds(CheckInterval);
        while (_particle.Any(system => system.IsPlaying));
        DestroyFX();
    }
}
