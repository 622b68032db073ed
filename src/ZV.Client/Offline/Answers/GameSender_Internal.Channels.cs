/*
 * Answers channel requests at once from fixed data: a move succeeds for whatever index is asked,
 * which is echoed back as a ushort, and the list holds three channels with set user counts, none
 * of them looked up.
 */
using Shared;
using static ZV.Network.GameReceiver;

namespace ZV.Network;

public sealed partial class GameSender_Internal
{
    public override void ReqChannelMove(int channelIndex, Action<ChannelMoveResult, int>? callback) =>
        Park(ref Res_ChannelMoveCallback, callback).Res_ChannelMove(ChannelMoveResult.CM_SUCCESS, (ushort)channelIndex);

    public override void ReqChannelInfo(Action<ChannelInfoResult, int, List<ChannelInfo>>? callback) =>
        Park(ref Res_ChannelInfoCallback, callback)
            .Res_ChannelInfo(
                ChannelInfoResult.CI_SUCCESS,
                1,
                [
                    new() { channelIndex = 0, userCnt = 40 },
                    new() { channelIndex = 1, userCnt = 12 },
                    new() { channelIndex = 2, userCnt = 3 },
                ]
            );
}
