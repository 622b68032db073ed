/*
 * Keeps the list of root objects and searches the trees below them, root by root and each tree in
 * pre-order. SceneObject adds and removes itself here as it becomes a root or stops being one. The
 * lookups by name and tag filter the full list that FindAll collects, whereas Find by type stops
 * at its first match.
 */
namespace ZV.Engine;

/// <summary>The objects in play, and searches over all of them in hierarchy order.</summary>
public static partial class Scenes
{
    public static IReadOnlyCollection<SceneObject> Roots => RootList;

    internal static LiveList<SceneObject> RootList { get; } = [];

    public static T? Find<T>(bool includeInactive = false)
        where T : class
    {
        foreach (var root in RootList)
        {
            // The root is tested here because GetComponentInChildren searches the object it starts
            // from even if that is inactive.
            if ((includeInactive || root.ActiveSelf) && root.GetComponentInChildren<T>(includeInactive) is { } found)
                return found;
        }
        return null;
    }

    public static List<T> FindAll<T>(bool includeInactive = false)
        where T : class
    {
        List<T> found = [];
        foreach (var root in RootList)
        {
            if (includeInactive || root.ActiveSelf)
                root.GetComponentsInChildren(found, includeInactive);
        }
        return found;
    }

    /// <summary>The first active object of that name.</summary>
    public static SceneObject? Find(string name) => ActiveObjects().FirstOrDefault(each => each.Name == name);

    public static SceneObject? FindWithTag(string tag) => ActiveObjects().FirstOrDefault(each => each.Tag == tag);

    /// <summary>Copies the object that carries a component and returns the component's counterpart.</summary>
    public static T Instantiate<T>(this T original, Transform? parent = null)
        where T : Component
    {
        var copy = original.SceneObject.CopyDormant();
        // The counterpart is found by its position, so this must come before Wake, whose hooks may
        // add or remove components.
        var counterpart = (T)copy.Components[original.SceneObject.Components.IndexOf(original)];
        copy.Wake(parent);
        return counterpart;
    }

    internal static void Reset()
    {
        // Destroying a root takes it off the list, and looking afresh each time also catches roots
        // that hooks create meanwhile.
        while (RootList.FirstOrDefault() is { } root)
            root.DestroyNow();
        Current = new Scene("", 0);
        (Loaded, Failed) = (null, null);
    }

    /// <summary>
    /// An object has exactly one transform, so each object appears once.
    /// </summary>
    private static IEnumerable<SceneObject> ActiveObjects() => FindAll<Transform>().Select(each => each.SceneObject);
}
