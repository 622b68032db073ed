/*
 * Forwards the joypad's direction read and its on and off switches to NotBuilt.
 */
namespace ZV.UI;

public class WigJoypad : Widget
{
    public Vector3 getMoveDirection() => NotBuilt.Value<Vector3>();

    public void enable() => NotBuilt.Call();

    public void disable() => NotBuilt.Call();
}
