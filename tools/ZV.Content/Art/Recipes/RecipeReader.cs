/*
 * Turns recipe text into a tree of lines with its variables filled in and its loops, conditions
 * and calls worked out. Read parses the text and hands it to Expand, which walks the lines in
 * order and adds what remains to an output list. Variables travel in an immutable Scope that
 * Expand takes and returns, while definitions and used kits stay in the reader and outlive a Read.
 * So a reader serves one recipe: in a second, a kit already used would be skipped and its
 * variables would be missing.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using Variables = System.Collections.Immutable.ImmutableDictionary<string, string>;

namespace ZV.Content.Art;

/// <summary>
/// Reads a recipe, working out "use", "set", "define", "repeat", "each" and "if". Other lines are the step's.
/// </summary>
/// <param name="findKit">The file and text of a kit, or null when there is none of that name.</param>
public sealed partial class RecipeReader(Func<string, (string File, string Text)?> findKit)
{
    /// <summary>
    /// Compared with the depth of the calling scope, which is 0 outside definitions, so 33 calls
    /// can nest and the 34th is a fault instead of a stack overflow.
    /// </summary>
    private const int DeepestCall = 32;

    /// <summary>
    /// Filled as "define" lines are reached, so a definition must come before its first call, and a
    /// later one of the same name replaces it.
    /// </summary>
    private readonly Dictionary<string, RecipeSource> _definitions = [];
    private readonly HashSet<string> _usedKits = [];

    /// <param name="Caller">The line that called the definition being expanded, and the scope that it stood in.</param>
    private sealed record Scope(Variables Values, (RecipeSource Line, Scope Scope)? Caller = null, int Depth = 0)
    {
        /// <summary>
        /// Ends a fault's text with the line outside all definitions, as its mistake may only show inside a kit.
        /// </summary>
        public string CalledBy =>
            Caller is not var (line, outer) ? ""
            : outer.Caller is null ? $" (called by {line.Place})"
            : outer.CalledBy;
    }

    /// <summary>
    /// A bare name ends at an underscore: "$a_b" is a followed by "_b", while "${a_b}" is one name.
    /// </summary>
    [GeneratedRegex(@"\$(?:\{(?<name>\w+)\}|(?<name>[A-Za-z][A-Za-z0-9]*))")]
    private static partial Regex Variable { get; }

    /// <summary>
    /// Needs a number and then an operator, so "3*2" is a sum, while "-3", "1,2" and "C4" stay as
    /// written.
    /// </summary>
    [GeneratedRegex(@"^[-(]*[\d.]+\)*[-+*/%][-+*/%().\d]+$")]
    private static partial Regex Arithmetic { get; }

    public List<RecipeLine> Read(string file, string text)
    {
        List<RecipeLine> lines = [];
        Expand(RecipeSource.Parse(file, text), new Scope(Variables.Empty), lines);
        return lines;
    }

    /// <summary>A definition sees its caller's variables. Its parameters are given in order, or by name.</summary>
    private static Scope Call(RecipeSource definition, RecipeLine call, RecipeSource source, Scope outer)
    {
        if (outer.Depth > DeepestCall)
            throw call.Fault($"'{call.Command}' calls itself");

        var scope = new Scope(outer.Values, (source, outer), outer.Depth + 1);
        var parameters = definition.Tokens[2..];
        if (call.Words.Count > parameters.Length)
            throw call.Fault($"'{call.Command}' takes no '{call.Words[^1]}'");

        foreach (var (index, parameter) in parameters.Select(text => text.Split('=', 2)).Index())
        {
            // The name wins, then the word at the parameter's position, then the default. A
            // default is filled from the scope built so far, so it can use earlier parameters:
            // with "define box w h=$w*2", the call "box 3" gives w=3 and h=6.
            var value =
                call.Text(parameter[0])
                ?? call.Words.ElementAtOrDefault(index)
                ?? (parameter is [_, var fallback] ? Fill(fallback, definition, scope) : null)
                ?? throw call.Fault($"'{call.Command}' needs '{parameter[0]}'");
            scope = With(scope, parameter[0], value, call);
        }
        call.CheckAllUsed();
        return scope;
    }

    // A sum is worked out at once, so that "$a*2" doubles all of it.
    private static Scope With(Scope scope, string name, string value, RecipeLine line)
    {
        if (Arithmetic.IsMatch(value))
            value = line.ToNumber(value).ToString("0.######", CultureInfo.InvariantCulture);
        return scope with { Values = scope.Values.SetItem(name, value) };
    }

    private static string Fill(string token, RecipeSource source, Scope scope) =>
        Variable.Replace(
            token,
            use =>
                scope.Values.GetValueOrDefault(use.Groups["name"].Value)
                ?? throw new RecipeException(source.Place, $"'{use.Value}' is not set{scope.CalledBy}")
        );

    /// <summary>
    /// Returns the scope as the last line left it, which is how a "set" reaches its later siblings.
    /// A caller that drops the result ends those variables there.
    /// </summary>
    private Scope Expand(List<RecipeSource> sources, Scope scope, List<RecipeLine> output)
    {
        foreach (var source in sources)
        {
            if (source.Tokens is ["define", var name, ..])
                _definitions[name] = source;
            else
                scope = Expand(source, scope, output);
        }
        return scope;
    }

    private Scope Expand(RecipeSource source, Scope scope, List<RecipeLine> output)
    {
        var line = new RecipeLine(
            source.Place,
            [.. source.Tokens.Select(token => Fill(token, source, scope))],
            scope.CalledBy
        );
        switch (line.Command)
        {
            case "use":
                // A name is stored before its kit is expanded, so kits that use each other do not
                // recurse.
                return line
                    .Words.Where(_usedKits.Add)
                    .Aggregate(scope, (so, kit) => Expand(Kit(kit, line), so, output));
            case "set":
                // The whole line was filled beforehand, so in "set a=1 b=$a" b gets the value that
                // a had earlier.
                return line.TakeRest().Aggregate(scope, (so, option) => With(so, option.Key, option.Value, line));
            case "repeat":
                var count = Math.Max((int)line.ToNumber(line.Word(0, "a count")), 0);
                Loop(Enumerable.Range(0, count).Select(i => i.ToString()), line.Text("as") ?? "i");
                break;
            case "each":
                Loop(line.Words, line.Text("as") ?? "item");
                break;
            case "if" or "unless":
                // "if $kind wood stone" keeps its lines when kind is wood or stone, "unless" when
                // it is neither. Returning the scope lets a "set" in here last beyond the block.
                if (line.Words.Skip(1).Contains(line.Word(0, "a value and its matches")) == (line.Command == "if"))
                    return Expand(source.Children, scope, output);

                break;
            // The caller's lines are expanded in the caller's scope, so they do not see this
            // definition's parameters.
            case "children" when scope.Caller is var (call, outer):
                Expand(call.Children, outer, output);
                break;
            case var name when _definitions.TryGetValue(name, out var definition):
                Expand(definition.Children, Call(definition, line, source, scope), output);
                break;
            default:
                Expand(source.Children, scope, line.Children);
                output.Add(line);
                break;
        }
        return scope;

        void Loop(IEnumerable<string> values, string variable)
        {
            // Each turn starts from the scope before the loop, so a "set" in the body is gone by
            // the next turn.
            foreach (var value in values)
                Expand(source.Children, With(scope, variable, value, line), output);
        }
    }

    private List<RecipeSource> Kit(string name, RecipeLine line) =>
        findKit(name) is var (file, text)
            ? RecipeSource.Parse(file, text)
            : throw line.Fault($"there is no kit '{name}'");
}
