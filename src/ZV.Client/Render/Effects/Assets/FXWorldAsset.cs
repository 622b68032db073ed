/*
 * Plays or stops a scenery effect by its distance from the main camera. OnStart collects the parts
 * and sets the first state; CheckLod then compares every three seconds and calls SetPlaying when
 * the wanted state differs from _show. Disabling the object stops the check and enabling it starts
 * a new one.
 */
using System.Collections;

namespace ZV;

/// <summary>Plays an effect of the scenery only while the camera is near.</summary>
public sealed class FXWorldAsset : Behaviour
{
    private const float CheckInterval = 3;

    [Authored]
    private eCullDistance _cullType = eCullDistance.Near;

    [Authored]
    private int _customNearDistance;

    [Authored]
    private int _customFarDistance = 20;

    private ParticleSystem[] systems = [];
    private TrailRenderer[] trails = [];
    private Transform? m_cameraTransform;
    /// <summary>
    /// The last state requested, which CheckLod compares against, not what the particles are
    /// actually doing.
    /// </summary>
    private bool _show = true;
    /// <summary>
    /// Makes OnEnable do nothing until OnStart has collected the parts.
    /// </summary>
    private bool _init;

    public enum eCullDistance
    {
        Near,
        Mid,
        Far,
        None,
        CustomDistance,
    }

    /// <summary>
    /// Near, None and CustomDistance all give 20; CheckLod uses the custom limits instead for
    /// CustomDistance.
    /// </summary>
    private float CullDistance =>
        _cullType switch
        {
            eCullDistance.Mid => 40,
            eCullDistance.Far => 60,
            _ => 20,
        };

    private float? CameraDistance =>
        m_cameraTransform == null ? null : Vector3.Distance(m_cameraTransform.Position, Transform.Position);

    /// <summary>
    /// Without a camera the distance is null, the comparison is false and the effect stops.
    /// </summary>
    public void UpdateLod() => SetPlaying(CameraDistance <= CullDistance);

    public void StartFx() => SetPlaying(true);

    /// <summary>
    /// While CheckLod runs, this holds only until its next pass: at distance 10 with Near, the
    /// effect starts again.
    /// </summary>
    public void StopFx() => SetPlaying(false);

    protected override void OnStart()
    {
        if (!InitCameraTransform())
            return;

        (systems, trails) = (GetComponentsInChildren<ParticleSystem>(), GetComponentsInChildren<TrailRenderer>());
        // Otherwise the range could hold no distance: near 25 and far 20 become 0 to 20.
        if (_customNearDistance >= _customFarDistance)
            _customNearDistance = 0;
        // Meant: an effect that is never culled is watched only once it has been off and on again.
        if (_cullType != eCullDistance.None)
            StartRoutine(CheckLod());
        _init = true;
        UpdateLod();
    }

    protected override void OnEnable()
    {
        if (!_init || !InitCameraTransform())
            return;

        UpdateLod();
        StartRoutine(CheckLod());
    }

    /// <summary>
    /// Ends the old check, so that enabling the object again does not leave two running.
    /// </summary>
    protected override void OnDisable() => StopAllRoutines();

    /// <summary>
    /// Without a main camera the whole object is deactivated and the caller must stop.
    /// </summary>
    private bool InitCameraTransform()
    {
        m_cameraTransform = Camera.Main?.Transform;
        if (m_cameraTransform is null)
            SceneObject.SetActive(false);
        return m_cameraTransform is not null;
    }

    private IEnumerator CheckLod()
    {
        while (true)
        {
            yield return YieldHelper.WaitForSeconds(CheckInterval);
            var (near, far) =
                _cullType == eCullDistance.CustomDistance
                    ? (_customNearDistance, _customFarDistance)
                    : (0, CullDistance);
            // Both limits are inclusive, and an unknown distance counts as in range. With Mid, 40
            // plays and 45 stops.
            var wanted = CameraDistance is not { } distance || (distance >= near && distance <= far);
            if (wanted != _show)
                SetPlaying(wanted);
        }
    }

    private void SetPlaying(bool on)
    {
        _show = on;
        // Stops at the first destroyed part, leaving those after it untouched. Children are
        // excluded because the array already lists them.
        foreach (var system in systems.TakeWhile(IsIntact))
        {
            if (on)
                system.Play(withChildren: false);
            else
                system.Stop(withChildren: false);
        }
        foreach (var trail in trails.TakeWhile(IsIntact))
            trail.Enabled = on;
    }

    private bool IsIntact(Component part)
    {
        if (part == null)
            Logger.error("{0}check file", Name);
        return part != null;
    }
}
