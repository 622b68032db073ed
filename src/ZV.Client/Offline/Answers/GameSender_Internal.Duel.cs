using Shared;
using static ZV.Network.GameReceiver;

namespace ZV.Network;

public sealed partial class GameSender_Internal
{
    public override void Req_HeroDuelInvite(long hIdx, Action<Error_HeroDuel>? callback) =>
        Park(ref Res_HeroDuelInviteCallback, callback)
            .Res_HeroDuelInvite(Error_HeroDuel.FAILED_TARGET_HERO_REJECT_DUEL);

    public override void Req_HeroDuelInviteAccept(bool isAccept, Action<Error_HeroDuel>? callback) =>
        Park(ref Res_HeroDuelInviteAcceptCallback, callback).Res_HeroDuelInviteAccept(Error_HeroDuel.SUCCESS);
}
