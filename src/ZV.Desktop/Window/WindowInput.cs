using SDL;
using ZV.Engine;
using static SDL.SDL_EventType;
using static SDL.SDL3;

namespace ZV.Desktop;

/// <summary>Feeds the window's events to the engine.</summary>
public sealed unsafe class WindowInput(GameWindow window)
{
    private const int MaxFingers = 10;

    private static readonly Dictionary<SDL_Scancode, Key> _keys = MapKeys();

    private readonly SDL_FingerID?[] _fingers = new SDL_FingerID?[MaxFingers];
    private bool _typing;
    private bool _paused;

    public void Poll()
    {
        if (_typing != Input.IsTyping)
        {
            _typing = Input.IsTyping;
            _ = _typing ? SDL_StartTextInput(window.Handle) : SDL_StopTextInput(window.Handle);
            Input.Composition = "";
        }

        SDL_Event next;
        while (SDL_PollEvent(&next))
            Handle(next);
    }

    private static Dictionary<SDL_Scancode, Key> MapKeys()
    {
        var keys = Enum.GetValues<Key>()
            .Where(key => key != Key.None)
            .ToDictionary(key => Enum.Parse<SDL_Scancode>($"SDL_SCANCODE_{NameOf(key)}", ignoreCase: true));
        keys[SDL_Scancode.SDL_SCANCODE_KP_ENTER] = Key.Enter;
        return keys;

        static string NameOf(Key key) =>
            key switch
            {
                Key.Enter => "Return",
                >= Key.Digit0 and <= Key.Digit9 => $"{key - Key.Digit0}",
                >= Key.LeftShift and <= Key.RightAlt => $"{key}"
                    .Replace("Left", "L")
                    .Replace("Right", "R")
                    .Replace("Control", "Ctrl"),
                _ => $"{key}",
            };
    }

    private void Handle(in SDL_Event e)
    {
        switch (e.Type)
        {
            case SDL_EVENT_QUIT:
                Application.Quit();
                break;
            case SDL_EVENT_WINDOW_CLOSE_REQUESTED:
                Application.Close();
                break;
            case SDL_EVENT_LOW_MEMORY:
                Application.ReportLowMemory();
                break;
            case SDL_EVENT_WINDOW_FOCUS_LOST:
                Array.Clear(_fingers);
                Input.FeedReleaseAll();
                break;
            case SDL_EVENT_WINDOW_MINIMIZED:
                _paused = true;
                Frame.Pause(true);
                break;
            case SDL_EVENT_WINDOW_RESTORED or SDL_EVENT_WINDOW_MAXIMIZED when _paused:
                _paused = false;
                Frame.Pause(false);
                break;
            case SDL_EVENT_KEY_DOWN or SDL_EVENT_KEY_UP when _keys.TryGetValue(e.key.scancode, out var key):
                Input.FeedKey(key, e.key.down);
                break;
            case SDL_EVENT_TEXT_INPUT:
                Input.Composition = "";
                Input.FeedText(e.text.GetText() ?? "");
                break;
            case SDL_EVENT_TEXT_EDITING:
                Input.Composition = e.edit.GetText() ?? "";
                break;
            case SDL_EVENT_MOUSE_MOTION:
                Input.FeedMouseMove(window.ToScreen(e.motion.x, e.motion.y));
                break;
            case SDL_EVENT_MOUSE_BUTTON_DOWN or SDL_EVENT_MOUSE_BUTTON_UP:
                Press(e.button);
                break;
            case SDL_EVENT_MOUSE_WHEEL:
                Input.FeedWheel(e.wheel.y);
                break;
            case SDL_EVENT_FINGER_DOWN:
                Touch(e.tfinger, TouchPhase.Began);
                break;
            case SDL_EVENT_FINGER_MOTION:
                Touch(e.tfinger, TouchPhase.Moved);
                break;
            case SDL_EVENT_FINGER_UP:
                Touch(e.tfinger, TouchPhase.Ended);
                break;
            case SDL_EVENT_FINGER_CANCELED:
                Touch(e.tfinger, TouchPhase.Canceled);
                break;
        }
    }

    private void Press(SDL_MouseButtonEvent press)
    {
        MouseButton? button = press.Button switch
        {
            SDLButton.SDL_BUTTON_LEFT => MouseButton.Left,
            SDLButton.SDL_BUTTON_RIGHT => MouseButton.Right,
            SDLButton.SDL_BUTTON_MIDDLE => MouseButton.Middle,
            _ => null,
        };
        if (button is null)
            return;

        Input.FeedMouseMove(window.ToScreen(press.x, press.y));
        Input.FeedMouseButton(button.Value, press.down);

        // A text field takes the focus by a click, so an input method's list opens there.
        var area = new SDL_Rect
        {
            x = (int)press.x,
            y = (int)press.y,
            w = 1,
            h = 1,
        };
        SDL_SetTextInputArea(window.Handle, &area, 0);
    }

    private void Touch(SDL_TouchFingerEvent touch, TouchPhase phase)
    {
        var finger = Array.IndexOf(_fingers, phase == TouchPhase.Began ? null : touch.fingerID);
        if (finger < 0 || SDL_GetTouchDeviceType(touch.touchID) > SDL_TouchDeviceType.SDL_TOUCH_DEVICE_DIRECT)
            return;

        _fingers[finger] = phase is TouchPhase.Ended or TouchPhase.Canceled ? null : touch.fingerID;
        Input.FeedTouch(finger, phase, window.ShareToScreen(touch.x, touch.y));
    }
}
