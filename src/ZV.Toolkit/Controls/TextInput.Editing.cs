using System.Globalization;

namespace ZV.Toolkit;

public partial class TextInput
{
    private Range Selection => Math.Min(caret, anchor)..Math.Max(caret, anchor);

    private static int Next(string text, int index) => index + StringInfo.GetNextTextElementLength(text, index);

    private static int Previous(string text, int index) =>
        StringInfo.ParseCombiningCharacters(text).LastOrDefault(start => start < index);

    private void Type(KeyStroke stroke)
    {
        switch (stroke.Key)
        {
            case Key.None:
                Replace(stroke.Text);
                break;
            case Key.Backspace or Key.Delete:
                if (caret == anchor)
                    anchor = stroke.Key == Key.Delete ? Next(text, caret) : Previous(text, caret);
                Replace("");
                break;
            case Key.Left:
                MoveCaret(caret == anchor || Input.Shift ? Previous(text, caret) : Selection.Start.Value, Input.Shift);
                break;
            case Key.Right:
                MoveCaret(caret == anchor || Input.Shift ? Next(text, caret) : Selection.End.Value, Input.Shift);
                break;
            case Key.Home or Key.End:
                MoveCaret(stroke.Key == Key.Home ? 0 : text.Length, Input.Shift);
                break;
            case Key.Enter or Key.Escape:
                IsFocused = false;
                if (stroke.Key == Key.Enter)
                    Guard.Run(Submitted, text);
                break;
            case var key when Input.Control:
                Command(key);
                break;
        }
    }

    private void Command(Key key)
    {
        if (key is Key.C or Key.X && caret != anchor)
            Application.Clipboard = text[Selection];
        if (key is Key.X or Key.V)
            Replace(key == Key.V ? Application.Clipboard : "");
        if (key == Key.A)
        {
            anchor = 0;
            MoveCaret(text.Length, extend: true);
        }
    }

    private void Replace(string typed)
    {
        var (before, after) = (text[..Selection.Start], text[Selection.End..]);
        string accepted = Accept(typed, Limit > 0 ? Limit - before.Length - after.Length : int.MaxValue);
        if (accepted.Length > 0 || caret != anchor && typed.Length == 0)
            Change(before + accepted + after, before.Length + accepted.Length);
    }

    /// <summary>What is left of a text that may go into the field, cut between whole characters.</summary>
    private string Accept(string offered, int room)
    {
        string allowed = string.Concat(
            offered.Where(each => DigitsOnly ? char.IsAsciiDigit(each) : !char.IsControl(each) || Wraps && each == '\n')
        );
        return allowed.Length <= room ? allowed : allowed[..Previous(allowed, room + 1)];
    }
}
