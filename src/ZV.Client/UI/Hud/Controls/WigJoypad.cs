/*
 * Turns a finger or the movement keys into a direction on the ground and passes it to the hero's
 * controller. Each update offers the touches to Follow, which claims one finger and keeps to it
 * until it lifts; keys get their turn only while no finger is claimed. Both ways end in Steer,
 * which places the knob and moves the hero. LetGo ends the steering and stops the hero, while Rest
 * just resets the pad.
 */
namespace ZV.UI;

/// <summary>The movement pad, steered by a finger or by keys.</summary>
public sealed class WigJoypad() : Widget(UpdateType.Update | UpdateType.WithAlwaysUpdate)
{
    private const int NoFinger = -1;
    private const float IdleAlpha = 0.5f;

    private SceneObject center = null!;
    private SceneObject pad = null!;
    private SceneObject joypad = null!;
    private TouchBox touchCollider = null!;
    private Element widget = null!;
    private int _moving_finger = NoFinger;
    /// <summary>
    /// Tells FollowKeys that the keys set the hero moving, so that it lets go once when they are
    /// released and does not stop him on every idle frame.
    /// </summary>
    private bool _isSteeredByKeys;
    private Vector3 _direction;
    private bool _disabled;
    private bool _IsFreeJoypad;

    public bool IsEnable() => !_disabled;

    /// <summary>Where in the world the pad points, or zero.</summary>
    public Vector3 getMoveDirection() => _direction;

    public void SetFreeJoypad(bool free) => _IsFreeJoypad = free;

    public void enable() => _disabled = false;

    /// <summary>Does not stop the hero.</summary>
    public void disable()
    {
        _disabled = true;
        Rest();
    }

    public void _show() => widget.Alpha = 1;

    /// <summary>
    /// The pad stays visible but dimmed, and returns to its place after a free pad has followed a
    /// finger.
    /// </summary>
    public void _hide()
    {
        widget.Alpha = IdleAlpha;
        joypad.Transform.LocalPosition = Vector3.Zero;
    }

    public override void update(float elapsed_time)
    {
        if (_disabled || Hud.WorldCamera is not { } camera)
            return;

        for (var i = 0; i < Input.Touches.Count; i++)
            Follow(Input.Touches[i], camera);
        if (_moving_finger == NoFinger)
            FollowKeys(camera);
    }

    protected override void OnStart()
    {
        base.OnStart();
        _IsFreeJoypad = Options.IsOn(GameOptionType.Option_Game_Free_Joypad);
        _hide();
    }

    private static Vector3 WorldPointOf(Vector2 screenPoint) => Canvas.ScreenToWorld(screenPoint) with { Z = 0 };

    private void Follow(Touch touch, Camera camera)
    {
        if (touch.FingerId == _moving_finger)
        {
            if (touch.IsOver)
                LetGo();
            else
                _moveTo(touch.Position, camera);
        }
        else if (
            _moving_finger == NoFinger
            && touch.Phase is TouchPhase.Began or TouchPhase.Moved
            && _isValidTouch(touch.Position)
        )
        {
            (_moving_finger, _isSteeredByKeys) = (touch.FingerId, false);
            _show();
            // A free pad first jumps to the finger, and steering starts with the next update; a
            // fixed pad steers at once from the point touched.
            if (_IsFreeJoypad)
                joypad.Transform.Position = WorldPointOf(touch.Position);
            else
                _moveTo(touch.Position, camera);
        }
    }

    private void FollowKeys(Camera camera)
    {
        var tilt = KeyControls.Tilt();
        if (tilt != Vector2.Zero && KeyControls.CanReach(touchCollider.SceneObject, center.Transform.Position))
        {
            _isSteeredByKeys = true;
            _show();
            // Normalizing gives diagonals the same reach as straight lines: a tilt of (1, 1)
            // becomes about (0.71, 0.71) before it is scaled.
            Steer(tilt.Normalized * Config.JoypadMaxDist, camera);
        }
        else if (_isSteeredByKeys)
        {
            LetGo();
        }
    }

    /// <summary>
    /// Both tests are needed: the flag tells that the press landed on the pad's collider and not on
    /// something above it, and the area tells that this touch lies within the pad.
    /// </summary>
    private bool _isValidTouch(Vector2 screenPoint) =>
        JoypadCollide.FLAG
        && touchCollider.Area.Contains(touchCollider.Transform.InverseTransformPoint(WorldPointOf(screenPoint)).XY);

    private void _moveTo(Vector2 screenPoint, Camera camera) =>
        Steer(center.Transform.InverseTransformPoint(WorldPointOf(screenPoint)).XY, camera);

    /// <param name="offset">From the pad's middle, in canvas units.</param>
    private void Steer(Vector2 offset, Camera camera)
    {
        // The knob stops at the rim while the finger may go further: with a limit of 25, an offset
        // of (30, 40), 50 long, puts it at (15, 20).
        var knob = offset.Normalized * Math.Min(offset.Length(), Config.JoypadMaxDist);
        pad.Transform.LocalPosition = center.Transform.LocalPosition + new Vector3(knob, 0);

        // The camera's forward without its height, so that up on the pad means away from the
        // viewer however steeply the camera looks down.
        var ahead = (camera.Transform.Rotation * Constants.MODEL_FORWARD).Flat.Normalized;
        // X comes first in Atan2, so the angle counts from straight up: (0, 1) gives 0 degrees and
        // (1, 0) gives 90, a turn to the right.
        _direction = (Quaternion.Euler(0, float.RadiansToDegrees(MathF.Atan2(offset.X, offset.Y)), 0) * ahead)
            .Flat
            .Normalized;
        Control?.move(_direction);
    }

    private void LetGo()
    {
        Rest();
        // Automatic travel goes on when the pad is released, as it is not the pad that moves the
        // hero then.
        if (Control is { } controller && controller.GetMoveController() != HeroController.Controller.Auto)
            controller.stop();
    }

    private void Rest()
    {
        (_moving_finger, _isSteeredByKeys, _direction) = (NoFinger, false, Vector3.Zero);
        pad.Transform.LocalPosition = center.Transform.LocalPosition;
        _hide();
    }
}
