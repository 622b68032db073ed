/*
 * Stores the pose relative to the parent and derives the world pose from it on demand. Setters for
 * world values convert them to local ones, and a changed local value goes through Change to
 * Invalidate, which marks this transform and those below it stale. Reading a world value goes
 * through Current, which rebuilds the cached matrix and rotation, asking the parent first. A
 * transform is therefore up to date only while its ancestors are, and code that alters _parent
 * must call Invalidate afterwards.
 */
namespace ZV.Engine;

/// <summary>An object's pose and its place in the tree. Y is up, +Z forward, +X right; angles are degrees.</summary>
public sealed partial class Transform : Component
{
    private Vector3 _localPosition;
    private Quaternion _localRotation = Quaternion.Identity;
    private Vector3 _localScale = Vector3.One;
    private Matrix4x4 _localToWorld;
    private Quaternion _rotation;
    /// <summary>
    /// Counts rebuilds, not writes: several changes between two reads raise it once.
    /// </summary>
    private int _version;
    /// <summary>
    /// Starts true, so the first read builds the matrix and Moved stays silent until then.
    /// </summary>
    private bool _stale = true;

    internal Transform() { }

    /// <summary>Raised by the first change after the world pose was last read. Handlers must only take note.</summary>
    internal event Action? Moved;

    public Vector3 LocalPosition
    {
        get => _localPosition;
        set => Change(ref _localPosition, value);
    }

    public Quaternion LocalRotation
    {
        get => _localRotation;
        set => Change(ref _localRotation, value);
    }

    public Vector3 LocalScale
    {
        get => _localScale;
        set => Change(ref _localScale, value);
    }

    public Vector3 LocalEulerAngles
    {
        get => LocalRotation.EulerAngles;
        set => LocalRotation = Quaternion.Euler(value);
    }

    /// <summary>
    /// With an unturned parent at (10, 0, 0) of scale 2, setting (14, 0, 0) stores (14 - 10) / 2, a
    /// local position of (2, 0, 0).
    /// </summary>
    public Vector3 Position
    {
        get => LocalToWorld.Translation;
        set => LocalPosition = _parent?.InverseTransformPoint(value) ?? value;
    }

    public Quaternion Rotation
    {
        get => Current()._rotation;
        // World rotation is parent times local, so the parent's conjugate, the inverse of a unit
        // quaternion, cancels it. Normalizing keeps rounding errors from building up.
        set =>
            LocalRotation = Quaternion.Normalize(
                _parent is null ? value : Quaternion.Conjugate(_parent.Rotation) * value
            );
    }

    public Vector3 EulerAngles
    {
        get => Rotation.EulerAngles;
        set => Rotation = Quaternion.Euler(value);
    }

    /// <summary>
    /// The product of the scales up to the root; exact unless a stretched ancestor has turned children.
    /// </summary>
    public Vector3 WorldScale => _parent is null ? _localScale : _parent.WorldScale * _localScale;

    public Vector3 Forward
    {
        get => Rotation * Vector3.UnitZ;
        set => Rotation = Quaternion.LookRotation(value);
    }

    public Vector3 Right => Rotation * Vector3.UnitX;

    public Vector3 Up => Rotation * Vector3.UnitY;

    /// <summary>For row vectors, as <see cref="Vector3.Transform(Vector3, Matrix4x4)"/> takes it.</summary>
    public Matrix4x4 LocalToWorld => Current()._localToWorld;

    /// <summary>
    /// All zeros when a scale of 0 leaves the matrix without an inverse; InverseTransformVector
    /// then returns zero.
    /// </summary>
    public Matrix4x4 WorldToLocal => Matrix4x4.Invert(LocalToWorld, out var inverse) ? inverse : default;

    /// <summary>Changes whenever the world pose may have, for those who cache something made from it.</summary>
    public int Version => Current()._version;

    /// <summary>
    /// The order of the two does not matter, as each setter depends on the parent's pose alone.
    /// </summary>
    public void SetPose(Vector3 position, Quaternion rotation) => (Position, Rotation) = (position, rotation);

    public void ResetLocalPose() =>
        (LocalPosition, LocalRotation, LocalScale) = (Vector3.Zero, Quaternion.Identity, Vector3.One);

    public Vector3 TransformPoint(Vector3 point) => Vector3.Transform(point, LocalToWorld);

    /// <summary>
    /// Applies scale and rotation but not position. For an unturned object at (10, 0, 0) of scale
    /// 2, (1, 0, 0) becomes (2, 0, 0) here, (12, 0, 0) as a point and (1, 0, 0) as a direction.
    /// </summary>
    public Vector3 TransformVector(Vector3 vector) => Vector3.TransformNormal(vector, LocalToWorld);

    public Vector3 TransformDirection(Vector3 direction) => Rotation * direction;

    /// <summary>
    /// Works down from the root, undoing position, rotation and scale at each level, so it needs no
    /// matrix inverse and copes with a scale of 0.
    /// </summary>
    public Vector3 InverseTransformPoint(Vector3 point)
    {
        var inParent = _parent?.InverseTransformPoint(point) ?? point;
        return Divide(Quaternion.Conjugate(_localRotation) * (inParent - _localPosition), _localScale);
    }

    public Vector3 InverseTransformVector(Vector3 vector) => Vector3.TransformNormal(vector, WorldToLocal);

    public Vector3 InverseTransformDirection(Vector3 direction) => Quaternion.Conjugate(Rotation) * direction;

    /// <summary>Moves along the object's own axes.</summary>
    public void Translate(Vector3 offset) => Position += Rotation * offset;

    /// <summary>Turns about the object's own axes.</summary>
    public void Rotate(Vector3 eulerAngles) =>
        LocalRotation = Quaternion.Normalize(LocalRotation * Quaternion.Euler(eulerAngles));

    public void LookAt(Vector3 point, Vector3? up = null)
    {
        // A point at the object's own position gives no direction to face, so the rotation stays.
        if ((point - Position).Normalized != Vector3.Zero)
            Rotation = Quaternion.LookRotation(point - Position, up);
    }

    /// <summary>
    /// An axis divided by 0 gives 0, which keeps infinities and NaN out of local positions and
    /// scales.
    /// </summary>
    private static Vector3 Divide(Vector3 a, Vector3 b) =>
        new(b.X == 0 ? 0 : a.X / b.X, b.Y == 0 ? 0 : a.Y / b.Y, b.Z == 0 ? 0 : a.Z / b.Z);

    /// <summary>
    /// Writing an equal value leaves the cache valid and raises no event.
    /// </summary>
    private void Change<T>(ref T part, T value)
        where T : IEquatable<T>
    {
        if (part.Equals(value))
            return;

        part = value;
        Invalidate();
    }

    private void Invalidate()
    {
        // Whatever lies below a stale transform is stale already, so the walk can stop here.
        if (_stale)
            return;

        _stale = true;
        // The children are not marked yet, so a handler that read a child's pose now could get the
        // old one.
        Moved?.Invoke();
        foreach (var child in _children)
            child.Invalidate();
    }

    private Transform Current()
    {
        if (!_stale)
            return this;

        var local = Matrix4x4.Compose(_localPosition, _localRotation, _localScale);
        _localToWorld = _parent is null ? local : local * _parent.LocalToWorld;
        // Quaternions compose parent first, the reverse of the row-vector matrices above.
        // Multiplying rotations instead of extracting one from the matrix keeps scale out of it.
        _rotation = _parent is null ? _localRotation : _parent.Rotation * _localRotation;
        _stale = false;
        _version++;
        return this;
    }
}
