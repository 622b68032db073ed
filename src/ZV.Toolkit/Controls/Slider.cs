namespace ZV.Toolkit;

/// <summary>A bar whose value the player sets, by dragging the thumb or pressing beside it.</summary>
public class Slider : ProgressBar
{
    private const float ThumbReach = 6;

    private float? _grip;

    /// <summary>Leaves touches beside the thumb to whoever listens for clicks on the background.</summary>
    [Authored]
    public bool IgnoresBackground { get; set; }

    private void OnPress(bool pressed)
    {
        _grip = null;
        if (!pressed)
            return;
        if (IsThumbUnderPointer())
        {
            _grip = ValueUnderPointer() - Value;
            Pointer.Current.ClickMode = ClickMode.Never;
        }
        else if (!IgnoresBackground)
        {
            _grip = 0;
            Value = ValueUnderPointer();
        }
    }

    private void OnDrag()
    {
        if (_grip is { } offset)
            Value = ValueUnderPointer() - offset;
    }

    private bool IsThumbUnderPointer() =>
        Thumb?.GetComponent<Element>() is { } thumb
        && thumb
            .LocalRect.Inset(new(-ThumbReach, -ThumbReach, -ThumbReach, -ThumbReach))
            .Contains(Thumb.InverseTransformPoint(Pointer.HitPoint).XY);

    private float ValueUnderPointer()
    {
        var (start, end) = Track();
        var point = Transform.InverseTransformPoint(Pointer.HitPoint).XY;
        return start == end ? Value : Vector2.Dot(point - start, end - start) / Vector2.DistanceSquared(start, end);
    }
}
