using System.Runtime.CompilerServices;
using GameS2C;
using Shared;
using ZV.Rmi;

namespace ZV.Network;

public sealed partial class GameReceiver
{
    public void Res_ExtraExchangePurchaseInfo(List<ExtraExchangeHistory> history) =>
        Slots.Peek(Req_ExtraExchangePurchaseInfoCallback)(history);
}
