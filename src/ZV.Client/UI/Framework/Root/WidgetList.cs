namespace ZV.UI;

/// <summary>The widgets of a screen or window, in the order they came. Destroyed ones no longer count.</summary>
internal sealed class WidgetList
{
    private readonly List<Widget> _widgets = [];

    public void Add(Widget widget)
    {
        _widgets.RemoveAll(other => other.IsDestroyed);
        if (!_widgets.Contains(widget))
            _widgets.Add(widget);
    }

    public void Remove(Widget widget) => _widgets.Remove(widget);

    public void Clear() => _widgets.Clear();

    public T? Find<T>()
        where T : class
    {
        foreach (var widget in _widgets)
        {
            if (widget is T found && !widget.IsDestroyed)
                return found;
        }

        return null;
    }

    /// <summary>A copy, so that the widgets may come and go while it is walked.</summary>
    public List<Widget> Snapshot() => _widgets.FindAll(widget => !widget.IsDestroyed);
}
