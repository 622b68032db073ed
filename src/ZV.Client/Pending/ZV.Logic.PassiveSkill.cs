/*
 * Passive skill hooks; SetPassiveSkillEffect takes a whole list, not one passive.
 */
namespace ZV.Logic;

public static class PassiveSkill
{
    public static void SetPassiveSkillEffect(
        HeroRef heroRef,
        List<Shared.PassiveData> passiveDatas,
        bool isResetPassiveEffect
    ) => NotBuilt.Call();

    public static void prepare() => NotBuilt.Call();
}
