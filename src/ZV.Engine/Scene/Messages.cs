/*
 * Finds methods by reflection and invokes them on an object's components. Send has Choose pick the
 * overload that suits the argument and Call invoke it, while Handles only asks whether the name
 * exists. Both draw on Named, which caches per class and name what Collect gathers from the class
 * and its bases.
 */
using System.Reflection;

namespace ZV.Engine;

/// <summary>Calls methods by name, of any visibility, on the enabled components of an object.</summary>
public static class Messages
{
    private static readonly Dictionary<(Type, string), MethodInfo[]> _methods = [];

    /// <summary>Calls the method that takes the argument, or else one that takes none. A failure is logged.</summary>
    public static void Send(this SceneObject target, string method, object? argument = null)
    {
        foreach (var component in target.Components)
        {
            // Checked as each component's turn comes, since an earlier call may have disabled or
            // destroyed it.
            if (component.Enabled && !component.IsDestroyed && Choose(component, method, argument) is { } found)
                Call(component, found, argument);
        }
    }

    /// <summary>Whether an enabled component of the object has a method of that name.</summary>
    public static bool Handles(this SceneObject target, string method)
    {
        foreach (var component in target.Components)
        {
            if (component.Enabled && Named(component.GetType(), method).Length > 0)
                return true;
        }
        return false;
    }

    /// <summary>
    /// Null is an instance of no type, so a null argument reaches only a parameterless method. With
    /// Hit() and Hit(int), 5 picks Hit(int) and "a" picks Hit().
    /// </summary>
    private static MethodInfo? Choose(Component component, string name, object? argument)
    {
        MethodInfo? plain = null;
        foreach (var method in Named(component.GetType(), name))
        {
            var parameters = method.GetParameters();
            if (parameters is [var only] && only.ParameterType.IsInstanceOfType(argument))
                return method;
            if (parameters is [])
                plain ??= method;
        }
        return plain;
    }

    private static void Call(Component component, MethodInfo method, object? argument)
    {
        try
        {
            object?[] arguments = method.GetParameters() is [] ? [] : [argument];
            // Without the flag the log would show a TargetInvocationException around the real
            // error.
            method.Invoke(component, BindingFlags.DoNotWrapExceptions, null, arguments, null);
        }
        catch (Exception error)
        {
            Log.Exception(error, component);
        }
    }

    /// <summary>
    /// Empty results are cached too, so a class lacking the method is searched once.
    /// </summary>
    private static MethodInfo[] Named(Type? type, string name)
    {
        if (type is null)
            return [];
        if (!_methods.TryGetValue((type, name), out var methods))
            _methods[(type, name)] = methods = Collect(type, name);
        return methods;
    }

    /// <summary>
    /// A class's own methods precede its bases', so Choose meets the most derived match first.
    /// </summary>
    private static MethodInfo[] Collect(Type type, string name) =>
        [.. type.GetMethods(Member.Declared).Where(method => method.Name == name), .. Named(type.BaseType, name)];
}
