/*
 * Covers label text from markup to screen: TextMarkup strips and parses the codes, the overflow
 * modes fit the text to a box, points are traced to links, and captions are looked up by id. The
 * first tests call TextMarkup directly, while the others show a real label through Make or Show.
 * Captions.Source is static and must be set before the labels that need it are shown.
 */
namespace ZV.Toolkit.Tests;

public sealed class LabelTests : ToolkitTest
{
    private const string Long = "The quick brown fox jumps over the lazy dog again and again";

    /// <summary>
    /// Only well-formed codes vanish: five digits, letters beyond F, [10], empty brackets and
    /// unclosed codes stay as text. In the second row [FF] is a code, so just the outer brackets
    /// around Name remain.
    /// </summary>
    [Theory]
    [InlineData("[ff0000]a[-]b[00FF0080]c[-]", "abc")]
    [InlineData("[FFD908][[FF]Name[FF]][-] hi", "[Name] hi")]
    [InlineData("[#u]a[/u][url=hero_idx:5]b[/url][url=x|y]c[-][-]", "abc")]
    [InlineData("[12345] [GGGGGG] [10] [] [url=open [FF00", "[12345] [GGGGGG] [10] [] [url=open [FF00")]
    public void CodesAreRemovedAndBrokenOnesStay(string text, string shown) =>
        Assert.Equal(shown, TextMarkup.Strip(text));

    [Fact]
    public void ColoursAndLinksNest()
    {
        List<TextStyle> styles = [];
        // One style is listed for each visible character, and [-] closes whatever was opened last:
        // first green, then the link, then red. So c is red inside the link, d is red alone and e
        // is plain.
        TextMarkup.Parse("[FF0000]a[url=x][00FF0080]b[-]c[-]d[-]e", styles);
        Color32 red = new(255, 0, 0),
            green = new(0, 255, 0, 128);
        Assert.Equal(
            [(red, null), (green, "x"), (red, "x"), (red, null), (null, null)],
            styles.Select(style => (style.Color, style.Link))
        );
    }

    [Theory]
    [InlineData("Shrink", 150, 24)]
    [InlineData("Shrink", 200, 48)]
    [InlineData("Ellipsis", 150, 48)]
    [InlineData("Clamp", 150, 24)]
    [InlineData("KeepLast", 150, 48)]
    public void AnOverlongTextStaysInItsBox(string overflow, int width, int height)
    {
        var label = Make($"overflow='{overflow}' size='{width} {height}'");
        // The samples are words that wrap, one unbreakable run of 300 letters, forty short lines
        // with surrogate pairs, and half a pair with control characters.
        foreach (
            var text in (string[])[Long, new('W', 300), string.Concat(Enumerable.Repeat("漢字😀\n", 40)), "\ud83d\t\0"]
        )
        {
            label.Text = text;
            Host.Step();
            Assert.InRange(label.PrintedSize.X, 0, width + 0.1f);
            Assert.InRange(label.PrintedSize.Y, 0, height + 5);
        }
    }

    [Fact]
    public void EachOverflowKeepsWhatItPromises()
    {
        var label = Make($"text='{Long}' size='200 48'");
        // Wrapping puts a line break in place of a space, so turning the breaks back must give the
        // whole text. One label goes through all the modes without a frame in between, so each
        // read must reflect the change just made.
        Assert.Equal(Long, label.ProcessedText.Replace('\n', ' '));

        label.Overflow = Overflow.Ellipsis;
        // The dot does not match a line break, so this demands exactly two lines.
        Assert.Matches(@"^The quick.*\n.*\.\.\.$", label.ProcessedText);
        label.Overflow = Overflow.KeepLast;
        Assert.EndsWith("again", label.ProcessedText);
        label.Overflow = Overflow.ResizeHeight;
        Assert.Equal((200, 23 * label.LineCount), (label.Width, label.Height));
        label.Overflow = Overflow.ResizeFreely;
        Assert.Equal((1, (int)MathF.Ceiling(label.PrintedSize.X)), (label.LineCount, label.Width));
        label.Text = "";
        Assert.Equal(0, label.Width);
    }

    [Fact]
    public void TheLinkUnderAPointIsFound()
    {
        // In a verbatim string \n is a backslash and a letter, which the layout turns into a line
        // break. Lines are 23 high: y = -10 is in the first, -35 in the second and -55 below both,
        // while x = 250 is past the end of the first.
        var label = Make(@"size='300 60' align='top left' text='plain [url=item:7]sword[-]\n[url=hero:2]Ann[/url]'");
        string? LinkAt(float x, float y) => label.LinkAt(label.Transform.TransformPoint(new(x, y, 0)));
        Assert.Equal(
            (null, "item:7", null, "hero:2", null),
            (LinkAt(10, -10), LinkAt(60, -10), LinkAt(250, -10), LinkAt(10, -35), LinkAt(10, -55))
        );
    }

    [Fact]
    public void ACaptionShowsUntilCodeSetsATextEvenBeforeActivation()
    {
        Captions.Source = id => id == "T_OK" ? "Okay" : null;
        Show("<Row><Label name='a' text='T_OK' /><Label name='b' text='T_OK' active='false' /></Row>");
        // The text is set while b is inactive; neither activation nor copying may bring the
        // caption back.
        Get<Label>("b").Text = "Mine";
        Node("b").SetActive(true);
        Assert.Equal(("Okay", "Mine"), (Get<Label>("a").Text, Node("b").Instantiate().GetComponent<Label>()!.Text));

        Show("<Label text='T_MISSING' />");
        Assert.Contains("there is no text 'T_MISSING'", Assert.Single(TakeErrors()));
    }

    private Label Make(string attributes) => Show($"<Label {attributes} />").GetComponent<Label>()!;
}
