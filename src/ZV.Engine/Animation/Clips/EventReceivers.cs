/*
 * Turns a clip event into calls on the components of one object. Send asks Find for a method by
 * component type and event name, and Find keeps its answers in a shared dictionary. Argument then
 * builds the value that the method takes; CanReceive tests methods with the same Argument, so
 * lookup and call go by one list of parameter types.
 */
using System.Reflection;

namespace ZV.Engine;

/// <summary>Delivers clip events to methods by name.</summary>
internal static class EventReceivers
{
    private static readonly Dictionary<(Type Type, string Name), MethodInfo?> _methods = [];

    public static void Send(SceneObject target, ClipEvent message)
    {
        var received = false;
        foreach (var component in target.Components)
        {
            if (Find(component.GetType(), message.Call) is not { } method)
                continue;

            received = true;
            // A destroyed component is not called, yet its method already counts as received, so
            // no error is logged for it.
            if (component.IsDestroyed)
                continue;

            try
            {
                object?[] arguments = [.. method.GetParameters().Select(each => Argument(each.ParameterType, message))];
                // DoNotWrapExceptions brings the handler's own exception to the catch, after which
                // the next component still gets the event.
                method.Invoke(component, BindingFlags.DoNotWrapExceptions, null, arguments, null);
            }
            catch (Exception error)
            {
                Log.Exception(error, component);
            }
        }
        if (!received)
            Log.Error($"No component of '{target.Transform.Path}' has a method for the event \"{message.Call}\".");
    }

    private static MethodInfo? Find(Type? type, string name)
    {
        if (type is null)
            return null;
        if (_methods.TryGetValue((type, name), out var method))
            return method;

        method = type.GetMethods(Member.Declared).FirstOrDefault(each => each.Name == name && CanReceive(each));
        // A miss is stored as null too, so reflection is not repeated for it; a type's own match
        // wins over its base's.
        return _methods[(type, name)] = method ?? Find(type.BaseType, name);
    }

    private static bool CanReceive(MethodInfo method) =>
        method.GetParameters() switch
        {
            [] => true,
            [var only] => Argument(only.ParameterType, new ClipEvent()) is not null,
            _ => false,
        };

    private static object? Argument(Type type, ClipEvent message) =>
        type == typeof(ClipEvent) ? message
        : type == typeof(int) ? message.Int
        : type == typeof(float) ? message.Float
        : type == typeof(string) ? message.Text
        : type.IsEnum ? Enum.ToObject(type, message.Int)
        : null;
}
