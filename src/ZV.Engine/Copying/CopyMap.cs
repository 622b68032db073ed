/*
 * Duplicates a scene object tree in three passes that share one map from originals to copies.
 * CopyStructure creates the objects and components, CopyMembers then fills in their values, and
 * Copied finally runs on the listed components with the map at hand. Values go through CopyValue,
 * which remaps references into the tree, clones lists, dictionaries and layout data, and shares
 * the rest. The fields that need more than a shallow clone are found by reflection and cached per
 * type, until AddMarkupClass drops an entry.
 */
using System.Collections;
using System.Collections.Concurrent;
using System.Diagnostics.CodeAnalysis;
using System.Reflection;

namespace ZV.Engine;

/// <summary>Copies a tree, and maps each object and component in it to its copy.</summary>
public sealed class CopyMap
{
    private static readonly Func<object, object> _clone = typeof(object)
        .GetMethod(nameof(MemberwiseClone), Member.Declared)!
        .CreateDelegate<Func<object, object>>();

    /// <summary>
    /// Null means that a value may be shared; an empty array means that a shallow clone is enough.
    /// </summary>
    private static readonly ConcurrentDictionary<Type, FieldInfo[]?> _deepFields = [];
    private static readonly HashSet<Type> _markupClasses = [];

    /// <summary>
    /// Compares by identity, so that equal but separate objects keep separate copies.
    /// </summary>
    private readonly Dictionary<object, object> _copies = new(ReferenceEqualityComparer.Instance);
    private readonly List<(Component Original, Component Copy)> _components = [];

    /// <summary>
    /// The value for the copy: references into the tree are remapped, lists and layout data are its own.
    /// </summary>
    [return: NotNullIfNotNull(nameof(value))]
    public T? Copy<T>(T? value) => (T?)CopyValue(value);

    internal static SceneObject CopyTree(SceneObject original)
    {
        var map = new CopyMap();
        var root = map.CopyStructure(original, null);
        // Values wait until the whole tree has counterparts, since a component may refer to one
        // further down.
        foreach (var (source, copy) in map._components)
            map.CopyMembers(source, copy);
        foreach (var (source, copy) in map._components)
            copy.Copied(source, map);
        return root;
    }

    /// <summary>Notes that markup builds values of a class, which makes it layout data.</summary>
    internal static void AddMarkupClass(Type type)
    {
        lock (_markupClasses)
        {
            // An earlier lookup may have cached null for this class. Other entries stay valid,
            // because a field of a class type other than string counts as needing a copy whatever
            // its class.
            if (_markupClasses.Add(type))
                _deepFields.TryRemove(type, out _);
        }
    }

    internal static bool IsLayoutData(Type type) =>
        type.IsValueType
        || type == typeof(string)
        || type.IsAssignableTo(typeof(EngineObject))
        || type.IsDefined(typeof(AuthoredAttribute))
        || (ElementType(type) is { } element && IsLayoutData(element));

    /// <summary>What an array or list holds; null for any other type.</summary>
    internal static Type? ElementType(Type type) =>
        type.IsSZArray ? type.GetElementType()
        : type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>) ? type.GenericTypeArguments[0]
        : null;

    private CopyMap() { }

    /// <summary>
    /// The fields that a shallow clone would wrongly share; null when the value itself can be shared.
    /// </summary>
    private static FieldInfo[]? DeepFields(Type type)
    {
        if (_deepFields.TryGetValue(type, out var known))
            return known;

        // Keeps AddMarkupClass from slipping in between the search and the store. A struct within
        // a struct takes the lock again on the same thread, which is allowed.
        lock (_markupClasses)
            return _deepFields[type] = FindDeepFields(type);
    }

    private static FieldInfo[]? FindDeepFields(Type type)
    {
        // Primitives must stop here: an int's own field is an int, and the search would not end.
        if (
            type.IsPrimitive
            || !(type.IsValueType || type.IsDefined(typeof(AuthoredAttribute)) || _markupClasses.Contains(type))
        )
            return null;

        List<FieldInfo> fields = [];
        // Reflection does not return a base class's private fields from the derived type, hence
        // the walk upwards.
        for (var each = type; each is not null; each = each.BaseType)
            fields.AddRange(each.GetFields(Member.Declared).Where(field => MayNeedCopy(field.FieldType)));
        // A struct such as Vector3 has nothing to share wrongly, whereas a class without such
        // fields must still be cloned.
        return type.IsValueType && fields.Count == 0 ? null : [.. fields];
    }

    private static bool MayNeedCopy(Type type) =>
        type.IsValueType ? DeepFields(type) is not null : type != typeof(string);

    private SceneObject CopyStructure(SceneObject original, Transform? parent)
    {
        var copy = SceneObject.Dormant(original.Name);
        _copies[original] = copy;
        copy.Layer = original.Layer;
        copy.Tag = original.Tag;
        copy.SetActive(original.ActiveSelf);
        copy.Transform.LocalPosition = original.Transform.LocalPosition;
        copy.Transform.LocalRotation = original.Transform.LocalRotation;
        copy.Transform.LocalScale = original.Transform.LocalScale;
        copy.Transform.SetParent(parent, keepWorldPose: false);

        foreach (var component in original.Components)
        {
            var counterpart = copy.AddComponent(component.GetType());
            counterpart.Enabled = component.Enabled;
            _copies[component] = counterpart;
            // The transform's pose is already copied above, so it skips the later passes.
            if (component is not Transform)
                _components.Add((component, counterpart));
        }
        foreach (var child in original.Transform.Children)
            CopyStructure(child.SceneObject, copy.Transform);
        return copy;
    }

    private void CopyMembers(Component original, Component copy)
    {
        copy.MarkupMembers = original.MarkupMembers;
        foreach (var member in original.MarkupMembers)
        {
            if (!member.IsAuthored)
                member.Set(copy, CopyValue(member.Get(original)));
        }
        foreach (var member in Member.Of(original.GetType()))
        {
            if (member.IsAuthored)
                member.Set(copy, CopyValue(member.Get(original)));
        }
    }

    private object? CopyValue(object? value)
    {
        if (value is null or string)
            return value;
        // Finds members of the tree and values met before, so two references to one list still
        // share one list in the copy.
        if (_copies.TryGetValue(value, out var known))
            return known;

        if (value is Delegate call)
            return Delegate.Combine([.. call.GetInvocationList().Select(Retarget)]);

        var type = value.GetType();
        if (ElementType(type) is { } element)
            return CopyList((IList)value, element);
        if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(Dictionary<,>))
            return CopyDictionary((IDictionary)value);
        // An engine object that gets this far has no copy in the map, and stays shared.
        if (value is EngineObject || DeepFields(type) is not { } fields)
            return value;

        // Recorded before its fields are filled, so that a cycle ends at the copy. It stays boxed
        // as an object, or SetValue would change a throwaway struct.
        var copy = _copies[value] = _clone(value);
        foreach (var field in fields)
            field.SetValue(copy, CopyValue(field.GetValue(value)));
        return copy;
    }

    /// <summary>
    /// Handlers on components of the tree move to the copies; static ones and those on other
    /// objects stay as they are.
    /// </summary>
    private Delegate Retarget(Delegate call) =>
        call.Target is Component && _copies.TryGetValue(call.Target, out var target)
            ? call.Method.CreateDelegate(call.GetType(), target)
            : call;

    private IList CopyList(IList list, Type element)
    {
        var copy = (IList)(list is Array array ? array.Clone() : Activator.CreateInstance(list.GetType(), list)!);
        _copies[list] = copy;
        // Numbers and strings are finished by the shallow copy.
        if (!MayNeedCopy(element))
            return copy;

        for (var i = 0; i < copy.Count; i++)
            copy[i] = CopyValue(copy[i]);
        return copy;
    }

    private IDictionary CopyDictionary(IDictionary entries)
    {
        // Without the same comparer, a dictionary that ignores case would stop doing so in the
        // copy.
        var comparer = entries.GetType().GetProperty("Comparer")!.GetValue(entries);
        var copy = (IDictionary)Activator.CreateInstance(entries.GetType(), comparer)!;
        _copies[entries] = copy;
        foreach (DictionaryEntry entry in entries)
            copy[CopyValue(entry.Key)!] = CopyValue(entry.Value);
        return copy;
    }
}
