/*
 * Camera mode widget whose label call takes no argument from the caller.
 */
namespace ZV.UI;

public class WigCameraMode : Widget
{
    public void SetCameraModeLabel() => NotBuilt.Call();
}
