using System.Diagnostics.CodeAnalysis;

namespace ZV.Toolkit;

/// <summary>A field that the player types into. It has the keyboard while its object is the selected one.</summary>
public partial class TextInput : Behaviour
{
    private const float BlinkPeriod = 1;

    [Authored]
    private string _text = "";
    private int _caret;
    private int _anchor;
    private int _firstShown;
    private float _caretMovedAt;
    private string _shownComposition = "";
    private bool _announcing;

    [Authored]
    public Label? Label { get; set; }

    /// <summary>A text id or plain text, shown while the field is empty.</summary>
    [Authored]
    public string Placeholder
    {
        get;
        set
        {
            field = value;
            if (IsActiveAndEnabled)
                Show();
        }
    } = "";

    /// <summary>The most characters that the field takes; zero for any number.</summary>
    [Authored]
    public int Limit { get; set; }

    [Authored]
    public bool DigitsOnly { get; set; }

    /// <summary>Wraps a long text, where otherwise it would slide sideways.</summary>
    [Authored]
    public bool Wraps { get; set; }

    [Authored]
    public Color TextColor { get; set; } = Color.White;

    [Authored]
    public Color PlaceholderColor { get; set; } = Color.Gray;

    /// <summary>Enabled while the field has the keyboard.</summary>
    [Authored]
    public Element? FocusMark { get; set; }

    /// <summary>
    /// Called with the new text after every change. It may set the text again, which is not announced.
    /// </summary>
    public Action<string>? Changed { get; set; }

    /// <summary>Called with the text when Enter is pressed.</summary>
    public Action<string>? Submitted { get; set; }

    [AllowNull]
    public string Text
    {
        get => _text;
        set
        {
            var accepted = Accept(value ?? "", Limit > 0 ? Limit : int.MaxValue);
            if (accepted != _text)
                Change(accepted, accepted.Length);
        }
    }

    public bool IsFocused
    {
        get => Pointer.Selected == SceneObject;
        set
        {
            if (value != IsFocused)
                Pointer.Selected = value ? SceneObject : null;
        }
    }

    protected override void OnEnable() => Show();

    protected override void OnDisable()
    {
        if (!IsFocused)
            return;

        IsFocused = false;
        OnSelect(false);
    }

    protected override void OnUpdate()
    {
        if (!IsFocused)
            return;

        for (var i = 0; i < Input.Typed.Count && IsFocused; i++)
            Type(Input.Typed[i]);
        if (_shownComposition != Input.Composition)
            Show();
        ShowCaret();
    }

    private void OnSelect(bool selected)
    {
        Input.IsTyping = selected;
        MoveCaret(_text.Length, extend: false);
    }

    private void OnPress(bool pressed)
    {
        if (pressed)
            MoveCaret(IndexUnderPointer(), Input.Shift);
    }

    private void OnDrag() => MoveCaret(IndexUnderPointer(), extend: true);

    private int IndexUnderPointer() => Math.Min(_text.Length, _firstShown + (Label?.IndexAt(Pointer.HitPoint) ?? 0));

    private void Change(string changed, int newCaret)
    {
        _text = changed;
        MoveCaret(newCaret, extend: false);
        if (_announcing)
            return;

        _announcing = true;
        Guard.Run(Changed, _text);
        _announcing = false;
    }

    private void MoveCaret(int to, bool extend)
    {
        (_caret, _anchor, _caretMovedAt) = (to, extend ? _anchor : to, Time.Real);
        if (IsActiveAndEnabled || Label?.SceneObject.ActiveInHierarchy == true)
            Show();
    }

    private void Show()
    {
        FocusMark?.Enabled = IsFocused;
        if (Label == null)
            return;

        _shownComposition = IsFocused ? Input.Composition : "";
        var shown = _text.Insert(_caret, _shownComposition);
        _firstShown = IsFocused && !Wraps ? FirstVisible(Label, shown, _caret + _shownComposition.Length) : 0;
        (Label.UsesMarkup, Label.MaxLines) = (false, Wraps ? 0 : 1);
        Label.Overflow =
            Wraps ? Overflow.KeepLast
            : IsFocused ? Overflow.Clamp
            : Overflow.Ellipsis;
        Label.Text = shown.Length > 0 ? shown[_firstShown..] : Captions.Resolve(Placeholder);
        Label.Color = shown.Length > 0 ? TextColor : PlaceholderColor;
        ShowCaret();
    }

    private void ShowCaret()
    {
        var lit = _caret != _anchor || (Time.Real - _caretMovedAt) % BlinkPeriod < BlinkPeriod / 2;
        var shift = _shownComposition.Length - _firstShown;
        Label?.Caret = IsFocused && lit ? (_caret + shift, Math.Max(0, _anchor + shift)) : null;
    }

    /// <summary>Slides a long text no further than it takes to keep the caret in the box and the box full.</summary>
    private int FirstVisible(Label label, string shown, int caretIndex)
    {
        label.UsesMarkup = false;
        var first = Math.Min(_firstShown, caretIndex);
        while (first < caretIndex && label.Measure(shown[first..caretIndex]).X > label.Width)
            first = Next(shown, first);
        while (first > 0 && label.Measure(shown[Previous(shown, first)..]).X <= label.Width)
            first = Previous(shown, first);
        return first;
    }
}
