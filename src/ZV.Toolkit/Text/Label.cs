using System.Diagnostics.CodeAnalysis;

namespace ZV.Toolkit;

/// <summary>Shows a text with inline markup. Its sizes can be read straight after any change.</summary>
public partial class Label : Element
{
    private const int SmallestSize = 11;
    private const float SmallestShare = 0.6f;

    private readonly TextLayout _layout = new();
    private string? _text = "";
    private string? _shapedFamilies;
    private bool _arranged;

    [AllowNull]
    public string Text
    {
        get => _text ?? Captions.Resolve(Caption);
        set => Reshape(ref _text, value ?? "");
    }

    /// <summary>What the layout says: a text id or a plain text. It shows until <see cref="Text"/> is set.</summary>
    public string Caption
    {
        get;
        set
        {
            Reshape(ref field, value);
            Reshape(ref _text, null);
        }
    } = "";

    /// <summary>Off for texts that players typed, whose brackets mean nothing.</summary>
    [Authored]
    public bool UsesMarkup
    {
        get;
        set => Reshape(ref field, value);
    } = true;

    [Authored]
    public Typeface Typeface
    {
        get;
        set => Reshape(ref field, value);
    }

    [Authored]
    public Font? Font
    {
        get;
        set => Reshape(ref field, value);
    }

    [Authored]
    public int FontSize
    {
        get;
        set => Rearrange(ref field, Math.Max(value, 1));
    } = 18;

    /// <summary>Extra room between letters and between lines.</summary>
    [Authored]
    public Vector2 Spacing
    {
        get;
        set => Rearrange(ref field, value);
    }

    [Authored]
    public Overflow Overflow
    {
        get;
        set => Rearrange(ref field, value);
    }

    /// <summary>Zero for as many as fit.</summary>
    [Authored]
    public int MaxLines
    {
        get;
        set => Rearrange(ref field, value);
    }

    /// <summary>The width at which a freely resizing label wraps after all; zero for none.</summary>
    [Authored]
    public int MaxWidth
    {
        get;
        set => Rearrange(ref field, value);
    }

    /// <summary>The size of the text as it is drawn.</summary>
    public Vector2 PrintedSize => Layout.Plain.Length == 0 ? default : Layout.Size;

    /// <summary>The text as it is drawn: without markup, broken into lines and cut to the box.</summary>
    public string ProcessedText => Layout.Shown;

    public int LineCount => Layout.Lines.Count;

    internal TextLayout Layout
    {
        get
        {
            Settle();
            return _layout;
        }
    }

    private string Families => Font is { Families.Length: > 0 } ? Font.Families : Font.SharedFamilies;

    /// <summary>The size a text would have in this label's type, wrapped at a width.</summary>
    public Vector2 Measure(string sample, float maxWidth = float.PositiveInfinity)
    {
        var trial = new TextLayout();
        trial.SetText(sample, UsesMarkup, FontStack.For(Families, Typeface));
        trial.Break(FontSize, Spacing, maxWidth);
        return trial.Size;
    }

    /// <summary>How far one character moves the pen, without the letter spacing.</summary>
    public float GlyphWidth(char character) => Math.Max(0, Measure(character.ToString()).X - Spacing.X);

    protected override void OnCopied(Component original, CopyMap map)
    {
        var source = (Label)original;
        Caption = source.Caption;
        _text = source._text;
    }

    private protected override void Resized() => _arranged = false;

    // Two threads may copy one template, and each asks it for its size.
    private protected override void Settle()
    {
        if (_arranged && _shapedFamilies == Families)
            return;

        lock (_layout)
        {
            if (_shapedFamilies != Families)
            {
                _layout.SetText(Text, UsesMarkup, FontStack.For(Families, Typeface));
                (_shapedFamilies, _arranged) = (Families, false);
            }
            if (_arranged)
                return;

            Arrange();
            Invalidate();
            _arranged = true;
        }
    }

    private void Arrange()
    {
        var (width, height) = GivenSize;
        if (Overflow == Overflow.ResizeFreely)
            width = MaxWidth > 0 ? MaxWidth : int.MaxValue;
        _layout.Break(FontSize, Spacing, width);
        if (Overflow == Overflow.Shrink)
            Shrink(width, height);

        if (Overflow == Overflow.KeepLast)
            _layout.KeepLast(LinesThatFit(height));
        else
            _layout.Cut(LinesThatFit(height), width, withDots: Overflow != Overflow.Clamp);

        var needed = Vector2.Round(_layout.Size, MidpointRounding.ToPositiveInfinity);
        if (Overflow is Overflow.ResizeFreely or Overflow.ResizeHeight)
            SetSize(Overflow == Overflow.ResizeFreely ? (int)needed.X : width, (int)needed.Y);
    }

    private void Shrink(int width, int height)
    {
        var smallest = Math.Max(SmallestSize, (int)(FontSize * SmallestShare));
        for (var size = FontSize - 1; size >= smallest; size--)
        {
            if (_layout.Lines.Count <= LinesThatFit(height) && !_layout.SplitsWord)
                return;

            _layout.Break(size, Spacing, width);
        }
        // A word too long at any size, such as an address, reads better split than tiny.
        if (_layout.SplitsWord && LinesThatFit(height) > _layout.Lines.Count * FontSize / smallest)
            _layout.Break(FontSize, Spacing, width);
    }

    private int LinesThatFit(int height)
    {
        var limit = MaxLines > 0 ? MaxLines : int.MaxValue;
        if (Overflow is Overflow.ResizeFreely or Overflow.ResizeHeight)
            return limit;

        // The leading above the first line and below the last may stick out of the box.
        return Math.Clamp(1 + (int)((height - _layout.FontSize) / Math.Max(1, _layout.LinePitch)), 1, limit);
    }

    private void Reshape<T>(ref T stored, T value)
    {
        if (Set(ref stored, value))
            _shapedFamilies = null;
    }

    private void Rearrange<T>(ref T stored, T value) => _arranged &= !Set(ref stored, value);
}
