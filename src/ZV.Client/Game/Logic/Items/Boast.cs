/*
 * Picks the origin number for a chat announcement from an item's grade and hands it to the chat
 * manager, if there is one.
 */
namespace ZV.Logic;

/// <summary>Chat announcements of a fine item.</summary>
internal static class Boast
{
    public static BoastOrigin OriginOfCard(EquipmentSubGrade grade) =>
        grade switch
        {
            ESG_Unique => BoastOrigin.ShopBoxUnique,
            ESG_Plus => BoastOrigin.ShopBoxPlus,
            _ => BoastOrigin.ShopBox,
        };

    /// <summary>
    /// Grades from CelestialGrade upwards share one origin, and those matching neither case count
    /// as six stars.
    /// </summary>
    public static BoastOrigin OriginOfCraft(int grade) =>
        grade switch
        {
            >= ItemHelper.CelestialGrade => BoastOrigin.UniqueEightStars,
            ItemHelper.ImmortalGrade => BoastOrigin.UniqueSevenStars,
            _ => BoastOrigin.UniqueSixStars,
        };

    public static void About(Item item, BoastOrigin origin) =>
        ChatManager.Instance?.ChatMessageProud(item, (int)origin);
}
