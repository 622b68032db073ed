/*
 * Keeps skill-learning access static, so the selected hero's data is shared across callers.
 */
namespace ZV;

public class SkillLearnData
{
    public static void setup(int secondClassID, bool resetForce) => NotBuilt.Call();

    public static void selectCurrent(_ID_Hero hero_id) => NotBuilt.Call();

    /// <summary>
    /// May be null, so check it before calling getBattlePowerCoefficient.
    /// </summary>
    public static AllSkill? CurrentData => NotBuilt.Value<AllSkill?>();

    public class AllSkill
    {
        public int getBattlePowerCoefficient(_ID_Skill id) => NotBuilt.Value<int>();
    }
}
