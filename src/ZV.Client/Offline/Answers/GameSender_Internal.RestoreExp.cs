/*
 * Lists the losses of experience beyond the top level that the journal holds, and gives one back
 * for a price. Restoring finds the loss and its level row, settles the bill, and only then changes
 * the journal and the hero's experience. The answers go out at once, without NextFrame.
 */
using Shared;
using static ZV.Network.GameReceiver;

namespace ZV.Network;

public sealed partial class GameSender_Internal
{
    public override void Req_RestoreBeyondExpList(
        Action<ErrorResult, List<RestoreBeyondExpData>, List<AdvertiseData>>? callback
    ) =>
        Park(ref Res_RestoreBeyondExpListCallback, callback)
            .Res_RestoreBeyondExpList(ErrorResult.SUCCESS, Journal.RestoreExp.List(), []);

    public override void Req_RestoreBeyondExp(
        long tableIndex,
        RestoreBeyondExpCostType costType,
        Action<ErrorResult, List<ItemData>, List<CostData>>? callback
    )
    {
        var receiver = Park(ref Res_RestoreBeyondExpCallback, callback);
        // The bill comes last, so an unknown loss or a level without a row fails before any price
        // is worked out. All three failures give the same answer with empty lists.
        if (
            Journal.RestoreExp.List().Find(loss => loss.tableIndex == tableIndex) is not { } loss
            || Design.GetData_BeyondLevel(loss.restoreBeyondLevel) is not { } row
            || !new Bill().Add(ServicePrices.ForRestoring(row, costType)).Settle(out var stacks, out var purse)
        )
        {
            receiver.Res_RestoreBeyondExp(ErrorResult.FAILED, [], []);
            return;
        }

        // The loss leaves the journal as its experience returns, so it cannot be restored a second
        // time.
        Journal.RestoreExp.Remove(loss);
        OfflineLevels.MoveBeyond(row.DropBeyondExp);
        receiver.Res_RestoreBeyondExp(ErrorResult.SUCCESS, stacks, purse);
    }

    public override void Req_EndRestoreBeyondExpAdvertise(
        AdvertiseData adData,
        int serialKey,
        long selectIdx,
        RestoreBeyondExpCostType costType,
        Action<AdvertiseMessage, AdvertiseData>? callback
    ) =>
        Park(ref Res_EndRestoreBeyondExpAdvertiseCallback, callback)
            .Res_EndRestoreBeyondExpAdvertise(AdvertiseMessage.AD_SUCCESS, new());
}
