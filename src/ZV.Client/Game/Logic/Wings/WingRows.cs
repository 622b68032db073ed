namespace ZV;

/// <summary>The design rows of wings and their promotions.</summary>
internal static class WingRows
{
    public static WingContainer Wings => Me.WingContainer;

    public static Data_WingInfo? Of(int wingID) => Design.GetData_WingInfo(wingID);

    public static Data_WingPromotion? PromotionTo(int resultID) => Design.GetData_WingPromotion(resultID);
}
