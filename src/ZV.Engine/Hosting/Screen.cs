namespace ZV.Engine;

/// <summary>The surface the game is drawn on, in pixels from the bottom left. The host keeps it up to date.</summary>
public static class Screen
{
    public static event Action? Resized;

    public static int Width { get; private set; } = 1280;

    public static int Height { get; private set; } = 720;

    public static Vector2 Size => new(Width, Height);

    public static float Dpi { get; set; } = 96;

    /// <summary>Whether the host should keep the display from sleeping.</summary>
    public static bool KeepAwake { get; set; }

    /// <summary>From 0 to 1: how far the host should dim the picture.</summary>
    public static float Brightness { get; set; } = 1;

    public static void Resize(int width, int height)
    {
        if (width <= 0 || height <= 0 || (width, height) == (Width, Height))
            return;

        (Width, Height) = (width, height);
        Guard.Run(Resized);
    }
}
