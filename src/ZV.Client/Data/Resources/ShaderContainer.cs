namespace ZV;

/// <summary>Carries the shaders that only code asks for, so that they travel with the content.</summary>
public sealed class ShaderContainer : SingletonMB<ShaderContainer>
{
    public List<Shader?> shaders = [];

    private readonly Dictionary<string, Shader> _dictionary = [];

    public static Shader? find(string name) => Exists ? Instance.findFromList(name) : Shader.Find(name);

    public void init()
    {
        _dictionary.Clear();
        foreach (var shader in shaders.OfType<Shader>())
            _dictionary.TryAdd(KeyOf(shader.Name), shader);
    }

    public Shader? findFromList(string name) => _dictionary.GetValueOrDefault(KeyOf(name)) ?? Shader.Find(name);

    private static string KeyOf(string name) => name.Replace("Hidden/", "");
}
