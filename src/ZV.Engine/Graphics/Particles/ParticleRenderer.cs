/*
 * Reads the particles of the ParticleSystem beside it and hands them to a camera view. Submit
 * brings each particle into the world, then adds a mesh copy straight to the view or gathers a
 * quad in a list that is submitted once at the end. Size, colour and the matrix to the world come
 * from the system, which Bounds also uses, so both follow its choice of world or local space.
 */
namespace ZV.Engine;

/// <summary>Draws the particles of the system on its object, as quads or as copies of a mesh.</summary>
public sealed class ParticleRenderer : Renderer
{
    private static readonly Quaternion _lyingFlat = Quaternion.Euler(90, 0, 0);

    public ParticleFacing Facing;

    /// <summary>How many seconds of its course a stretched particle covers.</summary>
    public float Stretch = 0.06f;

    /// <summary>Quads nearer to the camera than this fade away, so that none fills the view.</summary>
    public float NearFade;

    /// <summary>Drawn in place of each quad.</summary>
    public Mesh? Mesh;

    private readonly QuadList _quads = new();
    /// <summary>
    /// Looked up on first use and then kept. While none is found, the lookup is repeated.
    /// </summary>
    private ParticleSystem? _system;

    public ParticleRenderer()
    {
        CastsShadows = false;
        Material = new Material(StockMaterials.Glow);
    }

    public override Bounds Bounds
    {
        get
        {
            if (System is not { ParticleCount: > 0 } system)
                return new Bounds(Transform.Position, Vector3.Zero);

            // The extremes start inverted so that the first particle replaces them. That works
            // because the system is known to have at least one particle here.
            var (min, max, size) = (new Vector3(float.MaxValue), new Vector3(float.MinValue), 0f);
            foreach (ref readonly var particle in system.Particles)
            {
                (min, max) = (Vector3.Min(min, particle.Position), Vector3.Max(max, particle.Position));
                size = Math.Max(size, system.SizeOf(particle));
            }
            var bounds = Bounds.FromMinMax(min, max).Transformed(system.ToWorld);
            // The bounds so far enclose centres, so they grow by the largest particle's reach on
            // both sides. A square quad's corner lies about 0.71 sizes from its centre, and 1
            // covers that. For a mesh, centre length plus extents length is at least the distance
            // to its farthest corner, however it is turned.
            var reach = Mesh is null ? 1 : Mesh.Bounds.Center.Length() + Mesh.Bounds.Extents.Length();
            return bounds with { Size = bounds.Size + new Vector3(2 * size * reach * system.WorldScale) };
        }
    }

    private ParticleSystem? System => _system ??= GetComponent<ParticleSystem>();

    internal override void Submit(CameraView view)
    {
        if (System is not { ParticleCount: > 0 } system)
            return;

        var (toWorld, scale) = (system.ToWorld, system.WorldScale);
        // Camera and Stretched share the last case. Meshes keep the object's rotation there, as
        // turning them to the camera is meant for flat quads.
        var facing = Facing switch
        {
            ParticleFacing.Up => _lyingFlat,
            ParticleFacing.Local => Transform.Rotation,
            _ => Mesh is null ? view.Rotation : Transform.Rotation,
        };

        _quads.Clear();
        foreach (ref readonly var particle in system.Particles)
        {
            var center = Vector3.Transform(particle.Position, toWorld);
            // The particle's own turn applies first, then the facing, so roll happens within the
            // quad's plane. Rotation is in radians, while Euler takes degrees.
            var turn = facing * Quaternion.Euler(particle.Rotation * Maths.RadToDeg);
            var size = system.SizeOf(particle) * scale;
            var color = system.ColorOf(particle);
            if (Mesh is not null)
            {
                // Mesh copies skip the stretching and near fade below, which concern quads.
                view.AddMesh(this, Mesh, Matrix4x4.Compose(center, turn, new Vector3(size)), color.ToVector());
                continue;
            }

            // Half extents, as the corners are laid out on both sides of the centre.
            var (right, up) = (turn * Vector3.UnitX * size / 2, turn * Vector3.UnitY * size / 2);
            if (Facing == ParticleFacing.Stretched)
            {
                // Just the part of the velocity across the view counts, so a particle flying
                // straight at the camera isn't drawn out. At size 0.3, a speed of 10 across the
                // view and a Stretch of 0.06, the quad is 0.3 + 0.6 = 0.9 long and still 0.3 wide.
                var course = Vector3.ProjectOnPlane(Vector3.TransformNormal(particle.Velocity, toWorld), view.Forward);
                up = (course.Normalized * size + course * Stretch) / 2;
                right = Vector3.Cross(course, view.Forward).Normalized * size / 2;
            }
            if (NearFade > 0)
            {
                var distance = Vector3.Distance(center, view.Position) / NearFade;
                color.A = (byte)(color.A * Maths.Clamp01(2 * distance - 1));
            }
            AddQuad(center, right, up, color);
        }
        if (_quads.Count > 0)
            view.AddQuads(this, _quads, Material ?? StockMaterials.Glow);
    }

    /// <summary>
    /// The corners go round the quad from the lower left, with uvs to match. Callers pass half
    /// extents.
    /// </summary>
    private void AddQuad(Vector3 center, Vector3 right, Vector3 up, Color32 color) =>
        _quads.Add(
            new(center - right - up, new(0, 0), color),
            new(center - right + up, new(0, 1), color),
            new(center + right + up, new(1, 1), color),
            new(center + right - up, new(1, 0), color)
        );
}
