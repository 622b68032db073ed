/*
 * Fills component members with nodes, components or assets when a node's name or bind attribute
 * matches the member's name. BindByName walks the tree and lets Offer collect candidates for the
 * components above each node, then sets the members together at the end, leaving alone those that
 * markup has set. It must therefore run after the queued assignments. UnfilledMembers reports
 * afterwards what is still null.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace ZV.Engine;

// A node named like a member of a component above it fills that member.
public sealed partial class MarkupContext
{
    private static readonly ConcurrentDictionary<Type, Socket[]> _sockets = [];

    /// <summary>A fault for each member that may not be null and that nothing has filled.</summary>
    internal IEnumerable<string> UnfilledMembers() =>
        from node in Downwards(Root)
        where SourceOf(node) is not null
        from component in node.GetComponents<Component>()
        from socket in SocketsOf(component)
        where socket.IsRequired && socket.Member.Get(component) is null
        select $"{SourceOf(node)!.Place}: nothing fills {component.GetType().Name}.{socket.Member.Name} ({socket.Holds.Name})";

    private static Socket[] SocketsOf(Component component) =>
        _sockets.GetOrAdd(component.GetType(), static type => [.. Member.Of(type).Select(Socket.For).OfType<Socket>()]);

    /// <summary>Gives the node to the nearest components that have a place for it under that name.</summary>
    private static bool Offer(SceneObject node, string name, Dictionary<(Component, Socket), List<object?>> found)
    {
        // taken ends the climb once the whole holder has been offered the node, so several
        // components of one holder can share it. fits also counts matches that do not end the
        // climb.
        var (taken, fits) = (false, false);
        foreach (var holder in Upwards(node).TakeWhile(_ => !taken))
        {
            foreach (var component in holder.Components)
            {
                foreach (var socket in SocketsOf(component))
                {
                    // A component is not put into its own member, even when its node has that
                    // name.
                    if (
                        !socket.Matches(name)
                        || As(node, socket.Holds) is not { } value
                        || ReferenceEquals(value, component)
                    )
                        continue;
                    if (!found.TryGetValue((component, socket), out var values))
                        found[(component, socket)] = values = [];
                    if (!values.Contains(value))
                        values.Add(value);
                    fits = true;
                    // Stock members and those of the node's own components are filled but let the
                    // climb go on to a holder further up.
                    taken |= !socket.Member.IsStock && !ReferenceEquals(holder, node);
                }
            }
        }
        return fits;
    }

    private void BindByName()
    {
        Dictionary<(Component, Socket), List<object?>> found = [];
        foreach (var node in Downwards(Root))
        {
            // Names in bind must find a member or the build fails, whereas the node's own name may
            // match nothing.
            foreach (var name in MarkupValues.SplitList(SourceOf(node)?["bind"] ?? ""))
            {
                if (!Offer(node, name, found))
                    throw SourceOf(node)!
                        .Fault($"no component above has a member '{name}' that this node fits", "bind");
            }
            Offer(node, node.Name, found);
        }

        foreach (var ((component, socket), values) in found)
        {
            var member = socket.Member;
            // What markup set explicitly wins. A member that is no list gets the first candidate
            // found.
            if (!component.MarkupMembers.Contains(member))
                Set(component, member, socket.IsList ? MarkupValues.MakeList(member.Type, values) : values[0]);
        }
    }

    /// <summary>A member that holds nodes, components or assets.</summary>
    private sealed record Socket(Member Member, Type Holds, bool IsList)
    {
        /// <summary>
        /// The member must be declared non-nullable; without nullable annotations the state is
        /// Unknown and nothing is demanded.
        /// </summary>
        public bool IsRequired =>
            !Member.IsStock
            && (Member.IsField || Member.IsAuthored)
            && Member.Nullability.ReadState == NullabilityState.NotNull;

        public static Socket? For(Member member)
        {
            var element = CopyMap.ElementType(member.Type);
            var holds = element ?? member.Type;
            var usable = member.CanRead && !member.IsRuntime && (member.IsOpen || !member.IsStock);
            return usable && holds.IsAssignableTo(typeof(EngineObject))
                ? new Socket(member, holds, element is not null)
                : null;
        }

        /// <summary>Case and leading underscores don't count, and the entries of a list may be numbered.</summary>
        public bool Matches(ReadOnlySpan<char> name)
        {
            var wanted = Member.Name.AsSpan().TrimStart('_');
            name = name.TrimStart('_');
            // A list _slots takes nodes named slots, Slots2 and slots_03; a single member _door
            // takes Door but not Door2.
            return name.StartsWith(wanted, StringComparison.OrdinalIgnoreCase)
                && (IsList ? name[wanted.Length..].TrimStart("_0123456789").IsEmpty : name.Length == wanted.Length);
        }
    }
}
