namespace ZV.Engine;

/// <summary>The name of a shader property as a number. A string converts to it; keep the id on busy paths.</summary>
public readonly record struct PropertyId
{
    private static readonly Dictionary<string, int> _numbers = new() { [""] = 0 };
    private static readonly List<string> _names = [""];

    public static readonly PropertyId Color = "_Color";
    public static readonly PropertyId MainTexture = "_MainTex";

    private readonly int _number;

    public PropertyId(string name)
    {
        lock (_numbers)
        {
            if (_numbers.TryGetValue(name, out _number))
                return;

            _numbers[name] = _number = _names.Count;
            _names.Add(name);
        }
    }

    public string Name => _names[_number];

    public static implicit operator PropertyId(string name) => new(name);

    public override string ToString() => Name;
}
