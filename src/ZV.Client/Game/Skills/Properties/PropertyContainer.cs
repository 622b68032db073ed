/*
 * Keeps the Property objects of a hero's skills and answers questions about them by id. Create
 * fixes the order: _setup adds the normal attacks and the dodge from the design data, the server's
 * skill data then sets levels, and the quick slots come last because they look skills up by id.
 * The attack, party and tower members refer to objects that Add also put into _skill_properties,
 * so a change to a level shows in them too. update has to be called regularly to advance
 * cooldowns, proc timers and the time for which secondary skills have been open.
 */
using ZV.UI;
using static ZParam3.ZParamData_Ziv;

namespace ZV.Skill;

/// <summary>One hero's skills, by id and by quick slot.</summary>
public sealed partial class PropertyContainer
{
    private const string UnknownSkill = "스킬ID : {0}을 지파람 데이터에서 찾을 수 없다.";

    private readonly Dictionary<_ID_Skill, Property> _skill_properties = [];
    private readonly List<Property> _normal_attack_property_list = [];
    private readonly List<Property> _infinityTower_skill_property_list = [];
    /// <summary>
    /// update removes an entry when its time is up, so being listed is what blocks a proc.
    /// </summary>
    private readonly List<SkillCoolTimeData> _stochasticSkillCollTimeData = [];
    private Property? _party_skill_property;

    public _ID_Hero BindingHeroID { get; private set; }

    /// <summary>The skills are already those of the hero's second class.</summary>
    public bool ChangedSecondClass { get; set; }
    public List<Property> testSkillProperties { get; } = [];

    public static PropertyContainer Create(
        _ID_Hero heroID,
        List<Shared.SkillData> skillDataList,
        List<int> skillQuickSlotList
    )
    {
        var container = new PropertyContainer();
        container._setup(heroID);
        container.UpdateSkillPropertyList(skillDataList);
        container.UpdateQuickSlotList(skillQuickSlotList);
        return container;
    }

    public void update(float elapsed_time)
    {
        // Runs on unscaled time, not on elapsed_time, so the wait that UseableSecondarySkill
        // checks for auto play does not follow changes of game speed.
        if (_enable_secondary_skill)
            _secondarySkillActiveTime += Time.UnscaledDelta;
        foreach (var property in _skill_properties.Values)
            property.update(elapsed_time);
        foreach (var proc in _stochasticSkillCollTimeData)
            proc.RemainTime -= elapsed_time;
        // Removal waits until the loop is over, as a list must not change while it is enumerated.
        // With 0.5 left and 0.6 elapsed, RemainTime is -0.1 and the entry goes.
        _stochasticSkillCollTimeData.RemoveAll(static proc => proc.RemainTime <= 0);
    }

    public void UpdateSkillPropertyList(List<Shared.SkillData> skillDataList) =>
        skillDataList.ForEach(UpdateSkillProperty);

    public void UpdateSkillProperty(Shared.SkillData skillData)
    {
        // The bonus level is set apart from the learnt level, on the property that Learn found or
        // created.
        if (Learn((_ID_Skill)skillData.ZParamID, skillData.Level) is { } property)
            property.SetBonusLevel(skillData.AddLevel);
        else
            Logger.error(
                "스킬데이터를 업데이트 하는데 해당 스킬을 지파람테이블에서 가져올수 없다. SkillZParamID : {0}",
                skillData.ZParamID
            );
    }

    public Property? UpdateSkillProperty(_ID_Skill skillID, int skillLevel)
    {
        var property = Learn(skillID, skillLevel);
        if (property is null)
            Logger.error("지파람데이터에서 해당 스킬을 찾을 수 없다 - 스킬 ID : {0}", skillID);
        return property;
    }

    /// <summary>Lets the dodge keep its state when the set is rebuilt.</summary>
    public void ChangeDodgeSkill(_ID_Hero heroID, Property destDodgeSkillProperty) =>
        _skill_properties[Logic.Heroes.GetHeroDodgeSkillID(heroID)] = destDodgeSkillProperty;

    public void SetPartySkill(_ID_Skill partySkillID)
    {
        // The old skill has to go first: ClearPartySkill removes by id, so after Add it could
        // throw out a new property with the same id.
        ClearPartySkill();
        _party_skill_property = Add(partySkillID);
        if (_party_skill_property is null)
            Logger.error(UnknownSkill, partySkillID);
        else
            _skill_properties_by_slot_id[PartySlot] = _party_skill_property;
    }

    public void ClearPartySkill()
    {
        if (_party_skill_property is null)
            return;

        _skill_properties.Remove(_party_skill_property.ID);
        _skill_properties_by_slot_id.Remove(PartySlot);
        _party_skill_property = null;
    }

    public void Set_InfinityTower_Skills(_ID_Hero destHeroId, IEnumerable<_ID_Skill> skill_ID_List)
    {
        foreach (var id in skill_ID_List.Where(id => id != 0))
        {
            // An unknown id ends the whole call; skills handled before it stay added, and later
            // ones are not looked at.
            if (Add(id) is not { } property)
            {
                Logger.error(UnknownSkill, id);
                return;
            }

            // Add has made a new property, so an older one with this id is dropped to keep one
            // entry per id.
            _infinityTower_skill_property_list.RemoveAll(old => old.ID == id);
            _infinityTower_skill_property_list.Add(property);
            // Passive skills get no slot. Others share the class's tower slot, so the last one in
            // the list holds it, and an unknown class puts it under None.
            if (property.getSkillType() != SkillType.ST_Passive)
                _skill_properties_by_slot_id[Logic.HeroClass.Of(destHeroId)?.TowerSlot ?? QuickslotID.None] = property;
        }
    }

    public void ClearInfinitySkill()
    {
        foreach (var property in _infinityTower_skill_property_list)
            _skill_properties.Remove(property.ID);
        _infinityTower_skill_property_list.Clear();
    }

    /// <summary>
    /// The hero's design row names the active skill; null comes back if the row is missing or that
    /// skill was not added.
    /// </summary>
    public Property? Get_InfinityTower_ActiveSkillProperty(_ID_Hero destHeroID) =>
        Design.GetData_Hero(destHeroID) is { } hero
            ? _infinityTower_skill_property_list.Find(property => (int)property.ID == hero.Expedition_Skill_Active)
            : null;

    public List<Property> Get_InfinityTower_AllPassiveSkillProperty() =>
        _infinityTower_skill_property_list.FindAll(property => property.getSkillType() == SkillType.ST_Passive);

    public Property? getProperty(_ID_Skill skill_id) => _skill_properties.GetValueOrDefault(skill_id);

    public Property? getProperty(int skill_id) => getProperty((_ID_Skill)skill_id);

    public Property[] getAllProperties() => [.. _skill_properties.Values];

    public List<Property> getNormalAttackList() => _normal_attack_property_list;

    public List<Property> GetNormalAttackSkillList() => _normal_attack_property_list;

    public Property? getPartyskillproperty() => _party_skill_property;

    /// <summary>
    /// Answers in the order of the ids, with 0 for an unknown skill, so the result lines up with
    /// the input.
    /// </summary>
    public List<float> getSkillRemainCooltimeList(IEnumerable<_ID_Skill> skillIDs) =>
        [.. skillIDs.Select(id => getProperty(id)?.getRemainCooltime() ?? 0)];

    public List<_ID_Skill> GetFirstSkillIDList() => Learnt(SkillLearnType.SLT_First);

    public List<_ID_Skill> GetSecondarySkillIDList() => Learnt(SkillLearnType.SLT_Secondary);

    public bool IsNormalAttack(_ID_Skill skillID) => getProperty(skillID)?.IsNormalAttack == true;

    public bool IsPartySkill(_ID_Skill skillID) => _party_skill_property?.ID == skillID;

    public bool IsFirstSkill(_ID_Skill skillID) => IsOfKind(skillID, SkillLearnType.SLT_First);

    public bool IsSecondarySkill(_ID_Skill skillID) => IsOfKind(skillID, SkillLearnType.SLT_Secondary);

    public bool _IsInfinityTowerSkill(_ID_Skill skillID) =>
        _infinityTower_skill_property_list.Exists(property => property.ID == skillID);

    public void SetStochasticSkillCoolTime(_ID_Hero heroID, _ID_Skill skillID, float coolTime)
    {
        // A proc that is still cooling down restarts at coolTime rather than adding to it: 3 left
        // and 5 given makes 5.
        if (FindProc(heroID, skillID) is { } running)
            running.RemainTime = coolTime;
        else
            _stochasticSkillCollTimeData.Add(new(heroID, skillID) { RemainTime = coolTime });
    }

    /// <returns>Whether the proc may fire.</returns>
    public bool StochasticSkillCoolTimeCheck(_ID_Hero heroID, _ID_Skill skillID) => FindProc(heroID, skillID) is null;

    public void ResetAllBonusLevel()
    {
        foreach (var property in _skill_properties.Values)
            property.SetBonusLevel(0);
    }

    public void resetAllActivation()
    {
        foreach (var property in _skill_properties.Values)
            property.Activated = false;
    }

    public void CalcTotalSkillAniLength(UnitRef? ownerUnit)
    {
        foreach (var property in _skill_properties.Values)
            property.CalcTotalSkillAniLength(ownerUnit);
    }

    public void removeAll()
    {
        _skill_properties.Clear();
        _skill_properties_by_slot_id.Clear();
        _normal_attack_property_list.Clear();
    }

    /// <summary>
    /// Has to run before skills are learnt, because Add would replace properties that already carry
    /// a level.
    /// </summary>
    private void _setup(_ID_Hero heroID)
    {
        BindingHeroID = heroID;
        foreach (var row in Design.GetAllData_Skill().Values)
        {
            if (row.OwnerHero == (int)heroID && row.AttackType == (int)AttackType.AT_NORMAL)
                _normal_attack_property_list.Add(Add(row));
        }
        Add(Logic.Heroes.GetHeroDodgeSkillID(heroID));
    }

    /// <summary>
    /// Replaces a property with the same id, and whoever holds the old object keeps it; Learn
    /// avoids this by looking for an existing one first.
    /// </summary>
    private Property Add(Data_Skill row) => _skill_properties[(_ID_Skill)row.ID] = new Property(row);

    private Property? Add(_ID_Skill id) => Design.GetData_Skill(id) is { } row ? Add(row) : null;

    /// <summary>
    /// Reuses the existing property, so slots and lists that hold it see the new level.
    /// </summary>
    private Property? Learn(_ID_Skill id, int level)
    {
        var property = getProperty(id) ?? Add(id);
        property?.setLevel(level);
        return property;
    }

    /// <summary>Null for unknown skills, normal attacks and the party skill.</summary>
    private SkillLearnData.SkillData? LearnDataOf(_ID_Skill id) =>
        getProperty(id) is { IsNormalAttack: false } && !IsPartySkill(id)
            ? SkillLearnData.AllData?.GetValueOrDefault(BindingHeroID)?.getData(id)
            : null;

    /// <summary>
    /// A skill without learn data compares as null and so matches no kind; tower skills are kept
    /// out even if they have learn data.
    /// </summary>
    private bool IsOfKind(_ID_Skill id, SkillLearnType kind) =>
        LearnDataOf(id)?.LearnType == kind && !_IsInfinityTowerSkill(id);

    /// <summary>
    /// Asks the learn data alone, so tower skills are not filtered out as they are in IsOfKind.
    /// </summary>
    private List<_ID_Skill> Learnt(SkillLearnType kind) =>
        [.. _skill_properties.Keys.Where(id => LearnDataOf(id)?.LearnType == kind)];

    private SkillCoolTimeData? FindProc(_ID_Hero hero, _ID_Skill skill) =>
        _stochasticSkillCollTimeData.Find(proc => proc.HeroID == hero && proc.SkillID == skill);

    /// <summary>A proc that is cooling down.</summary>
    public sealed record SkillCoolTimeData(_ID_Hero HeroID, _ID_Skill SkillID)
    {
        public float RemainTime { get; set; }
    }
}
