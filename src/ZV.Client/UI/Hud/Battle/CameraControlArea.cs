namespace ZV.UI;

/// <summary>
/// The touch layer behind the display: a drag turns the camera, a pinch or the wheel zooms, a tap targets.
/// </summary>
public sealed class CameraControlArea() : ManagedBehaviour(UpdateType.Update)
{
    public const string PrefabName = "UIPrefab_CameraControlArea";

    private const int TOUCH_MAX = 10;
    private const int MaxFingers = 2;
    private const string LobbyScene = "DM_Character";
    private const float ZoomPerNotch = 0.1f;

    private static readonly Dictionary<int, Action> Dic_TouchFun = [];

    private readonly List<int> _finger_id_list = [];
    private readonly Vector2[] _finger_position = new Vector2[TOUCH_MAX];
    private float _pinch_length;
    private Vector2 _last_mouse_pos;
    private Vector2 _beganTouchPos;
    private float _dragTime;
    private float _speed;
    private bool _isRight;
    private bool _rotate;
    private bool _isCameraMove;
    private bool _isCharacterScene;

    public enum Mode
    {
        None,
        Rotate,
        Zoom,
    }

    public static Mode CurrentMode { get; set; }

    /// <summary>Takes the drag in canvas units, so that the window's size does not matter.</summary>
    public static Action<float, float>? RotateFunc { get; set; }

    /// <summary>A negative step brings the camera closer.</summary>
    public static Action<float>? ZoomInOutFunc { get; set; }

    public static int Priority { get; private set; }

    private float FingerDistance =>
        Vector2.Distance(_finger_position[_finger_id_list[0]], _finger_position[_finger_id_list[1]]);

    /// <summary>Has a tap run the callback, in place of those that were added before.</summary>
    /// <returns>The key for <see cref="RemoveClick"/>.</returns>
    public static int AddClick(Action callback)
    {
        Dic_TouchFun[++Priority] = callback;
        return Priority;
    }

    public static void RemoveClick(int click_priority) => Dic_TouchFun.Remove(click_priority);

    public static void ClearClickAction() => Dic_TouchFun.Clear();

    public void OnPress(bool press)
    {
        if (press)
            TakeFingers();
        else
            ReleaseFingers();
        CurrentMode = (Mode)_finger_id_list.Count;
        if (CurrentMode == Mode.Zoom)
            _pinch_length = FingerDistance;
    }

    public void OnClick()
    {
        foreach (var touch in Input.Touches.Where(touch => touch.Phase == TouchPhase.Ended))
            Logic.Targeting.TouchUnit(new Vector3(touch.Position, 0));

        for (; Dic_TouchFun.Count > 0 && Priority > 0; Priority--)
        {
            if (!Dic_TouchFun.TryGetValue(Priority, out var action))
                continue;

            action();
            return;
        }
        _rotate = false;
    }

    public void OnScroll(float notches) => ZoomInOutFunc?.Invoke(-notches * ZoomPerNotch);

    public override void update(float elapsed_time)
    {
        var delta = Vector2.Zero;
        if (_finger_id_list is [var finger])
            delta = Drag(finger, elapsed_time);
        else if (_finger_id_list.Count == MaxFingers)
            Pinch();

        if (!_rotate)
            return;
        if (_isCharacterScene && _speed > 0)
            delta.X = Coast();
        RotateFunc?.Invoke(delta.X, delta.Y);
    }

    // A finger that lifted while the layer was put away was never heard of.
    protected override void OnEnable()
    {
        base.OnEnable();
        _finger_id_list.Clear();
        CurrentMode = Mode.None;
    }

    protected override void OnStart()
    {
        base.OnStart();
        _isCharacterScene = Scenes.Current.Name == LobbyScene;
    }

    private static Touch? TouchOf(int finger)
    {
        for (var i = 0; i < Input.Touches.Count; i++)
        {
            if (Input.Touches[i].FingerId == finger)
                return Input.Touches[i];
        }
        return null;
    }

    private void TakeFingers()
    {
        var finger = Pointer.Current.Id;
        if (finger is < 0 or >= TOUCH_MAX || _finger_id_list.Count == MaxFingers || _finger_id_list.Contains(finger))
            return;
        if (_finger_id_list.Count == 0)
            (_dragTime, _speed, _rotate) = (0, 0, true);
        _finger_id_list.Add(finger);
        Anchor(finger, Pointer.Current.Position);
    }

    private void ReleaseFingers()
    {
        if (_isCameraMove)
            Control?.SetAutoReturnCamera(Time.Now);
        _isCameraMove = false;

        for (var i = _finger_id_list.Count - 1; i >= 0; i--)
        {
            if (TouchOf(_finger_id_list[i]) is { IsOver: false } touch)
                Anchor(touch.FingerId, touch.Position);
            else
                _finger_id_list.RemoveAt(i);
        }
        if (_finger_id_list.Count > 0)
            return;
        if (_dragTime != 0)
            _speed =
                Math.Abs(_beganTouchPos.X - _last_mouse_pos.X)
                / Canvas.PixelsPerUnit
                / _dragTime
                * Config.HeroSelectRotateSpeed;
        _speed = Math.Min(_speed, Config.HeroSelectRotateMAX);
    }

    private void Anchor(int finger, Vector2 position) =>
        _beganTouchPos = _last_mouse_pos = _finger_position[finger] = position;

    private Vector2 Drag(int finger, float elapsed)
    {
        if (TouchOf(finger) is not { Phase: TouchPhase.Moved, Position: var position })
            return Vector2.Zero;

        var delta = position - _last_mouse_pos;
        _last_mouse_pos = _finger_position[finger] = position;
        // Only the last stretch in one direction counts towards the spin after release.
        if (delta.X != 0 && delta.X > 0 != _isRight)
            (_isRight, _beganTouchPos, _dragTime) = (!_isRight, position, 0);
        _dragTime += elapsed;

        _isCameraMove = HeroController.Exists;
        Control?.SetAutoReturnCamera(0);
        return delta / Canvas.PixelsPerUnit;
    }

    private void Pinch()
    {
        foreach (var finger in _finger_id_list)
        {
            if (TouchOf(finger) is { Phase: TouchPhase.Moved } touch)
                _finger_position[finger] = touch.Position;
        }
        ZoomInOutFunc?.Invoke((_pinch_length - FingerDistance) / (Config.PinchToZoomFactor * Canvas.PixelsPerUnit));
        _pinch_length = FingerDistance;
    }

    private float Coast()
    {
        _speed = Math.Max(0, _speed - Config.HeroSelectRotateDamping * Time.UnscaledDelta);
        _rotate = _speed > 0;
        return (_isRight ? _speed : -_speed) * Time.UnscaledDelta;
    }
}
