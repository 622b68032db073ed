/*
 * Forwards promotion data and selection to NotBuilt, and exposes two static callbacks.
 */
namespace ZV.UI;

public class WigWingPromotionAsk : Widget
{
    public static Action<int>? OnSelectMaterial;

    /// <summary>
    /// The inner Action may be null even when the callback is set, so check both.
    /// </summary>
    public static Action<int, Action?>? OnClickPromotion;

    public void SetPromotionData(int wingZParamID, int level, List<WingStatInfo_Promotion> statList) => NotBuilt.Call();

    public void Select(int materialId) => NotBuilt.Call();

    public void EnablePromotionBtn(bool enable) => NotBuilt.Call();
}
