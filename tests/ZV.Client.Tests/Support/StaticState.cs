/*
 * Takes a snapshot of the static fields of the given classes and their bases, and writes it back
 * on Restore. The constructor walks the object graph: Remember records a field's value and passes
 * it to RememberContents, which enters arrays and state-holding objects and calls Remember for
 * their fields. Both add actions to _restores, which Restore replays in that order. Objects keep
 * their identity, since values go back into the same instances.
 */
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text;

namespace ZV.Tests;

/// <summary>
/// Remembers the statics of some classes, and the collections and game objects they hold, and puts them back in place.
/// </summary>
internal sealed class StaticState
{
    private const BindingFlags Declared = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private readonly HashSet<object> _seen = new(ReferenceEqualityComparer.Instance);
    private readonly List<Action> _restores = [];

    public StaticState(IEnumerable<Type> types)
    {
        // Base classes are where a singleton's slot is.
        var owners = types
            .SelectMany(WithBases)
            .Where(type => IsOurs(type) && !type.ContainsGenericParameters && !type.FullName!.Contains('<'))
            .Distinct()
            .ToList();
        // Runs the static constructors before any field is read, so the snapshot holds initialised
        // values even where one class's constructor changes another's statics.
        owners.ForEach(type => RuntimeHelpers.RunClassConstructor(type.TypeHandle));
        foreach (var field in owners.SelectMany(type => type.GetFields(Declared | BindingFlags.Static)))
        {
            if (!field.IsLiteral)
                Remember(null, field);
        }
    }

    public void Restore() => _restores.ForEach(restore => restore());

    private static IEnumerable<Type> WithBases(Type? type) => type is null ? [] : [type, .. WithBases(type.BaseType)];

    private static bool IsOurs(Type type) => type.Assembly.GetName().Name!.StartsWith("ZV.");

    private static bool HoldsState(Type type) =>
        (IsOurs(type) && !type.IsAssignableTo(typeof(EngineObject)))
        || type.Namespace is "System.Collections.Generic"
        || type == typeof(StringBuilder);

    private void Remember(object? owner, FieldInfo field)
    {
        var value = field.GetValue(owner);
        // A static readonly field can't be set again, and a struct's field would be set in a boxed
        // copy. Their contents are still followed.
        if (!(field.IsStatic && field.IsInitOnly) && owner is not ValueType)
            _restores.Add(() => field.SetValue(owner, value));
        RememberContents(value);
    }

    private void RememberContents(object? value)
    {
        // Marking a value as seen before going into it ends cycles, and keeps shared objects from
        // being recorded twice.
        if (value is null or Enum or Delegate || !(value is Array || HoldsState(value.GetType())) || !_seen.Add(value))
            return;

        if (value is Array array)
        {
            var copy = (Array)array.Clone();
            _restores.Add(() => Array.Copy(copy, array, copy.Length));
            foreach (var element in copy)
                RememberContents(element);
            return;
        }

        foreach (
            var field in WithBases(value.GetType()).SelectMany(type => type.GetFields(Declared | BindingFlags.Instance))
        )
            Remember(value, field);
    }
}
