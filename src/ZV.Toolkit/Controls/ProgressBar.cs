namespace ZV.Toolkit;

/// <summary>Shows a value from 0 to 1 by filling its foreground sprite, in that sprite's own direction.</summary>
public class ProgressBar : Behaviour
{
    [Authored]
    private float _amount;

    [Authored]
    public Sprite? Foreground { get; set; }

    /// <summary>Rides on the end of the filled part.</summary>
    [Authored]
    public Transform? Thumb { get; set; }

    /// <summary>How many values there are, both ends included; below two, any.</summary>
    [Authored]
    public int Steps { get; set; }

    public Action<float>? Changed { get; set; }

    /// <summary>The element of the bar's own object.</summary>
    public Element? Background => GetComponent<Element>();

    public float Alpha
    {
        get => Background?.Alpha ?? 1;
        set => Background?.Alpha = value;
    }

    public float Value
    {
        get => _amount;
        set => Set(value, notify: true);
    }

    public void Set(float value, bool notify)
    {
        var before = _amount;
        _amount = float.IsNaN(value) ? 0 : Maths.Clamp01(value);
        if (Steps > 1)
            _amount = MathF.Round(_amount * (Steps - 1)) / (Steps - 1);
        Show();
        if (notify && _amount != before)
            Changed?.Invoke(_amount);
    }

    protected override void OnEnable() => Show();

    /// <summary>The line that the value runs along, in the space of the bar's own object.</summary>
    private protected virtual (Vector2 Start, Vector2 End) Track()
    {
        var rect = Foreground?.LocalRect.Transformed(Foreground.Transform.MatrixTo(Transform)) ?? default;
        var (x, y) = (rect.Center.X, rect.Center.Y);
        return Foreground?.Fill switch
        {
            Fill.RightToLeft => (new(rect.XMax, y), new(rect.X, y)),
            Fill.BottomToTop => (new(x, rect.Y), new(x, rect.YMax)),
            Fill.TopToBottom => (new(x, rect.YMax), new(x, rect.Y)),
            _ => (new(rect.X, y), new(rect.XMax, y)),
        };
    }

    private protected virtual void Show()
    {
        Foreground?.FillAmount = _amount;
        if (Thumb?.Parent is not { } space)
            return;

        var (start, end) = Track();
        var place = Vector2.Transform(Vector2.Lerp(start, end, _amount), Transform.MatrixTo(space));
        Thumb.LocalPosition = new(place, Thumb.LocalPosition.Z);
    }
}
