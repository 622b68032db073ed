/*
 * Shows which channel the player is in, from an integer index.
 */
namespace ZV.UI;

public class WigChannelInfo : Widget
{
    public void SetChannelIndexLabel(int index) => NotBuilt.Call();
}
