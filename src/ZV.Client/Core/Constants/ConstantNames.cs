using System.Reflection;

namespace ZV;

/// <summary>
/// Lets markup take a whole number from <see cref="Constants"/> by its name, as in depth="DEPTH_MAIN_MENU".
/// </summary>
internal static class ConstantNames
{
    private static readonly Dictionary<string, int> _numbers = typeof(Constants)
        .GetFields(BindingFlags.Public | BindingFlags.Static)
        .Where(field => field.IsLiteral && field.FieldType == typeof(int))
        .ToDictionary(field => field.Name, field => (int)field.GetRawConstantValue()!);

    [MarkupValue]
    private static int? Number(string name) => _numbers.TryGetValue(name, out var value) ? value : null;
}
