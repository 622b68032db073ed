/*
 * Holds the snow particles and two placement offsets, which start at 0.
 */
namespace ZV;

public class WeatherSnow : Behaviour
{
    public ParticleSystem? m_snowParticle { get; set; }

    public float m_particleHeightOffset { get; set; }

    public float m_particleForwardOffset { get; set; }
}
