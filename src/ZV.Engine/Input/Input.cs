namespace ZV.Engine;

/// <summary>Keys, mouse and touches as of this frame. Positions are pixels from the bottom left.</summary>
public static partial class Input
{
    private static readonly Switches<Key> _keys = new();
    private static readonly Switches<MouseButton> _buttons = new();
    private static readonly List<Touch> _touches = [];
    private static readonly List<KeyStroke> _typed = [];

    public static Vector2 MousePosition { get; private set; }

    public static Vector2 MouseDelta { get; private set; }

    /// <summary>Notches turned in this frame; positive is away from the player.</summary>
    public static float Wheel { get; private set; }

    /// <summary>The fingers that are down or were lifted in this frame, oldest first.</summary>
    public static IReadOnlyList<Touch> Touches => _touches;

    /// <summary>What was typed in this frame, in order.</summary>
    public static IReadOnlyList<KeyStroke> Typed => _typed;

    /// <summary>The unfinished text of an input method.</summary>
    public static string Composition { get; set; } = "";

    /// <summary>
    /// Set while a text field has the focus: the host turns text entry on, and game keys should rest.
    /// </summary>
    public static bool IsTyping { get; set; }

    public static bool Shift => IsHeld(Key.LeftShift) || IsHeld(Key.RightShift);

    public static bool Control => IsHeld(Key.LeftControl) || IsHeld(Key.RightControl);

    public static bool IsHeld(Key key) => _keys.Held.Contains(key);

    public static bool WasPressed(Key key) => _keys.Changed.Contains(key) && IsHeld(key);

    public static bool WasReleased(Key key) => _keys.Changed.Contains(key) && !IsHeld(key);

    public static bool IsHeld(MouseButton button) => _buttons.Held.Contains(button);

    public static bool WasPressed(MouseButton button) => _buttons.Changed.Contains(button) && IsHeld(button);

    public static bool WasReleased(MouseButton button) => _buttons.Changed.Contains(button) && !IsHeld(button);

    private sealed class Switches<T>
    {
        public HashSet<T> Held { get; } = [];

        public HashSet<T> Changed { get; } = [];

        /// <summary>False when it has already flipped in this frame and cannot again.</summary>
        public bool TrySet(T which, bool down)
        {
            if (Held.Contains(which) == down)
                return true;

            return Changed.Add(which) && (down ? Held.Add(which) : Held.Remove(which));
        }
    }
}
