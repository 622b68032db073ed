/*
 * Alliance widget that takes the selected alliance and the current map separately.
 */
namespace ZV.UI;

public class WigAlliance : Widget
{
    public void SelectAlliance(AllianceType alliance) => NotBuilt.Call();

    public void SetCurrentMap(_ID_Map mapID) => NotBuilt.Call();
}
