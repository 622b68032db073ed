/*
 * Answers channel moves through the waiting callback and passes channel lists to Logic.Channel.
 */
using GameS2C;
using Shared;

namespace ZV.Network;

public sealed partial class GameReceiver
{
    public void Res_ChannelMove(ChannelMoveResult result, ushort channelIndex) =>
        Answered(Common.Res_ChannelMove, ref Res_ChannelMoveCallback)(result, channelIndex);

    public void Send_UpdateChannelInfo(int zoneID, ushort current, List<ChannelInfo> channels) =>
        Logic.Channel.ReceiveUpdateChannelInfo(zoneID, current, channels);

    /// <summary>
    /// Receiving the message is what counts: it releases the response lock, and the text is not
    /// read.
    /// </summary>
    public void Send_InfoOfDynamicChannelZones(string info) =>
        ResponseLock.Unlock(Common.Send_InfoOfDynamicChannelZones);
}
