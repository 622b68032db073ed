/*
 * Holds the particles and advances them. StepAll calls Step once a frame while the system plays;
 * it moves and retires the living first, then works out how many new ones are owed and spawns
 * them. The living fill the front of _particles up to _count, in no lasting order, because a dead
 * one is overwritten by the last. Positions and velocities are in world or local space depending
 * on WorldSpace, which Spawn, Move and ToWorld must agree on.
 */
namespace ZV.Engine;

public sealed partial class ParticleSystem
{
    private const float FadeShare = 0.4f;

    private Particle[] _particles = [];
    private int _count;
    private Scatter _scatter;
    private float _time;
    /// <summary>
    /// Particles due but not yet born. The fraction carries over: a Rate of 30 at 60 steps a second
    /// adds 0.5 a step, one birth every second step.
    /// </summary>
    private float _owed;
    private bool _burstDue;

    /// <summary>
    /// A view of the live array, to be read before the next Step, which reorders the array and may
    /// replace it.
    /// </summary>
    internal ReadOnlySpan<Particle> Particles => _particles.AsSpan(0, _count);

    /// <summary>From the space that the particles are in to the world.</summary>
    internal Matrix4x4 ToWorld => WorldSpace ? Matrix4x4.Identity : Transform.LocalToWorld;

    /// <summary>
    /// Takes x to stand for all three axes, so it suits evenly scaled objects.
    /// </summary>
    internal float WorldScale => MathF.Abs(Transform.WorldScale.X);

    internal float SizeOf(in Particle particle) =>
        particle.Size * (SizeOverLife?.Evaluate(particle.Age / particle.Lifetime) ?? 1);

    /// <summary>
    /// Without a gradient, alpha holds until 60% of the life and then falls evenly: at 80% it is
    /// 0.2 / 0.4 = 0.5.
    /// </summary>
    internal Color ColorOf(in Particle particle)
    {
        var life = particle.Age / particle.Lifetime;
        return particle.Color
            * (ColorOverLife?.Evaluate(life) ?? Color.White.WithAlpha(Maths.Clamp01((1 - life) / FadeShare)));
    }

    private void Step(float delta)
    {
        // Moving comes before the check, so the living carry on after emission ends. It also means
        // that newborns first move in the next step.
        Move(delta);
        if (!_emitting)
            return;

        _time += delta;
        // Start sets the clock to minus StartDelay, so a negative time means still waiting.
        if (_time < 0)
            return;

        // Counts just the part of the step that lies inside the round. With a Duration of 1 and no
        // loop, a step of 0.1 that ends at 1.05 has an overrun of 0.05 and emits for 0.05 seconds.
        // The Min likewise cuts off what belonged to the delay.
        var overrun = Loop ? 0 : Math.Max(_time - Duration, 0);
        _owed += Rate * Math.Max(Math.Min(delta, _time) - overrun, 0) + (_burstDue ? Burst : 0);
        _burstDue = false;
        for (; _owed >= 1; _owed--)
        {
            // Births that are switched off or over the limit are still paid off, so they don't
            // pile up and burst out later.
            if (Emits && _count < MaxParticles)
                Spawn();
        }

        // A looping round keeps its remainder, 1.05 becoming 0.05, and owes its burst in the next
        // step. Otherwise emission ends here. A Duration of 0 would break the modulo, hence the
        // check.
        if (_time >= Duration)
            (_emitting, _burstDue, _time) = (Loop, true, Duration > 0 ? _time % Duration : 0);
    }

    private void Move(float delta)
    {
        // Gravity pulls down in the world in both cases: local particles need the direction turned
        // into the object's space, world ones need the object's scale applied.
        var down = WorldSpace ? Vector3.Down * WorldScale : Transform.InverseTransformDirection(Vector3.Down);
        var (pivot, axis) = WorldSpace ? (Transform.Position, Transform.Up) : (Vector3.Zero, Vector3.Up);
        var orbit = Quaternion.AngleAxis(Orbit * delta, axis);
        // Exponential decay makes the loss the same however time is cut into steps. A Drag of 1
        // over 0.1 seconds keeps about 90% of the velocity.
        var kept = MathF.Exp(-Drag * delta);
        // Runs backwards because a dead particle's place is taken by the last one, which has then
        // already been moved. Forwards, the one swapped in would be skipped for this step.
        for (var i = _count - 1; i >= 0; i--)
        {
            ref var particle = ref _particles[i];
            particle.Age += delta;
            if (particle.Age >= particle.Lifetime)
            {
                particle = _particles[--_count];
                continue;
            }
            particle.Velocity = (particle.Velocity + down * (Gravity * delta)) * kept;
            particle.Position += particle.Velocity * delta;
            particle.Rotation.Z += particle.Spin * delta;
            if (Orbit != 0)
                particle.Position = pivot + orbit * (particle.Position - pivot);
        }
    }

    private void Spawn()
    {
        var (position, direction) = DrawBirthplace();
        var velocity = direction * StartSpeed.Draw(ref _scatter);
        // Grows from 16 by doubling, as far as the count demands, so a high MaxParticles costs
        // nothing until it is needed. The smallest lifetime below is above zero because ages are
        // divided by it.
        if (_count == _particles.Length)
            Array.Resize(ref _particles, Math.Max(16, _count * 2));
        _particles[_count++] = new Particle
        {
            Position = WorldSpace ? Transform.TransformPoint(position) : position,
            Velocity = WorldSpace ? Transform.TransformVector(velocity) : velocity,
            Rotation = StartRotation + Vector3.UnitZ * (StartRoll.Draw(ref _scatter) * Maths.DegToRad),
            Spin = Spin.Draw(ref _scatter) * Maths.DegToRad,
            Size = StartSize.Draw(ref _scatter),
            Lifetime = Math.Max(StartLifetime.Draw(ref _scatter), float.Epsilon),
            Color = OtherStartColor is { } other ? Color.Lerp(StartColor, other, _scatter.Next()) : StartColor,
        };
    }

    /// <summary>
    /// Draws a place and a direction in the system's own space; Spawn converts them if needed. The
    /// roots even out the density: a cube root for a ball's volume, a square root for a disc's
    /// area, without which particles would crowd the middle. The lean is drawn likewise: a Spread
    /// of 20 and a draw of 0.25 give 20 × 0.5 = 10 degrees from up.
    /// </summary>
    private (Vector3 Position, Vector3 Direction) DrawBirthplace()
    {
        var outward = _scatter.OnSphere();
        var level = outward.Flat.Normalized;
        var (lean, rise) = MathF.SinCos(Spread * Maths.DegToRad * MathF.Sqrt(_scatter.Next()));
        var upward = level * lean + Vector3.Up * rise;
        var upper = outward with { Y = MathF.Abs(outward.Y) };
        // Stands the level direction upright by using its x and z as x and y.
        var upright = level.XZ.WithZ();
        var share = _scatter.Next();
        return Shape switch
        {
            EmitterShape.Sphere => (outward * Radius * MathF.Cbrt(share), outward),
            EmitterShape.Dome => (upper * Radius * MathF.Cbrt(share), upper),
            EmitterShape.Cone => (level * Radius * MathF.Sqrt(share), upward),
            EmitterShape.Ring => (level * Radius, level),
            EmitterShape.Halo => (upright * Radius, upright),
            _ => ((new Vector3(share, _scatter.Next(), _scatter.Next()) - new Vector3(0.5f)) * BoxSize, upward),
        };
    }
}
