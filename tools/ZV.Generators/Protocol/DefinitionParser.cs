/*
 * Reads definition text into the shared Definitions with a small line-based state machine. An
 * unindented line is a heading or a message, and an indented one is a member of the record or enum
 * opened last. The current namespace and protocol stay in force until the next heading of their
 * kind. A line that does not fit is recorded as an error and parsing continues.
 */
using System.Text.RegularExpressions;

namespace ZV.Generators.Protocol;

/// <summary>Reads one protocol definition file, line by line; docs/protocol.md describes the format.</summary>
internal sealed class DefinitionParser(Definitions definitions, string path)
{
    private static readonly Regex _heading = new(@"^(namespace|protocol|record|enum) (\w+)$");
    /// <summary>
    /// Five digits still allow 99999; ParseMessage refuses what does not fit a ushort.
    /// </summary>
    private static readonly Regex _messageLine = new(@"^(\d{1,5}) (\w+)\((.*)\)$");
    /// <summary>
    /// Accepts "List&lt;Item&gt; items", "Item? item" and "int count", but no optional list.
    /// </summary>
    private static readonly Regex _fieldText = new(
        @"^(?:List<(?<list>\w+)>|(?<plain>\w+)(?<optional>\?)?) (?<name>\w+)$"
    );
    private static readonly Regex _memberLine = new(@"^\w+ = -?\d+$");

    private string? _namespace;
    private string? _protocol;
    /// <summary>
    /// The record or enum that takes the indented lines, or null when none is open.
    /// </summary>
    private object? _openType;

    public void Parse(string text)
    {
        var number = 0;
        foreach (var line in text.Split('\n'))
        {
            // Lines are numbered from 0.
            var place = new Place(path, number++);
            // Cuts the comment and, through Trim, a trailing carriage return. Blank and comment
            // lines are skipped and leave the open type open.
            var code = line.Split('#')[0].Trim();
            if (code.Length == 0)
                continue;
            // A space in the first column makes a member; a tab does not.
            if (!(line[0] == ' ' ? ParseMember(place, code) : ParseDeclaration(place, code)))
                definitions.Errors.Add(new(place, $"'{code}' is not understood here"));
        }
    }

    private static Field? ParseField(Place place, string text)
    {
        if (_fieldText.Match(text) is not { Success: true, Groups: var groups })
            return null;

        var isList = groups["list"].Success;
        var element = groups[isList ? "list" : "plain"].Value;
        var field = new Field(place, element, isList, groups["optional"].Success, groups["name"].Value);
        // "name title" becomes a string field that is read with ReadName instead of Read.
        return element == "name" ? field with { Element = "string", Reader = "ReadName" } : field;
    }

    private bool ParseDeclaration(Place place, string code)
    {
        // Closed before the line is understood, so members below a bad heading are reported rather
        // than added to the previous type.
        _openType = null;
        if (_messageLine.Match(code) is { Success: true } message)
            return ParseMessage(place, message);

        // A line that does not match gives empty groups and falls through to the default case, as
        // does a record or enum before any namespace.
        var heading = _heading.Match(code);
        var name = heading.Groups[2].Value;
        switch (heading.Groups[1].Value)
        {
            case "namespace":
                _namespace = name;
                return true;
            case "protocol":
                _protocol = name;
                return true;
            case "record" when _namespace is not null:
                definitions.Records.Add(Open(new RecordDefinition(place, _namespace, name, [])));
                return true;
            case "enum" when _namespace is not null:
                definitions.Enums.Add(Open(new EnumDefinition(place, _namespace, name, [])));
                return true;
            default:
                return false;
        }
    }

    /// <summary>
    /// The same object is already in the definitions, so members added later through _openType
    /// reach it there.
    /// </summary>
    private T Open<T>(T type)
    {
        _openType = type;
        return type;
    }

    private bool ParseMember(Place place, string code)
    {
        switch (_openType)
        {
            case RecordDefinition record when ParseField(place, code) is { } field:
                record.Fields.Add(field);
                return true;
            case EnumDefinition enumeration when _memberLine.IsMatch(code):
                enumeration.Members.Add(code);
                return true;
            default:
                return false;
        }
    }

    private bool ParseMessage(Place place, Match line)
    {
        if (_protocol is null || !ushort.TryParse(line.Groups[1].Value, out var id))
            return false;

        List<Field> arguments = [];
        // Dropping empty entries lets "()" mean no arguments.
        foreach (var text in line.Groups[3].Value.Split([','], StringSplitOptions.RemoveEmptyEntries))
        {
            // One bad or optional argument refuses the whole message, which is added after all of
            // them have parsed.
            if (ParseField(place, text.Trim()) is not { IsOptional: false } argument)
                return false;

            arguments.Add(argument);
        }
        definitions.Messages.Add(new(place, _protocol, id, line.Groups[2].Value, arguments));
        return true;
    }
}
