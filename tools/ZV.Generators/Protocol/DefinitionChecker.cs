/*
 * Runs over the parsed definitions and appends what it finds to their own error list, so it must
 * come after the parsing. Record fields are checked per namespace and message arguments against
 * the shared one, each through a TypeTable. Repeated ids and names are then sought across
 * everything.
 */
namespace ZV.Generators.Protocol;

/// <summary>Finds the faults that only show across lines and files.</summary>
internal static class DefinitionChecker
{
    public static void Check(Definitions definitions)
    {
        var errors = definitions.Errors;
        foreach (var space in definitions.Records.GroupBy(record => record.Namespace))
        {
            var types = new TypeTable(definitions, space.Key);
            errors.AddRange(CheckFields(types, space.SelectMany(record => record.Fields)));
            // A record that holds itself would construct itself without end, since nested records
            // are created in the constructor.
            errors.AddRange(
                space.Where(types.IsEndless).Select(r => new DefinitionError(r.Place, $"{r.Name} contains itself"))
            );
        }

        var messages = definitions.Messages;
        var shared = new TypeTable(definitions, ProtocolWriter.RecordNamespace);
        errors.AddRange(CheckFields(shared, messages.SelectMany(message => message.Arguments)));
        // The texts are compared, so the same id in two protocols clashes, and so do a record and
        // an enum of one name in one namespace.
        errors.AddRange(
            Repeats([
                .. messages.Select(m => (m.Place, $"The id {m.Id}")),
                .. messages.Select(m => (m.Place, $"{m.Protocol}.{m.Name}")),
                .. definitions.Records.Select(r => (r.Place, $"{r.Namespace}.{r.Name}")),
                .. definitions.Enums.Select(e => (e.Place, $"{e.Namespace}.{e.Name}")),
            ])
        );
    }

    private static IEnumerable<DefinitionError> CheckFields(TypeTable types, IEnumerable<Field> fields)
    {
        foreach (var field in fields)
        {
            // The unknown type is tested first, so a field yields at most one error.
            if (!types.IsKnown(field.Element))
                yield return new(field.Place, $"The type {field.Element} is not defined");
            else if (field.IsOptional && !types.IsRecord(field.Element))
                yield return new(field.Place, "Only a nested record may start absent");
        }
    }

    /// <summary>
    /// The first use stands and each later one is reported: three uses give two errors.
    /// </summary>
    private static IEnumerable<DefinitionError> Repeats(List<(Place Place, string Name)> names) =>
        names
            .GroupBy(entry => entry.Name)
            .SelectMany(same => same.Skip(1))
            .Select(entry => new DefinitionError(entry.Place, $"{entry.Name} is defined twice"));
}
