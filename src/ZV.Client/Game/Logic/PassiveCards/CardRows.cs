namespace ZV;

/// <summary>The design rows of the current hero's passive cards.</summary>
internal static class CardRows
{
    public const int Front = 1;
    public const int Back = 2;

    public static IEnumerable<Data_PassiveCardInfo> Faces =>
        Design.GetAllData_PassiveCardInfo().Values.Where(row => row.TargetHero == (int)Me.CurrentHeroID);

    public static Data_PassiveCardInfo? Face(int order, int direction) =>
        Faces.FirstOrDefault(row => row.CardOrder == order && row.CardDirection == direction);

    public static IEnumerable<Data_PassiveCardEnchant> Steps(int group) =>
        Design.GetAllData_PassiveCardEnchant().Values.Where(row => row.PassiveEnchantGroup == group);

    public static Data_PassiveCardEnchant? Step(int group, int level) =>
        Steps(group).FirstOrDefault(row => row.CardLevel == level);
}
