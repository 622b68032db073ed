namespace ZV.Logic;

public static class Combat
{
    public static Dictionary<_ID_Skill, int>? Check_SkillCount_Increase_Activation() =>
        NotBuilt.Value<Dictionary<_ID_Skill, int>?>();

    public static void startedSkillCooltime(_ID_Hero hero_id, _ID_Skill skill_id) => NotBuilt.Call();

    public static void prepare() => NotBuilt.Call();

    public static bool ChangingSkillQuickSlot { get; set; }

    public static bool GetSecondSkillDelay() => NotBuilt.Value<bool>();

    public static void changedComboCount(int count) => NotBuilt.Call();
}
