/*
 * Copies the target's world angles, plus fixed extra ones, into the start rotation of its own
 * particle system on each update. Enabling stops emission, and the next update resumes it only
 * after setting the rotation, so new particles don't start at a stale angle.
 */
namespace ZV;

/// <summary>Emits particles that are turned like another object.</summary>
public sealed class ParticleWorldRotation : Behaviour
{
    public SceneObject? targetGO;
    public Vector3 initialAngles;

    private ParticleSystem? _particle_system;
    private bool _just_started;

    protected override void OnCreate() => _particle_system = GetComponent<ParticleSystem>();

    protected override void OnEnable()
    {
        if (_particle_system != null && targetGO != null)
            (_particle_system.Emits, _just_started) = (false, true);
    }

    protected override void OnUpdate()
    {
        if (_particle_system == null || targetGO == null)
            return;

        // Angles are summed in degrees and stored in radians, so 90 becomes about 1.57.
        _particle_system.StartRotation = (targetGO.Transform.EulerAngles + initialAngles) * Maths.DegToRad;
        if (_just_started)
            (_particle_system.Emits, _just_started) = (true, false);
    }
}
