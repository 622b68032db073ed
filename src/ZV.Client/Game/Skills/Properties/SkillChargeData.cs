/*
 * Counts charges per quick slot. Init rebuilds the counters, first the attack button's and then
 * one per first skill; the other methods find a counter by slot or by skill and charge, test or
 * reset it, and without a match they change nothing or answer false. Init sets no maximum, so
 * MaxChargeValue has to be set from outside before charges can build up.
 */
using ZV.UI;

namespace ZV;

/// <summary>A charge counter for the attack button and each first-skill slot.</summary>
public sealed class SkillChargeData
{
    private readonly List<ChargingInfo> _skill_charge_info_list = [];

    public void Init(_ID_Hero heroID, List<Skill.Property> firstQuickslotSkillList)
    {
        _skill_charge_info_list.Clear();
        // Carries no Property, so it is found by slot and not by skill id.
        _skill_charge_info_list.Add(new() { QuickslotID = QuickslotID._0 });
        // The position in the list decides the slot: index 0 becomes _1, and so on upwards.
        foreach (var (index, property) in firstQuickslotSkillList.Index())
            _skill_charge_info_list.Add(new() { Property = property, QuickslotID = QuickslotID._1 + index });
    }

    public ChargingInfo? GetNormalSkillChargeInfo() => GetFirstSkillChargeInfo(QuickslotID._0);

    public ChargingInfo? GetFirstSkillChargeInfo(QuickslotID slot) =>
        _skill_charge_info_list.Find(info => info.QuickslotID == slot);

    /// <summary>
    /// If a skill sits in several slots, the last one counts.
    /// </summary>
    public ChargingInfo? GetFirstSkillChargeInfo(_ID_Skill skill) =>
        _skill_charge_info_list.FindLast(info => info.Property?.ID == skill);

    public void ChargingNormalSkill(int stack) => GetNormalSkillChargeInfo()?.Charge(stack);

    public void ChargingFirstSkill(_ID_Skill skill, int stack) => GetFirstSkillChargeInfo(skill)?.Charge(stack);

    public void ChargingFirstSkill(QuickslotID slot, int stack) => GetFirstSkillChargeInfo(slot)?.Charge(stack);

    public bool IsChargedNormalSkill() => GetNormalSkillChargeInfo()?.IsCharged == true;

    public bool IsChargedFirstSkill(_ID_Skill skill) => GetFirstSkillChargeInfo(skill)?.IsCharged == true;

    public bool IsChargedFirstSkill(QuickslotID slot) => GetFirstSkillChargeInfo(slot)?.IsCharged == true;

    public void ResetNormalSkillCharging() => GetNormalSkillChargeInfo()?.CurrentCharged = 0;

    public void ResetFirstSkillCharging(_ID_Skill skill) => GetFirstSkillChargeInfo(skill)?.CurrentCharged = 0;

    public void ResetFirstSkillCharging(QuickslotID slot) => GetFirstSkillChargeInfo(slot)?.CurrentCharged = 0;

    public void ResetChargeStack() => _skill_charge_info_list.ForEach(info => info.CurrentCharged = 0);

    /// <summary>The charge of one slot.</summary>
    public sealed class ChargingInfo
    {
        public Skill.Property? Property { get; set; }
        public int MaxChargeValue { get; set; }
        public int CurrentCharged { get; set; }
        public QuickslotID QuickslotID { get; set; } = QuickslotID.None;

        internal bool IsCharged => CurrentCharged == MaxChargeValue;

        /// <summary>
        /// Stops at both ends: with 4 of 5 charged, adding 3 gives 5, and a negative stack cannot
        /// go below 0.
        /// </summary>
        internal void Charge(int stack) => CurrentCharged = Maths.Clamp(CurrentCharged + stack, 0, MaxChargeValue);
    }
}
