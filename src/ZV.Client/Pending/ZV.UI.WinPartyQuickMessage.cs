/*
 * Routes the quick message window's timer, message type and item grid updates to NotBuilt.
 */
namespace ZV.UI;

public class WinPartyQuickMessage : WindowBase
{
    public void UpdateRemainTime() => NotBuilt.Call();

    public void ChangeMessageTypeMode(PartyData.QuickMsgType type) => NotBuilt.Call();

    public void BuildPartyMessageItemGrid(List<PartyData> list) => NotBuilt.Call();
}
