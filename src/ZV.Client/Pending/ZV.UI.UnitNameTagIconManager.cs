/*
 * Manages name tag icons, with a per-frame call and a way to clear them.
 */
namespace ZV.UI;

public class UnitNameTagIconManager : Behaviour
{
    public void lateUpdate(float elapsed_time) => NotBuilt.Call();

    public void ClearAll() => NotBuilt.Call();
}
