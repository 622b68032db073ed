using GameS2C;
using Shared;

namespace ZV.Network;

// Getting into a zone and out of it again.
public sealed partial class GameReceiver
{
    public void ResEnterGame(ErrorResult result, int unitIdx) =>
        Answered(Common.Res_EnterGame, ref ResEnterGameCallback)(result, unitIdx);

    public void Res_MoveZone(Error_MoveZone result, SubError_MoveZone detail, int unitIdx) =>
        Answered(Common.Res_MoveZone, ref ResMoveZoneCallback)(result, detail, unitIdx);

    public void ResRevivalHero(Error_Revival result, Vector3 position, byte direction, int health)
    {
        ResponseLock.Unlock(Common.Res_RevivalHero);
        Logic.Heroes.ReceiveHeroRevival(result, position, Utility.ConvertDir_ByteToVector(direction), health);
    }
}
