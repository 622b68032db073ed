namespace ZV;

/// <summary>The settings of a projectile template, on its root. A sphere collider beside it gives its size.</summary>
public sealed class ProjectileData : Component
{
    public SceneObject? fxBody;

    /// <summary>The solid part, hidden while the particles fade.</summary>
    public SceneObject? objectBody;

    /// <summary>Names of effects.</summary>
    public string startFX = "";
    public string endFX = "";
    public bool immediatelyDisappearBody = true;
    public float disappearTime = 1;
    public bool checkCollision = true;
    public bool rotateFromDirection = true;
    public bool penetration;
    public bool endFXGroundPos;
    public float maxDist = 100;

    /// <summary>Seconds after which a unit may be hit again; 0 for never.</summary>
    public float initTargetingTime;
    public bool isGroundCollision = true;

    public float Radius { get; private set; }

    /// <summary>Hides the body and lets the particles that are already out live on.</summary>
    internal void Fade()
    {
        objectBody.OrNull()?.SetActive(false);
        if (fxBody == null)
            return;

        foreach (var particles in fxBody.GetComponentsInChildren<ParticleSystem>())
            particles.Emits = false;
    }

    protected override void OnCreate()
    {
        if (GetComponent<SphereCollider>() is not { } sphere)
            return;

        // The projectile sweeps for its hits itself.
        Radius = sphere.Radius;
        sphere.Enabled = false;
    }
}
