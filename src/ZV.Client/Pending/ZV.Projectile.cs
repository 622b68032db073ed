/*
 * Projectile with a settable maximum lifetime, despite its constant-style name, and an end effect.
 */
namespace ZV;

public class Projectile
{
    public float MAX_LIFE_TIME { get; set; }

    public void playEndFX(Vector3 position) => NotBuilt.Call();
}
