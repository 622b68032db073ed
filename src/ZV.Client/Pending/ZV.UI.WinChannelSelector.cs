/*
 * Forwards the channel list and refresh timer, in float seconds, to NotBuilt.
 */
namespace ZV.UI;

public class WinChannelSelector : WindowBase
{
    public void SetData(List<Shared.ChannelInfo> list) => NotBuilt.Call();

    public void UpdateRefreshTimerUI(float seconds) => NotBuilt.Call();
}
