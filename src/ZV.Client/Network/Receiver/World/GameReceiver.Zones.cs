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
    public static Action<ErrorResult, int>? ResEnterGameCallback;
    public static Action<Error_MoveZone, SubError_MoveZone, int>? ResMoveZoneCallback;
    public static Action<string>? ReqLoadTransportCallback;

    /// <summary>Filled by whatever expects a zone to be loaded next; the last one wins.</summary>
    public static Action<HeroData>? Send_ServerLoadCompleteCallback;

    public void ResEnterGame(ErrorResult result, int unitIdx) =>
        Answered(Common.Res_EnterGame, ref ResEnterGameCallback)(result, unitIdx);

    public void Res_MoveZone(Error_MoveZone result, SubError_MoveZone detail, int unitIdx) =>
        Answered(Common.Res_MoveZone, ref ResMoveZoneCallback)(result, detail, unitIdx);

    /// <summary>
    /// The server has placed the hero in a zone: after entering the game, a zone move or a reconnection.
    /// </summary>
    public void Send_ServerLoadComplete(HeroData heroData, Guid modeGuid)
    {
        ResponseLock.Unlock(Common.Send_ServerLoadComplete);
        Me.Mode_GUID = modeGuid;
        Me.IsWaitEnterMultiMatch = false;
        Slots.Take(ref Send_ServerLoadCompleteCallback)(heroData);
    }

    public void Res_EscapeEmergency(Error_Revival result, Vector3 position, byte angle, int health)
    {
        ResponseLock.Unlock(Common.Res_EscapeEmergency);
        Logic.Map.CharacterEscape(position);
    }

    public void ResLoadTransport(string prefabPath) => Slots.Take(ref ReqLoadTransportCallback)(prefabPath);
}
