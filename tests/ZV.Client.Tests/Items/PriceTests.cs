/*
 * Scans the game's own compiled methods to find price columns that are read both in ZV.UI and in
 * ZV.Network. ColumnsReadBy looks for field loads, Resolve turns each token into a row and column
 * name, and PriceColumn keeps those that look like prices.
 */
using System.Reflection;
using System.Text.RegularExpressions;

namespace ZV.Tests;

public sealed partial class PriceTests
{
    private const byte LoadField = 0x7B;
    /// <summary>
    /// Tokens are stored low byte first, so the table number is the fifth byte of the instruction.
    /// This one marks a member reference, as used for rows defined in another assembly.
    /// </summary>
    private const byte FieldOfOtherAssembly = 0x0A;
    private const BindingFlags Declared =
        BindingFlags.DeclaredOnly
        | BindingFlags.Public
        | BindingFlags.NonPublic
        | BindingFlags.Instance
        | BindingFlags.Static;

    [GeneratedRegex(@"\.\w*(Cost\w|Price(?!Param)|Gold|Dia|Ruby|Need|Material)")]
    private static partial Regex PriceColumn { get; }

    /// <summary>
    /// A window and the offline answer that both read a price's column would part when its rule changes.
    /// </summary>
    [Fact]
    public void WindowsAndAnswersTakePricesFromTheRules()
    {
        var readers = typeof(Price)
            .Assembly.GetTypes()
            .Where(type => type.Namespace is "ZV.UI" or "ZV.Network")
            .SelectMany(type => ColumnsReadBy(type).Select(column => (Column: column, type.Namespace)))
            .ToLookup(read => read.Column, read => read.Namespace);
        var twice = readers.Where(column => column.Distinct().Count() > 1).Select(column => column.Key).Order();
        Assert.True(!twice.Any(), string.Join('\n', twice));
    }

    /// <summary>
    /// Every offset is tried without decoding instructions, so a match may fall inside an operand.
    /// </summary>
    private static IEnumerable<string> ColumnsReadBy(Type type) =>
        from method in type.GetMethods(Declared).Concat<MethodBase>(type.GetConstructors(Declared))
        let code = method.GetMethodBody()?.GetILAsByteArray() ?? []
        from at in Enumerable.Range(0, Math.Max(0, code.Length - 4))
        where code[at] == LoadField && code[at + 4] == FieldOfOtherAssembly
        let field = Resolve(type.Module, BitConverter.ToInt32(code, at + 1))
        where field is not null && PriceColumn.IsMatch(field)
        select field;

    private static string? Resolve(Module module, int token)
    {
        try
        {
            return module.ResolveField(token) is { DeclaringType: { } row } field && row.Name.StartsWith("Data_")
                ? $"{row.Name}.{field.Name}"
                : null;
        }
        catch (ArgumentException)
        {
            // Such a false match can yield a token that is no field, which ResolveField rejects by
            // throwing.
            return null;
        }
    }
}
