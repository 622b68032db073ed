namespace ZV.Toolkit;

/// <summary>Shifts its object while it is pressed. It adds to the position, so code may move the object meanwhile.</summary>
public sealed class PressOffset : Behaviour
{
    private Vector3 applied;
    private Vector3 leftAt;
    private bool pressed;

    [Authored]
    public Vector3 Offset { get; set; } = new(0, -3, 0);

    [Authored]
    public float Duration { get; set; } = 0.05f;

    public void OnPress(bool isPressed) => pressed = isPressed;

    protected override void OnUpdate()
    {
        var target = pressed ? Offset : Vector3.Zero;
        if (applied != target)
            Shift(Vector3.MoveTowards(applied, target, Offset.Length() * Time.UnscaledDelta / Math.Max(Duration, 0.001f)));
    }

    protected override void OnDisable()
    {
        pressed = false;
        Shift(Vector3.Zero);
    }

    private void OnDragOut() => pressed = false;

    private void Shift(Vector3 to)
    {
        // Whoever put the object somewhere else meanwhile meant its place of rest.
        var rest = Transform.LocalPosition == leftAt ? leftAt - applied : Transform.LocalPosition;
        Transform.LocalPosition = leftAt = rest + to;
        applied = to;
    }
}
