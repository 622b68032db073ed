/*
 * Poses the object at a chosen second of a clip and shifts it along one axis by a curve's value at
 * that second. OnEnable must come first, as it records the clip's length and the rest position
 * that Preview works from.
 */
namespace ZV;

/// <summary>An authoring aid that holds one moment of a clip, shifted along a curve. It never acts by itself.</summary>
public sealed class CheckAnimationWithCurve : Component
{
    public ClipPlayer? _animation;
    public AnimationClip? _ani_clip;
    public Curve _ani_curve = Curve.Linear(0, 0, 0, 0);
    public DIRECTION _dir = DIRECTION.DIR_Y;
    public float _ani_sampling;
    public float _proportion = 1;

    private float _ani_length;
    private Vector3 _init_pos;

    public enum DIRECTION
    {
        DIR_X,
        DIR_Y,
    }

    public void Preview()
    {
        _proportion = Math.Max(_proportion, 1);
        _ani_sampling = Math.Min(_ani_sampling, _ani_length);
        _ani_clip?.Sample(SceneObject, _ani_sampling);
        var axis = _dir == DIRECTION.DIR_X ? Vector3.Right : Vector3.Up;
        // Set after sampling, so that the clip cannot overwrite it, and counted from the rest
        // position, so that repeated previews do not add up.
        Transform.Position = _init_pos + axis * (_ani_curve.Evaluate(_ani_sampling) * _proportion);
    }

    protected override void OnEnable()
    {
        _animation ??= SceneObject.GetComponent<ClipPlayer>();
        _ani_clip ??= _animation?.DefaultClip;
        _ani_length = _ani_clip?.Length ?? 0;
        _init_pos = Transform.Position;
    }
}
