/*
 * Runs the snow and aurora particles through three states and keeps them over the centre that the
 * manager supplies. ChangeState applies a state to both systems at once, and OnUpdate ends a fade
 * and moves them. Init has to supply the manager first, or nothing follows.
 */
namespace ZV;

/// <summary>Snowfall, and perhaps an aurora, kept above the weather's centre.</summary>
public sealed class WeatherSnow : Behaviour
{
    public ParticleSystem? m_snowParticle;
    public ParticleSystem? m_aurora;
    public float m_particleHeightOffset = 25;
    public float m_particleForwardOffset = -7;
    public float m_radiusMultiply = 1;
    public float m_maxParticleMultiply = 1;
    public float m_rateOverTimeMultiply = 1;

    /// <summary>
    /// These stay 1 until OnStart reads the particle system's own settings.
    /// </summary>
    private float m_orgRadius = 1;
    private float m_orgMaxParticle = 1;
    private float m_orgRateOverTime = 1;
    private WeatherManager? m_manager;

    public enum eState
    {
        Disable,
        Enable,
        FadeOut,
    }

    public eState m_state { get; private set; }

    public void Init(WeatherManager manager) => m_manager = manager;

    public void ChangeState(eState state)
    {
        if (state == m_state)
            return;

        m_state = state;
        Switch(m_snowParticle.OrNull());
        Switch(m_aurora.OrNull());
    }

    public void ChangeSnowRadius()
    {
        if (m_snowParticle == null)
            return;

        // Multiplies the stored originals, not the current settings, so repeated calls do not
        // compound: 1000 particles at 0.5 give 500 each time.
        m_snowParticle.MaxParticles = (int)(m_orgMaxParticle * m_maxParticleMultiply);
        m_snowParticle.Radius = m_orgRadius * m_radiusMultiply;
        m_snowParticle.Rate = m_orgRateOverTime * m_rateOverTimeMultiply;
    }

    protected override void OnStart()
    {
        if (m_snowParticle != null)
        {
            m_orgRadius = m_snowParticle.Radius;
            m_orgMaxParticle = m_snowParticle.MaxParticles;
            m_orgRateOverTime = m_snowParticle.Rate;
        }
    }

    protected override void OnUpdate()
    {
        // A fade lasts until the last flake is gone. Disable then deactivates both objects, the
        // aurora included. With no snow system the fade ends at the next update.
        if (m_state == eState.FadeOut && m_snowParticle.OrNull()?.IsAlive() != true)
            ChangeState(eState.Disable);

        if (m_manager?.GetTargetTransform() is not { } center)
            return;

        Follow(m_snowParticle, center, m_particleForwardOffset);
        Follow(m_aurora, center, 0);
    }

    private void Switch(ParticleSystem? system)
    {
        if (m_state == eState.FadeOut)
        {
            system?.Stop();
            return;
        }
        // The object is activated before Play and deactivated for Disable, which takes the flakes
        // in the air with it.
        system?.SceneObject.SetActive(m_state == eState.Enable);
        if (m_state == eState.Enable)
            system?.Play();
    }

    private void Follow(ParticleSystem? system, Transform center, float ahead)
    {
        if (system.OrNull()?.Transform is not { } place)
            return;

        // With the default offsets the snow sits 25 up and 7 behind the centre. Only the heading
        // is copied, so the system keeps its own tilt.
        place.Position = center.Position + center.Forward.Flat * ahead + Vector3.Up * m_particleHeightOffset;
        place.EulerAngles = place.EulerAngles with { Y = center.EulerAngles.Y };
    }
}
