namespace ZV;

public enum CameraMode
{
    None,
}
