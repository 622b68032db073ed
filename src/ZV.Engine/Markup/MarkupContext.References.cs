/*
 * Finds nodes, components and methods by name, starting from the node where the name is written.
 * Refer serves the reading of values: it climbs with Upwards, searches the tree below each
 * ancestor with NodesAt, and lets As pick the node or the component that the type asks for.
 */
using System.Reflection;

namespace ZV.Engine;

public sealed partial class MarkupContext
{
    /// <summary>The methods of a name on the components of a node and of its ancestors, nearest first.</summary>
    public static IEnumerable<(Component Target, MethodInfo Method)> MethodsAbove(SceneObject node, string name)
    {
        foreach (var component in Upwards(node).SelectMany(each => each.GetComponents<Component>()))
        {
            // Each class is asked in turn because reflection on a derived type leaves out the
            // private methods of its bases.
            for (var type = component.GetType(); type != typeof(EngineObject); type = type.BaseType!)
            {
                foreach (var method in type.GetMethods(Member.Declared).Where(each => each.Name == name))
                    yield return (component, method);
            }
        }
    }

    private static IEnumerable<SceneObject> Upwards(SceneObject node)
    {
        for (var each = node.Transform; each is not null; each = each.Parent)
            yield return each.SceneObject;
    }

    private static IEnumerable<SceneObject> Downwards(SceneObject node) =>
        node.GetComponentsInChildren<Transform>(includeInactive: true).Select(each => each.SceneObject);

    /// <summary>Each step of the path names a node anywhere under the one before.</summary>
    private static IEnumerable<SceneObject> NodesAt(string path, SceneObject scope)
    {
        var steps = path.Split('/');
        var found = Downwards(scope).Where(node => node.Name == steps[0]);
        // Later steps skip the node itself, so A/A needs an A below another A, while the first
        // step may match the scope itself.
        return steps
            .Skip(1)
            .Aggregate(
                found,
                (nodes, step) => nodes.SelectMany(node => Downwards(node).Skip(1)).Where(node => node.Name == step)
            );
    }

    /// <summary>The node itself or its component, whichever the type asks for.</summary>
    private static object? As(SceneObject node, Type type) =>
        type.IsInstanceOfType(node) ? node : node.GetComponent(type);

    private static object Refer(string name, Type type, SceneObject from)
    {
        if (type.IsAssignableTo(typeof(Delegate)))
        {
            // A method whose signature does not fit yields null, so the search goes on to the next
            // overload or component.
            return MethodsAbove(from, name)
                    .Select(each => Delegate.CreateDelegate(type, each.Target, each.Method, throwOnBindFailure: false))
                    .FirstOrDefault(call => call is not null)
                ?? throw new FormatException($"no component above has a fitting method '{name}'");
        }

        // For two dots the ancestors are listed, so the nearest that has the wanted type wins. A
        // plain name is sought in the node's own tree first, then in its parent's, and so on up.
        List<SceneObject> nodes = name switch
        {
            "." => [from],
            ".." => [.. Upwards(from).Skip(1)],
            ['@', ..] => [((Template)MarkupValues.LoadAsset(name, typeof(Template))).Root],
            _ => [.. Upwards(from).SelectMany(scope => NodesAt(name, scope))],
        };
        return nodes.Select(node => As(node, type)).FirstOrDefault(found => found is not null)
            ?? throw new FormatException(nodes is [] ? $"there is no node '{name}'" : $"'{name}' has no {type.Name}");
    }
}
