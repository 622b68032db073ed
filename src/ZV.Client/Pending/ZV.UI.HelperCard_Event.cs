/*
 * Shows an event banner; the static click callback must accept a null EventBannerInfo.
 */
namespace ZV.UI;

public sealed class HelperCard_Event : HelperCard
{
    public void SetCardInfo(EventBannerInfo info) => NotBuilt.Call();

    public static Action<EventBannerInfo?>? ClickHelperCallback { get; set; }
}
