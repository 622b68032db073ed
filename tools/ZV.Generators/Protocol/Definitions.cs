namespace ZV.Generators.Protocol;

/// <summary>Where a definition stands, for error messages.</summary>
internal sealed record Place(string Path, int Line);

/// <summary>A fault in a definition file.</summary>
internal sealed record DefinitionError(Place Place, string Text);

/// <summary>A field of a record or an argument of a message.</summary>
internal sealed record Field(Place Place, string Element, bool IsList, bool IsOptional, string Name)
{
    public string Type => IsList ? $"List<{Element}>" : Element;

    /// <summary>The method that reads it.</summary>
    public string Reader { get; init; } = "Read";
}

/// <summary>A record: its fields in wire order.</summary>
internal sealed record RecordDefinition(Place Place, string Namespace, string Name, List<Field> Fields);

/// <summary>An enumeration: its members as "Name = value".</summary>
internal sealed record EnumDefinition(Place Place, string Namespace, string Name, List<string> Members);

/// <summary>A message of one direction of a protocol: its arguments in wire order.</summary>
internal sealed record MessageDefinition(Place Place, string Protocol, int Id, string Name, List<Field> Arguments);

/// <summary>Everything that the definition files of a project declare.</summary>
internal sealed class Definitions
{
    public List<RecordDefinition> Records { get; } = [];
    public List<EnumDefinition> Enums { get; } = [];
    public List<MessageDefinition> Messages { get; } = [];
    public List<DefinitionError> Errors { get; } = [];
}
