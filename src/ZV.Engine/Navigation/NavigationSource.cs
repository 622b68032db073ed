/*
 * Registers with Navigation while enabled, and invalidates it when the transform moves or a
 * subclass's setter passes Change a different value.
 */
namespace ZV.Engine;

/// <summary>A component that shapes the walkable ground while it is switched on.</summary>
public abstract class NavigationSource : Component
{
    private protected NavigationSource() { }

    protected override void OnEnable()
    {
        Transform.Moved += Navigation.Invalidate;
        Navigation.Add(this);
    }

    protected override void OnDisable()
    {
        Transform.Moved -= Navigation.Invalidate;
        Navigation.Remove(this);
    }

    /// <summary>
    /// An equal value, or one set while switched off, is stored without invalidating.
    /// </summary>
    private protected void Change<T>(ref T part, T value)
    {
        if (IsActiveAndEnabled && !EqualityComparer<T>.Default.Equals(part, value))
            Navigation.Invalidate();
        part = value;
    }
}
