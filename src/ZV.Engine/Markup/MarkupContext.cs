/*
 * Builds a tree of nodes from an expanded element, all within the constructor. BuildNode makes a
 * node, Fill applies its attributes, and BuildChildren goes down into the elements inside, while
 * member values are only queued. Then the assignments run, the custom attributes, the binding by
 * name and last the passes. _sources ties nodes to their elements for binding and passes, so an
 * amended node gets a merged element there.
 */
namespace ZV.Engine;

/// <summary>One tree being built from markup. The tree is dormant throughout, so no hook has run.</summary>
public sealed partial class MarkupContext
{
    private const string NodeTag = "Node";
    private const string SceneTag = "Scene";

    /// <summary>
    /// These act on the node itself and run at once, in the order written. bind does nothing here
    /// because BindByName reads it from the element; its entry keeps it from being taken for a
    /// member.
    /// </summary>
    private static readonly Dictionary<string, Action<SceneObject, string>> _nodeAttributes = new()
    {
        ["name"] = (node, text) => node.Name = text,
        ["pos"] = (node, text) => node.Transform.LocalPosition = MarkupValues.ReadVector(text, 0),
        ["rot"] = (node, text) => node.Transform.LocalRotation = MarkupValues.Parse<Quaternion>(text),
        ["scale"] = (node, text) => node.Transform.LocalScale = MarkupValues.ReadVector(text, 1),
        ["layer"] = (node, text) => node.SetLayerOfTree(MarkupValues.ReadLayer(text)),
        ["tag"] = (node, text) => node.Tag = text,
        ["active"] = (node, text) => node.SetActive(MarkupValues.Parse<bool>(text)),
        ["with"] = (node, text) => Array.ForEach(MarkupValues.SplitList(text), name => EnsureComponent(node, name)),
        ["bind"] = (_, _) => { },
    };

    private readonly Dictionary<SceneObject, MarkupNode> _sources = [];

    // Members may name any node, so they wait until the whole tree stands; custom attributes wait for the members.
    private readonly List<Action> _assignments = [];
    private readonly List<Action> _customAttributes = [];

    internal MarkupContext(MarkupNode root)
    {
        root = ExpandCustom(root);
        Root = BuildNode(root, null);
        // List.ForEach throws if its list grows meanwhile, so queued work must not add to its own
        // queue.
        _assignments.ForEach(assign => assign());
        _customAttributes.ForEach(apply => apply());
        BindByName();
        foreach (var pass in Vocabulary.Passes)
            root.Checked(null, () => pass(this));
    }

    public SceneObject Root { get; }

    /// <summary>The element that a node was built from; null for one that came from a model or from code.</summary>
    public MarkupNode? SourceOf(SceneObject node) => _sources.GetValueOrDefault(node);

    private static Component EnsureComponent(SceneObject node, string className)
    {
        var type = ComponentTypes.Find(className) ?? throw new FormatException($"there is no component '{className}'");
        return node.GetOrAddComponent(type);
    }

    private static MarkupNode ExpandCustom(MarkupNode node)
    {
        // The result is expanded again, so custom elements can build on others. Once Button has
        // yielded a Button, MadeBy holds that tag, the loop ends and the component class is meant.
        while (!node.MadeBy.Contains(node.Tag) && Vocabulary.Elements.TryGetValue(node.Tag, out var expand))
        {
            var source = node;
            string[] madeBy = [.. source.MadeBy, source.Tag];
            // Taken before expand runs, as that may change the children. Elements written inside
            // the source are not its products, so a Button written inside a Button is still
            // expanded.
            var written = Descendants(source).ToHashSet();
            node = source.Checked(null, () => expand(source));
            // The result itself is marked in any case, or one that keeps its tag would be expanded
            // without end.
            foreach (var made in Descendants(node).Where(each => !written.Contains(each)).Append(node))
                made.MadeBy = [.. made.MadeBy.Union(madeBy)];
        }
        return node;
    }

    private static IEnumerable<MarkupNode> Descendants(MarkupNode node) =>
        node.Children.SelectMany(child => Descendants(child).Prepend(child));

    private static bool IsMemberElement(MarkupNode node) => !char.IsUpper(node.Tag[0]);

    private static Component AddComponent(MarkupNode source, SceneObject node)
    {
        var type = ComponentTypes.Find(source.Tag) ?? throw source.Fault("is no component or known element");
        return source.Checked(null, () => node.AddComponent(type));
    }

    /// <summary>
    /// Taking src off keeps Fill from treating it as a member.
    /// </summary>
    private static SceneObject CopyIncluded(MarkupNode source) =>
        source
            .Checked("src", () => (Template)MarkupValues.LoadAsset(source.Take("src") ?? "", typeof(Template)))
            .Root.CopyDormant();

    private SceneObject BuildNode(MarkupNode source, SceneObject? parent)
    {
        var node = source.Tag == "Include" ? CopyIncluded(source) : SceneObject.Dormant(source.Tag);
        if (parent is not null)
        {
            node.Transform.SetParent(parent.Transform, keepWorldPose: false);
            // A parent's layer passes down to a node still on the default one. The node's own
            // layer attribute is applied later, in Fill, and wins.
            if (node.Layer == Layers.Default && parent.Layer != Layers.Default)
                node.SetLayerOfTree(parent.Layer);
        }
        _sources[node] = source;
        Fill(source, node, source.Tag is NodeTag or SceneTag or "Include" ? null : AddComponent(source, node));
        return node;
    }

    /// <summary>The node's own attributes come last, so that those of an include win over what its file says.</summary>
    private void Fill(MarkupNode source, SceneObject node, Component? main)
    {
        foreach (var (name, text) in source.Attributes)
        {
            if (_nodeAttributes.TryGetValue(name, out var apply))
                source.Checked(name, () => apply(node, text));
        }
        // Children come first so that components they add are there when AssignLater looks for the
        // owner of an attribute.
        BuildChildren(source, node, main);
        foreach (var (name, text) in source.Attributes.Where(each => !_nodeAttributes.ContainsKey(each.Key)))
            AssignLater(source, name, text, node, main);
    }

    private void BuildChildren(MarkupNode source, SceneObject node, Component? main)
    {
        if (source.Text is not "")
            throw source.Fault("cannot hold text");

        foreach (var child in source.Children.Select(ExpandCustom))
        {
            // A component element becomes a child node only if it has a name: Light alone adds the
            // component to this node, Light with the name Lamp makes a new node.
            if (IsMemberElement(child))
                _assignments.Add(() => child.Checked(null, () => AssignElement(child, node, main)));
            else if (child.Tag == "At")
                Amend(child, node);
            else if (child.Tag is NodeTag or "Include" || child["name"] is not null)
                BuildNode(child, node);
            else
                BuildComponent(child, node);
        }
    }

    private void BuildComponent(MarkupNode source, SceneObject node)
    {
        var component = AddComponent(source, node);
        BuildChildren(source, node, component);
        foreach (var (name, text) in source.Attributes)
        {
            // Only the first part of a dotted name is checked here; the rest is resolved when the
            // assignment runs. Assign handles enabled apart, so it is let through.
            if (name != Enabled && Member.Find(component.GetType(), name.Split('.')[0]) is null)
                throw source.Fault(
                    $"{source.Tag} has no such member (without a name, the element is a component and not a node)",
                    name
                );
            AssignLater(source, name, text, node, component, ownMember: true);
        }
    }

    /// <summary>Changes a node that is already there, as inside an include.</summary>
    private void Amend(MarkupNode source, SceneObject scope)
    {
        var path = source.Require("node");
        source.Take("node");
        // Only nodes already built are found, so At must follow the elements that make them. The
        // first match is changed.
        var node = NodesAt(path, scope).FirstOrDefault() ?? throw source.Fault($"there is no node '{path}'", "node");
        Fill(source, node, null);
        // A fresh element is merged so that binding and passes see the attributes of both, those
        // given here winning.
        _sources[node] = SourceOf(node) is { } earlier
            ? earlier.Make(earlier.Tag).Override(earlier).Override(source)
            : source;
    }
}
