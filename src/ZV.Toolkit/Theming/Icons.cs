using Material.Icons;
using SkiaSharp;

namespace ZV.Toolkit;

/// <summary>The stock of vector icons, by names such as "Sword" or "ShieldHalfFull".</summary>
public static class Icons
{
    /// <summary>Every icon is drawn on a square of this size.</summary>
    public const int GridSize = 24;

    public static IEnumerable<string> Names => Enum.GetNames<MaterialIconKind>();

    public static bool Exists(string name) => KindOf(name) is not null;

    internal static SKPath? Outline(string name) =>
        KindOf(name) is { } kind ? SKPath.ParseSvgPathData(MaterialIconDataProvider.GetData(kind)) : null;

    private static MaterialIconKind? KindOf(string name) => EnumNames<MaterialIconKind>.Find(name);
}
