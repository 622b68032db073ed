/*
 * Feeds wing lists and equipped wings to Logic.Wing; a requested list also settles its request.
 */
using GameS2C;

namespace ZV.Network;

public sealed partial class GameReceiver
{
    public void ResWingList(List<Shared.WingData> wings)
    {
        // An empty slot throws here, and WingUpdate is then skipped.
        Answered(Common.Res_WingList, ref ResItemListInWingCollectionCabllack)();
        Logic.Wing.WingUpdate(wings, false);
    }

    public void Send_WingList(List<Shared.WingData> wings) => Logic.Wing.WingUpdate(wings, false);

    public void Send_SyncEquippedWing(int unitIdx, Shared.WingData wing) =>
        Logic.Wing.Receive_SyncEquippedWing(unitIdx, wing);
}
