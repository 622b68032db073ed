/*
 * Reflects once over the enumerations nested in the game's data class. The prefix of the type name
 * decides whether the members name rows or plain values.
 */
using System.Reflection;
using ZParam3;

namespace ZV.Content.Design;

/// <summary>The names that the code knows: members of the value enumerations, and named rows.</summary>
internal static class DesignNames
{
    private static readonly ILookup<bool, Type> _enumsByNamesRows = typeof(ZParamData_Ziv)
        .GetNestedTypes()
        .Where(type => type.IsEnum)
        .ToLookup(type => type.Name.StartsWith("_ID_", StringComparison.Ordinal));

    public static IEnumerable<Type> ValueEnumerations => _enumsByNamesRows[false];

    /// <summary>
    /// A name found in two of these enumerations makes ToDictionary throw, even if both give it the
    /// same value.
    /// </summary>
    public static IReadOnlyDictionary<string, int> Values { get; } =
        ValueEnumerations.SelectMany(Members).ToDictionary();

    public static IReadOnlyDictionary<string, int> Rows { get; } =
        _enumsByNamesRows[true].SelectMany(Members).ToDictionary();

    /// <summary>
    /// Static fields are the members alone, without the instance field that holds an enumeration's
    /// value. The cast unboxes, so the underlying type must be int.
    /// </summary>
    public static IEnumerable<(string Name, int Value)> Members(Type enumeration) =>
        enumeration
            .GetFields(BindingFlags.Public | BindingFlags.Static)
            .Select(member => (member.Name, (int)member.GetRawConstantValue()!));
}
