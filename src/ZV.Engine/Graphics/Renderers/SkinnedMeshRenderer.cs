namespace ZV.Engine;

/// <summary>Draws a mesh that follows bones and blend shapes.</summary>
public sealed class SkinnedMeshRenderer : Renderer
{
    /// <summary>The weight at which a blend shape shows whole.</summary>
    public const float FullWeight = 100;

    public Mesh? Mesh;

    /// <summary>In the order of the mesh's bind poses.</summary>
    public Transform?[] Bones = [];
    public Transform? RootBone;

    // These three are only kept: meshes are light enough for every bone, and culling follows the bones themselves.
    public SkinQuality Quality;
    public bool UpdateWhenOffscreen;
    public Bounds LocalBounds;

    [Authored]
    private float[] _shapeWeights = [];

    // Used in turn, so that the pose of the frame before is still there.
    private readonly Vector4[][] _poses =
    [
        [],
        [],
    ];
    private Trace<Vector4[]> _poseTrace;
    private Bounds[] _boneBounds = [];
    private (Mesh? Mesh, int Version) _measured;
    private Mesh? _shaped;
    private bool _shapesChanged = true;

    public override Bounds Bounds
    {
        get
        {
            if (Mesh is not { Influences: > 0 } mesh)
                return (Mesh?.Bounds ?? default).Transformed(Transform.LocalToWorld);

            Measure(mesh);
            Bounds? all = null;
            for (var bone = 0; bone < _boneBounds.Length; bone++)
            {
                if (_boneBounds[bone] == default)
                    continue;

                var box = BoneAt(bone) is { } transform
                    ? _boneBounds[bone].Transformed(transform.LocalToWorld)
                    : mesh.Bounds.Transformed(Transform.LocalToWorld);
                all = all?.Including(box) ?? box;
            }
            return all ?? new Bounds(Transform.Position, Vector3.Zero);
        }
    }

    /// <summary>From 0 to <see cref="FullWeight"/>.</summary>
    public float GetBlendShapeWeight(int index) => (uint)index < _shapeWeights.Length ? _shapeWeights[index] : 0;

    public void SetBlendShapeWeight(int index, float weight)
    {
        if (index < 0 || GetBlendShapeWeight(index) == weight)
            return;
        if (index >= _shapeWeights.Length)
            Array.Resize(ref _shapeWeights, index + 1);
        _shapeWeights[index] = weight;
        _shapesChanged = true;
    }

    internal override void Submit(CameraView view)
    {
        if (Mesh is not { } mesh)
            return;

        Measure(mesh);
        var pose = _poses[Time.FrameCount % 2];
        for (var bone = 0; bone < _boneBounds.Length; bone++)
        {
            // A vertex whose bone is missing stays where the mesh has it.
            var m = BoneAt(bone) is { } transform
                ? mesh.BindPoses[bone] * transform.LocalToWorld
                : Transform.LocalToWorld;
            var columns = Matrix4x4.Transpose(m);
            (pose[bone * 3], pose[bone * 3 + 1], pose[bone * 3 + 2]) = (columns.X, columns.Y, columns.Z);
        }
        view.AddMesh(this, Shaped(mesh), Transform.LocalToWorld, Vector4.One, pose, _poseTrace.Follow(pose));
    }

    protected override void OnDestroy() => _shaped.DestroyNow();

    private static void AddScaled(Vector3[] values, Vector3[] offsets, float share)
    {
        for (var i = 0; share != 0 && i < Math.Min(values.Length, offsets.Length); i++)
            values[i] += offsets[i] * share;
    }

    private Transform? BoneAt(int index) => index < Bones.Length ? Bones[index].OrNull() : null;

    /// <summary>Finds, for each bone, the box round the vertices that it moves.</summary>
    private void Measure(Mesh mesh)
    {
        if (_measured == (mesh, mesh.Version))
            return;

        _measured = (mesh, mesh.Version);
        _shaped.DestroyNow();
        (_shaped, _shapesChanged) = (null, true);

        var boxes = new Bounds?[Math.Min(mesh.BindPoses.Length, Mesh.MaxBones)];
        for (var i = 0; i < mesh.Weights.Length; i++)
        {
            int bone = mesh.Weights[i].Bone0;
            if (bone >= boxes.Length)
                continue;

            var point = Vector3.Transform(mesh.Positions[i], mesh.BindPoses[bone]);
            boxes[bone] = boxes[bone]?.Including(point) ?? new Bounds(point, Vector3.Zero);
        }
        _boneBounds = Array.ConvertAll(boxes, box => box ?? default);
        (_poses[0], _poses[1]) = (new Vector4[boxes.Length * 3], new Vector4[boxes.Length * 3]);
        _poseTrace = default;
    }

    // Weights change seldom, so the shapes are mixed once into a copy rather than in every frame.
    private Mesh Shaped(Mesh mesh)
    {
        if (_shapeWeights.Length == 0)
            return mesh;
        if (_shaped is null)
        {
            _shaped = mesh.ShallowCopy();
            (_shaped.Positions, _shaped.Normals) = ([.. mesh.Positions], [.. mesh.Normals]);
        }
        if (!_shapesChanged)
            return _shaped;

        _shapesChanged = false;
        var (positions, normals) = (_shaped.Positions, _shaped.Normals);
        mesh.Positions.CopyTo(positions, 0);
        mesh.Normals.CopyTo(normals, 0);
        for (var i = 0; i < mesh.BlendShapes.Length; i++)
        {
            AddScaled(positions, mesh.BlendShapes[i].Offsets, GetBlendShapeWeight(i) / FullWeight);
            AddScaled(normals, mesh.BlendShapes[i].NormalOffsets, GetBlendShapeWeight(i) / FullWeight);
        }
        _shaped.Positions = positions;
        return _shaped;
    }
}
