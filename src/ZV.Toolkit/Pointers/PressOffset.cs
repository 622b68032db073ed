namespace ZV.Toolkit;

/// <summary>
/// Shifts its object while it is pressed. It adds to the position, so code may move the object meanwhile.
/// </summary>
public sealed class PressOffset : Behaviour
{
    private Vector3 _applied;
    private Vector3 _leftAt;
    private bool _pressed;

    [Authored]
    public Vector3 Offset { get; set; } = new(0, -3, 0);

    [Authored]
    public float Duration { get; set; } = 0.05f;

    public void OnPress(bool isPressed) => _pressed = isPressed;

    protected override void OnUpdate()
    {
        var target = _pressed ? Offset : Vector3.Zero;
        if (_applied != target)
            Shift(
                Vector3.MoveTowards(_applied, target, Offset.Length() * Time.UnscaledDelta / Math.Max(Duration, 0.001f))
            );
    }

    protected override void OnDisable()
    {
        _pressed = false;
        Shift(Vector3.Zero);
    }

    private void OnDragOut() => _pressed = false;

    private void Shift(Vector3 to)
    {
        // If something else has moved the object since, it now rests where it is.
        var rest = Transform.LocalPosition == _leftAt ? _leftAt - _applied : Transform.LocalPosition;
        Transform.LocalPosition = _leftAt = rest + to;
        _applied = to;
    }
}
