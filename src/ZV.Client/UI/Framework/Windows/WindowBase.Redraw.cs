namespace ZV.UI;

public abstract partial class WindowBase
{
    private readonly List<ItemContainer> _followed = [];

    [Runtime]
    private Routine? _redraw;

    /// <summary>Whose items the window shows. It is redrawn when they change while it is open.</summary>
    protected virtual ItemContainer[] Follows => [];

    /// <summary>Shows the present state, and leaves scrolling and selection as they are.</summary>
    protected virtual void Redraw() { }

    /// <summary>In the next frame, once for all that changes in this one. A closed window stays as it is.</summary>
    private void RedrawSoon()
    {
        if (IsActive() && _redraw is not { IsDone: false })
            _redraw = CallLater(0, RedrawIfOpen);
    }

    private void RedrawIfOpen()
    {
        if (IsActive())
            Redraw();
    }

    private void StartFollowing()
    {
        StopFollowing();
        _followed.AddRange(Follows);
        _followed.ForEach(items => items.Changed += RedrawSoon);
    }

    private void StopFollowing()
    {
        _followed.ForEach(items => items.Changed -= RedrawSoon);
        _followed.Clear();
    }
}
