/*
 * Describes one skill built from a Data_Skill: its level, cooltime, attack distances, stacks and
 * animation sequence. Getters are expression-bodied, so they ask NotBuilt again on each read
 * instead of returning a cached value. The static init and clear methods take no instance, so they
 * act apart from any single Property.
 */
namespace ZV.Skill;

public class Property
{
    public Property(Data_Skill skill_data) => NotBuilt.Call();

    public _ID_Skill ID => NotBuilt.Value<_ID_Skill>();
    public bool IsNormalAttack => NotBuilt.Value<bool>();
    public bool IsNoBlendIdleOnFinished => NotBuilt.Value<bool>();
    public float Cooltime => NotBuilt.Value<float>();
    public float AttackMaxDist => NotBuilt.Value<float>();
    public int AniCount => NotBuilt.Value<int>();

    public ZParamData_Ziv.SkillType getSkillType() => NotBuilt.Value<ZParamData_Ziv.SkillType>();

    public int getLevel() => NotBuilt.Value<int>();

    public int getBonusLevel() => NotBuilt.Value<int>();

    /// <summary>
    /// Called as a method, while Remainder_Cooltime and Remainder_Stack_Cooltime are properties;
    /// the three are separate calls to NotBuilt, so don't assume that one feeds another.
    /// </summary>
    public float getRemainCooltime() => NotBuilt.Value<float>();

    public void CalcTotalSkillAniLength(UnitRef owner) => NotBuilt.Call();

    public void setLevel(int level) => NotBuilt.Call();

    public static void clearAllInitData() => NotBuilt.Call();

    public static void initSkillEffectParams() => NotBuilt.Call();

    public static void initSkillParams() => NotBuilt.Call();

    public float AttackMinDist => NotBuilt.Value<float>();

    public float AutoAttackDist => NotBuilt.Value<float>();

    public bool EanbleDash => NotBuilt.Value<bool>();

    public string DashAniName => NotBuilt.Value<string>();

    public bool IsServerLock => NotBuilt.Value<bool>();

    public int MaxStackCount => NotBuilt.Value<int>();

    public int RemainStackCount => NotBuilt.Value<int>();

    public float Remainder_Cooltime => NotBuilt.Value<float>();

    public float Remainder_Stack_Cooltime => NotBuilt.Value<float>();

    public int getSequentialAniIndex() => NotBuilt.Value<int>();

    public void initSequentialAniIndex() => NotBuilt.Call();

    /// <summary>
    /// Returns a bool and not the new index; read the index through getSequentialAniIndex.
    /// </summary>
    public bool setNextSequentialAniIndex() => NotBuilt.Value<bool>();
}
