namespace ZV.UI;

/// <summary>Buttons that explain themselves.</summary>
internal static class CostumeButtons
{
    /// <summary>Greys a button but lets it be pressed, so that it can say what is missing.</summary>
    public static void LookUsable(this SceneObject button, bool usable)
    {
        if (button.GetComponent<ButtonHandler>() is { } handler)
            (handler.IsDisableColor, handler.IsEnabled) = (!usable, true);
    }
}
