/*
 * Shows the map name passed to it.
 */
namespace ZV.UI;

public class MapTitle : Behaviour
{
    public void SetMapName(string name) => NotBuilt.Call();
}
