namespace ZV.UI;

/// <summary>Moves and scales its object for a screen that is not 16:9, and keeps it clear of a notch.</summary>
public sealed partial class UIResolutionSupport : Behaviour, ITimeIntervalCallee
{
    public const int BASIC_SCREEN_WIDTH = Canvas.DesignWidth;
    public const int BASIC_SCREEN_HEIGHT = Canvas.Height;
    public const float BASIC_SCREEN_RATIO = 16f / 9;

    private const float WidestNotch = 50;

    // A little extra, so that rounding leaves no gap at the edges.
    private const float FullImageOverscan = 1.01f;

    // The first of these that is set is the rule; without any, the object moves in proportion.
    public bool _is_full_image;
    public bool _is_end_left;
    public bool _is_end_left_wide_only;
    public bool _is_end_right;
    public bool _is_end_right_wide_only;

    public bool _is_force_notch;
    public bool _is_notch_left;
    public bool _is_notch_right;

    private ResolutionInfo _cur_resolution_info = new();
    private Vector3 _init_local_pos;
    private Vector3 _init_local_scale = Vector3.One;
    private bool _is_initialized;
    private bool _is_notch_left_applied = true;

    private static float ScreenAspect => (float)Screen.Width / Screen.Height;

    private bool AvoidsNotch => _is_notch_left || _is_notch_right;

    public static bool IsNarrowScreen() => NarrowOffset.IsNarrow;

    /// <summary>Takes the object's present place as its base, and adapts it.</summary>
    public static void SetResolutionModify(SceneObject go) => go.GetComponent<UIResolutionSupport>()?.Rebase();

    public static void SetResolutionModify(SceneObject go, float force_local_scale) =>
        SetResolutionModify(go, new Vector3(force_local_scale));

    public static void SetResolutionModify(SceneObject go, Vector3 force_local_scale) =>
        go.GetComponent<UIResolutionSupport>()?.Rebase(force_local_scale);

    public static void SetResolutionOffset(SceneObject go) => go.GetComponent<UIResolutionSupport>()?.ModifyTranform();

    public static void SetAllResolutionModify(SceneObject go) =>
        Array.ForEach(go.GetComponentsInChildren<UIResolutionSupport>(), each => each.Rebase());

    public static void SetAllResolutionOffset(SceneObject go) =>
        Array.ForEach(go.GetComponentsInChildren<UIResolutionSupport>(), each => each.ModifyTranform());

    public static void ForceLocalPosition(SceneObject go, Vector3 local_pos) =>
        go.GetComponent<UIResolutionSupport>()?.ForceLocalPosition(local_pos);

    public void ForceLocalPosition(Vector3 local_pos) => Transform.LocalPosition = local_pos;

    public bool _IsNotchStyle() => _is_force_notch;

    /// <summary>Half of what the canvas is wider than designed.</summary>
    public float _GetXOffset() => (Canvas.Width - BASIC_SCREEN_WIDTH) / 2;

    public int GetID() => SceneObject.InstanceId;

    public void Init()
    {
        (_init_local_pos, _init_local_scale) = (Transform.LocalPosition, Transform.LocalScale);
        _cur_resolution_info = _resolution_infos.MinBy(row => Math.Abs(ScreenAspect - row.GetAspect())) ?? new();
        if (GetComponent<PositionTween>() is { } tween)
        {
            tween.From += Vector3.UnitX * _cur_resolution_info._tween_offset_x;
            tween.To += Vector3.UnitX * _cur_resolution_info._tween_offset_x;
        }

        if (IsNarrowScreen())
            _is_end_left_wide_only = _is_end_right_wide_only = false;
    }

    public void ModifyTranform() => ModifyTranform(_init_local_scale * _cur_resolution_info._local_scale_mul);

    public void ModifyTranform(Vector3 local_scale)
    {
        var x = _init_local_pos.X + NotchShift();
        var widening = ScreenAspect / BASIC_SCREEN_RATIO;
        if (_is_full_image)
        {
            if (widening > 1)
                Transform.LocalScale = _init_local_scale * widening * FullImageOverscan;
        }
        else if (_is_end_left || _is_end_left_wide_only)
        {
            Transform.SetLocalPositionX(x - _GetXOffset());
        }
        else if (_is_end_right || _is_end_right_wide_only)
        {
            Transform.SetLocalPositionX(x + _GetXOffset());
        }
        else
        {
            var row = _cur_resolution_info;
            Transform.SetLocalPositionXY(x * widening + row._local_offset_x, _init_local_pos.Y + row._local_offset_y);
            Transform.LocalScale = local_scale;
        }
    }

    public void OnTimeIntervalChanged()
    {
        if (AvoidsNotch)
            FollowNotch(Device.Orientation);
    }

    protected override void OnEnable()
    {
        if (_is_initialized)
            return;

        _is_initialized = true;
        Rebase();
    }

    protected override void OnStart()
    {
        if (!_is_force_notch || !AvoidsNotch)
            return;

        TimeIntervalEventCheck.Instance?.Add(TimeIntervalType.Orientation, this);
        OnTimeIntervalChanged();
    }

    protected override void OnDestroy() => TimeIntervalEventCheck.Instance?.Remove(this);

    private void Rebase(Vector3? scale = null)
    {
        Init();
        ModifyTranform(scale ?? _init_local_scale * _cur_resolution_info._local_scale_mul);
    }

    private float NotchShift()
    {
        var notch = _is_force_notch ? Math.Min(Config.IPhoneX_Notch_Height, WidestNotch) : 0;
        return _is_notch_left_applied ? (_is_notch_left ? notch : 0) : (_is_notch_right ? -notch : 0);
    }

    private void FollowNotch(DeviceOrientation orientation)
    {
        var isLeft = orientation == DeviceOrientation.LandscapeLeft;
        if (!isLeft && orientation != DeviceOrientation.LandscapeRight || isLeft == _is_notch_left_applied)
            return;

        _is_notch_left_applied = isLeft;
        ModifyTranform();
    }
}
