namespace ZV.Engine;

/// <summary>
/// Lets the bones under a root trail and swing, for hair, cloth and wings. Its owner steps it after the animation:
/// <see cref="Update"/>, then <see cref="LateUpdate"/>.
/// </summary>
public sealed class SpringBone : Component
{
    private const int MaxStepsPerFrame = 4;

    // A longer jump in one frame is a teleport, which the bones must not be flung by.
    private const float TeleportDistance = 5;

    private readonly List<Particle> _particles = [];
    private float _unspentTime;

    /// <summary>The top of the chain, which itself only turns; this object when empty.</summary>
    [Authored]
    public Transform? Root { get; set; }

    /// <summary>How quickly a swing dies down, 0 to 1.</summary>
    [Authored]
    public float Damping { get; set; } = 0.1f;

    /// <summary>How strongly a bone is drawn back to its rest, 0 to 1.</summary>
    [Authored]
    public float Elasticity { get; set; } = 0.1f;

    /// <summary>How little a bone may stray from its rest, 0 to 1.</summary>
    [Authored]
    public float Stiffness { get; set; } = 0.1f;

    /// <summary>
    /// Above 0 the last bones swing too, as if followed by one this many times as long as the one before.
    /// </summary>
    [Authored]
    public float EndLength { get; set; }

    /// <summary>The thickness of the chain. It collides with nothing, so this only describes it.</summary>
    [Authored]
    public float Radius { get; set; }

    /// <summary>Steps a second.</summary>
    [Authored]
    public float UpdateRate { get; set; } = 60;

    /// <summary>Turns the bones back to their rest.</summary>
    public void InitTransforms()
    {
        foreach (var particle in _particles)
            particle.Bone.OrNull()?.LocalRotation = particle.RestRotation;
    }

    /// <summary>Takes the chain as it now stands for its rest, without motion.</summary>
    public void SetupParticles()
    {
        _particles.Clear();
        _unspentTime = 0;
        AddChain(Root.OrNull() ?? Transform, null);
    }

    /// <summary>Call it after changing <see cref="EndLength"/> or <see cref="Root"/>.</summary>
    public void UpdateParameters()
    {
        InitTransforms();
        SetupParticles();
    }

    public void Update(float delta)
    {
        InitTransforms();
        _unspentTime += delta;
    }

    public void LateUpdate(float delta)
    {
        if (_particles is not [{ Bone: { IsDestroyed: false } root } top, ..])
            return;

        var shift = root.Position - top.Position;
        var step = UpdateRate > 0 ? 1 / UpdateRate : delta;
        var steps = step > 0 ? (int)(_unspentTime / step + 0.01f) : 0;
        _unspentTime -= steps * step;
        if (steps == 0 || shift.Length() > TeleportDistance)
        {
            foreach (var particle in _particles)
                (particle.Position, particle.Previous) = (particle.Position + shift, particle.Previous + shift);
        }

        top.Position = root.Position;
        for (var i = 0; i < Math.Min(steps, MaxStepsPerFrame); i++)
            Simulate();
        TurnBones();
    }

    protected override void OnCreate() => SetupParticles();

    protected override void OnDisable() => InitTransforms();

    private void AddChain(Transform bone, Particle? parent)
    {
        var particle = new Particle(bone, parent, Vector3.Zero, bone.Position);
        _particles.Add(particle);
        foreach (var child in bone.Children)
            AddChain(child, particle);

        if (bone.ChildCount > 0 || EndLength <= 0 || bone.Parent is not { } above)
            return;

        var tip = bone.Position + (bone.Position - above.Position) * EndLength;
        _particles.Add(new Particle(null, particle, bone.InverseTransformPoint(tip), tip));
    }

    private void Simulate()
    {
        foreach (var particle in _particles)
        {
            if (particle.Parent is not { Bone: { } above } parent)
                continue;

            var reach = above.TransformVector(particle.Offset);
            var rest = parent.Position + reach;
            var position = particle.Position + (particle.Position - particle.Previous) * (1 - Maths.Clamp01(Damping));
            position = Vector3.LerpClamped(position, rest, Elasticity);
            position = rest + Vector3.ClampLength(position - rest, 2 * reach.Length() * (1 - Maths.Clamp01(Stiffness)));
            particle.Previous = particle.Position;
            particle.Position = parent.Position + (position - parent.Position).Normalized * reach.Length();
        }
    }

    private void TurnBones()
    {
        foreach (var particle in _particles)
        {
            // A bone that forks has no one child to point at.
            if (particle.Parent is not { Bone: { IsDestroyed: false, ChildCount: <= 1 } above } parent)
                continue;

            var turn = Quaternion.FromTo(above.TransformVector(particle.Offset), particle.Position - parent.Position);
            above.Rotation = turn * above.Rotation;
        }
    }

    /// <summary>A joint of the chain, or the tip beyond its last bone.</summary>
    private sealed class Particle(Transform? bone, Particle? parent, Vector3 tipOffset, Vector3 position)
    {
        public Transform? Bone => bone;
        public Particle? Parent => parent;
        public Vector3 Offset => bone?.LocalPosition ?? tipOffset;
        public Quaternion RestRotation { get; } = bone?.LocalRotation ?? Quaternion.Identity;
        public Vector3 Position { get; set; } = position;
        public Vector3 Previous { get; set; } = position;
    }
}
