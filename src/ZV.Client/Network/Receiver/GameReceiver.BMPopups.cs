/*
 * Relays popup offers to Logic.BMPopups, a list of groups or a single storage offer at a time.
 */
using Shared;

namespace ZV.Network;

public sealed partial class GameReceiver
{
    public void Send_BMPopupData(List<BMPopupGroupData> offers) => Logic.BMPopups.SendBMPopupData(offers);

    public void Send_BMPopupStorageData(BMPopupStorage offer) => Logic.BMPopups.SendBMPopupStorageData(offer);
}
