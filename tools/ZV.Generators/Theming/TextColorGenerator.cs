using System.Text;
using System.Xml.Linq;
using Microsoft.CodeAnalysis;

namespace ZV.Generators.Theming;

/// <summary>Gives the code those colours of the theme that mean something in a text.</summary>
[Generator]
public sealed class TextColorGenerator : IIncrementalGenerator
{
    public void Initialize(IncrementalGeneratorInitializationContext context) =>
        context.RegisterSourceOutput(
            context.AdditionalTextsProvider.Where(file => Path.GetFileName(file.Path) == "Colors.theme"),
            (output, file) => output.AddSource("Formats.Colors.g.cs", Write(XElement.Parse($"{file.GetText()}")))
        );

    private static string Write(XElement theme)
    {
        var code = new StringBuilder("namespace ZV.UI;\n\npublic static partial class Formats\n{\n");
        foreach (var color in theme.Elements("Color").Where(color => color.Attribute("means") is not null))
        {
            var (name, value) = (color.Attribute("name")!.Value, color.Attribute("value")!.Value.TrimStart('#'));
            code.Append($"    /// <summary>{new XText(color.Attribute("means")!.Value)}</summary>\n")
                .Append($"    public const string {char.ToUpperInvariant(name[0])}{name.Substring(1)} = ")
                .Append($"\"{value.ToUpperInvariant()}\";\n\n");
        }
        return code.Append("}\n").ToString();
    }
}
