/*
 * Passes the purchase history to its callback, which stays registered afterwards.
 */
using Shared;

namespace ZV.Network;

public sealed partial class GameReceiver
{
    public void Res_ExtraExchangePurchaseInfo(List<ExtraExchangeHistory> history) =>
        Slots.Peek(Req_ExtraExchangePurchaseInfoCallback)(history);
}
