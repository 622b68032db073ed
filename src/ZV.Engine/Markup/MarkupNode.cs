using System.Xml;
using System.Xml.Linq;

namespace ZV.Engine;

/// <summary>An element of markup, which remembers where it was written.</summary>
public sealed class MarkupNode
{
    private readonly Dictionary<string, string> _attributePlaces = [];

    public string Tag { get; set; }

    /// <summary>File and line.</summary>
    public string Place { get; }

    public OrderedDictionary<string, string> Attributes { get; } = [];

    public List<MarkupNode> Children { get; } = [];

    public string Text { get; set; } = "";

    /// <summary>The custom elements that this one came out of; it is never taken for one of those again.</summary>
    internal string[] MadeBy { get; set; } = [];

    /// <summary>An attribute's text; null when absent, and setting null removes it.</summary>
    public string? this[string attribute]
    {
        get => Attributes.GetValueOrDefault(attribute);
        set
        {
            if (value is null)
                Attributes.Remove(attribute);
            else
                Attributes[attribute] = value;
        }
    }

    public static MarkupNode Parse(string xml, string file)
    {
        try
        {
            return From(ReadXml(xml), line => $"{file}:{line}");
        }
        catch (XmlException error)
        {
            throw new MarkupException($"{file}:{error.LineNumber}: {error.Message}");
        }
    }

    /// <summary>A new element whose faults are reported at this one's place. Null attributes are left out.</summary>
    public MarkupNode Make(string tag, params ReadOnlySpan<(string Name, string? Value)> attributes)
    {
        var node = new MarkupNode(tag, Place);
        foreach (var (name, value) in attributes)
            node[name] = value;
        return node;
    }

    /// <summary>Removes an attribute and returns its text.</summary>
    public string? Take(string attribute) => Attributes.Remove(attribute, out var text) ? text : null;

    /// <summary>Removes an attribute and returns its value.</summary>
    public T Take<T>(string attribute, T fallback)
    {
        var value = Get(attribute, fallback);
        Attributes.Remove(attribute);
        return value;
    }

    public T Get<T>(string attribute, T fallback) =>
        this[attribute] is { } text ? Checked(attribute, () => MarkupValues.Parse<T>(text)) : fallback;

    public string Require(string attribute) => this[attribute] ?? throw Fault("is missing", attribute);

    /// <summary>Takes over the other's attributes, in place of its own of the same names.</summary>
    public MarkupNode Override(MarkupNode other)
    {
        foreach (var (name, value) in other.Attributes)
        {
            Attributes.Remove(name);
            Attributes[name] = value;
            _attributePlaces[name] = other.PlaceOf(name);
        }
        return this;
    }

    public MarkupException Fault(string message, string? attribute = null) =>
        new(
            attribute is null ? $"{Place}: <{Tag}>: {message}" : $"{PlaceOf(attribute)}: <{Tag} {attribute}>: {message}"
        );

    /// <summary>Runs the work and turns whatever it throws into a fault at this element.</summary>
    public T Checked<T>(string? attribute, Func<T> work)
    {
        try
        {
            return work();
        }
        catch (Exception error) when (error is not MarkupException)
        {
            throw Fault(error.Message, attribute);
        }
    }

    public void Checked(string? attribute, Action work) =>
        Checked(
            attribute,
            () =>
            {
                work();
                return true;
            }
        );

    private MarkupNode(string tag, string place) => (Tag, Place) = (tag, place);

    private static XElement ReadXml(string xml)
    {
        using var reader = XmlReader.Create(new StringReader(xml));
        return XDocument.Load(reader, LoadOptions.SetLineInfo).Root!;
    }

    private static MarkupNode From(XElement element, Func<int, string> placeOfLine)
    {
        var node = new MarkupNode(element.Name.LocalName, placeOfLine(((IXmlLineInfo)element).LineNumber))
        {
            Text = string.Concat(element.Nodes().OfType<XText>().Select(text => text.Value)).Trim(),
        };
        foreach (var attribute in element.Attributes())
        {
            node[attribute.Name.LocalName] = attribute.Value;
            node._attributePlaces[attribute.Name.LocalName] = placeOfLine(((IXmlLineInfo)attribute).LineNumber);
        }
        node.Children.AddRange(element.Elements().Select(child => From(child, placeOfLine)));
        return node;
    }

    private string PlaceOf(string attribute) => _attributePlaces.GetValueOrDefault(attribute, Place);
}
