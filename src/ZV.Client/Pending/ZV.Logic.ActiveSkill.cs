namespace ZV.Logic;

public static class ActiveSkill
{
    public static bool IsSkillAler() => NotBuilt.Value<bool>();

    public static void TargetDebuff(UnitRef unit) => NotBuilt.Call();
}
