/*
 * Detail panel for a talisman, combining its item row with its own data.
 */
namespace ZV.UI;

public class TalismanDetailInfo : Widget
{
    /// <summary>
    /// The sole named value is 3, so a default of 0 matches no name.
    /// </summary>
    public enum DISPLAY_MODE
    {
        DM_NONE = 3,
    }

    public void SetModeBeforeSetting(DISPLAY_MODE mode) => NotBuilt.Call();

    public void SetTalismanInfo(Data_Item data_Item, Shared.TalismanData talismanData) => NotBuilt.Call();

    public void SetMode(DISPLAY_MODE mode) => NotBuilt.Call();

    public void SetForcePosition(DISPLAY_MODE mode) => NotBuilt.Call();
}
