namespace ZV.UI;

public sealed class HelperCard_Event
{
    public void SetCardInfo(EventBannerInfo info) => NotBuilt.Call();
}
