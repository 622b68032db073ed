using Shared;
using static ZV.Network.GameReceiver;

namespace ZV.Network;

public sealed partial class GameSender_Internal
{
    public override void Req_SyncArena(Action<Arena_ModeState, int, int, int, int>? callback)
    {
        Log("팀배틀 정보 요청");
        NextFrame(() =>
            Park(ref Res_SyncArenaCallback, callback).Res_SyncArena(Arena_ModeState.StartGameing, 300, 0, 50, 30)
        );
    }
}
