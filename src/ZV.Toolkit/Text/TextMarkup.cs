using System.Buffers;
using System.Globalization;
using System.Text;

namespace ZV.Toolkit;

/// <summary>
/// The inline codes of a label's text: [RRGGBB] or [RRGGBBAA] up to [-], [FF] for alpha, [#u]..[/u] and
/// [url=..]..[/url]. Any other bracket is plain text.
/// </summary>
public static class TextMarkup
{
    private const string LinkOpening = "url=";
    private static readonly SearchValues<char> _hexDigits = SearchValues.Create("0123456789abcdefABCDEF");

    /// <summary>The text as it is shown, without its codes.</summary>
    public static string Strip(string? text) => Parse(text ?? "", []);

    /// <summary>Returns the text without its codes, and the style of each of its characters.</summary>
    internal static string Parse(string text, List<TextStyle> styles)
    {
        styles.Clear();
        if (!text.Contains('['))
        {
            for (var i = 0; i < text.Length; i++)
                styles.Add(TextStyle.Plain);
            return text;
        }

        var plain = new StringBuilder(text.Length);
        var state = new State();
        for (var i = 0; i < text.Length; i++)
        {
            var end = text[i] == '[' ? text.IndexOf(']', i) : -1;
            if (end > i && state.Apply(text.AsSpan((i + 1)..end)))
            {
                i = end;
                continue;
            }
            plain.Append(text[i]);
            styles.Add(state.Style);
        }
        return plain.ToString();
    }

    private sealed class State
    {
        // Colours and links share one stack, because [-] closes either.
        private readonly List<(Color32? Color, string? Link)> _open = [];

        public TextStyle Style { get; private set; } = TextStyle.Plain;

        public bool Apply(ReadOnlySpan<char> code)
        {
            switch (code)
            {
                case "-":
                    Close(_open.Count - 1);
                    return true;
                case "/url":
                    Close(_open.FindLastIndex(span => span.Link is not null));
                    return true;
                case "#u" or "/u":
                    Style = Style with { Underline = code[0] == '#' };
                    return true;
                case var _ when code.StartsWith(LinkOpening):
                    Open(null, code[LinkOpening.Length..].ToString());
                    return true;
                case var _ when code.ContainsAnyExcept(_hexDigits):
                    return false;
                case { Length: 6 or 8 }:
                    var alpha = code.Length == 8 ? Hex(code, 6) : byte.MaxValue;
                    Open(new Color32(Hex(code, 0), Hex(code, 2), Hex(code, 4), alpha), null);
                    return true;
                // Two decimal digits in brackets are a level or a count far more often than an alpha.
                case { Length: 2 } when code.ContainsAnyExceptInRange('0', '9'):
                    Style = Style with { Alpha = Hex(code, 0) };
                    return true;
                default:
                    return false;
            }
        }

        private static byte Hex(ReadOnlySpan<char> code, int at) =>
            byte.Parse(code.Slice(at, 2), NumberStyles.HexNumber);

        private void Open(Color32? color, string? link)
        {
            _open.Add((color, link));
            Style = Style with { Color = color ?? Style.Color, Link = link ?? Style.Link };
        }

        private void Close(int index)
        {
            if (index < 0)
                return;

            _open.RemoveAt(index);
            Style = Style with
            {
                Color = _open.FindLast(span => span.Color is not null).Color,
                Link = _open.FindLast(span => span.Link is not null).Link,
            };
        }
    }
}
