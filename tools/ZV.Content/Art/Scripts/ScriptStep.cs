/*
 * Turns each "script" line into a JSON document with two parts. The "on" lines under it become
 * events, and its other lines become the register of declarations. No option is ever asked for
 * here, so any "name=value" in a script ends as a fault when the base class checks the lines.
 */
using System.Text.Json;

namespace ZV.Content.Art;

/// <summary>Compiles the *.script recipes to the documents that say what happens on a map.</summary>
public sealed class ScriptStep() : RecipeStep(".script")
{
    private const string Folder = "GameData/MapEvent";

    protected override void Compile(List<RecipeLine> lines, JobOutput output)
    {
        foreach (var line in lines)
        {
            if (line.Command != "script")
                throw line.Unknown();

            output.Files[$"{Folder}/{line.Word(0, "a name")}.json"] = JsonSerializer.SerializeToUtf8Bytes(
                new { Register = Declarations(line), Event = line.Children.Where(IsEvent).Select(Event) }
            );
        }
    }

    private static bool IsEvent(RecipeLine line) => line.Command == "on";

    /// <summary>
    /// "declare Kind value..." adds an entry to the kind's list; "land Type" is the only value of its own.
    /// </summary>
    private static Dictionary<string, object> Declarations(RecipeLine script)
    {
        Dictionary<string, object> register = [];
        foreach (var line in script.Children.Where(line => !IsEvent(line)))
        {
            // A second "land" replaces the first, whereas "declare" lines of one kind add up.
            if (line.Command == "land")
                register["DefaultLandType"] = line.Words;
            else if (line.Command != "declare")
                throw line.Unknown();
            else if (register.GetValueOrDefault(line.Word(0, "a kind")) is List<object[]> entries)
                entries.Add(Values(line));
            else
                register[line.Words[0]] = new List<object[]> { Values(line) };
        }
        return register;
    }

    /// <summary>
    /// Whole numbers become JSON numbers and other words stay strings, hence the object array:
    /// "declare Kind 5 key" gives [5,"key"].
    /// </summary>
    private static object[] Values(RecipeLine line) =>
        [.. line.Words.Skip(1).Select(word => int.TryParse(word, out var number) ? number : (object)word)];

    /// <summary>
    /// Words stay strings here, even numbers. An action's command is not checked but becomes the
    /// first element of its array.
    /// </summary>
    private static object Event(RecipeLine line) =>
        new
        {
            Condition = line.Words,
            Action = line.Children.Select(action => new[] { action.Command }.Concat(action.Words)),
        };
}
