namespace ZV.Logic;

/// <summary>Chat announcements of a fine item. The numbers tell the chat where the item came from.</summary>
internal static class Boast
{
    public const int Promotion = 2;
    public const int PlusExchange = 7;

    public static int Card(EquipmentSubGrade grade) =>
        grade switch
        {
            EquipmentSubGrade.ESG_Unique => 3,
            EquipmentSubGrade.ESG_Plus => 6,
            _ => 1,
        };

    public static int UniqueCraft(int grade) =>
        grade switch
        {
            >= 8 => 9,
            7 => 5,
            _ => 4,
        };

    public static void Of(Item item, int origin) => ChatManager.Instance?.ChatMessageProud(item, origin);
}
