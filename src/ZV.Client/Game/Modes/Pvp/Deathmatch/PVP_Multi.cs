/*
 * Adapts the deathmatch to an opponent from the server: it sets the map's network mode to Multi,
 * flags the return for the popups, and on a disconnect removes the other heroes after the base has
 * paused the match.
 */
using static ZV.GameMode.ModeSteps;

namespace ZV.GameMode;

/// <summary>A deathmatch against another player.</summary>
public sealed class PVP_Multi() : PVP(Type.PVP_Multi)
{
    public override void prepare()
    {
        base.prepare();
        World.Instance.CurrentMapInfo?.NetworkMode = Network.Mode.Multi;
    }

    public override void mapLoadCompleted()
    {
        base.mapLoadCompleted();
        BMPopupManager.Instance?.CheckReserveBMPopupInfo.IsReturnDeathMatch = true;
    }

    /// <summary>The server will send the opponent anew.</summary>
    public override void OnDisconnectedGameServer()
    {
        base.OnDisconnectedGameServer();
        DropOtherHeroes();
    }
}
