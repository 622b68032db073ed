namespace ZV.UI;

public abstract partial class WindowBase
{
    private readonly List<Action> _unfollow = [];

    [Runtime]
    private Routine? _redraw;

    /// <summary>
    /// Which items, currencies and other figures the window shows. It is redrawn when they change while it is open.
    /// </summary>
    protected virtual Followed[] Follows => [];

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
        _unfollow.AddRange(Follows.Select(followed => followed.Start(RedrawSoon)));
    }

    private void StopFollowing()
    {
        _unfollow.ForEach(end => end());
        _unfollow.Clear();
    }
}
