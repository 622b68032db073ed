/*
 * Groups the hooks for skill levels, buffs, badges and per-frame skill work; the class keeps no
 * state, so each call stands alone.
 */
namespace ZV.Logic;

public static class ActiveSkill
{
    public static bool IsSkillAler() => NotBuilt.Value<bool>();

    public static void TargetDebuff(UnitRef unit) => NotBuilt.Call();

    /// <summary>
    /// level and bonusLevel are adjacent ints, so swapping them still compiles.
    /// </summary>
    public static void SyncSkillLevel_PropertyToAccountData(_ID_Skill skillId, int level, int bonusLevel) =>
        NotBuilt.Call();

    public static void RefreshSkillBadge() => NotBuilt.Call();

    public static void Update(float elapsed_time) => NotBuilt.Call();

    public static void CheckBuff() => NotBuilt.Call();

    public static void UpdateSkillAndQuickSlotByLevelup(int herolevel) => NotBuilt.Call();

    public static void prepare() => NotBuilt.Call();
}
