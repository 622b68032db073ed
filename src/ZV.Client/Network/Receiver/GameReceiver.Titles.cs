/*
 * Hands hero title messages to Logic.Title; the list answer also settles the request that asked
 * for it.
 */
using GameS2C;

namespace ZV.Network;

public sealed partial class GameReceiver
{
    public void ResGetHeroTitleList(List<int> titleIDs, int selectedID)
    {
        // Runs before the list is stored; an empty slot throws and skips that.
        Answered(Common.Res_GetHeroTitleList, ref ResGetHeroTitleListCallback)();
        Logic.Title.ReceiveTitleList(titleIDs, selectedID);
    }

    public void SendHeroTitleList(List<int> titleIDs) => Logic.Title.SendHeroTitleList(titleIDs);

    public void Send_SelectTitle(int unitIdx, int titleID) => Logic.Title.Send_SelectTitle(unitIdx, titleID);
}
