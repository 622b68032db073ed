/*
 * Steps timed alarm checks from caller-supplied elapsed time, with explicit refresh and clear.
 */
namespace ZV.UI;

public class AlarmPopup_TimeCheckManager : Behaviour
{
    public void update(float elapsed_time) => NotBuilt.Call();

    public void UpdateOpenEvent() => NotBuilt.Call();

    public void Clear() => NotBuilt.Call();
}
