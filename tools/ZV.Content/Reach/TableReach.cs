/*
 * Reports tables that the client's source mentions through a data accessor but that hold no rows.
 * The names are gathered by searching the text of the C# files, and then compared with the
 * schema's tables.
 */
using System.Text.RegularExpressions;
using ZParam3;

namespace ZV.Content.Reach;

/// <summary>Every table that the game reads has a row.</summary>
internal sealed partial class TableReach : ReachRule
{
    private const string Client = "src/ZV.Client";
    private const string Definitions = "src/ZV.DesignData/Definitions/tables.def";

    /// <summary>
    /// Matches only what follows the prefix: both "GetData_Map" and "GetAllData_Map" yield "Map".
    /// </summary>
    [GeneratedRegex(@"(?<=\b(Get|GetAll)?[Dd]ata_)\w+")]
    private static partial Regex Accessor { get; }

    protected override IEnumerable<(string, ContentFault)> Unmet(ContentSurvey survey)
    {
        // The client and the definitions are looked for beside the design folder, under its
        // parent.
        var home = Path.GetDirectoryName(survey.Root)!;
        var read = ContentStep
            .Files(home, Client, "*.cs")
            .Where(file => !file.Contains("/obj/"))
            .SelectMany(file => Accessor.Matches(File.ReadAllText(file)))
            .Select(access => access.Value)
            .ToHashSet();
        return from table in DesignSchema.Tables
            where read.Contains(table.Name) && survey.Data.GetTable(table.Id) is not { Count: > 0 }
            // An empty table has no row to point at, so the fault is placed on the first line of
            // the definitions.
            select (
                table.Name,
                new ContentFault(
                    new(Path.Combine(home, Definitions), 1),
                    $"the game reads {table.Name}, which is empty"
                )
            );
    }
}
