namespace ZV.UI;

/// <summary>The root of a screen. It hands out the screen's widgets by kind.</summary>
public abstract class Base : Behaviour
{
    private readonly WidgetList widgetListInChildren = new();

    /// <summary>Moved aside as a whole, for a talk or a cut scene.</summary>
    public bool IsHidden => Transform.LocalPosition != Vector3.Zero;

    public void RegisterWidget(Widget widget) => widgetListInChildren.Add(widget);

    public void UnRegisterWidget(Widget widget) => widgetListInChildren.Remove(widget);

    public T? GetWidget<T>()
        where T : class => widgetListInChildren.Find<T>();

    public void RemoveWidgets()
    {
        foreach (var widget in Enumerable.Reverse(widgetListInChildren.Snapshot()))
            widget.Remove();
        widgetListInChildren.Clear();
    }

    public abstract void Refresh();

    public virtual void Show() => Transform.LocalPosition = Vector3.Zero;

    public virtual void Hide() => Transform.LocalPosition = new(Constants.UICAMERA_OUTSIDE_VALUE, 0, 0);

    public virtual void Lock() { }

    public virtual void Unlock() { }

    public virtual void OnStateEnter() { }

    public virtual void OnStateLeave() { }
}
