/*
 * Animates a cell between its smallest and largest size. Select and DeSelect choose a direction,
 * and update moves the timer, turns it into _growth through that direction's curve and resizes the
 * element until the timer reaches 1.
 */
namespace ZV.UI;

/// <summary>A cell of a carousel, which grows while it is the selected one.</summary>
public class FlexibleCell() : ManagedBehaviour(UpdateType.Update)
{
    public Curve ScaleUpCurve = Curve.Linear(0, 0, 1, 1);
    public Curve ScaleDownCurve = Curve.Linear(0, 0, 1, 1);
    public float MinWidth;
    public float MaxWidth;
    public float MinHeight;
    public float MaxHeight;

    private float _scaleChangeTime = 0;
    private State _state;
    private float _scaleTimer;

    // From 0 at the smallest size to 1 at the largest.
    private float _growth;

    public enum State
    {
        None,
        ScaleUp,
        ScaleDown,
    }

    public int Handle { get; set; }

    public Vector2 Size => Vector2.Lerp(new(MinWidth, MinHeight), new(MaxWidth, MaxHeight), _growth);

    public void SetHandle(int handle) => Handle = handle;

    /// <summary>
    /// Starting from the present growth lets a half-finished change turn round: at 0.3, Select
    /// starts at 0.3 and DeSelect at 0.7, which linear curves map back to 0.3.
    /// </summary>
    public virtual void Select() => (_state, _scaleTimer) = (State.ScaleUp, _growth);

    public virtual void DeSelect() => (_state, _scaleTimer) = (State.ScaleDown, 1 - _growth);

    public void EnableDrag() => this.GetOrAddComponent<ScrollDrag>().Enabled = true;

    public void DisableDrag() => this.GetOrAddComponent<ScrollDrag>().Enabled = false;

    public override void update(float elapsed_time)
    {
        if (_state == State.None)
            return;

        // A change time of 0.5 makes a step of 0.1 add 0.2; zero or less finishes in one update.
        _scaleTimer = _scaleChangeTime > 0 ? Math.Min(_scaleTimer + elapsed_time / _scaleChangeTime, 1) : 1;
        _growth =
            _state == State.ScaleUp ? ScaleUpCurve.Evaluate(_scaleTimer) : 1 - ScaleDownCurve.Evaluate(_scaleTimer);
        GetComponent<Element>()?.SetSize((int)Size.X, (int)Size.Y);
        if (_scaleTimer == 1)
            _state = State.None;
    }
}
