namespace ZV.Logic;

public static class WorldSync
{
    public static void sendHeroSkillStart(
        UnitRef? target_unit,
        _ID_Skill skill_id,
        int ani_index,
        Vector3 position,
        Vector3 direction
    ) => NotBuilt.Call();

    public static void update(float elapsed_time) => NotBuilt.Call();

    public static void prepare() => NotBuilt.Call();
}
