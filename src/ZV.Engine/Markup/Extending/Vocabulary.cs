/*
 * Collects the marked methods that GameAssemblies finds and keeps them in tables for the building
 * of trees. MarkupContext looks up tags and attribute names here and runs the passes in turn. The
 * tables are filled once, as static initialisers, and a method whose signature does not fit its
 * delegate makes that throw.
 */
using System.Reflection;

namespace ZV.Engine;

/// <summary>The elements, attributes, passes and value forms that libraries add to the markup.</summary>
internal static class Vocabulary
{
    /// <summary>
    /// A tag claimed by two methods makes ToDictionary throw.
    /// </summary>
    public static Dictionary<string, Func<MarkupNode, MarkupNode>> Elements { get; } =
        (
            from each in GameAssemblies.Marked<MarkupElementAttribute>()
            from tag in each.Mark.Tags
            select (tag, each.Method.CreateDelegate<Func<MarkupNode, MarkupNode>>())
        ).ToDictionary();

    public static Dictionary<string, Action<SceneObject, string, MarkupContext>> Attributes { get; } =
        GameAssemblies
            .Marked<MarkupAttributeAttribute>()
            .ToDictionary(
                each => each.Mark.Name,
                each => each.Method.CreateDelegate<Action<SceneObject, string, MarkupContext>>()
            );

    public static Action<MarkupContext>[] Passes { get; } =
    [
        .. GameAssemblies
            .Marked<MarkupPassAttribute>()
            .OrderBy(each => each.Mark.Order)
            .Select(each => each.Method.CreateDelegate<Action<MarkupContext>>()),
    ];

    public static HashSet<string> PassAttributes { get; } =
    [.. GameAssemblies.Marked<MarkupPassAttribute>().SelectMany(each => each.Mark.Attributes)];

    /// <summary>
    /// A method returning int? is filed under int, and a type may have several readers.
    /// </summary>
    public static ILookup<Type, MethodInfo> Values { get; } =
        GameAssemblies
            .Marked<MarkupValueAttribute>()
            .ToLookup(
                each => Nullable.GetUnderlyingType(each.Method.ReturnType) ?? each.Method.ReturnType,
                each => each.Method
            );
}
