namespace ZV.Engine;

/// <summary>The name of a shader property as a number. A string converts to it; keep the id on busy paths.</summary>
public readonly record struct PropertyId
{
    private static readonly Dictionary<string, int> s_numbers = new() { [""] = 0 };
    private static readonly List<string> s_names = [""];

    public static readonly PropertyId Color = "_Color";
    public static readonly PropertyId MainTexture = "_MainTex";

    private readonly int _number;

    public PropertyId(string name)
    {
        lock (s_numbers)
        {
            if (s_numbers.TryGetValue(name, out _number))
                return;
            s_numbers[name] = _number = s_names.Count;
            s_names.Add(name);
        }
    }

    public string Name => s_names[_number];

    public static implicit operator PropertyId(string name) => new(name);

    public override string ToString() => Name;
}
