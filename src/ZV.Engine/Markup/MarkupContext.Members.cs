/*
 * Turns the texts and child elements of markup into member values. AssignLater decides which
 * component or custom handler an attribute belongs to and queues the work. When the queue runs,
 * Assign follows dotted names, and AssignElement reads nested elements through ReadElement, which
 * is entered again for list entries, dictionary values and inner objects. Both end in the static
 * Set, which records the member on the component. A FormatException thrown here gains its file and
 * line in MarkupNode.Checked.
 */
using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace ZV.Engine;

public sealed partial class MarkupContext
{
    private const string Enabled = "enabled";

    /// <summary>Sets a member the way markup does, so that copies of the tree take it over.</summary>
    public void Set(Component component, string member, object? value) =>
        Set(component, Require(component.GetType(), member), value);

    /// <summary>Reads a text as a value, with node and method names as seen from a node.</summary>
    public T Read<T>(string text, SceneObject from) => (T)Read(text, typeof(T), from)!;

    private static void Set(object target, Member member, object? value)
    {
        member.Set(target, value);
        // Members listed here are skipped by BindByName, so a name match cannot replace a written
        // value. A member that cannot be read is set but not listed.
        if (target is Component component && member.CanRead && !component.MarkupMembers.Contains(member))
            component.MarkupMembers = [.. component.MarkupMembers, member];
    }

    private static Member Require(Type type, string name) =>
        Member.Find(type, name) ?? throw new FormatException($"{type.Name} has no member '{name}'");

    /// <summary>The component of the node that has a member of that name, the element's own first.</summary>
    private static Component? OwnerOf(string name, SceneObject node, Component? main, bool openOnly) =>
        node.GetComponents<Component>()
            .Where(each => each is not Transform)
            .OrderBy(each => !ReferenceEquals(each, main))
            .FirstOrDefault(each => Member.Find(each.GetType(), name) is { } member && (member.IsOpen || !openOnly));

    private static object Create(Type type)
    {
        if (type.IsAbstract || type.IsAssignableTo(typeof(Component)) || type == typeof(SceneObject))
            throw new FormatException($"a {type.Name} cannot be written here");

        CopyMap.AddMarkupClass(type);
        const BindingFlags AnyInstance = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
        // Without a parameterless constructor the object comes zeroed, with no constructor or
        // field initialiser run. A struct that declares none takes this way.
        return type.GetConstructor(AnyInstance, Type.EmptyTypes)?.Invoke(null)
            ?? RuntimeHelpers.GetUninitializedObject(type);
    }

    private void AssignLater(
        MarkupNode source,
        string name,
        string text,
        SceneObject node,
        Component? main,
        bool ownMember = false
    )
    {
        // Light.color.r means color.r of the component Light, which is added at once if the node
        // lacks it. With a lower-case start, color.r is a path from a member.
        if (name.Split('.') is [var className, _, ..] && char.IsUpper(name[0]))
        {
            var component = source.Checked(name, () => EnsureComponent(node, className));
            Later(_assignments, () => Assign(component, name[(className.Length + 1)..], text, node));
            return;
        }

        var head = name.Split('.')[0];
        // An open member goes first, then a custom attribute, then a name that a pass reads, for
        // which nothing is queued. What remains is sought among members that are not open.
        var owner = ownMember ? main : OwnerOf(head, node, main, openOnly: true);
        if (owner is null && Vocabulary.Attributes.TryGetValue(name, out var apply))
            Later(_customAttributes, () => apply(node, text, this));
        else if (owner is not null || !Vocabulary.PassAttributes.Contains(name))
            Later(_assignments, () => Assign(owner ?? PrivateOwner(), name, text, node));

        Component PrivateOwner() =>
            (name == Enabled ? main : OwnerOf(head, node, main, openOnly: false))
            ?? throw new FormatException("no component of the node has such a member");

        // The check wraps the work itself, so that a failure when the queue runs still names this
        // attribute.
        void Later(List<Action> queue, Action work) => queue.Add(() => source.Checked(name, work));
    }

    /// <summary>Sets a member, or with a dotted name a member of a member.</summary>
    private void Assign(object target, string name, string text, SceneObject node)
    {
        if (target is Component component && name == Enabled)
        {
            component.Enabled = MarkupValues.Parse<bool>(text);
            return;
        }

        var parts = name.Split('.', 2);
        var member = Require(target.GetType(), parts[0]);
        if (parts is [_, var inner])
        {
            // A struct is changed on a boxed copy, so the value must be stored back: size.x reads
            // size, sets x on it and writes size again.
            var value = member.Get(target) ?? Create(member.Type);
            CopyMap.AddMarkupClass(value.GetType());
            Assign(value, inner, text, node);
            Set(target, member, value);
            return;
        }

        // A text that is no whole number is read as layers, so for a member groundMask the text 5
        // stays the number 5.
        var isMask =
            member.Type == typeof(int)
            && member.Name.EndsWith("Mask", StringComparison.OrdinalIgnoreCase)
            && !int.TryParse(text, out _);
        Set(target, member, isMask ? MarkupValues.ReadLayerMask(text) : Read(text, member.Type, node));
    }

    private void AssignElement(MarkupNode source, SceneObject node, Component? main) =>
        AssignElement(
            OwnerOf(source.Tag, node, main, openOnly: false)
                ?? throw source.Fault("no component of the node has such a member"),
            source,
            node
        );

    private void AssignElement(object target, MarkupNode source, SceneObject node)
    {
        var member = Require(target.GetType(), source.Tag);
        Set(target, member, ReadElement(source, member.Type, member.CanRead ? member.Get(target) : null, node));
    }

    private object? Read(string text, Type type, SceneObject from) =>
        MarkupValues.Parse(text, type, (name, wanted) => Refer(name, wanted, from));

    /// <summary>A value too big for an attribute: a list, a dictionary, or an object with members of its own.</summary>
    private object? ReadElement(MarkupNode source, Type type, object? present, SceneObject node)
    {
        if (source.Text is not "")
            return source.Checked(null, () => Read(source.Text, type, node));
        // A lone value attribute stands for the whole value, unless the type has a member of that
        // name, which is then set instead.
        if (
            source["value"] is { } text
            && source.Attributes.Count == 1
            && (type.IsPrimitive || Member.Find(type, "value") is null)
        )
            return source.Checked("value", () => Read(text, type, node));
        if (CopyMap.ElementType(type) is { } element)
            return MarkupValues.MakeList(type, [.. source.Children.Select(item => ReadItem(item, element, node))]);
        if (type.IsAssignableTo(typeof(IDictionary)))
            return ReadDictionary(source, type, node);

        // A plain object already there keeps the members that the element does not mention. An
        // engine object is not written into; a new one is created instead.
        var value = present is null or EngineObject ? source.Checked(null, () => Create(type)) : present;
        CopyMap.AddMarkupClass(value.GetType());
        foreach (var (name, attribute) in source.Attributes)
            source.Checked(name, () => Assign(value, name, attribute, node));
        foreach (var child in source.Children)
            child.Checked(null, () => AssignElement(value, child, node));
        return value;
    }

    /// <summary>An entry's tag is free, unless it names a subclass of what the list holds.</summary>
    private object? ReadItem(MarkupNode item, Type type, SceneObject node)
    {
        // In a list of Shape, an entry tagged Circle makes a Circle if that is a subclass, while
        // one tagged item makes a Shape.
        var subclass =
            type.IsSealed || IsMemberElement(item)
                ? null
                : Array.Find(GameAssemblies.Types, each => each.Name == item.Tag && each.IsAssignableTo(type));
        return ReadElement(item, subclass ?? type, null, node);
    }

    private IDictionary ReadDictionary(MarkupNode source, Type type, SceneObject node)
    {
        var entries = (IDictionary)Activator.CreateInstance(type)!;
        foreach (var item in source.Children)
        {
            // The key is taken off before the entry is read: it is no member of the value, and an
            // entry with key and value must be left with value as its lone attribute.
            var key = item.Checked("key", () => Read(item.Require("key"), type.GenericTypeArguments[0], node))!;
            item.Take("key");
            // Add throws on a repeated key, which becomes a fault at the key.
            item.Checked("key", () => entries.Add(key, ReadItem(item, type.GenericTypeArguments[1], node)));
        }
        return entries;
    }
}
