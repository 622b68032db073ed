using GameS2C;
using Shared;

namespace ZV.Network;

/// <summary>Where a portal has taken the hero.</summary>
public delegate void MoveHeroPortalCallback(
    Error_MoveZone error_result,
    PortalType portal_type,
    Vector3 warpPosition,
    byte warpDirection,
    int zone_zparam_id
);

// Getting into a zone and out of it again.
public sealed partial class GameReceiver
{
    public void ResEnterGame(ErrorResult result, int unitIdx) =>
        Answered(Common.Res_EnterGame, ref ResEnterGameCallback)(result, unitIdx);

    public void Res_MoveZone(Error_MoveZone result, SubError_MoveZone detail, int unitIdx) =>
        Answered(Common.Res_MoveZone, ref ResMoveZoneCallback)(result, detail, unitIdx);
}
