namespace ZV.UI;

/// <summary>How far a drag across a preview turns its model.</summary>
internal static class TurnByDrag
{
    private const float DegreesPerPixel = 0.5f;

    public static Vector2 Finger => Input.Touches.Count > 0 ? Input.Touches[0].Position : Input.MousePosition;

    public static float Degrees(float pixels) => pixels * DegreesPerPixel * Canvas.DesignWidth / Screen.Width;
}
