namespace ZV.Engine;

/// <summary>Emits and moves particles. A <see cref="ParticleRenderer"/> on the same object draws them.</summary>
public sealed partial class ParticleSystem : Component
{
    private static readonly LiveList<ParticleSystem> _running = [];

    /// <summary>How many seconds one round of emission lasts.</summary>
    public float Duration = 1;
    public bool Loop;
    public bool PlayOnActivate = true;
    public float StartDelay;
    public float SimulationSpeed = 1;

    /// <summary>Particles stay behind when the object moves.</summary>
    public bool WorldSpace;
    public int MaxParticles = 500;

    public bool Emits = true;

    /// <summary>Particles a second.</summary>
    public float Rate;

    /// <summary>Particles at the start of each round.</summary>
    public int Burst;
    public EmitterShape Shape;
    public float Radius = 0.1f;
    public Vector3 BoxSize = Vector3.One;

    /// <summary>In degrees from straight up.</summary>
    public float Spread = 20;

    public FloatRange StartLifetime = 1;
    public FloatRange StartSpeed = 1;
    public FloatRange StartSize = 0.3f;
    public Color StartColor = Color.White;

    /// <summary>When set, each particle starts with a colour between this and <see cref="StartColor"/>.</summary>
    public Color? OtherStartColor;

    /// <summary>Euler angles in radians.</summary>
    public Vector3 StartRotation;

    /// <summary>Degrees added about the particle's own z axis.</summary>
    public FloatRange StartRoll;

    /// <summary>Degrees a second about the particle's own z axis.</summary>
    public FloatRange Spin;

    /// <summary>Downward acceleration; negative rises.</summary>
    public float Gravity;
    public float Drag;

    /// <summary>Degrees a second that particles circle the system's up axis.</summary>
    public float Orbit;
    public Curve? SizeOverLife;

    /// <summary>Multiplies the start colour. Without one, particles fade out towards their end.</summary>
    public Gradient? ColorOverLife;

    private bool _emitting;

    static ParticleSystem() => Frame.Add(FramePhase.Effects, StepAll);

    /// <summary>True while it emits or has particles left.</summary>
    public bool IsPlaying => _emitting || _count > 0;

    public int ParticleCount => _count;

    /// <summary>Starts emitting from the beginning, unless it is emitting already.</summary>
    public void Play(bool withChildren = true) => ForEach(withChildren, static system => system.Start());

    /// <summary>Ends the emission; the living particles finish.</summary>
    public void Stop(bool withChildren = true) => ForEach(withChildren, static system => system._emitting = false);

    /// <summary>Removes the living particles.</summary>
    public void Clear(bool withChildren = true) => ForEach(withChildren, static system => system._count = 0);

    public bool IsAlive(bool withChildren = true)
    {
        if (IsPlaying || !withChildren)
            return IsPlaying;

        using var systems = Scratch<ParticleSystem>.Rent();
        SceneObject.GetComponentsInChildren(systems.Items);
        return systems.Items.Exists(static system => system.IsPlaying);
    }

    protected override void OnCreate()
    {
        _scatter = new Scatter(InstanceId);
        if (GetComponent<ParticleRenderer>() is null)
            SceneObject.AddComponent<ParticleRenderer>();
    }

    protected override void OnEnable()
    {
        _running.Add(this);
        if (PlayOnActivate)
            Start();
    }

    protected override void OnDisable()
    {
        _running.Remove(this);
        (_emitting, _count) = (false, 0);
    }

    private static void StepAll()
    {
        foreach (var system in _running)
        {
            if (system.IsPlaying)
                system.Step(Time.Delta * system.SimulationSpeed);
        }
    }

    private void ForEach(bool withChildren, Action<ParticleSystem> action)
    {
        using var systems = Scratch<ParticleSystem>.Rent();
        if (withChildren)
            SceneObject.GetComponentsInChildren(systems.Items);
        else
            systems.Items.Add(this);
        systems.Items.ForEach(action);
    }

    private void Start()
    {
        if (!_emitting && IsActiveAndEnabled)
            (_emitting, _time, _owed, _burstDue) = (true, -StartDelay, 0, true);
    }
}
