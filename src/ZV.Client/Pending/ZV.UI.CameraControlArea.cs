/*
 * Routes camera input through static delegates: rotation passes two floats, zoom passes one.
 */
namespace ZV.UI;

public class CameraControlArea : Behaviour
{
    public static Action<float, float>? RotateFunc { get; set; }

    public static Action<float>? ZoomInOutFunc { get; set; }

    public static void ClearClickAction() => NotBuilt.Call();

    public enum Mode
    {
        None,
        Rotate,
        Zoom,
    }

    /// <summary>
    /// Starts as None, the zero value.
    /// </summary>
    public static Mode CurrentMode { get; set; }
}
