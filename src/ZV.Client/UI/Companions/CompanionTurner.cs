using static ZV.UI.TurnByDrag;

namespace ZV.UI;

/// <summary>The touch area of a preview: dragging across it turns the model.</summary>
public abstract class CompanionTurner() : ManagedBehaviour(UpdateType.Update)
{
    private bool _ridePressed;
    private Vector2 _lastTouchPos;

    private CompanionViewer? Viewer => field ??= GetComponentInParent<CompanionViewer>();

    public void OnPress(bool pressed) => (_ridePressed, _lastTouchPos) = (pressed, Finger);

    public override void update(float elapsed_time)
    {
        if (!_ridePressed)
            return;

        Viewer?.RideRotate(Degrees(Finger.X - _lastTouchPos.X));
        _lastTouchPos = Finger;
    }
}
