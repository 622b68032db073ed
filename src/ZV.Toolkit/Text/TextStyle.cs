namespace ZV.Toolkit;

/// <summary>What the markup says about one character. Without a colour, the label's own is used.</summary>
internal readonly record struct TextStyle(Color32? Color, byte Alpha, bool Underline, string? Link)
{
    public static readonly TextStyle Plain = new(null, byte.MaxValue, false, null);
}
