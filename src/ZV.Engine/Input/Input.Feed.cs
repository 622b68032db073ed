namespace ZV.Engine;

// The host feeds events at any time. Each frame takes them in order up to the first that would hide an earlier one,
// so that even the quickest click shows its press for one whole frame and its release for another.
public static partial class Input
{
    private const int MouseFinger = 0;

    /// <summary>An event answers false, having changed nothing, when it must wait for the next frame.</summary>
    private static readonly Queue<Func<bool>> _events = new();

    /// <summary>A press of a key that is already down is a repeat.</summary>
    public static void FeedKey(Key key, bool down) =>
        _events.Enqueue(() =>
        {
            // Typing is read with the modifiers of its frame, so their release waits.
            if ((!down && key >= Key.LeftShift && _typed.Count > 0) || !_keys.TrySet(key, down))
                return false;
            if (down)
                _typed.Add(new KeyStroke(key, ""));
            return true;
        });

    public static void FeedText(string text) => Always(() => _typed.Add(new KeyStroke(Key.None, text)));

    public static void FeedWheel(float notches) => Always(() => Wheel += notches);

    public static void FeedMouseMove(Vector2 position) =>
        _events.Enqueue(() =>
        {
            if (_buttons.Changed.Count > 0)
                return false;
            if (IsHeld(MouseButton.Left))
                TryTouch(MouseFinger, TouchPhase.Moved, position);
            MouseDelta += position - MousePosition;
            MousePosition = position;
            return true;
        });

    public static void FeedMouseButton(MouseButton button, bool down) =>
        _events.Enqueue(() =>
        {
            if (IsHeld(button) == down)
                return true;
            if (!_buttons.TrySet(button, down))
                return false;
            if (button == MouseButton.Left)
                TryTouch(MouseFinger, down ? TouchPhase.Began : TouchPhase.Ended, MousePosition);
            return true;
        });

    /// <summary>For a real finger, numbered from 0 to 9.</summary>
    public static void FeedTouch(int fingerId, TouchPhase phase, Vector2 position) =>
        _events.Enqueue(() => TryTouch(fingerId, phase, position));

    /// <summary>Lets go of everything, as when the window loses the focus and would miss the releases.</summary>
    public static void FeedReleaseAll() =>
        _events.Enqueue(() =>
        {
            if (
                _keys.Changed.Count + _buttons.Changed.Count > 0
                || _touches.Exists(touch => touch.Phase == TouchPhase.Began)
            )
                return false;

            _keys.Held.ToList().ForEach(key => _keys.TrySet(key, false));
            _buttons.Held.ToList().ForEach(button => _buttons.TrySet(button, false));
            _touches.ToList().ForEach(touch => TryTouch(touch.FingerId, TouchPhase.Canceled, touch.Position));
            return true;
        });

    internal static void BeginFrame()
    {
        _keys.Changed.Clear();
        _buttons.Changed.Clear();
        _typed.Clear();
        (MouseDelta, Wheel) = (Vector2.Zero, 0);
        _touches.RemoveAll(static touch => touch.IsOver);
        for (var i = 0; i < _touches.Count; i++)
            _touches[i] = _touches[i] with { Phase = TouchPhase.Stationary, Delta = Vector2.Zero };

        while (_events.TryPeek(out var apply) && apply())
            _events.Dequeue();
    }

    internal static void Reset()
    {
        _events.Clear();
        _keys.Held.Clear();
        _buttons.Held.Clear();
        _touches.Clear();
        (MousePosition, Composition, IsTyping) = (Vector2.Zero, "", false);
        BeginFrame();
    }

    private static void Always(Action apply) =>
        _events.Enqueue(() =>
        {
            apply();
            return true;
        });

    private static bool TryTouch(int fingerId, TouchPhase phase, Vector2 position)
    {
        var index = _touches.FindIndex(touch => touch.FingerId == fingerId);
        if (index < 0)
        {
            if (phase == TouchPhase.Began)
                _touches.Add(new Touch(fingerId, phase, position));
            return true;
        }

        var before = _touches[index];
        if (before.Phase == TouchPhase.Began || before.IsOver)
            return false;
        if (position != before.Position || phase is TouchPhase.Ended or TouchPhase.Canceled)
        {
            var next = phase == TouchPhase.Began ? TouchPhase.Moved : phase;
            _touches[index] = new Touch(fingerId, next, position, before.Delta + position - before.Position);
        }
        return true;
    }
}
