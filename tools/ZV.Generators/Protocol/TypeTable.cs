namespace ZV.Generators.Protocol;

/// <summary>The types that the fields of one namespace may have.</summary>
internal sealed class TypeTable(Definitions definitions, string space)
{
    private const int EnumSize = 4;

    private static readonly Dictionary<string, int> _builtInSizes = new()
    {
        ["bool"] = 1,
        ["byte"] = 1,
        ["string"] = 1,
        ["short"] = 2,
        ["ushort"] = 2,
        ["int"] = 4,
        ["uint"] = 4,
        ["float"] = 4,
        ["ErrorKind"] = 4,
        ["long"] = 8,
        ["ulong"] = 8,
        ["double"] = 8,
        ["Vector3"] = 12,
        ["Guid"] = 16,
    };

    private readonly ILookup<string, RecordDefinition> _records = definitions
        .Records.Where(record => record.Namespace == space)
        .ToLookup(record => record.Name);

    private readonly HashSet<string> _enums =
    [
        .. definitions.Enums.Where(e => e.Namespace == space).Select(e => e.Name),
    ];

    public bool IsRecord(string type) => _records.Contains(type);

    public bool IsKnown(string type) => _builtInSizes.ContainsKey(type) || _enums.Contains(type) || IsRecord(type);

    /// <summary>Whether the record nests itself other than in a list, and so would never end.</summary>
    public bool IsEndless(RecordDefinition record)
    {
        HashSet<string> seen = [];
        return Reaches(record);

        bool Reaches(RecordDefinition from) =>
            from
                .Fields.Where(field => !field.IsList)
                .SelectMany(field => _records[field.Element])
                .Any(nested => nested.Name == record.Name || (seen.Add(nested.Name) && Reaches(nested)));
    }

    public int SmallestSize(RecordDefinition record) => record.Fields.Sum(SmallestSize);

    private int SmallestSize(Field field)
    {
        if (field.IsList)
            return 1;
        if (_builtInSizes.TryGetValue(field.Element, out var size))
            return size;

        return IsRecord(field.Element) ? SmallestSize(_records[field.Element].First()) : EnumSize;
    }
}
