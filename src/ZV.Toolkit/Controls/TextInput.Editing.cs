/*
 * Turns key strokes into edits of the text, caret and anchor that this class's other members show.
 * Type picks the action for a stroke and passes Control shortcuts to Command. Insertions and
 * deletions meet in Replace, which swaps the selection for whatever Accept lets through and has
 * Change store and announce it.
 */
using System.Globalization;

namespace ZV.Toolkit;

public partial class TextInput
{
    /// <summary>
    /// The anchor stays put while the caret extends, so either may come first; equal ones make an
    /// empty range.
    /// </summary>
    private Range Selection => Math.Min(_caret, _anchor)..Math.Max(_caret, _anchor);

    /// <summary>What is typed next replaces the text.</summary>
    public void SelectAll()
    {
        _anchor = 0;
        MoveCaret(_text.Length, extend: true);
    }

    private static int Next(string text, int index) => index + StringInfo.GetNextTextElementLength(text, index);

    /// <summary>
    /// Steps by text element: from 2 in "e" plus a combining accent it gives 0, not 1. At the start
    /// it stays at 0.
    /// </summary>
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
                // With nothing selected, the anchor moves over the neighbouring character, so that
                // Replace has a selection to remove.
                if (_caret == _anchor)
                    _anchor = stroke.Key == Key.Delete ? Next(_text, _caret) : Previous(_text, _caret);
                Replace("");
                break;
            case Key.Left:
                // Without Shift, a selection collapses to its start instead of the caret moving a
                // step.
                MoveCaret(
                    _caret == _anchor || Input.Shift ? Previous(_text, _caret) : Selection.Start.Value,
                    Input.Shift
                );
                break;
            case Key.Right:
                MoveCaret(_caret == _anchor || Input.Shift ? Next(_text, _caret) : Selection.End.Value, Input.Shift);
                break;
            case Key.Home or Key.End:
                MoveCaret(stroke.Key == Key.Home ? 0 : _text.Length, Input.Shift);
                break;
            case Key.Enter or Key.Escape:
                // Focus goes first, so Submitted runs with the field already released.
                IsFocused = false;
                if (stroke.Key == Key.Enter)
                    Guard.Run(Submitted, _text);
                break;
            case var key when Input.Control:
                Command(key);
                break;
        }
    }

    private void Command(Key key)
    {
        if (key is Key.C or Key.X && _caret != _anchor)
            Application.Clipboard = _text[Selection];
        if (key is Key.X or Key.V)
            Replace(
                key != Key.V ? ""
                : Wraps ? Application.Clipboard.ReplaceLineEndings("\n")
                : Application.Clipboard.TrimEnd('\r', '\n').ReplaceLineEndings(" ")
            );
        if (key == Key.A)
            SelectAll();
    }

    private void Replace(string typed)
    {
        var (before, after) = (_text[..Selection.Start], _text[Selection.End..]);
        // Selected text frees its room: limit 10, 8 characters and 3 of them selected leave 5.
        var accepted = Accept(typed, Limit > 0 ? Limit - before.Length - after.Length : int.MaxValue);
        // Typing that is wholly rejected leaves the selection alone; only an empty replacement
        // deletes it.
        if (accepted.Length > 0 || _caret != _anchor && typed.Length == 0)
            Change(before + accepted + after, before.Length + accepted.Length);
    }

    /// <summary>What is left of a text that may go into the field, cut between whole characters.</summary>
    private string Accept(string offered, int room)
    {
        var allowed = string.Concat(
            offered.Where(each => DigitsOnly ? char.IsAsciiDigit(each) : !char.IsControl(each) || Wraps && each == '\n')
        );
        // Cuts at the last character start not beyond the room, so a combined character that would
        // straddle the limit is dropped whole.
        return allowed.Length <= room ? allowed : allowed[..Previous(allowed, room + 1)];
    }
}
