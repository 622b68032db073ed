/*
 * Checks the text field: editing keys, paste, limits, submission, losing focus, and text still
 * being composed. Focus shows a field and clicks it to start the typing, then Type plays a script
 * of words and keys, feeding input and running frames after each word. Input and
 * Application.Clipboard are static, so the typing state and the clipboard are read and set there,
 * not on the field.
 */
namespace ZV.Toolkit.Tests;

public sealed class TextInputTests : ToolkitTest
{
    /// <summary>
    /// In the first row b is deleted and X typed before c, Delete at the end does nothing, and Home
    /// with Delete removes a. An emoji is two UTF-16 units: Backspace takes it whole, and with one
    /// place left under the limit it is refused whole.
    /// </summary>
    [Theory]
    [InlineData("", "abc {Left} {Backspace} X {End} {Delete} {Home} {Delete}", "Xc")]
    [InlineData("", "a😀한 {Backspace} {Backspace}", "a")]
    [InlineData("", "abcd {LeftShift+Left} {LeftShift+Left} {LeftControl+X} {Home} {LeftControl+V}", "cdab")]
    [InlineData("", "abc {LeftControl+A} z\n\t", "z")]
    [InlineData("limit='3'", "abcdef {Home} z", "abc")]
    [InlineData("limit='3'", "ab😀", "ab")]
    [InlineData("digitsOnly='true'", "1a2-٣", "12")]
    public void Editing(string attributes, string script, string expected)
    {
        var input = Focus(attributes);
        Type(script);
        Assert.Equal(expected, input.Text);
    }

    [Fact]
    public void PastedLinesStayApart()
    {
        var input = Focus();
        Application.Clipboard = "two\r\nlines\n";
        Type("{LeftControl+V}");
        // On a single line the pasted line break becomes one space, and the one at the end is
        // dropped.
        Assert.Equal("two lines", input.Text);

        // Enter ends the typing, so that pasted line ends are the only ones.
        input.Wraps = true;
        Type("{LeftControl+A} {LeftControl+V} {LeftControl+V}");
        Assert.Equal("two\nlines\ntwo\nlines\n", input.Text);
    }

    [Fact]
    public void EnterSubmitsAndAPressElsewhereOrHidingEndsTheTyping()
    {
        var input = Focus();
        string? submitted = null;
        input.Submitted = text => submitted = text;
        Assert.Equal(("Name", true), (input.Label!.Text, Input.IsTyping));

        Type("[FF0000]x {Enter} y");
        // Codes that the user types stay visible as plain text. Enter has ended the typing, so the
        // y that follows is lost.
        Assert.Equal(("[FF0000]x", "[FF0000]x", false), (submitted, input.Label.ProcessedText, Input.IsTyping));

        Click("input");
        Click(500, 300);
        Assert.False(Input.IsTyping);
        Click("input");
        input.SceneObject.DestroyNow();
        Assert.False(Input.IsTyping);
    }

    [Fact]
    public void AListenerMaySetTheTextBack()
    {
        var input = Focus();
        var calls = 0;
        // The listener sets Text from within Changed, and that must not call it again: two typed
        // words give two calls.
        input.Changed = text => (input.Text, calls) = (text.Replace("!", ""), calls + 1);
        Type("a! b");
        Assert.Equal(("ab", 2), (input.Text, calls));
    }

    [Fact]
    public void ALongTextSlidesWithTheCaretAndCompositionIsOnlyShown()
    {
        var input = Focus();
        Type("start" + new string('m', 40) + "end");
        // Composed text appears at the caret in the label, while Text must stay without it until
        // it is entered.
        Input.Composition = "한";
        Host.Step();
        Assert.EndsWith("end한", input.Label!.ProcessedText);
        Assert.EndsWith("end", input.Text);

        Input.Composition = "";
        Type("{Home}");
        Assert.StartsWith("start", input.Label.ProcessedText);
    }

    private TextInput Focus(string attributes = "")
    {
        Show($"<Input name='input' width='200' placeholder='Name' {attributes} />");
        Click("input");
        return Get<TextInput>("input");
    }

    /// <summary>Words in braces are keys, pressed together; the others are typed.</summary>
    private void Type(string script)
    {
        foreach (var word in script.Split(' '))
        {
            // "{LeftShift+Left}" gives two keys, while a word without braces gives none and is fed
            // as text. Spaces only separate words and cannot be typed, and an unknown key name
            // throws.
            Key[] keys = word is ['{', .. var names, '}'] ? [.. names.Split('+').Select(Enum.Parse<Key>)] : [];
            if (keys is [])
                Input.FeedText(word);
            // All keys go down before any comes up, so a modifier is still held when the key after
            // it arrives.
            Array.ForEach(keys, key => Input.FeedKey(key, true));
            Array.ForEach(keys, key => Input.FeedKey(key, false));
            Host.Step(3);
        }
    }
}
