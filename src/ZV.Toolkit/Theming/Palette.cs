/*
 * Turns colour texts into RGBA vectors in which 1 is full strength. Parse and Add go through
 * TryParse, which splits the text, finds the base colour and applies the changes from left to
 * right. Add stores the finished value, so a colour can only build on names added before it.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace ZV.Toolkit;

/// <summary>
/// Named colours. A colour is written as a name or as #RRGGBB[AA], then any of +N (lighter), -N (darker) and
/// /N (opacity), in percent: "gold-30/50".
/// </summary>
internal sealed partial class Palette
{
    private readonly Dictionary<string, Vector4> _named = new()
    {
        ["white"] = Vector4.One,
        ["black"] = Vector4.UnitW,
        ["clear"] = Vector4.Zero,
    };

    [GeneratedRegex(@"^(?<name>#?\w+)(?<change>[-+/]\d{1,3})*$")]
    private static partial Regex Syntax { get; }

    public void Add(string name, string value) => _named[name] = Parse(value);

    public Vector4 Parse(string text) =>
        TryParse(text) ?? throw new FormatException($"'{text}' is not a colour of the theme");

    public Vector4? TryParse(string text)
    {
        var match = Syntax.Match(text.Trim());
        var name = match.Groups["name"].Value;
        // Names are tried before hex digits, so a colour named "facade" hides the bare hex value.
        if (!match.Success || !(_named.TryGetValue(name, out var color) || TryHex(name, out color)))
            return null;

        foreach (Capture change in match.Groups["change"].Captures)
        {
            var share = int.Parse(change.ValueSpan[1..]) / 100f;
            // "gold-30/50" keeps 70% of red, green and blue, then halves alpha. Both lerp targets
            // carry the colour's own alpha, so + and - leave opacity alone.
            color = change.Value[0] switch
            {
                '+' => Vector4.Lerp(color, new(1, 1, 1, color.W), share),
                '-' => Vector4.Lerp(color, new(0, 0, 0, color.W), share),
                _ => color with { W = color.W * share },
            };
        }
        return color;
    }

    private static bool TryHex(string text, out Vector4 color)
    {
        var digits = text.TrimStart('#');
        // Padding makes six digits opaque: ff8000 reads as ff8000ff.
        var valid = uint.TryParse(digits.PadRight(8, 'f'), NumberStyles.HexNumber, null, out var rgba);
        color = new Vector4(rgba >> 24, (rgba >> 16) & 255, (rgba >> 8) & 255, rgba & 255) / 255;
        return valid && digits.Length is 6 or 8;
    }
}
