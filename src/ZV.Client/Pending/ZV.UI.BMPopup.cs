/*
 * Presents a purchase popup driven from outside, including its timer in whole seconds.
 */
namespace ZV.UI;

public class BMPopup : Widget
{
    public void Init(BMPopupData data, bool openWithPopupList) => NotBuilt.Call();

    public void UpdateTimer(int seconds) => NotBuilt.Call();

    public void Close(bool setClossedBMPopupData, bool closePopupList) => NotBuilt.Call();

    /// <summary>
    /// Null is a valid answer, so check before reading the data.
    /// </summary>
    public BMPopupData? GetActivatePopupData() => NotBuilt.Value<BMPopupData?>();

    public void BuyBMPopup(Shared.ShopGoods goods) => NotBuilt.Call();
}
