namespace ZV;

public static class BattlePower
{
    public static void CalculateBattlePower(
        UnitStat stat,
        Skill.PropertyContainer? skillContainer,
        List<Shared.ItemData> items
    ) => NotBuilt.Call();
}
