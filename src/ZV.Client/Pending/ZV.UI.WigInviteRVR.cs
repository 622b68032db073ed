/*
 * Invitation showing a mode, its zone and one reward.
 */
namespace ZV.UI;

public class WigInviteRVR : Widget
{
    public void Show(byte modeType, int zoneZParamID, string modeName, Shared.CostSet reward) => NotBuilt.Call();
}
