/*
 * A Roslyn source generator that turns the project's additional files into the design-data
 * sources. Without tables.def it emits nothing, and without ids.def or enums.def just the short
 * names. With all three it first fills a NameRegistry, which reports faults as diagnostics, and
 * then writes four sources.
 */
using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using ZParam3.Schema;

namespace ZV.Generators.DesignData;

/// <summary>
/// Generates the design-data store, or only its short names for a project that is given tables.def alone.
/// </summary>
[Generator]
public sealed class DesignDataGenerator : IIncrementalGenerator
{
    /// <summary>
    /// Collect hands over all files as one array, because the output depends on several of them
    /// together.
    /// </summary>
    public void Initialize(IncrementalGeneratorInitializationContext context) =>
        context.RegisterSourceOutput(context.AdditionalTextsProvider.Collect(), Generate);

    private static void Generate(SourceProductionContext context, ImmutableArray<AdditionalText> files)
    {
        AdditionalText? Find(string name) => files.FirstOrDefault(file => Path.GetFileName(file.Path) == name);

        if (Find("tables.def") is not { } tableFile)
            return;

        var tables = TableSchema.ParseAll(tableFile.GetText()!.ToString());
        if (Find("ids.def") is not { } idFile || Find("enums.def") is not { } enumFile)
        {
            context.AddSource("ShortNames.g.cs", DesignSource.ShortNames(tables));
            return;
        }

        var names = new NameRegistry(tables, context.ReportDiagnostic);
        names.AddIds(idFile);
        // Sorting by path makes the result, and which of two clashing names gets reported,
        // independent of the order in which files arrive.
        foreach (var file in files.Where(file => Path.GetExtension(file.Path) == ".txt").OrderBy(file => file.Path))
            names.AddTexts(file);

        context.AddSource("Tables.g.cs", DesignSource.Tables(tables));
        context.AddSource("TextInfo.g.cs", DesignSource.TextInfo(tables));
        context.AddSource("Enumerations.g.cs", DesignSource.Enumerations(enumFile.GetText()!.ToString()));
        context.AddSource("NamedIds.g.cs", DesignSource.NamedIds(tables, names));
    }
}
