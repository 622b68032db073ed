/*
 * Adds relogin and server connection handling to GameState; RunRelogin must be given the
 * reconnector to work with.
 */
namespace ZV;

public class GameState_World : GameState
{
    public void RunRelogin(Network.Network_Reconnector reconnector) => NotBuilt.Call();

    public void onConnectedGameServer(bool connected) => NotBuilt.Call();

    public void ReleaseReloginListner() => NotBuilt.Call();
}
