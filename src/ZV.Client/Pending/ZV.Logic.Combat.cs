/*
 * Entry points for combat events such as damage, healing and crowd control, plus queries on
 * combos, skill delay and bone effects. The queries return what NotBuilt.Value yields, and the
 * event methods return nothing. The one piece of state held here is a static flag shared by all
 * callers.
 */
namespace ZV.Logic;

public static class Combat
{
    /// <summary>
    /// The dictionary may be null, so check it before indexing or looping.
    /// </summary>
    public static Dictionary<_ID_Skill, int>? Check_SkillCount_Increase_Activation() =>
        NotBuilt.Value<Dictionary<_ID_Skill, int>?>();

    public static void startedSkillCooltime(_ID_Hero hero_id, _ID_Skill skill_id) => NotBuilt.Call();

    public static void prepare() => NotBuilt.Call();

    /// <summary>
    /// Starts false and keeps its value until some caller assigns it; nothing in this class resets
    /// it.
    /// </summary>
    public static bool ChangingSkillQuickSlot { get; set; }

    public static bool GetSecondSkillDelay() => NotBuilt.Value<bool>();

    public static void changedComboCount(int count) => NotBuilt.Call();

    public static float GetComboCriticalBonus() => NotBuilt.Value<float>();

    public static ZParamData_Ziv.BoneEffectStrength GetBoneEffectStrength(_ID_Skill skillID) =>
        NotBuilt.Value<ZParamData_Ziv.BoneEffectStrength>();

    /// <summary>
    /// Five bools sit side by side, so use named arguments: a critical flag passed in the evade
    /// position still compiles. data may be null.
    /// </summary>
    public static void occurDamage(
        UnitRef attacker,
        UnitRef defender,
        int damage,
        int elem,
        bool critical,
        bool evade,
        bool buff_effect,
        bool isFairyAttack,
        bool IsStochasticSkillAttack,
        ZParamData_Ziv.BoneEffectStrength boneEffectStrength,
        MultipleDamageDisplay.DamageData? data
    ) => NotBuilt.Call();

    public static void occurHeal(
        UnitRef attacker,
        UnitRef defender,
        int heal,
        bool critical,
        bool isDrain,
        bool isHpRecovery
    ) => NotBuilt.Call();

    /// <summary>
    /// The caster must be a HeroRef, while the target can be given as a UnitRef.
    /// </summary>
    public static void DoStochasticSkill_Local(
        ZParamData_Ziv.StochasticTriggerType triggerType,
        HeroRef castHeroUnit,
        UnitRef targetUnit
    ) => NotBuilt.Call();

    public static void startedMez(UnitRef target) => NotBuilt.Call();

    public static void finishedMez(UnitRef target) => NotBuilt.Call();
}
