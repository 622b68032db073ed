/*
 * Hands the server's advert-skip data straight to Logic.AdReward, storing nothing.
 */
using Shared;

namespace ZV.Network;

public sealed partial class GameReceiver
{
    public void Send_AdvertiseSkipData(AdvertiseSkipData data) => Logic.AdReward.Send_AdvertiseSkipData(data);
}
