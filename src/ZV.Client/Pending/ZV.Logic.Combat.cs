namespace ZV.Logic;

public static class Combat
{
    public static Dictionary<_ID_Skill, int>? Check_SkillCount_Increase_Activation() =>
        NotBuilt.Value<Dictionary<_ID_Skill, int>?>();
}
