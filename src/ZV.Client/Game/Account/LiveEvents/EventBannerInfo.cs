namespace ZV;

/// <summary>One of the banners that take turns on the event helper card.</summary>
public sealed class EventBannerInfo(Data_EventBanner row)
{
    public Data_EventBanner ZParamData = row;
    public float RemainShowTime = row.ShowTime;
    public bool IsEnabled;

    /// <summary>The position of the banner's tab in the premium shop.</summary>
    public int ShopOpenIndex;
}
