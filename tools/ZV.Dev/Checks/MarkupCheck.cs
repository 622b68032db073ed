using ZV.Engine;

namespace ZV.Dev;

/// <summary>Builds every scene, template and layout, and finds the fields that they leave empty.</summary>
internal sealed class MarkupCheck : ICheck
{
    public string Name => "markup";

    public IEnumerable<string> Run() =>
        Resources.Files.Where(file => file.Extension == Markup.Extension).SelectMany(Markup.Check);
}
