/*
 * Finds wing rows in the design data and turns a promotion's numbered item columns into a list of
 * materials.
 */
namespace ZV;

/// <summary>The design rows of wings and their promotions.</summary>
internal static class WingRows
{
    public static WingContainer Wings => Me.WingContainer;

    public static Data_WingInfo? Of(int wingID) => Design.GetData_WingInfo(wingID);

    /// <summary>
    /// Searches by the wing that results; null when no promotion leads to it.
    /// </summary>
    public static Data_WingPromotion? PromotionTo(int resultID) =>
        Design.GetAllData_WingPromotion().Values.FirstOrDefault(row => row.TranscendenceResultID == resultID);

    /// <summary>
    /// Columns with item ID 0 are unused and dropped, so the list holds up to four entries in
    /// column order.
    /// </summary>
    public static List<(int ItemID, int Count)> MaterialsOf(Data_WingPromotion row) =>
        new List<(int ItemID, int Count)>
        {
            (row.NeedItemID_1, row.NeedItemAmount_1),
            (row.NeedItemID_2, row.NeedItemAmount_2),
            (row.NeedItemID_3, row.NeedItemAmount_3),
            (row.NeedItemID_4, row.NeedItemAmount_4),
        }.FindAll(need => need.ItemID != 0);
}
