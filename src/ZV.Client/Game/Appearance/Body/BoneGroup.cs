namespace ZV;

/// <summary>A part of the body: a bone that is scaled, and children that undo that scale across the limb.</summary>
public sealed class BoneGroup(
    string? _target_bone_name,
    SCALE_XYZ _scale_bone_thick_xyz = SCALE_XYZ.XYZ,
    SCALE_XYZ _child_scale_bone_thick_xyz = SCALE_XYZ.YZ,
    params string[] _list_child_scale_bone_name
)
{
    private Transform? _target_bone_tm;
    private Transform[] _list_child_scale_bone = [];
    private float _length = 1;
    private float _thick = 1;

    /// <summary>A length that cannot be divided by counts as the normal one.</summary>
    public void SetLength(float length) => _length = length > 0 ? length : 1;

    public float GetLength() => _length;

    public void SetTick(float thick) => _thick = thick;

    public void Start(SceneObject _parent)
    {
        if (string.IsNullOrEmpty(_target_bone_name))
            return;

        _target_bone_tm = _parent.Transform.FindInTree(_target_bone_name);
        _list_child_scale_bone =
        [
            .. _list_child_scale_bone_name.Select(name => _parent.Transform.FindInTree(name)).OfType<Transform>(),
        ];
    }

    public void Apply()
    {
        if (_target_bone_tm == null)
            return;

        _target_bone_tm.LocalScale = Masked(_length, _scale_bone_thick_xyz);
        foreach (var child in _list_child_scale_bone)
            child.LocalScale = Masked(_thick / _length, _child_scale_bone_thick_xyz);
    }

    private static Vector3 Masked(float scale, SCALE_XYZ axes) =>
        new(axes == SCALE_XYZ.YZ ? 1 : scale, axes == SCALE_XYZ.XZ ? 1 : scale, axes == SCALE_XYZ.XY ? 1 : scale);
}
