/*
 * Queues two kinds of contents alarm, opened and acquired, and is stepped by elapsed time that the
 * caller passes in.
 */
namespace ZV.UI;

public sealed class AlarmPopupManager : Behaviour
{
    public void AddContentsOpenAlarm(string icon, string menuName, string contentsName, string openMessage) =>
        NotBuilt.Call();

    public void AddContentsAcquireAlarm(string name, string iconName, string helpMsg) => NotBuilt.Call();

    public void update(float elapsed_time) => NotBuilt.Call();

    public void Clear() => NotBuilt.Call();
}
