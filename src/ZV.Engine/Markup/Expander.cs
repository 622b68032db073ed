/*
 * Walks a parsed markup tree and builds a new one from it. The body of a file or definition goes
 * through Apply, which binds its parameters and has Expand resolve the root; Expand works down the
 * children and comes back to Apply wherever a tag names a definition or a markup file is included.
 * Scope lives in the record's immutable properties, so a copy made by "with" opens an inner scope
 * and leaves the outer one untouched. Handed is the exception: copies share that one list, so its
 * elements are placed only once.
 */
using System.Collections.Immutable;
using System.Globalization;
using System.Text.RegularExpressions;

namespace ZV.Engine;

/// <summary>Resolves parameters, conditions, repeats, definitions and includes, leaving plain elements.</summary>
internal sealed partial record Expander
{
    /// <summary>
    /// Counts nested definitions and includes alike; it is what ends files that include each other.
    /// </summary>
    private const int MaxDepth = 32;
    private const int MaxRepeats = 10_000;

    private ImmutableDictionary<string, string> Variables { get; init; } = [];

    private ImmutableDictionary<string, MarkupNode> Definitions { get; init; } = StockParts.Definitions;

    /// <summary>What the element that uses this definition or file had inside it, until it finds its place.</summary>
    private List<MarkupNode> Handed { get; init; } = [];

    private string File { get; init; } = "";

    private int Depth { get; init; }

    /// <summary>The use of a stock part that is being expanded: faults are reported there, not in the part.</summary>
    private MarkupNode? Origin { get; init; }

    /// <summary>
    /// Matches $$, $name and ${formula:format}. In the short form an underscore can only come
    /// first, so $row_2 reads "row" and keeps "_2" as text, while ${row_2} reads the whole name.
    /// </summary>
    [GeneratedRegex(@"\$(?:\$|(?<name>[A-Za-z_][A-Za-z0-9]*)|\{(?<formula>[^}:]*)(?::(?<format>[^}]*))?\})")]
    private static partial Regex Placeholder { get; }

    public static MarkupNode Expand(MarkupNode root, AssetFile file) =>
        new Expander { File = file.Path }.Apply(root["params"], root, root.Make(root.Tag), file.Name);

    /// <summary>Whether the file can only be included, having a parameter without a default.</summary>
    public static bool NeedsArguments(MarkupNode root) => Parameters(root["params"]).Any(each => each.Default is null);

    /// <summary>
    /// "size=4, label, tint=" gives size the default "4", label none (null, so it is required) and
    /// tint an empty one, which still counts as a default.
    /// </summary>
    private static IEnumerable<(string Name, string? Default)> Parameters(string? list) =>
        from entry in MarkupValues.Split(list ?? "", ',')
        let parts = entry.Split('=', 2, StringSplitOptions.TrimEntries)
        select (parts[0], parts.ElementAtOrDefault(1));

    /// <summary>
    /// Runs after substitution and compares text, not numbers: "1.0 == 1" is false. Without a
    /// comparison, anything but an empty text, "0" or "false" holds, and a leading "!" turns the
    /// answer round.
    /// </summary>
    private static bool Holds(string condition) =>
        condition.Split("!=") is [var a, var b] ? a.Trim() != b.Trim()
        : condition.Split("==") is [var c, var d] ? c.Trim() == d.Trim()
        : condition.StartsWith('!') ? !Holds(condition[1..])
        : condition is not ("" or "0" or "false");

    /// <summary>
    /// Builds a file's or definition's body for one use. Attributes that are no parameters go on its root.
    /// </summary>
    private MarkupNode Apply(string? parameters, MarkupNode body, MarkupNode use, string? defaultName)
    {
        if (Depth > MaxDepth)
            throw use.Fault("includes itself");

        var variables = Variables;
        // Take removes each argument from the use, so that only the other attributes are left to
        // go on the root. Defaults are used as written, without substitution.
        foreach (var (name, fallback) in Parameters(parameters))
            variables = variables.SetItem(name, use.Take(name) ?? fallback ?? throw use.Fault("is missing", name));

        var inner = this with { Variables = variables, Handed = use.Children, Depth = Depth + 1 };
        if (defaultName is not null && body["name"] is null)
            use["name"] ??= defaultName;
        // Repeat and Children return from Expand before the use is merged in, so they cannot be a
        // root. A root whose "if" fails gives no element and ends in the same fault.
        return body.Tag is not ("Repeat" or "Children") && inner.Expand(body, use).ToList() is [var root]
            ? root
            : throw body.Fault("must give exactly one element");
    }

    /// <param name="use">
    /// For a body's root: what its user adds, which a definition that the root names sees too.
    /// </param>
    private IEnumerable<MarkupNode> Expand(MarkupNode source, MarkupNode? use = null)
    {
        // Works on a copy, as a definition's body is expanded again for each use.
        var node =
            Origin?.Make(source.Tag, [.. source.Attributes.Select(each => (each.Key, (string?)each.Value))])
            ?? source.Make(source.Tag).Override(source);
        // Comes before the other attributes, so a dropped element may name parameters that do not
        // exist.
        if (node.Take("if") is { } condition && !Holds(node.Checked("if", () => Substitute(condition))))
            return [];

        foreach (var (name, value) in source.Attributes.Where(each => each.Key is not ("if" or "params")))
            node[name] = node.Checked(name, () => Substitute(value));
        node.Text = node.Checked(null, () => Substitute(source.Text));

        if (node.Tag == "Repeat")
            return Repeat(node, source.Children);
        if (node.Tag == "Children")
        {
            // Emptying the shared list means that a second Children gets nothing, and that Expand
            // finds nothing left to append to the root.
            List<MarkupNode> handed = [.. Handed];
            Handed.Clear();
            return handed;
        }

        // Must precede the merge below: a Children inside takes the handed elements first, and
        // only those that none took are added at the root's end.
        node.Children.AddRange(ExpandAll(source.Children));
        if (use is not null)
        {
            node.Take("params");
            node.Override(use).Children.AddRange(use.Children);
        }
        if (!Definitions.TryGetValue(node.Tag, out var definition))
            return [node.Tag == "Include" ? Include(node) : node];

        var isStock = StockParts.Definitions.GetValueOrDefault(node.Tag) == definition;
        // Without its own entry, a definition can wrap the plain element of the same name instead
        // of expanding itself forever.
        var inner = this with { Definitions = Definitions.Remove(node.Tag), Origin = isStock ? node : Origin };
        return [inner.Apply(definition["params"], definition.Children[0], node, null)];
    }

    private List<MarkupNode> ExpandAll(List<MarkupNode> nodes)
    {
        // A definition holds for the siblings after it and what is inside them, and ends with this
        // list.
        var scope = this;
        List<MarkupNode> expanded = [];
        foreach (var node in nodes)
        {
            if (node.Tag != "Define")
                expanded.AddRange(scope.Expand(node));
            else if (node.Children.Count != 1)
                throw node.Fault("must hold exactly one element");
            else
                scope = scope with { Definitions = scope.Definitions.SetItem(node.Require("name"), node) };
        }
        return expanded;
    }

    private List<MarkupNode> Repeat(MarkupNode node, List<MarkupNode> body)
    {
        var (index, first) = (node.Take("as") ?? "i", node.Take("from", 0));
        var items = node.Take("each") is { } each ? MarkupValues.SplitList(each) : null;
        var count = items?.Length ?? node.Take<int?>("count", null) ?? throw node.Fault("needs 'count' or 'each'");
        if (count is < 0 or > MaxRepeats)
            throw node.Fault($"must be from 0 to {MaxRepeats}", "count");
        // Known attributes have been taken by now, so any left is a mistake, as is "count" beside
        // "each".
        if (node.Attributes.Keys.FirstOrDefault() is { } unknown)
            throw node.Fault("is unknown", unknown);

        List<MarkupNode> expanded = [];
        for (var i = 0; i < count; i++)
        {
            // With from 1 and count 3, the index reads 1, 2 and 3.
            var variables = Variables.SetItem(index, (first + i).ToString(CultureInfo.InvariantCulture));
            expanded.AddRange(
                (this with { Variables = items is null ? variables : variables.SetItem("item", items[i]) }).ExpandAll(
                    body
                )
            );
        }
        return expanded;
    }

    /// <summary>
    /// Splices in a markup file. Any other template, such as a model, is left for the builder to copy.
    /// </summary>
    private MarkupNode Include(MarkupNode node)
    {
        var path = node.Require("src");
        var file = Resources.FindFile(path + Markup.Extension);
        // A file that includes its own name means another kind of template, so the node keeps its
        // "src".
        if (file is null || file.Path.Equals(File, StringComparison.OrdinalIgnoreCase))
            return node;

        node.Take("src");
        var root = MarkupNode.Parse(file.ReadText(), file.Path);
        try
        {
            // The new expander hides the includer's variables and definitions, but carries Depth
            // on.
            return new Expander { File = file.Path, Depth = Depth }.Apply(root["params"], root, node, file.Name);
        }
        catch (MarkupException error) when (Depth == 1 && !error.Message.StartsWith(File, StringComparison.Ordinal))
        {
            // Only an include outside definitions in the first file adds its place, so the message
            // gains one at most.
            throw new MarkupException($"{error.Message} (included at {node.Place})");
        }
    }

    private string Substitute(string text) => text.Contains('$') ? Placeholder.Replace(text, Evaluate) : text;

    private string Evaluate(Match match)
    {
        var (name, formula, format) = (match.Groups["name"], match.Groups["formula"], match.Groups["format"]);
        if (name.Success)
            return ValueOf(name.Value);
        if (!formula.Success)
            return "$";
        // A lone parameter is returned as text, so it need not be a number.
        if (!format.Success && Variables.TryGetValue(formula.Value, out var plain))
            return plain;

        return Formula
            .Evaluate(formula.Value, ValueOf)
            .ToString(format.Success ? format.Value : "0.######", CultureInfo.InvariantCulture);
    }

    private string ValueOf(string name) =>
        Variables.GetValueOrDefault(name) ?? throw new FormatException($"there is no parameter '{name}'");
}
