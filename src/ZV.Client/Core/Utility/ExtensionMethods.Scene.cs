/*
 * Helpers for building and editing the scene tree: attaching children, finding or removing
 * components, setting single coordinates and copying one component onto another. The overloads of
 * AddChild that create an object all end in the one that takes a name and component types, while
 * the one that takes an existing child only reparents it. Lookups of a component by name go
 * through ComponentTypes.
 */
using System.Reflection;

namespace ZV;

public static partial class ExtensionMethods
{
    /// <summary>The target or the first transform under it of that name, active or not.</summary>
    public static Transform? FindInChild(this Transform target, string name) => target.FindInTree(name);

    /// <returns>The parent.</returns>
    public static SceneObject AddChild(this SceneObject parent, SceneObject child, bool worldPositionStays = false)
    {
        // Returns the parent so that calls can be chained, whereas the overloads that create an
        // object return the new child or its component.
        child.Transform.SetParent(parent.Transform, worldPositionStays);
        return parent;
    }

    public static SceneObject AddChild(this SceneObject? parent, params Type[] components) =>
        parent.AddChild("Game Object", components);

    /// <summary>A new object, which stands at the world's origin whatever its parent's pose.</summary>
    public static SceneObject AddChild(this SceneObject? parent, string name, params Type[] components)
    {
        var child = new SceneObject(name);
        // Components go on before the parent is assigned below, so code that runs as one is
        // attached cannot count on the parent.
        foreach (var type in components)
            child.AddComponent(type);
        child.Transform.Parent = parent.OrNull()?.Transform;
        return child;
    }

    /// <summary>
    /// The component was attached a moment earlier by the call inside, which is why the result is
    /// taken as not null. Without a name the object is called after T.
    /// </summary>
    public static T AddChild<T>(this SceneObject? parent, string? name = null)
        where T : Component => parent.AddChild(name ?? typeof(T).Name, typeof(T)).GetComponent<T>()!;

    /// <summary>Null when there is no class of that name.</summary>
    public static Component? GetOrAddComponent(this SceneObject target, string componentName) =>
        ComponentTypes.Find(componentName) is { } type ? target.GetOrAddComponent(type) : null;

    public static Component? GetOrAddComponent(this Component target, string componentName) =>
        target.SceneObject.GetOrAddComponent(componentName);

    /// <summary>
    /// Takes only the one component that GetComponent returns; others of the same type stay.
    /// </summary>
    public static void RemoveComponent<T>(this SceneObject target)
        where T : Component => target.GetComponent<T>().Destroy();

    public static void RemoveComponentImmediately<T>(this SceneObject target)
        where T : Component => target.GetComponent<T>().DestroyNow();

    /// <summary>
    /// Assigns a changed copy of the whole vector, so y and z keep their values.
    /// </summary>
    public static void SetLocalPositionX(this Transform target, float x) =>
        target.LocalPosition = target.LocalPosition with { X = x };

    public static void SetLocalPositionY(this Transform target, float y) =>
        target.LocalPosition = target.LocalPosition with { Y = y };

    public static void SetLocalPositionZ(this Transform target, float z) =>
        target.LocalPosition = target.LocalPosition with { Z = z };

    public static void SetLocalPositionXY(this Transform target, float x, float y) =>
        target.LocalPosition = new(x, y, target.LocalPosition.Z);

    public static void SetLocalPositionYZ(this Transform target, float y, float z) =>
        target.LocalPosition = new(target.LocalPosition.X, y, z);

    public static void SetLocalPositionXZ(this Transform target, float x, float z) =>
        target.LocalPosition = new(x, target.LocalPosition.Y, z);

    /// <summary>
    /// Relative, unlike the setters above: from y = 1, two calls with 0.5 end at 2.
    /// </summary>
    public static void SetLocalPositionAddY(this Transform target, float addY) =>
        target.LocalPosition += Vector3.Up * addY;

    /// <summary>Copies what the components' class declares itself; does nothing between different classes.</summary>
    public static void CopyFrom(this Component self, Component from)
    {
        var type = self.GetType();
        // The types must match exactly; a base class and its subclass count as different.
        if (type != from.GetType())
            return;

        foreach (var property in type.GetProperties(Member.Declared).Where(property => property.CanWrite))
        {
            try
            {
                // An indexer, a property without a getter, or an accessor that throws ends in one
                // of the exceptions caught below, and the loop goes on with the next property.
                property.SetValue(self, property.GetValue(from));
            }
            catch (Exception e)
                when (e is TargetInvocationException or TargetParameterCountException or ArgumentException)
            {
                // Whatever such a property holds is in the fields, which come next.
            }
        }

        // Fields come last so that they overwrite whatever the property setters changed on the
        // way. References are copied as they are, so both components then share the same lists and
        // objects.
        foreach (var field in type.GetFields(Member.Declared))
            field.SetValue(self, field.GetValue(from));
    }
}
