/*
 * Wraps each instance field and writable property of a type in one object that reads and writes
 * both kinds alike. Of lists a type's members by recursion through its bases, and Find looks a
 * name up in an index that ByKey builds from that list. Both results are cached per type and
 * handed out uncopied, so callers must not change the arrays.
 */
using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace ZV.Engine;

/// <summary>An instance field or settable property, of any visibility, that markup and copying can reach.</summary>
public sealed class Member
{
    /// <summary>What a type itself declares for its instances, of any visibility.</summary>
    public const BindingFlags Declared =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly ConcurrentDictionary<Type, Member[]> _members = [];
    private static readonly ConcurrentDictionary<Type, Dictionary<string, Member>> _byKey = [];

    /// <summary>
    /// The constructor sets one of these two; a null _field sends each access to the property.
    /// </summary>
    private readonly FieldInfo? _field;
    private readonly PropertyInfo? _property;

    public string Name { get; }

    public Type Type { get; }

    internal bool IsField => _field is not null;

    internal bool IsRuntime { get; }

    internal bool IsAuthored { get; }

    internal bool IsStock { get; }

    internal bool IsOpen => IsPublic || IsAuthored;

    internal bool CanRead => _property?.CanRead ?? true;

    internal NullabilityInfo Nullability =>
        _field is null ? new NullabilityInfoContext().Create(_property!) : new NullabilityInfoContext().Create(_field);

    /// <summary>
    /// A property is judged by its getter, so one with a private getter or none ranks as private.
    /// </summary>
    private bool IsPublic => _field?.IsPublic ?? _property!.GetMethod?.IsPublic ?? false;

    /// <summary>
    /// Finds a member whatever its case and leading underscores; a public one wins over a private one.
    /// </summary>
    public static Member? Find(Type type, string name)
    {
        // The index holds names as written and without leading underscores. The second lookup
        // serves a name with more underscores than the member has, such as __speed for speed.
        var members = _byKey.GetOrAdd(type, ByKey);
        return members.GetValueOrDefault(name) ?? members.GetValueOrDefault(name.TrimStart('_'));
    }

    /// <summary>
    /// An exception from a getter arrives as it was thrown, not inside a TargetInvocationException.
    /// </summary>
    public object? Get(object target) =>
        _field is null
            ? _property!.GetValue(target, BindingFlags.DoNotWrapExceptions, null, null, null)
            : _field.GetValue(target);

    public void Set(object target, object? value)
    {
        if (_field is null)
            _property!.SetValue(target, value, BindingFlags.DoNotWrapExceptions, null, null, null);
        else
            _field.SetValue(target, value);
    }

    /// <summary>The members of a class, those of its base first.</summary>
    internal static Member[] Of(Type? type) =>
        type is null || type == typeof(Behaviour) || type == typeof(Component) || type == typeof(EngineObject)
            ? []
            : _members.GetOrAdd(type, Read);

    private Member(MemberInfo info)
    {
        _field = info as FieldInfo;
        _property = info as PropertyInfo;
        Name = info.Name;
        Type = _field?.FieldType ?? _property!.PropertyType;
        IsStock = info.DeclaringType!.Assembly.IsDefined(typeof(StockComponentsAttribute));
        // Must be set before IsAuthored, which reads it.
        IsRuntime = info.IsDefined(typeof(RuntimeAttribute));
        IsAuthored =
            info.IsDefined(typeof(AuthoredAttribute))
            || (_field is { IsPublic: true, IsInitOnly: false } && !IsRuntime && CopyMap.IsLayoutData(Type));
    }

    private static Member[] Read(Type type)
    {
        // Leaves out the backing fields of auto-properties, which would otherwise be listed beside
        // the properties themselves.
        var fields = type.GetFields(Declared).Where(each => !each.IsDefined(typeof(CompilerGeneratedAttribute)));
        var properties = type.GetProperties(Declared).Where(each => each.CanWrite && each.GetIndexParameters() is []);
        return [.. Of(type.BaseType), .. fields.Concat<MemberInfo>(properties).Select(each => new Member(each))];
    }

    private static Dictionary<string, Member> ByKey(Type type)
    {
        Dictionary<string, Member> members = new(StringComparer.OrdinalIgnoreCase);
        // Reversing puts derived members first, the stable sort then moves public ones ahead, and
        // TryAdd keeps the first holder of a key. With a public Speed and a private _speed,
        // "speed" finds the former and "_speed" the latter.
        foreach (var member in Of(type).Reverse().OrderBy(each => !each.IsPublic))
        {
            members.TryAdd(member.Name, member);
            members.TryAdd(member.Name.TrimStart('_'), member);
        }
        return members;
    }
}
