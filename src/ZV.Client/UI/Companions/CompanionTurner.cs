namespace ZV.UI;

/// <summary>The touch area of a preview: dragging across it turns the model.</summary>
public abstract class CompanionTurner() : ManagedBehaviour(UpdateType.Update)
{
    private const float DegreesPerPixel = 0.5f;

    private bool _ridePressed;
    private Vector2 _lastTouchPos;

    private static Vector2 Finger => Input.Touches.Count > 0 ? Input.Touches[0].Position : Input.MousePosition;

    private CompanionViewer? Viewer => field ??= GetComponentInParent<CompanionViewer>();

    public void OnPress(bool pressed) => (_ridePressed, _lastTouchPos) = (pressed, Finger);

    public override void update(float elapsed_time)
    {
        if (!_ridePressed)
            return;

        Viewer?.RideRotate((Finger.X - _lastTouchPos.X) * DegreesPerPixel * Config.BaseScreenWidth / Screen.Width);
        _lastTouchPos = Finger;
    }
}
