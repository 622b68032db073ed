/*
 * Holds static state for alliance selection: server group, limits and recommendation. It persists
 * between instances until overwritten.
 */
namespace ZV.UI;

public class WigCharacterSelectAlliance : Behaviour
{
    public static SharedWeb.ResGetServerGroupInfos_ServerGroupData? SelectSererGroupData;

    public static bool IslimitVerereAlliance;

    public static bool IslimitZivaradiAlliance;

    public static AllianceType recommendAlliance;
}
