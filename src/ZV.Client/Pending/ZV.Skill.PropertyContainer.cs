/*
 * Groups the skill properties of one hero and answers lookups by quickslot or by skill id. Create
 * is the static entry point, taking the hero, the skill data and the quickslot list; the remaining
 * members work on an instance. Cooltimes, charges, bonus levels and activation have separate reset
 * methods, so a caller picks which state to reset.
 */
namespace ZV.Skill;

public class PropertyContainer
{
    public static PropertyContainer Create(
        _ID_Hero heroID,
        List<Shared.SkillData> skillDataList,
        List<int> skillQuickSlotList
    ) => NotBuilt.Value<PropertyContainer>();

    /// <summary>
    /// Overload resolution picks between slot and skill id by argument type. Both forms may return
    /// null, so check before using the result.
    /// </summary>
    public Property? getProperty(UI.QuickslotID slot) => NotBuilt.Value<Property?>();

    public Property[] getAllProperties() => NotBuilt.Value<Property[]>();

    public List<Property> getNormalAttackList() => NotBuilt.Value<List<Property>>();

    public bool IsNormalAttack(_ID_Skill skillID) => NotBuilt.Value<bool>();

    public bool IsSecondarySkill(_ID_Skill skillID) => NotBuilt.Value<bool>();

    public bool UseableSecondarySkill(bool is_auto) => NotBuilt.Value<bool>();

    public void ChargingSkill(_ID_Skill skillID, int stack) => NotBuilt.Call();

    /// <summary>
    /// Takes no skill id, so the charge count is asked of the container as a whole, unlike
    /// ChargingSkill, which names a skill.
    /// </summary>
    public int GetCurrentChargeCount() => NotBuilt.Value<int>();

    public int GetMaxChargeCount() => NotBuilt.Value<int>();

    public int GetSecondSkillUseCount() => NotBuilt.Value<int>();

    public void SetEnableSecondarySkill(bool enable) => NotBuilt.Call();

    public void ResetAllCharge() => NotBuilt.Call();

    public void ResetAllBonusLevel() => NotBuilt.Call();

    public List<_ID_Skill> GetFirstSkillIDList() => NotBuilt.Value<List<_ID_Skill>>();

    public Property? getProperty(_ID_Skill id) => NotBuilt.Value<Property?>();

    public _ID_Hero bindingHeroID => NotBuilt.Value<_ID_Hero>();

    public bool ChangedSecondClass => NotBuilt.Value<bool>();

    public void update(float elapsed_time) => NotBuilt.Call();

    public void removeAll() => NotBuilt.Call();

    public void resetAllCooltime() => NotBuilt.Call();

    public void resetAllActivation() => NotBuilt.Call();

    public void ClearInfinitySkill() => NotBuilt.Call();

    public void CalcTotalSkillAniLength(UnitRef ownerUnit) => NotBuilt.Call();

    public void Set_InfinityTower_Skills(_ID_Hero destHeroId, List<_ID_Skill> skill_ID_List) => NotBuilt.Call();

    public Property? Get_InfinityTower_ActiveSkillProperty() => NotBuilt.Value<Property?>();

    public void UpdateSkillProperty(Shared.SkillData skillData) => NotBuilt.Call();

    /// <summary>
    /// The return type is not nullable, so unlike getProperty this lookup cannot signal a missing
    /// skill with null.
    /// </summary>
    public UI.QuickslotID getQuickslotID(_ID_Skill skillID) => NotBuilt.Value<UI.QuickslotID>();

    public List<_ID_Skill> GetSecondarySkillIDList() => NotBuilt.Value<List<_ID_Skill>>();

    public void DecreaseSecondarySkillUseCount() => NotBuilt.Call();
}
