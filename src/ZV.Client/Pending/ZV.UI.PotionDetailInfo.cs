/*
 * Detail panel for a potion, filled either from an Item or from a Data_Item, with cost, title,
 * amount and lock state set by separate calls.
 */
namespace ZV.UI;

public class PotionDetailInfo : Widget
{
    /// <summary>
    /// Numbering starts at 3, so DM_SIMPLE is 4 and a default value of 0 matches no named mode.
    /// </summary>
    public enum DISPLAY_MODE
    {
        DM_PREVIEW = 3,
        DM_SIMPLE,
    }

    public Action? callbackClose;

    public long _currentItemIdx;

    public void SetPotionDetailInfo(Item item) => NotBuilt.Call();

    public void SetPotionSimpleInfo(Data_Item itemData, int jewel_Enchant) => NotBuilt.Call();

    public void SetCostInfo(CurrencyType currencyType) => NotBuilt.Call();

    public void SetTitleInfo(int titleId) => NotBuilt.Call();

    public void SetMode(DISPLAY_MODE mode) => NotBuilt.Call();

    public void HideLockButtonObject(bool hide) => NotBuilt.Call();

    public bool IsLockTargetItem(long idx) => NotBuilt.Value<bool>();

    public void OnRecvItemLock(Item item) => NotBuilt.Call();

    public void SetPotionAmount(int count) => NotBuilt.Call();
}
