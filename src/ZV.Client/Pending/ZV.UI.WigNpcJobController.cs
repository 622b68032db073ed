/*
 * Forwards NPC job button setup to NotBuilt and keeps a static callback taking an int.
 */
namespace ZV.UI;

public class WigNpcJobController : Widget
{
    public bool isEnabled => NotBuilt.Value<bool>();

    public void OpenOneNpcJob() => NotBuilt.Call();

    public static Action<int>? JobButtonCallback { get; set; }

    public void SetJobButtons(List<JobInfo> list, int heroLevel) => NotBuilt.Call();
}
