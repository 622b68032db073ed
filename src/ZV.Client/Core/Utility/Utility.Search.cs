/*
 * Finds objects and components in the scene tree by name or type. Downward searches take the
 * engine's list of components and filter it, so inactive objects are left out unless
 * includeInactive is set. Upward searches start at the parent, and the topmost ones share
 * TopmostAncestorWith.
 */
namespace ZV;

// Searches for children run in pre-order and begin with the parent itself.
public static partial class Utility
{
    public static T? findChildComponent<T>(SceneObject parent, string name, bool includeInactive = false)
        where T : Component =>
        Array.Find(parent.GetComponentsInChildren<T>(includeInactive), found => found.Name == name);

    /// <summary>
    /// Searches by Transform, which stands for the object itself, so no other component is needed.
    /// Gives null when no name is equal.
    /// </summary>
    public static SceneObject? findChild(
        SceneObject parent,
        string name,
        bool includeInactive = false,
        bool ignoreCase = false
    )
    {
        var comparison = ignoreCase ? StringComparison.OrdinalIgnoreCase : StringComparison.Ordinal;
        return parent
            .GetComponentsInChildren<Transform>(includeInactive)
            .Find(found => found.Name.Equals(name, comparison))
            ?.SceneObject;
    }

    public static List<SceneObject> findChildren(
        SceneObject parent,
        string containName,
        bool includeInactive = false
    ) => findChildren<Transform>(parent, containName, includeInactive);

    /// <summary>
    /// Matches part of the name, with case. The list is built per component, so an object with two
    /// components of type T appears twice.
    /// </summary>
    public static List<SceneObject> findChildren<T>(
        SceneObject parent,
        string ContainsName,
        bool includeInactive = false
    )
        where T : Component =>
        [
            .. parent
                .GetComponentsInChildren<T>(includeInactive)
                .Select(found => found.SceneObject)
                .Where(found => found.Name.Contains(ContainsName)),
        ];

    public static List<T> findChildrenToList<T>(SceneObject parent, bool includeInactive = false)
        where T : class => [.. parent.GetComponentsInChildren<T>(includeInactive)];

    /// <summary>On the nearest ancestor that has one; the transform's own components don't count.</summary>
    public static T? GetParentComponent<T>(Transform tr)
        where T : class => tr.Parent?.GetComponentInParent<T>();

    public static T? GetTopmostParentComponent<T>(Transform tr)
        where T : class => TopmostAncestorWith<T>(tr)?.GetComponent<T>();

    /// <summary>The farthest ancestor that has the component, or the transform itself.</summary>
    public static Transform GetTopmostParent<T>(Transform tr)
        where T : class => TopmostAncestorWith<T>(tr) ?? tr;

    /// <summary>
    /// Climbs to the root before it tests anything, so the highest match wins. For A &gt; B &gt; C
    /// with the component on A and B, a call on C gives A.
    /// </summary>
    private static Transform? TopmostAncestorWith<T>(Transform tr)
        where T : class =>
        tr.Parent is { } parent
            ? TopmostAncestorWith<T>(parent) ?? (parent.GetComponent<T>() is null ? null : parent)
            : null;
}
