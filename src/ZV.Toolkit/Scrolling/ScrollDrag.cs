namespace ZV.Toolkit;

/// <summary>
/// Sends an object's touches to a scroll view. Objects inside a view do so without it: use it to name another view,
/// or disable it to stop the object from scrolling any.
/// </summary>
public sealed class ScrollDrag : Component
{
    /// <summary>Without one, the view around the object.</summary>
    [Authored]
    public ScrollView? ScrollView { get; set; }
}
