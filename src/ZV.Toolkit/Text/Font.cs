namespace ZV.Toolkit;

/// <summary>
/// A lettering that labels can share or swap: a language's font families, or the look of a damage number.
/// </summary>
public sealed class Font : Component
{
    /// <summary>The lettering of every label that has none of its own.</summary>
    public static Font? Shared
    {
        get;
        set => (field, SharedFamilies) = (value, value?.Families ?? "");
    }

    /// <summary>Installed families to prefer, separated by commas.</summary>
    [Authored]
    public string Families { get; set; } = "";

    /// <summary>With <see cref="GradientBottom"/>, replaces the gradient of the labels that use this font.</summary>
    [Authored]
    public Color? GradientTop { get; set; }

    [Authored]
    public Color? GradientBottom { get; set; }

    internal static string SharedFamilies { get; private set; } = "";
}
