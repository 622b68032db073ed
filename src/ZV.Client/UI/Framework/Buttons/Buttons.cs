namespace ZV.UI;

/// <summary>The one way to hook, switch, caption and choose buttons and tabs.</summary>
public static class Buttons
{
    private const float DoubleClickSeconds = 0.4f;

    private static float _singleTapAt = float.MinValue;

    /// <summary>Makes a node a button. It must have a touch box.</summary>
    /// <param name="offset">Whether it sinks under the touch; rows, pictures and backgrounds keep still.</param>
    /// <param name="replace">Drops what was hooked before.</param>
    public static ButtonHandler OnTap(
        this SceneObject node,
        Action? action,
        bool offset = true,
        bool sound = true,
        bool replace = false
    )
    {
        var handler = ButtonHandler.Click(node, action is null ? null : _ => action(), isReplace: replace);
        if (handler is null)
        {
            Logger.error("'{0}' cannot be touched.", node.Name);
            handler = node.AddComponent<ButtonHandler>();
        }

        if (!offset)
            handler.UseOffset = false;
        if (!sound)
            handler.UseSound = false;
        return handler;
    }

    /// <summary>
    /// Hooks what puts something else under the pointer, such as the next row, level or question. The rest of a double
    /// click would press that unread.
    /// </summary>
    public static void OnSingleTap(this SceneObject node, Action action) =>
        node.OnTap(() =>
        {
            if (Time.Real - _singleTapAt < DoubleClickSeconds)
                return;

            _singleTapAt = Time.Real;
            action();
        });

    /// <summary>Hooks the button of that name under the node.</summary>
    public static ButtonHandler OnTap(this SceneObject root, string name, Action action) =>
        (
            Utility.findChild(root, name, includeInactive: true)
            ?? throw new InvalidOperationException($"'{root.Name}' has no button '{name}'.")
        ).OnTap(action);

    /// <summary>Lets a key press the button too.</summary>
    public static void AnswerTo(this ButtonHandler button, Key key) => button.GetOrAddComponent<ButtonKey>().Key = key;

    /// <summary>
    /// Lets the keyboard work a pad with a button for each digit, one to take a digit back, and one to confirm.
    /// </summary>
    public static void AnswerToKeyboard(this SceneObject pad)
    {
        for (var digit = 0; digit <= 9; digit++)
            KeyFor($"Button_{digit}", Key.Digit0 + digit);
        KeyFor("Button_Back", Key.Backspace);
        KeyFor("ButtonOK", Key.Enter);

        void KeyFor(string name, Key key) =>
            Utility.findChild(pad, name, includeInactive: true)?.GetComponent<ButtonHandler>()?.AnswerTo(key);
    }

    /// <summary>Makes a node with a toggle a tab, which shows by itself whether it is on.</summary>
    /// <param name="chosen">Runs for each touch.</param>
    /// <param name="changed">Runs when the tab goes on or off, by a touch or by code.</param>
    public static void HookTab(this SceneObject tab, Action? chosen, Action<bool>? changed = null) =>
        tab.OnTap(chosen, offset: false).UseTab(changed);

    /// <summary>Shows the tab as on or off, and tells those who listen for the change.</summary>
    public static void TurnOn(this SceneObject tab, bool on = true) =>
        tab.GetComponent<Toggle>()?.Set(on, notify: true);

    /// <summary>Turns on the tab at that place, and the others off.</summary>
    public static void TurnOn(this List<SceneObject> tabs, int index)
    {
        foreach (var (i, tab) in tabs.Index())
            tab.TurnOn(i == index);
    }

    /// <summary>Switches a button on, or off and grey. See <see cref="ButtonHandler.SetUsable"/>.</summary>
    public static void SetUsable(
        this SceneObject button,
        bool usable,
        string? face = null,
        bool explains = false,
        Refusal why = default
    )
    {
        if (button.GetComponent<TouchBox>() != null)
            button.GetOrAddComponent<ButtonHandler>().SetUsable(usable, face, explains, why);
    }

    /// <summary>Switches a button that must wait between two uses. It may be called each frame.</summary>
    public static void SetReady(this SceneObject button, bool ready)
    {
        if (button.GetOrAddComponent<ButtonHandler>().IsEnabled != ready)
            button.SetUsable(ready, why: T_REFUSED_WAIT);
    }

    public static void SetCaption(this SceneObject button, _ID_TextTable caption) => button.SetCaption(caption.Text());

    public static void SetCaption(this SceneObject button, string caption) =>
        button.GetComponentInChildren<Label>(includeInactive: true)?.Text = caption;
}
