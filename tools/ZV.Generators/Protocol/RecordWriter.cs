/*
 * Produces the C# source for one namespace, first its enums and then a class for each record. Each
 * class can start with defaults, read itself from a message, write itself and copy itself.
 * StartValue and OwnValue decide per field what the constructor and the copy need, and return null
 * where nothing is to be written.
 */
using System.Text;

namespace ZV.Generators.Protocol;

/// <summary>Writes the records and enumerations of one namespace.</summary>
internal static class RecordWriter
{
    public static string Write(Definitions definitions, string space)
    {
        // Tells records from other types as seen from this namespace.
        var types = new TypeTable(definitions, space);
        var code = new StringBuilder($"namespace {space};\n\n");
        foreach (var enumeration in definitions.Enums.Where(e => e.Namespace == space))
            code.Append($"public enum {enumeration.Name} {{ {string.Join(", ", enumeration.Members)} }}\n");
        foreach (var record in definitions.Records.Where(r => r.Namespace == space))
            code.Append(Write(record, types));
        return code.ToString();
    }

    // Start values are set by the public constructor, not by initialisers, so that reading makes nothing twice.
    private static string Write(RecordDefinition record, TypeTable types)
    {
        var name = record.Name;
        // Fields are visited in definition order, so the generated reading constructor and Write
        // agree on the wire order.
        string Each(Func<Field, string> text) => string.Concat(record.Fields.Select(text));

        // The generated Copy starts from MemberwiseClone, which shares references. Lists and
        // nested records are therefore replaced before the change callback runs, so adding to a
        // list of the copy leaves the source alone. A list of records copies each element too,
        // while a list of other types copies just the list. An optional record is copied with
        // "?.", so an absent one stays absent.
        return $$"""

            public sealed class {{name}} : IWireRecord<{{name}}>
            {
            {{Each(f => $"    public {f.Type}{(f.IsOptional ? "?" : "")} {f.Name};\n")}}
                public {{name}}() { {{Each(f => StartValue(f, types) is { } value ? $"{f.Name} = {value}; " : "")}}}
                private {{name}}(Message __m) { {{Each(f => $"Marshaler.{f.Reader}(__m, out {f.Name}); ")}}}
                static int IWireRecord<{{name}}>.SmallestSize => {{types.SmallestSize(record)}};
                static {{name}} IWireRecord<{{name}}>.Read(Message __m) => new(__m);
                void IWireRecord<{{name}}>.Write(Message __m) { {{Each(f => $"Marshaler.Write(__m, {f.Name}); ")}}}
                public {{name}} Copy(Action<{{name}}>? change = null)
                {
                    var copy = ({{name}})MemberwiseClone();
            {{Each(f => OwnValue(f, types) is { } value ? $"        copy.{f.Name} = {value};\n" : "")}}
                    change?.Invoke(copy);
                    return copy;
                }
            }

            """;
    }

    /// <summary>
    /// The order of the cases matters: an optional record stays null instead of getting new(), and
    /// a List&lt;string&gt; starts as [] instead of an empty string. Numbers and enums return null
    /// and keep their default, so an int field adds nothing to the constructor.
    /// </summary>
    private static string? StartValue(Field field, TypeTable types) =>
        field switch
        {
            { IsOptional: true } => null,
            { IsList: true } => "[]",
            { Element: "string" } => "\"\"",
            _ => types.IsRecord(field.Element) ? "new()" : null,
        };

    /// <summary>What a copy holds in place of a list or record that it would otherwise share.</summary>
    private static string? OwnValue(Field field, TypeTable types) =>
        (field.IsList, types.IsRecord(field.Element)) switch
        {
            (true, true) => $"{field.Name}.ConvertAll(element => element.Copy())",
            (true, false) => $"[.. {field.Name}]",
            (false, true) => field.Name + (field.IsOptional ? "?" : "") + ".Copy()",
            _ => null,
        };
}
