/*
 * Reads colours and sprites from XML theme files, and turns sprites into paintable styles on
 * demand. The constructor only fills the palette and the table of definitions; FindSprite compiles
 * a definition when its name is first asked for and keeps the result, a failure included. Faults
 * in entries are gathered and logged instead of stopping the load, so one bad entry leaves the
 * others usable. The shared instance is built on first use, and dropped whenever Frame.Resetting
 * is raised.
 */
using System.Xml;
using System.Xml.Linq;
using SkiaSharp;

namespace ZV.Toolkit;

/// <summary>The colours and sprites of the interface, read from every .theme file in content/ui/theme.</summary>
public sealed class Theme
{
    public const string Extension = ".theme";
    public const string IconPrefix = "icon:";

    private static Lazy<Theme> _current = new(Load);

    private readonly Palette _palette = new();
    private readonly Dictionary<string, XElement> _definitions = [];
    /// <summary>
    /// A null value marks a name that was tried without success, which differs from a name not yet
    /// asked for.
    /// </summary>
    private readonly Dictionary<string, SpriteStyle?> _sprites = [];
    private readonly HashSet<string> _reported = [""];
    private readonly List<string> _faults = [];

    static Theme() => Frame.Resetting += () => _current = new(Load);

    public Theme(IEnumerable<AssetFile> files)
    {
        List<XElement> entries = [.. files.SelectMany(Read)];
        // False sorts before true, so colours come first. The sort is stable: sprite A, colour B,
        // sprite C become B, A, C, and of two sprites with one name the earlier is kept.
        foreach (var entry in entries.OrderBy(entry => entry.Name != "Color"))
            Try(entry, () => Define(entry));
    }

    public static Theme Current => _current.Value;

    public IEnumerable<string> SpriteNames => _definitions.Keys;

    /// <summary>
    /// A colour by name or as #RRGGBB[AA], with +N (lighter), -N (darker) or /N (opacity) in percent.
    /// </summary>
    /// <exception cref="FormatException">There is no such colour.</exception>
    public Color GetColor(string text) => Color.FromVector(_palette.Parse(text));

    internal Color? FindColor(string text) => _palette.TryParse(text) is { } color ? Color.FromVector(color) : null;

    public SpriteStyle? FindSprite(string name)
    {
        // The lock is held while compiling too, so a sprite is compiled once even if several
        // threads ask for it.
        lock (_sprites)
            return _sprites.TryGetValue(name, out var known) ? known : AddSprite(name);
    }

    /// <summary>Tries out every sprite, and returns all that is wrong with the theme's files.</summary>
    public IReadOnlyList<string> Check()
    {
        // Compiling writes to _sprites and leaves _definitions alone, so the keys can be
        // enumerated meanwhile.
        foreach (var name in SpriteNames)
            FindSprite(name);
        return _faults;
    }

    internal void ReportMissing(string spriteName)
    {
        // Add returns false for a name already in the set, so a sprite missing in every frame is
        // logged once per theme.
        if (_reported.Add(spriteName))
            Log.Error($"The theme has no sprite '{spriteName}'.");
    }

    private static Theme Load() => new(Resources.Files.Where(file => file.Extension == Extension));

    private static XElement IconDefinition(string glyph) =>
        new("Sprite", new XAttribute("size", Icons.GridSize), new XElement("Icon", new XAttribute("glyph", glyph)));

    private static string Where(XElement entry) =>
        $"{entry.Document?.Annotation<AssetFile>()?.Path}:{((IXmlLineInfo)entry).LineNumber}";

    private SpriteStyle? AddSprite(string name)
    {
        // Stored first, so that a compilation that throws leaves null behind, and its fault is not
        // reported again at the next request.
        _sprites[name] = null;
        // The theme's own definitions go before built-in icons, so a theme can replace an icon by
        // defining a sprite under its prefixed name.
        if (_definitions.TryGetValue(name, out var definition))
            Try(definition, () => _sprites[name] = Compile(name, definition));
        else if (name.StartsWith(IconPrefix, StringComparison.Ordinal) && Icons.Exists(name[IconPrefix.Length..]))
            _sprites[name] = Compile(name, IconDefinition(name[IconPrefix.Length..]));
        return _sprites[name];
    }

    private IEnumerable<XElement> Read(AssetFile file)
    {
        try
        {
            var document = XDocument.Load(new MemoryStream(file.ReadBytes()), LoadOptions.SetLineInfo);
            // Where finds the file's path through this annotation, and the line through
            // SetLineInfo above.
            document.AddAnnotation(file);
            return document.Root!.Elements();
        }
        catch (XmlException error)
        {
            Report($"{file.Path}:{error.LineNumber}: {error.Message}");
            return [];
        }
    }

    private void Define(XElement entry)
    {
        var name = entry.Attribute("name")?.Value ?? throw new FormatException($"<{entry.Name}> needs a name");
        if (entry.Name == "Color")
            _palette.Add(name, entry.Attribute("value")?.Value ?? "");
        else if (entry.Name != "Sprite")
            throw new FormatException($"<{entry.Name}> is neither Color nor Sprite");
        else if (!_definitions.TryAdd(name, entry))
            throw new FormatException($"sprite '{name}' is already defined at {Where(_definitions[name])}");
    }

    private SpriteStyle Compile(string name, XElement definition)
    {
        var (values, shapes) = Inherit(definition, []);
        var style = new SpriteStyle(name, values, shapes, _palette);
        // Painting is what reads the shapes, so a dry run finds their faults.
        using var nowhere = new SKNoDrawCanvas(1, 1);
        style.Paint(nowhere, Vector2.One);
        return style;
    }

    private (Dictionary<string, string>, List<XElement>) Inherit(XElement definition, HashSet<XElement> seen)
    {
        // The model is resolved first and this definition laid over it. If A has size 1 and colour
        // red, and B is like A with colour blue, B gets size 1, colour blue, and A's shapes
        // beneath its own. A definition met twice fails seen.Add, which ends a circle of likes
        // with an exception.
        var (values, shapes) = definition.Attribute("like")?.Value switch
        {
            null => ([], []),
            var like when seen.Add(definition) && _definitions.TryGetValue(like, out var model) => Inherit(model, seen),
            var like => throw new FormatException($"there is no sprite '{like}' to be like"),
        };
        foreach (var attribute in definition.Attributes())
            values[attribute.Name.LocalName] = attribute.Value;
        shapes.AddRange(definition.Elements());
        return (values, shapes);
    }

    private void Try(XElement entry, Action read)
    {
        try
        {
            read();
        }
        catch (Exception error) when (error is FormatException or ArgumentException)
        {
            Report($"{Where(entry)}: {error.Message}");
        }
    }

    private void Report(string fault)
    {
        _faults.Add(fault);
        Log.Error(fault);
    }
}
