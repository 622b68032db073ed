namespace ZV.UI;

/// <summary>Finds room over an open window for a line that is to hide none of its words.</summary>
public static class WordlessRoom
{
    public const float Margin = 12;

    private const float MenuWidth = 184;
    private const float EdgeMargin = 20;
    private const float TitleBarHeight = 48;
    private const float Step = 6;

    /// <summary>An open window's, between the menu and the screen's edge.</summary>
    public static Rect TitleBar =>
        Rect.FromMinMax(
            new(MenuWidth - Canvas.Width / 2, Canvas.Height / 2 - TitleBarHeight),
            new(Canvas.Width / 2 - EdgeMargin, Canvas.Height / 2)
        );

    /// <summary>The highest strip below the title bar with room between the words, measured from the parent's origin.</summary>
    public static (float From, float To, float Top)? Find(
        Transform parent,
        float width,
        float height,
        params IEnumerable<Label> except
    )
    {
        List<Rect> words = [.. PlacesOf(Scenes.FindAll<Label>().Where(IsInWindow).Except(except), parent)];
        var bar = TitleBar;
        for (var top = bar.Y; top - height > -Canvas.Height / 2; top -= Step)
        {
            var (from, to) = FreeStretchOf(bar with { Y = top - height, Height = height }, words);
            if (width <= to - from)
                return (from, to, top);
        }
        return null;
    }

    public static IEnumerable<Rect> PlacesOf(IEnumerable<Element> elements, Transform parent)
    {
        var toParent = parent.WorldToLocal;
        return elements
            .Where(element => element.IsActiveAndEnabled)
            .Select(element => element.WorldRect.Transformed(toParent));
    }

    /// <summary>The widest room in a strip between what lies there.</summary>
    public static (float From, float To) FreeStretchOf(Rect strip, IEnumerable<Rect> taken)
    {
        var (free, widest) = (strip.X, (From: strip.X, To: strip.X));
        foreach (
            var box in taken
                .Where(box => box.Overlaps(strip))
                .OrderBy(box => box.X)
                .Append(new(strip.XMax + Margin, strip.Y, 0, 0))
        )
        {
            if (box.X - Margin - free > widest.To - widest.From)
                widest = (free, box.X - Margin);
            free = Math.Max(free, box.XMax + Margin);
        }
        return widest;
    }

    /// <summary>Not over a unit in the world, which the window covers.</summary>
    private static bool IsInWindow(Label label) => label.Text != "" && label.Panel?.Depth >= Constants.DEPTH_WORLD_MAIN;
}
