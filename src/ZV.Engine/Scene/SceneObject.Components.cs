namespace ZV.Engine;

public sealed partial class SceneObject
{
    // Replaced, never changed, so a hook may add or remove components while someone walks them.
    private Component[] _components;

    /// <summary>In the order they were added; the transform is the first.</summary>
    public ReadOnlySpan<Component> Components => _components;

    public T AddComponent<T>()
        where T : Component => (T)AddComponent(typeof(T));

    /// <summary>Adds a component by its class's short or full name; null when there is no such class.</summary>
    public Component? AddComponent(string className) =>
        ComponentTypes.Find(className) is { } type ? AddComponent(type) : null;

    /// <summary>Adds a component. On an active object its creation and enable hooks run inside the call.</summary>
    public Component AddComponent(Type type)
    {
        if (type == typeof(Transform))
            return Transform;
        if (IsDestroyed)
            throw new InvalidOperationException($"Cannot add a {type.Name} to '{Name}', which is destroyed.");

        var component = (Component)Activator.CreateInstance(type, nonPublic: true)!;
        component.SceneObject = this;
        _components = [.. _components, component];
        Transform.TreeChanged();
        component.Refresh();
        return component;
    }

    public T GetOrAddComponent<T>()
        where T : Component => GetComponent<T>() ?? AddComponent<T>();

    public Component GetOrAddComponent(Type type) => GetComponent(type) ?? AddComponent(type);

    public T? GetComponent<T>()
        where T : class
    {
        foreach (var component in _components)
        {
            if (component is T match)
                return match;
        }
        return null;
    }

    public Component? GetComponent(Type type) => Array.Find(_components, type.IsInstanceOfType);

    public T[] GetComponents<T>()
        where T : class => [.. _components.OfType<T>()];

    /// <summary>
    /// The first match on this object or under it, in pre-order. This object is searched even if inactive.
    /// </summary>
    public T? GetComponentInChildren<T>(bool includeInactive = false)
        where T : class
    {
        if (GetComponent<T>() is { } own)
            return own;

        foreach (var child in Transform.Children)
        {
            if (
                (includeInactive || child.SceneObject.ActiveSelf)
                && child.SceneObject.GetComponentInChildren<T>(includeInactive) is { } found
            )
                return found;
        }
        return null;
    }

    public T[] GetComponentsInChildren<T>(bool includeInactive = false)
        where T : class
    {
        using var found = Scratch<T>.Rent();
        GetComponentsInChildren(found.Items, includeInactive);
        return [.. found.Items];
    }

    /// <summary>Appends the matches on this object and under it, in pre-order.</summary>
    public void GetComponentsInChildren<T>(List<T> results, bool includeInactive = false)
        where T : class
    {
        foreach (var component in _components)
        {
            if (component is T match)
                results.Add(match);
        }
        foreach (var child in Transform.Children)
        {
            if (includeInactive || child.SceneObject.ActiveSelf)
                child.SceneObject.GetComponentsInChildren(results, includeInactive);
        }
    }

    /// <summary>The match on this object or on its nearest ancestor that has one, active or not.</summary>
    public T? GetComponentInParent<T>()
        where T : class => GetComponent<T>() ?? Transform.Parent?.SceneObject.GetComponentInParent<T>();

    internal void Remove(Component component)
    {
        _components = Array.FindAll(_components, other => !ReferenceEquals(other, component));
        Transform.TreeChanged();
    }
}
