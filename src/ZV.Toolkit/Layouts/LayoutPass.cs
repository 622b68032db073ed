/*
 * Runs the layout over a tree of nodes loaded from markup. Run builds the boxes, checks the names,
 * lets the boxes resolve and apply their places, and then calls Finish, which walks the tree for
 * layers, panel depths and node names. Finish has to come after Apply: Dissolve adds a removed
 * group's position to its children, and the boxes need their nodes until then.
 */
namespace ZV.Toolkit;

/// <summary>Turns the rows, columns and docking of a layout into plain positions, once, when it is loaded.</summary>
public static class LayoutPass
{
    /// <summary>
    /// Depths worked out here stop at this value, unless the panel around is deeper already.
    /// </summary>
    private const int DeepestPanel = 9;

    private static readonly string[] _placing = ["dock", "over", "grow", "size", "width", "height", "pivot"];

    /// <summary>For previews: labels show the sample texts that they were measured by.</summary>
    public static bool ShowsSamples { get; set; }

    [MarkupPass(
        "flow",
        "gap",
        "pad",
        "pack",
        "columns",
        "cell",
        "size",
        "width",
        "height",
        "least",
        "grow",
        "dock",
        "over",
        "margin",
        "offset",
        "pivot",
        "align",
        "lines",
        "sample"
    )]
    internal static void Run(MarkupContext context)
    {
        if (!TakesPart(context.Root, context))
            return;

        var root = new LayoutBox(context.Root, null, context);
        // Comes before Apply, which can replace a caption by its sample text and so hide the id
        // that is checked here.
        CheckNames(context);
        root.Resolve();
        root.Apply(default);
        var deepest = 0;
        Finish(context.Root, context, ref deepest);
    }

    /// <summary>Effects, cameras and empty marker nodes take no room.</summary>
    internal static bool TakesPart(SceneObject node, MarkupContext context) =>
        context.SourceOf(node) is { } source
        && (
            IsInterface(node)
            || AsksForRoom(node, source)
            || node.Transform.Children.Any(child => TakesPart(child.SceneObject, context))
        );

    /// <summary>A node that code will fill, placed by attributes that none of its own components means.</summary>
    private static bool AsksForRoom(SceneObject node, MarkupNode source) =>
        (node.GetComponentInParent<Panel>() != null || node.GetComponentInParent<Element>() != null)
        && _placing.Any(name =>
            source[name] is not null
            && node.GetComponents<Component>().All(each => Member.Find(each.GetType(), name) is null)
        );

    private static bool IsInterface(SceneObject node) =>
        node.GetComponents<Component>().Any(each => each is Element or Panel or Canvas or Arranger or TouchBox);

    private static void CheckNames(MarkupContext context)
    {
        foreach (var element in context.Root.GetComponentsInChildren<Element>(includeInactive: true))
        {
            var source = context.SourceOf(element.SceneObject);
            // An unknown sprite stops the layout with an exception, while an unknown text below is
            // only logged.
            if (element is Sprite { SpriteName: not "", Style: null } sprite && source is not null)
                throw source.Fault($"the theme has no sprite '{sprite.SpriteName}'");
            if (
                element is Label { Caption: var id }
                && Captions.IsId(id)
                && Captions.Source is { } texts
                && texts(id) is null
            )
                Log.Error($"{source?.Place}: there is no text '{id}'");
        }
    }

    private static void Finish(SceneObject node, MarkupContext context, ref int deepest)
    {
        var source = context.SourceOf(node);
        // Parents are handled before their children, so the layer spreads down to nodes that have
        // no interface component themselves.
        if (
            node.Layer == Layers.Default
            && (IsInterface(node) || node.Transform.Parent?.SceneObject.Layer == Canvas.Layer)
        )
            node.Layer = Canvas.Layer;
        if (node.GetComponent<Panel>() is { } panel && node.Transform.Parent is { } parent)
        {
            panel.Depth = DepthOf(panel, parent.GetComponentInParent<Panel>(), source, deepest);
            deepest = Math.Max(deepest, panel.Depth);
        }

        // Children are finished before this node can dissolve, so nested groups empty from the
        // inside out. The deepest value carries over from one sibling to the next.
        foreach (var child in node.Transform.Children)
            Finish(child.SceneObject, context, ref deepest);
        if (node.Name == "" && !Dissolve(node))
            node.Name =
                node.GetComponent<Element>() is { } element && element.GetType() != typeof(Element)
                    ? element.GetType().Name
                    : source?.Tag ?? "Node";
    }

    /// <summary>A list lies just above the panel around it; any other panel above all that came before.</summary>
    private static int DepthOf(Panel panel, Panel? outer, MarkupNode? source, int deepest)
    {
        // A depth of 0 written in the markup is a choice too, and stays.
        if (panel.Depth != 0 || source?["depth"] is not null)
            return panel.Depth;

        var below = outer?.Depth ?? 0;
        if (below > DeepestPanel)
            return Math.Max(below, deepest) + 1;

        // With a depth of 3 around it and 5 as the deepest so far, a clipping panel gets 4 and any
        // other 6.
        return Math.Min(DeepestPanel, (panel.Clipping == Clipping.None ? deepest : below) + 1);
    }

    /// <summary>Hands the children of a nameless row, column or group to its parent, and removes it.</summary>
    private static bool Dissolve(SceneObject node)
    {
        var transform = node.Transform;
        // Exactly two components, the second a plain, opaque Element: a derived type or a third
        // component means that the node does something itself.
        var isBare = node.Components is [_, Element { Alpha: 1 } only] && only.GetType() == typeof(Element);
        // Without rotation or scale, adding the position alone keeps the children where they were;
        // an inactive group must stay to keep hiding them.
        var isPlain = node.ActiveSelf && transform.LocalScale == Vector3.One && transform.LocalRotation.IsIdentity;
        // Under an arranger the group is one cell, and its children would each become a cell of
        // their own.
        if (!isBare || !isPlain || transform.Parent is not { } parent || parent.GetComponent<Arranger>() != null)
            return false;

        // The children take over the group's place among its siblings and keep their order.
        var index = transform.SiblingIndex;
        foreach (var child in transform.Children)
        {
            child.SetParent(parent, keepWorldPose: false);
            child.LocalPosition += transform.LocalPosition;
            child.SiblingIndex = index++;
        }
        node.DestroyNow();
        return true;
    }
}
