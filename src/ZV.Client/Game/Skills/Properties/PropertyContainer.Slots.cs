/*
 * Maps quick slots to the Property objects that the container also holds by id, so a skill has to
 * be known there before it can be slotted. UpdateQuickSlotList rebuilds the map from the server's
 * list and hands the ids to UpdateQuickSlot, which also recomputes the length of the gauge. The
 * lookups then go from slot to skill or back, and the list getters report skills by slot position.
 */
using ZV.UI;

namespace ZV.Skill;

// The quick slots.
public sealed partial class PropertyContainer
{
    private const QuickslotID PartySlot = QuickslotID._20;

    private static readonly QuickslotID[] _firstSlots =
    [
        QuickslotID._1,
        QuickslotID._2,
        QuickslotID._3,
        QuickslotID._4,
    ];
    private static readonly QuickslotID[] _secondarySlots =
    [
        QuickslotID._10,
        QuickslotID._11,
        QuickslotID._12,
        QuickslotID._13,
    ];

    private readonly Dictionary<QuickslotID, Property> _skill_properties_by_slot_id = [];

    /// <param name="skillZParamList">
    /// The server's list: four first skills, then four secondary ones; 0 for none.
    /// </param>
    public void UpdateQuickSlotList(List<int> skillZParamList)
    {
        QuickslotID[] slots = [.. _firstSlots, .. _secondarySlots];
        if (skillZParamList.Count != slots.Length)
        {
            Logger.error(
                "퀵슬롯리스트는 {0}개로 구성되야 하는데 {1}개의 데이터가 왔다.",
                slots.Length,
                skillZParamList.Count
            );
            return;
        }

        // A list of the wrong length has left the old slots alone; from here on they are gone,
        // even if the attack check below fails.
        _skill_properties_by_slot_id.Clear();
        if (_normal_attack_property_list is not [var attack, ..])
        {
            Logger.error("퀵슬롯을 다시 셋팅 하려는데 기본 공격데이터가 없다!!!");
            return;
        }

        _skill_properties_by_slot_id[QuickslotID._0] = attack;
        foreach (var (slot, id) in slots.Zip(skillZParamList))
            UpdateQuickSlot(slot, (_ID_Skill)id);
        // Clear dropped the party slot too, and the server's list has no place for it.
        if (_party_skill_property is not null)
            _skill_properties_by_slot_id[PartySlot] = _party_skill_property;
    }

    /// <summary>
    /// An id without a property leaves the slot's entry as it was, which after the Clear in
    /// UpdateQuickSlotList means empty.
    /// </summary>
    public void UpdateQuickSlot(QuickslotID quickSlotID, _ID_Skill skillID)
    {
        if (getProperty(skillID) is { } property)
            _skill_properties_by_slot_id[quickSlotID] = property;
        RefreshMaxChargeCount();
    }

    public void ClearQuickSlot(QuickslotID quickSlotID)
    {
        if (!_skill_properties_by_slot_id.Remove(quickSlotID))
            Logger.error("등록되지 않은 퀵슬롯이다. - QuickslotID : {0}", quickSlotID);
    }

    public Property? getProperty(QuickslotID slot_id) => _skill_properties_by_slot_id.GetValueOrDefault(slot_id);

    public Dictionary<QuickslotID, Property> getSkillQuickslotDictionary() => _skill_properties_by_slot_id;

    public _ID_Skill getSkillID(QuickslotID slot_id) => getProperty(slot_id)?.ID ?? 0;

    /// <summary>The attack button answers for the whole chain of normal attacks.</summary>
    public QuickslotID getQuickslotID(_ID_Skill skill_id)
    {
        // Slot _0 holds just the first attack of the chain, so a later one is matched through
        // membership of the list, not by equal ids.
        var isAttack = getProperty(skill_id) is { } sought && _normal_attack_property_list.Contains(sought);
        foreach (var (slot, property) in _skill_properties_by_slot_id)
        {
            if (property.IsNormalAttack ? isAttack : property.ID == skill_id)
                return slot;
        }
        return QuickslotID.None;
    }

    public List<_ID_Skill> getFirstSkillQuickslotIDList() => SkillsIn(_firstSlots, IsFirstSkill);

    public List<_ID_Skill> getSecondarySkillQuickslotIDList() => SkillsIn(_secondarySlots, IsSecondarySkill);

    public void resetAllCooltime()
    {
        foreach (var property in _skill_properties_by_slot_id.Values)
        {
            property.IsServerLock = false;
            property.resetCooltime();
        }
    }

    /// <summary>
    /// Keeps one entry per slot, with 0 for an empty slot or another kind of skill: skills in the
    /// first and third slots give [a, 0, b, 0].
    /// </summary>
    private List<_ID_Skill> SkillsIn(QuickslotID[] slots, Predicate<_ID_Skill> belongs) =>
        [.. slots.Select(getSkillID).Select(id => belongs(id) ? id : 0)];
}
