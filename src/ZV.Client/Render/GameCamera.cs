namespace ZV;

/// <summary>The camera that distances are measured from.</summary>
internal static class GameCamera
{
    public static Camera? Current => CameraAnchor.Exists ? CameraAnchor.Instance.CurrentCamera.OrNull() : Camera.Main;
}
