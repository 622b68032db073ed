/*
 * Forwards wing display changes to NotBuilt, by int wing id or as a reset.
 */
namespace ZV.UI;

public class WigWingDisplayInfo : Widget
{
    public void ResetWingData() => NotBuilt.Call();

    public void SetWingDisplay(int wingId) => NotBuilt.Call();
}
