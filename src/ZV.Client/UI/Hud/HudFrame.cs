namespace ZV.UI;

/// <summary>Marks a box of the display to which whatever hangs over the units gives way.</summary>
public sealed class HudFrame : Component
{
    private static readonly List<HudFrame> _shown = [];

    private Rect Place => GetComponent<Element>()!.WorldRect;

    /// <summary>The shown boxes, in the world.</summary>
    public static void Collect(List<Rect> places)
    {
        foreach (var frame in _shown)
            places.Add(frame.Place);
    }

    public static bool Covers(Rect place) => Over(place) is not null;

    /// <summary>A shown box that lies over that place.</summary>
    public static Rect? Over(Rect place)
    {
        foreach (var frame in _shown)
        {
            if (frame.Place is var box && box.Overlaps(place))
                return box;
        }
        return null;
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        _shown.Add(this);
    }

    protected override void OnDisable()
    {
        _shown.Remove(this);
        base.OnDisable();
    }
}
